#pragma once

#include "engine/Geometry.h"

#include <optional>

/// A piece of a march's way, in points from its start.
struct Stretch
{
    double from;
    double to;
};

/// The piece of the way from `start` to `end` that lies in an area; nothing when it doesn't cross it.
std::optional<Stretch> stretchInside(engine::Point start, engine::Point end, const engine::Rect& area);

/// The length of a way.
double lengthOf(engine::Point way);
