#include "module/sub/SubHead.h"

#include "conf/GameDefine.h"
#include "module/comp/QCashButton.h"

void SubHead::initUI()
{
    View::initUI();
    buildImage("sub_bg", 0, 0, static_cast<float>(stageW), static_cast<float>(stageH), flattenCtn.get());
    buildImage("sub_head_bg_tab_none", 0, 0, -1, -1, flattenCtn.get());
    buildHome(GameDefine::HOME_X, 8);
    buildTitle(title, {100, 18, 310, 50});
    addChild<QCashButton>().setPosition(GameDefine::QCASH_X, GameDefine::QCASH_Y);
}
