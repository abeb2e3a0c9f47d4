#pragma once

#include "art/recipes/models/ModelView.h"
#include "art/tool/Recipe.h"

namespace art
{

/// px=… py=… heading=… size=…: where a model stands in its picture; `ground` is the share of the height
/// without py. It looks to the lower left, or away to the upper right.
inline ModelView viewOf(const Order& order, double ground)
{
    return {.foot = {order.number("px", order.width / 2), order.number("py", order.height * ground)},
            .heading = order.number("heading", order.has("away") ? 45 : 225),
            .size = order.number("size", 1)};
}

} // namespace art
