#include "module/msgBox/RandomCityBoxView.h"

void RandomCityBoxView::initUI()
{
    MoveCityBox::initUI();
    buildDescription("0132014", 164);
}

void RandomCityBoxView::onConfirmed()
{
    constexpr int anywhere = 0;
    constexpr int randomTeleporter = 134;
    move(anywhere, randomTeleporter);
}
