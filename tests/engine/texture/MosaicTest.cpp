/*
 * Cuts a wide, nearly empty picture into a Mosaic and puts it together again from the strips. The
 * result must equal the original, while the packed bitmap needs less than a quarter of its pixels.
 */
#include "engine/texture/Mosaic.h"

#include <gtest/gtest.h>

using engine::AlphaColor;
using engine::Bitmap;
using engine::Mosaic;

TEST(Mosaic, keepsAllThatIsVisibleAndItsNeighbours)
{
    Bitmap picture(2500, 300);
    for (int x = 0; x < picture.width(); ++x)
    {
        // A slanting line, one row lower every ten columns: row 20 at x 0, row 269 at x 2499. Each
        // pixel has its own colour, so a swapped one is noticed.
        picture.setPixel(x, 20 + x / 10, 0xFF000000U + static_cast<AlphaColor>(x));
    }
    const Mosaic mosaic(picture);
    EXPECT_LT(mosaic.bitmap.pixels().size(), picture.pixels().size() / 4);
    EXPECT_LE(mosaic.bitmap.width(), 2048) << "Some phones know no wider ones.";

    Bitmap joined(picture.width(), picture.height());
    for (const Mosaic::Strip& strip : mosaic.strips)
    {
        const auto& [left, top, width, height] = strip.onPicture;
        // Runs from -1 up to and including the height, so the ring around each strip is compared
        // too.
        for (float y = -1; y <= height; ++y)
        {
            for (float x = -1; x <= width; ++x)
            {
                const AlphaColor pixel = mosaic.bitmap.pixel(static_cast<int>(strip.onBitmap.x + x),
                                                             static_cast<int>(strip.onBitmap.y + y));
                ASSERT_EQ(pixel, picture.pixel(static_cast<int>(left + x), static_cast<int>(top + y)));
                joined.setPixel(static_cast<int>(left + x), static_cast<int>(top + y), pixel);
            }
        }
    }
    EXPECT_EQ(joined.pixels(), picture.pixels());
}
