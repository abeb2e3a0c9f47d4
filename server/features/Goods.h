#pragma once

#include "server/game/Refusal.h"
#include "server/world/City.h"

namespace practice
{

/// The market and its transports know each resource by a bit.
constexpr int bitOf(int resource)
{
    return 1 << resource;
}

inline int resourceOfBit(int bit, Refusal unknown)
{
    int resource = food;
    while (resource < resourceCount && bitOf(resource) != bit)
    {
        ++resource;
    }
    require(resource < resourceCount, unknown);
    return resource;
}

} // namespace practice
