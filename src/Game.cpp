#include "Game.h"

#include "conf/BootConf.h"
#include "conf/LogicList.h"
#include "conf/PlugEventType.h"
#include "conf/PlugList.h"
#include "conf/ResConf.h"
#include "conf/SoundConfig.h"
#include "conf/SoundEventType.h"
#include "conf/WebParamter.h"
#include "conf/XmlConf.h"
#include "core/layer/LayerManager.h"
#include "core/notice/Notifier.h"
#include "core/view/View.h"
#include "engine/display/Stage.h"
#include "module/sign/SignGameLogic.h"

void Game::loading()
{
    loadingAssets.enqueue("asset/loading/");
    loadingAssets.loadThen(*this, [this] { showLoading(); });
}

void Game::showLoading()
{
    loadingScreen = engine::make<Loading>(stage()->stageWidth(), stage()->stageHeight(), loadingAssets);
    addChild(loadingScreen);

    assets.enqueue("asset/texture/");
    assets.enqueue("asset/purchase/"); // Whoever wants to pay doesn't wait for pictures.
    assets.load(*this, [this](double ratio) { onAssetProgress(ratio); });
}

void Game::onAssetProgress(double ratio)
{
    if (ratio != 1)
    {
        loadingScreen->setProcess(ratio, 1);
        return;
    }
    View::asset = &assets;
    View::res = &buildings;
    buildings.enqueue(ResConf::FILE_NAMES);
    buildings.loadQueue([this](double next) { onResProgress(next); });
}

void Game::onResProgress(double ratio)
{
    if (ratio != 1)
    {
        loadingScreen->setProcess(ratio, 2);
        return;
    }
    texts.setLang(XmlConf::URL_EN);
    texts.enqueue(XmlConf::FILE_NAMES);
    texts.loadQueue([this](double next) { onXmlProgress(next); });
}

void Game::onXmlProgress(double ratio)
{
    if (ratio != 1)
    {
        loadingScreen->setProcess(ratio, 3);
        return;
    }
    loadingScreen->dispose();
    loadingScreen.reset();
    loadingAssets.clear();

    Notifier::ins().sendEvent(SoundEventType::STOP, SoundConfig::LOADING);
    Notifier::ins().sendEvent(SoundEventType::PLAY, SoundConfig::LOADING_FINISH);
    init();
}

void Game::init()
{
    PlugList::ins().init();
    LogicList::ins().init();
    View::stageW = static_cast<int>(stage()->stageWidth());
    View::stageH = static_cast<int>(stage()->stageHeight());
    LayerManager::ins().init(*this);

    if (BootConf::SIGN_ENABLE)
    {
        Notifier::ins().sendEvent(PlugEventType::OPEN_SIGN);
    }
    else
    {
        enterTestServer();
    }
}

void Game::enterTestServer()
{
    WebParamter::ins().setWebParamter(WebParamter::ins().TestParam());
    SignGameLogic::ins().requestSignIn(); // First, for each player gets a home screen of their own.
    Notifier::ins().sendEvent(PlugEventType::OPEN_HOME);
    Notifier::ins().sendEvent(PlugEventType::OPEN_MAP_TOWN);
}
