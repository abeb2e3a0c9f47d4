/*
 * Spins the roulette by hand in steps of 20 milliseconds and checks where and when it stops.
 */
#include "module/roulette/RouletteShow.h"

#include "engine/platform/MainLoop.h"

#include <gtest/gtest.h>

#include <map>

TEST(RouletteShow, slowsDownAndStopsOnThePrize)
{
    constexpr int tickMilliseconds = 20;
    engine::MainLoop::ins().setSpeed(0);
    struct Case
    {
        const char* name;
        int prizes;
        int result;
        int ticks; ///< Until it is complete.
    };
    // On a ring of 20, place 0 lies five steps beyond place 15 (16, 17, 18, 19, 0), hence 86 ticks
    // instead of 81.
    for (const Case& c : {Case{"a whole round", 20, 0, 86}, Case{"the shortest spin", 20, 15, 81},
                          Case{"a ring with gaps", 12, 11, 81 + 4}, Case{"a single prize", 1, 0, 81}})
    {
        SCOPED_TRACE(c.name);
        int ticks = 0;
        int end = 0;
        RouletteShow show{[](int) {}, [&] { end = ticks; }};
        show.setCount(c.prizes);
        show.startByResultIndex(c.result);
        // The callback copies the current tick into end, and 0 means still spinning. The limit of
        // 200 lets a spin that does not finish fail the checks instead of hanging.
        for (ticks = 1; end == 0 && ticks < 200; ++ticks)
        {
            engine::MainLoop::ins().skip(tickMilliseconds);
        }
        EXPECT_EQ(show.currentIndex(), c.result);
        EXPECT_EQ(end, c.ticks);
    }
}

TEST(RouletteShow, endsWhenThePrizesGo)
{
    engine::MainLoop::ins().setSpeed(0);
    bool isComplete = false;
    RouletteShow show{[](int) {}, [&] { isComplete = true; }};
    show.setCount(20);
    show.startByResultIndex(3);
    engine::MainLoop::ins().skip(100);
    // The shortest spin takes 81 * 20 = 1620 milliseconds, so after 100 this one is still under
    // way.
    show.setCount(0);
    engine::MainLoop::ins().skip(100);
    EXPECT_TRUE(isComplete);
}
