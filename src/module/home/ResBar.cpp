#include "module/home/ResBar.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/comp/ResInfoItem.h"
#include "module/map/town/TownLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/player/QCashLogic.h"

#include <utility>

void ResBar::initUI()
{
    View::initUI();
    const auto width = static_cast<float>(stageW);
    const Picture pressed("home_resbar_bg_down");
    const TexturePtr& down = pressed;
    buildButton({.up = Texture::fromColor(width, down ? down->height() : 34, 0),
                 .down = pressed,
                 .name = "button_resources"});

    float x = 0;
    for (const auto& [item, picture] :
         {std::pair{&_token, "comp_res_icon_token_1s"}, std::pair{&_food, "comp_res_icon_food_1s"},
          std::pair{&_iron, "comp_res_icon_iron_1s"}, std::pair{&_stone, "comp_res_icon_stone_1s"},
          std::pair{&_wood, "comp_res_icon_wood_1s"}, std::pair{&_coin, "comp_res_icon_coin_1s"}})
    {
        *item = &addChild<ResInfoItem>(picture, wood::value);
        (*item)->setTouchable(false);
        (*item)->setPosition(x + 2, -2);
        x += width / 6;
    }
}

void ResBar::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::CITY_INFO, this, &ResBar::refreshCity);
    addListener(LogicEventType::Q_CASH_INFO, this, &ResBar::refreshCoins);
    addListener(LogicEventType::PLAYER_TOKEN, this, &ResBar::refreshTokens);
}

void ResBar::initData()
{
    refreshCity();
    refreshCoins();
    refreshTokens();
}

void ResBar::refreshCity()
{
    const CityInfo* const city = TownLogic::ins().cityInfo();
    if (!city)
    {
        return;
    }
    refreshTokens();
    _food->setValue(city->food);
    _iron->setValue(city->iron);
    _stone->setValue(city->stone);
    _wood->setValue(city->wood);
}

void ResBar::refreshCoins()
{
    if (const int coins = QCashLogic::ins().coin(); coins != -1)
    {
        _coin->setValue(coins);
    }
}

void ResBar::refreshTokens()
{
    _token->setValue(PlayerInfoLogic::ins().token);
}

void ResBar::onTriggered(Event& event)
{
    event.stop();
    sendEvent(PlugEventType::OPEN_SUB_RES);
}
