/*
 * Packs rectangles onto pages by keeping a list of the free rectangles left on each page.
 * arrangeClosely() runs arrange() once for each page width it tries and keeps the cheapest result.
 * arrange() asks the pages in turn for a place and opens a new one when they all refuse. A
 * rectangle is neither turned nor moved once it has its place.
 */
#include "art/tool/Packing.h"

#include <algorithm>
#include <functional>
#include <numeric>
#include <stdexcept>

namespace art
{

std::optional<cv::Point> FreeSpace::place(cv::Size size)
{
    const cv::Rect* best = nullptr;
    for (const cv::Rect& gap : gaps)
    {
        const bool fits = gap.width >= size.width && gap.height >= size.height;
        if (fits && (!best || std::pair(gap.y, gap.x) < std::pair(best->y, best->x)))
        {
            best = &gap;
        }
    }
    if (!best)
    {
        return std::nullopt;
    }
    // Copied out because `best` points into `gaps`, which take() rewrites.
    const cv::Point corner = best->tl();
    take({corner, size});
    return corner;
}

void FreeSpace::take(const cv::Rect& taken)
{
    std::vector<cv::Rect> pieces;
    const auto isCut = [&](const cv::Rect& gap) { return !(gap & taken).empty(); };
    for (const cv::Rect& gap : gaps)
    {
        if (isCut(gap))
        {
            // Left, right, upper and lower remainder, each as long as the gap allows, so they
            // overlap. Taking 4x3 from the corner of a 10x10 gap leaves 6x10 on the right and 10x7
            // below; the other two have no width or no height and are dropped further down.
            pieces.emplace_back(gap.x, gap.y, taken.x - gap.x, gap.height);
            pieces.emplace_back(taken.br().x, gap.y, gap.br().x - taken.br().x, gap.height);
            pieces.emplace_back(gap.x, gap.y, gap.width, taken.y - gap.y);
            pieces.emplace_back(gap.x, taken.br().y, gap.width, gap.br().y - taken.br().y);
        }
    }
    std::erase_if(gaps, isCut);
    for (const cv::Rect& piece : pieces)
    {
        // Keeps the rule that no gap lies inside another, which would only add repeated work.
        const auto surroundsPiece = [&](const cv::Rect& gap) { return (gap & piece) == piece; };
        if (!piece.empty() && std::ranges::none_of(gaps, surroundsPiece))
        {
            std::erase_if(gaps, [&](const cv::Rect& gap) { return (gap & piece) == gap; });
            gaps.push_back(piece);
        }
    }
}

Arrangement arrange(const std::vector<cv::Size>& sizes, int pageWidth, int pageHeight)
{
    Arrangement arrangement{.places = std::vector<Arrangement::Place>(sizes.size())};
    std::vector<std::size_t> order(sizes.size());
    std::iota(order.begin(), order.end(), 0);
    // Only the indices are sorted, so places[i] still belongs to sizes[i].
    std::ranges::stable_sort(order, std::greater(), [&](std::size_t i) { return sizes[i].height; });

    std::vector<FreeSpace> pages;
    std::vector<cv::Rect> used;
    for (const std::size_t i : order)
    {
        if (sizes[i].width > pageWidth || sizes[i].height > pageHeight)
        {
            throw std::runtime_error("a picture is larger than a page");
        }
        std::optional<cv::Point> corner;
        // Ends because an empty page has room for whatever passed the size check.
        for (std::size_t page = 0; !corner; ++page)
        {
            if (page == pages.size())
            {
                pages.emplace_back(pageWidth, pageHeight);
                used.emplace_back();
            }
            corner = pages[page].place(sizes[i]);
            if (corner)
            {
                used[page] |= cv::Rect(*corner, sizes[i]);
                arrangement.places[i] = {page, *corner};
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

Arrangement arrangeClosely(const std::vector<cv::Size>& sizes, int largestPage)
{
    Arrangement best;
    // Needs at least one size.
    const int widest = std::ranges::max(sizes, {}, &cv::Size::width).width;
    for (int width = widest; width <= largestPage; width += 8)
    {
        Arrangement arrangement = arrange(sizes, width, largestPage);
        // Pairs compare the page count first: one page of area 9000 beats two with 5000 together.
        // On a tie the narrower width, tried earlier, stays.
        const auto cost = [](const Arrangement& each) { return std::pair(each.pageCount, each.area); };
        if (best.places.empty() || cost(arrangement) < cost(best))
        {
            best = std::move(arrangement);
        }
    }
    return best;
}

} // namespace art
