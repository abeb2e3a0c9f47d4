/*
 * Gives screens a shared layer and a backdrop that fills the stage.
 */
#include "module/sign/CastleScreen.h"

#include "core/layer/LayerType.h"

CastleScreen::CastleScreen()
{
    layerType = LayerType::SUB;
}

void CastleScreen::buildCastle(float darkness)
{
    const auto width = static_cast<float>(stageW);
    const auto height = static_cast<float>(stageH);
    buildImage({.picture = "regBg", .width = width, .height = height, .parent = flattenCtn.get()});
    // Comes after the picture so as to lie over it; the default alpha is about 0.56.
    const auto veil = engine::make<Quad>(width, height, engine::black);
    veil->setAlpha(darkness);
    addFlatten(veil);
}
