#pragma once

#include "core/view/View.h"
#include "module/fight/FightVO.h"

class FightSpoils;

/// How a battle has ended for the player who watches it, what it has brought and what it has cost. The button
/// "closeBtn" is the replay's business.
class FightResult : public View
{
public:
    FightResult(const engine::AssetManager& pictures, const FightVO& battle);

protected:
    void initUI() override;
    void initData() override;

private:
    std::string title() const;
    Image& buildCentered(std::string_view picture, Point middle);
    void buildLight();
    void buildFoot();
    void showVerdict();

    const engine::AssetManager& assets;
    const FightVO& data;
    FightSpoils* spoils = nullptr;
};
