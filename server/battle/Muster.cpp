/*
 * Turns soldiers of a city into an army for a fight and books what the fight has cost.
 * chooseTroops and chooseLeader check a request without changing anything; muster and
 * musterGarrison then build the army from copies of the city's numbers. The soldiers still count
 * in the city until bury takes the dead away, so the checks belong before the fight and bury after
 * it. learnFromBattle settles what the battle means for the leader.
 */
#include "server/battle/Muster.h"

#include "conf/GameDefine.h"
#include "config/ArmsTrainingCampConfig.h"
#include "config/BuffKinds.h"
#include "config/BuildingDefine.h"
#include "server/features/EquipmentStore.h"
#include "server/features/Heroes.h"
#include "server/features/alliances/Skills.h"
#include "server/game/Refusal.h"
#include "server/world/Economy.h"

#include <algorithm>
#include <numeric>

namespace practice
{

namespace
{

constexpr int boostPercent = 20;
constexpr int skillForPercent = 10; ///< So much of a hero's skill makes soldiers better by a percent.
constexpr int energyOfBattle = 5;
constexpr int percentPerTalent = 10; ///< Games show a hero's aptitude as this many times as much.

// Adds one training to the four skills. A kind equal to one of them raises that skill alone,
// ArmyTechType_Train raises all four, and an unknown kind adds 0 everywhere.
void train(battle::Skill& skill, int kind, int amount)
{
    const bool isAll = kind == ArmsTrainingCampConfig::ArmyTechType_Train;
    const auto gain = [&](int trained) { return isAll || kind == trained ? amount : 0; };
    skill.attack += gain(ArmsTrainingCampConfig::ArmyTechType_Attack);
    skill.defense += gain(ArmsTrainingCampConfig::ArmyTechType_Defence);
    skill.flexibility += gain(ArmsTrainingCampConfig::ArmyTechType_Flexbility);
    skill.life += gain(ArmsTrainingCampConfig::ArmyTechType_Life);
}

int boostOf(const City& city, BuffKind::Id buff)
{
    return city.buffs.contains(buff) ? boostPercent : 0;
}

} // namespace

battle::Troops chooseTroops(const City& city, const std::vector<int>& counts, const TroopRefusals& refusals)
{
    battle::Troops troops{};
    // A list that is too short leaves the remaining kinds at 0, and entries beyond the known kinds
    // are ignored.
    std::copy_n(counts.begin(), std::min(counts.size(), troops.size()), troops.begin());
    for (std::size_t kind = 0; kind < troops.size(); ++kind)
    {
        // Negative counts are refused here too; otherwise a battle could be started with less than
        // nobody.
        require(troops[kind] >= 0 && troops[kind] <= city.armies[kind], refusals.tooFew);
    }
    require(std::ranges::any_of(troops, [](int count) { return count > 0; }), refusals.nobody);
    return troops;
}

// The order of the checks decides which refusal a player reads: a captured hero isn't idle either,
// but is told heroNotAppointed first. The result points into lord.heroes, so that list must not
// change while the pointer is in use.
Hero* chooseLeader(Lord& lord, const City& city, int heroId, const LeaderRefusals& refusals)
{
    if (heroId == 0)
    {
        return nullptr;
    }
    const auto hero = std::ranges::find(lord.heroes, heroId, &Hero::id);
    require(hero != lord.heroes.end() && hero->cityId == city.id, refusals.notThere);
    require(hero->status != GameDefine::HeroStatus_NoActive, Refusal::heroNotAppointed);
    require(hero->status == GameDefine::HeroStatus_Idle, refusals.isOut);
    // The same amount that learnFromBattle takes away afterwards.
    require(hero->energy >= energyOfBattle, refusals.isTired);
    return &*hero;
}

battle::Army muster(const World& world, const Lord& lord, const City& city, const battle::Troops& troops,
                    const Hero* leader)
{
    battle::Army army{.troops = troops};
    for (const ArmsTrainingInfo* const training : ArmsTrainingCampConfig::config().values())
    {
        // Training is stored by the kind of arms, counted from MinID_Arms, which has index 0.
        train(army.training.at(training->subType - BuildingDefine::MinID_Arms), training->sTechType,
              training->bonusAt(economy::levelOf(city, training->id)));
    }
    // These two lines assign, while the alliance and the leader add to the result, so they have to
    // come first.
    army.attackPercent =
        economy::effectOf(city, BuildingDefine::MetalCasting) + boostOf(city, BuffKind::attack);
    army.defensePercent = economy::effectOf(city, BuildingDefine::Armor) + boostOf(city, BuffKind::defense);
    if (const Alliance* const alliance = allianceOf(world, lord))
    {
        // Whole percents only: a bonus of 25 adds 2.
        army.attackPercent += attackBonus(*alliance) / 10;
        army.defensePercent += defenceBonus(*alliance) / 10;
    }
    if (leader)
    {
        const auto worn = [&](int property) { return bonusOf(lord, *leader, property); };
        const int flexibility = leader->flexibility + worn(GameDefine::EquipPro_Informatics);
        for (battle::Skill& skill : army.training)
        {
            // Flexibility has no percent for the whole army, so it goes into the skill of each
            // kind.
            skill.flexibility += flexibility / 10;
        }
        // Hero and equipment are added before dividing, so that their remainders count together:
        // 57 and 8 make 65 and give 6 percent, where 5 and 0 would give 5.
        army.attackPercent += (leader->attack + worn(GameDefine::EquipPro_Attack)) / skillForPercent;
        army.defensePercent += (leader->defense + worn(GameDefine::EquipPro_Defense)) / skillForPercent;
    }
    return army;
}

battle::Army musterGarrison(const World& world, const Lord& lord, const City& city)
{
    battle::Troops troops{};
    std::ranges::copy(city.armies, troops.begin());
    battle::Army army = muster(world, lord, city, troops, findDefenceHero(lord, city));
    // muster knows nothing of fortifications, so they are filled in afterwards, for the defending
    // side alone.
    std::ranges::copy(city.forts, army.forts.begin());
    army.fortPercent = economy::effectOf(city, BuildingDefine::Engineering);
    return army;
}

void bury(World& world, City& city, const battle::Losses& losses)
{
    economy::gather(city, world.now); // The dead have eaten until now.
    for (int kind = 0; kind < battle::troopKinds; ++kind)
    {
        // With 100 soldiers, 30 dead and 10 revived, 80 remain. The limit at 0 keeps the count
        // valid if fewer are at home than have died.
        city.armies[kind] = std::max(0, city.armies[kind] - losses.dead[kind] + losses.revived[kind]);
    }
    const int restored = economy::effectOf(city, BuildingDefine::Machinery);
    for (int kind = 0; kind < battle::fortKinds; ++kind)
    {
        const int ruined = losses.ruined[kind];
        // The product is made in 64 bits so that large numbers don't overflow, and is rounded
        // down: of 7 ruined at 25 percent, 1 is rebuilt and 6 are lost.
        const auto rebuilt = static_cast<int>(std::int64_t(ruined) * restored / 100);
        city.forts[kind] = std::max(0, city.forts[kind] - ruined + rebuilt);
    }
}

int learnFromBattle(const City& city, Hero& leader, const battle::Losses& enemy)
{
    constexpr int atLeast = 10;
    constexpr int atMost = 50'000;
    const std::int64_t fallen = std::accumulate(enemy.dead.begin(), enemy.dead.end(), std::int64_t(0));
    const int once = static_cast<int>(std::min<std::int64_t>(atLeast + fallen, atMost));
    const int percent = 100 + leader.talent * percentPerTalent;
    // With 90 enemies dead and a talent of 5, once is 100 and percent is 150, which gives 150, or
    // 300 under the buff. The cap on once keeps this product within an int.
    const int experience = once * (city.buffs.contains(BuffKind::heroExperience) ? 2 : 1) * percent / 100;
    leader.energy = std::max(0, leader.energy - energyOfBattle);
    learn(leader, experience);
    return experience;
}

} // namespace practice
