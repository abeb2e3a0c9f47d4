/*
 * Draws a bar from two stretchable pictures, a ground at full width and above it a fill whose
 * width follows the ratio.
 */
#include "module/comp/ProcessBar.h"

#include "module/comp/Scale9Image.h"

#include <algorithm>

namespace
{

constexpr Rect middle{33, 1, 1, 41};

} // namespace

ProcessBar::ProcessBar(float w) : fullWidth(w)
{
    setTouchable(false);
}

void ProcessBar::initUI()
{
    View::initUI();
    addChild<Scale9Image>(Picture("process_bg"), middle).setWidth(fullWidth);
    fill = &addChild<Scale9Image>(Picture("process_bar"), middle);
    setRatio(0);
}

void ProcessBar::initData()
{
    setRatio(0.3);
}

void ProcessBar::setRatio(double ratio)
{
    shown = std::clamp(ratio, 0.0, 1.0);
    // With a width of 410, a ratio of 0 gives 67, 0.3 gives 67 + 343 * 0.3 = 169.9, and 1 gives
    // 410.
    fill->setWidth(BASE_L + (fullWidth - BASE_L) * static_cast<float>(shown));
}
