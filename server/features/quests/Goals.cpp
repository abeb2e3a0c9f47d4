#include "server/features/quests/Goals.h"

#include "config/BuildingDefine.h"
#include "server/features/Deeds.h"
#include "server/world/Economy.h"
#include "server/world/March.h"
#include "utils/Table.h"

#include <algorithm>
#include <array>
#include <numeric>

namespace practice
{

namespace
{

std::int64_t findLevel(const World&, const Lord& lord, int construct)
{
    int level = 0;
    for (const City& city : lord.cities)
    {
        level = std::max(level, economy::levelOf(city, construct));
    }
    return level;
}

std::int64_t countPeople(const World&, const Lord& lord, int)
{
    int people = 0;
    for (const City& city : lord.cities)
    {
        people = std::max(people, economy::peopleLimit(city));
    }
    return people;
}

std::int64_t countHeroes(const World&, const Lord& lord, int)
{
    return std::ssize(lord.heroes);
}

std::int64_t countCities(const World&, const Lord& lord, int)
{
    return std::ssize(lord.cities);
}

/// The Spear Militia belongs to the town and is no merit of its lord.
std::int64_t countTroops(const std::vector<int>& troops, int which)
{
    constexpr std::ptrdiff_t militia = BuildingDefine::MaxID_Arms - BuildingDefine::MinID_Arms;
    return which == 0
               ? std::accumulate(troops.begin(), troops.begin() + std::min(militia, std::ssize(troops)), 0LL)
               : troops.at(which - BuildingDefine::MinID_Arms);
}

/// Also those who are on their way.
std::int64_t countSoldiers(const World&, const Lord& lord, int which)
{
    std::int64_t soldiers = 0;
    for (const City& city : lord.cities)
    {
        soldiers += countTroops(city.armies, which);
        for (const March& march : city.states.get<Marches>().marches)
        {
            soldiers += countTroops(march.troops, which);
        }
    }
    return soldiers;
}

std::int64_t countFortifications(const World&, const Lord& lord, int which)
{
    std::int64_t forts = 0;
    for (const City& city : lord.cities)
    {
        forts += which == 0 ? std::accumulate(city.forts.begin(), city.forts.end(), 0LL)
                            : city.forts.at(which - BuildingDefine::MinID_ChengFang);
    }
    return forts;
}

std::int64_t countPrestige(const World&, const Lord& lord, int)
{
    return lord.prestige;
}

std::int64_t countMaterial(const World&, const Lord& lord, int which)
{
    const auto material = lord.materials.find(which);
    return material == lord.materials.end() ? 0 : material->second;
}

template<Deed deed>
std::int64_t countDeeds(const World&, const Lord& lord, int which)
{
    return which == 0 ? countOf(lord, deed) : countOf(lord, deed, which);
}

std::int64_t countSeconds(const World& world, const Lord&, int)
{
    return world.now;
}

std::int64_t countNothing(const World&, const Lord&, int)
{
    return 0;
}

constexpr std::array measures{
    Goal::Measure{"level", findLevel},
    Goal::Measure{"people", countPeople},
    Goal::Measure{"heroes", countHeroes},
    Goal::Measure{"cities", countCities},
    Goal::Measure{"soldiers", countSoldiers},
    Goal::Measure{"fortifications", countFortifications},
    Goal::Measure{"prestige", countPrestige},
    Goal::Measure{"material", countMaterial, false, true},
    Goal::Measure{"itemsUsed", countDeeds<Deed::useItem>, true},
    Goal::Measure{"recruits", countDeeds<Deed::recruit>, true},
    Goal::Measure{"victories", countDeeds<Deed::attackCamp>, true},
    Goal::Measure{"mails", countDeeds<Deed::sendMail>}, // Also letters from before the quest.
    Goal::Measure{"seconds", countSeconds, true},
    Goal::Measure{"nothing", countNothing}, // Gifts.
};

std::map<int, Goal> readGoals()
{
    std::map<int, Goal> goals;
    for (const TableRow& row : Table("tables/quest-goals.tsv"))
    {
        const auto measure = std::ranges::find(measures, row.getText("counts"), &Goal::Measure::name);
        if (measure == measures.end())
        {
            row.logError("nobody counts that");
            continue;
        }
        goals[row.getInt("target")] = {&*measure, row.getInt("which"), row.getInt("amount")};
    }
    return goals;
}

} // namespace

const Goal* findGoal(int target)
{
    static const std::map<int, Goal> goals = readGoals();
    const auto goal = goals.find(target);
    return goal == goals.end() ? nullptr : &goal->second;
}

} // namespace practice
