/*
 * Named colour tones are looked up in three fixed tables, and ramps are interpolated between their
 * stops. The public lookups all go through `find`, which returns a reference into a table, so the
 * result stays valid for the whole run. An unknown name throws instead of falling back to a
 * default. `gradeRank` reads the rank from a row's position, which makes the order of `grades`
 * part of its meaning.
 */
#include "art/paint/Colour.h"

#include <algorithm>
#include <span>
#include <stdexcept>
#include <string>

namespace art
{
namespace
{

constexpr Tones tones(std::string_view name, unsigned light, unsigned middle, unsigned dark)
{
    return {Colour(light), Colour(middle), Colour(dark), name};
}

// Names are looked up separately in each table, so "gold" here has other tones than "gold" among
// the buttons.
constexpr std::array icons{
    tones("gold", 0xFFF0B4, 0xE2A63E, 0x844E16),   tones("bronze", 0xFFD8A8, 0xC08048, 0x683818),
    tones("silver", 0xFFFFFF, 0xC4CCD4, 0x6C7680), tones("iron", 0xD4DAE0, 0x868E98, 0x3E444E),
    tones("steel", 0xE4F0F8, 0x8CA6BC, 0x3C5468),  tones("wheat", 0xFFE88C, 0xE8B038, 0xA06418),
    tones("wood", 0xE2AA6E, 0xAA6A38, 0x64381A),   tones("leather", 0xD89A62, 0x8E5530, 0x4C2A16),
    tones("stone", 0xF0ECE2, 0xB0ACA2, 0x686460),  tones("red", 0xFF9678, 0xCE3224, 0x781210),
    tones("green", 0xCEF082, 0x68B034, 0x2A6218),  tones("blue", 0xBEE2FA, 0x5892C4, 0x224A78),
    tones("violet", 0xE8C4FF, 0x9C5CCC, 0x4A2070), tones("orange", 0xFFD890, 0xF08A28, 0x8C3C0C),
    tones("cream", 0xFFFAE8, 0xECDCB4, 0xBA9C68),  tones("ink", 0x603E22, 0x462A16, 0x2E1A0E),
    tones("grey", 0xA8A094, 0x7C756A, 0x4C463E),   tones("black", 0x5A5650, 0x2E2C2C, 0x121212),
    tones("white", 0xFFFFFF, 0xE2E8F0, 0x8894AC),  tones("pink", 0xFFE0EC, 0xF084AC, 0x98305C),
    tones("indigo", 0xC4C0FF, 0x6258DC, 0x281C80), tones("glass", 0xFFFFFF, 0xC8DCE4, 0x88A4B4),
    tones("fire", 0xFFD890, 0xF08A28, 0x8C3C0C),
};

constexpr std::array buttons{
    tones("green", 0xAACD54, 0x5C9226, 0x2C5814), tones("red", 0xE26046, 0xAA241A, 0x620E0C),
    tones("blue", 0x78A0C4, 0x3A5E84, 0x1C324E),  tones("brown", 0x966A40, 0x623E22, 0x3A2212),
    tones("gold", 0xFFE08A, 0xD89A30, 0x8A5410),  tones("violet", 0xB48AD8, 0x6E3E98, 0x3C1C5A),
    tones("dark", 0x4A3626, 0x2E2016, 0x1A110B),  tones("stone", 0xA8A298, 0x6E6A64, 0x403C38),
    tones("off", 0x847C70, 0x625B52, 0x46403A),
};

// Keep the rows in ascending rank: inserting or moving one changes what `gradeRank` returns.
constexpr std::array grades{
    tones("common", 0x968C7C, 0x6A6054, 0x3A342C), tones("uncommon", 0x70AA46, 0x427A28, 0x1E3C14),
    tones("rare", 0x5692CE, 0x2E62A0, 0x132A4E),   tones("famous", 0xA668CE, 0x74409C, 0x321649),
    tones("legend", 0xF09634, 0xBC661C, 0x602A0A), tones("mythic", 0xE24636, 0xA82820, 0x4E0A0C),
};

const Tones& find(std::span<const Tones> rows, std::string_view name)
{
    // Compares names exactly, including case, and takes the first match.
    const auto row = std::ranges::find(rows, name, &Tones::name);
    if (row == rows.end())
    {
        throw std::runtime_error("there are no tones named '" + std::string(name) + "'");
    }
    return *row;
}

} // namespace

Colour Ramp::at(float position) const
{
    // Finds the first stop at or after the position, so the stops must be in ascending order and
    // there must be at least one.
    const auto next = std::ranges::find_if(stops, [&](const Stop& stop) { return stop.at >= position; });
    if (next == stops.begin() || next == stops.end())
    {
        // Positions outside the stops take the colour of the nearest end.
        return next == stops.end() ? stops.back().colour : stops.front().colour;
    }
    const Stop& from = *(next - 1);
    // The earlier stop lies strictly before the position, so the divisor is above 0 even when two
    // stops coincide. With stops at 0 and 0.45, position 0.225 mixes both halves equally.
    return mix(from.colour, next->colour, (position - from.at) / (next->at - from.at));
}

const Tones& iconTones(std::string_view name)
{
    return find(icons, name);
}

const Tones& buttonTones(std::string_view name)
{
    return find(buttons, name);
}

const Tones& gradeTones(std::string_view name)
{
    return find(grades, name);
}

int gradeRank(std::string_view name)
{
    // Distance from the start of the table: "common" is 0 and "rare" is 2.
    return static_cast<int>(&gradeTones(name) - grades.data());
}

} // namespace art
