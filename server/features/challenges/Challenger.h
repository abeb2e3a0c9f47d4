#pragma once

#include "server/Feature.h"
#include "server/battle/Battle.h"

#include <vector>

/// What tower, furnace and tribes have in common.
namespace practice
{

/// A hero, and the city that he serves: it sends the soldiers and gets what is won.
struct Challenger
{
    Hero& hero;
    City& city;
};

/// Refuses heroes whom the lord doesn't have, those who were captured or are out, and the tired ones.
Challenger challengerOf(Lord& lord, int heroId, Refusal whenOut = Refusal::heroIsOut);

/// From 1 to 500 soldiers who can fight; `wrongNumber` tells that there are fewer or more.
battle::Troops chooseSquad(const City& city, const std::vector<int>& counts, Refusal wrongNumber);

/// How often a lord has tried a challenge on one day of the game.
struct Attempts
{
    std::int64_t day = 0;
    int used = 0;

    SAVED_FIELDS(Attempts, day, used)
};

/// How often a day a challenge may be tried. The free attempts are used first.
struct Allowance
{
    int free;
    int paid;
};

constexpr int priceOfAttempt = 5; ///< In Q-Cash. The game's texts 0153004 and 0155033 name it.

int attemptsLeft(const World& world, const Attempts& attempts, const Allowance& allowance);
void setAttemptsLeft(const World& world, Attempts& attempts, const Allowance& allowance, int left);

/// Refuses when no attempt is left, or when the lord can't pay the next one.
void checkAttempt(const Call& call, const Attempts& attempts, const Allowance& allowance);

/// The same, and takes the attempt with its price.
void takeAttempt(Call& call, Attempts& attempts, const Allowance& allowance);

/// The savages who hold a layer. Each layer has other kinds of them than the one before, and more. `first`:
/// a number for each challenge, so that they differ.
battle::Army guardsOf(int layer, int first);

} // namespace practice
