/*
 * Lets the player choose an amount of one item and sends it as an order. showBuyItem loads the
 * item, works out the largest amount and opens the box. The slider and the entry field both lead
 * to setAmount, which limits the amount and writes it back to both, so that they agree. Buying
 * sends BUY_ITEM_MORE and removes the box at once; the close button lets the backdrop fade first.
 */
#include "module/props/BuyItemBox.h"

#include "model/ItemInfo.h"
#include "module/comp/Panels.h"
#include "module/comp/TextInput.h"
#include "module/comp/ValueBar.h"
#include "module/item/ItemLogic.h"
#include "module/player/QCashLogic.h"

#include <algorithm>
#include <cstdint>

namespace
{

constexpr float boxWidth = 528;
constexpr float boxHeight = 450;
constexpr double veilSeconds = 0.3;
constexpr float left = 24;
constexpr float pictureY = 104;

} // namespace

BuyItemBox::BuyItemBox()
{
    opening.alpha = closing.alpha = 1;
}

void BuyItemBox::initUI()
{
    View::initUI();
    backdrop = &addVeil(*this);
    backdrop->setTouchable(true);
    box = &addChild<Container>();
    // Reckoned with 500 instead of the height of 450, so the box stands 25 above the middle of the
    // stage.
    box->setPosition((static_cast<float>(stageW) - boxWidth) / 2, (static_cast<float>(stageH) - 500) / 2);
    // Only the box is named as the moved part; the backdrop is faded separately by fadeBackdropTo.
    moved = box;
    box->addChild(makeDialogPanel(boxWidth, boxHeight));
    buildTitle({.text = "Buy Info",
                .area = {0, 30, boxWidth, 44},
                .size = 26,
                .color = parchment::title,
                .parent = box});
    buildImage({.picture = "popup_hr", .x = 24, .y = 90, .width = boxWidth - 48, .parent = box});
    buildImage({.picture = "popup_hr", .x = 24, .y = 225, .width = boxWidth - 48, .parent = box});
    buildItem();
    buildAmount();
    closeBtn = &buildButton({.picture = "comp_button_close",
                             .x = boxWidth - 42,
                             .y = -20,
                             .name = "button_close",
                             .parent = box});
}

void BuyItemBox::buildItem()
{
    // Has no picture until showBuyItem sets the one of the item.
    picture = &buildImage({.x = left, .y = pictureY, .parent = box});
    buildImage({.picture = "comp_item_bg", .x = left, .y = pictureY, .parent = box});
    constexpr float textX = 144;
    nameText = &buildText({.area = {textX, pictureY, 350, 28},
                           .size = 22,
                           .color = parchment::value,
                           .align = TextAlign::topLeft,
                           .parent = box});
    noteText =
        &buildText({.area = {textX, pictureY + 34, 350, 76}, .align = TextAlign::topLeft, .parent = box});
}

void BuyItemBox::buildAmount()
{
    buildImage({.picture = "comp_input_bg_123_44", .x = left, .y = 262, .parent = box});
    amountEntry = &buildInput(
        {.size = 22, .color = parchment::text, .restrict = "0-9", .hAlign = engine::HorizontalAlign::right},
        {.area = {34, 262, 103, 44}, .name = "input_amount", .parent = box});
    slider = &box->addChild<ValueBar>();
    slider->setPosition(155, 256);
    slider->setWidth(350);

    buildImage({.picture = "comp_qcash_coin", .x = left, .y = 362, .parent = box}).setScale(0.8F);
    totalText = &buildText({.area = {62, 356, 270, 44}, .align = TextAlign::left, .parent = box});
    buyBtn = &buildButton({.picture = "comp_button_green_138_69",
                           .caption = L("0132001"),
                           .x = 366,
                           .y = 345,
                           .name = "button_buy",
                           .parent = box});
}

void BuyItemBox::addListeners()
{
    View::addListeners();
    slider->addEventListener(UiEvent::change, this, &BuyItemBox::onAmountSlid);
    amountEntry->addEventListener(UiEvent::change, this, &BuyItemBox::onAmountTyped);
}

// For an unknown id nothing is filled in or opened. The parts must be built already, since they
// are filled before show runs.
void BuyItemBox::showBuyItem(int itemID)
{
    item = ItemLogic::ins().getItemInfo(itemID);
    if (!item)
    {
        return;
    }
    // What costs nothing can be had one at a time.
    const int balance = std::max(0, QCashLogic::ins().qcash());
    // A balance of 250 at a price of 60 gives 4. A balance of 30 gives 0, and so does an unknown
    // one of -1, which qcash also requests from the server.
    max = item->price > 0 ? balance / item->price : 1;
    picture->setTexture(Picture("item" + std::to_string(itemID)));
    picture->setPosition(left + 6, pictureY + 6);
    nameText->setText(item->name);
    noteText->setText(item->note);
    slider->step = 1;
    slider->setMin(1);
    // The range is set before setAmount moves the slider, and its top stays at 1 even when max is
    // 0.
    slider->setMax(std::max(1, max));
    setAmount(1);
    show();
}

void BuyItemBox::show()
{
    PopupView::show();
    backdrop->setAlpha(0.1F);
    fadeBackdropTo(0.5F);
}

// The view is removed when the fade has ended, since onClosed does nothing.
void BuyItemBox::close()
{
    PopupView::close();
    fadeBackdropTo(0.1F).then(*this, [this] { removeFromParent(); });
}

// An earlier fade is dropped first, so that opening and closing do not pull the alpha in two
// directions.
engine::Tween& BuyItemBox::fadeBackdropTo(float alpha)
{
    auto& clock = engine::FrameClock::ins();
    clock.removeTweens(*backdrop);
    return clock.tween(*backdrop, veilSeconds).fadeTo(alpha);
}

void BuyItemBox::onAmountSlid(Event& event)
{
    event.stop();
    setAmount(static_cast<int>(slider->value()));
}

void BuyItemBox::onAmountTyped(Event& event)
{
    event.stop();
    setAmount(amountEntry->number());
}

void BuyItemBox::setAmount(int count)
{
    // clamp needs a lower bound that is not above the upper one, hence the inner max. With max at
    // 4, a typed 9 becomes 4 and a 0 becomes 1.
    amount = std::clamp(count, 1, std::max(1, max));
    amountEntry->setText(std::to_string(amount));
    slider->setValue(amount);
    // The cast comes before the product, so that it is computed in 64 bits.
    const std::int64_t total = static_cast<std::int64_t>(item->price) * amount;
    totalText->setText(std::to_string(item->price) + " * " + std::to_string(amount) + " = " +
                       std::to_string(total));
}

void BuyItemBox::onTriggered(Event& event)
{
    if (event.target == buyBtn)
    {
        sendEvent(ItemLogic::BUY_ITEM_MORE, ItemOrder{item->itemID, amount});
        removeFromParent();
    }
    else if (event.target == closeBtn)
    {
        close();
    }
}
