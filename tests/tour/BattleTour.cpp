#include "Tour.h"
#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "core/notice/Notifier.h"
#include "module/fight/FightVO.h"
#include "module/player/PlayerInfoLogic.h"
#include "server/battle/BattleRecords.h"
#include "server/features/Neighbours.h"

using practice::battle::Army;

namespace
{

Army armyOf(int countOfEachKind)
{
    Army army;
    army.troops.fill(countOfEachKind);
    return army;
}

/// What a replay gets to see of a battle.
FightVO record(FightVO::Type type, const Army& attacker, const Army& defender, unsigned luck = 1)
{
    namespace battle = practice::battle;
    const battle::Outcome outcome = battle::fight(attacker, defender, luck);
    const std::vector<Record> steps = battle::warSteps(outcome);
    return {.type = type,
            .aId = static_cast<int>(PlayerInfoLogic::ins().playerInfo.id),
            .aName = PlayerInfoLogic::ins().playerInfo.nickName,
            .aSoldierInit = battle::listTroops(outcome.attacker.initial),
            .dSoldierInit = battle::listTroops(outcome.defender.initial, defender.isWild),
            .aSoldierDead = battle::listTroops(outcome.attacker.dead),
            .dSoldierDead = battle::listTroops(outcome.defender.dead, defender.isWild),
            .fort = {defender.forts.begin(), defender.forts.end()},
            .steps = {steps.begin(), steps.end()},
            .result = static_cast<int>(outcome.result),
            .skipEnable = 1};
}

} // namespace

class BattleTour : public Tour
{
protected:
    void watch(const FightVO& battle)
    {
        Notifier::ins().sendEvent(PlugEventType::OPEN_FIGHT, battle);
        waitFor("FightView");
    }
};

TEST_F(BattleTour, watchesBattles)
{
    enterTown("oldtown");
    visit("a full field",
          [&]
          {
              Army defender = armyOf(900);
              defender.forts = {40, 30, 20, 0, 10, 10};
              FightVO siege = record(FightVO::city, armyOf(900), defender);
              siege.dId = practice::neighbourId(1, 1);
              siege.dName = "Wilhelmina1234";
              watch(siege);
              wait(0.8);
              snapshot("VS");
              wait(1);
              snapshot("strike");
              for (int step = 0; step < 4; ++step)
              {
                  wait(0.7);
                  snapshot("hit");
                  wait(0.65);
                  snapshot("after");
                  wait(0.65);
              }
              tap("skipBtn");
              waitFor("closeBtn");
              wait(2);
              snapshot("result");
              tap("closeBtn");
              waitUntilGone("FightView");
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
