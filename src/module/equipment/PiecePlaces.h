#pragma once

#include "module/comp/PlaceRow.h"
#include "module/equipment/Weapon.h"

#include <vector>

/// Pieces of equipment for a PlaceRow.
inline std::vector<Place> placesOf(const std::vector<WeaponPtr>& pieces)
{
    std::vector<Place> places;
    for (const WeaponPtr& piece : pieces)
    {
        places.push_back({.picture = "trea_" + std::to_string(piece->photoid),
                          .name = "piece_" + std::to_string(piece->weaponid)});
    }
    return places;
}
