#include "server/battle/Muster.h"

#include "conf/GameDefine.h"
#include "config/BuffKinds.h"
#include "config/BuildingDefine.h"
#include "server/features/Cities.h"
#include "server/features/alliances/Alliance.h"
#include "server/game/Refusal.h"
#include "server/world/Economy.h"

#include <gtest/gtest.h>

using namespace practice;

namespace
{

constexpr int pikemen = 4; ///< Their place in lists of troops.

/// A lord with a city, a hundred pikemen and a hero.
struct Muster : testing::Test
{
    World world;
    Lord lord{.id = 1001};
    City& city = lord.cities.emplace_back(makeCity(7, "Ashford", 408366));
    battle::Troops all{};

    Muster()
    {
        lord.heroes.push_back({.id = 5, .attack = 200, .defense = 100, .flexibility = 75, .cityId = city.id});
        lord.equipment.push_back({.id = 6, .configId = 153, .heroId = 5}); // A sword.
        city.armies[pikemen] = all[pikemen] = 100;
    }
};

/// What `chooseLeader` says to a hero.
Refusal refusalOf(Lord& lord, int heroId)
{
    try
    {
        chooseLeader(lord, lord.cities.front(), heroId);
    }
    catch (const Refusal refusal)
    {
        return refusal;
    }
    return {};
}

} // namespace

TEST_F(Muster, soldiersAreAsGoodAsTheirCityAndLeaderMakeThem)
{
    const battle::Army plain = muster(world, lord, city, all);
    EXPECT_EQ(plain.attackPercent, 0);
    EXPECT_EQ(plain.training[pikemen].life, 0);

    city.techs[economy::techIndex(BuildingDefine::MetalCasting)] = 5;
    city.techs[economy::techIndex(155)] = 2;
    city.buffs[BuffKind::attack] = 1;
    const battle::Army better = muster(world, lord, city, all);
    EXPECT_EQ(better.attackPercent, 15 + 20);
    EXPECT_EQ(better.defensePercent, 0);
    EXPECT_EQ(better.training[pikemen].life, 300);

    alliancesIn(world, 1)[3] = {.id = 3, .attack = 4, .defence = 3, .members = {{.lord = lord.id}}};
    const battle::Army allied = muster(world, lord, city, all);
    EXPECT_EQ(allied.attackPercent, better.attackPercent + 4);
    EXPECT_EQ(allied.defensePercent, 4) << "one and a half for each point, rounded down";
    alliancesIn(world, 1).clear();

    const battle::Army led = muster(world, lord, city, all, &lord.heroes.front());
    EXPECT_GT(led.attackPercent, better.attackPercent + 20) << "the hero and his sword";
    EXPECT_EQ(led.defensePercent, 10);
    EXPECT_GE(led.training[pikemen].flexibility, better.training[pikemen].flexibility + 7);
    lord.equipment.push_back({.id = 8, .configId = 114, .heroId = 5}); // A helmet.
    EXPECT_GT(muster(world, lord, city, all, &lord.heroes.front()).training[pikemen].flexibility,
              led.training[pikemen].flexibility);
    lord.equipment.pop_back();

    city.defenceHero = 5;
    EXPECT_EQ(musterGarrison(world, lord, city).attackPercent, led.attackPercent);
    lord.heroes.front().cityId = 8;
    EXPECT_EQ(musterGarrison(world, lord, city).attackPercent, led.attackPercent)
        << "from wherever they live";
    lord.heroes.front().status = GameDefine::HeroStatus_OnMission;
    EXPECT_EQ(musterGarrison(world, lord, city).attackPercent, better.attackPercent);
}

TEST_F(Muster, machineryRestoresFortifications)
{
    for (const auto& [level, standing] : {std::pair(0, 11), {1, 11 + 3}, {20, 11 + 18}})
    {
        city.forts.assign(battle::fortKinds, 50);
        city.techs[economy::techIndex(BuildingDefine::Machinery)] = level;
        bury(world, city, {.ruined = {39}});
        EXPECT_EQ(city.forts[0], standing);
        EXPECT_EQ(city.forts[1], 50);
    }
}

TEST_F(Muster, theAptLearnMoreFromABattle)
{
    Hero& hero = lord.heroes.front();
    battle::Losses enemy;
    enemy.dead[pikemen] = 90;
    for (const auto& [talent, experience] : {std::pair(1, 110), {9, 190}})
    {
        hero.talent = talent;
        EXPECT_EQ(learnFromBattle(city, hero, enemy), experience);
    }
}

TEST_F(Muster, nobodyCommandsWhomTheyDoNotHave)
{
    for (const std::vector<int>& wish :
         {std::vector<int>{}, {0, 0, 0, 0, 0}, {0, 0, 0, 0, 101}, {0, 0, 0, 0, 100, -1}, {1}})
    {
        EXPECT_THROW(chooseTroops(city, wish), Refusal);
    }
    EXPECT_EQ(chooseTroops(city, {0, 0, 0, 0, 100}), all);

    EXPECT_EQ(refusalOf(lord, 99), Refusal::heroNotInCity);
    EXPECT_EQ(refusalOf(lord, 5), Refusal());
    lord.heroes.front().energy = 0;
    EXPECT_EQ(refusalOf(lord, 5), Refusal::heroIsTired);
    lord.heroes.front().status = GameDefine::HeroStatus_Return;
    EXPECT_EQ(refusalOf(lord, 5), Refusal::heroIsOut);
    lord.heroes.front().status = GameDefine::HeroStatus_NoActive;
    EXPECT_EQ(refusalOf(lord, 5), Refusal::heroNotAppointed);
}
