#pragma once

#include <opencv2/core.hpp>

#include <optional>
#include <vector>

namespace art
{

/// Packs rectangles into a page: each one goes where it ends up highest. Only the outline of
/// what lies there already is remembered.
class Skyline
{
public:
    Skyline(int pageWidth, int pageHeight)
        : size(pageWidth, pageHeight), depths(static_cast<std::size_t>(pageWidth))
    {
    }

    std::optional<cv::Point> place(int width, int height);

private:
    cv::Size size;
    /// How far each column is filled.
    std::vector<int> depths;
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

/// Puts each rectangle on the first page that has room for it.
Arrangement arrange(const std::vector<cv::Size>& sizes, int pageWidth, int pageHeight);

} // namespace art
