/*
 * Drags a drum of rows and a slider, and compares the values they announce. The listener on the
 * stage notes what setup calls announce as well, so those notes have to be taken off before the
 * step that counts. Values outside the range are pulled back to its nearest end, and the event
 * carries the value after that.
 */
#include "StageTest.h"
#include "module/comp/DragSelect.h"
#include "module/comp/ValueBar.h"

namespace
{

class PickersTest : public StageTest
{
protected:
    PickersTest()
    {
        stage->addEventListener(UiEvent::change, &listener, &Listener::hear);
        addPicture("comp_valuebar_bar", 300, 14);
        for (const std::string name : {"minus", "plus", "pointer"})
        {
            addPicture("comp_valuebar_" + name + "_up", 42, 42);
        }
    }
};

} // namespace

TEST_F(PickersTest, theDrumStopsAtTheNearestRow)
{
    auto& drum = stage->addChild<DragSelect>(std::vector<std::string>{"a", "b", "c", "d", "e"}, 100.0F);
    drum.setY(200);
    struct Case
    {
        float way;
        const char* heard;
    };
    // 100 points up are less than two and a half rows and stop at row 2, while 105 go on to row 3.
    // The row is told even if it is the old one.
    for (const Case& c : {Case{-100, "change:2 "}, Case{-105, "change:3 "}, Case{-20, "change:0 "},
                          Case{30, "change:0 "}, Case{-200, "change:4 "}, Case{0, "change:0 "}})
    {
        SCOPED_TRACE(c.way);
        drum.setSelectIndex(0);
        listener.take();
        touch(TouchPhase::began, {50, 220});
        touch(TouchPhase::moved, {50, 220 + c.way});
        touch(TouchPhase::ended, {50, 220 + c.way});
        EXPECT_EQ(listener.take(), c.heard);
    }
    drum.setSelectIndex(10);
    EXPECT_EQ(listener.take(), "change:4 ");

    touch(TouchPhase::began, {50, 220});
    // From row 4, 70 points down come nearest to row 2.
    touch(TouchPhase::moved, {50, 290});
    touch(TouchPhase::began, {300, 600}, 2);
    touch(TouchPhase::ended, {50, 290});
    EXPECT_EQ(listener.take(), "change:2 ") << "another finger was down";
    touch(TouchPhase::ended, {300, 600}, 2);
}

TEST_F(PickersTest, theSliderStepsOntoMultiplesOfItsStep)
{
    struct Case
    {
        const char* name;
        double step;
        double min;
        double max;
        double value;
        double less;
        double more;
    };
    // A button adds or takes off one step and cuts the result toward zero to a multiple of the
    // step: 250 gives 150 and 350, thus 100 and 300, and -2.5 gives -3.5 and -1.5, thus -3 and -1.
    // The range still applies, so 1000 goes no higher.
    for (const Case& c :
         {Case{"whole steps", 100, 0, 1000, 250, 100, 300}, Case{"at the end", 100, 0, 1000, 1000, 900, 1000},
          Case{"hundredths", 0.01, 0, 1, 0.57, 0.56, 0.58},
          Case{"small range", 0.01, 0.05, 0.2, 0.05, 0.05, 0.06}, Case{"below zero", 1, -5, 5, -2.5, -3, -1},
          Case{"nothing can be bought", 1, 1, 0, 0, 1, 0}})
    {
        SCOPED_TRACE(c.name);
        auto& bar = stage->addChild<ValueBar>();
        bar.step = c.step;
        bar.setMax(c.max);
        bar.setMin(c.min);
        bar.changeValue(c.value);
        tap(find("button_minus"));
        EXPECT_DOUBLE_EQ(bar.value(), c.less);
        bar.changeValue(c.value);
        tap(find("button_plus"));
        EXPECT_DOUBLE_EQ(bar.value(), c.more);
        bar.dispose();
    }
}

TEST_F(PickersTest, everySettingOfTheSliderTellsTheClampedValue)
{
    auto& bar = stage->addChild<ValueBar>();
    bar.setMax(10);
    bar.changeValue(25);
    listener.take();
    // The value is 10 already, as the 25 was clamped, yet it is told again.
    bar.changeValue(10);
    bar.setMax(5);
    EXPECT_EQ(listener.take(), "change:10 change:5 ");
    // Unlike changeValue, this sets the value without an event.
    bar.setValue(2);
    EXPECT_EQ(listener.take(), "");

    touch(TouchPhase::began, middleOf(find("slider")));
    // Far to the right the value stops at the maximum of 5, and at the left edge at 0.
    touch(TouchPhase::moved, {570, 27});
    EXPECT_EQ(listener.take(), "change:5 ");
    touch(TouchPhase::moved, {0, 27});
    EXPECT_EQ(listener.take(), "change:0 ");
}
