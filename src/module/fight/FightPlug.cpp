/*
 * Plays battles one at a time from a queue. onOpen appends a battle and calls showNext only if
 * none was there before. showNext draws a curtain, loads the pictures and opens a FightView; when
 * that leaves the stage, onClosed drops its battle and goes on with the next. The battle on show
 * stays at the front until then, which is how onOpen knows that one is running.
 */
#include "module/fight/FightPlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "core/view/PopupView.h"
#include "module/fight/FightView.h"

namespace
{

/// Darkens the stage and takes its touches until the battlefield stands. The waiting overlay may end earlier:
/// it serves everybody.
class FightCurtain : public PopupView
{
public:
    // The veil fades in with its own tween, so the popup's movements are switched off.
    FightCurtain() { opening = closing = noMovement; }
    bool goesByItself() const override { return true; }

protected:
    void initUI() override
    {
        constexpr float darkness = 208.0F / 255;
        constexpr double seconds = 0.3;
        auto& veil = addChild<Quad>(static_cast<float>(stageW), static_cast<float>(stageH), engine::black);
        veil.setAlpha(0);
        engine::FrameClock::ins().tween(veil, seconds).fadeTo(darkness);
    }

    void addListeners() override
    {
        PopupView::addListeners();
        addListener(PlugEventType::EXIT_GAME, this, &FightCurtain::dispose); // No battlefield will come.
    }
};

} // namespace

void FightPlug::listen()
{
    addListener(PlugEventType::OPEN_FIGHT, this, &FightPlug::onOpen);
    addListener(PlugEventType::EXIT_GAME, this, &FightPlug::onExitGame);
}

void FightPlug::onOpen(const FightVO& battle)
{
    battles.push_back(battle);
    if (battles.size() == 1)
    {
        showNext();
    }
}

void FightPlug::showNext()
{
    const auto curtain = engine::make<FightCurtain>();
    curtain->show();
    Assets::loadThen(Assets::fight,
                     [this, curtain](const FolderPictures& pictures)
                     {
                         // The player may have left the game while the pictures were loading,
                         // which empties the queue.
                         if (!battles.empty())
                         {
                             const auto replay = engine::make<FightView>(battles.front(), pictures);
                             replay->addEventListener(UiEvent::removedFromStage, this, &FightPlug::onClosed);
                             replay->show();
                         }
                         // Closed only after the replay is shown, so that the bare stage does not
                         // appear in between.
                         curtain->close();
                     });
}

void FightPlug::onClosed()
{
    // Without this check pop_front would run on an empty deque, which is undefined.
    if (battles.empty())
    {
        return; // The player has left the game.
    }
    battles.pop_front();
    if (!battles.empty())
    {
        showNext();
    }
}

/// Nobody watches the others from the sign-in screen.
void FightPlug::onExitGame()
{
    battles.clear();
}
