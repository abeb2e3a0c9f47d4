#pragma once

#include <string_view>

/// The layers, lowest first. A view names its own in `layerType`.
namespace LayerType
{

inline constexpr std::string_view HOME = "layer_type_home"; ///< The home screen with the town and city maps.
inline constexpr std::string_view SUB = "layer_type_sub";   ///< One full screen at a time.
inline constexpr std::string_view POPUP = "layer_type_popup"; ///< Dialogs, tips and the waiting overlay.
inline constexpr std::string_view LOG = "layer_type_log";

} // namespace LayerType
