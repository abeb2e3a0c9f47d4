#include "ServerTest.h"
#include "conf/GameDefine.h"
#include "config/TowerPrizes.h"
#include "net/ProtocolCode.h"
#include "server/features/challenges/Furnace.h"
#include "server/features/challenges/Tower.h"

#include <gmock/gmock.h>

#include <numeric>

using namespace practice;
using testing::AllOf;
using testing::Each;
using testing::ElementsAre;
using testing::Ge;

namespace
{

constexpr int militia = 12; ///< Their place in lists of troops.

struct ChallengesTest : ServerTest
{
    ChallengesTest() { player.enter(); }

    City& city() { return lord().cities.front(); }
    Hero& hero() { return lord().heroes.front(); }

    static std::vector<int> onlyMilitia(int count)
    {
        std::vector<int> soldiers(13);
        soldiers[militia] = count;
        return soldiers;
    }

    Message send(int code, const std::vector<int>& soldiers, int heroId, int flag = 0)
    {
        return ask(code,
                   [&](Record& request)
                   {
                       request.set("heroid", heroId).set("soilders", soldiers);
                       if (code == ProtocolCode::TowerMarch)
                       {
                           request.set("flag", flag);
                       }
                   });
    }

    Message march(const std::vector<int>& soldiers, int flag = 0)
    {
        return send(ProtocolCode::TowerMarch, soldiers, hero().id, flag);
    }

    Message askTribe(int type, int heroId = 0)
    {
        return ask(ProtocolCode::Tribe,
                   [&](Record& request) { request.set("type", type).set("heroid", heroId); });
    }

    /// The player's own, blow by blow.
    static int fallenIn(const Message& battle)
    {
        int fallen = 0;
        for (const Record& step : battle.getList("warSteps"))
        {
            fallen += step.getInt("flag") == battle::attackerActs ? 0 : step.getInt("iDeadNum");
        }
        return fallen;
    }

    static void refuses(Refusal refusal, const Message& reply)
    {
        EXPECT_EQ(reply.resultCode(), static_cast<std::uint32_t>(refusal));
    }
};

} // namespace

TEST_F(ChallengesTest, theTowerIsClimbedUntilADefeat)
{
    const std::vector<int> handful{0, 0, 0, 0, 5, 3, 0, 0, 0, 0, 0, 0, 0};
    EXPECT_TRUE(march(handful).isSuccess());
    const int coins = lord().coins;
    const Message first = ask(ProtocolCode::TowerAttack);
    EXPECT_EQ(first.getInt("warResult"), 0);
    EXPECT_EQ(first.getInt("currentLayer"), 1);
    EXPECT_EQ(first.getInts("aSoldierRemain").size(), 13U);
    EXPECT_GE(first.getList("currentPrize").size(), 2U);
    EXPECT_GT(lord().coins, coins);

    server.skip(90);
    EXPECT_TRUE(march(onlyMilitia(200), 1).isSuccess());
    Message battle = ask(ProtocolCode::TowerAttack);
    EXPECT_EQ(battle.getInt("currentLayer"), 2) << "other soldiers, same climb";
    int layer = 2;
    for (; battle.getInt("warResult") == 0; battle = ask(ProtocolCode::TowerAttack))
    {
        layer = battle.getInt("currentLayer");
        EXPECT_EQ(battle.getInts("aSoldierInit")[militia] - battle.getInts("aSoldierRemain")[militia],
                  fallenIn(battle))
            << "the replay and its result agree";
        EXPECT_EQ(lord().states.get<Tower>().climb.troops[militia],
                  battle.getInts("aSoldierRemain")[militia]);
        EXPECT_GE(city().armies[militia], 200) << "who has fallen recovers after a victory";
        hero().energy = 100;
    }
    EXPECT_THAT(layer, AllOf(Ge(6), testing::Le(25))) << "further than a handful, but not to the top";
    EXPECT_LT(city().armies[militia], 200 + 10 * layer) << "a defeat is for good";
    EXPECT_EQ(battle.getInt("currentLayer"), 0);
    EXPECT_EQ(battle.getInt("heroID"), 0);
    EXPECT_TRUE(battle.getList("currentPrize").empty());
    refuses(Refusal::notInTower, ask(ProtocolCode::TowerAttack));

    const Message record = ask(ProtocolCode::TowerInfo);
    EXPECT_EQ(record.getInt("leftTimes"), 4) << "one for the whole climb";
    EXPECT_EQ(record.getInt("bestLayer"), layer);
    EXPECT_GE(record.getInt("bestLayerTime"), 90) << "the skipped time, and what the test itself took";
}

TEST_F(ChallengesTest, theRankingAndTheRecordAgree)
{
    EXPECT_EQ(ask(ProtocolCode::TowerInfo).getInt("bestRank"), 0);
    lord().states.get<Tower>().record = {.layer = 5, .time = server.world.now};
    const int rank = ask(ProtocolCode::TowerInfo).getInt("bestRank");
    ASSERT_GT(rank, 10) << "neighbours are there, too";
    std::vector<std::pair<int, int>> places;
    int page = 0;
    int pages = 1;
    for (; page < pages; ++page)
    {
        const Message reply =
            ask(ProtocolCode::GetTowerRankInfo, [&](Record& request) { request.set("pageOrPos", page); });
        EXPECT_EQ(reply.getInt("currentPage"), page);
        EXPECT_LE(reply.getList("rankList").size(), 10U);
        pages = reply.getInt("totalPage");
        for (const Record& row : reply.getList("rankList"))
        {
            places.emplace_back(-row.getInt("layer"), row.getInt("time"));
            EXPECT_EQ(row.getInt("rank"), static_cast<int>(places.size()));
            EXPECT_EQ(row.getInt("userID") == lord().id, row.getInt("rank") == rank);
        }
    }
    EXPECT_GT(pages, 2);
    EXPECT_TRUE(std::ranges::is_sorted(places)) << "the highest layer, then who came first";
}

TEST_F(ChallengesTest, theTowerRefusesWhatIsNotPossible)
{
    refuses(Refusal::notInTower, ask(ProtocolCode::TowerAttack));
    refuses(Refusal::wrongHero, send(ProtocolCode::TowerMarch, onlyMilitia(5), 0));
    refuses(Refusal::wrongTowerSquad, march({}));
    refuses(Refusal::wrongTowerSquad, march(onlyMilitia(201)));
    refuses(Refusal::wrongFighters, march({0, 0, 1}));
    city().armies[militia] = 501;
    refuses(Refusal::wrongTowerSquad, march(onlyMilitia(501)));
    hero().status = GameDefine::HeroStatus_OnMission;
    refuses(Refusal::heroIsOut, march(onlyMilitia(5)));
    hero().status = GameDefine::HeroStatus_Idle;
    hero().energy = 4;
    refuses(Refusal::heroWithoutEnergy, march(onlyMilitia(5)));
    hero().energy = 100;

    Tower& tower = lord().states.get<Tower>();
    setAttemptsLeft(server.world, tower.attempts, Tower::allowance, 3);
    lord().premium = priceOfAttempt - 1;
    refuses(Refusal::tooLittlePremium, march(onlyMilitia(5)));
    lord().premium = priceOfAttempt;
    EXPECT_TRUE(march(onlyMilitia(500)).isSuccess());
    EXPECT_TRUE(ask(ProtocolCode::TowerAttack).isSuccess());
    EXPECT_EQ(lord().premium, 0);
    EXPECT_TRUE(ask(ProtocolCode::TowerAttack).isSuccess()) << "the climb is paid";
    tower.climb.layer = 100;
    refuses(Refusal::topOfTower, ask(ProtocolCode::TowerAttack));

    city().armies[militia] = 10;
    tower.climb.layer = 2;
    refuses(Refusal::wrongTowerSquad, ask(ProtocolCode::TowerAttack));
    setAttemptsLeft(server.world, tower.attempts, Tower::allowance, 0);
    refuses(Refusal::noFightsLeft, march(onlyMilitia(5)));
    server.skip(86'400);
    EXPECT_EQ(ask(ProtocolCode::TowerInfo).getInt("leftTimes"), 5);
}

TEST_F(ChallengesTest, theFurnaceCoolsDownAfterEachAttack)
{
    EXPECT_EQ(ask(ProtocolCode::FurnaceInfo).getInt("leftTimes"), 13);
    const int souls = lord().materials[307];
    const Message won = send(ProtocolCode::FurnaceAttack, {0, 0, 0, 0, 5, 3}, hero().id);
    EXPECT_EQ(won.getInt("warResult"), 0);
    EXPECT_GT(won.getInt("coins"), 0);
    EXPECT_GT(lord().materials[307], souls);
    EXPECT_EQ(lord().furnaceLayers, 1) << "the Training Battalion may grow";
    const Message state = ask(ProtocolCode::FurnaceInfo);
    EXPECT_EQ(state.getInt("leftTimes"), 12);
    EXPECT_EQ(state.getInt("lastTime"), server.world.now);

    refuses(Refusal::furnaceIsHot, send(ProtocolCode::FurnaceAttack, onlyMilitia(5), hero().id));
    lord().premium = 0;
    refuses(Refusal::tooLittlePremium, ask(ProtocolCode::FurnaceResetCD));
    lord().premium = 1;
    EXPECT_TRUE(ask(ProtocolCode::FurnaceResetCD).isSuccess());
    EXPECT_EQ(lord().premium, 0) << "240 seconds";
    refuses(Refusal::wrongFurnaceSquad, send(ProtocolCode::FurnaceAttack, onlyMilitia(201), hero().id));

    lord().furnaceLayers = 60;
    const Message lost = send(ProtocolCode::FurnaceAttack, onlyMilitia(30), hero().id);
    EXPECT_NE(lost.getInt("warResult"), 0);
    EXPECT_EQ(lost.getInt("coins"), 0);
    EXPECT_EQ(lord().furnaceLayers, 60);
    EXPECT_EQ(countOf(lord(), Deed::furnace), 2) << "a defeat was an ordeal, too";
    EXPECT_EQ(city().armies[militia],
              170 + lost.getInts("aSoldierRemain")[militia] + lost.getInts("aSoldierRevival")[militia]);

    lord().furnaceLayers = 100;
    server.skip(86'400);
    EXPECT_EQ(ask(ProtocolCode::FurnaceInfo).getInt("leftTimes"), 4);
}

TEST_F(ChallengesTest, tribesBowOnceADay)
{
    const Message first = askTribe(4);
    EXPECT_EQ(first.getInt("nexttime"), 0);
    EXPECT_EQ(first.getInt("remaincount"), 111);
    EXPECT_TRUE(first.getInts("next").empty());

    hero().grade = 3;
    const int soldiers = city().armies[militia];
    const int energy = hero().energy;
    const Message won = askTribe(1, hero().id);
    EXPECT_THAT(won.getInts("next"), ElementsAre(5000, 140, 20));
    EXPECT_EQ(won.getInt("remaincount"), 11);
    EXPECT_EQ(won.getInt("nexttime"), 600);
    EXPECT_EQ(city().armies[militia], soldiers + 20);
    EXPECT_LT(hero().energy, energy);

    refuses(Refusal::tribeConquered, askTribe(1, hero().id));
    refuses(Refusal::twoTribes, askTribe(2, hero().id));
    server.skip(600);
    refuses(Refusal::wrongHero, askTribe(2, 0));
    hero().status = GameDefine::HeroStatus_OnMission;
    refuses(Refusal::heroNotForTribes, askTribe(2, hero().id));
    for (const int type : {0, 5, -1, 2'000'000'000})
    {
        refuses(Refusal::noSuchQuest, askTribe(type, hero().id));
    }
    server.skip(86'400);
    EXPECT_EQ(askTribe(4).getInt("remaincount"), 111);
}

/// 500 good soldiers under a good hero need not fear any layer below the last ones.
TEST(Guards, growFromLayerToLayer)
{
    for (const int first : {0, 1})
    {
        battle::Army before;
        for (int layer = 1; layer <= 100; ++layer)
        {
            SCOPED_TRACE(layer);
            const battle::Army guards = guardsOf(layer, first);
            const auto count = [](const battle::Army& army)
            { return std::accumulate(army.troops.begin(), army.troops.end(), 0); };
            EXPECT_GE(count(guards), count(before));
            EXPECT_NE(guards.troops, before.troops);
            before = guards;
        }
    }
}
