#include "art/tool/ContactSheet.h"

#include "art/paint/Lettering.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>

namespace art
{
namespace
{
constexpr double sheetWidth = 1500;
constexpr double gap = 8;
constexpr double caption = 14;
constexpr double largestSide = 480;
} // namespace

void ContactSheet::add(const Order& order, const Canvas& picture)
{
    const Canvas plain = picture.atScale(1);
    const bool isLarge = plain.width() > largestSide || plain.height() > largestSide;
    entries.push_back({order.name, isLarge ? plain.fitted(largestSide, largestSide) : plain});
}

void ContactSheet::write(const std::string& file) const
{
    std::vector<Point> places;
    double x = gap;
    double y = gap;
    double rowHeight = 0;
    for (const Entry& entry : entries)
    {
        const double width = std::max(entry.picture.width(), 90.0);
        if (x + width > sheetWidth)
        {
            x = gap;
            y += rowHeight + gap;
            rowHeight = 0;
        }
        places.push_back({x, y});
        x += width + gap;
        rowHeight = std::max(rowHeight, entry.picture.height() + caption);
    }

    Canvas sheet(sheetWidth, y + rowHeight + gap, 1);
    sheet.pixels.setTo(cv::Vec4f(0.42F, 0.46F, 0.40F, 1));
    const Lettering style{.font = "text", .size = 11, .fill = {{0, colours::white}}, .outline = 0.8};
    for (std::size_t i = 0; i < entries.size(); ++i)
    {
        const Entry& entry = entries[i];
        sheet.draw(entry.picture, places[i].x, places[i].y);
        const Canvas name = letteringWithin(entry.name, std::max(entry.picture.width(), 90.0) + 4, 1, style);
        sheet.draw(name, places[i].x, places[i].y + entry.picture.height());
    }
    sheet.write(file);
}

} // namespace art
