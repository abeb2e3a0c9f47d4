#pragma once

#include "core/view/View.h"

class Scale9Image;

/// A bar with round ends that its fill always keeps. Each time it comes onto the stage it shows 0.3 until it
/// is given a ratio.
class ProcessBar : public View
{
public:
    static constexpr int BASE_L = 67; ///< The shortest fill.

    explicit ProcessBar(float w = 410);

    double ratio() const { return shown; }
    void setRatio(double ratio);

protected:
    void initUI() override;
    void initData() override;

private:
    float fullWidth;
    Scale9Image* fill = nullptr;
    double shown = 0;
};
