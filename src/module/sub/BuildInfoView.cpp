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
            const bool isInTown = id >= BuildingDefine::MinID_Inner;
            list.addRow<LevelUpItemView>(
                LevelUpItemView::Row{.construct = id,
                                     .title = building->name,
                                     .text = building->info,
                                     .isLocked = isInTown && !areMet(TownLogic::ins().requirements(id))});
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
