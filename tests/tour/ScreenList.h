#pragma once

#include <set>
#include <string>

/// The classes of all screens, pages and dialogs that the game can open, read from its code. A new screen is
/// among them without being entered anywhere.
std::set<std::string> listScreens();

/// Events that would open a screen, but that nothing in the game sends: most likely a button has lost them.
std::set<std::string> listUnsentEvents();
