#include "module/sub/OrderTime.h"

#include "utils/NumUtil.h"

void OrderTime::initUI()
{
    View::initUI();
    constexpr float clockSize = 28;
    clock = &buildImage("comp_icon_times", 0, 1, clockSize, clockSize);
    time = &buildText({.area = {0, 0, 130, 30}, .align = TextAlign::left, .isOneLine = true});
    setSeconds(seconds);
}

void OrderTime::setSeconds(int secondsNeeded)
{
    constexpr float gap = 6;
    seconds = secondsNeeded;
    time->setText(NumUtil::clockTime(seconds));
    const Rect letters = time->textBounds();
    const float start = -(clock->width() + gap + letters.width) / 2;
    clock->setX(start);
    time->setX(start + clock->width() + gap - letters.x);
}
