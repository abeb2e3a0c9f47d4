#pragma once

#include "model/ArmsTrainingInfo.h"
#include "module/building/NextLevelView.h"

/// What the next level of a training takes, and the order for it.
class SubTrainCamp : public NextLevelView
{
public:
    explicit SubTrainCamp(const ArmsTrainingInfo& shown);

    /// What it is good for, and how much of that the present level gives.
    static std::string textOf(const ArmsTrainingInfo& training);

private:
    Order describe() const override;

    const ArmsTrainingInfo& training;
};
