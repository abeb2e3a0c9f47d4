#pragma once

#include <algorithm>
#include <array>
#include <string_view>

/// Whatever helps or protects a city for a while, in the order in which the game lists it.
struct BuffKind
{
    enum Id
    {
        heroExperience = 100,
        peace = 101,
        fastTrack = 104, ///< More buildings at a time.
        attack = 105,
        defense = 106,
        doubleStores = 200,
        food = 204,
        iron = 205,
        stone = 206,
        lumber = 207
    };

    Id id;
    std::string_view effect;
    std::array<int, 3> items; ///< What brings it; 0: no more. The first one is its picture.
};

inline constexpr std::array buffKinds{
    BuffKind{BuffKind::doubleStores, "Increase the capacity of warehouse  by 100%.", {116}},
    BuffKind{BuffKind::peace,
             "Use for peacetime. All your cities will be protected from being attacked by others.",
             {117, 161}},
    BuffKind{BuffKind::heroExperience,
             "In 24 hours, increase 100% of your hero’s experience when rewarded.",
             {125}},
    BuffKind{BuffKind::fastTrack, "Allow two more buildings to be constructed at a time.", {156, 157, 158}},
    BuffKind{BuffKind::attack, "Increase troops' attack ability by 20%.", {195, 196}},
    BuffKind{BuffKind::defense, "Increase troops' defense ability by 20%.", {197, 198}},
    BuffKind{BuffKind::food, "Increase production of food by 20%.", {183, 184}},
    BuffKind{BuffKind::iron, "Increase production of iron by 20%.", {185, 186}},
    BuffKind{BuffKind::stone, "Increase production of stone by 20%.", {187, 188}},
    BuffKind{BuffKind::lumber, "Increase production of lumber by 20%.", {189, 190}},
};

constexpr const BuffKind& buffKind(BuffKind::Id id)
{
    return *std::ranges::find(buffKinds, id, &BuffKind::id);
}
