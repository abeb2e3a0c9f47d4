/*
 * Lets the player choose a resource of the market and an amount of it. The selected index leads
 * both to the market's code and to the city's stock, and the smaller of stock and marketplace
 * limit bounds the number. Choosing another resource renews that bound.
 */
#include "module/market/buyAndSell/GoodsChoice.h"

#include "config/BuildingDefine.h"
#include "core/view/TouchBlocker.h"
#include "module/building/BuildingLogic.h"
#include "module/comp/SelectGroup.h"
#include "module/map/town/TownLogic.h"
#include "module/market/buyAndSell/MarketResource.h"
#include "module/market/buyAndSell/NumberChoice.h"

#include <algorithm>

namespace
{

/// By the order of the resources.
constexpr std::array stocks{&CityInfo::food, &CityInfo::wood, &CityInfo::iron, &CityInfo::stone};

} // namespace

void GoodsChoice::initUI()
{
    View::initUI();
    buildText({.text = L("0105017"),
               .area = {0, 0, 300, 30},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::left});
    // Has to come before the number: most() reads the selected index, and resources is null until
    // then.
    buildResources();
    buildText({.text = L("0105018"),
               .area = {0, 86, 300, 30},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::left});
    // Starts with the default range of 0 to 1, until setMost puts in the real bound.
    number = &addChild<NumberChoice>(NumberChoice::Range{.step = 100, .name = "input_amount"});
    number->setY(114);
    number->setMost(most());
}

void GoodsChoice::buildResources()
{
    constexpr float distance = 120;
    SelectGroup::Tabs choices;
    for (const MarketResource& resource : marketResources)
    {
        // The buttons made so far give the place of the next: 0, 120, 240 and 360.
        SelectButton& choice = buildSelectButton({.up = "comp_button_radio_up",
                                                  .down = "comp_button_radio_green_down",
                                                  .x = static_cast<float>(choices.size()) * distance,
                                                  .y = 36,
                                                  .name = "resource_" + std::to_string(resource.code)});
        buildImage({.picture = resource.picture, .x = 44, .y = -2, .parent = &choice});
        choice.addChild<TouchBlocker>(88.F, 44.F).setY(-4); // Fingers are larger than the mark.
        choices.emplace_back(choice);
    }
    resources = &addChild<SelectGroup>(choices);
    // Silent and ahead of the listener, because onResourceChosen uses number, which is still null
    // here.
    resources->setIndex(0, Announce::no);
    resources->addEventListener(UiEvent::change, this, &GoodsChoice::onResourceChosen);
}

void GoodsChoice::onResourceChosen(Event& event)
{
    event.stop();
    number->setMost(most()); // Tells the form.
}

int GoodsChoice::resource() const
{
    // Index and code differ: index 2 is iron, with code 4.
    return marketResources.at(static_cast<std::size_t>(resources->selectIndex())).code;
}

int GoodsChoice::amount() const
{
    return number->value();
}

int GoodsChoice::stock() const
{
    const CityInfo* const city = TownLogic::ins().cityInfo();
    // The index also picks the member of CityInfo, so stocks must keep the order of
    // marketResources. Without a city the stock is 0.
    return city ? city->*stocks.at(static_cast<std::size_t>(resources->selectIndex())) : 0;
}

int GoodsChoice::most() const
{
    const MarketLimits limits(BuildingLogic::ins().getBuildRank(BuildingDefine::Marketplace));
    // A limit of 5000 and a stock of 1200 give 1200; a negative result becomes 0.
    return std::max(0, std::min(limits.*limit, stock()));
}
