#include "module/home/HomePlug.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/home/HomeView.h"
#include "module/map/town/TownLogic.h"

void HomePlug::listen()
{
    addListener(PlugEventType::OPEN_HOME, this, &HomePlug::onOpenHome);
    addListener(LogicEventType::ANOTHER_PLAYER, this, &HomePlug::onAnotherPlayer);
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

/// It shows the last one's city and resources until the server has answered.
void HomePlug::onAnotherPlayer()
{
    if (view)
    {
        view->dispose();
        view.reset();
    }
}
