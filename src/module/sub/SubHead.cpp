#include "module/sub/SubHead.h"

void SubHead::initUI()
{
    TabHead::initUI();
    buildImage({.picture = "sub_bg",
                .width = static_cast<float>(stageW),
                .height = static_cast<float>(stageH),
                .parent = flattenCtn.get()});
    buildImage({.picture = "sub_head_bg_tab_none", .parent = flattenCtn.get()});
}
