#pragma once

#include "server/Feature.h"

#include <string_view>

namespace practice
{

/// A fresh city with full stores and empty lots.
City foundCity(World& world, std::string_view name);

/// The city as the game reads it.
Record describe(const World& world, const Lord& lord, City& city);

/// All cities of a lord in short, as records "city" or "simplecity".
std::vector<Record> describeCities(const Lord& lord, std::string_view recordName);

/// Looking at cities and naming them.
Feature cities();

} // namespace practice
