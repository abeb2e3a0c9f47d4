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

void RerdanaView::initUI()
{
    View::initUI();
    std::vector<LevelUpItemView::Row> rows;
    for (int id = BuildingDefine::MinID_KeJi; id <= BuildingDefine::MaxID_KeJi; ++id)
    {
        if (const ConstructInfo* const technology = BuildingLogic::ins().getBuildingInfo(id))
        {
            rows.push_back({.construct = id,
                            .title = technology->name + " LV" + std::to_string(technology->rank),
                            .text = TechnologyInfView::textOf(*technology),
                            .isLocked = !areMet(TownLogic::ins().requirements(id))});
        }
    }
    std::ranges::stable_partition(rows, [](const LevelUpItemView::Row& row) { return !row.isLocked; });
    RowList& list = addConstructList(*this, TabScreen::pageTop + 8);
    for (const LevelUpItemView::Row& row : rows)
    {
        list.addRow<LevelUpItemView>(row);
    }
}
