#include "engine/clock/FrameClock.h"

#include "engine/display/Image.h"

#include <gtest/gtest.h>

using engine::Easing;
using engine::FrameClock;

TEST(FrameClock, delayedCallsComeOnceUnlessTheirOwnerIsGone)
{
    struct Owner : engine::Tracked
    {
    };
    FrameClock clock;
    auto owner = std::make_unique<Owner>();
    int calls = 0;
    clock.delayCall(*owner, 0.5, [&] { ++calls; });
    clock.delayCall(*owner, 0.5, [&] { ++calls; })->cancel();
    clock.delayCall(*owner, 2, [&] { ++calls; });

    clock.advance(0.4);
    EXPECT_EQ(calls, 0);
    clock.advance(0.4);
    clock.advance(0.4);
    EXPECT_EQ(calls, 1);
    owner.reset();
    clock.advance(5);
    EXPECT_EQ(calls, 1);
    EXPECT_TRUE(clock.isIdle());
}

TEST(Tween, movesItsTargetAndTellsTheEnd)
{
    FrameClock clock;
    const auto quad = engine::make<engine::Quad>(10, 10);
    quad->setPosition(10, 20);
    int ends = 0;
    clock.tween(*quad, 2).after(1).moveToX(110).fadeTo(0.1F).then(*quad, [&] { ++ends; });
    quad->setX(30); // Where it stands when the delay is over counts.
    clock.advance(1);
    clock.advance(1);
    EXPECT_FLOAT_EQ(quad->x(), 70);
    clock.advance(1.1);
    EXPECT_EQ(quad->x(), 110);
    EXPECT_EQ(quad->y(), 20);
    EXPECT_EQ(quad->alpha(), 0.1F) << "exactly what was asked for";
    EXPECT_EQ(ends, 1);
    EXPECT_TRUE(clock.isIdle());
}

TEST(Tween, repeatsBothWaysUntilItsTargetIsGone)
{
    FrameClock clock;
    auto quad = engine::make<engine::Quad>(10, 10);
    clock.tween(*quad, 1).moveToX(8).repeat(0, true);
    struct Case
    {
        double step;
        float x;
    };
    for (const Case& c : {Case{0.5, 4}, Case{0.5, 8}, Case{0.25, 6}, Case{0.75, 0}, Case{0.25, 2}})
    {
        clock.advance(c.step);
        EXPECT_FLOAT_EQ(quad->x(), c.x);
    }
    clock.removeTweens(*quad);
    EXPECT_TRUE(clock.isIdle());

    clock.tween(*quad, 1).moveToX(8).then(*quad, [] { FAIL(); });
    quad.reset();
    clock.advance(2);
    EXPECT_TRUE(clock.isIdle());
}

TEST(Easing, startsAndEndsWhereItShould)
{
    struct Case
    {
        const char* name;
        Easing easing;
        double atQuarter;
    };
    for (const Case& c :
         {Case{"linear", Easing::linear, 0.25}, Case{"in", Easing::easeIn, 0.015625},
          Case{"out", Easing::easeOut, 0.578125}, Case{"in and out", Easing::easeInOut, 0.0625},
          Case{"pulls back first", Easing::easeInBack, -0.0641},
          Case{"shoots over", Easing::easeOutBack, 0.8174},
          Case{"swings at the end", Easing::easeOutElastic, 0.9116},
          Case{"exponential in", Easing::easeInExponential, 0.0055},
          Case{"exponential out", Easing::easeOutExponential, 0.8232}})
    {
        SCOPED_TRACE(c.name);
        EXPECT_EQ(ease(c.easing, 0), 0);
        EXPECT_EQ(ease(c.easing, 1), 1);
        EXPECT_NEAR(ease(c.easing, 0.25), c.atQuarter, 0.001);
    }
}
