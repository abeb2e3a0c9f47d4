/*
 * Keeps a table of named finishes, each with three tones from light to dark, a shine and perhaps a
 * texture. The texture functions turn a spot on a solid into a small change of brightness, built
 * from sines and from bumps, a smooth noise that blends the values lattice gives to whole-number
 * places. Nothing here draws from a random generator, so the same spot gets the same value in
 * every picture.
 */
#include "art/recipes/models/Finishes.h"

#include <array>
#include <cmath>
#include <map>
#include <stdexcept>

namespace art
{
namespace
{

// Mixes the three numbers into one hash and maps 16 bits of it to the range from -1 to 1. The
// arithmetic is unsigned so that overflow wraps and negative places work too.
double lattice(int x, int y, int z)
{
    std::uint32_t hash = static_cast<std::uint32_t>(x) * 374761393U +
                         static_cast<std::uint32_t>(y) * 668265263U +
                         static_cast<std::uint32_t>(z) * 2147483647U;
    hash = (hash ^ hash >> 13) * 1274126177U;
    return static_cast<double>((hash ^ hash >> 16) & 0xFFFF) / 0xFFFF * 2 - 1;
}

/// Smooth random values from -1 to 1 in space.
double bumps(Spot at)
{
    // Rounding down, not towards zero, keeps the share between 0 and 1 for negative places too:
    // -0.3 lies in cell -1 with a share of 0.7.
    const Spot cell{std::floor(at[0]), std::floor(at[1]), std::floor(at[2])};
    Spot share = at - cell;
    for (int i = 0; i < 3; ++i)
    {
        // Flattens the blend at both ends of a cell, so that no creases show at its borders; 0.25
        // becomes 0.156.
        share[i] = share[i] * share[i] * (3 - 2 * share[i]);
    }
    double sum = 0;
    for (int corner = 0; corner < 8; ++corner)
    {
        double weight = 1;
        std::array<int, 3> place{};
        for (int i = 0; i < 3; ++i)
        {
            // Each bit of the corner number chooses the near or far side of one axis: corner 5 is
            // far in the first and third. The eight weights add up to 1, so the sum stays within
            // -1 to 1.
            const bool isFar = (corner >> i & 1) != 0;
            weight *= isFar ? share[i] : 1 - share[i];
            place.at(static_cast<std::size_t>(i)) = static_cast<int>(cell[i]) + (isFar ? 1 : 0);
        }
        sum += weight * lattice(place[0], place[1], place[2]);
    }
    return sum;
}

double grain(Spot at)
{
    // The noise changes slowly along the solid and quickly across it, which draws it out into
    // streaks along the length.
    return 0.16 * bumps({at[0] * 0.12, at[1] * 1.1, at[2] * 1.1}) +
           0.07 * bumps({at[0] * 0.4, at[1] * 2.6, at[2] * 2.6});
}

double roughGrain(Spot at)
{
    return 1.7 * grain(at) + 0.1 * bumps(at * 0.35);
}

double yearRings(Spot at)
{
    // Depends mainly on the distance from the axis, so rings about 2 points apart appear on a cut
    // end; the noise makes them uneven.
    return 0.13 * std::sin(std::hypot(at[1], at[2]) * 3.2 + bumps(at * 0.4));
}

double dents(Spot at)
{
    return 0.08 * bumps(at * 0.7) + 0.05 * bumps(at * 1.6);
}

double hewn(Spot at)
{
    return 0.16 * bumps(at * 0.45) + 0.12 * bumps(at * 1.3);
}

double mail(Spot at)
{
    return 0.16 * std::sin(at[0] * 4.2) * std::sin(at[1] * 4.2 + at[2] * 2);
}

double folds(Spot at)
{
    return 0.1 * std::sin(at[1] * 1.5 + 0.8 * bumps(at * 0.3)) + 0.05 * bumps(at * 0.9);
}

} // namespace

const Finish& finish(const std::string& name)
{
    // Built at the first call and not changed afterwards, so the returned references stay valid
    // until the program ends.
    static const std::map<std::string, Finish> finishes{
        {"wood", {{Colour(0xD8A468), Colour(0x935B30), Colour(0x341A0C)}, 0, grain}},
        {"oldwood", {{Colour(0xB89A78), Colour(0x6E5236), Colour(0x26180E)}, 0, roughGrain}},
        {"bark", {{Colour(0xA07C58), Colour(0x5A3D27), Colour(0x1E1209)}, 0, roughGrain}},
        {"cut", {{Colour(0xF6DCA8), Colour(0xCE9E66), Colour(0x6A401C)}, 0, yearRings}},
        {"straw", {{Colour(0xF8E29A), Colour(0xC99C46), Colour(0x543812)}, 0, yearRings}},
        {"iron", {{Colour(0xA8ACB8), Colour(0x4C5058), Colour(0x121318)}, 0.45, dents}},
        {"steel", {{Colour(0xE6EEF6), Colour(0x7C8CA0), Colour(0x1A222E)}, 0.9, nullptr}},
        {"blade", {{Colour(0xFFFFFF), Colour(0xBCCAD8), Colour(0x4C5C72)}, 0.6, nullptr}},
        {"mail", {{Colour(0xB4BAC6), Colour(0x626A78), Colour(0x1C2028)}, 0.2, mail}},
        {"bronze", {{Colour(0xFFC880), Colour(0xA4662A), Colour(0x341608)}, 0.8, dents}},
        {"gold", {{Colour(0xFFF0A8), Colour(0xD89C32), Colour(0x5A320A)}, 0.8, nullptr}},
        {"stone", {{Colour(0xD8D2C4), Colour(0x8A8478), Colour(0x2E2B28)}, 0, hewn}},
        {"earth", {{Colour(0xB08A5C), Colour(0x6E4E30), Colour(0x281A0E)}, 0, hewn}},
        {"leather", {{Colour(0xB88250), Colour(0x6C4026), Colour(0x221008)}, 0.1, dents}},
        {"rope", {{Colour(0xF0DCB0), Colour(0xB09260), Colour(0x4E381E)}, 0, folds}},
        {"skin", {{Colour(0xFCD2A4), Colour(0xD48E58), Colour(0x642E16)}, 0.05, nullptr}},
        {"hair", {{Colour(0x9C6638), Colour(0x54301A), Colour(0x1C0E06)}, 0.1, grain}},
        {"dark", {{Colour(0x4A423C), Colour(0x221C1A), Colour(0x080604)}, 0.1, nullptr}},
        {"chestnut", {{Colour(0xC07A44), Colour(0x733D1F), Colour(0x240F07)}, 0.25, nullptr}},
        {"greycoat", {{Colour(0xDCDCE2), Colour(0x8C8E9A), Colour(0x30323E)}, 0.25, nullptr}},
        {"whitecoat", {{Colour(0xFFFFFF), Colour(0xCFCAC2), Colour(0x5E5A5A)}, 0.2, nullptr}},
        {"oxhide", {{Colour(0xC88A58), Colour(0x8A4E2A), Colour(0x2E140A)}, 0.1, dents}},
        {"horn", {{Colour(0xFFF6DC), Colour(0xD0BE98), Colour(0x5E4C34)}, 0.3, nullptr}},
        {"red", {{Colour(0xF26448), Colour(0xAE2018), Colour(0x3C0606)}, 0, folds}},
        {"blue", {{Colour(0x6EA4EE), Colour(0x2656A8), Colour(0x0A1A3C)}, 0, folds}},
        {"violet", {{Colour(0xC08CF0), Colour(0x6C30A2), Colour(0x220C3E)}, 0, folds}},
        {"linen", {{Colour(0xFAF0DA), Colour(0xC8B28A), Colour(0x52422C)}, 0, folds}},
        {"wool", {{Colour(0xA89880), Colour(0x5E5142), Colour(0x201810)}, 0, folds}},
    };
    const auto found = finishes.find(name);
    if (found == finishes.end())
    {
        throw std::runtime_error("nothing is made of '" + name + "'");
    }
    return found->second;
}

} // namespace art
