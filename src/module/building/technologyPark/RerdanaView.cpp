#include "module/building/technologyPark/RerdanaView.h"

#include "config/BuildingDefine.h"
#include "display/RowList.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "module/building/technologyPark/TechnologyInfView.h"
#include "module/map/town/TownLogic.h"
#include "module/sub/LevelUpItemView.h"
#include "module/sub/TabScreen.h"

#include <algorithm>
#include <functional>
#include <vector>

namespace
{

bool isLocked(const ConstructInfo* technology)
{
    return !areMet(TownLogic::ins().requirements(technology->id));
}

LevelUpItemView::Row rowOf(const ConstructInfo* technology)
{
    return {.construct = technology->id,
            .title = technology->name + " LV" + std::to_string(technology->rank),
            .text = TechnologyInfView::textOf(*technology),
            .isLocked = isLocked(technology)};
}

} // namespace

void RerdanaView::initUI()
{
    View::initUI();
    std::vector<const ConstructInfo*> technologies;
    for (int id = BuildingDefine::MinID_KeJi; id <= BuildingDefine::MaxID_KeJi; ++id)
    {
        if (const ConstructInfo* const technology = BuildingLogic::ins().getBuildingInfo(id))
        {
            technologies.push_back(technology);
        }
    }
    std::ranges::stable_partition(technologies, std::not_fn(isLocked));
    RowList& list = addConstructList(*this, TabScreen::pageTop + 8);
    for (const ConstructInfo* const technology : technologies)
    {
        list.addRow<LevelUpItemView>([technology] { return rowOf(technology); });
    }
}
