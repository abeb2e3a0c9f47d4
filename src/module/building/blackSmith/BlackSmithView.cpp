#include "module/building/blackSmith/BlackSmithView.h"

#include "config/BuildingDefine.h"
#include "module/building/blackSmith/BlackSmithLogic.h"
#include "module/building/blackSmith/EquipmentView.h"
#include "module/sub/InformationBox.h"

BlackSmithView::BlackSmithView(bool isTask) : isGuided(isTask)
{
    title = L("0106003");
    tabs = {{L("0106001"), "tab_information"}, {L("0106002"), "tab_workshop"}};
    firstTab = BlackSmithLogic::ins().num;
}

std::shared_ptr<View> BlackSmithView::makePage(int tab)
{
    if (tab == BlackSmithLogic::information)
    {
        return engine::make<InformationBox>(BuildingDefine::Workshop, 0, isGuided, pageTop);
    }
    return engine::make<EquipmentView>();
}
