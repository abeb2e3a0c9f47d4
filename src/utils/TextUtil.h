#pragma once

#include <string>
#include <string_view>
#include <vector>

/// How long the server finds a text: it counts 16-bit units.
std::size_t lengthInUnits(std::string_view text);

/// With a capital at its beginning.
std::string capitalized(const std::string& text);

/// How lords and alliances write their names: in small letters, with a capital at the beginning and behind
/// each underscore. A dotted capital I stays one.
std::string regularName(const std::string& name);

/// Line breaks written as "<br>" or "<br/>" become new lines. Nothing else is taken for markup.
std::string withNewLines(std::string_view text);

/// The same, without any other tags that the text has.
std::string withoutMarkup(std::string_view text);

/// Cuts a text after every so many units. An empty text is one piece.
std::vector<std::string> cutIntoPieces(std::string_view text, std::size_t length);
