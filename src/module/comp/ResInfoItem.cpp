/*
 * Shows a resource's picture and beside it a shortened amount that is scaled down when it is too
 * wide for its room.
 */
#include "module/comp/ResInfoItem.h"

#include "utils/NumUtil.h"

#include <algorithm>
#include <utility>

ResInfoItem::ResInfoItem(std::string resName, engine::Color color, float numberWidth)
    : pictureName(std::move(resName)), textColor(color), room(numberWidth)
{
    setTouchable(false);
}

void ResInfoItem::initUI()
{
    View::initUI();
    buildImage(pictureName);
    amount = &buildText({.text = "0", .area = {30, 0, 1, 1}, .size = 18, .color = textColor});
    amount->setPivot(0, amount->height() / 2); // Long numbers shrink towards the middle of the line.
    // Makes up for the pivot, so the text stays where it was.
    amount->setY(amount->pivotY());
}

void ResInfoItem::setValue(int value)
{
    amount->setText(NumUtil::toK(value));
    // The width has to be measured unscaled. With a room of 58, a text 116 wide then gets 0.5,
    // while one 40 wide stays at 1.
    amount->setScale(1);
    amount->setScale(std::min(1.0F, room / amount->width()));
}
