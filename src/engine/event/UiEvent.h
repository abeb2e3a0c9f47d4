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

inline constexpr std::string_view focusIn = "focusIn";   ///< The keyboard is the object's now; bubbles.
inline constexpr std::string_view focusOut = "focusOut"; ///< It no longer is; bubbles.
inline constexpr std::string_view keyDown = "keyDown";   ///< Carries a KeyEvent; bubbles from the focus.
inline constexpr std::string_view keyUp = "keyUp";

/// The mouse comes over an object, or leaves it, with no button pressed.
inline constexpr std::string_view rollOver = "rollOver";
inline constexpr std::string_view rollOut = "rollOut";

/// Sent to the stage when the application comes to the front or goes to the background.
inline constexpr std::string_view activate = "activate";
inline constexpr std::string_view deactivate = "deactivate";

/// Sent to the stage just before it is drawn, once for each time that somebody has asked.
inline constexpr std::string_view render = "render";

/// Sent to the stage before each frame with the seconds since the last one.
inline constexpr std::string_view enterFrame = "enterFrame";

} // namespace engine::UiEvent
