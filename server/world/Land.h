#pragma once

#include "server/world/World.h"

#include <array>

namespace practice
{

/// A cell is a thousand times x, and y. Both run from 1 to 999.
constexpr int cellAt(int x, int y)
{
    return x * 1000 + y;
}

/// Around these cells the seven nations live, far from each other.
inline constexpr std::array capitals{cellAt(500, 500), cellAt(500, 160), cellAt(800, 320), cellAt(800, 680),
                                     cellAt(500, 840), cellAt(200, 680), cellAt(200, 320)};

/// No city stands there, in that zone.
bool isFree(const World& world, int zone, int cell);

/// That cell, or the nearest free one.
int freeCellNear(const World& world, int zone, int cell);

/// Once upon a time cities could share a cell. The later one moves.
void separateCities(World& world);

} // namespace practice
