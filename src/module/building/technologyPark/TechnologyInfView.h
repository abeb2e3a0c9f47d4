#pragma once

#include "module/building/NextLevelView.h"

/// What the next level of a technology takes, and the order for it.
class TechnologyInfView : public NextLevelView
{
public:
    explicit TechnologyInfView(const ConstructInfo& technology);

    /// What it is good for, and how much of that the present level gives.
    static std::string textOf(const ConstructInfo& technology);

private:
    Order describe() const override;
};
