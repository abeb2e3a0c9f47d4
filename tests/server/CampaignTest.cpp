#include "server/features/Campaign.h"

#include "ServerTest.h"
#include "net/ProtocolCode.h"
#include "server/features/Strongholds.h"

#include <gmock/gmock.h>

using namespace practice;
using testing::Contains;

namespace
{

constexpr int eliteId = 10'000;

struct CampaignTest : ServerTest
{
    CampaignTest() { player.enter(); }

    City& city() { return lord().cities.front(); }
    Campaign& campaign() { return lord().states.get<Campaign>(); }

    Message askMap(int map, int mode = 1)
    {
        return ask(ProtocolCode::ForceMapInfo,
                   [&](Record& request) { request.set("mapID", map).set("iType", mode); });
    }

    Message askLevel(int code, int level)
    {
        return ask(code, [&](Record& request) { request.set("iLevelID", level); });
    }

    Message attack(int level, const std::vector<int>& soldiers, int hero = 0)
    {
        return ask(ProtocolCode::ForceAttack,
                   [&](Record& request) {
                       request.set("iLevelID", level)
                           .set("stSoldier", soldiers)
                           .set("iHeroID", hero)
                           .set("cityID", city().id);
                   });
    }

    /// Everybody who can fight.
    std::vector<int> army()
    {
        std::vector<int> all = city().armies;
        all[2] = all[3] = 0;
        return all;
    }

    std::vector<int> statuses(const Message& map)
    {
        std::vector<int> all;
        for (const Record& level : map.getList("LevelInfo"))
        {
            all.push_back(level.getInt("iStatus"));
        }
        return all;
    }
};

} // namespace

TEST_F(CampaignTest, aFreshLordWinsUntilTheSecondCastle)
{
    Hero& hero = lord().heroes.front();
    const int energy = hero.energy;
    for (int level = 1; level <= 5; ++level)
    {
        SCOPED_TRACE(level);
        const std::vector<int> before = city().armies;
        const int tokens = lord().tokens;
        const int coins = lord().coins;
        const Message reply = attack(level, army(), hero.id);
        const bool isWon = reply.getInt("warResult") == 0;
        EXPECT_EQ(isWon, level < 5);
        EXPECT_EQ(campaign().next, isWon ? level + 1 : level);
        EXPECT_EQ(reply.getInt("skipEnable"), 0) << "everybody wants to see it once";
        EXPECT_LT(lord().tokens, tokens);
        EXPECT_EQ(lord().coins > coins, isWon);
        EXPECT_EQ(reply.getList("prizes").empty(), !isWon);
        EXPECT_THAT(player.takeNews(), Contains(ProtocolCode::AfterMyInfoChanged));
        for (std::size_t kind = 0; kind < before.size(); ++kind)
        {
            EXPECT_EQ(city().armies[kind], before[kind] - reply.getInts("aSoldierDead")[kind] +
                                               reply.getInts("aSoldierRevival")[kind]);
        }
    }
    EXPECT_LT(hero.energy, energy);
    EXPECT_GT(hero.experience, 0);

    city().armies[4] = 5000;
    EXPECT_EQ(attack(1, army()).getInt("skipEnable"), 1);
    EXPECT_EQ(campaign().next, 5) << "castles can be won again, but lead no further";
}

TEST_F(CampaignTest, theFirstCastleFallsWithoutTheSpearMilitia)
{
    std::vector<int> overlooked = army();
    overlooked.back() = 0;
    EXPECT_EQ(attack(1, overlooked).getInt("warResult"), 0);
}

TEST_F(CampaignTest, refusesWhatIsNotPossible)
{
    const std::vector<int> some{5};
    const auto refuse = [&](Refusal refusal, const Message& reply)
    { EXPECT_EQ(reply.resultCode(), static_cast<std::uint32_t>(refusal)); };
    refuse(Refusal::unreachable, attack(2, some));
    refuse(Refusal::unreachable, attack(eliteId + 1, some));
    refuse(Refusal::unreachable, askMap(2));
    refuse(Refusal::unreachable, askMap(-3));
    refuse(Refusal::unreachable, askLevel(ProtocolCode::ForceLevelInfo, 0));
    refuse(Refusal::tooFewSoldiers, attack(1, {11}));
    refuse(Refusal::noSoldiersChosen, attack(1, {}));
    refuse(Refusal::wrongSoldiers, attack(1, {0, 0, 1}));
    lord().heroes.front().energy = 0;
    refuse(Refusal::heroIsTired, attack(1, some, lord().heroes.front().id));

    lord().premium = 0;
    refuse(Refusal::tooLittlePremium, askLevel(ProtocolCode::ForceResetTimes, 1));
    lord().tokens = 0;
    refuse(Refusal::tooFewTokens, attack(1, some));
    server.skip(86'400);
    EXPECT_TRUE(askMap(0).isSuccess());
    EXPECT_GT(lord().tokens, 10) << "they come back with time";
    EXPECT_EQ(lord().heroes.front().energy, 100) << "so does the strength of heroes";
    campaign().fights[1] = 5;
    refuse(Refusal::noFightsLeft, attack(1, some));
    lord().premium = 10;
    EXPECT_EQ(askLevel(ProtocolCode::ForceResetTimes, 1).getInt("iTimes"), 5);
    EXPECT_EQ(lord().premium, 0);
    EXPECT_EQ(campaign().next, 1);
}

TEST_F(CampaignTest, theGameHearsOfNewTokens)
{
    lord().tokens = 3;
    const auto hearsOfTokens = [this](int seconds)
    {
        player.takeNews();
        server.skip(seconds);
        ask(ProtocolCode::GetUserItems);
        return std::ranges::count(player.takeNews(), ProtocolCode::AfterMyInfoChanged) > 0;
    };
    EXPECT_TRUE(hearsOfTokens(600));
    EXPECT_EQ(lord().tokens, 4);
    lord().tokens = 50;
    EXPECT_FALSE(hearsOfTokens(600)) << "there are enough";
}

TEST_F(CampaignTest, mapsShowTheWayToTheNextCastle)
{
    campaign().next = 28; // The third on the second map.
    const Message map = askMap(0);
    EXPECT_EQ(map.getInt("iMapID"), 2);
    EXPECT_EQ(map.getInt("farestLevel"), 28);
    std::vector<int> expected(25);
    expected[0] = expected[2] = expected[3] = expected[4] = 2;
    expected[1] = 1;
    EXPECT_EQ(statuses(map), expected);

    EXPECT_EQ(askMap(2, 2).getInt("isElite"), 1) << "still closed";
    const Message elite = askMap(1, 2);
    EXPECT_EQ(elite.getInt("isElite"), 2);
    EXPECT_EQ(elite.getInt("farestLevel"), eliteId + 1);
    city().armies[4] = 5000;
    EXPECT_EQ(attack(eliteId + 1, army()).getInt("warResult"), 0);
    EXPECT_EQ(askMap(1, 2).getInt("farestLevel"), eliteId + 2);
}

/// The game has room for five pictures of each, and for names in one line.
TEST(Strongholds, fitTheirCards)
{
    std::set<std::string> maps;
    for (const bool isElite : {false, true})
    {
        for (int number = 1; number <= Stronghold::count; ++number)
        {
            const Stronghold stronghold{number, isElite};
            SCOPED_TRACE(stronghold.id());
            maps.insert(nameOfMap(stronghold.map()));
            const battle::Army army = stronghold.army();
            const auto kinds = std::ranges::count_if(army.troops, [](int count) { return count > 0; });
            EXPECT_GE(kinds, 1);
            EXPECT_LE(kinds, 5);
            EXPECT_LE(stronghold.name().size(), 16U);
            const std::vector<Prize> prizes = stronghold.prizes(true);
            EXPECT_LE(prizes.size(), 5U);
            for (const Prize& prize : prizes)
            {
                EXPECT_NE(describe(prize).getText("info"), "");
            }
        }
    }
    EXPECT_EQ(maps.size(), 50U);
}
