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
    wait(1);
    picture("portraits");
    tap("portrait_3");
    wait(1);
    picture("portrait");
    tapAt({288, 60});
    tap("female");
    wait(1);
    tap("button_create");
    wait(1);
    picture("name");
    type("input_name", "konstanze");
    tap("button_create");

    waitFor("SelectCountry");
    wait(1);
    tap("Bohemia");
    picture("nation");
    tap("button_create");

    waitFor("NewGuidCGView");
    for (int moment = 0; moment < 22; ++moment)
    {
        wait(moment < 6 ? 0.5 : 4);
        picture("story");
    }
    waitFor("TownView");
    wait(2);
    picture("town");
}

TEST_F(Tour, skippedStoryLogsInOnce)
{
    tap("sign_play_now");
    waitFor("GameIntroductionView");
    wait(1);
    tap("button_create");
    waitFor("PicAndName");
    wait(1);
    tap("button_create");
    wait(1);
    tap("button_create");
    waitFor("SelectCountry");
    wait(1);
    tap("button_create");

    Counter counter;
    Notifier::ins().addListener(ServerEventType::SIGN_IN, &counter, &Counter::count);
    tap("button_skip");
    waitFor("TownView");
    wait(60); // The story would have ended.
    EXPECT_EQ(counter.logins, 1);
}
