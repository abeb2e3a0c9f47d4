#pragma once

#include <string>
#include <string_view>
#include <vector>

/// How long the server finds a text: it counts 16-bit units.
std::size_t lengthInUnits(std::string_view text);

/// With a capital at its beginning, if that is a plain letter.
std::string capitalized(std::string text);

/// Cuts a text after every so many units. An empty text is one piece.
std::vector<std::string> cutIntoPieces(std::string_view text, std::size_t length);
