#include "server/signIn/Captcha.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <span>
#include <vector>

namespace
{

// In pixels, two for each point on the screen: games take no file of more than 64 KB. A row of such a picture
// needs a multiple of four.
constexpr int digitWidth = 44;
constexpr int margin = 12;
constexpr int height = 88;
constexpr int border = 4;

struct Point
{
    float x = 0;
    float y = 0;
};

/// A pen runs smoothly through these points. Where it turns a corner it begins anew.
using Stroke = std::vector<Point>;

/// As scribes write them, 16 wide and 24 high.
const std::array<std::vector<Stroke>, 10>& digitShapes()
{
    static const std::array<std::vector<Stroke>, 10> shapes{{
        {{{8, 0.5F}, {3, 4}, {1.5F, 12}, {3, 20}, {8, 23.5F}, {13, 20}, {14.5F, 12}, {13, 4}, {8, 0.5F}}},
        {{{4, 5}, {6.5F, 3.5F}, {8.5F, 1}}, {{8.5F, 1}, {8.5F, 23}}, {{4.5F, 23.3F}, {12.5F, 23.3F}}},
        {{{2.5F, 6}, {4, 2}, {8, 0.6F}, {12, 2.2F}, {13.3F, 6.2F}, {11, 12}, {2, 23}},
         {{2, 23}, {14.5F, 23}}},
        {{{2.5F, 4}, {4.5F, 1.5F}, {8, 0.6F}, {11.8F, 2}, {12.8F, 5.6F}, {11, 9.5F}, {7, 11}},
         {{7, 11}, {11.5F, 12.3F}, {14, 16.8F}, {12, 21.6F}, {7.5F, 23.5F}, {2, 21}}},
        {{{10.5F, 1}, {1.5F, 16.5F}}, {{1.5F, 16.5F}, {15, 16.5F}}, {{10.8F, 1}, {10.8F, 23.3F}}},
        {{{13, 1}, {4.8F, 1}},
         {{4.8F, 1}, {4, 10.5F}},
         {{4, 10.5F}, {8, 9}, {12.3F, 10.8F}, {14, 15.8F}, {12, 21.4F}, {7.5F, 23.5F}, {2, 21}}},
        {{{12.8F, 1},
          {6, 5.5F},
          {2.3F, 12},
          {2.2F, 18.4F},
          {5, 22.8F},
          {8.5F, 23.5F},
          {12.6F, 21.5F},
          {14.2F, 16.8F},
          {12.4F, 12},
          {8.5F, 10.4F},
          {4.6F, 11.8F},
          {2.2F, 15.5F}}},
        {{{2.2F, 1}, {14, 1}}, {{14, 1}, {9.5F, 10.5F}, {6.8F, 23.3F}}},
        {{{8, 11},
          {3.9F, 8.6F},
          {3.2F, 4.4F},
          {8, 0.6F},
          {12.8F, 4.4F},
          {12, 8.4F},
          {8, 11},
          {3.2F, 14.2F},
          {2.2F, 19},
          {8, 23.5F},
          {13.8F, 19},
          {12.8F, 14.2F},
          {8, 11}}},
        {{{3.2F, 23.3F},
          {10, 18.8F},
          {13.7F, 12.3F},
          {13.8F, 5.9F},
          {11, 1.5F},
          {7.5F, 0.8F},
          {3.4F, 2.8F},
          {1.8F, 7.5F},
          {3.6F, 12.3F},
          {7.5F, 13.9F},
          {11.4F, 12.5F},
          {13.8F, 8.8F}}},
    }};
    return shapes;
}

/// Between the middle two of four points.
Point between(const std::array<Point, 4>& points, float part)
{
    const auto along = [part](float a, float b, float c, float d)
    { return b + part / 2 * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a))); };
    const auto& [a, b, c, d] = points;
    return {along(a.x, b.x, c.x, d.x), along(a.y, b.y, c.y, d.y)};
}

class Paper
{
public:
    explicit Paper(int digits) : width(digits * digitWidth + 2 * margin), ink(width * height) {}

    void write(int digit, int place)
    {
        constexpr float scale = 2.27F;
        const Point corner{static_cast<float>(margin + place * digitWidth) + 4, 17};
        for (const Stroke& stroke : digitShapes()[digit])
        {
            for (std::size_t i = 0; i + 1 < stroke.size(); ++i)
            {
                const std::array around{stroke[i == 0 ? 0 : i - 1], stroke[i], stroke[i + 1],
                                        stroke[std::min(i + 2, stroke.size() - 1)]};
                for (float part = 0; part <= 1; part += 0.01F)
                {
                    const Point pen = between(around, part);
                    press({corner.x + pen.x * scale, corner.y + pen.y * scale});
                }
            }
        }
    }

    /// From 0, blank, to 1.
    float inkAt(int x, int y) const { return ink[y * width + x]; }

    const int width;

private:
    /// The nib is broad and held aslant, so that strokes are thick or thin by their direction.
    void press(Point pen)
    {
        constexpr Point nib{2.6F, -1.6F}; // From its middle to its right end.
        constexpr float thickness = 0.75F;
        constexpr int reach = 5;
        const int left = static_cast<int>(pen.x);
        const int top = static_cast<int>(pen.y);
        for (int y = std::max(top - reach, 0); y <= std::min(top + reach, height - 1); ++y)
        {
            for (int x = std::max(left - reach, 0); x <= std::min(left + reach, width - 1); ++x)
            {
                const Point away{static_cast<float>(x) - pen.x, static_cast<float>(y) - pen.y};
                const float along = std::clamp(
                    (away.x * nib.x + away.y * nib.y) / (nib.x * nib.x + nib.y * nib.y), -1.0F, 1.0F);
                const float distance = std::hypot(away.x - along * nib.x, away.y - along * nib.y);
                float& here = ink[y * width + x];
                here = std::max(here, std::clamp(thickness + 0.5F - distance, 0.0F, 1.0F));
            }
        }
    }

    std::vector<float> ink;
};

using Colour = std::array<float, 3>; ///< Blue, green, red.

constexpr Colour inkColour{24, 38, 62};
constexpr Colour parchment{176, 216, 236};
constexpr Colour edgeColour{30, 52, 86};

/// Parchment is darker towards its edge, which is bound in leather.
Colour paperAt(const Paper& paper, int x, int y)
{
    constexpr float shade = 17;
    const int toEdge = std::min({x, y, paper.width - 1 - x, height - 1 - y});
    if (toEdge < border)
    {
        return edgeColour;
    }
    Colour colour = parchment;
    const float dark = 50 * std::exp(-static_cast<float>(toEdge - border) / shade);
    std::ranges::for_each(colour, [dark](float& part) { part -= dark; });
    return colour;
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
    Paper paper(static_cast<int>(digits.size()));
    for (std::size_t place = 0; place < digits.size(); ++place)
    {
        paper.write(digits[place] - '0', static_cast<int>(place));
    }
    std::string picture = header(paper.width);
    for (int y = height - 1; y >= 0; --y) // Such a picture begins with its lowest row.
    {
        for (int x = 0; x < paper.width; ++x)
        {
            const Colour blank = paperAt(paper, x, y);
            const float ink = paper.inkAt(x, y);
            for (std::size_t part = 0; part < blank.size(); ++part)
            {
                picture += static_cast<char>(std::lround(std::lerp(blank[part], inkColour[part], ink)));
            }
        }
    }
    return picture;
}
