#include "module/building/barracks/BarracksView.h"

#include "config/BuildingDefine.h"
#include "module/building/CoolDownView.h"
#include "module/building/barracks/BarracksRecruit.h"
#include "module/sub/InformationBox.h"

BarracksView::BarracksView(int openTab, bool isTask) : isGuided(isTask)
{
    title = L("0102004");
    tabs = {{L("0102001"), "tab_details"}, {L("0102002"), "tab_recruits"}, {L("0102003"), "tab_cool_down"}};
    firstTab = openTab;
}

std::shared_ptr<View> BarracksView::makePage(int tab)
{
    switch (tab)
    {
    case details:
        return engine::make<InformationBox>(BuildingDefine::Barracks, 0, isGuided, pageTop);
    case recruits:
        return engine::make<BarracksRecruit>();
    default:
        return engine::make<CoolDownView>(CoolDownView::barracks());
    }
}
