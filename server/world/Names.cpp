#include "server/world/Names.h"

#include <algorithm>
#include <cctype>

bool practice::isSameName(std::string_view one, std::string_view other)
{
    const auto isSameLetter = [](unsigned char a, unsigned char b)
    { return std::tolower(a) == std::tolower(b); };
    return std::ranges::equal(one, other, isSameLetter);
}
