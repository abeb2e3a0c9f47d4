/*
 * Checks that the clock counts on from the last time the server gave, announces the seconds, and
 * reports a new day when it passes eight o'clock. Diary joins the events of both notifiers into
 * one text, so their order can be compared; read() hands it out and empties it.
 */
#include "core/logic/LocalLogic.h"

#include "core/notice/PublicNotifier.h"
#include "engine/platform/MainLoop.h"

#include <gtest/gtest.h>

#include <string>

namespace
{

/// Writes down what the clock announces.
struct Diary : Dispatcher
{
    Diary()
    {
        addListener("logic_event_server_time", this, &Diary::onSet);
        addListener("logic_event_time_sencond", this, &Diary::onSecond);
        addListener("logic_event_new_day", this, &Diary::onNewDay);
        PublicNotifier::ins().addObserver("ServerDayChange", this, &Diary::onDay);
    }

    void onSet(std::uint32_t time) { text += "set " + std::to_string(time) + " "; }
    void onSecond(std::uint32_t time) { text += std::to_string(time) + " "; }
    void onNewDay() { text += "good morning "; }
    void onDay(std::uint32_t day) { text += "day " + std::to_string(day) + " "; }

    std::string read() { return std::exchange(text, ""); }

    std::string text;
};

} // namespace

TEST(LocalLogic, goesOnFromTheServersTime)
{
    constexpr std::uint32_t eightOClock = 20000 * 86400 + 8 * 3600;
    Diary diary;
    LocalLogic& clock = LocalLogic::ins();
    clock.listen();
    engine::MainLoop& loop = engine::MainLoop::ins();
    loop.skip(2000);
    EXPECT_EQ(diary.read(), "");

    clock.setServerTime(eightOClock - 3);
    loop.skip(600);
    clock.setServerTime(eightOClock - 2);
    EXPECT_EQ(diary.read(), "set 1728028797 set 1728028798 ");
    // The 600 and 500 milliseconds together pass one second, so setting the time again did not
    // restart the running second.
    loop.skip(500);
    EXPECT_EQ(diary.read(), "1728028799 ");
    loop.skip(1000);
    EXPECT_EQ(diary.read(), "day 20000 1728028800 ");
    loop.skip(2000);
    EXPECT_EQ(diary.read(), "1728028801 good morning 1728028802 ") << "now surely on the server, too";

    clock.setServerTime(eightOClock - 100);
    diary.read();
    loop.skip(1000);
    EXPECT_EQ(diary.read(), "day 19999 1728028701 ");
    loop.skip(2000);
    diary.read();

    // A long sleep leads to one announcement, not 900: 1728028703 plus 901 seconds is 1728029604,
    // and the day that began meanwhile is still reported.
    loop.sleep(900'000);
    loop.skip(1000);
    EXPECT_EQ(diary.read(), "day 20000 1728029604 ");
    loop.skip(2000);
    EXPECT_EQ(diary.read(), "1728029605 good morning 1728029606 ");
}
