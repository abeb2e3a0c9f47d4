#pragma once

#include "core/view/Display.h"

/// What the player sees while the game starts: a bar that fills, and a rider who keeps up with it.
class Loading : public Container
{
public:
    /// The stage's size, and the pictures of this screen.
    Loading(float fullW, float fullH, const engine::AssetManager& loadingAssets);

    /// How far a phase of the start has come, from 0 to 1.
    void setProcess(double ratio, int phase);

protected:
    void onMade() override;

private:
    void buildBar();
    void buildRunner();

    const engine::AssetManager& assets;
    Rect bar; ///< The bar's frame.
    Container* fill = nullptr;
    MovieClip* runner = nullptr;
    TextField* percentage = nullptr;
};
