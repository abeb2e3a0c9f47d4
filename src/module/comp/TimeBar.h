#pragma once

#include "core/view/View.h"
#include "engine/platform/Deadline.h"
#include "engine/platform/Timer.h"

#include <cstdint>

class LoadingMCGreen;

/// Counts a time down by itself, until it is disposed of.
class TimeBar : public View
{
public:
    /// Seconds that have passed, and in all. Clockwise bars grow, the others shrink.
    TimeBar(std::int64_t tPassTime, std::int64_t tTotalTime, bool isClockwise = true);

    /// Shows at the next second.
    void updateTime(std::int64_t tPassTime, std::int64_t tTotalTime);
    void dispose() override;

protected:
    void initUI() override;

private:
    void draw();

    engine::Deadline end;
    std::int64_t total;
    bool grows;
    Container* window = nullptr;
    LoadingMCGreen* marker = nullptr;
    TextField* remaining = nullptr;
    engine::Timer timer;
};
