#pragma once

#include "server/Feature.h"
#include "server/world/Prize.h"

#include <span>

namespace practice
{

/// Pays a prize of any type and tells the game what has changed. Soldiers, heroes and resources go to the
/// city, without one to the main city. A negative count takes away, as far as there is something.
void grant(World& world, Lord& lord, const Prize& prize, City* city = nullptr);

/// With its name, as the record "prizeitem".
Record describe(const Prize& prize);
std::vector<Record> describeAll(std::span<const Prize> prizes);

/// Pays several, and describes them for the reply.
std::vector<Record> grantAll(World& world, Lord& lord, std::span<const Prize> prizes, City* city = nullptr);

/// Whether the heroes among them find a seat, each their own.
bool hasSeatsFor(const Lord& lord, std::span<const Prize> prizes);

/// The prize that the operator names: type=4&id=156&count=2. Throws a WebError when there is none of that
/// kind.
Prize prizeIn(const WebCall& call);

/// Whatever is given to lords.
Feature prizes();

} // namespace practice
