#pragma once

#include "core/view/View.h"
#include "module/fight/PrizeVO.h"

#include <array>
#include <vector>

/// What a battle has brought: the resources in a row, above them a tile for everything else.
class FightSpoils : public View
{
public:
    explicit FightSpoils(const engine::AssetManager& pictures);

    void showPrizes(const std::vector<PrizeVO>& prizes);
    void showNothing();

protected:
    void initUI() override;

private:
    void buildResources();
    void centreResources();
    void addResources(const PrizeVO& prize);
    void placeTiles(const std::vector<PrizeVO>& prizes);

    const engine::AssetManager& assets;
    Container* resources = nullptr;
    std::array<TextField*, 4> amounts{}; ///< By the bits of GameDefine::AwardResource.
};
