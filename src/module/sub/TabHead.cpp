#include "module/sub/TabHead.h"

#include "conf/PlugEventType.h"
#include "module/comp/QCashButton.h"

void TabHead::initUI()
{
    View::initUI();
    const Button& wayHome = buildHome(0, 0);
    auto& cash = addChild<QCashButton>();
    cash.setPosition(static_cast<float>(stageW) - cash.width(), 3);
    buildTitle({.text = title, .area = {wayHome.width(), 13, cash.x() - wayHome.width(), 50}});
}

void TabHead::onTriggered(Event& event)
{
    if (event.target == home)
    {
        event.stop();
        playTapSound();
        sendEvent(PlugEventType::OPEN_HOME);
    }
}

Button& TabHead::buildHome(float x, float y)
{
    home = &buildButton({.picture = "comp_button_home", .x = x, .y = y, .name = "button_home"});
    return *home;
}
