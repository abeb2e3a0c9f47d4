#include "module/home/HeadBar.h"

#include "module/comp/QCashButton.h"
#include "module/home/CityInfoButton.h"
#include "module/home/PlayerInfoButton.h"
#include "module/home/ResBar.h"

void HeadBar::initUI()
{
    View::initUI();
    buildImage("home_resbar_bg", 0, 0, static_cast<float>(stageW));
    auto& player = addChild<PlayerInfoButton>();
    auto& city = addChild<CityInfoButton>();
    city.setX(player.width());
    addChild<QCashButton>().setPosition(city.x() + city.width() - 8, 0);
    addChild<ResBar>().setY(77);
}
