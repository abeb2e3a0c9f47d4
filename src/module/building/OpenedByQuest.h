#pragma once

/// Sent in place of a building's number when a quest has led the player to its screen. The first tab then
/// points at the button that raises the building.
inline constexpr int openedByQuest = 1000;
