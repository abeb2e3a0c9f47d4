/*
 * Draws a day's box on its ground, with a caption and a check mark, and takes no touches itself.
 * The pivot of the box is set only by setState, so initUI calls that at its end.
 */
#include "module/activity/day/GiftBox.h"

#include "Assets.h"

#include <utility>

GiftBox::GiftBox(std::string dayCaption, float boxScale)
    : caption(std::move(dayCaption)), scaleOfBox(boxScale)
{
}

void GiftBox::initUI()
{
    View::initUI();
    constexpr float floorHeight = 25;
    const Image& ground = buildImage(Assets::getTexture("box_bg"));
    const Point floor{ground.width() / 2, ground.height() - floorHeight};
    box = &buildImage(Assets::getTexture("box_close"), floor.x, floor.y);
    box->setScale(scaleOfBox);
    checkMark = &buildImage(Assets::getTexture("checkmark"), floor.x, floor.y);
    checkMark->setPivot(checkMark->width() / 2, checkMark->height() / 2);
    buildText({.text = caption, .area = {0, 6, ground.width(), 28}, .size = 18, .color = parchment::value});
    setTouchable(false);
    setState(false, false);
}

void GiftBox::setState(bool isEnabled, bool isOpen)
{
    box->setTexture(Assets::getTexture(isOpen ? "box_open" : "box_close"));
    // The open and the closed picture may differ in size, so the pivot is worked out again after
    // each change to keep the bottom middle on the floor.
    const Rect picture = box->ownBounds();
    box->setPivot(picture.width / 2, picture.height);
    box->setSaturation(isEnabled ? 0 : -1);
    checkMark->setVisible(isOpen);
}
