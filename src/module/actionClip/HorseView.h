#pragma once

#include "core/view/SingleView.h"

#include <memory>

/// A horse that gallops across the middle of the screen for a moment. It never takes a touch, and its
/// pictures are in memory only while it is seen.
class HorseView : public SingleView<HorseView>
{
public:
    HorseView();

    void show() override;
    bool goesByItself() const override { return true; }

protected:
    void addListeners() override;

private:
    void onLoaded();
    void showHorse();
    void stopMc();

    std::unique_ptr<engine::AssetManager> pictures; ///< Only during a run.
    MovieClip* mc = nullptr;
    std::shared_ptr<engine::DelayedCall> end;
};
