#pragma once

#include "art/paint/Canvas.h"

/// Painted ground: grass, earth, roads, paving, water, and the shadows of what stands on it.
namespace art::terrain
{

/// A surface laid from painted hexagons: green, semidry, dry, leaves, dirt, darkdirt, road, cleanroad, path,
/// paving, beach, desert, snow …
Texture surface(const Canvas& canvas, const std::string& kind, int seed = 1);

/// The second texture over the first where the mask says.
Texture blended(const Texture& below, const Texture& above, const Mask& coverage);
Texture tinted(const Texture& texture, Colour factors);

/// How far inside a mask each pixel lies, in points; negative outside.
Mask distanceTo(const Mask& mask, double scale);

using Polygon = std::vector<Point>;

/// A square place on the ground, seen at an angle.
Polygon diamond(Point centre, double width, double height);

/// The inside of polygons.
Mask area(const Canvas& canvas, const Polygon& corners);
Mask areas(const Canvas& canvas, const std::vector<Polygon>& polygons);

/// A winding way through the points: the distance to its edge, positive on it.
Mask road(const Canvas& canvas, const std::vector<Point>& points, double width);

/// A smooth line through all the points.
std::vector<Point> smoothLine(const std::vector<Point>& points, int steps = 12);

/// Darkens the ground to the lower right of something that stands with the middle of its foot at a place.
void castShadow(Canvas& ground, const Canvas& standing, Point foot, double strength = 0.42);

} // namespace art::terrain
