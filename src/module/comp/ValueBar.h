#pragma once

#include "core/view/View.h"
#include "module/comp/DragFinger.h"
#include "module/comp/FollowsFinger.h"

/// A slider between a minus and a plus button. The bubbling "change" tells the value.
class ValueBar : public View, public FollowsFinger
{
public:
    double step = 1; ///< What the buttons add or take away.

    double value() const { return current; }

    /// Shows a value without an event.
    void setValue(double value);

    /// Takes a value and sends "change", also when it stays the same.
    void changeValue(double value);

    double min() const { return lowest; }
    double max() const { return highest; }

    /// Both fit the value into the new range and send "change".
    void setMin(double value);
    void setMax(double value);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void onPointerTouched(const engine::TouchEvent& event);
    void stepBy(int steps);
    void dragTo(float x);

    Container* fill = nullptr; ///< The part of the track left of the pointer.
    Button* minus = nullptr;
    Button* plus = nullptr;
    Button* pointer = nullptr;
    double lowest = 0;
    double highest = 1;
    double current = 0;
    float travelStart = 0;
    float travelEnd = 0;
    float pointerStart = 0;
    float fingerStart = 0;
    DragFinger dragger;
};
