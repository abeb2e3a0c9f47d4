#pragma once

#include "server/Feature.h"

#include <algorithm>

namespace practice
{

/// The part of a ranking that the game shows at once.
struct RankingPage
{
    /// The one that holds a place, from 1.
    RankingPage(int place, int total)
        : number((place - 1) / size), begin(std::min(number * size, total)),
          end(std::min(begin, total - size) + size)
    {
    }

    static constexpr int size = 10;
    int number; ///< From 0.
    int begin;  ///< The entries, counted from 0.
    int end;
};

/// What lords are ranked by.
enum class Figure
{
    prestige,
    population,
    wealth,
    attack,
    defence
};

int figureOf(const Lord& lord, Figure figure);

/// All lords of a zone, neighbours too, the first one first.
std::vector<const Lord*> rankLords(const World& world, int zone, Figure figure);

/// Who leads in what: lords, their heroes and their equipment.
Feature rankings();

} // namespace practice
