#pragma once

#include "engine/display/TextField.h"

#include <string_view>

namespace ui
{

/// Reads the game's small markup (`font` with a colour, `u`, `br`, `a` with an event) for a text field. Other
/// tags only lose their brackets; what isn't well-formed comes back as it stands.
std::vector<engine::TextRun> readMarkup(std::string_view text, engine::Color color);

} // namespace ui
