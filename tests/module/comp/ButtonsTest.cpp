/*
 * Moves fingers over buttons, a picture and a group of tabs, and compares what they announce. The
 * listener sits on the stage, where the events of the widgets arrive, and notes them one after the
 * other. take() hands over the notes and starts afresh, so an empty string means that nothing was
 * announced since the last call.
 */
#include "StageTest.h"
#include "module/comp/DragButton.h"
#include "module/comp/SelectGroup.h"
#include "module/comp/TouchImage.h"

#include <vector>

namespace
{

class ButtonsTest : public StageTest
{
protected:
    /// The finger goes down on the middle of the widget, along the way, and up at its end.
    std::string touchAlong(const DisplayObject& widget, const std::vector<Point>& way)
    {
        const Point start = middleOf(widget);
        touch(TouchPhase::began, start);
        for (const Point step : way)
        {
            // Each step counts from the middle of the widget and not from the step before. The way
            // needs at least one step, since the finger lifts at the last.
            touch(TouchPhase::moved, start + step);
        }
        touch(TouchPhase::ended, start + way.back());
        return listener.take();
    }

    TexturePtr picture = Texture::fromColor(100, 60);
};

} // namespace

TEST_F(ButtonsTest, aButtonInAListGivesWayToDragging)
{
    auto& button = stage->addChild<DragButton>(picture);
    stage->addEventListener(UiEvent::triggered, &listener, &Listener::hear);
    struct Case
    {
        const char* name;
        std::vector<Point> way;
        const char* heard;
    };
    // Ten points are still a tap. Eleven spoil the touch even if the finger comes back, but the
    // next touch starts anew.
    for (const Case& c :
         {Case{"tap", {{0, 0}}, "triggered "}, Case{"10 points", {{10, 0}}, "triggered "},
          Case{"11 points and back", {{0, 11}, {0, 0}}, ""}, Case{"the next tap", {{0, 0}}, "triggered "}})
    {
        SCOPED_TRACE(c.name);
        EXPECT_EQ(touchAlong(button, c.way), c.heard);
    }

    button.setEnabled(false);
    EXPECT_EQ(touchAlong(button, {{0, 0}}), "");
    button.setEnabled(true);
    EXPECT_EQ(touchAlong(button, {{0, 0}}), "triggered ");
}

TEST_F(ButtonsTest, aSecondFingerDoesNotKillAButton)
{
    auto& button = stage->addChild<DragButton>(picture);
    stage->addEventListener(UiEvent::triggered, &listener, &Listener::hear);
    touch(TouchPhase::began, {50, 30});
    // Still on the button, but 20 points from the start, so the press is given up. The second
    // finger comes down beside the button and must not spoil the next tap.
    touch(TouchPhase::moved, {50, 50});
    touch(TouchPhase::began, {400, 400}, 2);
    touch(TouchPhase::ended, {50, 50});
    touch(TouchPhase::ended, {400, 400}, 2);
    EXPECT_EQ(listener.take(), "");
    EXPECT_EQ(touchAlong(button, {{0, 0}}), "triggered ");
}

TEST_F(ButtonsTest, aTouchedPictureLooksOnlyAtTheEnd)
{
    const auto& image = stage->addChild<TouchImage>(picture);
    stage->addEventListener(UiEvent::triggered, &listener, &Listener::hear);
    // Only the lifting point counts, and each axis by itself has to stay under 10: (9, 9) passes
    // though it is more than 12 points away.
    EXPECT_EQ(touchAlong(image, {{9, 9}}), "triggered ");
    EXPECT_EQ(touchAlong(image, {{10, 0}}), "");
    EXPECT_EQ(touchAlong(image, {{50, 0}, {5, 0}}), "triggered ");
}

TEST_F(ButtonsTest, aGroupSelectsOneAndTellsOnlyChanges)
{
    std::vector<std::shared_ptr<SelectButton>> buttons;
    SelectGroup::Tabs tabs;
    for (int index = 0; index < 3; ++index)
    {
        buttons.push_back(engine::make<SelectButton>(picture, picture));
        buttons.back()->setX(static_cast<float>(index * 100));
        tabs.push_back(*buttons.back());
    }
    auto& group = stage->addChild<SelectGroup>(tabs);
    stage->addEventListener(UiEvent::change, &listener, &Listener::hear);
    EXPECT_EQ(group.selectIndex(), -1);

    group.setSelectIndex(1);
    EXPECT_EQ(listener.take(), "change:1 ");
    // 1 is selected already, 3 is past the end, and -2 is below the -1 that stands for no
    // selection.
    for (const int ignored : {1, 3, -2})
    {
        group.setSelectIndex(ignored);
    }
    // Selects without an event, and the tap that follows hits a button already selected.
    group.setIndex(2, Announce::no);
    tap(*buttons[2]);
    EXPECT_EQ(listener.take(), "");
    EXPECT_TRUE(buttons[2]->isSelected());

    tap(*buttons[0]);
    EXPECT_EQ(listener.take(), "change:0 ");
    EXPECT_TRUE(buttons[0]->isSelected() && !buttons[1]->isSelected() && !buttons[2]->isSelected());
    group.setSelectIndex(-1);
    EXPECT_FALSE(buttons[0]->isSelected());
    EXPECT_EQ(listener.take(), "");
}
