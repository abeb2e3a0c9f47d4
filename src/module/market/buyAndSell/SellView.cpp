#include "module/market/buyAndSell/SellView.h"

#include "core/view/TextLook.h"
#include "module/market/buyAndSell/BuyAndSellLogic.h"
#include "module/market/buyAndSell/GoodsChoice.h"
#include "module/market/buyAndSell/NumberChoice.h"
#include "module/market/buyAndSell/TradePage.h"
#include "module/msgBox/MsgBox.h"
#include "utils/NumUtil.h"

#include <sstream>

namespace
{

constexpr float left = 48;
constexpr float right = 300;
constexpr float top = tradePageTop;

std::string inCoins(int hundredths)
{
    std::ostringstream text;
    text << hundredths / 100.0;
    return text.str();
}

} // namespace

std::int64_t SellView::totalPrice(int amount, int price)
{
    constexpr int hundredths = 100;
    return (std::int64_t(amount) * price + hundredths - 1) / hundredths;
}

void SellView::initUI()
{
    TradeForm::initUI();
    limitText =
        &buildText({.area = {left, top + 16, 480, 32}, .color = parchment::value, .align = TextAlign::left});
    stockText =
        &buildText({.area = {left, top + 48, 480, 32}, .color = parchment::value, .align = TextAlign::left});
    buildImage("comp_hr_item", 24, top + 88);
    buildBox("0105015", left, top + 98)
        .setText(inCoins(MarketLimits::leastPrice) + " ~ " + inCoins(MarketLimits::mostPrice));
    totalText = &buildBox("0105016", right, top + 98);
    goods = &addChild<GoodsChoice>(&MarketLimits::goodsInOffer);
    goods->setPosition(left, top + 184);
    buildCaption("0105019", left, top + 356);
    price = &addChild<NumberChoice>(NumberChoice::Range{.least = MarketLimits::leastPrice,
                                                        .most = MarketLimits::mostPrice,
                                                        .unitsInWhole = 100,
                                                        .name = "input_price"});
    price->setPosition(left, top + 384);
    buildBox("0105020", left, top + 442).setText(L("0105022"));
    buildSubmitButton("OK", "button_post");
    addEventListener(UiEvent::change, this, &SellView::refresh);
    refresh();
}

TextField& SellView::buildBox(std::string_view captionId, float x, float y)
{
    buildCaption(captionId, x, y);
    buildImage("comp_input_bg_148_44", x, y + 28);
    return buildText({.area = {x, y + 28, 148, 44}, .color = parchment::value});
}

void SellView::refresh()
{
    showFact(*limitText, L("0105013"), NumUtil::withCommas(goods->most()));
    showFact(*stockText, L("0105014"), NumUtil::withCommas(goods->stock()));
    totalText->setText(NumUtil::withCommas(totalPrice(goods->amount(), price->value())));
}

void SellView::submit()
{
    if (goods->amount() <= 0)
    {
        MsgBox::ins().showMsg(L("0105021"));
        return;
    }
    const std::int64_t total = totalPrice(goods->amount(), price->value());
    BuyAndSellLogic::ins().reqCreateDeal(goods->resource(), goods->amount(), static_cast<int>(total));
}
