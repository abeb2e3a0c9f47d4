/*
 * Walks through the client's gifts, daily points, events and alliance prizes by tapping named
 * buttons and taking pictures on the way. operate() brings about the day, the points or the events
 * a scene needs, and the test waits for a view before it touches anything in it. Scenes build on
 * each other within a test, so a view left open or a prize not accepted would upset the steps
 * after it.
 */
#include "Tour.h"
#include "conf/GameDefine.h"
#include "module/player/QCashLogic.h"
#include "net/ProtocolCode.h"
#include "server/Feature.h"
#include "server/features/Prizes.h"
#include "server/features/alliances/Alliance.h"

#include <algorithm>

class ActivityTour : public Tour
{
protected:
    /// One beyond the tenth place.
    std::string smallAlliance()
    {
        // The alliance with the fewest members, and the first of them in the ranking if several
        // are equal. The ranking must not be empty, since the result is dereferenced.
        const auto ranking = practice::ranking(server.world, practice::zoneOf(lord().id));
        const auto fewest = std::ranges::min_element(
            ranking, {}, [](const auto* alliance) { return alliance->members.size(); });
        return (*fewest)->name;
    }

    /// Looks at the prizes and goes on.
    void accept(const char* name)
    {
        waitFor("AwardView");
        wait(2);
        if (name)
        {
            snapshot(name);
        }
        tap("button_award_ok");
        waitUntilGone("AwardView");
        wait(0.5);
    }
};

TEST_F(ActivityTour, claimsGifts)
{
    enterTown();
    wait(2);
    snapshot("four gifts wait");
    tap("activity_cabinet");
    accept("online box");
    wait(3);
    EXPECT_EQ(QCashLogic::ins().coin(), 5050);
    picture("counting down");

    tap("activity_giftBox");
    waitFor("SevenDayView");
    tapAt({187, 163}); // The popup is on its way, and the next icon must not open another one.
    wait(1);
    EXPECT_FALSE(isSeen("SignView"));
    picture("seven days");
    tap("button_receive");
    accept("first day");
    picture("first day received");
    // Day 1 has been received, so on day 5 the boxes 2 to 5 wait, and on day 7 the last two.
    operate("activity", {{"day", "5"}});
    picture("boxes wait");
    for (int box = 2; box <= 5; ++box)
    {
        tap("button_receive");
        accept(nullptr);
    }
    operate("activity", {{"day", "7"}});
    for (int box = 6; box <= 7; ++box)
    {
        tap("button_receive");
        accept(nullptr);
    }
    picture("all seven received");
    // With nothing left to receive, the same button closes the view. The icon must then be gone
    // from the town as well.
    tap("button_receive");
    waitUntilGone("SevenDayView");
    EXPECT_FALSE(isSeen("activity_giftBox"));

    operate("activity", {{"box", "4"}});
    wait(1);
    snapshot("over, and one icon fewer");

    operate("activity", {{"day", "3"}});
    tap("activity_sign");
    waitFor("SignView");
    picture("sign in");
    tap("button_receive");
    waitForText("Sign In 3/5");
    accept("signed in");
    picture("after signing in");
    // Signing in is done for this day, so this tap just closes the view.
    tap("button_receive");
    waitUntilGone("SignView");
}

TEST_F(ActivityTour, earnsPoints)
{
    enterTown();
    // 35 points reach the first phase at 20 but not the second at 40, so one reward can be
    // received.
    operate("activity", {{"points", "35"}});
    tap("activity_dailyActive");
    waitFor("DailyActiveView");
    tap("button_receive");
    accept("reward");
    picture("35 points");
    scrollTo("daily_15");
    // This entry closes the view and leads to the training. Training a hero brings ten points, and
    // the 45 after it reach the phase at 40.
    tap("daily_15");
    waitUntilGone("DailyActiveView");
    tap("button_train");
    waitFor("TimeBar");
    picture("hero training");
    findWayBack("activity_dailyActive");
    wait(1);
    snapshot("another reward waits");

    tap("activity_dailyActive");
    waitForText("Points today: 45");
    picture("45 points");
    tap("phase_20");
    picture("received");
    tap("phase_60");
    picture("not yet");
    tap("phase_40");
    // At 100 points all five phases are reached. The first was received at the start, which leaves
    // four rounds.
    operate("activity", {{"points", "100"}});
    for (int phase = 1; phase < 5; ++phase)
    {
        tap("button_receive");
        accept(nullptr);
    }
    picture("all five received");
}

TEST_F(ActivityTour, risesInLevel)
{
    enterTown();
    // Enough prestige for a new level. The prizes must then show without a tap.
    practice::grant(server.world, lord(), {GameDefine::AwardType_Prestige, 0, 150});
    accept("level");
}

TEST_F(ActivityTour, looksAtEvents)
{
    enterTown();
    // The list of events cannot open in two cases, a refused request and an empty list, and both
    // must end in a message box.
    server.game.trouble.refusals[ProtocolCode::ActInfo] = 1400012;
    tap("activity_other");
    tap("button_msg_ok");
    operate("events", {{"ids", ""}});
    tap("activity_other");
    tap("button_msg_ok");
    // Even a single event is shown in the list first and does not open by itself.
    operate("events", {{"ids", "1017"}});
    tap("activity_other");
    waitFor("ActView");
    picture("one event");
    tap("act_1017");
    waitFor("RouletteView");
    tap("button_close");
    waitUntilGone("RouletteView");

    operate("events", {{"ids", "1002,1005,1008,1015,1017"}});
    tap("activity_other");
    waitFor("ActView");
    picture("five events");
    tap("act_1015");
    waitFor("NewSeverView");
    wait(1);
    picture("new server");
    // Sent while the view is open, which must cope with a reply that has nothing in it and still
    // let the links work.
    server.world.push(lord(), Message::reply(ProtocolCode::getNewSeverInfo)); // Without any part.
    wait(1);
    tap("link_0");
    wait(1);
    picture("prizes for prestige");
    tap("button_close");
    tapAt({534, 80}); // The page changes, and nothing else happens.
    wait(1);
    tap("link_1");
    wait(1);
    picture("prizes for great names");
    // The first tap closes the page of prizes, and the second one the view beneath it.
    tap("button_close");
    wait(1);
    tap("button_close");
    waitUntilGone("NewSeverView");

    tap("activity_other");
    scrollTo("act_1002");
    tap("act_1002");
    waitFor("SurpriseTopupOfferView");
    wait(1);
    picture("top-up offer");
    tap("button_topup");
    waitFor("PayView");
    picture("packs");
}

TEST_F(ActivityTour, collectsAlliancePoints)
{
    enterTown();
    const auto open = [this]
    {
        tap("activity_other");
        scrollTo("act_1008");
        tap("act_1008");
        waitFor("AlliancePointView");
        wait(1);
    };
    open();
    picture("without an alliance");
    // The view has to be closed before the second open(), which starts from the icon in the town.
    tap("button_close");
    waitUntilGone("AlliancePointView");

    // Joins an alliance, so that the same view now has something to show. The button of the quests
    // at the end must lead to those of the alliance.
    operate("alliance", {{"name", smallAlliance()}});
    wait(1);
    open();
    picture("in a small alliance");
    tap("link_0");
    wait(1);
    picture("prizes of alliances");
    tap("button_tips");
    tap("button_msg_ok");
    tap("button_return");
    wait(1);
    tap("link_1");
    wait(1);
    picture("prizes of lords");
    tap("button_quests_of_alliance");
    waitFor("Quests");
    waitForText("Bread for the Alliance");
}
