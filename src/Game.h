#pragma once

#include "Loading.h"
#include "core/view/Display.h"
#include "utils/ResManager.h"
#include "utils/XmlManager.h"

#include <memory>

/// The root of everything that is shown. It loads what ships with the game, then opens the first screen.
class Game : public Container
{
public:
    /// Shows the loading screen and loads the pictures, the buildings and the texts, one after another.
    void loading();

private:
    void showLoading();
    void onAssetProgress(double ratio);
    void onResProgress(double ratio);
    void onXmlProgress(double ratio);

    void init();
    void enterTestServer();

    engine::AssetManager loadingAssets;
    std::shared_ptr<Loading> loadingScreen;
    engine::AssetManager assets;
    ResManager buildings;
    XmlManager texts;
};
