/*
 * Answers the event OPEN_SUB_PLAYERINFO by opening NewPlayerView with the assets named by
 * playerInfo.
 */
#include "module/player/PlayerInfoPlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/player/NewPlayerView.h"

void PlayerInfoPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_PLAYERINFO, this, &PlayerInfoPlug::onOpen);
}

void PlayerInfoPlug::onOpen()
{
    Assets::open<NewPlayerView>(Assets::playerInfo);
}
