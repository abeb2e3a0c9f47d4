#pragma once

#include <cstdint>
#include <string>

/// What the game knows about the player.
struct PlayerInfo
{
    std::uint32_t id = 0; ///< 0 before the first sign-in.
    std::string key;      ///< Goes along with every request.
    std::int32_t currentCityID = 0;
};
