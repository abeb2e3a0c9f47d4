#pragma once

#include "config/TowerPrizes.h"
#include "core/view/View.h"

#include <span>

/// Shows what may be won, five in a row. `place`: the first tile's corner on a page of 480 points.
void addPrizeTiles(View& page, std::span<const TowerPrizes::Prize> prizes, Point place);
