#include "engine/texture/PictureHead.h"

#include <SDL_image.h>

#include <algorithm>
#include <string_view>

namespace engine
{

namespace
{
using Bytes = std::span<const unsigned char>;

/// The highest byte comes first; beyond the end of the file they are 0.
std::uint32_t numberAt(Bytes file, std::size_t place, std::size_t size)
{
    std::uint32_t number = 0;
    for (std::size_t i = place; i < place + size; ++i)
    {
        number = number << 8 | (i < file.size() ? file[i] : 0U);
    }
    return number;
}

std::uint32_t reversedNumberAt(Bytes file, std::size_t place)
{
    return __builtin_bswap32(numberAt(file, place, 4));
}

bool hasText(Bytes file, std::size_t place, std::string_view text)
{
    return file.size() >= place + text.size() &&
           std::ranges::equal(file.subspan(place, text.size()), text, {}, {},
                              [](char symbol) { return static_cast<unsigned char>(symbol); });
}

/// Goes from segment to segment until the frame begins. Markers without a length have no business before it,
/// and would lead us elsewhere than whoever decodes the picture.
PictureHead readJpegHead(Bytes file)
{
    std::size_t place = 2;
    while (true)
    {
        const std::uint32_t marker = numberAt(file, place, 2);
        if (marker < 0xFFC0 || marker == 0xFFFF || (marker >= 0xFFD0 && marker <= 0xFFD9))
        {
            return {};
        }
        if (marker <= 0xFFCF && marker != 0xFFC4 && marker != 0xFFC8 && marker != 0xFFCC)
        {
            return {numberAt(file, place + 7, 2), numberAt(file, place + 5, 2), IMG_LoadJPG_RW};
        }
        place += 2 + numberAt(file, place + 2, 2);
    }
}
} // namespace

PictureHead readPictureHead(Bytes file)
{
    if (hasText(file, 0, "\x89PNG\r\n\x1A\n") && hasText(file, 12, "IHDR"))
    {
        return {numberAt(file, 16, 4), numberAt(file, 20, 4), IMG_LoadPNG_RW};
    }
    if (hasText(file, 0, "\xFF\xD8"))
    {
        return readJpegHead(file);
    }
    constexpr std::uint32_t oldHeader = 12; // Its sizes lie elsewhere.
    if (hasText(file, 0, "BM") && reversedNumberAt(file, 14) > oldHeader)
    {
        return {reversedNumberAt(file, 18), reversedNumberAt(file, 22), IMG_LoadBMP_RW};
    }
    return {};
}

} // namespace engine
