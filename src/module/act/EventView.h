#pragma once

#include "module/comp/PopupFrameView.h"

/// Base of the screens of timed events. They grow out of the middle, and take no taps while they move.
class EventView : public PopupFrameView
{
public:
    void show() override;

protected:
    /// `titleId`: the number of a text.
    EventView(float height, std::string_view titleId);

    void initUI() override;
    void onOpened() override { setLeaving(false); }

    static constexpr float margin = 24;

private:
    std::string_view title;
};
