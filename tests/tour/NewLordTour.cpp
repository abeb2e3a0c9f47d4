#include "Tour.h"
#include "core/notice/Notifier.h"
#include "net/ServerEventType.h"

namespace
{

struct Counter : engine::Tracked
{
    void count() { ++logins; }

    int logins = 0;
};

} // namespace

TEST_F(Tour, newLord)
{
    tap("sign_play_now");
    waitFor("GameIntroductionView");
    wait(8);
    picture("introduction");
    tap("button_create");

    waitFor("PicAndName");
    picture("portraits");
    tap("portrait_3");
    picture("portrait");
    tapAt({288, 60});
    tap("female");
    tap("button_create");
    picture("name");
    type("input_name", "konstanze");
    tap("button_create");

    waitFor("SelectCountry");
    tap("Bohemia");
    picture("nation");
    tap("button_create");

    waitFor("NewGuidCGView");
    const auto watch = [this](int moments, double seconds)
    {
        for (int moment = 0; moment < moments; ++moment)
        {
            wait(seconds);
            picture("story");
        }
    };
    watch(6, 0.5);
    watch(3, 4);
    waitFor("CgView");
    waitUntilGone("LoadingMCWaiting");
    picture("battle");
    watch(10, 4);
    waitFor("TownView");
    wait(2);
    picture("town");
}

TEST_F(Tour, skippedStoryLogsInOnce)
{
    tap("sign_play_now");
    waitFor("GameIntroductionView");
    tap("button_create");
    waitFor("PicAndName");
    tap("button_create");
    tap("button_create");
    waitFor("SelectCountry");
    tap("button_create");

    Counter counter;
    Notifier::ins().addListener(ServerEventType::SIGN_IN, &counter, &Counter::count);
    tap("button_skip");
    waitFor("TownView");
    wait(60); // The story would have ended.
    EXPECT_EQ(counter.logins, 1);
}
