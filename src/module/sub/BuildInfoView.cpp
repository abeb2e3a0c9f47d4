#include "module/sub/BuildInfoView.h"

#include "conf/PlugEventType.h"
#include "config/BuildingDefine.h"
#include "core/layer/LayerType.h"
#include "display/RowList.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "module/comp/DragButton.h"
#include "module/map/town/TownLogic.h"
#include "module/sub/LevelUpItemView.h"
#include "module/sub/SubHead.h"

#include <utility>

namespace
{

LevelUpItemView::Row rowOf(const ConstructInfo& building)
{
    const bool isInTown = building.id >= BuildingDefine::MinID_Inner;
    return {.construct = building.id,
            .title = building.name,
            .text = building.info,
            .isLocked = isInTown && !areMet(TownLogic::ins().requirements(building.id))};
}

} // namespace

BuildInfoView::BuildInfoView(LotChoice lot) : choice(std::move(lot))
{
    layerType = LayerType::SUB;
}

void BuildInfoView::initUI()
{
    View::initUI();
    addChild<SubHead>("BUILDING LIST");
    RowList& list = addConstructList(*this, 130, 880);
    for (const int id : choice.ArrD)
    {
        if (const ConstructInfo* const building = BuildingLogic::ins().getBuildingInfo(id))
        {
            list.addRow<LevelUpItemView>([building] { return rowOf(*building); });
        }
    }
}

void BuildInfoView::onTriggered(Event& event)
{
    if (const auto* const row = dynamic_cast<const DragButton*>(event.target))
    {
        playTapSound();
        const int building = std::any_cast<int>(row->data);
        const int lot = choice.PosID;
        removeFromParent();
        sendEvent(PlugEventType::OPEN_SUB_INFOMATION_BOX_1, LotChoice{{}, building, lot, false});
    }
}
