/*
 * Lays out a text with an optional icon beside, above or below it. A new icon or alignment only
 * marks the size as changed; drawLayout() later works out the room, either the component's own
 * size or what text and icon need, and places both in a column or in a row. Positions are rounded
 * to whole points, and the icon is placed from the rounded text.
 */
#include "uicomponents/IconLabel.h"

#include <algorithm>
#include <cmath>

using engine::Point;

namespace ui
{

namespace
{

constexpr float textMargin = 4; ///< Letters don't touch the edge of their field.

float whole(float value)
{
    return std::floor(value + 0.5F);
}

} // namespace

void IconLabel::setIcon(std::shared_ptr<DisplayObject> icon)
{
    if (picture)
    {
        picture->removeFromParent();
    }
    picture = std::move(icon);
    if (picture)
    {
        addChild(picture);
    }
    invalidate(SIZE);
}

void IconLabel::setIconAlign(Align side)
{
    iconSide = side;
    invalidate(SIZE);
}

void IconLabel::setAlign(Align newPlace)
{
    place = newPlace;
    invalidate(SIZE);
}

float IconLabel::actualWidth()
{
    return textField().width() + (picture ? txtPad + picture->width() : 0);
}

void IconLabel::configStyle()
{
    TextBase::configStyle();
    if (const DisplayClass icon = style()->displayClass("icon"))
    {
        setIcon(icon);
    }
}

float IconLabel::start(float length, float room) const
{
    // With a length of 60, a room of 100 and a txtPad of 5, this gives 20 in the centre, 35 at the
    // right and 5 otherwise.
    return place == CENTER ? (room - length) / 2 : place == RIGHT ? room - length - txtPad : txtPad;
}

void IconLabel::drawLayout()
{
    if (textField().parent() != this)
    {
        return; // The text has a place of its own.
    }
    const engine::Rect text = textField().textBounds();
    const Point own{text.width + textMargin, text.height + textMargin};
    const Point icon = picture ? Point{picture->width() + txtPad, picture->height() + txtPad} : Point();
    // Without an icon it has to be the column, as layOutInRow() uses the picture unchecked.
    const bool isColumn = !picture || iconSide == TOP || iconSide == BOTTOM;
    const Point natural = isColumn ? Point{std::max(own.x, icon.x) + 2 * txtPad, own.y + icon.y}
                                   : Point{own.x + icon.x + 2 * txtPad, std::max(own.y, icon.y)};
    const Point room = hasSize() ? size() : natural;
    textField().setAutoSize(engine::AutoSize::none);
    textField().setAlign(engine::HorizontalAlign::center, engine::VerticalAlign::center);
    isColumn ? layOutInColumn(room) : layOutInRow(room);
}

void IconLabel::layOutInColumn(Point room)
{
    const engine::Rect text = textField().textBounds();
    const float wantedWidth = text.width + textMargin;
    const float wantedHeight = text.height + textMargin;
    // Text that wants 54 gets 30 in a room of 40 with a txtPad of 5; a room narrower than both
    // pads gives 0, not a negative width.
    const float width = std::clamp(room.x - 2 * txtPad, 0.0F, wantedWidth);
    const float height = room.y - txtPad > wantedHeight ? wantedHeight : std::max(0.0F, room.y - txtPad);
    const float iconHeight = picture ? picture->height() + txtPad : 0;
    // A height of 20 and an iconHeight of 25 in a room of 60 give a top of 7.5. Text below its
    // icon goes to 32.5, rounded to 33, and the icon, measured from there, to 8.
    const float top = (room.y - height - iconHeight) / 2;
    const bool isIconBelow = picture && iconSide == BOTTOM;

    textField().setWidth(width);
    textField().setHeight(height);
    textField().setPosition(whole(start(width, room.x)), whole(isIconBelow ? top : top + iconHeight));
    if (picture)
    {
        const float left = textField().x();
        const float x = place == LEFT    ? left
                        : place == RIGHT ? left + width - picture->width()
                                         : (room.x - picture->width()) / 2;
        const float y = isIconBelow ? textField().y() + height + txtPad : textField().y() - iconHeight;
        picture->setPosition(whole(x), whole(y));
    }
}

void IconLabel::layOutInRow(Point room)
{
    const engine::Rect text = textField().textBounds();
    const float iconWidth = picture->width() + txtPad;
    const float width = std::clamp(room.x - iconWidth - 2 * txtPad, 0.0F, text.width + textMargin);
    // Text, gap and icon count as one length here, so the pair is aligned as a whole.
    const float left = start(width + iconWidth, room.x);
    const bool isIconRight = iconSide == RIGHT;

    textField().setWidth(width);
    textField().setHeight(text.height + textMargin);
    textField().setPosition(whole(isIconRight ? left : left + iconWidth),
                            whole((room.y - text.height - textMargin) / 2));
    const float x = isIconRight ? textField().x() + width + txtPad : textField().x() - iconWidth;
    picture->setPosition(whole(x), whole((room.y - picture->height()) / 2));
}

} // namespace ui
