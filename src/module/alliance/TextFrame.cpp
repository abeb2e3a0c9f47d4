#include "module/alliance/TextFrame.h"

#include "Assets.h"
#include "module/comp/Scale9Image.h"

void TextFrame::initUI()
{
    constexpr float marginX = 14;
    constexpr float marginY = 10;
    auto& frame = addChild<Scale9Image>(Assets::getTexture("alliance_list_frame"), Rect{20, 20, 55, 55});
    frame.setSize(size.x, size.y);
    frame.setTouchable(false);
    field = &buildText({.area = {marginX, marginY, size.x - 2 * marginX, size.y - 2 * marginY},
                        .size = 18,
                        .align = TextAlign::topLeft});
    field->setShrinkToFit(false);
    field->setCutOff(true);
}
