#include "module/sub/SubHead.h"

#include "conf/GameDefine.h"
#include "module/comp/QCashButton.h"

void SubHead::initUI()
{
    View::initUI();
    buildImage({.picture = "sub_bg",
                .width = static_cast<float>(stageW),
                .height = static_cast<float>(stageH),
                .parent = flattenCtn.get()});
    buildImage({.picture = "sub_head_bg_tab_none", .parent = flattenCtn.get()});
    buildHome(GameDefine::HOME_X, 8);
    buildTitle({.text = title, .area = {100, 18, 310, 50}});
    addChild<QCashButton>().setPosition(GameDefine::QCASH_X, GameDefine::QCASH_Y);
}
