#pragma once

#include "server/game/Refusal.h"
#include "server/world/City.h"

#include <array>
#include <string_view>

namespace practice
{

constexpr std::array<std::string_view, resourceCount> goodsNames{"Food", "Lumber", "Iron", "Stone"};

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
