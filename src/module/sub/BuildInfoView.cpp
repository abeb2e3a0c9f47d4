#include "module/sub/BuildInfoView.h"

#include "conf/PlugEventType.h"
#include "core/layer/LayerType.h"
#include "display/RowList.h"
#include "module/building/BuildingLogic.h"
#include "module/comp/DragButton.h"
#include "module/comp/Panels.h"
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
    constexpr Rect area{38, 130, 500, 750};
    auto& list = addChild<RowList>(Point{area.width, area.height}, LevelUpItemView::rowHeight);
    list.setPosition(area.x, area.y);
    addListEnd(*this, area.bottom() - 3);
    for (const int id : choice.ArrD)
    {
        if (BuildingLogic::ins().getBuildingInfo(id))
        {
            list.addRow<LevelUpItemView>(LevelUpItemView::building, id);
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
