#include "module/shopAndBackpack/ShopView.h"

#include "conf/LogicEventType.h"
#include "model/ItemInfo.h"
#include "module/comp/DragButton.h"
#include "module/item/ItemLogic.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/pay/PayView.h"
#include "module/player/QCashLogic.h"
#include "utils/NumUtil.h"

namespace
{

/// What each tab offers.
constexpr std::array lists{&ItemLogic::hotShopArr, &ItemLogic::spreedArr, &ItemLogic::produceArr,
                           &ItemLogic::cherArr, &ItemLogic::otherArr};

} // namespace

ShopView::ShopView()
{
    captionIds = {"0111006", "0111007", "0111008", "0111009", "0111010"};
    secondsBeforeRows = 0.2;
}

void ShopView::addListeners()
{
    GoodsView::addListeners();
    addListener(LogicEventType::ITEM_DATA, this, &ShopView::refresh);
}

std::size_t ShopView::countEntries(std::size_t tab) const
{
    return (ItemLogic::ins().*lists[tab]).size();
}

PackEntry ShopView::describe(std::size_t tab, std::size_t index) const
{
    const ItemInfo& item = *(ItemLogic::ins().*lists[tab])[index];
    return {.id = item.itemID,
            .picture = "item" + std::to_string(item.itemID),
            .name = item.name,
            .line = L("0111016") + NumUtil::withCommas(item.count),
            .description = item.note,
            .action = PackEntry::buy,
            .price = item.price};
}

void ShopView::onTriggered(Event& event)
{
    const auto* const button = dynamic_cast<DragButton*>(event.target);
    const int* const id = button ? std::any_cast<int>(&button->data) : nullptr;
    const ItemInfo* const item = id ? ItemLogic::ins().getUserItemById(*id) : nullptr;
    if (!item)
    {
        return;
    }
    playTapSound();
    if (QCashLogic::ins().qcash() < item->price)
    {
        confirm(L("0100031"), [] { engine::make<PayView>()->show(); });
        return;
    }
    ItemLogic::ins().buyOneItemById(item->itemID);
}
