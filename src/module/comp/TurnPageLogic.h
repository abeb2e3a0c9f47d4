#pragma once

#include <string_view>

/// What a paged list and its pager tell each other over the event bus.
namespace TurnPageLogic
{

// From the pager to the list: which page is wanted.
inline constexpr std::string_view HOMEPAGE = "homepage";
inline constexpr std::string_view PREVIOUSPAGE = "previouspage";
inline constexpr std::string_view NEXTPAGE = "nextpage";
inline constexpr std::string_view LASTPAGE = "lastpage";

// From the list to the pager: which buttons shut or open.
inline constexpr std::string_view LEFTHAND = "lefthand";   ///< On the first page: first and previous shut.
inline constexpr std::string_view LEFTDO = "leftdo";       ///< Toward the start: next and last open.
inline constexpr std::string_view RIGHTHAND = "righthand"; ///< On the last page: next and last shut.
inline constexpr std::string_view RIGHTDO = "rightdo";     ///< Toward the end: first and previous open.

/// To the list whose pager is the newest again: another one has left the stage.
inline constexpr std::string_view UNCOVERED = "pager_uncovered";

} // namespace TurnPageLogic
