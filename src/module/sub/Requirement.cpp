#include "module/sub/Requirement.h"

#include "basedata/CityInfo.h"
#include "model/ConstructInfo.h"
#include "model/lang/UITextConf.h"
#include "module/building/BuildingLogic.h"
#include "module/building/Lots.h"
#include "module/player/QCashLogic.h"

#include <algorithm>
#include <string_view>

namespace
{

void addResources(Requirements& requirements, const CSTRankInfo& level, const CityInfo& city, int amount)
{
    struct Resource
    {
        Requirement::Kind kind;
        std::string_view textId;
        std::int64_t required;
        std::int64_t owned;
    };
    for (const Resource& resource :
         {Resource{Requirement::coins, "0101026", level.reqCoin, QCashLogic::ins().coin()},
          Resource{Requirement::food, "0101027", level.reqFood, city.food},
          Resource{Requirement::population, "0101028", level.reqPeop, city.peopleCanUse},
          Resource{Requirement::iron, "0101029", level.reqIron, city.iron},
          Resource{Requirement::stone, "0101030", level.reqStone, city.stone},
          Resource{Requirement::lumber, "0101031", level.reqWood, city.wood}})
    {
        if (resource.required > 0)
        {
            requirements.push_back(
                {resource.kind, uiText(resource.textId), resource.required * amount, resource.owned});
        }
    }
}

} // namespace

bool areMet(const Requirements& requirements)
{
    return std::ranges::all_of(requirements, &Requirement::isMet);
}

Requirements requirementsOf(const CSTRankInfo& level, const CityInfo& city, int amount)
{
    Requirements requirements;
    for (const CSTRankInfo::Requirement& needed : level.reqBuild)
    {
        if (const ConstructInfo* const other = BuildingLogic::ins().getBuildingInfo(needed.id))
        {
            requirements.push_back({Requirement::other, other->name, needed.r, other->rank});
        }
    }
    addResources(requirements, level, city, amount);
    return requirements;
}

Requirements nextLevelRequirements(const CityInfo& city, int constructId, int lot)
{
    BuildingLogic& buildings = BuildingLogic::ins();
    const ConstructInfo* const construct = buildings.getBuildingInfo(constructId);
    if (!construct)
    {
        return {};
    }
    const int level = Lots::isOutside(lot) ? buildings.getBuildRank(constructId, lot) : construct->rank;
    const CSTRankInfo* const next = construct->findLevel(level + 1);
    return next ? requirementsOf(*next, city) : Requirements();
}
