#pragma once

#include "art/paint/Canvas.h"

#include <filesystem>

/// The free art and fonts that art/fetch-sources unpacked.
namespace art::sources
{
void setFolder(const std::filesystem::path& folder);
std::filesystem::path file(const std::string& name);

/// A picture below wesnoth/data/core/images/, for example "icons/ring_gold".
Canvas wesnoth(const std::string& name);
/// A picture below widelands/, for example "tribes/buildings/militarysites/empire/castle/idle_4".
Canvas widelands(const std::string& name);
/// A painted view, for example "landscape-castle".
Canvas landscape(const std::string& name);
} // namespace art::sources
