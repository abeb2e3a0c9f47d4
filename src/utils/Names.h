#pragma once

#include "engine/text/Letters.h"

#include <algorithm>
#include <functional>
#include <string>
#include <string_view>

/// Names of lords and alliances are the same in any case of letters.
bool isSameName(std::string_view one, std::string_view other);

/// Whoever has that name, or null; `nameOf` tells it of each. One that is written just so goes first, since
/// older worlds have both "Conrad" and "CONRAD".
template<class All, class NameOf>
auto* findNamed(All& all, std::string_view name, NameOf nameOf)
{
    auto found = std::ranges::find(all, name, nameOf);
    if (found == std::ranges::end(all))
    {
        found = std::ranges::find(all, engine::toLowerCase(name),
                                  [&nameOf](const auto& each)
                                  { return engine::toLowerCase(std::invoke(nameOf, each)); });
    }
    return found == std::ranges::end(all) ? nullptr : &*found;
}
