#pragma once

#include "engine/Geometry.h"
#include "engine/texture/Bitmap.h"

#include <vector>

namespace engine
{

/// A picture without its empty parts. What is visible is cut into strips of equal height, which stand on a
/// smaller bitmap in rows, like the words of a text.
struct Mosaic
{
    struct Strip
    {
        Rect onPicture; ///< In pixels.
        Point onBitmap;
    };

    explicit Mosaic(const Bitmap& picture);

    std::vector<Strip> strips;
    Bitmap bitmap;
};

} // namespace engine
