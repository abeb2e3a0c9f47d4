/*
 * Keeps the table of how units are drawn and derives the names of their pictures and sounds from
 * their ids. find looks for the id as it is given, so an id from 129 on must go through lookOf
 * first.
 */
#include "module/fight/unit/UnitLook.h"

#include "config/BuildingDefine.h"

#include <algorithm>
#include <array>

namespace
{

constexpr float slanting = -30;

// FightUnit has places for nine figures and five effects; no row may ask for more.
constexpr std::array looks{
    UnitLook{97, 9, 2, {35, 42}, {38, 58}, {88, 47}},
    UnitLook{98, 2, 3, {49, 47}, {46, 57}, {100, 34}, slanting},
    UnitLook{101, 9, 3, {37, 58}, {52, 66}, {50, 37}},
    UnitLook{102, 9, 5, {21, 62}, {21, 44}, {82, 13}, slanting},
    UnitLook{103, 3, 3, {46, 73}, {55, 78}, {34, 40}},
    UnitLook{104, 1, 3, {38, 91}, {53, 74}, {58, 63}},
    UnitLook{105, 1, 5, {32, 79}, {65, 80}, {103, 23}, slanting},
    UnitLook{106, 1, 3, {66, 65}, {62, 49}, {140, 260}},
    UnitLook{107, 1, 2, {74, 108}, {72, 90}, {89, 86}},
    UnitLook{108, 1, 3, {65, 90}, {64, 87}, {86, 90}},
    UnitLook{109, 9, 3, {34, 53}, {35, 53}, {53, 40}},
    UnitLook{65, 1, 0, {46, 48}, {46, 48}, {}},
    UnitLook{66, 1, 0, {48, 57}, {48, 57}, {}},
    UnitLook{67, 1, 0, {51, 70}, {51, 70}, {}},
    UnitLook{69, 1, 0, {51, 58}, {51, 58}, {}},
    UnitLook{70, 1, 0, {48, 53}, {48, 53}, {}},
};

} // namespace

bool UnitLook::isFort() const
{
    return id < BuildingDefine::MinID_Arms;
}

std::string UnitLook::figurePrefix(bool isInvader) const
{
    // Fortifications look the same on both sides: "role_65", but "role_101_1" for an invader and
    // "role_101_2" for a defender.
    return "role_" + std::to_string(id) + (isFort() ? "" : isInvader ? "_1" : "_2");
}

std::string UnitLook::effectPrefix() const
{
    return "skill_" + std::to_string(id);
}

std::string UnitLook::sound() const
{
    return isFort() ? "" : "fight_" + std::to_string(id);
}

int UnitLook::lookOf(int id)
{
    constexpr int firstSavage = 129;
    constexpr int likeFirst = 101;
    // Shifts the range down by 28: 129 becomes 101 and 131 becomes 103.
    return id >= firstSavage ? id - firstSavage + likeFirst : id;
}

const UnitLook* UnitLook::find(int id)
{
    const auto* const look = std::ranges::find(looks, id, &UnitLook::id);
    // Points into the table, which lasts as long as the program, so the caller may keep it. An
    // unknown id gives nullptr.
    return look == looks.end() ? nullptr : look;
}
