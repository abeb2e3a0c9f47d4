#include "server/features/marches/CampRaids.h"

#include "conf/GameDefine.h"
#include "config/MaterialTipsConfig.h"
#include "config/VerConfig.h"
#include "server/features/Deeds.h"
#include "server/features/Lords.h"
#include "server/features/Trophies.h"
#include "server/features/marches/Combat.h"
#include "server/features/marches/Reports.h"
#include "server/world/Camps.h"
#include "server/world/Fate.h"

#include <algorithm>
#include <charconv>

namespace practice
{

namespace
{

/// How many savages live in a camp, by its level from 1, and how many kinds of them.
struct Tribe
{
    int people;
    int kinds;
};

constexpr std::array<Tribe, campLevels> tribes{{
    {60, 1},
    {150, 2},
    {350, 2},
    {800, 3},
    {1'500, 4},
    {2'500, 4},
    {4'000, 5},
    {6'000, 5},
    {9'000, 6},
    {13'000, 6},
    {16'000, 7},
    {22'000, 7},
    {30'000, 8},
    {40'000, 8},
    {60'000, 9},
}};

battle::Army musterSavages(int zone, int cell, int level)
{
    constexpr int mostKinds = battle::troopKinds - battle::firstWildKind;
    const Tribe& tribe = tribes.at(level - 1);
    Fate fate{zone, cell, level};
    battle::Army army{.isWild = true};
    for (int i = 0; i < tribe.kinds; ++i)
    {
        const int kind = (fate.pick(0, 1) + i) % mostKinds;
        army.troops.at(battle::firstWildKind + kind) += tribe.people / tribe.kinds * fate.pick(85, 115) / 100;
    }
    return army;
}

/// Popups promise ranges like "(20~60)" for the easy levels. Harder camps have the more.
int pickFrom(std::span<const std::string_view> ranges, int level, Fate& fate)
{
    const int known = std::min(level, static_cast<int>(ranges.size()) - 1);
    const std::string_view text = ranges[known];
    int least = 0;
    int most = 0;
    std::from_chars(text.data() + 1, text.data() + text.size(), least);
    std::from_chars(text.data() + text.find('~') + 1, text.data() + text.size(), most);
    return fate.pick(least, most) * (level - known + 1);
}

/// The harder the camp, the better the gems.
Prize pickGem(int level, Fate& fate)
{
    constexpr int firstGem = 311;
    constexpr int grades = 5; ///< Of attack gems, then of those for defense and speed.
    const int grade = std::min(level / 4, grades - 1);
    return {GameDefine::AwardType_Item, firstGem + fate.pick(0, 2) * grades + grade, 1};
}

Prize pickItem(int level, Fate& fate)
{
    constexpr std::array items{101, 107, 126, 137, 102, 120, 127, 138, 103, 128};
    const int best = std::min<int>(level + 1, items.size() - 1);
    return {GameDefine::AwardType_Item, items.at(fate.pick(0, best)), 1};
}

constexpr int firstHard = 11;

/// What sockets and quests need, to go with the trinkets of the hardest camps.
Prize pickUsefulMaterial(Fate& fate)
{
    constexpr std::array materials{200, 201, 202, 203, 300, 301, 302, 303};
    return {GameDefine::AwardType_Material, materials.at(fate.pick(0, materials.size() - 1)),
            fate.pick(3, 6)};
}

/// The tips of some materials tell in which camps they lie.
Prize pickMaterial(int level, Fate& fate)
{
    constexpr std::array places{"Lake", "Waterfall", "Oasis", "Desert", "Cliff"};
    const std::string_view place = level < firstHard ? "Lv.1 to Lv.5" : places.at(level - firstHard);
    std::vector<int> found;
    for (const MaterialShowTipsVO* const material : MaterialTipsConfig::lanMap().values())
    {
        if (material->tips.back().find(place) != std::string::npos)
        {
            found.push_back(material->materialID);
        }
    }
    return {GameDefine::AwardType_Material, found.at(fate.pick(0, static_cast<int>(found.size()) - 1)),
            fate.pick(1, 3)};
}

std::vector<Prize> pickPrizes(int trophies, int level, Fate fate)
{
    constexpr int allResources = 15;
    constexpr int lastEasy = 5;
    std::vector<Prize> prizes;
    const auto add = [&](int trophy, const Prize& prize)
    {
        if ((trophies & trophy) != 0)
        {
            prizes.push_back(prize);
        }
    };
    add(wonCoins, {GameDefine::AwardType_Coin, 0, pickFrom(VerConfig::RoundCoin, level, fate)});
    add(wonResources,
        {GameDefine::AwardType_Resource, allResources, pickFrom(VerConfig::RoundRes, level, fate)});
    add(wonGems, pickGem(level, fate));
    add(wonItems, pickItem(level, fate));
    if ((trophies & wonMaterials) != 0 || (trophies != 0 && level <= lastEasy))
    {
        prizes.push_back(pickMaterial(level, fate));
        if (level >= firstHard)
        {
            prizes.push_back(pickUsefulMaterial(fate));
        }
    }
    return prizes;
}

} // namespace

Next raidCamp(Arrival& arrival)
{
    auto& [world, lord, city, march] = arrival;
    const int zone = arrival.zone();
    const int level = campAt(zone, march.target);
    if (level == 0 || arrival.residence())
    {
        return turnAway(arrival);
    }
    const battle::Outcome outcome =
        battle::fight(musterArmy(arrival), musterSavages(zone, march.target, level), luckOf(march));
    endBattle(arrival, outcome);
    if (outcome.result == battle::Result::attackerWon)
    {
        march.prizes =
            pickPrizes(trophiesAt(world, zone, march.target, level), level, Fate{luckOf(march), level});
        plunderCamp(world, zone, march.target);
        countDeed(world, lord, Deed::attackCamp, level);
        earnPrestige(world, lord, level * level);
    }
    nlohmann::json content = reports::battle(outcome, true);
    content["CCitySumInfo"] = reports::side(lord, city);
    content["szRandomName"] = campName(level);
    content["iRandomPlace"] = march.target;
    content["atPayPrize"] = reports::prizes(march.prizes);
    reports::send(world, lord,
                  {"CWhopRandom", "Lv." + std::to_string(level) + " savages", "Battle in the wild", content});
    return leaveBattle(march);
}

} // namespace practice
