/*
 * Takes a small picture to a PNG file and back, then has SDL and SDL_image encode plain pictures
 * and decodes those from memory. The first test covers colours with alpha and pixels outside the
 * picture, the second the limits on file length and width. Both leave their files in the data
 * folder.
 */
#include "engine/texture/Bitmap.h"

#include "engine/platform/Folders.h"

#include <SDL_image.h>
#include <gtest/gtest.h>

#include <fstream>

using engine::Bitmap;

TEST(Bitmap, comesBackFromItsFileWithStraightAlpha)
{
    Bitmap written(3, 2, 0xFF102030);
    // Straight alpha matters here: multiplied by 0x40, the red 0xFF would come back as 0x40 and
    // the comparisons below would fail.
    written.setPixel(2, 1, 0x40FF8000);
    written.setPixel(3, 1, 0xFFFFFFFF);
    ASSERT_TRUE(written.writePng(engine::dataFolder() / "picture.png"));

    const auto read = Bitmap::read(engine::dataFolder() / "picture.png");
    ASSERT_TRUE(read);
    EXPECT_EQ(read->pixels(), written.pixels());
    EXPECT_EQ(read->pixel(2, 1), 0x40FF8000);
    // Outside the picture there is no error, only a transparent 0.
    EXPECT_EQ(read->pixel(-1, 0), 0U);
    EXPECT_EQ(read->pixel(0, 2), 0U);
    EXPECT_FALSE(Bitmap::read(engine::dataFolder() / "missing.png"));
}

TEST(Bitmap, decodesWhatOthersSendUnlessItIsTooLarge)
{
    const auto encode = [](auto save, int width)
    {
        const std::string path = engine::dataFolder() / "picture";
        SDL_Surface* const picture = SDL_CreateRGBSurface(0, width, 20, 24, 0, 0, 0, 0);
        EXPECT_EQ(save(picture, path.c_str()), 0);
        SDL_FreeSurface(picture);
        std::ifstream file(path, std::ios::binary);
        return std::vector<unsigned char>(std::istreambuf_iterator<char>(file), {});
    };
    struct Kind
    {
        const char* name;
        int (*save)(SDL_Surface* picture, const char* path);
    };
    for (const Kind& kind :
         {Kind{"PNG", IMG_SavePNG},
          Kind{"JPEG", [](SDL_Surface*picture, const char*path) { return IMG_SaveJPG(picture, path, 90); }},
          Kind{"BMP", [](SDL_Surface*picture, const char*path) { return SDL_SaveBMP(picture, path); }}})
    {
        SCOPED_TRACE(kind.name);
        std::vector<unsigned char> file = encode(kind.save, 100);
        const auto decoded = Bitmap::decode(file);
        ASSERT_TRUE(decoded);
        EXPECT_EQ(decoded->width(), 100);
        EXPECT_EQ(decoded->height(), 20);

        // The front is still the picture just decoded and zeros fill the rest, so only the length
        // is a reason to refuse it.
        file.resize(Bitmap::longestFile + 1);
        EXPECT_FALSE(Bitmap::decode(file));
        EXPECT_FALSE(Bitmap::decode(encode(kind.save, Bitmap::longestSide + 1)));
    }
    EXPECT_FALSE(Bitmap::decode({}));
}
