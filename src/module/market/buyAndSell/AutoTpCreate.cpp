#include "module/market/buyAndSell/AutoTpCreate.h"

#include "engine/platform/WallClock.h"
#include "module/comp/DropDown.h"
#include "module/market/buyAndSell/BuyAndSellLogic.h"
#include "module/market/buyAndSell/GoodsChoice.h"
#include "module/market/buyAndSell/NumberChoice.h"
#include "module/market/buyAndSell/TradePage.h"
#include "module/msgBox/MsgBox.h"
#include "module/player/PlayerInfoLogic.h"

namespace
{

constexpr float left = 48;
constexpr float top = tradePageTop;
constexpr float daysTop = top + 348;
constexpr float timeTop = daysTop + 86;

} // namespace

std::int64_t AutoTpCreate::nextDeparture(std::int64_t now, int hour, int minute)
{
    constexpr std::int64_t day = 24 * 3600;
    const std::int64_t today = now - now % day + hour * 3600 + minute * 60 + now % 60;
    const bool isOver = now % day / 60 >= hour * 60 + minute;
    return isOver ? today + day : today;
}

void AutoTpCreate::initUI()
{
    TradeForm::initUI();
    cities = PlayerInfoLogic::ins().playerInfo.cityArr;
    buildButton({.picture = "comp_button_back", .x = 30, .y = top + 6, .name = std::string(backButton)});
    from = &buildCityField("0105026", left);
    to = &buildCityField("0105027", 294);
    from->setName("choose_from");
    to->setName("choose_to");
    goods = &addChild<GoodsChoice>(&MarketLimits::goodsInTransport);
    goods->setPosition(left, top + 172);
    buildCaption("0105028", left, daysTop);
    days = &addChild<NumberChoice>(NumberChoice::Range{.least = 1, .most = 7, .name = "input_days"});
    days->setPosition(left, daysTop + 28);
    buildCaption("0105029", left, timeTop);
    hour = &buildTimeField(24, "h", left);
    minute = &buildTimeField(60, "m", left + 140);
    hour->setSelectIndex(12);
    minute->setSelectIndex(10);
    buildSubmitButton(L("0105030"), "button_create_transport");
}

DropDown& AutoTpCreate::buildCityField(std::string_view captionId, float x)
{
    buildCaption(captionId, x, top + 80);
    std::vector<std::string> names{L("0105031")};
    for (const SimpleCity& city : cities)
    {
        names.push_back(city.name);
    }
    auto& field = addChild<DropDown>(std::move(names), 234.F);
    field.setPosition(x, top + 108);
    return field;
}

DropDown& AutoTpCreate::buildTimeField(int count, std::string_view unit, float x)
{
    std::vector<std::string> choices;
    for (int number = 0; number < count; ++number)
    {
        choices.push_back(std::to_string(number) + std::string(unit));
    }
    auto& field = addChild<DropDown>(std::move(choices), 130.F);
    field.setPosition(x, timeTop + 28);
    return field;
}

const char* AutoTpCreate::findMistake() const
{
    return from->selectIndex() == 0                   ? "0105032"
           : to->selectIndex() == 0                   ? "0105033"
           : from->selectIndex() == to->selectIndex() ? "0105034"
           : goods->amount() <= 0                     ? "0105035"
                                                      : nullptr;
}

void AutoTpCreate::submit()
{
    if (const char* const mistake = findMistake())
    {
        MsgBox::ins().showMsg(L(mistake));
        return;
    }
    const auto cityOf = [this](const DropDown& field) // The first entry is no city.
    { return cities.at(static_cast<std::size_t>(field.selectIndex() - 1)).id; };
    const std::int64_t departure =
        nextDeparture(engine::wallClockMilliseconds() / 1000, hour->selectIndex(), minute->selectIndex());
    BuyAndSellLogic::ins().reqCreateAutoTp(cityOf(*from), cityOf(*to), goods->resource(), goods->amount(),
                                           days->value(), static_cast<int>(departure));
}
