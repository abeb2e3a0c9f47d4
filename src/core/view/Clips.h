#pragma once

#include "core/view/View.h"

#include <string_view>

/// Adds a clip of the shared pictures whose names begin so. It lets touches through.
inline MovieClip& addClip(Container& parent, std::string_view frames, float framesPerSecond, Point place = {},
                          float scale = 1)
{
    auto& clip = parent.addChild<MovieClip>(View::asset->textures(frames), framesPerSecond);
    clip.setPosition(place.x, place.y);
    clip.setScale(scale);
    clip.setTouchable(false);
    return clip;
}
