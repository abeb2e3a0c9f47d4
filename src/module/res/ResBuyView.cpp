/*
 * Stacks in a popup the state of one resource, a slider to buy it by, the items that go with it
 * and the Q-Cash balance. The slider's part is built only for a resource with a ware number, and
 * whatever reads the slider has to be reached through that part. A purchase goes out through
 * ResLogic, and its reply comes back here as a server event that resets the slider. The items and
 * the balance are redrawn on logic events of their own.
 */
#include "module/res/ResBuyView.h"

#include "conf/LogicEventType.h"
#include "core/view/TextLook.h"
#include "display/RowList.h"
#include "model/ItemInfo.h"
#include "module/comp/Panels.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/ValueBar.h"
#include "module/item/ItemLogic.h"
#include "module/map/town/TownLogic.h"
#include "module/player/QCashLogic.h"
#include "module/props/PropsItemView.h"
#include "module/res/ResItem.h"
#include "module/res/ResLogic.h"
#include "module/res/ResView.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "utils/NumUtil.h"

namespace
{

constexpr float purchaseHeight = 130;
constexpr int mostAtOnce = 200;

/// Bought one at a time, and used for the city.
class BoostItem : public PropsItemView
{
public:
    using PropsItemView::PropsItemView;

private:
    void buy() override { ItemLogic::ins().buyOneItemById(item.itemID); }

    void use() override
    {
        ItemLogic::ins().useItemById(item.itemID);
        // Sent after the use, so that the figures in the answer can already include its effect.
        TownLogic::ins().reqCityInfo();
    }
};

} // namespace

ResBuyView::ResBuyView(const ResKind& resource) : kind(resource)
{
    bgH = static_cast<float>(stageH) - 60;
    opening = {.scale = 1, .alpha = 0.3F};
    const Point middle{static_cast<float>(stageW) / 2, static_cast<float>(stageH) / 2};
    // The distance from the start of resKinds is the row, 1 for wood, so resource has to be an
    // element of that array and not a copy. Subtracting the middle turns the row's place into an
    // offset from the centre of the stage.
    closing.away = ResView::placeOfRow(&resource - resKinds.data()) - middle;
}

void ResBuyView::initUI()
{
    PopupFrameView::initUI();
    buildHead(L("0116015"));
    float y = bg->y() + headHeight;
    addChild<ResItem>(kind, ResItem::gross).setPosition(bg->x(), y);
    y += ResItem::height;
    // Coins, with ware 0, get a sketch near the bottom instead, and their items move up by the 130
    // that the purchase would have taken.
    if (kind.ware != 0)
    {
        buildPurchase(y);
        y += purchaseHeight;
    }
    else
    {
        addSketch(*this, bg->y() + bgH - 80, Sketch::mill);
    }
    buildImage("mission_hr", bg->x() + 10, y, bg->width() - 20);
    items = &addChild<RowList>(Point{bg->width(), 2 * PropsItemView::H}, PropsItemView::H);
    items->setPosition(bg->x(), y);
    // Adds to items, which therefore has to exist by now.
    fillItems();
    buildBalance();
}

void ResBuyView::buildPurchase(float y)
{
    const float left = bg->x() + 22;
    buildImage("comp_input_bg_136_44", left, y + 6);
    amountText = &buildText({.area = {left, y + 6, 136, 44}, .size = 22, .name = "text_amount"});
    buildImage("comp_qcash_coin", left + 146, y + 17).setScale(0.5F);
    totalText = &buildText({.area = {left + 168, y + 6, 170, 44}, .align = TextAlign::left});
    slider = &addChild<ValueBar>();
    slider->setPosition(left, y + 62);
    slider->setWidth(330);
    slider->setMin(1);
    slider->setMax(mostAtOnce);
    btnBuy = &buildButton({.picture = "comp_button_green_138_69",
                           .caption = L("0116016"),
                           .x = bg->x() + 368,
                           .y = y + 30,
                           .isOrder = true,
                           .name = "button_buy"});
    // Reading the rate for the first time also makes ResLogic ask for it; until it is known, the
    // total is worked out with 0.
    showTotal();
}

void ResBuyView::buildBalance()
{
    const float y = bg->y() + bgH - 70;
    balanceText = &buildText({.area = {bg->x() + 62, y, 300, 34},
                              .size = 22,
                              .color = parchment::value,
                              .align = TextAlign::left});
    buildImage("comp_qcash_coin", bg->x() + 26, y).setScale(0.8F);
    showBalance();
}

void ResBuyView::addListeners()
{
    PopupFrameView::addListeners();
    addListener(LogicEventType::ITEM_DATA, this, &ResBuyView::fillItems);
    addListener(LogicEventType::ITEM_REFRESH_BUY_USE, this, &ResBuyView::fillItems);
    addListener(LogicEventType::Q_CASH_INFO, this, &ResBuyView::showBalance);
    // Null when initUI() left out the purchase, which is why that has to run first. showTotal()
    // and onBought() use the slider without a check of their own.
    if (slider)
    {
        slider->addEventListener(UiEvent::change, this, &ResBuyView::onSlid);
        // ResLogic stores the rate from this same event, so it has to hear it before this view
        // does for the new rate to be shown.
        addListener(ServerEventType::GET_BUY_RES_ITEM_INFO, this, &ResBuyView::showTotal);
        addListener(ServerEventType::USER_BUY_RES_ITEM, this, &ResBuyView::onBought);
    }
}

void ResBuyView::fillItems()
{
    items->clearRows();
    for (const int id : kind.items)
    {
        // An id without a known item adds no row. The zeros that fill up kind.items have no other
        // check.
        if (const ItemInfo* const item = ItemLogic::ins().getItemInfo(id))
        {
            items->addRow<BoostItem>(*item);
        }
    }
}

// Only for a resource that is sold by itself, as the slider is null otherwise. A fraction is cut
// off: 12.7 counts as 12.
int ResBuyView::amount() const
{
    return static_cast<int>(slider->value());
}

void ResBuyView::showTotal()
{
    // In 64 bits, so that the product below is too: 200 at a rate of 20,000,000 make
    // 4,000,000,000, more than a 32-bit int holds.
    const std::int64_t rate = ResLogic::ins().buyItemRate();
    amountText->setText(std::to_string(amount()));
    totalText->setText(" * " + NumUtil::withCommas(rate) + " = " + NumUtil::withCommas(amount() * rate));
}

void ResBuyView::showBalance()
{
    showFact(*balanceText, L("0116019"), std::to_string(QCashLogic::ins().qcash()));
}

void ResBuyView::onSlid(Event& event)
{
    event.stop();
    showTotal();
}

void ResBuyView::onBought(const Message& reply)
{
    if (reply.isSuccess())
    {
        // Back to the smallest amount, so that another tap on the button doesn't repeat a large
        // order.
        slider->changeValue(1);
    }
}

void ResBuyView::onTriggered(Event& event)
{
    // Without the second condition, an event without a target would match the null button of a
    // resource that isn't sold.
    if (event.target == btnBuy && btnBuy)
    {
        playTapSound();
        ResLogic::ins().reqBuyResItem(kind.ware, amount());
        return;
    }
    PopupFrameView::onTriggered(event);
}
