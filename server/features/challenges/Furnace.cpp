/*
 * Runs the furnace: it tells a lord's progress, fights for the next layer, and sells the end of
 * the wait between two fights. An attack checks the wait, the hero, the squad and the attempt, in
 * this order, before anything changes; then it fights, settles losses and experience, and rewards
 * a victory. The number of layers passed steers nearly everything: the guards, the reward, the
 * length of the wait and the attempts of a day.
 */
#include "server/features/challenges/Furnace.h"

#include "conf/GameDefine.h"
#include "config/ArmsTrainingCampConfig.h"
#include "module/furnace/FurnaceRules.h"
#include "net/ProtocolCode.h"
#include "server/battle/BattleRecords.h"
#include "server/battle/Muster.h"
#include "server/features/Prizes.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr int firstGuards = 1;

// Seconds until the next attack, never below 0: with an attack at 1000, a wait of 600 and the time
// at 1200, 400 are left. The wait follows from the layers passed now, so after a victory the new
// layer counts.
std::int64_t coolDownLeft(const Call& call)
{
    const std::int64_t end =
        call.lord.states.get<Furnace>().lastTime + FurnaceRules::coolDown(call.lord.furnaceLayers);
    return std::max<std::int64_t>(0, end - call.world.now);
}

void showFurnace(Call& call)
{
    const Furnace& furnace = call.lord.states.get<Furnace>();
    call.reply.body.set("leftTimes", attemptsLeft(call.world, furnace.attempts, furnaceAllowance(call.lord)))
        .set("layer", call.lord.furnaceLayers)
        .set("lastTime", furnace.lastTime);
}

/// Whoever has passed all layers fights for the last one again.
void reward(Call& call, City& city, int layer)
{
    // Layer 10 brings 40 + 100 = 140 coins and 10 + 20 = 30 souls.
    const int coins = 40 + 10 * layer;
    const int souls = 10 + 2 * layer;
    call.lord.furnaceLayers = layer;
    grant(call.world, call.lord, {GameDefine::AwardType_Coin, 0, coins}, &city);
    grant(call.world, call.lord, {GameDefine::AwardType_Material, ArmsTrainingCampConfig::lavaSoul, souls},
          &city);
    // The reply names just the coins; the souls reach the lord through grant alone.
    call.reply.body.set("coins", coins);
}

void attack(Call& call)
{
    Furnace& furnace = call.lord.states.get<Furnace>();
    require(coolDownLeft(call) == 0, Refusal::furnaceIsHot);
    // The names are bound to references, so what the battle does to hero and city reaches the
    // lord's own.
    const auto [hero, city] = challengerOf(call.lord, call.request.getInt("heroid"));
    const battle::Troops troops =
        chooseSquad(city, call.request.getInts("soilders"), Refusal::wrongFurnaceSquad);
    // The last step that can refuse, for want of attempts or Q-Cash. It stands before the battle,
    // so a defeat costs the attempt as well.
    takeAttempt(call, furnace.attempts, furnaceAllowance(call.lord));
    // Set for victory and defeat alike: the furnace has to cool down after both.
    furnace.lastTime = call.world.now;

    // After 7 layers the fight is for the 8th. At the top the number stays, so the last layer can
    // be fought for again and again.
    const int layer = std::min(call.lord.furnaceLayers + 1, FurnaceRules::topLayer);
    const battle::Outcome outcome = battle::fight(muster(call.world, call.lord, city, troops, &hero),
                                                  guardsOf(layer, firstGuards), call.world.luck());
    bury(call.world, city, outcome.attacker);
    countDeed(call.world, call.lord, Deed::furnace, layer); // A defeat was an ordeal, too.
    const int experience = learnFromBattle(city, hero, outcome.defender);
    if (outcome.result == battle::Result::attackerWon)
    {
        // Has to run before the reply is filled below, which reads the layers passed and shall
        // name the new number.
        reward(call, city, layer);
    }
    announce(call.world, call.lord, {Change::player, Change::heroes});

    call.reply.body.set("warResult", static_cast<int>(outcome.result))
        .set("layer", call.lord.furnaceLayers)
        .set("heroID", hero.id)
        .set("heroExp", experience)
        .set("aSoldierInit", battle::listTroops(outcome.attacker.initial))
        .set("aSoldierRemain", battle::listTroops(outcome.attacker.standing()))
        .set("aSoldierRevival", battle::listTroops(outcome.attacker.revived))
        .set("dSoldierInit", battle::listTroops(outcome.defender.initial, true))
        .set("warSteps", battle::warSteps(outcome));
}

void coolDown(Call& call)
{
    // The price is worked out from the time left at this moment, not from what the game showed
    // when the player decided.
    const auto price = static_cast<int>(FurnaceRules::price(coolDownLeft(call)));
    require(call.lord.premium >= price, Refusal::tooLittlePremium);
    call.lord.premium -= price;
    // With 0 as the last attack the end of the wait lies far in the past, and coolDownLeft gives
    // 0.
    call.lord.states.get<Furnace>().lastTime = 0;
    announce(call.world, call.lord, {Change::balance});
}

} // namespace

Allowance furnaceAllowance(const Lord& lord)
{
    const FurnaceRules::Attempts attempts = FurnaceRules::attempts(lord.furnaceLayers);
    return {attempts.free, attempts.paid};
}

Feature furnace()
{
    return {.name = "furnace",
            .answers = {{ProtocolCode::FurnaceInfo, showFurnace},
                        {ProtocolCode::FurnaceAttack, attack},
                        {ProtocolCode::FurnaceResetCD, coolDown}}};
}

} // namespace practice
