/*
 * Ties the sign-in screens to the events that call for them, and brings a player who leaves or is
 * kept out back to the first one. A refusal that keeps the player out becomes an exit event. The
 * exit handler drops the connection and asks for an atlas, and the screen opens only when that
 * load is reported, so the way back runs through two handlers joined by the load event.
 */
#include "module/sign/SignPlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "core/notice/GameEvent.h"
#include "core/notice/PublicNotifier.h"
#include "core/view/View.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/sign/ChooseServer.h"
#include "module/sign/SignGameLogic.h"
#include "module/sign/Signview.h"
#include "net/ProcotolManager.h"
#include "net/ProtocolCode.h"
#include "net/protocol/Message.h"

namespace
{

/// Whether the player plays on another device now, or the last step into the game has failed.
bool isKeptOut(const Message& refusal)
{
    constexpr std::uint32_t signedInElsewhere = 1001003;
    const SignGameLogic::Stage stage = SignGameLogic::ins().stage;
    // With a city id other than 0, a refused GetUserInfo is let pass.
    const bool isUnknown = PlayerInfoLogic::ins().playerInfo.currentCityID == 0;
    // Once signed out, no refusal counts. The exit sets that stage, so refusals that follow it
    // don't send a second exit.
    return stage != SignGameLogic::Stage::signedOut &&
           (refusal.resultCode() == signedInElsewhere || stage == SignGameLogic::Stage::enteringTown ||
            (refusal.head.id == ProtocolCode::GetUserInfo && isUnknown));
}

} // namespace

void SignPlug::listen()
{
    addListener(PlugEventType::OPEN_SIGN, this, &SignPlug::onOpen);
    addListener(PlugEventType::OPEN_CHOOSE_SERVER, this, &SignPlug::onChooseServer);
    addListener(PlugEventType::EXIT_GAME, this, &SignPlug::onExitGame);
    addListener(Assets::LOAD_RES_EVENT, this, &SignPlug::onLoaded);
    PublicNotifier::ins().addObserver(GameEvent::ProtocolError, this, &SignPlug::onRefusal);
}

void SignPlug::onOpen()
{
    engine::make<Signview>()->show();
}

void SignPlug::onChooseServer(const std::vector<ServerEntry>& servers)
{
    engine::make<ChooseServer>(servers)->show();
}

void SignPlug::onExitGame()
{
    // Both are reset before the line is cut, so whatever the cut sets off already finds the player
    // signed out.
    SignGameLogic::ins().connected = false;
    SignGameLogic::ins().stage = SignGameLogic::Stage::signedOut;
    ProcotolManager::ins().disconnect();
    Assets::getRegAtlas(*View::asset);
}

void SignPlug::onLoaded(const std::string& tag)
{
    // Any load with this tag opens the screen, not only one that an exit began.
    if (tag == Assets::TAG_REG)
    {
        onOpen();
    }
}

/// We hear it before the player is told the reason, which they then read on the sign-in screen.
void SignPlug::onRefusal(const Message& refusal)
{
    if (isKeptOut(refusal))
    {
        sendEvent(PlugEventType::EXIT_GAME);
    }
}
