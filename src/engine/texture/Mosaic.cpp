#include "engine/texture/Mosaic.h"

#include <algorithm>

namespace engine
{

namespace
{

constexpr int stripHeight = 32;
constexpr int stepAcross = 16; ///< Emptiness is looked for in fields of this width.
constexpr int longestStrip = 512;
constexpr int longestRow = 2048;
constexpr int margin = 1; ///< Smoothing mixes a strip's edge with what lies beside it on the picture.

bool isEmpty(const Bitmap& picture, int left, int top)
{
    for (int y = top; y < top + stripHeight; ++y)
    {
        for (int x = left; x < left + stepAcross; ++x)
        {
            if (picture.pixel(x, y) != 0)
            {
                return false;
            }
        }
    }
    return true;
}

std::vector<Mosaic::Strip> cutStrips(const Bitmap& picture)
{
    std::vector<Mosaic::Strip> strips;
    for (int y = 0; y < picture.height(); y += stripHeight)
    {
        for (int x = 0; x < picture.width(); x += stepAcross)
        {
            if (isEmpty(picture, x, y))
            {
                continue;
            }
            const Rect field{static_cast<float>(x), static_cast<float>(y), stepAcross, stripHeight};
            Rect* const last = strips.empty() ? nullptr : &strips.back().onPicture;
            if (last && last->y == field.y && last->right() == field.x && last->width < longestStrip)
            {
                last->width += field.width;
            }
            else
            {
                strips.push_back({field, {}});
            }
        }
    }
    return strips;
}

/// Finds a place for each strip and tells how large the bitmap has to be.
Point arrange(std::vector<Mosaic::Strip>& strips)
{
    Point size;
    Point next;
    for (Mosaic::Strip& strip : strips)
    {
        const float width = strip.onPicture.width + 2 * margin;
        if (next.x + width > longestRow)
        {
            next = {0, size.y};
        }
        strip.onBitmap = next + Point{margin, margin};
        next.x += width;
        size = {std::max(size.x, next.x), next.y + stripHeight + 2 * margin};
    }
    return size;
}

void copy(const Bitmap& picture, const Mosaic::Strip& strip, Bitmap& bitmap)
{
    const auto left = static_cast<int>(strip.onPicture.x);
    const auto top = static_cast<int>(strip.onPicture.y);
    const auto width = static_cast<int>(strip.onPicture.width);
    const auto column = static_cast<int>(strip.onBitmap.x);
    const auto row = static_cast<int>(strip.onBitmap.y);
    for (int y = -margin; y < stripHeight + margin; ++y)
    {
        for (int x = -margin; x < width + margin; ++x)
        {
            bitmap.setPixel(column + x, row + y, picture.pixel(left + x, top + y));
        }
    }
}

} // namespace

Mosaic::Mosaic(const Bitmap& picture) : strips(cutStrips(picture)), bitmap(0, 0)
{
    const Point size = arrange(strips);
    bitmap = Bitmap(static_cast<int>(size.x), static_cast<int>(size.y));
    for (const Strip& strip : strips)
    {
        copy(picture, strip, bitmap);
    }
}

} // namespace engine
