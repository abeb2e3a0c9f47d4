#pragma once

#include "server/Feature.h"

#include <string_view>

namespace practice
{

/// A city without buildings.
City makeCity(int id, std::string_view name, int cell);

/// Every lot with its building, at that level or at its top.
std::vector<Building> townOfLevel(int level);

/// A fresh city with empty lots, and enough to begin with.
City foundCity(World& world, std::string_view name, int cell);

/// The city as the game reads it.
Record describe(const World& world, const Lord& lord, City& city);

/// All cities of a lord in short, as records "city" or "simplecity".
std::vector<Record> describeCities(const Lord& lord, std::string_view recordName);

/// Looking at cities and naming them.
Feature cities();

} // namespace practice
