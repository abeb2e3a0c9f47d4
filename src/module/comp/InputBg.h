#pragma once

#include "core/view/View.h"

/// The framed ground below an entry or a drop-down picker; at least 44 x 44.
class InputBg : public View
{
public:
    InputBg(float w, float h, bool arrowEnable = false);

protected:
    void initUI() override;

private:
    Point size;
    bool hasArrow;
};
