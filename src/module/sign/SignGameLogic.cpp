#include "module/sign/SignGameLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/view/View.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/sign/ConnectGamesvr.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

namespace
{

constexpr std::uint32_t noLordYet = 1004;

} // namespace

void SignGameLogic::listen()
{
    addListener(ServerEventType::CONNECTED, this, &SignGameLogic::onConnected);
    addListener(ServerEventType::SIGN_IN, this, &SignGameLogic::onSignIn);
}

void SignGameLogic::requestSignIn()
{
    if (connected)
    {
        MessageSender::ins().TovLogin();
    }
    else
    {
        ConnectGamesvr::ins().connect();
    }
}

void SignGameLogic::onConnected()
{
    connected = true;
    requestSignIn();
}

void SignGameLogic::onSignIn(const Message& reply)
{
    if (reply.resultCode() == noLordYet)
    {
        stage = Stage::foundingTown;
        sendEvent(PlugEventType::TOV_INTRODUCTION);
    }
    else if (!reply.isRefused()) // After a refusal the login is repeated.
    {
        enterGame();
    }
}

void SignGameLogic::enterGame()
{
    stage = Stage::inGame;
    sendEvent(LogicEventType::CONNECTED);
    sendEvent(PlugEventType::OPEN_HOME);
    sendEvent(PlugEventType::OPEN_MAP_TOWN);
    PlayerInfoLogic::ins().reqPlayerInfo();
    PlayerInfoLogic::ins().reqPlayerDetailInfo();
    if (View::asset)
    {
        View::asset->unload("asset/texture/reg"); // Nobody signs in again before leaving the game.
    }
}
