/*
 * Builds the ground of an input field in layers: a stretched frame, parchment stains inside its
 * border and, if asked for, a down arrow near the right edge.
 */
#include "module/comp/InputBg.h"

#include "module/comp/Panels.h"
#include "module/comp/Scale9Image.h"

#include <algorithm>

namespace
{

constexpr float smallest = 44;
constexpr Rect middle{22, 22, 1, 1};
constexpr float arrowFromRight = 55;

} // namespace

// Smaller sizes are raised, each side for itself: 30 x 100 becomes 44 x 100.
InputBg::InputBg(float w, float h, bool arrowEnable)
    : size{std::max(w, smallest), std::max(h, smallest)}, hasArrow(arrowEnable)
{
}

void InputBg::initUI()
{
    View::initUI();
    addChild<Scale9Image>(Picture("comp_input_up_44_44"), middle).setSize(size.x, size.y);
    constexpr float frame = 6;
    stain(*this, size.x, frame, size.y - frame);
    if (hasArrow)
    {
        buildImage("comp_input_downArrow", size.x - arrowFromRight);
    }
    // Comes last, when all layers are in place.
    flatten();
}
