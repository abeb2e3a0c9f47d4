/*
 * Plays a horse clip for 3.5 seconds without taking taps. The first show() loads the pictures
 * behind a waiting view, and onLoaded() makes the clip. stopMc(), run by the timer or on leaving
 * the game, drops both, so the next show() loads anew.
 */
#include "module/actionClip/HorseView.h"

#include "conf/PlugEventType.h"
#include "conf/SoundConfig.h"
#include "core/layer/LayerType.h"
#include "module/actionClip/LoadingMCWaiting.h"

#include <cmath>
#include <utility>

namespace
{

constexpr double runSeconds = 3.5;

} // namespace

HorseView::HorseView()
{
    layerType = LayerType::POPUP;
    setTouchable(false);
}

void HorseView::show()
{
    SingleView::show();
    // A show() while the pictures are loading takes neither branch, so no second load starts.
    if (mc)
    {
        showHorse();
    }
    else if (!pictures)
    {
        LoadingMCWaiting::ins().init();
        pictures = std::make_unique<engine::AssetManager>();
        pictures->enqueue("asset/public/mc_horse/");
        pictures->loadThen(*this, [this] { onLoaded(); });
    }
}

void HorseView::addListeners()
{
    SingleView::addListeners();
    addListener(PlugEventType::EXIT_GAME, this, &HorseView::stopMc);
}

void HorseView::onLoaded()
{
    mc = &addChild<MovieClip>(pictures->textures("mc_horse_"), 8.0F);
    mc->setPivot(0, std::floor(mc->height() / 2));
    mc->setScale(2);
    mc->setPosition(0, static_cast<float>(stageH) / 2);
    LoadingMCWaiting::ins().closeView();
    showHorse();
}

void HorseView::showHorse()
{
    if (end)
    {
        // Otherwise the earlier timer would cut the restarted run short.
        end->cancel();
    }
    end = delayCall(runSeconds, [this] { stopMc(); });
    playSound(SoundConfig::HORSE);
}

/// It may still be loading: whoever leaves the game takes it along.
void HorseView::stopMc()
{
    if (end)
    {
        std::exchange(end, nullptr)->cancel();
    }
    // The clip goes before the pictures, since it draws their textures.
    disposeChildren();
    mc = nullptr;
    pictures.reset();
    removeFromParent();
}
