#pragma once

#include "art/paint/Canvas.h"

/// The small things that smoke, dust, sparks and spray are made of.
namespace art::particles
{

/// A number from 0 to 1 that belongs to a particle and stays the same in every frame of a clip.
double chance(int particle, int property);

/// A soft round spot of one colour.
void puff(Canvas& canvas, Point centre, double radius, Colour colour, double opacity);

} // namespace art::particles
