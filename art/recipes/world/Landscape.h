#pragma once

#include "art/recipes/town/Scenery.h"

/// Woods and mountains for maps that are seen from far above.
namespace art::landscape
{

/// The single trees of a wood: leaves, pines, autumn, snow, bare or palms. One pixel of the
/// painted trees stays one pixel, so they are crisp at any scale.
const std::vector<Canvas>& trees(const std::string& wood);

struct Grove
{
    const char* wood;
    Point centre;
    double radiusX;
    double radiusY;
    /// From one trunk to the next, in points.
    double spacing = 8;
    /// 1 draws the trees as they were painted.
    double size = 1.2;
};

/// Plants a grove with a ragged edge. `isFree` says whether a tree may cover a place.
void plant(Scenery& scenery, const Grove& grove, double scale, int seed,
           const std::function<bool(Box)>& isFree);

/// A mountain of terrain/mountains/ with all its parts, for example "basic5" or "dry_range3", as
/// crisp as its trees; its foot runs out into the ground.
Canvas mountain(const std::string& name, double scale, double size = 1);

} // namespace art::landscape
