#include "module/furnace/FurnaceView.h"

#include "module/furnace/FurnaceDetailsView.h"
#include "module/furnace/FurnaceRulesView.h"

FurnaceView::FurnaceView()
{
    title = L("0153014");
    tabs = {{L("0153015"), "tab_details"}, {L("0153016"), "tab_rules"}};
    keepsPages = true;
}

std::shared_ptr<View> FurnaceView::makePage(int tab)
{
    if (tab == 0)
    {
        return engine::make<FurnaceDetailsView>();
    }
    return engine::make<FurnaceRulesView>();
}
