#pragma once

#include <string_view>

/// What to ask of the sounds. The first three carry a name from SoundConfig.
namespace SoundEventType
{

inline constexpr std::string_view PLAY = "plug_event_sound_play";
inline constexpr std::string_view LOOP = "plug_event_sound_loop";
inline constexpr std::string_view STOP = "plug_event_sound_stop";
inline constexpr std::string_view STOP_ALL = "plug_event_sound_stop_all";

inline constexpr std::string_view MUTE_LOOP = "plug_event_sound_mute_loop";
inline constexpr std::string_view UNMUTE_LOOP = "plug_event_sound_unmute_loop";
inline constexpr std::string_view MUTE_ACYCLIC = "plug_event_sound_mute_acyclic";
inline constexpr std::string_view UNMUTE_ACYCLIC = "plug_event_sound_unmute_acyclic";

} // namespace SoundEventType
