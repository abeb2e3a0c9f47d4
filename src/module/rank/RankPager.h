#pragma once

#include "module/comp/TurnPageView.h"

#include <string>

/// The pager below a ranking. It tells the RankPages of the same name what the player taps.
class RankPager : public TurnPageView
{
public:
    explicit RankPager(std::string_view rankingName) : ranking(rankingName) {}

    /// The event that brings a pager's event to the ranking.
    static std::string orderFor(std::string_view ranking, std::string_view pagerEvent);

protected:
    void addListeners() override;

private:
    void onTurn(Event& event);

    std::string ranking;
};
