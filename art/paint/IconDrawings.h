#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace art
{

/// Things that the icon set lacks, drawn like its own: SVG shapes on 512 x 512 units, with gaps between
/// parts that are made of different materials.
std::optional<std::string> ownDrawing(std::string_view name);

} // namespace art
