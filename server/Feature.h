#pragma once

#include "server/features/Deeds.h"
#include "server/game/Call.h"
#include "server/signIn/WebCall.h"

#include <limits>
#include <string_view>
#include <vector>

namespace practice
{

/// A part of the world that looks after itself: what it remembers, answers and does is in its own files, and
/// Features.cpp names it once. It fills in what it needs.
struct Feature
{
    std::string_view name; ///< For world files, which remember who has got what from it. Never changes.

    /// What the game asks for, with what answers it.
    Answers answers;

    /// Gives a new lord what belongs to the feature. Lords of older world files get it when the server
    /// starts.
    void (*start)(World& world, Lord& lord) = nullptr;

    /// Gives the lord of the grown town more, after `start`.
    void (*grow)(World& world, Lord& lord) = nullptr;

    /// Gives a neighbour what belongs to the feature, as it follows from their id: see Fate.h.
    void (*startNeighbour)(World& world, Lord& lord) = nullptr;

    /// Does what is due at `world.now`: every second, and after every request.
    void (*turn)(World& world) = nullptr;

    /// Tells when something is due next. When time jumps, it stops at each of these moments, so that
    /// everything happens at its own time and in order.
    std::int64_t (*nextTurn)(const World& world) = nullptr;

    /// Hears of each deed that was counted; signing in is one.
    void (*afterDeed)(World& world, Lord& lord, Deed deed) = nullptr;

    /// What the operator may do to the world: "give" is called as /operator/give?lord=Wendel&type=1&count=100
    Commands commands;

    /// Pages at the sign-in address, by their paths.
    Pages pages;
};

constexpr std::int64_t never = std::numeric_limits<std::int64_t>::max();

/// All of them. Those above can rely on nothing that those below give to a new lord.
const std::vector<Feature>& features();

/// Null for requests that need nothing but a success.
Answer findAnswer(int code);

/// Lets time pass until `now`, and every feature do what is due on the way.
void passTime(World& world, std::int64_t now);

/// Gives a lord whatever the features haven't given them yet.
void startFeatures(World& world, Lord& lord);

} // namespace practice
