#pragma once

#include <array>
#include <string_view>
#include <vector>

namespace art
{

/// Red, green and blue from 0 to 1.
struct Colour
{
    float red = 0;
    float green = 0;
    float blue = 0;

    constexpr Colour() = default;
    constexpr Colour(float r, float g, float b) : red(r), green(g), blue(b) {}
    /// From the usual notation, 0xD6A046.
    constexpr explicit Colour(unsigned rgb)
        : red(static_cast<float>(rgb >> 16 & 255) / 255), green(static_cast<float>(rgb >> 8 & 255) / 255),
          blue(static_cast<float>(rgb & 255) / 255)
    {
    }

    constexpr Colour operator*(float factor) const { return {red * factor, green * factor, blue * factor}; }
    constexpr Colour operator+(Colour other) const
    {
        return {red + other.red, green + other.green, blue + other.blue};
    }
};

constexpr Colour mix(Colour from, Colour to, float share)
{
    return from * (1 - share) + to * share;
}

/// Colours along a way from 0 to 1.
class Ramp
{
public:
    struct Stop
    {
        float at;
        Colour colour;
    };

    Ramp(std::initializer_list<Stop> rampStops) : stops(rampStops) {}
    Colour at(float position) const;

private:
    std::vector<Stop> stops;
};

/// Three tones: lit, own colour, shaded.
struct Tones
{
    Colour light;
    Colour middle;
    Colour dark;
    std::string_view name = {};

    Ramp ramp() const { return {{0, light}, {0.45F, middle}, {1, dark}}; }
};

namespace colours
{
inline constexpr Colour ink{0x1A0F08};
inline constexpr Colour gold{0xD6A046};
inline constexpr Colour cream{0xFFF3D4};
inline constexpr Colour goldText{0xFFDE82};
inline constexpr Colour black{0x000000};
inline constexpr Colour white{0xFFFFFF};
} // namespace colours

/// What things are made of, by name: gold, steel, wood, leather, cream, glass, red, green, blue …
const Tones& iconTones(std::string_view name);

/// Tones of buttons and coloured discs by name: green, red, blue, brown, gold, off …
const Tones& buttonTones(std::string_view name);

/// Glow behind items: common, uncommon, rare, famous, legend, mythic.
const Tones& gradeTones(std::string_view name);
/// From 0, common, to 5, mythic.
int gradeRank(std::string_view name);

} // namespace art
