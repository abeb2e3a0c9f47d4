#include "module/home/PlayerInfoButton.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/view/TextLook.h"
#include "module/player/PlayerInfoLogic.h"

namespace
{

constexpr engine::Color nameColor = 0xFFF3D4;
constexpr engine::Color titleColor = 0xFFDE82;

} // namespace

void PlayerInfoButton::initUI()
{
    View::initUI();
    buildButton("home_headbar_info_up", "home_headbar_info_down").setName("button_player");
    buildImage("home_headbar_name_circle", 8, 9);
    buildImage("home_headbar_name_lv", 24, 17);
    _lvText = &buildText("0", {8, 33, 58, 26}, 20, titleColor);
    _nameText = &buildText("-", {72, 8, 145, 28}, 18, nameColor);
    _titleText = &buildText("", {72, 38, 92, 26}, 16, titleColor);
    for (TextField* const text : {_nameText, _titleText})
    {
        keepInOneLine(*text);
    }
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
