#pragma once

#include "art/paint/Canvas.h"

/// Small things that make a town look lived in. Each stands with its foot in the middle of its lower edge.
namespace art::props
{

Canvas marketStall(Colour awning, double scale, int seed);
/// A two-wheeled cart with sacks or hay.
Canvas cart(Colour load, double scale);
Canvas flowerBed(double width, double scale, int seed);
/// Coal, ore, stones or earth.
Canvas heap(Colour colour, double width, double scale, int seed);
/// Felled trunks, stacked.
Canvas timber(double scale);
/// Planks on posts, from the shore at its left end into the water.
Canvas pier(double length, double scale);
/// A stone basin round a column; the program lets the water play over it.
Canvas fountain(double scale);

} // namespace art::props
