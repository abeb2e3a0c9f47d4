#include "module/home/CityInfoButton.h"

#include "Assets.h"
#include "conf/LogicEventType.h"
#include "module/map/town/TownLogic.h"
#include "module/player/CitysView.h"
#include "utils/Tool.h"

void CityInfoButton::initUI()
{
    View::initUI();
    buildButton({.picture = "home_headbar_info", .name = "button_city"});
    buildImage("home_headbar_city_icon", 12, 18);
    _nameText = &buildText({.text = "-",
                            .area = {58, 8, 158, 28},
                            .size = 18,
                            .color = wood::text,
                            .align = TextAlign::left,
                            .isOneLine = true});
    _posText = &buildText({.text = "(0,0)",
                           .area = {58, 38, 158, 26},
                           .size = 16,
                           .color = wood::label,
                           .align = TextAlign::left,
                           .isOneLine = true});
}

void CityInfoButton::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::CITY_INFO, this, &CityInfoButton::refresh);
    addListener(LogicEventType::PLAYER_REFRESH_CITY_INFO, this, &CityInfoButton::refresh);
}

void CityInfoButton::initData()
{
    refresh();
}

void CityInfoButton::refresh()
{
    if (const CityInfo* const city = TownLogic::ins().cityInfo())
    {
        _nameText->setText(city->cityname);
        _posText->setText(Tool::ins().gridId2String(static_cast<int>(city->gridid)));
    }
}

void CityInfoButton::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    Assets::open<CitysView>(Assets::cityInfo);
}
