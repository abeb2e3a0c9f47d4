#include "module/sub/SubHead.h"

#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "module/comp/QCashButton.h"

void SubHead::initUI()
{
    View::initUI();
    buildImage("sub_bg", 0, 0, static_cast<float>(stageW), static_cast<float>(stageH), flattenCtn.get());
    buildImage("sub_head_bg_tab_none", 0, 0, -1, -1, flattenCtn.get());
    home = &buildButton("comp_button_home_up", "comp_button_home_down", "", GameDefine::HOME_X, 8);
    home->setName("button_home");
    buildTitle(title, {100, 18, 310, 50});
    addChild<QCashButton>().setPosition(GameDefine::QCASH_X, GameDefine::QCASH_Y);
}

void SubHead::onTriggered(Event& event)
{
    if (event.target == home)
    {
        event.stop();
        playTapSound();
        sendEvent(PlugEventType::OPEN_HOME);
    }
}
