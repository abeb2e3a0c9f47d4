#pragma once

#include <cstdint>

namespace engine
{

/// 0xRRGGBB
using Color = std::uint32_t;

/// 0xAARRGGBB
using AlphaColor = std::uint32_t;

inline constexpr Color white = 0xFFFFFF;
inline constexpr Color black = 0x000000;

} // namespace engine
