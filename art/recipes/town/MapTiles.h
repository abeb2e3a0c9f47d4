#pragma once

#include "art/tool/Recipe.h"

namespace art
{

/// The part of a large painting that a tile shows: x=… and y=… in its order say where it begins.
/// The painting is made once for all its tiles.
Canvas cutMapTile(const Order& order, Canvas (*paintWhole)(double scale));

} // namespace art
