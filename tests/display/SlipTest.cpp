#include "display/Slip.h"

#include "StageTest.h"

namespace
{

class SlipTest : public StageTest
{
protected:
    SlipTest() { fill(1000); }

    void fill(float height) { list.addItem(engine::make<Quad>(200.0F, height)); }

    /// In steps of 16 milliseconds, as fast as fingers report themselves.
    void drag(float from, float to, int steps = 1)
    {
        touch(TouchPhase::began, {50, from});
        for (int step = 1; step <= steps; ++step)
        {
            engine::MainLoop::ins().skip(16);
            touch(TouchPhase::moved,
                  {50, from + (to - from) * static_cast<float>(step) / static_cast<float>(steps)});
        }
    }

    void rest()
    {
        engine::MainLoop::ins().skip(200); // Too long for a throw.
        touch(TouchPhase::ended, {50, 0});
    }

    float offset() const { return list.contentPosition().y; }

    Slip& list = stage->addChild<Slip>(Slip::DIRECTION_VERTICAL, Rect{0, 0, 200, 400});
};

} // namespace

TEST_F(SlipTest, contentFollowsTheFingerAndLagsBeyondItsEdges)
{
    struct Case
    {
        const char* name;
        float start;
        float way; ///< After the first 6 points, which only begin the drag.
        float offset;
        float resting;
    };
    for (const Case& c :
         {Case{"inside", -100, -50, -150, -150}, Case{"half speed before the start", 0, 100, 50, 0},
          Case{"half speed behind the end", -600, -100, -650, -600},
          Case{"from inside to beyond", -20, 60, 20, 0}})
    {
        SCOPED_TRACE(c.name);
        pass(1);
        list.setContentPosition({0, c.start});
        const float sign = c.way > 0 ? 1.0F : -1.0F;
        touch(TouchPhase::began, {50, 200});
        touch(TouchPhase::moved, {50, 200 + 5 * sign});
        EXPECT_EQ(offset(), c.start) << "5 points are still a tap";
        touch(TouchPhase::moved, {50, 200 + 6 * sign});
        EXPECT_EQ(offset(), c.start) << "no jump by the threshold";
        touch(TouchPhase::moved, {50, 200 + 6 * sign + c.way});
        EXPECT_EQ(offset(), c.offset);
        rest();
        pass(2);
        EXPECT_EQ(offset(), c.resting);
    }
}

TEST_F(SlipTest, shortContentGoesHome)
{
    list.disposeChildren();
    Slip& little = stage->addChild<Slip>(Slip::DIRECTION_VERTICAL, Rect{0, 0, 200, 400});
    little.addItem(engine::make<Quad>(200.0F, 100.0F));
    pass(1);
    touch(TouchPhase::began, {50, 50});
    touch(TouchPhase::moved, {50, 60});
    touch(TouchPhase::moved, {50, 160});
    EXPECT_EQ(little.contentPosition().y, 50);
    rest();
    pass(2);
    EXPECT_EQ(little.contentPosition().y, 0);
}

TEST_F(SlipTest, aThrowGoesEquallyFarOnEveryDisplay)
{
    const auto throwAt = [this](int framesPerSecond)
    {
        pass(1);
        list.setContentPosition({0, 0});
        drag(390, 300, 6);
        touch(TouchPhase::ended, {50, 300});
        pass(0.5, framesPerSecond);
        const float way = offset();
        pass(3);
        return way;
    };
    const float at60 = throwAt(60);
    EXPECT_LT(at60, -200);
    EXPECT_NEAR(throwAt(30), at60, 1);
    EXPECT_NEAR(throwAt(144), at60, 1);
}

TEST_F(SlipTest, aPressStopsTheGlideAndATapStaysOne)
{
    drag(390, 300, 6);
    touch(TouchPhase::ended, {50, 300});
    pass(0.1, 144); // Between two steps.
    const float caught = offset();
    tap({50, 100});
    pass(1);
    EXPECT_EQ(offset(), caught);
}

TEST_F(SlipTest, onlyTheFingerThatDragsMovesAndEndsTheDrag)
{
    drag(100, 300, 2);
    touch(TouchPhase::began, {50, 350}, 2);
    touch(TouchPhase::moved, {50, 390}, 1);
    EXPECT_EQ(offset(), 50) << "with a second finger down the list waits";
    engine::MainLoop::ins().skip(200);
    touch(TouchPhase::ended, {50, 390}, 1);
    pass(2);
    EXPECT_EQ(offset(), 0);
    touch(TouchPhase::moved, {50, 200}, 2);
    EXPECT_EQ(offset(), 0) << "it hasn't begun this drag";
}

TEST_F(SlipTest, anEmptiedListLeavesNothingBehind)
{
    list.setBarEnabled(true);
    drag(390, 300, 6);
    touch(TouchPhase::ended, {50, 300});
    pass(0.1);
    EXPECT_FALSE(engine::FrameClock::ins().isIdle());
    list.disposeChildren();
    EXPECT_TRUE(engine::FrameClock::ins().isIdle());
    EXPECT_EQ(engine::MainLoop::ins().untilNextTimer(), -1);
    tap({50, 100});
    pass(1);
}
