/*
 * Shows progress by clipping: the front picture lies in a container whose clip grows with the
 * ratio, so it is uncovered and not stretched.
 */
#include "module/comp/ProgressBar.h"

#include <algorithm>
#include <utility>

// The front picture must exist, as its size is read here.
ProgressBar::ProgressBar(std::shared_ptr<Image> bg, std::shared_ptr<Image> front)
    : background(std::move(bg)), fill(std::move(front)), fullSize{fill->width(), fill->height()}
{
}

void ProgressBar::initUI()
{
    View::initUI();
    if (background)
    {
        background->setTouchable(false);
        addChild(background);
    }
    window = &addChild<Container>();
    fill->setTouchable(false);
    window->addChild(fill);
    setRatio(0);
}

void ProgressBar::setRatio(double ratio)
{
    shown = std::clamp(ratio, 0.0, 1.0);
    // A picture 200 wide shows its left 50 at a ratio of 0.25.
    window->setClip(Rect{0, 0, static_cast<float>(shown) * fullSize.x, fullSize.y});
}
