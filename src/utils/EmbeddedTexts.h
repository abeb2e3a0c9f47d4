#pragma once

#include <string_view>
#include <utility>
#include <vector>

/// The rows of an embedded file that holds a key, a tab and a text on each line. Blanks belong to the text;
/// lines that begin with '#' are remarks.
std::vector<std::pair<std::string_view, std::string_view>> readEmbeddedTexts(std::string_view path);
