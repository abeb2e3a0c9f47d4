#pragma once

#include <filesystem>

namespace art
{

/// Makes the bitmap font and copies the interface fonts, under the names by which the game finds them.
void installFonts(const std::filesystem::path& folder);

} // namespace art
