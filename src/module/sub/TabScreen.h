#pragma once

#include "core/view/View.h"

#include <memory>
#include <string>
#include <vector>

class PopupView;
class SelectGroup;

/// A full screen with two, three or five tabs. It brings the ground, the head with the way home, and the
/// tabs. The page of a tab is made when the tab is chosen and goes with the next, unless the screen keeps its
/// pages.
///
///     FalconryView::FalconryView()
///     {
///         title = L("0107001");
///         tabs = {{L("0107002"), "tab_birds"}, {L("0107003"), "tab_hunts"}};
///     }
///
///     std::shared_ptr<View> FalconryView::makePage(int tab)
///     {
///         if (tab == 0)
///         {
///             return engine::make<BirdsPage>();
///         }
///         return engine::make<HuntsPage>();
///     }
class TabScreen : public View
{
public:
    static constexpr float pageTop = 152; ///< Below the tabs, where the parchment begins.

    /// The one that is open already stays as it is.
    void openTab(int index);

    /// Lays a detail over the page, with which it goes. There is one at a time.
    void openDetail(const std::shared_ptr<PopupView>& newDetail);

protected:
    TabScreen();
    void initUI() override;
    virtual std::shared_ptr<View> makePage(int tab) = 0;

    /// For pages that want the screen for themselves.
    void showTabs(bool areShown);

    std::string title;
    std::vector<TabSettings::Tab> tabs;
    int firstTab = 0;
    bool keepsPages = false; ///< All are there from the start, so that they hear the server while hidden.
    Container* content = nullptr; ///< Holds the page, and what a page may open over itself.

private:
    void onTabChosen(Event& event);

    SelectGroup* tabBar = nullptr;
    std::vector<View*> keptPages;
    std::weak_ptr<PopupView> detail;
};
