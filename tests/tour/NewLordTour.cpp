/*
 * Plays the opening of the game for a newcomer, from the sign-in screen through introduction,
 * portrait, name and country to the story and the town. Beside the taps, two small listeners on
 * the Notifier hear what no screen shows: which pieces loop and how often a sign-in is reported.
 * They hear nothing sent before they are registered, so where a test creates them decides what it
 * measures.
 */
#include "Tour.h"
#include "conf/SoundEventType.h"
#include "core/notice/Notifier.h"
#include "net/ServerEventType.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <set>

namespace
{

struct Counter : engine::Tracked
{
    void count() { ++logins; }

    int logins = 0;
};

/// Knows which pieces are being played.
struct Orchestra : engine::Tracked
{
    Orchestra()
    {
        Notifier::ins().addListener(SoundEventType::LOOP, this, &Orchestra::onLoop);
        Notifier::ins().addListener(SoundEventType::STOP, this, &Orchestra::onStop);
        Notifier::ins().addListener(SoundEventType::STOP_ALL, this, &Orchestra::onStopAll);
    }

    void onLoop(const std::string& piece)
    {
        pieces.insert(piece);
        // A later stop shrinks the set but not this peak. One piece looped twice still counts as
        // one, while a second piece that starts before the first stops makes it 2.
        mostAtOnce = std::max(mostAtOnce, pieces.size());
    }

    void onStop(const std::string& piece) { pieces.erase(piece); }
    void onStopAll() { pieces.clear(); }

    std::set<std::string> pieces;
    std::size_t mostAtOnce = 0;
};

class NewLordTour : public Tour
{
protected:
    // Picks and types nothing: the first tap in PicAndName leaves the portraits, the second the
    // name.
    void beginStory()
    {
        tap("sign_play_now");
        waitFor("GameIntroductionView");
        tap("button_create");
        waitFor("PicAndName");
        tap("button_create");
        tap("button_create");
        waitFor("SelectCountry");
        tap("button_create");
        waitFor("GameCGView");
    }

    void tapTwice(std::string_view name)
    {
        waitFor(name);
        // Looked up once, so the second tap lands on the same spot even if the first has changed
        // the screen.
        const engine::Point place = *eyes().touchPoint(*eyes().find(name));
        for (const auto phase : {engine::TouchPhase::began, engine::TouchPhase::ended,
                                 engine::TouchPhase::began, engine::TouchPhase::ended})
        {
            app().stage().touch(0, phase, place);
            wait(0.05);
        }
    }

    void readOnSignInScreen(std::string_view reason)
    {
        waitFor("sign_play_now");
        waitForText(reason);
        picture("kept out");
        tapText("OK");
    }
};

} // namespace

TEST_F(NewLordTour, newLord)
{
    Orchestra orchestra;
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
    tapTwice("button_create");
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
    // Six pictures in 3 seconds, then three in 12.
    watch(6, 0.5);
    watch(3, 4);
    waitFor("CgView");
    waitUntilGone("LoadingMCWaiting");
    picture("battle");
    app().setActive(false);
    app().setActive(true);
    watch(10, 4);
    waitFor("TownView");
    wait(2);
    picture("town");
    // Neither silence nor two pieces over each other, the return from the background included.
    EXPECT_EQ(orchestra.mostAtOnce, 1U);
}

TEST_F(NewLordTour, skippedStoryLogsInOnce)
{
    beginStory();
    // Created after beginStory, so sign-ins up to here don't count.
    Counter counter;
    Notifier::ins().addListener(ServerEventType::SIGN_IN, &counter, &Counter::count);
    tap("button_skip");
    waitFor("TownView");
    wait(60); // The story would have ended.
    EXPECT_EQ(counter.logins, 1);
}

TEST_F(NewLordTour, thereIsAWayBackFromTheFounding)
{
    tap("sign_play_now");
    waitFor("GameIntroductionView");
    pressBack();
    waitForText("Back to the sign-in screen?");
    picture("back");
    tap("button_choose_ok");
    beginStory();
    Orchestra orchestra;
    // Pieces started before this listener existed are unknown to it, so one is entered by hand; a
    // stop event has to take it out.
    orchestra.pieces = {"cg2"};
    pressBack();
    tap("button_choose_ok");
    waitFor("sign_play_now");
    EXPECT_TRUE(orchestra.pieces.empty());
    tap("sign_play_now");
    waitFor("TownView");
}

TEST_F(NewLordTour, whoeverIsKeptOutReadsWhyOnTheSignInScreen)
{
    constexpr std::string_view busy = "The server is busy at the moment. Please try again later.";
    beginStory();
    // Ordered before the drop, so that it is there when the game signs in again.
    refuse(ProtocolCode::UserLogin, practice::Refusal::busy);
    server.game.drop();
    waitForText(busy);
    tapText("OK");
    EXPECT_TRUE(isSeen("GameCGView")) << "the story needs no server";

    refuse(ProtocolCode::UserLogin, practice::Refusal::busy);
    tap("button_skip");
    readOnSignInScreen(busy);
    // Each refusal is expected to be spent on one request: nothing is withdrawn, yet the last
    // sign-in must reach the town.
    refuse(ProtocolCode::GetUserInfo, practice::Refusal::busy);
    tap("sign_play_now");
    readOnSignInScreen(busy);
    tap("sign_play_now");
    waitFor("TownView");
    wait(2);
    refuse(ProtocolCode::GetUserItems, practice::Refusal::loggedInElsewhere);
    MessageSender::ins().GetUserItems();
    readOnSignInScreen("You are disconnected here because you are signed in from a different place.");
}
