#pragma once

#include "core/view/View.h"
#include "module/fight/FightVO.h"

/// What a battle has cost the side of the player who watches: how many went in, fell and are left. The
/// campaign also gives a grade.
class FightCost : public View
{
public:
    FightCost(const engine::AssetManager& pictures, const FightVO& battle);

protected:
    void initUI() override;

private:
    void buildNumbers();
    void buildGrade(const Image& troops);

    const engine::AssetManager& assets;
    const bool isGraded;
    std::int64_t start = 0;
    std::int64_t lost = 0;
};
