#pragma once

#include "core/view/View.h"

#include <functional>

/// Burning swords sweep over the darkened battlefield, and light streaks past them. Then the battle begins.
class FightOpening : public View
{
public:
    FightOpening(const engine::AssetManager& pictures, std::function<void()> onOver);

protected:
    void initUI() override;
    void initData() override;

private:
    void slideIn();
    void streak();
    void slideOut();

    const engine::AssetManager& assets;
    std::function<void()> then;
    Quad* cover = nullptr;
    Image* fire = nullptr;
};
