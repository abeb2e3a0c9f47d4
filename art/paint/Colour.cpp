#include "art/paint/Colour.h"

#include <algorithm>
#include <span>
#include <stdexcept>
#include <string>

namespace art
{
namespace
{

struct NamedTones
{
    std::string_view name;
    Tones tones;
};

constexpr Tones tones(unsigned light, unsigned middle, unsigned dark)
{
    return {Colour(light), Colour(middle), Colour(dark)};
}

constexpr std::array icons{
    NamedTones{"gold", tones(0xFFF0B4, 0xE2A63E, 0x844E16)},
    NamedTones{"bronze", tones(0xFFD8A8, 0xC08048, 0x683818)},
    NamedTones{"silver", tones(0xFFFFFF, 0xC4CCD4, 0x6C7680)},
    NamedTones{"iron", tones(0xECF0F4, 0xA0A8B2, 0x545C68)},
    NamedTones{"steel", tones(0xD2E4F0, 0x7090AA, 0x344C64)},
    NamedTones{"wheat", tones(0xFFE88C, 0xE8B038, 0xA06418)},
    NamedTones{"wood", tones(0xE2AA6E, 0xAA6A38, 0x64381A)},
    NamedTones{"leather", tones(0xD89A62, 0x8E5530, 0x4C2A16)},
    NamedTones{"stone", tones(0xF0ECE2, 0xB0ACA2, 0x686460)},
    NamedTones{"red", tones(0xFF9678, 0xCE3224, 0x781210)},
    NamedTones{"green", tones(0xCEF082, 0x68B034, 0x2A6218)},
    NamedTones{"blue", tones(0xBEE2FA, 0x5892C4, 0x224A78)},
    NamedTones{"violet", tones(0xE8C4FF, 0x9C5CCC, 0x4A2070)},
    NamedTones{"orange", tones(0xFFD890, 0xF08A28, 0x8C3C0C)},
    NamedTones{"cream", tones(0xFFFAE8, 0xECDCB4, 0xBA9C68)},
    NamedTones{"ink", tones(0x603E22, 0x462A16, 0x2E1A0E)},
    NamedTones{"grey", tones(0xA8A094, 0x7C756A, 0x4C463E)},
    NamedTones{"black", tones(0x3A3836, 0x222020, 0x101010)},
};

constexpr std::array buttons{
    NamedTones{"green", tones(0xAACD54, 0x5C9226, 0x2C5814)},
    NamedTones{"red", tones(0xE26046, 0xAA241A, 0x620E0C)},
    NamedTones{"blue", tones(0x78A0C4, 0x3A5E84, 0x1C324E)},
    NamedTones{"brown", tones(0x966A40, 0x623E22, 0x3A2212)},
    NamedTones{"gold", tones(0xFFE08A, 0xD89A30, 0x8A5410)},
    NamedTones{"violet", tones(0xB48AD8, 0x6E3E98, 0x3C1C5A)},
    NamedTones{"dark", tones(0x4A3626, 0x2E2016, 0x1A110B)},
    NamedTones{"stone", tones(0xA8A298, 0x6E6A64, 0x403C38)},
    NamedTones{"off", tones(0x847C70, 0x625B52, 0x46403A)},
};

constexpr std::array grades{
    NamedTones{"common", tones(0x968C7C, 0x6A6054, 0x3A342C)},
    NamedTones{"uncommon", tones(0x70AA46, 0x427A28, 0x1E3C14)},
    NamedTones{"rare", tones(0x5692CE, 0x2E62A0, 0x132A4E)},
    NamedTones{"famous", tones(0xA668CE, 0x74409C, 0x321649)},
    NamedTones{"legend", tones(0xF09634, 0xBC661C, 0x602A0A)},
    NamedTones{"mythic", tones(0xE24636, 0xA82820, 0x4E0A0C)},
};

const Tones& find(std::span<const NamedTones> rows, std::string_view name)
{
    const auto row = std::ranges::find(rows, name, &NamedTones::name);
    if (row == rows.end())
    {
        throw std::runtime_error("there are no tones named '" + std::string(name) + "'");
    }
    return row->tones;
}

} // namespace

Colour Ramp::at(float position) const
{
    const auto next = std::ranges::find_if(stops, [&](const Stop& stop) { return stop.at >= position; });
    if (next == stops.begin() || next == stops.end())
    {
        return next == stops.end() ? stops.back().colour : stops.front().colour;
    }
    const Stop& from = *(next - 1);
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

} // namespace art
