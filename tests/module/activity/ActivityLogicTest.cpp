/*
 * Drives ActivityLogic with server replies and artificial seconds: when it asks for states, how
 * the online box counts down, and what claims and refusals do. The fixture turns the logic's
 * notifications into counters and a list of awards, and answer() waits on one of these counters,
 * so that the state can be read straight after it. The last two tests need no connection and check
 * how DailyActiveInfo reads a record.
 */
#include "module/activity/ActivityLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/activity/ActivityId.h"
#include "net/LinkFixture.h"
#include "net/ProtocolCode.h"

using testing::ElementsAre;
using testing::UnorderedElementsAre;

namespace
{

/// A player whose gifts are in the hands of the test.
class ActivityLogicTest : public LinkFixture
{
protected:
    void SetUp() override
    {
        LinkFixture::SetUp();
        ActivityLogic::ins().listen();
        // These three events share the counter that answer() waits for. A reply that raises none
        // of them can't be sent through answer(), since its wait would fail.
        for (const std::string_view news : {LogicEventType::LAST_ONLINE_TYPE, LogicEventType::ONLINE_AWARD,
                                            LogicEventType::ACTIVITY_SIGN_INFO})
        {
            addListener(news, this, &ActivityLogicTest::onAnswer);
        }
        addListener(PlugEventType::OPEN_ACTIVITY_AWARD, this, &ActivityLogicTest::onAward);
        addListener(LogicEventType::ACTIVITY_SEVEN_DAY_RECEIVE, this, &ActivityLogicTest::onGift);
        addListener(LogicEventType::ACTIVITY_SIGN_RECEIVE, this, &ActivityLogicTest::onGift);
        addListener(LogicEventType::ACTIVITY_DAILY_ACTIVE_RECEIVE, this, &ActivityLogicTest::onGift);
    }

    // Awards are kept and not just counted, because a test looks at the items inside.
    void onAward(const AwardDataPtr& award) { awards.push_back(award); }
    void onGift() { ++gifts; }
    void onAnswer() { ++answers; }

    void answer(int code, std::string_view field, int value)
    {
        Message reply = Message::reply(code);
        reply.body.set(field, value);
        const int before = answers;
        server.send(reply);
        ASSERT_TRUE(turnUntil([&] { return answers > before; }));
    }

    // Stands in for the clock: the countdown moves by TIME_SECOND events, so 299 seconds pass
    // without waiting.
    static void pass(int seconds)
    {
        for (int second = 0; second < seconds; ++second)
        {
            Notifier::ins().sendEvent(LogicEventType::TIME_SECOND, 0U);
        }
    }

    std::vector<AwardDataPtr> awards;
    int gifts = 0;
    int answers = 0;
};

} // namespace

TEST_F(ActivityLogicTest, asksAfterEachLoginAndOnEachDay)
{
    Message states = Message::reply(ProtocolCode::ACTIVITY_STATE);
    std::vector<Record> list;
    // The seven-day activity has state 0 and must not be asked about; the two with state 1 lead to
    // one question each.
    for (const auto& [id, state] : {std::pair<int, int>{ID_ONLINE, 1}, {ID_SEVEN_DAY, 0}, {ID_SIGN, 1}})
    {
        list.push_back(Record::defaults("activityState").set("id", id).set("state", state));
    }
    states.body.set("states", list);
    // Run once after the login and once after the new day: the states are asked for first, and
    // their answer brings the two other questions, whose order doesn't matter.
    const auto expectQuestions = [&]
    {
        EXPECT_THAT(server.requests(1), ElementsAre(ProtocolCode::ACTIVITY_STATE));
        server.send(states);
        EXPECT_THAT(server.requests(2),
                    UnorderedElementsAre(ProtocolCode::TimeCountBoxShow, ProtocolCode::ACTIVITY_SIGN_INFO));
    };
    sendEvent(LogicEventType::PLAYER_BELONGINGS);
    expectQuestions();
    sendEvent(LogicEventType::NEW_DAY);
    expectQuestions();
}

TEST_F(ActivityLogicTest, theSameBoxGoesOn)
{
    // A reference to the live box, so each later check sees what the replies and seconds have
    // changed.
    const OnlineBox& box = ActivityLogic::ins().onlineBox;
    answer(ProtocolCode::TimeCountBoxShow, "type", OnlineBox::TYPE_5);
    // The text stays empty until the first second has passed.
    EXPECT_EQ(box.text(), "");
    pass(1);
    EXPECT_EQ(box.text(), "04:59");
    // The same type again must not restart the countdown. One second of 300 is gone, 299 more lead
    // to 00:00, and with a restart there would still be a second left.
    answer(ProtocolCode::TimeCountBoxShow, "type", OnlineBox::TYPE_5);
    pass(299);
    EXPECT_EQ(box.text(), "00:00");
    EXPECT_FALSE(box.isOpen());
    // At 00:00 the box is still shut; it takes the 301st second to open it.
    pass(1);
    EXPECT_TRUE(box.isOpen());
    // Nor may a repeated answer shut a box that is already open.
    answer(ProtocolCode::TimeCountBoxShow, "type", OnlineBox::TYPE_5);
    EXPECT_TRUE(box.isOpen());

    // The reply names the next box, while the award has to be that of the box just opened. The new
    // countdown then starts from 15 minutes.
    answer(ProtocolCode::TimeCountBoxgetPrize, "type", OnlineBox::TYPE_15);
    ASSERT_EQ(awards.size(), 1U);
    EXPECT_EQ(awards[0]->items.size(), 3U) << "of the box that was opened";
    EXPECT_FALSE(box.isOpen());
    pass(1);
    EXPECT_EQ(box.text(), "14:59");
    // A type beyond the last one means that no box is left: the text says so, and further seconds
    // open nothing.
    answer(ProtocolCode::TimeCountBoxShow, "type", OnlineBox::TYPE_30 + 1);
    EXPECT_EQ(box.text(), "Over");
    pass(2);
    EXPECT_FALSE(box.isOpen());
}

TEST_F(ActivityLogicTest, aRefusalChangesNothing)
{
    constexpr std::uint32_t notLoggedIn = 1001001;
    // Gives the logic a state that a refusal could spoil: if the empty body of a refused
    // TimeCountBoxShow were read, the type would no longer be TYPE_15.
    answer(ProtocolCode::TimeCountBoxShow, "type", OnlineBox::TYPE_15);
    answer(ProtocolCode::ACTIVITY_SIGN_INFO, "day", 3);
    for (const int code :
         {ProtocolCode::TimeCountBoxgetPrize, ProtocolCode::ACTIVITY_SEVEN_DAY_RECEIVE,
          ProtocolCode::ACTIVITY_SIGN_RECEIVE, ProtocolCode::DailyActiveReward, ProtocolCode::ActivityLevelUp,
          ProtocolCode::ACTIVITY_SIGN_INFO, ProtocolCode::TimeCountBoxShow})
    {
        server.send(Message::refuse(code, notLoggedIn));
    }
    answer(ProtocolCode::ACTIVITY_SIGN_INFO, "day", 3); // Comes behind them all.
    EXPECT_TRUE(awards.empty());
    EXPECT_EQ(gifts, 0);
    EXPECT_EQ(ActivityLogic::ins().onlineBox.type(), OnlineBox::TYPE_15);
    EXPECT_EQ(ActivityLogic::ins().sign->day, 3);
}

TEST_F(ActivityLogicTest, aClaimAsksForTheNewStateFirst)
{
    // Each claim is paired with the question that fetches its new state. The gifts add up over the
    // loop, one for each claim, which makes 3.
    for (const auto& [claim, info] :
         {std::pair{ProtocolCode::ACTIVITY_SEVEN_DAY_RECEIVE, ProtocolCode::ACTIVITY_SEVEN_DAY_INFO},
          {ProtocolCode::ACTIVITY_SIGN_RECEIVE, ProtocolCode::ACTIVITY_SIGN_INFO},
          {ProtocolCode::DailyActiveReward, ProtocolCode::DailyActiveRecord}})
    {
        server.send(Message::reply(claim));
        EXPECT_THAT(server.requests(1), ElementsAre(info));
    }
    EXPECT_EQ(gifts, 3);
}

TEST(DailyActiveInfo, knowsWhichRewardsWait)
{
    using Phase = DailyActiveInfo::Phase;
    struct Case
    {
        const char* name;
        int points;
        // How many rewards have been received. Phases count from 0, so with 1 received, phase 0 is
        // done and phase 1 is next.
        int times;
        int flag;
        int phase;
        Phase state;
    };
    // With 40 points phase 1 is reached, and with 45 phase 2 is not. The flag decides between
    // ready and reached: at 40 points, 1 gives ready and 0 gives reached. A phase below the count
    // of received rewards is received whatever the flag says, as phase 4 with 5 received shows.
    for (const Case& c :
         {Case{"received", 45, 1, 1, 0, Phase::received},
          Case{"beyond the threshold", 45, 1, 1, 1, Phase::ready},
          Case{"not yet", 45, 1, 1, 2, Phase::unreached}, Case{"just reached", 40, 1, 1, 1, Phase::ready},
          Case{"just reached, but nothing waits", 40, 1, 0, 1, Phase::reached},
          Case{"the last", 150, 5, 0, 4, Phase::received}})
    {
        const DailyActiveInfo info(Record("rdailyRecord")
                                       .set("iDailyPoints", c.points)
                                       .set("iDailyTimes", c.times)
                                       .set("flag", c.flag));
        EXPECT_EQ(info.state(c.phase), c.state) << c.name;
    }
}

TEST(ActivityInfo, phasesAreCountedFromZeroWhateverTheServerSays)
{
    Record record = Message::reply(ProtocolCode::DailyActiveRecord).body;
    // A count of -1 is raised to 0, so it can be compared with phases that start at 0.
    EXPECT_EQ(DailyActiveInfo(record.set("iDailyTimes", -1)).times, 0);
}
