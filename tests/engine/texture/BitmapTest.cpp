#include "engine/texture/Bitmap.h"

#include "engine/platform/Folders.h"

#include <gtest/gtest.h>

using engine::Bitmap;

TEST(Bitmap, comesBackFromItsFileWithStraightAlpha)
{
    Bitmap written(3, 2, 0xFF102030);
    written.setPixel(2, 1, 0x40FF8000);
    written.setPixel(3, 1, 0xFFFFFFFF);
    ASSERT_TRUE(written.writePng(engine::dataFolder() / "picture.png"));

    const auto read = Bitmap::read(engine::dataFolder() / "picture.png");
    ASSERT_TRUE(read);
    EXPECT_EQ(read->pixels(), written.pixels());
    EXPECT_EQ(read->pixel(2, 1), 0x40FF8000);
    EXPECT_EQ(read->pixel(-1, 0), 0U);
    EXPECT_EQ(read->pixel(0, 2), 0U);
    EXPECT_FALSE(Bitmap::read(engine::dataFolder() / "missing.png"));
    EXPECT_FALSE(Bitmap::decode({'G', 'I', 'F'}));
}
