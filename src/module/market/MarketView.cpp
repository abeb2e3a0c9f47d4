#include "module/market/MarketView.h"

#include "config/BuildingDefine.h"
#include "module/market/buyAndSell/BuyAndSellView.h"
#include "module/sub/InformationBox.h"

MarketView::MarketView(bool isTask) : isGuided(isTask)
{
    title = L("0105003");
    tabs = {{L("0105001"), "tab_details"}, {L("0105002"), "tab_trade"}};
}

std::shared_ptr<View> MarketView::makePage(int tab)
{
    if (tab == 0)
    {
        return engine::make<InformationBox>(BuildingDefine::Marketplace, 0, isGuided, pageTop);
    }
    return engine::make<BuyAndSellView>();
}
