#include "module/building/blackSmith/TradeEquipmentView.h"

#include "conf/LogicEventType.h"
#include "config/BuildingDefine.h"
#include "config/WorkshopConfig.h"
#include "module/building/BuildingLogic.h"
#include "module/building/blackSmith/BuyAndSellTipsView.h"
#include "module/comp/Panels.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/equipment/PiecePlaces.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "utils/NumUtil.h"

namespace
{

constexpr float pitch = 105;
constexpr float shopY = 226;
constexpr float ownY = 622;
constexpr float headHeight = 40;

} // namespace

void TradeEquipmentView::initUI()
{
    SmithPanel::initUI();
    addPagePanel(*this, top);
    shop = buildMarket("0106027", shopY, 3, "shop");
    shop.grid->addEventListener(UiEvent::change, this, &TradeEquipmentView::onWareTapped);
    shop.grid->fill(wares());
    own = buildMarket("0106028", ownY, 2, "own");
    own.grid->addEventListener(UiEvent::change, this, &TradeEquipmentView::onPieceTapped);
    constexpr std::size_t fewest = 4; // To turn pages, even if there are none.
    const auto& pieces = EquipmentLogic::ins().noWear;
    own.grid->fill(placesOf(pieces), pieces.size() >= fewest);
    showPages();
}

TradeEquipmentView::Market TradeEquipmentView::buildMarket(std::string_view titleId, float y, int rows,
                                                           const std::string& name)
{
    buildTitle({.text = L(titleId),
                .area = {left, y, contentWidth, headHeight},
                .size = 24,
                .color = parchment::title});
    TextField& pageText = buildText({.area = {left, y, contentWidth, headHeight},
                                     .color = parchment::label,
                                     .align = TextAlign::right,
                                     .name = "page_" + name});
    auto& grid = addChild<PlaceRow>(PlaceRow::Shape{.rows = rows, .pitch = pitch, .dimsTouched = true});
    grid.setY(y + headHeight + 4);
    grid.setName("grid_" + name);
    grid.addEventListener(PlaceRow::TURNED, this, &TradeEquipmentView::showPages);
    return {&grid, &pageText};
}

void TradeEquipmentView::showPages()
{
    for (const Market& market : {shop, own})
    {
        if (market.pageText)
        {
            market.pageText->setText(NumUtil::outOf(market.grid->page() + 1, market.grid->pageCount()));
        }
    }
}

std::vector<Place> TradeEquipmentView::wares() const
{
    const int level = BuildingLogic::ins().getBuildRank(BuildingDefine::Workshop);
    std::vector<Place> places;
    for (const EquipmentVO* const ware : EquipmentLogic::ins().shopArr)
    {
        places.push_back(
            {.picture = "trea_" + std::to_string(ware->photoid),
             .name = "ware_" + std::to_string(ware->configid),
             .cover = WorkshopConfig::isLocked(ware->needrank, level) ? "comp_item_bg_lock" : ""});
    }
    return places;
}

void TradeEquipmentView::addListeners()
{
    SmithPanel::addListeners();
    addListener(ServerEventType::BUYSELLWEAPON, this, &TradeEquipmentView::onTraded);
    addListener(EquipmentLogic::EQUIPMENT_INFO_BACK, this, &TradeEquipmentView::onEquipment);
    addListener(LogicEventType::CITY_INFO, this, &TradeEquipmentView::onEquipment);
}

void TradeEquipmentView::onWareTapped(int index)
{
    engine::make<BuyAndSellTipsView>(*EquipmentLogic::ins().shopArr[index])->show();
}

void TradeEquipmentView::onPieceTapped(int index)
{
    engine::make<BuyAndSellTipsView>(*EquipmentLogic::ins().noWear[index])->show();
}

void TradeEquipmentView::onTraded(const Message& reply)
{
    if (reply.isSuccess())
    {
        own.grid->startOver();
        askStores();
    }
}

/// The shop's locks may have opened, too.
void TradeEquipmentView::onEquipment()
{
    shop.grid->update(wares());
    own.grid->update(placesOf(EquipmentLogic::ins().noWear));
    showPages();
}

void TradeEquipmentView::askStores()
{
    EquipmentLogic::ins().reqEquipmentInfo();
}
