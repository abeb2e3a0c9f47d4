#include "module/hero/HeroView.h"

#include "module/equipment/EquipmentInfo.h"
#include "module/hero/HeroInfo.h"

HeroView::HeroView()
{
    title = L("0110003");
    tabs = {{L("0110001"), "tab_hero"}, {L("0110002"), "tab_equipment"}};
}

std::shared_ptr<View> HeroView::makePage(int tab)
{
    if (tab == 0)
    {
        return engine::make<HeroInfo>(pageTop);
    }
    return engine::make<EquipmentInfo>(pageTop);
}
