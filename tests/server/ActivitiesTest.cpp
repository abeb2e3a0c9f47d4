/*
 * Claims daily boxes, gifts, sign-ins and rewards by request, then compares the replies with the
 * lord's own coins, items and stock. The fixture enters the player and empties the news, and the
 * tests empty it again before a step whose news they examine. Days pass through server.skip, which
 * is how the tests reach the next box, gift or sign-in. Two deeds and a grant of prestige are
 * applied straight to the world, without a request.
 */
#include "ServerTest.h"
#include "conf/GameDefine.h"
#include "config/ItemDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Prizes.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::ElementsAre;
using testing::Not;

namespace
{

constexpr int day = 24 * 3600;
constexpr std::uint32_t alreadyReceived = 1300016;
constexpr std::uint32_t nothingToReceive = 1300017;

struct ActivitiesTest : ServerTest
{
    ActivitiesTest()
    {
        player.enter();
        player.takeNews();
    }

    Message claim(int code, std::string_view field, int value)
    {
        return ask(code, [&](Record& order) { order.set(field, value); });
    }

    std::uint32_t openBox(int type)
    {
        return claim(ProtocolCode::TimeCountBoxgetPrize, "type", type).resultCode();
    }

    Message takeGift(int number) { return claim(ProtocolCode::ACTIVITY_SEVEN_DAY_RECEIVE, "day", number); }

    Message signIn(int number) { return claim(ProtocolCode::ACTIVITY_SIGN_RECEIVE, "day", number); }

    /// How often the day's list says that something was done.
    int countOf(int activity)
    {
        // The deed may stand in either part of the list, so both are searched; -1 means that
        // neither has it, while 0 means it is listed but not done yet.
        const Message list = ask(ProtocolCode::DailyActiveRecord);
        for (const char* const part : {"m_finished", "m_unfinished"})
        {
            for (const Record& each : list.getList(part))
            {
                if (each.getInt("id") == activity)
                {
                    return each.getInt("count");
                }
            }
        }
        return -1;
    }

    int points() { return ask(ProtocolCode::DailyActiveRecord).getInt("iDailyPoints"); }
};

} // namespace

TEST_F(ActivitiesTest, boxesOpenInTurnEachDay)
{
    const int coins = lord().coins;
    const int ensigns = lord().items[120];
    const double stone = lord().cities.front().stock[practice::stone];
    // Box 1 is refused as long as box 0 is closed; the loop below then opens 0 to 3 in order and
    // tries each a second time.
    EXPECT_EQ(openBox(1), nothingToReceive);
    for (const int type : {0, 1, 2, 3})
    {
        EXPECT_EQ(openBox(type), 0U) << type;
        EXPECT_EQ(openBox(type), alreadyReceived) << type;
    }
    EXPECT_EQ(openBox(4), nothingToReceive);
    EXPECT_EQ(lord().coins, coins + 200);
    EXPECT_EQ(lord().items[120], ensigns + 2);
    // A lower bound only, so stone gained from elsewhere does not fail the test.
    EXPECT_GE(lord().cities.front().stock[practice::stone], stone + 3000);
    // After the fourth box the type shown is 4, which cannot be opened; the next day starts again
    // at 0.
    EXPECT_EQ(ask(ProtocolCode::TimeCountBoxShow).getInt("type"), 4);
    server.skip(day);
    EXPECT_EQ(ask(ProtocolCode::TimeCountBoxShow).getInt("type"), 0);
}

TEST_F(ActivitiesTest, theIconGoesWithTheSeventhGift)
{
    const auto isGiftOn = [this]
    { return ask(ProtocolCode::ACTIVITY_STATE).getList("states").at(1).getInt("state") == 1; };
    EXPECT_TRUE(takeGift(1).isSuccess());
    EXPECT_EQ(takeGift(1).resultCode(), alreadyReceived);
    EXPECT_EQ(takeGift(2).resultCode(), nothingToReceive);
    // Days without a claim are not lost: after the skip gifts 2 to 7 can all be taken on the same
    // day, while 8 is still refused.
    server.skip(8 * day);
    EXPECT_EQ(ask(ProtocolCode::ACTIVITY_SEVEN_DAY_INFO).getInts("boxs"), (std::vector{1, 0, 0, 0, 0, 0, 0}));
    for (const int number : {2, 3, 4, 5, 6})
    {
        EXPECT_TRUE(takeGift(number).isSuccess()) << number;
    }
    EXPECT_EQ(takeGift(8).resultCode(), nothingToReceive);
    EXPECT_TRUE(isGiftOn());
    // Drops earlier news, so that the ACTIVITY_STATE found below comes from the seventh gift.
    player.takeNews();
    EXPECT_FALSE(takeGift(7).getList("prizes").empty());
    EXPECT_THAT(player.takeNews(), Contains(ProtocolCode::ACTIVITY_STATE));
    EXPECT_FALSE(isGiftOn());
}

TEST_F(ActivitiesTest, aMissedDayBreaksNoRunOfSignIns)
{
    // The number advances by one for each sign-in, not for each day gone by, and returns to 1
    // after 5. The two-day skip at the end leaves one day out each time.
    for (const int number : {1, 2, 3, 4, 5, 1})
    {
        const Message info = ask(ProtocolCode::ACTIVITY_SIGN_INFO);
        EXPECT_EQ(info.getInt("day"), number);
        EXPECT_EQ(info.getInt("signEnable"), 1);
        EXPECT_TRUE(signIn(number).isSuccess());
        EXPECT_EQ(ask(ProtocolCode::ACTIVITY_SIGN_INFO).getInt("day"), number) << "until tomorrow";
        EXPECT_EQ(signIn(number).resultCode(), alreadyReceived);
        server.skip(2 * day);
    }
}

TEST_F(ActivitiesTest, deedsEarnPointsAtOnce)
{
    constexpr int rouletteActivity = 3;
    constexpr int loginPoints = 20;
    EXPECT_EQ(points(), loginPoints);
    EXPECT_EQ(countOf(rouletteActivity), 0);
    const int tokens = lord().items[101];
    const Message reward = ask(ProtocolCode::DailyActiveReward);
    // The count before was read from item 101, so this holds when the reward is that item.
    EXPECT_EQ(lord().items[reward.getInt("iItemID")], tokens + reward.getInt("iCounts"));
    EXPECT_EQ(ask(ProtocolCode::DailyActiveReward).resultCode(), nothingToReceive);
    // The second draw succeeds but earns nothing more: the count stays at 1 and the points at 20 +
    // 4 = 24.
    for (int time = 0; time < 2; ++time)
    {
        EXPECT_TRUE(ask(ProtocolCode::GetluckyDrawResult).isSuccess());
        EXPECT_EQ(countOf(rouletteActivity), 1);
        EXPECT_EQ(points(), loginPoints + 4);
    }
    player.takeNews();
    countDeed(server.world, lord(), practice::Deed::transport);
    EXPECT_THAT(player.takeNews(), Not(Contains(ProtocolCode::DailyActiveRecord)));
    countDeed(server.world, lord(), practice::Deed::attackCity);
    EXPECT_THAT(player.takeNews(), Contains(ProtocolCode::DailyActiveRecord)) << "there is another reward";
    EXPECT_EQ(ask(ProtocolCode::DailyActiveRecord).getInt("flag"), 1) << "also beyond 40";

    server.skip(day);
    // The login points are there again without a new login, so the total falls back to 20 and not
    // to 0.
    EXPECT_EQ(points(), loginPoints) << "for those who have stayed, too";
    EXPECT_EQ(countOf(rouletteActivity), 0);
}

TEST_F(ActivitiesTest, severalLevelsBringOneGift)
{
    constexpr int enoughForThreeLevels = 700;
    const int cards = lord().items[ItemDefine::LuckyCard];
    grant(server.world, lord(), {GameDefine::AwardType_Prestige, 0, enoughForThreeLevels});
    // ElementsAre demands exactly these three messages in this order, so a second level message
    // would fail, just as a second card would below.
    EXPECT_THAT(player.takeNews(), ElementsAre(ProtocolCode::UserUpdateLevel, ProtocolCode::ActivityLevelUp,
                                               ProtocolCode::AfterMyInfoChanged));
    EXPECT_EQ(lord().items[ItemDefine::LuckyCard], cards + 1);
}
