#include "art/tool/Skyline.h"

#include <algorithm>

namespace art
{

std::optional<cv::Point> Skyline::place(int width, int height)
{
    std::optional<cv::Point> best;
    for (int x = 0; x + width <= size.width;)
    {
        const auto first = depths.begin() + x;
        const auto deepest = std::max_element(first, first + width);
        const int y = *deepest;
        if (y + height <= size.height && (!best || y < best->y))
        {
            best = cv::Point(x, y);
        }
        // Nothing better can begin before the column that stands in the way ends.
        const auto next = std::find_if(deepest, depths.end(), [y](int depth) { return depth != y; });
        x = std::max(x + 1, static_cast<int>(next - depths.begin()));
    }
    if (best)
    {
        std::fill_n(depths.begin() + best->x, width, best->y + height);
    }
    return best;
}

} // namespace art
