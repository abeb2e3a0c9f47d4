#include "module/msgBox/RandomCityBoxView.h"

#include "config/ItemDefine.h"

void RandomCityBoxView::initUI()
{
    MoveCityBox::initUI();
    buildDescription("0132014", 164);
}

void RandomCityBoxView::onConfirmed()
{
    constexpr int anywhere = 0;
    move(anywhere, ItemDefine::RandomTeleporter);
}
