#pragma once

#include "art/paint/Canvas.h"

namespace art
{

/// Painted flames that burn on whatever is below them; eight frames make a loop.
Canvas paintedFlames(int frame, double height, double scale);

} // namespace art
