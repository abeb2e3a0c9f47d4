#pragma once

#include <string_view>

/// Events that travel through the display tree.
namespace engine::UiEvent
{

inline constexpr std::string_view triggered = "triggered"; ///< A button was tapped; bubbles.
inline constexpr std::string_view change = "change";       ///< A control has a new value.
inline constexpr std::string_view complete = "complete";   ///< A clip has reached its end.
inline constexpr std::string_view touch = "touch";         ///< Carries a TouchEvent; bubbles.

inline constexpr std::string_view added = "added";
inline constexpr std::string_view removed = "removed";
inline constexpr std::string_view addedToStage = "addedToStage";
inline constexpr std::string_view removedFromStage = "removedFromStage";

/// Sent to the stage before each frame with the seconds since the last one.
inline constexpr std::string_view enterFrame = "enterFrame";

} // namespace engine::UiEvent
