#include "Battles.h"
#include "Traveller.h"
#include "conf/PlugEventType.h"
#include "core/notice/Notifier.h"
#include "module/fight/FightCourse.h"
#include "server/features/Campaign.h"
#include "server/features/Neighbours.h"
#include "server/features/NewLord.h"

namespace
{

/// Somewhere in a battle.
using Moment = std::function<bool(const FightCourse& course, const FightCourse::Blow& blow)>;

/// After how many seconds of the replay a blow lands that is like that.
std::optional<double> secondsUntil(const FightVO& battle, const Moment& isIt)
{
    FightCourse course(battle);
    double seconds = 1.4; // The opening.
    while (const auto blow = course.next())
    {
        course.bury(*blow);
        if (isIt(course, *blow))
        {
            return seconds + 1;
        }
        seconds += 2;
    }
    return std::nullopt;
}

} // namespace

class BattleTour : public Traveller
{
protected:
    void watch(const FightVO& battle)
    {
        Notifier::ins().sendEvent(PlugEventType::OPEN_FIGHT, battle);
        waitFor("FightView");
    }

    /// Keeps the picture of a moment while its effect is still flying.
    void watchUntil(const FightVO& battle, const Moment& isIt, std::string_view name)
    {
        const std::optional<double> seconds = secondsUntil(battle, isIt);
        ASSERT_TRUE(seconds) << name;
        watch(battle);
        wait(*seconds + 0.35);
        snapshot(name);
    }

    /// One of the server's battles in which that happens.
    FightVO findBattle(const std::function<FightVO(unsigned luck)>& fight,
                       const std::function<bool(const FightVO&)>& isIt)
    {
        for (unsigned luck = 1; luck < 3000; ++luck)
        {
            FightVO battle = fight(luck);
            if (isIt(battle))
            {
                return battle;
            }
        }
        fail("there is no such battle");
    }
};

TEST_F(BattleTour, watchesBattles)
{
    enterTown("oldtown");
    const int neighbour = practice::neighbourId(1, 1);
    visit("a city",
          [&]
          {
              Army town = armyOf(900);
              town.forts = {40, 30, 20, 0, 10, 10};
              FightVO siege = record(FightVO::city, armyOf(900), town);
              siege.dId = neighbour;
              siege.dName = "Berta";
              watch(siege);
              wait(0.8);
              snapshot("VS");
              wait(0.8);
              snapshot("strike");
              wait(1.1);
              snapshot("full field");
              seeBattle("city lost");
          });
    visit("our own city",
          [&]
          {
              FightVO siege = record(FightVO::city, armyOf(300), armyOf(900));
              std::swap(siege.aId, siege.dId);
              std::swap(siege.aName, siege.dName);
              siege.aId = neighbour;
              siege.aName = "Wilhelmina1234";
              siege.dGridId = 408366;
              siege.award = {{15, 2, 1'234'567, ""}};
              watchUntil(
                  siege,
                  [](const FightCourse&, const FightCourse::Blow& blow) { return blow.lastCount == 0; },
                  "tomb");
              seeBattle("city held");
          });
    visit("a camp",
          [&]
          {
              const auto fight = [](unsigned luck)
              {
                  Army savages = armyOf(60);
                  savages.isWild = true;
                  FightVO battle = record(FightVO::camp, armyOf(50), savages, luck);
                  battle.dName = "Cenmetery";
                  battle.award = {{1, 2, 3000, ""},  {0, 1, 450, ""}, {1110, 50, 2, ""},
                                  {2200, 60, 1, ""}, {110, 5, 3, ""}, {101, 4, 12, ""}};
                  return battle;
              };
              constexpr double never = 999;
              const Moment isMiss = [](const FightCourse&, const FightCourse::Blow& blow)
              { return blow.harm == 0; };
              watchUntil(findBattle(fight,
                                    [&](const FightVO& battle) {
                                        return battle.result == FightVO::attackerWon &&
                                               secondsUntil(battle, isMiss).value_or(never) < 5;
                                    }),
                         isMiss, "miss");
              seeBattle("camp won");
          });
    visit("a defeat",
          [&]
          {
              FightVO battle = record(FightVO::tower, armyOf(30), armyOf(80));
              battle.dName = "Tower Guard";
              watchUntil(
                  battle,
                  [](const FightCourse& course, const FightCourse::Blow&)
                  { return course.side(true).strength() < 0.3; },
                  "blood");
              seeBattle("tower lost");
          });
    visit("a draw",
          [&]
          {
              FightVO battle = record(FightVO::force, armyOf(30), armyOf(30));
              battle.dName = "Kite Keep";
              battle.result = FightVO::draw;
              watch(battle);
              seeBattle("draw");
              watch(battle);
              watch({.aName = "Second", .dName = "Battle", .skipEnable = 1});
              tap("skipBtn");
              tap("closeBtn");
              wait(1);
              snapshot("the next battle");
              seeBattle("nobody fought");
          });
}

TEST_F(BattleTour, travelsThroughTheCampaign)
{
    enterTown("oldtown");
    visit("the maps",
          [&]
          {
              tap("button_force");
              waitFor("ForceView");
              wait(1);
              snapshot("river country");
              tap("button_elite");
              picture("elite closed");
              tap("button_msg_ok");
              wait(1);
              tap("button_previous_map");
              wait(1);
              snapshot("highland");
              tap("button_elite");
              wait(1);
              snapshot("elite open");
              tap("button_common");
              wait(1);
              tap("button_previous_map");
              wait(1);
              snapshot("hills");
              constexpr int castle = 101;
              practice::Lord& lord = server.world.lords.begin()->second;
              lord.states.get<practice::Campaign>().fights[castle] = 5;
              tap("stronghold_0");
              waitFor("StrongholdInfo");
              picture("no attempts");
              tap("button_attack");
              picture("price");
              tap("button_ok");
              wait(1);
              picture("new attempts");
          });
}

TEST_F(BattleTour, fightsTheCampaign)
{
    enterTown();
    visit("the first stronghold",
          [&]
          {
              tap("button_force");
              waitFor("ForceView");
              wait(1);
              snapshot("map");
              tap("stronghold_0");
              waitFor("StrongholdInfo");
              wait(1);
              picture("card");
              tap("button_attack");
              waitFor("ForceTroopView");
              wait(1);
              tap("field_hero");
              picture("heroes");
              swipe({400, 170}, {400, 125});
              wait(1);
              tap("button_start");
              wait(1);
              picture("nobody");
              tap("button_msg_ok");
              wait(1);
              swipe({300, 600}, {300, 100});
              wait(1);
              swipe({234, 746}, {500, 746});
              picture("troops");
              tap("button_start");
              waitFor("FightView");
              snapshot("loading");
              wait(4);
              snapshot("fight");
              waitFor("closeBtn");
              wait(2);
              snapshot("result");
              tap("closeBtn");
              waitUntilGone("FightView");
              wait(1);
              snapshot("next");
          });
}

TEST_F(BattleTour, waitingBattlesEndWithTheGame)
{
    enterTown("oldtown");
    for (int battle = 0; battle < 2; ++battle)
    {
        watch(record(FightVO::city, armyOf(100), armyOf(100)));
    }
    operate("block", {});
    waitFor("Signview");
    wait(5);
    EXPECT_FALSE(isSeen("FightView"));
}
