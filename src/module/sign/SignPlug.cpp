#include "module/sign/SignPlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "core/view/View.h"
#include "module/sign/ChooseServer.h"
#include "module/sign/SignGameLogic.h"
#include "module/sign/Signview.h"
#include "net/ProcotolManager.h"

void SignPlug::listen()
{
    addListener(PlugEventType::OPEN_SIGN, this, &SignPlug::onOpen);
    addListener(PlugEventType::OPEN_CHOOSE_SERVER, this, &SignPlug::onChooseServer);
    addListener(PlugEventType::EXIT_GAME, this, &SignPlug::onExitGame);
    addListener(Assets::LOAD_RES_EVENT, this, &SignPlug::onLoaded);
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
    SignGameLogic::ins().connected = false;
    SignGameLogic::ins().stage = SignGameLogic::Stage::signedOut;
    ProcotolManager::ins().disconnect();
    Assets::getRegAtlas(*View::asset);
}

void SignPlug::onLoaded(const std::string& tag)
{
    if (tag == Assets::TAG_REG)
    {
        onOpen();
    }
}
