#include "module/home/HomePlug.h"

#include "conf/PlugEventType.h"
#include "module/home/HomeView.h"
#include "module/map/town/TownLogic.h"

void HomePlug::listen()
{
    addListener(PlugEventType::OPEN_HOME, this, &HomePlug::onOpenHome);
}

void HomePlug::onOpenHome()
{
    if (!view)
    {
        view = engine::make<HomeView>();
    }
    TownLogic::ins().reqGrownStocks();
    view->show();
}
