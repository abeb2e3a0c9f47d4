#pragma once

#include "server/features/marches/Missions.h"

/// Whether an army can go where it is sent. Each refuses what doesn't fit its missions.
namespace practice
{

void checkOtherCity(const Order& order);
void checkOwnCity(const Order& order);
void checkForeignCity(const Order& order);
void checkRaid(const Order& order);
void checkCamp(const Order& order);
void checkNewPlace(const Order& order);

/// So many cities may a lord have, thanks to the best Expansion Bureau.
std::size_t roomForCities(const Lord& lord);

} // namespace practice
