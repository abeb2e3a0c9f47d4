/*
 * Cuts a picture into a grid of three by three and lays the pieces out for any size. onMade() cuts
 * once and remembers where each piece came from; setWidth() and setHeight() only change the wanted
 * size and call layOut(), which asks divide() for the columns and rows. Without a texture there
 * are no pieces, and layOut() does nothing.
 */
#include "module/comp/Scale9Image.h"

#include <cmath>
#include <utility>

namespace
{

/// What is squeezed to nothing counts as unscaled.
float ownScale(float scale)
{
    // Used as a divisor, so it must not be 0; the sign is dropped because a mirrored picture has a
    // positive width too.
    return scale == 0 ? 1 : std::abs(scale);
}

/// Where a row or column of the grid begins, and its size. Of a strip in the middle a hair's breadth is
/// enough: it stays one clean colour however far it is stretched.
std::pair<float, float> cut(const std::array<float, 4>& edges, std::size_t part)
{
    constexpr float hair = 1.0F / 64;
    const float size = edges[part + 1] - edges[part];
    // A centre from 33 to 34 is cut at about 33.49 with a width of 1/64, which keeps the cut away
    // from the neighbouring columns. Corners and wider middles are cut whole.
    const bool isStrip = part == 1 && size > 0 && size <= 1;
    return isStrip ? std::pair(edges[part] + (size - hair) / 2, hair) : std::pair(edges[part], size);
}

} // namespace

Scale9Image::Scale9Image(TexturePtr picture, const Rect& centerRect)
    : texture(std::move(picture)), grid(centerRect)
{
    if (texture)
    {
        size = {texture->width(), texture->height()};
    }
}

void Scale9Image::onMade()
{
    if (!texture)
    {
        return; // Reported when the picture was looked for.
    }
    // The four edges bound three parts: a picture 67 wide with a centre from 33 to 34 gives 0, 33,
    // 34, 67.
    const std::array xs{0.0F, grid.x, grid.right(), size.x};
    const std::array ys{0.0F, grid.y, grid.bottom(), size.y};
    for (std::size_t row = 0; row < 3; ++row)
    {
        for (std::size_t column = 0; column < 3; ++column)
        {
            const auto [x, width] = cut(xs, column);
            const auto [y, height] = cut(ys, row);
            const Rect part{x, y, width, height};
            pieces[3 * row + column] = {&addChild<Image>(Texture::region(texture, part)), part};
        }
    }
    layOut();
}

void Scale9Image::setWidth(float width)
{
    // The wanted width is the one seen from outside, while size counts before scaling: 200 at a
    // scale of 2 is stored as 100.
    const float own = width / ownScale(scaleX());
    if (own != size.x)
    {
        size.x = own;
        layOut();
    }
}

void Scale9Image::setHeight(float height)
{
    const float own = height / ownScale(scaleY());
    if (own != size.y)
    {
        size.y = own;
        layOut();
    }
}

Scale9Image::Parts Scale9Image::divide(float length, float first, float last) const
{
    if (length < first + last)
    {
        // Corners of 30 and 50 in a length of 40 get the factor 0.5: 15 at 0 and 25 at 15. Without
        // shrinking they keep 30 and 50 and reach to 80. The middle is hidden in both cases.
        const float shrink = shrinksCorners ? length / (first + last) : 1;
        return {Part{0, first * shrink}, Part{first, 0, false}, Part{first * shrink, last * shrink}};
    }
    return {Part{0, first}, Part{first, length - first - last}, Part{length - last, last}};
}

void Scale9Image::layOut()
{
    if (!texture)
    {
        return;
    }
    const Parts columns = divide(size.x, grid.x, texture->width() - grid.right());
    const Parts rows = divide(size.y, grid.y, texture->height() - grid.bottom());
    for (std::size_t index = 0; index < pieces.size(); ++index)
    {
        const auto& [image, natural] = pieces[index];
        const Part& column = columns[index % 3];
        const Part& row = rows[index / 3];
        // An empty piece has to be left out, since its natural size is a divisor below.
        const bool isShown = column.isShown && row.isShown && !natural.isEmpty();
        image->setVisible(isShown);
        if (isShown)
        {
            image->setPosition(column.position, row.position);
            // The scale is measured from the size that was cut, so even a strip of 1/64 fills its
            // whole column.
            image->setScale(column.size / natural.width, row.size / natural.height);
        }
    }
}
