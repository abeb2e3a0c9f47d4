#include "module/player/PlayerInfoPlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/actionClip/LoadingMCWaiting.h"
#include "module/player/NewPlayerView.h"

void PlayerInfoPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_PLAYERINFO, this, &PlayerInfoPlug::onOpen);
    addListener(Assets::LOAD_RES_EVENT, this, &PlayerInfoPlug::onLoaded);
}

void PlayerInfoPlug::onOpen()
{
    ++screens;
    LoadingMCWaiting::ins().init();
    Assets::getPlayerInfoAtlas();
}

void PlayerInfoPlug::onLoaded(const std::string& tag)
{
    if (tag == Assets::TAG_PLAYERINFO)
    {
        engine::make<NewPlayerView>()->show();
    }
}

void PlayerInfoPlug::onClosed()
{
    if (--screens == 0)
    {
        Assets::disposePlayerInfoAtlas();
    }
}
