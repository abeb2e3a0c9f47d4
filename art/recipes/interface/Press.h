#pragma once

#include "art/paint/Parts.h"
#include "art/tool/Recipe.h"

namespace art
{

/// "down" and "off" among the words of a button make its pressed and its disabled picture.
inline parts::Press pressOf(const Order& order)
{
    return order.has("down") ? parts::Press::down : order.has("off") ? parts::Press::off : parts::Press::up;
}

} // namespace art
