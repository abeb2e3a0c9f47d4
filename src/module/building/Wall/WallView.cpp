#include "module/building/Wall/WallView.h"

#include "config/BuildingDefine.h"
#include "module/building/CoolDownView.h"
#include "module/building/Wall/RecruitFort.h"
#include "module/sub/InformationBox.h"

WallView::WallView(bool isTask) : isGuided(isTask)
{
    title = L("0103004");
    tabs = {{L("0103001"), "tab_details"}, {L("0103002"), "tab_recruits"}, {L("0102003"), "tab_cool_down"}};
}

std::shared_ptr<View> WallView::makePage(int tab)
{
    switch (tab)
    {
    case 0:
        return engine::make<InformationBox>(BuildingDefine::Wall, 0, isGuided, pageTop);
    case 1:
        return engine::make<RecruitFort>();
    default:
        return engine::make<CoolDownView>(CoolDownView::wall());
    }
}
