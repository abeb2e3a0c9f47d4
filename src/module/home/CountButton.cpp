#include "module/home/CountButton.h"

#include "core/view/View.h"

#include <string>

void CountButton::onMade()
{
    DragButton::onMade();
    badge = &addChild<Container>();
    badge->setTouchable(false);
    badge->setVisible(false);
    auto& disc = badge->addChild<Image>(Picture("comp_task_num"));
    number = &badge->addChild<TextField>(disc.width(), disc.height(), "",
                                         engine::TextStyle{.size = 18, .color = engine::white});
    badge->setPosition(43, 0);
}

void CountButton::setCount(int value)
{
    number->setText(std::to_string(value));
    badge->setVisible(value > 0);
}
