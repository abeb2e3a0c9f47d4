/*
 * Packs rectangles onto pages in the order given, remembering for each page how deep every pixel
 * column is filled. Room enclosed under a placed rectangle is lost, since the outline cannot
 * describe it. arrange() tries the pages from the first on and opens another when all refuse.
 */
#include "art/tool/Skyline.h"

#include <algorithm>
#include <stdexcept>

namespace art
{

std::optional<cv::Point> Skyline::place(int width, int height)
{
    std::optional<cv::Point> best;
    for (int x = 0; x + width <= size.width;)
    {
        const auto first = depths.begin() + x;
        // The rectangle rests on the deepest column below it. With depths 5, 3, 3, 8 and width 2,
        // x = 0 gives y = 5, then x = 1 gives y = 3 and wins; the next start, x = 3, is too far
        // right.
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

Arrangement arrange(const std::vector<cv::Size>& sizes, int pageWidth, int pageHeight)
{
    Arrangement arrangement;
    std::vector<Skyline> pages;
    std::vector<cv::Rect> used;
    for (const cv::Size& size : sizes)
    {
        if (size.width > pageWidth || size.height > pageHeight)
        {
            throw std::runtime_error("a picture is larger than a page");
        }
        std::optional<cv::Point> corner;
        for (std::size_t page = 0; !corner; ++page)
        {
            if (page == pages.size())
            {
                pages.emplace_back(pageWidth, pageHeight);
                used.emplace_back();
            }
            corner = pages[page].place(size.width, size.height);
            if (corner)
            {
                used[page] |= cv::Rect(*corner, size);
                // Added once for each size, in order, so places[i] belongs to sizes[i].
                arrangement.places.push_back({page, *corner});
            }
        }
    }
    arrangement.pageCount = pages.size();
    for (const cv::Rect& page : used)
    {
        arrangement.area += page.area();
    }
    return arrangement;
}

} // namespace art
