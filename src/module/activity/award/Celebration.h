#pragma once

#include "core/view/Display.h"

#include <vector>

// What moves when somebody gets something.

/// The light behind the prizes turns as long as it is there.
engine::Tween& turnForEver(DisplayObject& light);

/// Lets prizes fly from the middle of the stage to their places below a caption: into one row, or into two
/// when there are more than `longestRow`. Their pivots are their middles.
void flyToPlaces(const std::vector<DisplayObject*>& prizes, float captionY, std::size_t longestRow);
