/*
 * Works out how long an army travels, what it eats and how much it can carry. Each kind of
 * soldiers brings its base values, technologies of the city raise them by percents, and a leader's
 * skill and equipment raise the result for the whole army. Speed follows the slowest kind, while
 * load and food are sums over all soldiers.
 */
#include "server/features/marches/Travel.h"

#include "conf/GameDefine.h"
#include "config/BuildingDefine.h"
#include "model/CSTRankInfo.h"
#include "server/features/EquipmentStore.h"
#include "server/world/Cells.h"
#include "server/world/Economy.h"

#include <cmath>
#include <limits>

namespace practice
{

namespace
{

constexpr int transporter = 98;
constexpr int skillForPercent = 10; ///< So much of a hero's skill helps an army by a percent.

int toNumber(double value)
{
    // Converting a double that is too large for an int is undefined, so it is capped first.
    return static_cast<int>(std::min<double>(value, std::numeric_limits<int>::max()));
}

/// The technology that makes soldiers faster.
int technologyOf(int unit)
{
    // Only these units ride. Whatever is neither a rider nor the transporter goes by the compass.
    constexpr std::array riders{99, 103, 104, 105};
    return unit == transporter                    ? BuildingDefine::Transportation
           : std::ranges::count(riders, unit) > 0 ? BuildingDefine::HorsebackRiding
                                                  : BuildingDefine::Compass;
}

/// Calls with the number of a kind of soldiers, the values of one, and how many there are.
template<class Visit>
void forEachKind(const battle::Troops& troops, Visit visit)
{
    for (int kind = 0; kind < battle::troopKinds; ++kind)
    {
        // Troops are counted by index, while the tables know units by id, so the first id is
        // added.
        const int unit = BuildingDefine::MinID_Arms + kind;
        if (troops[kind] > 0)
        {
            // Every kind needs an entry for level 0, whose values are used without a check.
            visit(unit, economy::findLevel(unit, 0)->other, troops[kind]);
        }
    }
}

double share(const Lord& lord, const Hero* leader, int Hero::*skill, int property)
{
    // The division is one of integers: a skill of 57 and a bonus of 8 give 6 percent, so a factor
    // of 1.06. Without a leader the factor is 1.
    const int percent = leader ? (leader->*skill + bonusOf(lord, *leader, property)) / skillForPercent : 0;
    return 1 + percent / 100.0;
}

/// Everybody waits for the slowest.
double speedOf(const City& city, const battle::Troops& troops)
{
    // Remains for an army of nobody, whose way then takes the shortest time.
    double slowest = std::numeric_limits<double>::max();
    forEachKind(troops,
                [&](int unit, const auto& values, int)
                {
                    const int percent = 100 + economy::effectOf(city, technologyOf(unit));
                    // Technology counts before the comparison, so a kind that is slower by itself
                    // may not be the slowest in the end. A speed of 500 with 20 percent becomes
                    // 600.
                    slowest = std::min(slowest, values[BuildingDefine::Other_Speed] * percent / 100.0);
                });
    return slowest;
}

} // namespace

int loadOf(const Lord& lord, const City& city, const battle::Troops& troops, const Hero* leader)
{
    double load = 0;
    forEachKind(troops,
                [&](int unit, const auto& values, int count)
                {
                    // Logistics helps transporters alone. Other kinds carry their plain load.
                    const int percent =
                        100 + (unit == transporter ? economy::effectOf(city, BuildingDefine::Logistics) : 0);
                    load += values[BuildingDefine::Other_Load] * percent / 100.0 * count;
                });
    return toNumber(load * share(lord, leader, &Hero::leadership, GameDefine::EquipPro_Load));
}

Travel planTravel(const World& world, const Lord& lord, const City& city, int target, const Company& company)
{
    constexpr double cellSeconds = 62'500; ///< For soldiers with a speed of 1. Infantry has 500.
    constexpr double shortest = 10;        ///< Every player sees each march for some seconds.
    const auto& [troops, leader, hasEnsign] = company;
    const double speed =
        speedOf(city, troops) * share(lord, leader, &Hero::speed, GameDefine::EquipPro_SpeedUp);
    // At a speed of 500 a cell takes 125 seconds, so 4 cells take 500.
    const double written = std::sqrt(squaredDistance(city.grid, target)) * cellSeconds / speed;
    // An ensign halves those 500 seconds to 250, and a world of speed 5 makes them 50. The minimum
    // comes last, so neither can push a march below it.
    const double seconds = std::max(written / (hasEnsign ? 2 : 1) / world.speed, shortest);
    double hourlyFood = 0;
    forEachKind(troops, [&](int, const auto& values, int count)
                { hourlyFood += values[BuildingDefine::Other_FoodConsume] * double(count); });
    return {.seconds = toNumber(std::ceil(seconds)),
            .food = toNumber(std::ceil(hourlyFood * 2 * seconds / 3600)),
            .load = loadOf(lord, city, troops, leader)};
}

} // namespace practice
