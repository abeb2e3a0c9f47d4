#include "module/tribe/TribeCountdown.h"

#include "utils/NumUtil.h"

#include <algorithm>

void TribeCountdown::initUI()
{
    constexpr float left = 130;
    constexpr float height = 36;
    View::initUI();
    row = &addChild<Container>();
    row->setVisible(false);
    buildImage({.picture = "comp_icon_times", .x = left, .y = 2, .parent = row});
    const TextField& label = buildText({.text = L("0137002"),
                                        .area = {left + 42, 0, 1, height},
                                        .size = 20,
                                        .color = wood::label,
                                        .parent = row});
    timeText = &buildText({.text = "00:00:00",
                           .area = {label.x() + label.width() + 10, 0, 120, height},
                           .size = 20,
                           .color = wood::value,
                           .align = TextAlign::left,
                           .name = "text_wait",
                           .parent = row});
}

void TribeCountdown::removeListeners()
{
    View::removeListeners();
    stop();
}

void TribeCountdown::start(int seconds)
{
    constexpr std::int64_t untilShown = 1;
    end = engine::Deadline(std::max(seconds, 0) + untilShown);
    secondsLeft = std::max(seconds, 0);
    timer.reset();
    timer.start();
}

void TribeCountdown::onSecond()
{
    secondsLeft = static_cast<int>(end.secondsLeft());
    row->setVisible(secondsLeft > 0);
    timeText->setText(NumUtil::clockTime(secondsLeft));
    if (secondsLeft == 0)
    {
        stop();
    }
    dispatchEvent(UiEvent::change);
}
