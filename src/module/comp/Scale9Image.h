#pragma once

#include "core/view/Display.h"

#include <array>

/// A picture at any size with unchanged corners: cut by its centre rectangle, only its edges and its middle
/// stretch.
class Scale9Image : public Container
{
public:
    Scale9Image(TexturePtr texture, const Rect& centerRect);

    /// Lays the pieces out anew instead of scaling them.
    void setWidth(float width) override;
    void setHeight(float height) override;

    bool scaleIfSmaller() const { return shrinksCorners; }

    /// Whether the corners shrink when both don't fit; else they keep their size and reach beyond. Counts
    /// from the next change of size on.
    void setScaleIfSmaller(bool shrinks) { shrinksCorners = shrinks; }

    /// The size that was asked for.
    Rect ownBounds() const override { return {0, 0, size.x, size.y}; }
    Rect bounds(const DisplayObject* space) const override { return DisplayObject::bounds(space); }

protected:
    void onMade() override;

private:
    struct Piece
    {
        Image* image = nullptr;
        Rect natural; ///< Where it was cut from the picture.
    };

    /// A column's or row's place and size.
    struct Part
    {
        float position = 0;
        float size = 0;
        bool isShown = true;
    };
    using Parts = std::array<Part, 3>;

    Parts divide(float length, float first, float last) const;
    void layOut();

    TexturePtr texture;
    Rect grid;
    Point size;
    bool shrinksCorners = true;
    std::array<Piece, 9> pieces; ///< Row by row.
};
