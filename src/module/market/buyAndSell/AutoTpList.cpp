#include "module/market/buyAndSell/AutoTpList.h"

#include "conf/LogicEventType.h"
#include "display/RowList.h"
#include "module/comp/Panels.h"
#include "module/market/buyAndSell/AutoTpItem.h"
#include "module/market/buyAndSell/BuyAndSellLogic.h"
#include "module/market/buyAndSell/TradePage.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

namespace
{

constexpr float left = 24;
constexpr float headTop = tradePageTop + 10;
constexpr float listTop = headTop + 50;
constexpr float ruleTop = 842;

} // namespace

void AutoTpList::initUI()
{
    View::initUI();
    addPagePanel(*this, tradePageTop);
    buildImage("comp_table_head_bg", left, headTop);
    const auto heading = [this](std::string_view id, float x, float width, TextAlign align)
    {
        buildText({.text = L(id),
                   .area = {left + x, headTop, width, 44},
                   .size = 18,
                   .color = wood::label,
                   .align = align});
    };
    heading("0105008", AutoTpItem::goodsX, AutoTpItem::goodsWidth, TextAlign::center);
    heading("0105025", AutoTpItem::timeX, AutoTpItem::timeWidth, TextAlign::left);
    sketch = &addSketch(*this, ruleTop - 6, Sketch::harbour);
    list = &addChild<RowList>(Point{528, ruleTop - listTop}, AutoTpItem::H);
    list->setPosition(left, listTop);
    emptyText = &buildText({.text = L("0105104"),
                            .area = {left, headTop + 250, 528, 50},
                            .size = 30,
                            .color = parchment::label});
    emptyText->setVisible(false);
    buildImage("comp_hr_item", left, ruleTop);
    buildButton({.picture = "comp_button_blue_247_69",
                 .caption = L("0105037"),
                 .x = (static_cast<float>(stageW) - 247) / 2,
                 .y = ruleTop + 14,
                 .name = std::string(newButton)});
}

void AutoTpList::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::MARKET_AUTO_TP_LIST, this, &AutoTpList::onTransports);
    addListener(ServerEventType::MARKET_CREATE_AUTO_TP, this, &AutoTpList::onOrder);
    addListener(ServerEventType::MARKET_CANCEL_AUTO_TP, this, &AutoTpList::onOrder);
    addListener(refusalOf(ProtocolCode::CancelAutoTraffic), this, &AutoTpList::askServer);
}

void AutoTpList::askServer()
{
    BuyAndSellLogic::ins().reqAutoTpList();
}

void AutoTpList::onOrder(const Message& reply)
{
    if (reply.isSuccess())
    {
        list->setContentPosition({});
    }
}

void AutoTpList::onTransports(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    const std::vector<Record>& transports = reply.getList("autotrafficitems");
    list->clearRows();
    for (int index = 0; const Record& transport : transports)
    {
        list->addRow<AutoTpItem>(transport, index++);
    }
    constexpr std::size_t shortList = 3;
    sketch->setVisible(transports.size() <= shortList);
    emptyText->setVisible(transports.empty());
}
