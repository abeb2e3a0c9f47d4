#pragma once

#include "core/view/View.h"
#include "module/activity/ActivityInfo.h"

/// What a phase of the day's points brings, and whether it can be received.
class RewardLine : public View
{
public:
    static constexpr float width = 476;
    static constexpr float height = 72;

    void describe(const DailyActiveInfo& info, int phase);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    TextField* label = nullptr;
    Container* prizes = nullptr;
    TextField* state = nullptr;
    Button* button = nullptr;
};
