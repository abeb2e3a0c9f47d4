#pragma once

#include <string>
#include <string_view>
#include <vector>

/// Cuts a text after every so many characters, counted in 16-bit units as the server counts them. An empty
/// text is one piece.
std::vector<std::string> cutIntoPieces(std::string_view text, std::size_t length);
