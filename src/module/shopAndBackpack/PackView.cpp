#include "module/shopAndBackpack/PackView.h"

#include "module/shopAndBackpack/ShopView.h"
#include "module/shopAndBackpack/StorageView.h"

PackView::PackView()
{
    title = L("0111001");
    tabs = {{L("0111002"), "tab_shop"}, {L("0111003"), "tab_storage"}};
}

std::shared_ptr<View> PackView::makePage(int tab)
{
    if (tab == 0)
    {
        return engine::make<ShopView>();
    }
    return engine::make<StorageView>();
}
