#pragma once

#include "server/world/World.h"

#include <array>

namespace practice
{

/// Where the neighbours of a zone live: around the capital of their nation, close together, so that every
/// lord sees some from home.
class Settlement
{
public:
    explicit Settlement(int zone) : zone(zone) {}

    /// The lord's cities. The first of them is the capital when its place is 0.
    std::vector<City> settle(const Lord& lord, int number);

    /// The lords who rule the nations come last.
    static bool isRuler(int number);

private:
    int chooseCell(int capital, int place) const;

    int zone;
    std::array<int, 7> places{1, 1, 1, 1, 1, 1, 1}; ///< Taken around each capital. Place 0 is for its ruler.
};

/// Neighbours recruit and harvest while nobody looks. Whoever looks at what they have does this first.
void recover(const World& world, City& city);

} // namespace practice
