#pragma once

#include "server/world/Cells.h"
#include "server/world/World.h"

namespace practice
{

/// A city with whom it belongs to.
struct Residence
{
    Lord* lord = nullptr;
    City* city = nullptr;

    explicit operator bool() const { return city != nullptr; }
};

/// The cities of a zone by their cells, as they stand right now.
std::map<int, Residence> residencesIn(World& world, int zone);

/// Nothing when no city stands there.
Residence residenceAt(World& world, int zone, int cell);

/// Whether a city can stand there: it is on the map, and neither a city nor a camp is in the way.
bool isFree(const World& world, int zone, int cell);

/// That cell, or the nearest free one where people like to live.
int freeCellNear(const World& world, int zone, int cell);

/// Once upon a time cities could share a cell. The later one moves.
void separateCities(World& world);

} // namespace practice
