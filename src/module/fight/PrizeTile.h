#pragma once

#include "module/activity/award/ItemVO.h"
#include "module/fight/PrizeVO.h"

/// How a prize looks on a tile. `marks` has the pictures that lie over shards.
ItemVO tileOf(const PrizeVO& prize, const engine::AssetManager& marks);
