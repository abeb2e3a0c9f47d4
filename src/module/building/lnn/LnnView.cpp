#include "module/building/lnn/LnnView.h"

#include "config/BuildingDefine.h"
#include "module/building/lnn/RecruitView.h"
#include "module/sub/InformationBox.h"

LnnView::LnnView(bool isTask) : isGuided(isTask)
{
    title = L("0107003");
    tabs = {{L("0107001"), "tab_details"}, {L("0107002"), "tab_heroes"}};
}

std::shared_ptr<View> LnnView::makePage(int tab)
{
    if (tab == 0)
    {
        return engine::make<InformationBox>(BuildingDefine::Inn, 0, isGuided, pageTop);
    }
    return engine::make<RecruitView>();
}
