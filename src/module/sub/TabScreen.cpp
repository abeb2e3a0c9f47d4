#include "module/sub/TabScreen.h"

#include "core/layer/LayerType.h"
#include "core/view/PopupView.h"
#include "module/comp/SelectGroup.h"
#include "module/sub/TabHead.h"

namespace
{

constexpr float tabsY = 92;
constexpr float ruleY = 142;
constexpr float margin = 13;

} // namespace

TabScreen::TabScreen()
{
    layerType = LayerType::SUB;
}

void TabScreen::initUI()
{
    View::initUI();
    const auto width = static_cast<float>(stageW);
    buildImage("sub_bg", 0, 0, width, static_cast<float>(stageH));
    buildImage("sub_head_bg_tab", 0, 0, width);
    addChild<TabHead>(title);
    buildImage("comp_hr", 0, ruleY, width);
    const bool isPair = tabs.size() == 2;
    tabBar = &buildTabBar({.up = isPair ? "comp_button_tab_up_2s" : "comp_button_tab_up_1s",
                           .down = isPair ? "comp_button_tab_down_2s" : "comp_button_tab_down_4s",
                           .tabs = tabs,
                           .x = margin,
                           .y = tabsY,
                           .gap = isPair ? 10.0F : 5.0F});
    tabBar->addEventListener(UiEvent::change, this, &TabScreen::onTabChosen);
    content = &addChild<Container>();
    openTab(firstTab);
}

void TabScreen::openTab(int index)
{
    tabBar->setSelectIndex(index);
}

void TabScreen::openDetail(const std::shared_ptr<PopupView>& newDetail)
{
    if (const std::shared_ptr<PopupView> earlier = detail.lock())
    {
        earlier->close(Animation::none);
    }
    content->addChild(newDetail);
    newDetail->show();
    detail = newDetail;
}

void TabScreen::onTabChosen(Event& event)
{
    event.stop();
    content->disposeChildren();
    content->addChild(makePage(tabBar->selectIndex()));
}
