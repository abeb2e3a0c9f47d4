#include "module/sub/TabHead.h"

#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "module/comp/QCashButton.h"

void TabHead::initUI()
{
    View::initUI();
    home = &buildButton({.picture = "comp_button_home",
                         .x = GameDefine::HOME_X,
                         .y = GameDefine::HOME_Y,
                         .name = "button_home"});
    const float left = home->x() + home->width();
    buildTitle({.text = title, .area = {left, home->y(), GameDefine::QCASH_X - left, home->height()}});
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
