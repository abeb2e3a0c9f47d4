#pragma once

#include "core/view/View.h"
#include "engine/platform/Deadline.h"
#include "engine/platform/Timer.h"

/// How long the lord has to wait until the next conquest. It shows from the first second on and hides when
/// the time is over; "change" tells of every second.
class TribeCountdown : public View
{
public:
    void start(int seconds);
    void stop() { timer.stop(); }

    /// Whether nothing has to be waited for.
    bool isOver() const { return secondsLeft == 0 && !row->isVisible(); }

protected:
    void initUI() override;
    void removeListeners() override;

private:
    void onSecond();

    engine::Deadline end;
    int secondsLeft = 0; ///< As it is shown.
    engine::Timer timer{1000, [this] { onSecond(); }};
    Container* row = nullptr;
    TextField* timeText = nullptr;
};
