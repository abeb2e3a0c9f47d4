#pragma once

#include <string>
#include <string_view>

/// Puts U+FFFD in the place of every byte sequence that is no valid UTF-8.
std::string repairUtf8(std::string_view text);
