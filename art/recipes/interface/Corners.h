#pragma once

#include "art/paint/Canvas.h"

namespace art
{

/// Takes away the corners of a picture that lies in a frame, as much as the frame covers.
inline void cutCorners(Canvas& picture)
{
    picture.keep(picture.deeper(shapes::cut(picture.box(), 4), 0));
}

} // namespace art
