/*
 * Says which deeds count for which daily activity, and how often a lord has done them. Where an
 * activity means certain items, camps or quests, their numbers are listed or gathered from the
 * configuration when dailyDeeds() is first called. countEver() then adds up the lord's counts for
 * those numbers. The list is the same for all lords and keeps nothing about them.
 */
#include "server/features/activities/DailyDeeds.h"

#include "conf/GameDefine.h"
#include "config/ItemConfig.h"
#include "config/Task.h"

#include <algorithm>
#include <numeric>

namespace practice
{

namespace
{

std::vector<int> range(int first, int last)
{
    // Both ends belong to the range: 170 to 179 makes ten numbers.
    std::vector<int> numbers(last - first + 1);
    std::iota(numbers.begin(), numbers.end(), first);
    return numbers;
}

/// Of the shop.
std::vector<int> itemsOf(int shelf, int group)
{
    std::vector<int> items;
    for (const ItemInfo& item : ItemConfig::itemConfig())
    {
        if (item.fclass == shelf && item.subClass == group)
        {
            items.push_back(item.itemID);
        }
    }
    return items;
}

std::vector<int> allianceQuests()
{
    std::vector<int> quests;
    for (const TaskItemVO* const quest : ::Task::taskMap().values())
    {
        if (quest->type == GameDefine::Task_Type_Alliance)
        {
            quests.push_back(quest->id);
        }
    }
    return quests;
}

/// Daily quests that ask for beads, rubies and the like.
std::vector<int> gemQuests()
{
    const std::vector<int> gems = range(170, 179);
    std::vector<int> quests;
    for (const TaskItemVO* const quest : ::Task::taskMap().values())
    {
        // One gem among the targets is enough, whatever else the quest asks for.
        if (quest->type == GameDefine::Task_Type_Daily &&
            std::ranges::find_first_of(quest->targets, gems) != quest->targets.end())
        {
            quests.push_back(quest->id);
        }
    }
    return quests;
}

} // namespace

int DailyDeed::countEver(const Lord& lord) const
{
    // Without kinds the deed's overall count is taken. Otherwise the counts of the kinds are
    // added: for camps 1 to 5, five of them.
    return kinds.empty()
               ? countOf(lord, deed)
               : std::accumulate(kinds.begin(), kinds.end(), 0,
                                 [&](int sum, int kind) { return sum + countOf(lord, deed, kind); });
}

const std::vector<DailyDeed>& dailyDeeds()
{
    constexpr int warEnsign = 120;
    // Built once, at the first call, so the item and task tables must be filled by then. Each
    // activity must also be in the table of daily activities, where its score is looked up without
    // a check. A deed may stand here twice: one furnace deed counts for both 12 and 18.
    static const std::vector<DailyDeed> all{
        {0, Deed::finishQuest, gemQuests()},
        {1, Deed::transport},
        {2, Deed::attackCity},
        {3, Deed::roulette},
        {4, Deed::enhance},
        {5, Deed::transmute},
        {6, Deed::useItem, itemsOf(2, 3)}, // For the production of resources.
        {8, Deed::useItem, {warEnsign}},
        {9, Deed::useItem, itemsOf(1, 1)},  // For building and research.
        {10, Deed::useItem, itemsOf(1, 3)}, // For training.
        {11, Deed::attackCamp, range(1, 5)},
        {12, Deed::furnace},
        {13, Deed::attackCity},
        {14, Deed::tribe},
        {15, Deed::trainHero},
        {16, Deed::finishQuest, allianceQuests()},
        {18, Deed::furnace},
        {20, Deed::login},
        {25, Deed::attackCamp, range(6, 10)},
        {26, Deed::attackCamp, range(11, 15)},
    };
    return all;
}

} // namespace practice
