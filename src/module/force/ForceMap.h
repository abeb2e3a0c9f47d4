#pragma once

#include "core/view/Display.h"

#include <array>
#include <string>
#include <vector>

struct Message;

/// A map of the force campaign: which strongholds it shows, and how far the lord has come.
struct ForceMap
{
    static constexpr int mostMaps = 50;
    static constexpr int slotCount = 25; ///< Places for strongholds, along the way.

    struct Level
    {
        enum Status
        {
            hidden = 0,
            passed = 1,
            standing = 2
        };

        int id = 0; ///< Grows along the way.
        int status = hidden;
    };

    explicit ForceMap(const Message& reply);

    int number() const { return id % 100; } ///< From 1 to `mostMaps`.
    bool hasPrevious() const { return number() > 1; }

    /// The way goes on only for whoever has won here.
    bool hasNext() const;

    /// Grey is what lies behind or too far ahead.
    bool isGrey(const Level& level) const;

    /// Castles can be fought for again.
    bool canBeOpened(int slot) const;

    /// -1 when the lord stands on another map.
    int slotOfFarthest() const;

    int id;
    std::string name;
    int mode; ///< A ForceLogic::Mode.
    bool isEliteOpen;
    int farthestLevel;         ///< The next to win.
    int country;               ///< 1 to 3: which picture, and how the way winds.
    std::vector<Level> levels; ///< By their slots.

    /// 0: a watch post; the castles of a map are counted from 1.
    static int castleOf(int slot);
    static Point placeOf(int slot, int country);
};
