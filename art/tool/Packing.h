#pragma once

#include <opencv2/core.hpp>

#include <optional>
#include <vector>

namespace art
{

/// The room that is left on a page.
class FreeSpace
{
public:
    FreeSpace(int pageWidth, int pageHeight) : gaps{{0, 0, pageWidth, pageHeight}} {}

    /// Takes the place where the rectangle ends up highest, the leftmost of them.
    std::optional<cv::Point> place(cv::Size size);

private:
    void take(const cv::Rect& taken);

    /// All largest free rectangles. They overlap.
    std::vector<cv::Rect> gaps;
};

/// Where rectangles lie on pages of one width.
struct Arrangement
{
    struct Place
    {
        std::size_t page;
        cv::Point corner;
    };
    std::vector<Place> places;
    std::size_t pageCount = 0;
    /// Of all pages together, each cut off where nothing follows.
    double area = 0;
};

/// Puts each rectangle on the first page that has room for it, the highest ones first.
Arrangement arrange(const std::vector<cv::Size>& sizes, int pageWidth, int pageHeight);

/// Tries pages of many widths: as few pages as possible, then as small ones as possible.
Arrangement arrangeClosely(const std::vector<cv::Size>& sizes, int largestPage);

} // namespace art
