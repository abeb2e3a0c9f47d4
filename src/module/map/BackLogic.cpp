#include "module/map/BackLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/layer/LayerManager.h"
#include "engine/platform/Application.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/sign/SignGameLogic.h"

void BackLogic::listen()
{
    addListener(LogicEventType::BACK_STAGE, this, &BackLogic::onBackKey);
}

void BackLogic::onBackKey()
{
    using Stage = SignGameLogic::Stage;
    const Stage stage = SignGameLogic::ins().stage;
    const LayerManager& layers = LayerManager::ins();
    if (layers.currentLayer.empty())
    {
        return;
    }
    if (stage != Stage::signedOut && stage != Stage::inGame) // A lord who is half made has no home yet.
    {
        confirm(L("0135017"), [this] { sendEvent(PlugEventType::EXIT_GAME); });
    }
    else if (stage == Stage::inGame && layers.hasSubScreen() && !layers.hasDialog())
    {
        sendEvent(PlugEventType::OPEN_HOME);
    }
    else
    {
        confirm("Are you sure you wish to quit?", [] { engine::Application::ins().quit(); });
    }
}
