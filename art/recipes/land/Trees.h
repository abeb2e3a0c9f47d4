#pragma once

#include "art/paint/Canvas.h"

#include <string_view>

/// Trees and bushes that are grown by program, leaf by leaf, so that they are crisp at any scale.
namespace art::trees
{

/// oak, beech, alder, aspen, maple, spruce, larch, bush; each seed grows another one.
/// The foot of the trunk stands in the middle of the lower edge.
Canvas grown(std::string_view kind, double height, double scale, int seed = 1);

} // namespace art::trees
