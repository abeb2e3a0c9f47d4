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
    const SignGameLogic::Stage stage = SignGameLogic::ins().stage;
    const LayerManager& layers = LayerManager::ins();
    if (layers.currentLayer.empty() || stage == SignGameLogic::Stage::foundingTown)
    {
        return; // A lord who is half made has no home yet.
    }
    if (stage == SignGameLogic::Stage::inGame && layers.hasSubScreen() && !layers.hasDialog())
    {
        sendEvent(PlugEventType::OPEN_HOME);
        return;
    }
    confirm("Are you sure you wish to quit?", [] { engine::Application::ins().quit(); });
}
