#include "ServerTest.h"
#include "conf/GameDefine.h"
#include "config/BuffKinds.h"
#include "config/BuildingDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Heroes.h"
#include "server/features/Prizes.h"
#include "server/world/Economy.h"

#include <set>

namespace
{

constexpr int pikemen = 101;
constexpr int cottage = 15;

struct TownTest : ServerTest
{
    void SetUp() override
    {
        player.enter();
        practice::City& city = home();
        city.buildings = {{8, 5, 1}, {10, 5, 2}, {cottage, 10, 3}, {6, 10, 4}, {20, 10, 5}};
        city.stock.fill(1'000'000);
        lord().coins = 1'000'000;
    }

    practice::City& home() { return lord().cities.front(); }

    int freePeople()
    {
        const Record city = ask(ProtocolCode::GetCurrentCityInfo).getRecord("cityinfo");
        return city.getInt("peoplemax") - city.getInt("people");
    }

    Message buyFood(int count)
    {
        return ask(ProtocolCode::BuyResource,
                   [count](Record& order) { order.set("itemid", 45).set("count", count); });
    }
};

} // namespace

TEST_F(TownTest, whoeverIsInTrainingHasNoTimeForOtherWork)
{
    const int before = freePeople();
    const Message order = ask(ProtocolCode::RequestBuilding,
                              [](Record& request) { request.set("buildingid", pikemen).set("count", 20); });
    ASSERT_TRUE(order.isSuccess());
    EXPECT_EQ(freePeople(), before - 20);
    const std::string task = order.getRecord("queueitem").getText("id");
    EXPECT_TRUE(
        ask(ProtocolCode::CancelTask, [&task](Record& request) { request.set("id", task); }).isSuccess());
    EXPECT_EQ(freePeople(), before);
}

TEST_F(TownTest, nobodyBuildsTheSameHouseTwice)
{
    home().buildings = {{cottage, 1, 3}, {7, 2, 30}};
    home().buffs[BuffKind::fastTrack] = server.world.now + 3600;
    const auto build = [this](int building, int lot)
    {
        return ask(ProtocolCode::RequestBuilding, [building, lot](Record& request)
                   { request.set("buildingid", building).set("rank", 1).set("count", lot); })
            .resultCode();
    };
    constexpr int warehouse = 6;
    constexpr int academy = 10;
    constexpr int farm = 2;
    EXPECT_EQ(build(warehouse, 1), 0U);
    EXPECT_EQ(build(warehouse, 2), 1007008U) << "it is being built";
    EXPECT_EQ(build(academy, 1), 1007015U) << "the Warehouse will stand there";
    EXPECT_EQ(build(farm, 51), 0U);
    EXPECT_EQ(build(farm, 52), 0U) << "there is land enough";
}

TEST_F(TownTest, aCrowdedTownBuildsCottages)
{
    home().armies[4] = 1'000'000;
    ASSERT_LT(freePeople(), 0);
    const auto order = [this](int construct, int level, int count)
    {
        return ask(ProtocolCode::RequestBuilding, [=](Record& request)
                   { request.set("buildingid", construct).set("rank", level).set("count", count); })
            .resultCode();
    };
    EXPECT_EQ(order(pikemen, 0, 1), 1007005U);
    EXPECT_EQ(order(cottage, 11, 3), 0U);
}

TEST_F(TownTest, militaryScienceHelpsResearchersOnly)
{
    const auto secondsFor = [this](int construct, int level, int count)
    {
        home().tasks.clear();
        return ask(ProtocolCode::RequestBuilding, [=](Record& request)
                   { request.set("buildingid", construct).set("rank", level).set("count", count); })
            .getRecord("queueitem")
            .getInt("needtime");
    };
    constexpr int soldiersSkill = 151;
    home().buildings.push_back({21, 9, 6});
    home().techs[practice::economy::techIndex(soldiersSkill)] = 8;
    lord().materials[307] = 10'000;
    const int research = secondsFor(BuildingDefine::Scouting, 1, 0);
    const int building = secondsFor(cottage, 11, 3);
    const int training = secondsFor(soldiersSkill, 9, 0);
    home().techs[practice::economy::techIndex(BuildingDefine::MilitaryScience)] = 10;
    EXPECT_LT(secondsFor(BuildingDefine::Scouting, 1, 0), research);
    EXPECT_EQ(secondsFor(cottage, 11, 3), building);
    EXPECT_EQ(secondsFor(soldiersSkill, 9, 0), training);
    EXPECT_GT(training, 0);
}

TEST_F(TownTest, aCancelledTrainingGivesItsSoulsBack)
{
    constexpr int soul = 307;
    home().buildings.push_back({21, 1, 6});
    lord().materials[soul] = 50;
    const Message order = ask(ProtocolCode::RequestBuilding,
                              [](Record& request) { request.set("buildingid", 151).set("rank", 1); });
    EXPECT_LT(lord().materials[soul], 50);
    const std::string task = order.getRecord("queueitem").getText("id");
    ask(ProtocolCode::CancelTask, [&task](Record& request) { request.set("id", task); });
    EXPECT_EQ(lord().materials[soul], 50);
}

TEST_F(TownTest, resourcesAreSoldAgainEveryDay)
{
    lord().premium = 100'000;
    const auto left = [this] { return ask(ProtocolCode::GetRcashResRate).getInt("max"); };
    const int allowance = left();
    home().buildings.push_back({6, 12, 6});
    for (int bought = 0; bought < allowance; bought += 200)
    {
        home().stock.fill(0);
        EXPECT_EQ(buyFood(200).getInt("restcount"), allowance - bought - 200);
    }
    home().stock.fill(0);
    EXPECT_EQ(buyFood(1).resultCode(), 1405000U);
    server.skip(86400);
    EXPECT_EQ(left(), allowance);
    EXPECT_TRUE(buyFood(1).isSuccess());
}

TEST_F(TownTest, onlyWhatFindsRoomIsSold)
{
    const int full = practice::economy::capacity(home());
    lord().premium = 200;
    home().stock[practice::food] = full - 4500;
    EXPECT_EQ(buyFood(200).getInt("rcash"), 195);
    EXPECT_NEAR(home().stock[practice::food], full, 1);
    EXPECT_EQ(buyFood(1).resultCode(), 1400030U);
    EXPECT_EQ(lord().premium, 195);
}

TEST_F(TownTest, whatIsWonOrGivenBackFindsRoomInFullStores)
{
    const Message order = ask(ProtocolCode::RequestBuilding,
                              [](Record& request) { request.set("buildingid", pikemen).set("count", 20); });
    const std::string task = order.getRecord("queueitem").getText("id");
    struct Case
    {
        const char* name;
        std::function<void()> arrive;
    };
    for (const Case& c :
         {Case{"prize",
               [&] {
                   practice::grant(server.world, lord(), {2, 15, 3000});
               }},
          Case{"cancelled order",
               [&] { ask(ProtocolCode::CancelTask, [&](Record& body) { body.set("id", task); }); }},
          Case{"lowered building", [&]
               {
                   ask(ProtocolCode::DegradeBuilding,
                       [](Record& body) { body.set("buildid", cottage).set("buildpos", 3); });
               }}})
    {
        SCOPED_TRACE(c.name);
        home().stock.fill(1'000'000);
        ASSERT_LT(practice::economy::capacity(home()), 1'000'000);
        c.arrive();
        EXPECT_GT(home().stock[practice::lumber], 1'000'000);
    }
}

TEST_F(TownTest, nothingIsTakenFromAHeroWhoCannotUseIt)
{
    practice::Hero& hero = lord().heroes.front();
    hero.energy = 200;
    practice::learn(hero, GameDefine::HeroLevelExp.back());
    lord().items = {{126, 1}, {191, 1}};
    struct Case
    {
        const char* name;
        int code;
        std::uint32_t refusal;
        std::function<void(Record&)> fill;
    };
    const auto item = [](int id) { return [id](Record& body) { body.set("itemid", id); }; };
    for (const Case& c :
         {Case{"drink", ProtocolCode::FeedHero, 1400037, item(126)},
          Case{"book", ProtocolCode::AddHeroExp, 1600011, item(191)},
          Case{"training", ProtocolCode::startTrain, 1600011, [](Record& body) { body.set("trainmode", 1); }},
          Case{"new name without the item for it", ProtocolCode::ReneameHero, 1600044,
               [](Record& body) { body.set("name", "十四个字的名字也要能够用得上"); }},
          Case{"new name of fifteen letters", ProtocolCode::ReneameHero, 1400025,
               [](Record& body) { body.set("name", "OttoOfTheBridge"); }},
          Case{"new name in two lines", ProtocolCode::ReneameHero, 1400025,
               [](Record& body) { body.set("name", "Otto\nthe Tall"); }}})
    {
        const Message answer = ask(c.code,
                                   [&](Record& body)
                                   {
                                       body.set("heroid", hero.id);
                                       c.fill(body);
                                   });
        EXPECT_EQ(answer.resultCode(), c.refusal) << c.name;
    }
    EXPECT_EQ(lord().items[126] + lord().items[191], 2);
    EXPECT_EQ(lord().coins, 1'000'000);
}

TEST_F(TownTest, aTruceProtectsEveryCity)
{
    lord().items = {{117, 1}, {183, 1}};
    for (const int item : {117, 183})
    {
        ask(ProtocolCode::GeneralItemUse, [item](Record& order) { order.set("itemid", item); });
    }
    EXPECT_EQ(home().buffs.size(), 2U);
    ASSERT_EQ(lord().cities[1].buffs.size(), 1U);
    EXPECT_EQ(lord().cities[1].buffs.begin()->first, BuffKind::peace);
}

TEST_F(TownTest, aCoinBoxIsOpened)
{
    constexpr int coinBox = 155;
    const auto open = [this]
    { return ask(ProtocolCode::GeneralItemUse, [](Record& order) { order.set("itemid", coinBox); }); };
    lord().items[coinBox] = 1;
    const int coins = lord().coins;
    EXPECT_TRUE(open().isSuccess());
    EXPECT_EQ(lord().coins, coins + 1000);
    EXPECT_FALSE(open().isSuccess());
    EXPECT_EQ(lord().coins, coins + 1000);
}

TEST_F(TownTest, nobodySitsAtTheInnTwice)
{
    lord().items[180] = 20;
    for (int round = 0; round < 20; ++round)
    {
        std::set<int> guests;
        const Message reply =
            ask(ProtocolCode::GetInnHeroList, [](Record& order) { order.set("itemid", 180); });
        for (const Record& hero : reply.getList("herolist"))
        {
            EXPECT_TRUE(guests.insert(hero.getInt("configid")).second);
        }
        EXPECT_FALSE(guests.empty());
    }
    lord().coins = 0;
    EXPECT_EQ(ask(ProtocolCode::RecruitInnHero).resultCode(), 1044000U);
}

TEST_F(TownTest, theGuideWelcomesALordOnce)
{
    const std::size_t heroes = lord().heroes.size();
    const int fastTracks = lord().items[156];
    for (int time = 0; time < 2; ++time)
    {
        EXPECT_TRUE(ask(ProtocolCode::NewGuidePrize).isSuccess());
        EXPECT_EQ(lord().heroes.size(), heroes + 1);
        EXPECT_EQ(lord().items[156], fastTracks + 1);
    }
}
