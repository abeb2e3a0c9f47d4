#include "utils/Clock.h"

#include "engine/platform/MainLoop.h"
#include "utils/DateFormatter.h"

#include <gtest/gtest.h>

#include <string>

namespace
{

class ClockTest : public testing::Test
{
protected:
    /// Lets the clock run for some seconds and tells what rang.
    std::string ring(int seconds)
    {
        rung.clear();
        for (int half = 0; half < 2 * seconds; ++half)
        {
            clock.tick(milliseconds += 500);
        }
        return rung;
    }

    Clock::Callback write(const char* name)
    {
        return [this, name] { rung += name; };
    }

    Clock& clock = Clock::initialClock(1000);
    std::int64_t milliseconds = engine::MainLoop::ins().milliseconds();
    std::string rung;
};

} // namespace

TEST_F(ClockTest, ringsAlarmsOnceInTheOrderOfSetting)
{
    const auto first = clock.addAlarm(1002, write("a"));
    clock.addAlarm(1002, write("b"));
    clock.addAlarm(999, write("never"));
    EXPECT_FALSE(clock.addAlarm(1000, write("now"))->active());
    EXPECT_EQ(rung, "now");
    EXPECT_EQ(ring(1), "");
    EXPECT_EQ(ring(2), "ab");
    EXPECT_FALSE(first->active());

    first->stop();
    first->resetTime(1005);
    EXPECT_TRUE(first->active());
    EXPECT_EQ(ring(5), "a");
}

TEST_F(ClockTest, timersTickUntilTheirEnd)
{
    clock.addTimer(1003, write("t"), write("!"));
    clock.addTimer(1002, write("u"));
    const auto stopped = clock.addTimer(1009, write("s"));
    EXPECT_EQ(ring(1), "tus");
    stopped->stop();
    EXPECT_EQ(ring(5), "tu!");
    clock.addTimer(1001, write("t"), write("over"));
    EXPECT_EQ(ring(2), "over");
}

TEST_F(ClockTest, catchesUpWithoutLeavingOutASecond)
{
    milliseconds += 2600;
    std::string seconds;
    for (int tick = 0; tick < 9; ++tick)
    {
        clock.tick(milliseconds += 500);
        seconds += std::to_string(clock.current_time() - 1000);
    }
    EXPECT_EQ(seconds, "123455667");
}

TEST(DateFormatter, followsTheMask)
{
    std::tm monday{};
    monday.tm_year = 126;
    monday.tm_mday = 5;
    monday.tm_wday = 1;
    monday.tm_hour = 7;
    monday.tm_min = 8;
    monday.tm_sec = 9;
    std::tm in2005 = monday;
    in2005.tm_year = 105;
    struct Case
    {
        const char* mask;
        const char* text;
        const std::tm& date;
    };
    for (const Case& c :
         {Case{"d/m/y", "5/1/26", monday}, Case{"dd.mm.yyyy", "05.01.2026", monday},
          Case{"medium", "Jan 5, 2026", monday}, Case{"full", "Monday, January 5, 2026", monday},
          Case{"yyyy/mm/dd   jj:nn", "2026/01/05   07:08", monday}, Case{"jj:nn:ss", "07:08:09", monday},
          Case{"short long", "1/5/26 lo08g", monday}, Case{"y yy ddd mmm", "5 05 Mon Jan", in2005}})
    {
        EXPECT_EQ(DateFormatter::formatTo(c.date, c.mask), c.text) << c.mask;
    }
}
