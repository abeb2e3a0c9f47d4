#include "module/home/PlayerInfoButton.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/player/PlayerInfoLogic.h"

void PlayerInfoButton::initUI()
{
    View::initUI();
    buildButton({.picture = "home_headbar_info", .name = "button_player"});
    buildImage("home_headbar_name_circle", 8, 9);
    buildImage("home_headbar_name_lv", 24, 17);
    _lvText = &buildText({.text = "0", .area = {8, 33, 58, 26}, .color = wood::label});
    _nameText = &buildText({.text = "-",
                            .area = {72, 8, 145, 28},
                            .size = 18,
                            .color = wood::text,
                            .align = TextAlign::left,
                            .isOneLine = true});
    _titleText = &buildText({.area = {72, 38, 92, 26},
                             .size = 16,
                             .color = wood::label,
                             .align = TextAlign::left,
                             .isOneLine = true});
    _vipImg = &buildImage("home_headbar_name_vip_0", 166, 39);
}

void PlayerInfoButton::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::PLAYER_INFO, this, &PlayerInfoButton::refresh);
    addListener(LogicEventType::PLAYER_LEVEL_UP, this, &PlayerInfoButton::refresh);
}

void PlayerInfoButton::initData()
{
    refresh();
}

void PlayerInfoButton::refresh()
{
    const PlayerInfo& player = PlayerInfoLogic::ins().playerInfo;
    _nameText->setText(player.nickName);
    _lvText->setText(std::to_string(player.level));
    _titleText->setText(std::string(GameDefine::OFFICE[player.level]));
    const std::string badge = "home_headbar_name_vip_" + std::to_string(player.vipLevel);
    if (asset->hasTexture(badge))
    {
        _vipImg->setTexture(asset->texture(badge));
    }
}

void PlayerInfoButton::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    sendEvent(PlugEventType::OPEN_SUB_PLAYERINFO);
}
