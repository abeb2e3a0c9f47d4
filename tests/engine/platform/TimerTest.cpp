#include "engine/platform/Timer.h"

#include "engine/clock/FrameClock.h"
#include "engine/platform/Log.h"
#include "engine/platform/MainLoop.h"
#include "engine/platform/WallClock.h"

#include <gmock/gmock.h>

#include <optional>
#include <stdexcept>

using engine::MainLoop;
using engine::Timer;
using testing::ElementsAre;

struct Owner : engine::Tracked
{
};

/// Time passes only when a test says so.
class TimerTest : public testing::Test
{
protected:
    TimerTest() { loop.setSpeed(0); }

    MainLoop& loop = MainLoop::ins();
    Owner owner;
};

TEST_F(TimerTest, skippedTimeRunsEverythingInOrder)
{
    std::vector<std::string> calls;
    Timer second(1000, [&] { calls.emplace_back("second"); });
    Timer twice(
        700, [&] { calls.emplace_back("twice"); }, 2);
    second.start();
    twice.start();
    Timer::once(owner, 1800, [&] { calls.emplace_back("once"); });

    const std::int64_t wallBefore = engine::wallClockMilliseconds();
    loop.skip(3000);
    EXPECT_THAT(calls, ElementsAre("twice", "second", "twice", "once", "second", "second"));
    EXPECT_NEAR(static_cast<double>(engine::wallClockMilliseconds() - wallBefore), 3000, 500);
    EXPECT_FALSE(twice.isRunning());
    EXPECT_EQ(loop.untilNextTimer(), 1000);
}

TEST_F(TimerTest, pausesAndStartsAnew)
{
    Timer timer(
        100, [] {}, 3);
    loop.skip(1000);
    EXPECT_EQ(timer.fired(), 0) << "it waits for start()";

    timer.start();
    loop.skip(250);
    timer.stop();
    loop.skip(1000);
    EXPECT_EQ(timer.fired(), 2);

    timer.start();
    loop.skip(1000);
    EXPECT_EQ(timer.fired(), 3);
    timer.reset();
    timer.start();
    loop.skip(100);
    EXPECT_EQ(timer.fired(), 1);
}

TEST_F(TimerTest, ownersMayEndWithinTheirOwnCall)
{
    int calls = 0;
    std::optional<Timer> timer;
    timer.emplace(10,
                  [&timer, &calls]
                  {
                      ++calls;
                      timer.reset();
                  });
    timer->start();

    auto shortLived = std::make_unique<Owner>();
    Timer::once(*shortLived, 20,
                [&]
                {
                    const auto lifetime = shortLived->lifetime();
                    shortLived.reset();
                    EXPECT_TRUE(lifetime.expired()) << "others would still call it";
                });
    Timer::once(*shortLived, 30, [&] { ++calls; });
    loop.skip(1000);
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(loop.untilNextTimer(), -1);
}

TEST_F(TimerTest, aCallThatFailsHoldsNothingUp)
{
    int calls = 0;
    const auto fail = [&calls]
    {
        ++calls;
        throw std::runtime_error("a mistake of ours");
    };
    Timer timer(100, fail);
    timer.start();
    loop.skip(200);
    loop.post(owner, fail);
    loop.post(owner, fail);
    loop.turn();
    engine::FrameClock clock;
    clock.delayCall(owner, 0.1, fail);
    clock.delayCall(owner, 0.1, fail);
    clock.advance(1);
    EXPECT_EQ(calls, 6);
    EXPECT_EQ(engine::log::errorCount(), 6);
}
