#pragma once

#include "art/paint/Canvas.h"

namespace art
{

/// A long sword that points to the right, with enough room above and below to turn it.
Canvas longSword(double length, double scale);

/// A red banner with a golden castle, waving to the right.
Canvas wavingBanner(double width, double height, double scale);

} // namespace art
