#pragma once

#include "server/battle/Battle.h"
#include "server/features/Prizes.h"

#include <optional>
#include <string>
#include <vector>

namespace practice
{

/// A place of the force campaign where savages wait. There are 25 on each of its maps, in a common and an
/// elite form. What they are like follows from their number.
struct Stronghold
{
    static constexpr int onMap = 25;
    static constexpr int maps = 50;
    static constexpr int count = onMap * maps;

    int number = 1; ///< From the first one of the first map.
    bool isElite = false;

    /// Nothing when there is none with that id.
    static std::optional<Stronghold> find(int id);

    /// Ids grow along the way, those of the elite ones behind all others.
    int id() const;
    int map() const { return (number - 1) / onMap + 1; }
    int place() const { return (number - 1) % onMap; } ///< On its map, from 0.
    int castle() const;                                ///< On its map, from 1; 0: only a watch post.

    std::string name() const;
    std::string description() const;
    battle::Army army() const;
    int tokens() const; ///< The price of an attack.

    /// Heroes and equipment are won only once.
    std::vector<Prize> prizes(bool isFirstTime) const;
};

std::string nameOfMap(int map);

} // namespace practice
