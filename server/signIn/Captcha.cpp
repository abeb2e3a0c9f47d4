#include "server/signIn/Captcha.h"

#include <array>
#include <cstdint>

namespace
{

constexpr int digitWidth = 25;
constexpr int height = 44;

struct Bar
{
    int x;
    int y;
    int width;
    int height;
};

// The seven bars of a digit, as on a clock radio: top, upper left, upper right, middle, lower left, lower
// right, bottom.
constexpr std::array bars{Bar{4, 5, 16, 4},  Bar{2, 7, 4, 14},   Bar{18, 7, 4, 14}, Bar{4, 19, 16, 4},
                          Bar{2, 21, 4, 14}, Bar{18, 21, 4, 14}, Bar{4, 33, 16, 4}};

/// The bars that each digit shows; the first is the highest bit.
constexpr std::array shownBars{0b1110111, 0b0010010, 0b1011101, 0b1011011, 0b0111010,
                               0b1101011, 0b1101111, 0b1010010, 0b1111111, 0b1111011};

bool isInked(int digit, int x, int y)
{
    for (std::size_t i = 0; i < bars.size(); ++i)
    {
        const Bar& bar = bars[i];
        const bool isShown = (shownBars[digit] >> (bars.size() - 1 - i) & 1) != 0;
        if (isShown && x >= bar.x && x < bar.x + bar.width && y >= bar.y && y < bar.y + bar.height)
        {
            return true;
        }
    }
    return false;
}

std::string littleEndian(std::uint32_t number, int bytes)
{
    std::string text;
    for (int i = 0; i < bytes; ++i)
    {
        text += static_cast<char>(number >> (8 * i));
    }
    return text;
}

std::string header(int width)
{
    constexpr int headerSize = 54;
    const int pixelSize = width * height * 3;
    return "BM" + littleEndian(headerSize + pixelSize, 4) + littleEndian(0, 4) + littleEndian(headerSize, 4) +
           littleEndian(40, 4) + littleEndian(width, 4) + littleEndian(height, 4) + littleEndian(1, 2) +
           littleEndian(24, 2) + littleEndian(0, 4) + littleEndian(pixelSize, 4) + std::string(16, '\0');
}

} // namespace

std::string practice::drawCaptcha(std::string_view digits)
{
    const std::string ink = "\x20\x30\x60"; // Blue, green, red.
    const std::string paper = "\xC0\xE0\xF0";
    const int width = static_cast<int>(digits.size()) * digitWidth;
    std::string picture = header(width);
    for (int y = height - 1; y >= 0; --y) // Such a picture begins with its lowest row.
    {
        for (int x = 0; x < width; ++x)
        {
            const int place = x / digitWidth;
            const int sway = place % 2 == 0 ? 0 : 3;
            picture += isInked(digits[place] - '0', x % digitWidth, y - sway) ? ink : paper;
        }
    }
    return picture;
}
