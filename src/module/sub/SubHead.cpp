#include "module/sub/SubHead.h"

void SubHead::initUI()
{
    TabHead::initUI();
    buildImage("sub_bg", 0, 0, static_cast<float>(stageW), static_cast<float>(stageH), flattenCtn.get());
    buildImage("sub_head_bg_tab_none", 0, 0, -1, -1, flattenCtn.get());
}
