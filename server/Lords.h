#pragma once

#include "server/Call.h"

namespace practice
{

/// What a lord is told right after the login.
void greet(World& world, const Lord& lord);

/// Kinds of news that make the game ask again for what has changed.
enum class Change
{
    player = 1,
    city = 2,
    materials = 3,
    items = 4,
    equipment = 5,
    heroes = 6,
    balance = 9
};

void announce(World& world, const Lord& lord, std::initializer_list<Change> changes);

/// Prestige decides a lord's level.
void earnPrestige(World& world, Lord& lord, int amount);

/// Who a lord is and what they own.
Answers lordAnswers();

} // namespace practice
