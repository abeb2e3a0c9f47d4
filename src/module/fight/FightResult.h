#pragma once

#include "core/view/View.h"
#include "module/fight/FightVO.h"

#include <array>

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
    struct Cost
    {
        std::int64_t start = 0;
        std::int64_t lost = 0;
    };

    Cost countCost() const;
    std::string title() const;
    Image& buildCentered(std::string_view picture, Point middle);
    void buildRule(float y, float width);
    void buildRewards();
    void buildResources();
    void buildTroops();
    void buildGrade(const Image& troops, const Cost& cost);
    void showVerdict();
    void showSpoils();
    void addResources(const PrizeVO& prize);
    void placeTiles(const std::vector<PrizeVO>& prizes);

    const engine::AssetManager& assets;
    const FightVO& data;
    const bool isInvader;
    Container* resources = nullptr;
    std::array<TextField*, 4> amounts{}; ///< By the bits of GameDefine::AwardResource.
};
