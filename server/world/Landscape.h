#pragma once

#include "server/world/Terrain.h"

#include <functional>
#include <map>
#include <utility>

namespace practice
{

/// Knows the pictures of wild land. Woods and mountains are larger than a cell: they stand on the crossings
/// where four cells meet, and a picture is numbered after what its own four bear. So they grow together, and
/// leave room round towns, camps and water.
class Landscape
{
public:
    Landscape(int zoneNumber, std::function<bool(int cell)> inhabited)
        : zone(zoneNumber), isInhabited(std::move(inhabited))
    {
    }

    int pictureOf(int cell);

private:
    int numberOf(int cell, int (Landscape::*kindAt)(int crossing));
    int mountainAt(int crossing);
    int woodAt(int crossing);
    int heightAt(int crossing);
    bool isOpen(int crossing);
    Terrain terrain(int cell);

    int zone;
    std::function<bool(int cell)> isInhabited;
    std::map<int, Terrain> terrains;
    std::map<int, int> heights;
};

} // namespace practice
