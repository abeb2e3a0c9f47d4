#include "module/market/buyAndSell/AutoTpItem.h"

#include "core/view/TextLook.h"
#include "module/comp/DragButton.h"
#include "module/market/buyAndSell/BuyAndSellLogic.h"
#include "module/market/buyAndSell/MarketResource.h"
#include "module/player/PlayerInfoLogic.h"
#include "utils/NumUtil.h"
#include "utils/Tool.h"

#include <algorithm>

namespace
{

constexpr float rowWidth = 528;
constexpr float rowHeight = AutoTpItem::H - 4; ///< Above its rule.

} // namespace

void AutoTpItem::initUI()
{
    View::initUI();
    ground = &buildDragButton(
        {.up = Texture::fromColor(rowWidth, rowHeight, 0), .name = "transport_" + std::to_string(index)});
    buildImage("comp_hr_item", 0, rowHeight);
    if (const std::string_view picture = marketPicture(transport.getInt("iResourId")); !picture.empty())
    {
        buildImage(picture, goodsX, 18);
    }
    buildText({.text = NumUtil::withCommas(transport.getInt("iAmount")),
               .area = {goodsX, 0, goodsWidth, rowHeight},
               .color = parchment::value,
               .align = TextAlign::right});
    buildText({.text = NumUtil::second2Date(static_cast<std::uint32_t>(transport.getInt("time"))),
               .area = {timeX, 0, timeWidth, rowHeight},
               .align = TextAlign::left});
    cancelBtn = &buildDragButton({.picture = "comp_button_blue_135_69",
                                  .caption = L("0105036"),
                                  .x = rowWidth - 135 - 24,
                                  .y = 4,
                                  .size = 20,
                                  .isOrder = true,
                                  .name = "cancel_" + std::to_string(index)});
    buildCover();
}

void AutoTpItem::buildCover()
{
    cover = &buildDragButton(
        {.up = Texture::fromColor(rowWidth, rowHeight, 0), .name = "cover_" + std::to_string(index)});
    buildImage({.picture = "market_autotp_item_cover",
                .x = 6,
                .width = rowWidth - 12,
                .height = rowHeight,
                .parent = cover});
    float y = 6;
    for (const auto& [caption, field] : {std::pair("0105105", "fromcity"), std::pair("0105106", "tocity")})
    {
        showFact(buildText({.area = {24, y, rowWidth - 48, 32},
                            .color = wood::value,
                            .align = TextAlign::left,
                            .isOneLine = true,
                            .parent = cover}),
                 L(caption), describeCity(transport.getInt(field)));
        y += 32;
    }
    cover->setVisible(false);
}

/// It may have been given up since the transport was planned.
std::string AutoTpItem::describeCity(int id)
{
    const auto& cities = PlayerInfoLogic::ins().playerInfo.cityArr;
    const auto city = std::ranges::find(cities, id, &SimpleCity::id);
    return city == cities.end() ? "Error" : city->name + Tool::ins().gridId2String(city->grid);
}

void AutoTpItem::onTriggered(Event& event)
{
    event.stop();
    if (event.target == cancelBtn)
    {
        playTapSound();
        BuyAndSellLogic::ins().reqCancelAutoTp(index, transport.getText("orderid"));
    }
    else
    {
        cover->setVisible(event.target == ground);
    }
}
