#include "module/sub/TabHead.h"

#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "module/comp/QCashButton.h"

void TabHead::initUI()
{
    View::initUI();
    home = &buildButton("comp_button_home_up", "comp_button_home_down", "", GameDefine::HOME_X,
                        GameDefine::HOME_Y);
    home->setName("button_home");
    const float left = home->x() + home->width();
    buildTitle(title, {left, home->y(), GameDefine::QCASH_X - left, home->height()});
    addChild<QCashButton>().setPosition(GameDefine::QCASH_X, GameDefine::QCASH_Y);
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
