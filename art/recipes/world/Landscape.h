#pragma once

#include "art/recipes/land/Scenery.h"

/// Woods for maps that are seen from far above.
namespace art::landscape
{

/// One tree of a wood: leaves, birches, pines, autumn, snow, frost, bare or palms. Size 1 is the usual height
/// of eleven to thirteen points.
Canvas tree(const std::string& wood, std::size_t shape, double size, double scale);

struct Grove
{
    const char* wood;
    Point centre;
    double radiusX;
    double radiusY;
    /// From one trunk to the next, in points.
    double spacing = 8;
    double size = 1.2;
};

/// Grows the trees of a grove with a ragged edge, and hands over each with the place of its foot.
void grow(const Grove& grove, double scale, int seed,
          const std::function<void(const Canvas& tree, Point foot)>& plant);

} // namespace art::landscape
