#pragma once

#include <string_view>

namespace engine
{

/// The character that begins at `position`, which moves on to the next one. A broken byte counts as U+FFFD.
char32_t nextCharacter(std::string_view text, std::size_t& position);

} // namespace engine
