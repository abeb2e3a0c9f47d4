#pragma once

#include "art/paint/Canvas.h"

/// A knight in full gallop to the right, put together from the portraits of our knights and horses.
namespace art::rider
{

/// How large his picture is, in pixels of the portraits, and where in it the ground lies.
inline constexpr double width = 980;
inline constexpr double height = 810;
inline constexpr double ground = 800;
/// Below the middle of the saddle.
inline constexpr double middle = 450;

/// `phase` runs through a stride from 0 to 1.
Canvas inGallop(double phase);

} // namespace art::rider
