#include "module/sub/TabScreen.h"

#include "core/layer/LayerType.h"
#include "core/view/PopupView.h"
#include "module/comp/SelectGroup.h"
#include "module/sub/TabHead.h"

#include <algorithm>
#include <array>

namespace
{

constexpr float tabsY = 92;
constexpr float ruleY = 142;
constexpr float margin = 13;

/// What the tabs look like, by how many there are.
struct TabLook
{
    std::size_t most;
    std::string_view up;
    std::string_view down;
    float gap;
    float textSize;
};
constexpr std::array looks{
    TabLook{2, "comp_button_tab_up_2s", "comp_button_tab_down_2s", 10, 20},
    TabLook{3, "comp_button_tab_up_1s", "comp_button_tab_down_4s", 5, 20},
    TabLook{5, "comp_button_tab_up_118_51", "comp_button_tab_down_118_51", -10, 17},
};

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
    const TabLook& look =
        *std::ranges::find_if(looks, [this](const TabLook& each) { return tabs.size() <= each.most; });
    tabBar = &buildTabBar({.up = look.up,
                           .down = look.down,
                           .tabs = tabs,
                           .x = margin,
                           .y = tabsY,
                           .gap = look.gap,
                           .size = look.textSize});
    tabBar->addEventListener(UiEvent::change, this, &TabScreen::onTabChosen);
    content = &addChild<Container>();
    for (int tab = 0; keepsPages && tab < static_cast<int>(tabs.size()); ++tab)
    {
        const std::shared_ptr<View> page = makePage(tab);
        content->addChild(page);
        keptPages.push_back(page.get());
    }
    openTab(firstTab);
}

void TabScreen::openTab(int index)
{
    tabBar->setSelectIndex(index);
}

void TabScreen::showTabs(bool areShown)
{
    tabBar->setVisible(areShown);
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
    const int tab = tabBar->selectIndex();
    for (int page = 0; page < static_cast<int>(keptPages.size()); ++page)
    {
        keptPages[page]->setVisible(page == tab);
    }
    if (!keepsPages)
    {
        content->disposeChildren();
        content->addChild(makePage(tab));
    }
}
