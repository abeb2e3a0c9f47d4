#include "module/market/buyAndSell/SellView.h"

#include "module/comp/Panels.h"
#include "module/market/buyAndSell/BuyAndSellLogic.h"
#include "module/market/buyAndSell/BuyAndSellView.h"
#include "module/market/buyAndSell/GoodsChoice.h"
#include "module/market/buyAndSell/NumberChoice.h"
#include "module/msgBox/MsgBox.h"

namespace
{

constexpr float left = 48;
constexpr float right = 300;
constexpr float top = BuyAndSellView::pageTop;

// In hundredths of a coin.
constexpr int MIN_UNIT_PRICE = 5;
constexpr int MAX_UNIT_PRICE = 20;

} // namespace

std::int64_t SellView::totalPrice(int amount, int price)
{
    constexpr int hundredths = 100;
    return (std::int64_t(amount) * price + hundredths - 1) / hundredths;
}

void SellView::initUI()
{
    View::initUI();
    addPagePanel(*this, top);
    limitText = &buildText({.area = {left, top + 16, 480, 32}, .align = TextAlign::left});
    stockText = &buildText({.area = {left, top + 48, 480, 32}, .align = TextAlign::left});
    buildImage("comp_hr_item", 24, top + 88);
    buildBox("0105015", left, top + 98).setText("0.05 ~ 0.2");
    totalText = &buildBox("0105016", right, top + 98);
    goods = &addChild<GoodsChoice>(&MarketLimits::goodsInOffer);
    goods->setPosition(left, top + 184);
    buildCaption("0105019", left, top + 356);
    price = &addChild<NumberChoice>(NumberChoice::Range{
        .least = MIN_UNIT_PRICE, .most = MAX_UNIT_PRICE, .unitsInWhole = 100, .name = "input_price"});
    price->setPosition(left, top + 384);
    buildBox("0105020", left, top + 442).setText(L("0105022"));
    buildImage("comp_hr_item", 24, 842);
    okBtn = &buildButton({.picture = "comp_button_blue_247_69",
                          .caption = "OK",
                          .x = (static_cast<float>(stageW) - 247) / 2,
                          .y = 856,
                          .name = "button_post"});
    addEventListener(UiEvent::change, this, &SellView::refresh);
    refresh();
}

void SellView::buildCaption(std::string_view textId, float x, float y)
{
    buildText({.text = L(textId),
               .area = {x, y, 230, 30},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::left});
}

TextField& SellView::buildBox(std::string_view captionId, float x, float y)
{
    buildCaption(captionId, x, y);
    buildImage("comp_input_bg_148_44", x, y + 28);
    return buildText({.area = {x, y + 28, 148, 44}, .color = parchment::value});
}

void SellView::refresh()
{
    limitText->setText(L("0105013") + std::to_string(goods->most()));
    stockText->setText(L("0105014") + std::to_string(goods->stock()));
    totalText->setText(std::to_string(totalPrice(goods->amount(), price->value())));
}

void SellView::onTriggered(Event& event)
{
    if (event.target == okBtn)
    {
        event.stop();
        playTapSound();
        post();
    }
}

void SellView::post()
{
    if (goods->amount() <= 0)
    {
        MsgBox::ins().showMsg(L("0105021"));
        return;
    }
    const std::int64_t total = totalPrice(goods->amount(), price->value());
    BuyAndSellLogic::ins().reqCreateDeal(goods->resource(), goods->amount(), static_cast<int>(total));
}
