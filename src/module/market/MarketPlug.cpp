#include "module/market/MarketPlug.h"

#include "conf/PlugEventType.h"
#include "module/building/OpenedByQuest.h"
#include "module/market/MarketView.h"

void MarketPlug::listen()
{
    addListener(PlugEventType::OPEN_MARKET, this, &MarketPlug::onOpen);
}

void MarketPlug::onOpen(engine::Event& event)
{
    iszy = event.get<double>() == openedByQuest;
    engine::make<MarketView>(iszy)->show();
}
