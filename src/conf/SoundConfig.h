#pragma once

#include <string_view>

/// The sounds that ship with the game. Battles play further files, named after their units.
namespace SoundConfig
{

inline constexpr std::string_view URL = "asset/audio/";

inline constexpr std::string_view TAP = "change_sceen";
inline constexpr std::string_view BUILDING_FINISH = "building_finish";
inline constexpr std::string_view FIELD = "field";
inline constexpr std::string_view BUILD_START = "build_start";
inline constexpr std::string_view BUILD_COMPLETE = "build_complete";
inline constexpr std::string_view OPEN_SUB = "open_sub";
inline constexpr std::string_view LOADING = "loading";
inline constexpr std::string_view LOADING_FINISH = "loading_finish";
inline constexpr std::string_view TASK_FINISH = "task_finish";
inline constexpr std::string_view FIRE = "fire";
inline constexpr std::string_view ATTACK = "Attack";
inline constexpr std::string_view BACK_TO_TOWN = "BackToTown";
inline constexpr std::string_view GEM_COMPOSE = "gem_compose";
inline constexpr std::string_view OPEN_SAWMILL = "open_sawmill";
inline constexpr std::string_view OPEN_FARM = "open_farm";
inline constexpr std::string_view OPEN_QUARRY = "open_quarry";
inline constexpr std::string_view OPEN_IRON = "open_iron";
inline constexpr std::string_view OPEN_BARRACKS = "open_barracks";
inline constexpr std::string_view OPEN_COTTAGE = "open_cottage";
inline constexpr std::string_view OPEN_EMBASSY = "open_embassy";
inline constexpr std::string_view OPEN_WORKSHOP = "open_workshop";
inline constexpr std::string_view OPEN_ACADEMY = "open_academy";
inline constexpr std::string_view OPEN_TOWNHALL = "open_townhall";
inline constexpr std::string_view HORSE = "horse";
inline constexpr std::string_view CG = "cg";
inline constexpr std::string_view SHOW_TIPS = "show_tips";
inline constexpr std::string_view CG2 = "cg2";
inline constexpr std::string_view CG3 = "cg3";
inline constexpr std::string_view FIGHT_HARM = "fight_harm";
inline constexpr std::string_view FIGHT_DEAD = "fight_dead";

} // namespace SoundConfig
