#pragma once

#include "server/world/World.h"

namespace practice
{

/// What a target of a quest asks for.
struct Goal
{
    /// Something that can be counted.
    struct Measure
    {
        std::string_view name; ///< In the table of goals.
        std::int64_t (*count)(const World& world, const Lord& lord, int which);
        bool isSinceBeginning = false; ///< What was there before the quest doesn't count.
        bool isHandedIn = false;       ///< The lord gives it away for the reward.
    };

    const Measure* measure = nullptr;
    int which = 0; ///< The building, the item and so on; 0: whichever it is.
    int amount = 0;

    std::int64_t count(const World& world, const Lord& lord) const
    {
        return measure->count(world, lord, which);
    }
};

/// Null for a target that nobody can reach.
const Goal* findGoal(int target);

} // namespace practice
