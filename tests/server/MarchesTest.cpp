#include "ServerTest.h"
#include "config/BuffKinds.h"
#include "net/ProtocolCode.h"
#include "server/features/Trophies.h"
#include "server/features/alliances/Membership.h"
#include "server/world/Camps.h"
#include "server/world/Economy.h"
#include "server/world/Land.h"
#include "server/world/March.h"

#include <gmock/gmock.h>

#include <numeric>
#include <set>

using practice::City;
using practice::Lord;
using practice::Mission;

namespace
{

constexpr int outbound = 1;
constexpr int returning = 5;

enum Kind
{
    workers,
    transporters,
    scouts,
    militiamen,
    pikemen,
    spearMilitia = 12
};

struct MarchesTest : ServerTest
{
    MarchesTest()
    {
        player.enter();
        player.takeNews();
    }

    City& home() { return lord().cities[0]; }

    /// Lets time pass, and tells whether the game has heard of changes.
    bool passes(int seconds)
    {
        player.takeNews();
        server.skip(seconds);
        const std::vector<int> news = player.takeNews();
        return std::ranges::count(news, ProtocolCode::AfterMyInfoChanged) > 0;
    }

    std::vector<Record> marches() { return ask(ProtocolCode::GetArmyList).getList("simplearmys"); }

    Message send(Mission mission, int target, const std::map<Kind, int>& soldiers,
                 const std::function<void(Record&)>& more = {})
    {
        std::vector<int> counts(13);
        for (const auto& [kind, count] : soldiers)
        {
            counts[kind] = count;
        }
        return ask(mission == Mission::attackCamp ? ProtocolCode::AttackStrongHold : ProtocolCode::CreatArmy,
                   [&](Record& order)
                   {
                       order.set("cityid", home().id)
                           .set("targetid", target)
                           .set("type", static_cast<int>(mission))
                           .set("soldierids", counts);
                       if (more)
                       {
                           more(order);
                       }
                   });
    }

    /// Waits until the army has done what it was sent for, and again until it is home.
    void waitForNextStage()
    {
        const auto& army = home().states.get<practice::Marches>().marches.at(0);
        passes(static_cast<int>(army.arrivalTime - server.world.now) + 7);
    }

    /// A camp of level 11, with everything that those have.
    int findLake()
    {
        for (const auto& [cell, level] :
             practice::campsIn(1, practice::Area::around(practice::cellAt(650, 410), 40)))
        {
            if (level == 11 &&
                (practice::trophiesAt(server.world, 1, cell, level) & practice::wonMaterials) != 0)
            {
                return cell;
            }
        }
        throw std::logic_error("there is no lake");
    }

    int findCamp(int level)
    {
        return ask(ProtocolCode::getPointListByWildLevel,
                   [&](Record& body) { body.set("gridid", home().grid).set("wildLevel", level); })
            .getInts("pointList")
            .at(0);
    }

    /// A neighbour whom everybody can beat.
    Lord& weakNeighbour()
    {
        Lord& neighbour = *server.world.findLord(1, "Aldric");
        City& city = neighbour.cities[0];
        practice::economy::setLevel(city, 5, 10, 0); // No Secret Warehouse.
        city.armies.assign(13, 0);
        city.armies[pikemen] = 5;
        city.forts = {1, 0, 0, 0, 0, 0};
        city.stock.fill(6000);
        return neighbour;
    }

    const std::string& lastLetter() { return mails().back().content; }

    /// The last report, as games read it.
    static nlohmann::json lastReport(const Lord& reader)
    {
        const auto& mails = reader.states.get<practice::Mails>().mails;
        EXPECT_EQ(mails.back().type, practice::Mail::report);
        return nlohmann::json::parse("{" + mails.back().content + R"("r":1})");
    }
};

} // namespace

TEST_F(MarchesTest, goOutAndComeHome)
{
    EXPECT_EQ(player.call("/operator/march?lord=Wendel&x=512&y=498&seconds=60").dump(), "{}");
    ASSERT_EQ(marches().size(), 1U);
    EXPECT_EQ(marches()[0].getInt("state"), outbound);
    EXPECT_EQ(marches()[0].getInt("targetgrid"), 512498);
    EXPECT_EQ(marches()[0].getInt("arrivetime"), 60);
    const int start = marches()[0].getInt("starttime");

    EXPECT_FALSE(passes(62));
    EXPECT_EQ(marches()[0].getInt("state"), outbound) << "for a moment it is at the target";
    EXPECT_TRUE(passes(5));
    ASSERT_EQ(marches().size(), 1U);
    EXPECT_EQ(marches()[0].getInt("state"), returning);
    EXPECT_EQ(marches()[0].getInt("starttime"), start + 60 + 6);
    EXPECT_TRUE(passes(61));
    EXPECT_TRUE(marches().empty());
}

TEST_F(MarchesTest, ensignHurriesThem)
{
    const int before = home().armies[scouts];
    const std::int64_t now = server.world.now;
    home().states.get<practice::Marches>().marches = {
        {.id = "MA1", .target = 120130, .troops = {0, 0, 7}, .startTime = now, .arrivalTime = now + 1000}};
    EXPECT_TRUE(
        ask(ProtocolCode::SpeedArmy, [](Record& order) { order.set("waterid", "MA1").set("itemid", 120); })
            .isSuccess());
    passes(510);
    EXPECT_EQ(home().armies[scouts], before + 7);
    EXPECT_TRUE(marches().empty());
}

TEST_F(MarchesTest, campIsBeaten)
{
    const int camp = findCamp(1);
    const practice::Hero before = lord().heroes[0];
    const int people = practice::economy::peopleAtWork(home());
    const Message estimate = ask(ProtocolCode::GetMarchInfo,
                                 [&](Record& body)
                                 {
                                     body.set("cityid", home().id)
                                         .set("gridid", camp)
                                         .set("type", static_cast<int>(Mission::attackCamp))
                                         .set("army", std::vector{0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 200})
                                         .set("hero", std::vector{before.id});
                                 });
    ASSERT_TRUE(send(Mission::attackCamp, camp, {{spearMilitia, 200}},
                     [&](Record& order) { order.set("hreoids", std::vector{before.id}); })
                    .isSuccess());
    EXPECT_EQ(home().armies[spearMilitia], 0);
    EXPECT_EQ(practice::economy::peopleAtWork(home()), people) << "whoever is out still has a bed";
    EXPECT_EQ(lord().heroes[0].status, 1);
    EXPECT_EQ(marches()[0].getInt("arrivetime"), estimate.getRecord("army").getInt("arrivetime"));

    waitForNextStage();
    EXPECT_EQ(marches()[0].getInt("state"), returning);
    EXPECT_EQ(lord().heroes[0].status, 4);
    const nlohmann::json report = lastReport(lord())["CWhopRandom"];
    EXPECT_EQ(report["iWarResult"], 0);
    EXPECT_EQ(report["szRandomName"], "Swamp");
    EXPECT_EQ(report["astMainArmy"][0]["astArmyInfo"][0]["ashArmy"][spearMilitia], 200);
    EXPECT_EQ(report["astMainArmy"][1]["astArmyInfo"][0]["ashArmy"].size(), 9U) << "savages count from 101";
    EXPECT_EQ(report["stWarSteps"][0].size(), 9U);
    ASSERT_FALSE(report["atPayPrize"].empty());
    EXPECT_EQ(report["atPayPrize"][0]["szRemark"], "Coins");

    const int coins = lord().coins;
    const double wood = home().stock[practice::lumber];
    waitForNextStage();
    EXPECT_TRUE(marches().empty());
    EXPECT_GT(home().armies[spearMilitia], 100);
    EXPECT_GE(lord().coins, coins + 20);
    EXPECT_GE(home().stock[practice::lumber], wood + 300);
    EXPECT_EQ(lord().heroes[0].status, 0);
    EXPECT_LT(lord().heroes[0].energy, before.energy);
    EXPECT_GT(lord().heroes[0].experience, before.experience);
    EXPECT_EQ(practice::countOf(lord(), practice::Deed::attackCamp, 1), 1);
    EXPECT_EQ(practice::trophiesAt(server.world, 1, camp, 1), 0) << "everything is gone for a while";
}

TEST_F(MarchesTest, hardCampTakesEverybody)
{
    const int hero = lord().heroes[0].id;
    ASSERT_TRUE(send(Mission::attackCamp, findCamp(5), {{spearMilitia, 200}},
                     [hero](Record& order) { order.set("hreoids", std::vector{hero}); })
                    .isSuccess());
    waitForNextStage();
    EXPECT_EQ(lastReport(lord())["CWhopRandom"]["iWarResult"], 1);
    EXPECT_EQ(lord().heroes[0].status, 3) << "captured";
    const auto appoint = [hero](Record& order) { order.set("id", hero); };
    EXPECT_TRUE(ask(ProtocolCode::ActiveHeroOrWeapon, appoint).isSuccess());
    EXPECT_EQ(lord().heroes[0].status, 0);
    EXPECT_EQ(ask(ProtocolCode::ActiveHeroOrWeapon, appoint).resultCode(), 1600016U);
    while (!marches().empty())
    {
        waitForNextStage();
    }
    EXPECT_LT(home().armies[spearMilitia], 50);
}

TEST_F(MarchesTest, onlyABattleBringsPrestige)
{
    City& victim = weakNeighbour().cities[0];
    for (const int gain : {50, 0})
    {
        const int before = lord().prestige;
        ASSERT_TRUE(send(Mission::conquer, victim.grid, {{spearMilitia, 90}}).isSuccess());
        waitForNextStage();
        EXPECT_EQ(lord().prestige, before + gain);
        waitForNextStage();
        victim.armies.assign(victim.armies.size(), 0);
    }
}

TEST_F(MarchesTest, cityIsRobbedAndItsWallsFall)
{
    Lord& neighbour = weakNeighbour();
    City& victim = neighbour.cities[0];
    const double full = practice::economy::capacity(home());
    home().stock.fill(full);
    ASSERT_TRUE(send(Mission::conquer, victim.grid, {{spearMilitia, 200}}).isSuccess());
    waitForNextStage();
    const nlohmann::json report = lastReport(lord())["CAttackParForMail"];
    EXPECT_EQ(report["iWarResult"], 0);
    EXPECT_EQ(report["astCityInfo"][1]["szNick"], "Aldric");
    EXPECT_EQ(report["CBillFortInfo"]["astFortInfo"][0]["ashFort"][0], 1);
    EXPECT_EQ(std::accumulate(victim.forts.begin(), victim.forts.end(), 0), 0);
    const int loot = report["atPayPrize"][0]["iHarvestData"];
    EXPECT_GT(loot, 1000);
    EXPECT_NEAR(victim.stock[practice::iron], 6000 - loot, 1);
    waitForNextStage();
    for (const double stock : home().stock)
    {
        EXPECT_GE(stock, full + loot) << "nobody leaves it at the gate";
    }
    passes(48 * 3600);
    ask(ProtocolCode::GetMapData, [&](Record& body)
        { body.set("gridid", victim.grid - practice::cellAt(6, 6)).set("width", 13).set("height", 13); });
    EXPECT_GT(victim.armies[pikemen], 5) << "neighbours recover";
}

TEST_F(MarchesTest, battlesBetweenEnemiesStandInBothJournals)
{
    practice::Alliance& ours = *practice::findAlliance(server.world, 1, "Red Lantern");
    practice::Alliance& theirs = *practice::findAlliance(server.world, 1, "Oakshield");
    const Lord& aldric = weakNeighbour();
    appoint(server.world, ours, lord(), practice::Member::ordinary);
    send(Mission::invade, aldric.cities[0].grid, {{spearMilitia, 200}});
    waitForNextStage();
    for (const auto& [alliance, name] : {std::pair(&ours, lord().name), {&theirs, aldric.name}})
    {
        const practice::Entry& news = alliance->journal.back();
        EXPECT_EQ(news.code, 1130);
        EXPECT_EQ(news.source, name);
        EXPECT_EQ((news.info >> 32) * 1000 + (news.info & 0xFFFF), aldric.cities[0].grid);
    }
}

TEST_F(MarchesTest, alliesDontRobEachOther)
{
    practice::Alliance& ours = *practice::findAlliance(server.world, 1, "Red Lantern");
    practice::Alliance& theirs = *practice::findAlliance(server.world, 1, "Oakshield");
    const int target = weakNeighbour().cities[0].grid;
    const auto raid = [&] { return send(Mission::invade, target, {{spearMilitia, 200}}).resultCode(); };
    appoint(server.world, theirs, lord(), practice::Member::ordinary);
    EXPECT_EQ(raid(), 1010035U);
    std::erase_if(theirs.members, [this](const practice::Member& each) { return each.lord == lord().id; });
    appoint(server.world, ours, lord(), practice::Member::ordinary);
    ours.enemies.clear();
    ours.friends = {theirs.id};
    EXPECT_EQ(raid(), 1010036U);

    ours.friends.clear();
    EXPECT_EQ(raid(), 0U);
    ours.friends = {theirs.id};
    waitForNextStage();
    waitForNextStage();
    EXPECT_EQ(home().armies[spearMilitia], 200) << "they have become friends on the way";
    EXPECT_THAT(lastLetter(), testing::HasSubstr("friends"));
}

TEST_F(MarchesTest, theStewardWritesWhyAnArmyComesHome)
{
    City& victim = weakNeighbour().cities[0];
    const int camp = findCamp(1);
    const int place = victim.grid;
    const int elsewhere = practice::freeCellNear(server.world, 1, place);
    struct Case
    {
        const char* reason;
        Mission mission;
        int target;
        std::function<void()> event;
    };
    for (const Case& c :
         {Case{"truce", Mission::invade, place, [&] { victim.buffs[BuffKind::peace] = practice::never; }},
          Case{"meadow", Mission::invade, place, [&] { victim.grid = elsewhere; }},
          Case{"the home of Aldric", Mission::attackCamp, camp, [&] { victim.grid = camp; }}})
    {
        SCOPED_TRACE(c.reason);
        victim.buffs.clear();
        victim.grid = place;
        ASSERT_TRUE(send(c.mission, c.target, {{spearMilitia, 200}}).isSuccess());
        c.event();
        waitForNextStage();
        EXPECT_THAT(lastLetter(), testing::HasSubstr(c.reason));
        EXPECT_THAT(lastLetter(), testing::HasSubstr(practice::placeOf(c.target)));
        waitForNextStage();
        EXPECT_EQ(home().armies[spearMilitia], 200);
    }
}

TEST_F(MarchesTest, guardsDefendWhomTheyVisit)
{
    City& friendly = weakNeighbour().cities[0];
    const practice::Alliance& enemies = *practice::findAlliance(server.world, 1, "Red Lantern");
    Lord& robber = *server.world.findLord(enemies.members[0].lord);
    ASSERT_TRUE(send(Mission::reinforce, friendly.grid, {{spearMilitia, 200}}).isSuccess());
    waitForNextStage();
    EXPECT_EQ(marches()[0].getInt("arrivetime"), 600);
    robber.cities[0].states.get<practice::Marches>().marches = {
        {.id = "MA1",
         .mission = Mission::invade,
         .stage = practice::March::outward,
         .target = friendly.grid,
         .troops = {0, 0, 0, 0, 10, 0, 0, 0, 0, 0, 0, 0, 0},
         .startTime = server.world.now,
         .arrivalTime = server.world.now + 5}};
    passes(15);
    EXPECT_EQ(lastReport(lord())["CAttackParForMail"]["iWarResult"], 1) << "the robbers have lost";
    const int left = home().states.get<practice::Marches>().marches[0].troops[spearMilitia];
    waitForNextStage();
    waitForNextStage();
    EXPECT_EQ(home().armies[spearMilitia], left);
    EXPECT_TRUE(lastReport(lord()).contains("CRelicPara"));
}

TEST_F(MarchesTest, goodsAndSoldiersChangeTheirCity)
{
    City& outpost = lord().cities[1];
    outpost.stock.fill(9'900); // A hundred more fit in.
    home().stock.fill(5000);
    const auto carry = [](Record& order) { order.set("zbids", std::vector{0, 500, 50, 0}); };
    ASSERT_TRUE(send(Mission::transport, outpost.grid, {{workers, 10}}, carry).isSuccess());
    EXPECT_NEAR(home().stock[practice::lumber], 4500, 1);
    waitForNextStage();
    EXPECT_EQ(lastReport(lord())["CConveyPara"]["atConvRes"][2], 50);
    EXPECT_NEAR(outpost.stock[practice::lumber], 10'000, 1);
    waitForNextStage();
    EXPECT_GE(home().stock[practice::lumber], 4900) << "what had no room came back";

    const int hero = lord().heroes[0].id;
    ASSERT_TRUE(send(Mission::station, outpost.grid, {{pikemen, 5}},
                     [hero](Record& order) { order.set("hreoids", std::vector{hero}); })
                    .isSuccess());
    waitForNextStage();
    EXPECT_EQ(outpost.armies[pikemen], 5);
    EXPECT_EQ(lord().heroes[0].cityId, outpost.id);
    EXPECT_EQ(lord().heroes[0].status, 0);
    EXPECT_TRUE(marches().empty());
}

TEST_F(MarchesTest, militiamanFoundsACity)
{
    home().buildings = {{19, 2, 1}};
    const int place = practice::freeCellNear(server.world, 1, home().grid);
    const std::int64_t later = server.world.now + 1'000'000;
    home().buffs = {{BuffKind::peace, later}, {BuffKind::food, later}};
    const auto name = [](Record& order) { order.set("sign", "Newcity"); };
    ASSERT_TRUE(send(Mission::foundCity, place, {{militiamen, 1}}, name).isSuccess());
    waitForNextStage();
    ASSERT_EQ(lord().cities.size(), 3U);
    EXPECT_EQ(lord().cities[2].name, "Newcity");
    EXPECT_EQ(lord().cities[2].grid, place);
    EXPECT_EQ(lord().cities[2].armies[militiamen], 1);
    EXPECT_THAT(lord().cities[2].buffs, testing::ElementsAre(testing::Pair(BuffKind::peace, later)))
        << "a truce is for the lord";
    EXPECT_EQ(lastReport(lord())["CExploitPara"]["astNewCityInfo"][0]["iCityGrid"], place);
    EXPECT_TRUE(marches().empty());
}

TEST_F(MarchesTest, scoutsTellWhatTheySaw)
{
    const City& victim = weakNeighbour().cities[0];
    int seen = 0;
    int caught = 0;
    for (int i = 0; i < 60 && (seen == 0 || caught == 0); ++i)
    {
        home().armies[scouts] = 2;
        ASSERT_TRUE(send(Mission::scout, victim.grid, {{scouts, 2}}).isSuccess());
        waitForNextStage();
        const nlohmann::json report = lastReport(lord())["CSpyWarPara"];
        const bool isLucky = report["iWarResult"] == 0;
        (isLucky ? seen : caught) += 1;
        EXPECT_EQ(report.contains("stSpyCity"), isLucky) << "whoever is caught learns nothing";
        EXPECT_EQ(report["iLossSoldier"], isLucky ? 0 : 1);
        waitForNextStage();
    }
    EXPECT_GT(seen, 0);
    EXPECT_GT(caught, 0);
}

TEST_F(MarchesTest, coinsChangeHands)
{
    Lord& receiver = *server.world.findLord(1, "Aldric");
    Lord& friendly =
        server.world.lords
            .emplace(lord().id + 1000, Lord{.id = lord().id + 1000, .name = "Ida", .cities = {City{}}})
            .first->second;
    const int before = receiver.coins;
    const auto give = [this](const char* name, int coins)
    {
        return ask(ProtocolCode::SendCoin, [=](Record& body)
                   { body.set("targetname", name).set("coin", coins).set("sign", "Enjoy!"); })
            .resultCode();
    };
    EXPECT_EQ(give("Aldric", 300), 0U);
    EXPECT_EQ(receiver.coins, before + 300);
    EXPECT_EQ(lord().coins, 4700);
    for (const int coins : {0, 1})
    {
        EXPECT_EQ(give("Ida", coins), 0U);
        EXPECT_EQ(friendly.states.get<practice::Mails>().mails.size(), coins) << "nobody writes for nothing";
    }
    EXPECT_EQ(give("Aldric", 4700), 1021001U);
    EXPECT_EQ(give("Aldric", -1), 1021001U);
    EXPECT_EQ(give("Nobody", 1), 1021002U);
    EXPECT_EQ(give("Wendel", 1), 1021004U);
}

TEST_F(MarchesTest, areRefusedAndNothingLeaves)
{
    const int neighbour = weakNeighbour().cities[0].grid;
    City& peaceful = server.world.findLord(1, "Berta")->cities[0];
    peaceful.buffs[BuffKind::peace] = server.world.now + 3600;
    const int outpost = lord().cities[1].grid;
    const int camp = findCamp(1);
    const int wild = practice::freeCellNear(server.world, 1, home().grid);
    lord().heroes[1].energy = 0;
    home().armies[pikemen] = 1'000'000;
    home().stock.fill(100);
    struct Case
    {
        const char* name;
        std::uint32_t refusal;
        Mission mission;
        int target;
        std::map<Kind, int> soldiers;
        std::function<void(Record&)> more;
    };
    const auto led = [](int hero)
    { return [hero](Record& order) { order.set("hreoids", std::vector{hero}); }; };
    const auto cargo = [](int wood) {
        return [wood](Record& order) { order.set("zbids", std::vector{0, wood, 0, 0}); };
    };
    const std::vector<Case> cases{
        {"off the map", 1010000, Mission::invade, 7, {{pikemen, 1}}},
        {"no mission", 1010001, Mission(7), neighbour, {{pikemen, 1}}},
        {"nobody there", 1010002, Mission::invade, wild, {{pikemen, 1}}},
        {"foreign city", 1010004, Mission::station, neighbour, {{pikemen, 1}}},
        {"too few soldiers", 1010005, Mission::invade, neighbour, {{spearMilitia, 201}}},
        {"nobody chosen", 1010006, Mission::invade, neighbour, {}},
        {"scouts don't fight", 1010007, Mission::invade, neighbour, {{scouts, 1}}},
        {"peace", 1010009, Mission::invade, peaceful.grid, {{pikemen, 1}}},
        {"too heavy", 1010013, Mission::transport, outpost, {{workers, 1}}, cargo(1001)},
        {"too little food", 1010014, Mission::invade, neighbour, {{pikemen, 1'000'000}}},
        {"too few goods", 1010015, Mission::transport, outpost, {{workers, 10}}, cargo(101)},
        {"negative goods", 1010015, Mission::transport, outpost, {{workers, 10}}, cargo(-5)},
        {"nothing to carry", 1010027, Mission::transport, outpost, {{workers, 10}}},
        {"low Expansion Bureau", 1010020, Mission::foundCity, wild, {{militiamen, 1}}},
        {"place taken", 1010022, Mission::foundCity, neighbour, {{militiamen, 1}}},
        {"unknown hero", 1010024, Mission::invade, neighbour, {{pikemen, 1}}, led(77)},
        {"tired hero", 1010026, Mission::invade, neighbour, {{pikemen, 1}}, led(lord().heroes[1].id)},
        {"own city", 1010037, Mission::invade, outpost, {{pikemen, 1}}},
        {"no camp", 1010038, Mission::attackCamp, wild, {{pikemen, 1}}},
        {"no ensign",
         1400017,
         Mission::attackCamp,
         camp,
         {{pikemen, 1}},
         [this](Record& order)
         {
             lord().items[120] = 0;
             order.set("itemid", 20);
         }},
    };
    const std::vector<int> armies = home().armies;
    for (const Case& c : cases)
    {
        SCOPED_TRACE(c.name);
        home().stock.fill(c.refusal == 1010013 ? 9000 : 100);
        EXPECT_EQ(send(c.mission, c.target, c.soldiers, c.more).resultCode(), c.refusal);
        EXPECT_EQ(home().armies, armies);
    }
    EXPECT_TRUE(send(Mission::attackCamp, camp, {{spearMilitia, 100}}).isSuccess());
    EXPECT_EQ(send(Mission::attackCamp, camp, {{spearMilitia, 100}}).resultCode(), 1010012U)
        << "only one army can be out";
}

TEST_F(MarchesTest, hardestCampsLimitArmies)
{
    const int lake = findLake();
    home().armies.assign(13, 50'000);
    home().stock.fill(1e9);
    EXPECT_EQ(send(Mission::attackCamp, lake, {{spearMilitia, 40'001}}).resultCode(), 1024004U);
    EXPECT_EQ(send(Mission::attackCamp, lake,
                   {{Kind(4), 1}, {Kind(5), 1}, {Kind(6), 1}, {Kind(7), 1}, {Kind(8), 1}, {Kind(9), 1}})
                  .resultCode(),
              1024005U);
    EXPECT_TRUE(send(Mission::attackCamp, lake, {{spearMilitia, 40'000}}).isSuccess());
}

TEST_F(MarchesTest, hardestCampsHaveUsefulMaterials)
{
    home().armies.assign(13, 20'000);
    home().stock.fill(1e9);
    ASSERT_TRUE(send(Mission::attackCamp, findLake(), {{Kind(8), 20'000}, {Kind(9), 20'000}}).isSuccess());
    std::map<int, int> before = lord().materials;
    waitForNextStage();
    waitForNextStage();
    int gain = 0;
    for (const int material : {200, 201, 202, 203, 300, 301, 302, 303})
    {
        gain += lord().materials[material] - before[material];
    }
    EXPECT_GE(gain, 3);
    EXPECT_LE(gain, 6);
}

TEST_F(MarchesTest, leaveReportsToAGrownTown)
{
    player.signIn("/index/login?accountName=oldtown&password=x");
    player.connect();
    player.login();
    std::set<std::string> kinds;
    for (const practice::Mail& mail : mails())
    {
        if (mail.type == practice::Mail::report)
        {
            kinds.insert(nlohmann::json::parse("{" + mail.content + R"("r":1})").begin().key());
            EXPECT_LT(mail.time, server.world.now);
        }
    }
    EXPECT_THAT(kinds, testing::UnorderedElementsAre("CAttackParForMail", "CConveyPara", "CExploitPara",
                                                     "CPlunderWarPa", "CRedePara", "CRelicPara",
                                                     "CSpyWarPara", "CUnitePara", "CWhopRandom"));
    EXPECT_TRUE(server.world.changedNeighbours.empty()) << "nothing but the reports remains";
}
