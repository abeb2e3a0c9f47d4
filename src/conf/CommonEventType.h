#pragma once

#include <string_view>

/// How popups answer their owners, up the display tree.
namespace CommonEventType
{

inline constexpr std::string_view OK = "ok";
inline constexpr std::string_view CANCEL = "cancel";

} // namespace CommonEventType
