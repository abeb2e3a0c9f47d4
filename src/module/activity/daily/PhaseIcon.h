#pragma once

#include "core/view/View.h"

/// The mark of a phase under the bar of the day's points. A touch sends a bubbling "change".
class PhaseIcon : public View
{
public:
    PhaseIcon(int points, float markScale);

    void setFinish(bool isReached);
    void setLight(bool isSelected);

protected:
    void initUI() override;

private:
    void onTouch(const TouchEvent& event);

    int value;
    float scaleOfMark;
    Image* mark = nullptr;
};
