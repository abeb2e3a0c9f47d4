#include "module/player/NewPlayerView.h"

#include "core/layer/LayerType.h"
#include "module/comp/SelectButton.h"
#include "module/comp/SelectGroup.h"
#include "module/player/PlayerFriendView.h"
#include "module/player/PlayerInfoView.h"
#include "module/sub/TabHead.h"

NewPlayerView::NewPlayerView()
{
    layerType = LayerType::SUB;
}

void NewPlayerView::initUI()
{
    View::initUI();
    const auto width = static_cast<float>(stageW);
    buildImage("sub_bg", 0, 0, width, static_cast<float>(stageH));
    buildImage("sub_head_bg_tab", 0, 0, width);
    addChild<TabHead>(L("0115001"));
    buildImage("comp_hr", 0, 142, width);
    buildTabs();
}

void NewPlayerView::buildTabs()
{
    const auto buildTab = [this](std::string_view textId, float x) -> SelectButton&
    {
        return buildSelectButton("comp_button_tab_up_2s", "comp_button_tab_down_2s", L(textId), x, 92, 20,
                                 0xC4A470, 0xFFDE82);
    };
    SelectButton& lordTab = buildTab("0113029", 13);
    SelectButton& friendTab = buildTab("0134009", 293);
    friendTab.setName("tab_lists");
    auto& tabs = addChild<SelectGroup>(SelectGroup::Tabs{lordTab, friendTab});
    tabs.addEventListener(UiEvent::change, this, &NewPlayerView::onTabChosen);
    content = &addChild<Container>();
    tabs.setSelectIndex(0);
}

void NewPlayerView::onTabChosen(int index)
{
    content->disposeChildren();
    if (index == 0)
    {
        content->addChild<PlayerInfoView>();
    }
    else
    {
        content->addChild<PlayerFriendView>();
    }
}
