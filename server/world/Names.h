#pragma once

#include <string_view>

namespace practice
{

/// Names are the same in any case of letters.
bool isSameName(std::string_view one, std::string_view other);

} // namespace practice
