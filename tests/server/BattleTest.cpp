/*
 * Fights hundreds of battles and checks that their replays add up, that strengths and weaknesses
 * show in the number of victories, and that a battle has a pleasant length. Luck is a number
 * counted up from zero, and random armies come from a fixed seed. Armies and losses are indexed by
 * kind from zero while blows name ids, so the helpers translate between the two.
 */
#include "server/battle/Battle.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <numeric>
#include <random>

using namespace practice::battle;

namespace
{

// An id is the first id plus the kind's index: troop 101 is index 101 - 97 = 4.
constexpr int firstTroop = 97;
constexpr int firstFort = 65;
constexpr int firstSavage = 129;

Army armyOf(std::initializer_list<std::pair<int, int>> troops)
{
    Army army;
    for (const auto& [id, count] : troops)
    {
        // Ids must not be below firstTroop, and an id given twice keeps its last count.
        army.troops[id - firstTroop] = count;
    }
    return army;
}

/// Of 200 battles, how many the attacker wins.
int victories(const Army& attacker, const Army& defender)
{
    int won = 0;
    for (unsigned luck = 0; luck < 200; ++luck)
    {
        // A draw counts as no victory, so the wins of both sides need not add up to 200.
        won += fight(attacker, defender, luck).result == Result::attackerWon ? 1 : 0;
    }
    return won;
}

/// Who stands on a side, by the ids that blows name.
std::map<int, int> standing(const Losses& side, bool isWild)
{
    std::map<int, int> counts;
    for (int kind = 0; kind < troopKinds; ++kind)
    {
        // On a wild side firstWildKind has the id 129, and earlier kinds get the ids below it.
        counts[isWild ? firstSavage + kind - firstWildKind : firstTroop + kind] = side.initial[kind];
    }
    for (int kind = 0; kind < fortKinds; ++kind)
    {
        counts[firstFort + kind] = side.forts[kind];
    }
    return counts;
}

int sum(const std::map<int, int>& counts)
{
    return std::accumulate(counts.begin(), counts.end(), 0,
                           [](int all, const auto& unit) { return all + unit.second; });
}

} // namespace

/// A replay shows every blow: whoever acts or is hit must stand there, with the very numbers.
TEST(Battle, blowsAddUpToTheLosses)
{
    std::mt19937 numbers(1);
    for (unsigned battle = 0; battle < 300; ++battle)
    {
        SCOPED_TRACE(battle);
        Army attacker;
        Army defender{.isWild = battle % 2 == 0};
        for (int kind = 0; kind < troopKinds; ++kind)
        {
            // Roughly one kind in three takes part, with up to 1999 soldiers. The order of these
            // draws decides which armies come out of the seed.
            attacker.troops[kind] = static_cast<int>(numbers() % 3 == 0 ? numbers() % 2000 : 0);
            defender.troops[kind] = static_cast<int>(numbers() % 3 == 0 ? numbers() % 2000 : 0);
        }
        defender.forts[0] = battle % 3 == 0 ? 40 : 0;

        const Outcome outcome = fight(attacker, defender, battle);
        std::map<int, int> ours = standing(outcome.attacker, false);
        std::map<int, int> theirs = standing(outcome.defender, defender.isWild);
        for (const Blow& blow : outcome.blows)
        {
            // The flag tells who acts; the target belongs to the other side.
            const bool isOurs = blow.flag == attackerActs;
            // An id that nobody has yields 0 from the map, which the check for more than 0 then
            // catches.
            EXPECT_EQ(blow.iASoliderNum, (isOurs ? ours : theirs)[blow.iASoldierID]);
            EXPECT_GT(blow.iASoliderNum, 0);
            // A blow with target -1 hits nobody, so only its actor is checked.
            if (blow.iDSoldierID != -1)
            {
                // A reference, so that the losses stay subtracted for the blows that follow.
                int& hit = (isOurs ? theirs : ours)[blow.iDSoldierID];
                EXPECT_EQ(blow.iDSoliderNum, hit);
                EXPECT_GT(hit, 0);
                hit -= blow.iDeadNum;
                EXPECT_GE(hit, 0);
            }
        }
        for (int kind = 0; kind < troopKinds; ++kind)
        {
            // The revived are a part of the dead and do not rejoin the count during the battle.
            EXPECT_EQ(ours[firstTroop + kind], outcome.attacker.initial[kind] - outcome.attacker.dead[kind]);
            EXPECT_LE(outcome.attacker.revived[kind], outcome.attacker.dead[kind]);
        }
        // A draw means that both sides still have somebody or that neither has. Fortifications
        // count as well, so an attacker has not won while one stands.
        const Result expected = (sum(ours) > 0) == (sum(theirs) > 0) ? Result::draw
                                : sum(ours) > 0                      ? Result::attackerWon
                                                                     : Result::defenderWon;
        EXPECT_EQ(outcome.result, expected);
    }
}

TEST(Battle, whatALordHasDoneForTheirSoldiersTells)
{
    const Army pikemen = armyOf({{101, 100}});
    Army armed = pikemen;
    armed.attackPercent = 30;
    Army trained = pikemen;
    // Index 4 is troop 101, the pikemen of this test.
    trained.training[4] = {.attack = 60, .life = 300};
    Army walled = pikemen;
    walled.forts[2] = 20;
    Army colourful;
    colourful.troops.fill(100);
    struct Case
    {
        const char* name;
        Army attacker;
        Army defender;
        // Both bounds are inclusive and count victories in 200 battles; equals get a wide range
        // because of luck and draws.
        int least;
        int most;
    };
    for (const Case& c :
         {Case{"equals", pikemen, pikemen, 60, 140}, Case{"better arms", armed, pikemen, 160, 200},
          Case{"training", trained, pikemen, 160, 200}, Case{"fortifications", pikemen, walled, 0, 40},
          Case{"archers against pikemen", armyOf({{102, 100}}), pikemen, 150, 200},
          Case{"pikemen against riders", pikemen, armyOf({{103, 100}}), 150, 200},
          Case{"many against few", armyOf({{109, 200}}), armyOf({{101, 40}}), 200, 200},
          Case{"many against few of each kind", armyOf({{101, 10'000}}), colourful, 200, 200},
          Case{"the same the other way round", colourful, armyOf({{101, 2000}, {102, 2000}, {109, 2000}}), 0,
               0},
          Case{"an empty city", pikemen, {}, 200, 200}})
    {
        SCOPED_TRACE(c.name);
        const int won = victories(c.attacker, c.defender);
        EXPECT_GE(won, c.least);
        EXPECT_LE(won, c.most);
    }
}

/// Each blow is shown for two seconds.
TEST(Battle, lastsAsLongAsPeopleLikeToWatch)
{
    const Army army = armyOf({{101, 900}, {102, 900}, {103, 900}, {105, 900}});
    for (const Army& each : {armyOf({{101, 5}}), armyOf({{109, 100'000}}), army})
    {
        std::vector<std::ptrdiff_t> lengths;
        // An odd number of battles, so that after sorting index 50 is the median, with 50 lengths
        // on either side.
        for (unsigned luck = 0; luck < 101; ++luck)
        {
            const Outcome outcome = fight(each, each, luck);
            lengths.push_back(std::ranges::count_if(outcome.blows,
                                                    [](const Blow& blow) { return blow.iDSoldierID != -1; }));
        }
        std::ranges::sort(lengths);
        // At two seconds a blow, 6 to 15 blows make 12 to 30 seconds for a typical battle, and
        // even the longest stays under 80.
        EXPECT_GE(lengths[50], 6);
        EXPECT_LE(lengths[50], 15);
        EXPECT_LT(lengths.back(), 40);
    }
}
