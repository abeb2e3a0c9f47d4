#include "module/props/BuyItemBox.h"

#include "model/ItemInfo.h"
#include "module/comp/Panels.h"
#include "module/comp/TextInput.h"
#include "module/comp/ValueBar.h"
#include "module/item/ItemLogic.h"
#include "module/player/QCashLogic.h"

#include <algorithm>
#include <charconv>
#include <cstdint>

namespace
{

constexpr engine::Color textColor = 0x5E3E23;
constexpr float boxWidth = 528;
constexpr float boxHeight = 450;
constexpr double veilSeconds = 0.3;
constexpr float left = 24;
constexpr float pictureY = 104;

/// What was typed; 0 for nothing, and the largest number for more than a number can hold.
int wholeNumber(const std::string& text)
{
    int number = 0;
    const auto result = std::from_chars(text.data(), text.data() + text.size(), number);
    return result.ec == std::errc::result_out_of_range ? INT32_MAX : number;
}

} // namespace

BuyItemBox::BuyItemBox()
{
    opening.alpha = closing.alpha = 1;
}

void BuyItemBox::initUI()
{
    View::initUI();
    backdrop = &buildImage("msgTips_bg", 0, -10, static_cast<float>(stageW), static_cast<float>(stageH) + 10);
    backdrop->setTouchable(true);
    box = &addChild<Container>();
    box->setPosition((static_cast<float>(stageW) - boxWidth) / 2, (static_cast<float>(stageH) - 500) / 2);
    moved = box;
    box->addChild(makeDialogPanel(boxWidth, boxHeight));
    buildTitle("Buy Info", {0, 30, boxWidth, 44}, 26, textColor, box);
    buildImage("popup_hr", 24, 90, boxWidth - 48, -1, box);
    buildImage("popup_hr", 24, 225, boxWidth - 48, -1, box);
    buildItem();
    buildAmount();
    closeBtn =
        &buildButton("comp_button_close_up", "comp_button_close_down", "", boxWidth - 42, -20, 18, 0, box);
    closeBtn->setName("button_close");
}

void BuyItemBox::buildItem()
{
    picture = &buildImage(nullptr, left, pictureY, -1, -1, box);
    buildImage("comp_item_bg", left, pictureY, -1, -1, box);
    constexpr float textX = 144;
    nameText = &buildText("", {textX, pictureY, 350, 28}, 20, textColor, TextAlign::topLeft, box);
    noteText = &buildText("", {textX, pictureY + 32, 350, 78}, 20, textColor, TextAlign::topLeft, box);
    noteText->setShrinkToFit(true);
}

void BuyItemBox::buildAmount()
{
    buildImage("comp_input_bg_123_44", left, 262, -1, -1, box);
    amountEntry = &buildInput(
        {.size = 22, .color = textColor, .restrict = "0-9", .hAlign = engine::HorizontalAlign::right},
        {34, 262, 103, 44});
    amountEntry->setName("input_amount");
    box->addChild(amountEntry->shared_from_this());
    slider = &box->addChild<ValueBar>();
    slider->setPosition(155, 256);
    slider->setWidth(350);

    Image& coin = buildImage("comp_qcash_coin", left, 362, -1, -1, box);
    coin.setScale(0.8F);
    totalText = &buildText("", {62, 356, 270, 44}, 20, textColor, TextAlign::center, box);
    totalText->setAlign(engine::HorizontalAlign::left, engine::VerticalAlign::center);
    buyBtn = &buildButton("comp_button_green_138_69_up", "comp_button_green_138_69_down", L("0132001"), 366,
                          345, 22, engine::white, box);
    buyBtn->setName("button_buy");
}

void BuyItemBox::addListeners()
{
    View::addListeners();
    slider->addEventListener(UiEvent::change, this, &BuyItemBox::onAmountSlid);
    amountEntry->addEventListener(UiEvent::change, this, &BuyItemBox::onAmountTyped);
}

void BuyItemBox::showBuyItem(int itemID)
{
    item = ItemLogic::ins().getItemInfo(itemID);
    if (!item)
    {
        return;
    }
    // What costs nothing can be had one at a time.
    const int balance = std::max(0, QCashLogic::ins().qcash());
    max = item->price > 0 ? balance / item->price : 1;
    picture->setTexture(Picture("item" + std::to_string(itemID)));
    picture->setPosition(left + 6, pictureY + 6);
    nameText->setText(item->name);
    noteText->setText(item->note);
    slider->step = 1;
    slider->setMin(1);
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

void BuyItemBox::close()
{
    PopupView::close();
    fadeBackdropTo(0.1F).then(*this, [this] { removeFromParent(); });
}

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
    setAmount(wholeNumber(amountEntry->text()));
}

void BuyItemBox::setAmount(int count)
{
    amount = std::clamp(count, 1, std::max(1, max));
    amountEntry->setText(std::to_string(amount));
    slider->setValue(amount);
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
