#pragma once

#include "server/features/marches/Missions.h"

namespace practice
{

/// Under a truce nobody may attack a city.
bool isAtPeace(const City& city);

/// What robbers find of each resource, since they take the same of all.
int lootIn(const City& city);

/// Brings a city up to date before strangers see what it has.
void catchUp(const World& world, const Residence& residence);

/// Fights whoever defends the city and carries off what it can.
Next raidCity(Arrival& arrival);

} // namespace practice
