#pragma once

#include "core/view/View.h"
#include "engine/platform/Timer.h"

class LoadingMCGreen;

/// Counts a time down by itself, until it is disposed of.
class TimeBar : public View
{
public:
    /// Seconds that have passed, and in all. Clockwise bars grow, the others shrink.
    TimeBar(int tPassTime, int tTotalTime, bool isClockwise = true);

    /// Shows at the next second.
    void updateTime(int tPassTime, int tTotalTime);
    void dispose() override;

protected:
    void initUI() override;

private:
    void onSecond();
    void draw();

    int passed;
    int total;
    bool grows;
    Container* window = nullptr;
    LoadingMCGreen* marker = nullptr;
    TextField* remaining = nullptr;
    engine::Timer timer;
};
