#include "server/world/Economy.h"

#include "config/ArmsTrainingCampConfig.h"
#include "config/BuffKinds.h"
#include "config/BuildingConfig_en.h"
#include "config/BuildingDefine.h"
#include "server/world/March.h"

#include <algorithm>
#include <limits>

using practice::Amounts;
using practice::City;
using practice::March;
using practice::Marches;
using practice::Resource;

namespace
{

/// Where a resource comes from, and what makes it come faster.
struct Source
{
    int field;
    int technology;
    int buff;
};

constexpr std::array sources{
    Source{BuildingDefine::Farm, BuildingDefine::Agriculture, BuffKind::food},
    Source{BuildingDefine::Sawmill, BuildingDefine::Lumbering, BuffKind::lumber},
    Source{BuildingDefine::IronMine, BuildingDefine::Mining, BuffKind::iron},
    Source{BuildingDefine::Quarry, BuildingDefine::Masonry, BuffKind::stone},
};
static_assert(sources.size() == practice::resourceCount);

int effectAt(int construct, int level)
{
    const CSTRankInfo* const row = practice::economy::findLevel(construct, level);
    return row ? row->proVal : 0;
}

int peopleIn(const std::vector<int>& troops)
{
    int people = 0;
    for (std::size_t kind = 0; kind < troops.size(); ++kind)
    {
        const CSTRankInfo* const unit =
            practice::economy::findLevel(BuildingDefine::MinID_Arms + static_cast<int>(kind), 0);
        people += unit ? unit->reqPeop * troops[kind] : 0;
    }
    return people;
}

constexpr int buffPercent = 20;

} // namespace

const CSTRankInfo* practice::economy::findLevel(int construct, int level)
{
    const ConstructInfo* const info = BuildingConfig_en::find(construct);
    return info ? info->findLevel(level) : nullptr;
}

int practice::economy::techIndex(int construct)
{
    constexpr int researchCount = 32;
    return construct >= ArmsTrainingCampConfig::firstId
               ? researchCount + construct - ArmsTrainingCampConfig::firstId
               : construct - BuildingDefine::MinID_KeJi;
}

int& practice::economy::unitsOf(City& city, int construct)
{
    return construct >= BuildingDefine::MinID_Arms
               ? city.armies.at(construct - BuildingDefine::MinID_Arms)
               : city.forts.at(construct - BuildingDefine::MinID_ChengFang);
}

void practice::economy::setLevel(City& city, int building, int lot, int level)
{
    std::erase_if(city.buildings, [lot](const Building& other) { return other.lot == lot; });
    if (level > 0)
    {
        city.buildings.push_back({building, level, lot});
    }
}

int practice::economy::levelOf(const City& city, int construct)
{
    if (construct >= BuildingDefine::MinID_KeJi)
    {
        return city.techs.at(techIndex(construct));
    }
    int level = 0;
    for (const Building& building : city.buildings)
    {
        level = building.id == construct ? std::max(level, building.level) : level;
    }
    return level;
}

int practice::economy::effectOf(const City& city, int construct)
{
    return effectAt(construct, levelOf(city, construct));
}

int practice::economy::hourlyGain(const City& city, Resource resource)
{
    const Source& source = sources[resource];
    int gain = 0;
    for (const Building& building : city.buildings)
    {
        gain += building.id == source.field ? effectAt(building.id, building.level) : 0;
    }
    gain = gain > 0 ? gain : effectAt(source.field, 0); // Wild land feeds a little.
    const int percent =
        100 + effectOf(city, source.technology) + (city.buffs.contains(source.buff) ? buffPercent : 0);
    return gain * percent / 100;
}

int practice::economy::hourlyFood(const City& city)
{
    int food = 0;
    for (std::size_t kind = 0; kind < city.armies.size(); ++kind)
    {
        const CSTRankInfo* const unit = findLevel(BuildingDefine::MinID_Arms + static_cast<int>(kind), 0);
        food += unit ? unit->other[BuildingDefine::Other_FoodConsume] * city.armies[kind] : 0;
    }
    return food;
}

int practice::economy::capacity(const City& city)
{
    return effectOf(city, BuildingDefine::Warehouse) * (city.buffs.contains(BuffKind::doubleStores) ? 2 : 1);
}

int practice::economy::peopleLimit(const City& city)
{
    return effectOf(city, BuildingDefine::Cottage);
}

int practice::economy::peopleAtWork(const City& city)
{
    int people = 0;
    for (const Building& building : city.buildings)
    {
        const CSTRankInfo* const level = findLevel(building.id, building.level);
        people += level ? level->reqPeop : 0;
    }
    people += peopleIn(city.armies);
    for (const practice::Task& task : city.tasks)
    {
        const CSTRankInfo* const recruit =
            task.kind == practice::Task::troop ? findLevel(task.construct, 0) : nullptr;
        people += recruit ? recruit->reqPeop * task.goal : 0;
    }
    for (const March& march : city.states.get<Marches>().marches)
    {
        people += peopleIn(march.troops); // They will want their beds back.
    }
    return people;
}

void practice::economy::gather(City& city, std::int64_t now)
{
    const std::int64_t start =
        city.stockTime == 0 ? now : city.stockTime; // Neighbours begin whenever we look.
    const double hours = static_cast<double>(now - start) / 3600;
    city.stockTime = now;
    for (int i = 0; i < resourceCount; ++i)
    {
        const Resource resource = static_cast<Resource>(i);
        const int upkeep = resource == food ? hourlyFood(city) : 0;
        receive(city, resource, (hourlyGain(city, resource) - upkeep) * hours);
    }
}

void practice::economy::receive(City& city, Resource resource, double amount)
{
    const double most = std::max<double>(capacity(city), city.stock[resource]);
    city.stock[resource] = std::clamp(city.stock[resource] + amount, 0.0, most);
}

void practice::economy::store(City& city, Resource resource, double amount)
{
    constexpr double most = std::numeric_limits<int>::max(); // Games count in whole numbers.
    city.stock[resource] = std::clamp(city.stock[resource] + amount, 0.0, most);
}

void practice::economy::store(City& city, const Amounts& amounts)
{
    for (int i = 0; i < resourceCount; ++i)
    {
        store(city, static_cast<Resource>(i), amounts[i]);
    }
}

Amounts practice::economy::costOf(const CSTRankInfo& level, int amount)
{
    Amounts cost{};
    cost[food] = level.reqFood;
    cost[lumber] = level.reqWood;
    cost[iron] = level.reqIron;
    cost[stone] = level.reqStone;
    std::ranges::for_each(cost, [amount](double& value) { value *= amount; });
    return cost;
}

bool practice::economy::canPay(const City& city, const Amounts& cost)
{
    return std::ranges::equal(city.stock, cost, std::ranges::greater_equal());
}

void practice::economy::pay(City& city, const Amounts& cost)
{
    for (int i = 0; i < resourceCount; ++i)
    {
        city.stock[i] -= cost[i];
    }
}
