#pragma once

/// The names under which the platform keeps what belongs to this application.
namespace engine::identity
{

inline constexpr const char* maker = "halvex";
inline constexpr const char* application = "tov";
inline constexpr const char* id = "com.halvex.tov";

} // namespace engine::identity
