#pragma once

#include "server/World.h"

#include <string_view>

/// What the people who run a server do to those who play on it.
namespace practice::operators
{

/// Runs a text across everybody's screen, so many times.
void announceToAll(World& world, std::string_view text, int times = 1);

enum class Block
{
    account = 0,
    device = 1
};

/// Sends a player back to the sign-in screen.
void block(World& world, const Lord& lord, Block reason);

} // namespace practice::operators
