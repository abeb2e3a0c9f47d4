#include "module/sign/SignGameLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/view/View.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/sign/ConnectGamesvr.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <utility>

namespace
{

constexpr std::uint32_t noLordYet = 1004;

} // namespace

void SignGameLogic::listen()
{
    addListener(ServerEventType::CONNECTED, this, &SignGameLogic::onConnected);
    addListener(ServerEventType::SIGN_IN, this, &SignGameLogic::onSignIn);
    addListener(PlugEventType::BEGIN_CG, this, &SignGameLogic::onStory);
}

void SignGameLogic::signIn()
{
    connected = false;
    stage = Stage::signedOut;
    requestSignIn();
}

void SignGameLogic::requestSignIn()
{
    if (stage == Stage::foundingTown || stage == Stage::hearingStory)
    {
        stage = Stage::enteringTown;
    }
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

void SignGameLogic::onStory()
{
    stage = Stage::hearingStory;
}

void SignGameLogic::onSignIn(const Message& reply)
{
    if (stage == Stage::hearingStory)
    {
        return; // The connection was lost for a while. The story ends with a login of its own.
    }
    if (reply.resultCode() == noLordYet && stage == Stage::inGame)
    {
        sendEvent(PlugEventType::EXIT_GAME); // The town has gone. The next sign-in founds another one.
    }
    else if (reply.resultCode() == noLordYet)
    {
        enter(Stage::foundingTown);
    }
    else if (!reply.isRefused()) // After a refusal the login is repeated.
    {
        sendEvent(LogicEventType::CONNECTED);
        enter(Stage::inGame);
        PlayerInfoLogic::ins().reqPlayerInfo();
        PlayerInfoLogic::ins().reqPlayerDetailInfo();
    }
}

/// Who is there already has only lost the connection for a while, and goes on with what they were doing.
void SignGameLogic::enter(Stage reached)
{
    if (std::exchange(stage, reached) == reached)
    {
        return;
    }
    if (reached == Stage::foundingTown)
    {
        sendEvent(PlugEventType::TOV_INTRODUCTION);
        return;
    }
    sendEvent(PlugEventType::OPEN_HOME);
    sendEvent(PlugEventType::OPEN_MAP_TOWN);
    if (View::asset)
    {
        View::asset->unload("asset/texture/reg"); // Nobody signs in again before leaving the game.
    }
}
