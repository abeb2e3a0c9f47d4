#pragma once

#include "engine/display/Color.h"

// The colours of letters: by the ground that they stand on, then by what they say.
//
//     buildText({.text = falcon.name, .area = {48, 200, 300, 32}, .color = parchment::value});

/// Dark letters for pages, dialogs and input fields.
namespace parchment
{

inline constexpr engine::Color title = 0x4A240E;
inline constexpr engine::Color value = 0x4A240E; ///< Names, too.
inline constexpr engine::Color text = 0x5E3E23;
inline constexpr engine::Color label = 0x7A5530; ///< Hints, too.
inline constexpr engine::Color gain = 0x3C6414;
inline constexpr engine::Color warning = 0x961812;

} // namespace parchment

/// Light letters for heads, bars and tabs; the builders give them a dark rim.
namespace wood
{

inline constexpr engine::Color title = 0xFCF0C1;
inline constexpr engine::Color value = 0xFFF3D4;
inline constexpr engine::Color text = 0xFFF3D4;
inline constexpr engine::Color label = 0xFFDE82;
inline constexpr engine::Color faint = 0xC4A470; ///< Tabs that are not selected.
inline constexpr engine::Color gain = 0xC1EE69;
inline constexpr engine::Color warning = 0xFFBCA0;

} // namespace wood
