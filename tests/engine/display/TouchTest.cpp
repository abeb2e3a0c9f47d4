#include "engine/display/Button.h"
#include "engine/display/Stage.h"
#include "engine/platform/MainLoop.h"

#include <gtest/gtest.h>

#include <sstream>

using namespace engine;

namespace
{

/// A stage with two squares of 100 points side by side, and a record of what they hear.
class TouchTest : public testing::Test, public Tracked
{
public:
    void onTouch(const TouchEvent& event)
    {
        constexpr const char* phases[] = {"began", "moved", "stationary", "ended"};
        for (const Touch& touch : event.touches)
        {
            heard << touch.id << ' ' << phases[static_cast<int>(touch.phase)] << ", ";
        }
        heard << "| ";
    }

    void onTriggered() { heard << "triggered "; }
    void disposeLeft() { left.dispose(); }
    void disposeAll() { stage->disposeChildren(); }

protected:
    DisplayObject* under(float x, float y) { return stage->hitTest({x, y}); }

    Button& addButton()
    {
        auto& button = stage->addChild<Button>(Texture::fromColor(100, 50));
        button.addEventListener(UiEvent::triggered, this, &TouchTest::onTriggered);
        button.setPosition(300, 300);
        return button;
    }

    void touch(TouchPhase phase, float x, float y, int finger = 1) { stage->touch(finger, phase, {x, y}); }

    std::shared_ptr<Stage> stage = make<Stage>(576.0F, 960.0F);
    Container& group = stage->addChild<Container>();
    Quad& left = group.addChild<Quad>(100.0F, 100.0F);
    Quad& right = group.addChild<Quad>(100.0F, 100.0F);
    std::ostringstream heard;
};

} // namespace

TEST_F(TouchTest, findsWhatLiesUnderTheFinger)
{
    right.setPosition(100, 0);
    EXPECT_EQ(under(50, 50), &left);
    EXPECT_EQ(under(150, 50), &right);
    EXPECT_EQ(under(500, 500), stage.get());

    right.setScale(-1, 1); // Mirrored about its position it lies upon the left one.
    EXPECT_EQ(under(50, 50), &right);
    EXPECT_EQ(under(150, 50), stage.get());

    right.setTouchable(false);
    EXPECT_EQ(under(50, 50), &left);

    group.setClip(Rect{0, 0, 40, 100});
    EXPECT_EQ(under(50, 50), stage.get());
    EXPECT_EQ(under(30, 50), &left);
}

TEST_F(TouchTest, whatIsSqueezedToNothingIsNotTouched)
{
    right.setScale(0); // As a popup is before it grows.
    EXPECT_EQ(under(50, 50), &left);
}

TEST_F(TouchTest, everyFingerHasPhasesOfItsOwn)
{
    stage->addEventListener(UiEvent::touch, this, &TouchTest::onTouch);
    touch(TouchPhase::began, 10, 10, 1);
    touch(TouchPhase::began, 20, 10, 2);
    touch(TouchPhase::moved, 15, 10, 1);
    touch(TouchPhase::ended, 15, 10, 1);
    touch(TouchPhase::ended, 20, 10, 2);
    touch(TouchPhase::moved, 20, 10, 2); // Nobody knows this finger any more.
    EXPECT_EQ(heard.str(), "1 began, | 1 stationary, 2 began, | 1 moved, 2 stationary, | "
                           "1 ended, 2 stationary, | 2 ended, | ");
}

TEST_F(TouchTest, whoVanishesDuringATouchHearsNoMore)
{
    // Both vanish while the event is still on its way up.
    left.addEventListener(UiEvent::touch, this, &TouchTest::disposeLeft);
    left.addEventListener(UiEvent::touch, this, &TouchTest::disposeAll);
    stage->addEventListener(UiEvent::touch, this, &TouchTest::onTouch);
    right.setVisible(false);
    touch(TouchPhase::began, 10, 10);
    MainLoop::ins().turn(); // What was kept for the event is freed now.
    touch(TouchPhase::moved, 12, 10);
    touch(TouchPhase::ended, 12, 10);
    EXPECT_EQ(heard.str(), "1 began, | 1 moved, | 1 ended, | ");
}

TEST_F(TouchTest, aFingerStaysWithWhatTheVanishedLayIn)
{
    const auto kept = right.shared_from_this();
    right.addEventListener(UiEvent::touch, this, &TouchTest::onTouch);
    touch(TouchPhase::began, 10, 10);
    group.removeChildren();
    group.addEventListener(UiEvent::touch, this, &TouchTest::onTouch);
    touch(TouchPhase::moved, 12, 10);
    group.addChild(kept); // Hears no more of it.
    touch(TouchPhase::ended, 12, 10);
    EXPECT_EQ(heard.str(), "1 began, | 1 moved, | 1 ended, | ");
}

TEST_F(TouchTest, buttonsGiveUpAPress)
{
    Button& button = addButton();
    const auto pressAnd = [this](const auto& happens)
    {
        heard.str("");
        touch(TouchPhase::began, 350, 325);
        happens();
        touch(TouchPhase::ended, 350, 325);
        return heard.str();
    };
    EXPECT_EQ(pressAnd([] {}), "triggered ");
    EXPECT_EQ(pressAnd([this] { touch(TouchPhase::moved, 350, 500); }), "") << "the finger left it";
    EXPECT_EQ(pressAnd([this] { touch(TouchPhase::moved, 350, 360); }), "triggered ") << "only a little";
    EXPECT_EQ(pressAnd([&button] { button.setEnabled(false); }), "") << "disabled meanwhile";
    button.setEnabled(true);

    const auto kept = button.shared_from_this();
    EXPECT_EQ(pressAnd([&button] { button.removeFromParent(); }), "") << "gone meanwhile";
    stage->addChild(kept);
    EXPECT_FALSE(button.isDown());
    EXPECT_EQ(pressAnd([] {}), "triggered ");
}

TEST_F(TouchTest, theSecondTapOfTwoIsForTheSameButton)
{
    struct Case
    {
        const char* name;
        bool isOrder;
        bool isReplaced;
        float way;
        int milliseconds;
        const char* answers;
    };
    MainLoop::ins().setSpeed(0);
    for (const Case& c : {Case{"plus, plus", false, false, 0, 100, "triggered triggered "},
                          Case{"an order", true, false, 0, 100, "triggered "},
                          Case{"another one after a while", true, false, 0, 400, "triggered triggered "},
                          Case{"a row that has moved up", false, true, 0, 100, "triggered "},
                          Case{"a row elsewhere", false, true, 50, 100, "triggered triggered "},
                          Case{"a row that was looked at", false, true, 0, 400, "triggered triggered "}})
    {
        SCOPED_TRACE(c.name);
        MainLoop::ins().skip(1000);
        heard.str("");
        Button* button = &addButton();
        button->setOrder(c.isOrder);
        for (const float way : {0.0F, c.way})
        {
            touch(TouchPhase::began, 330 + way, 325);
            touch(TouchPhase::ended, 330 + way, 325);
            MainLoop::ins().skip(c.milliseconds);
            if (c.isReplaced)
            {
                button->dispose();
                button = &addButton();
            }
        }
        EXPECT_EQ(heard.str(), c.answers);
        button->dispose();
    }
}
