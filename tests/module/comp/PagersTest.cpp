/*
 * Turns pages by button and by call, and checks the text, the events and which buttons are open.
 * Pager and PageControl count from 0 in their events but from 1 in their text, while the pages of
 * a PageTurner start at 1. PagedList joins such a turner to a TurnPageView: the turner calls
 * showPage, which passes the page on to the pager below.
 */
#include "StageTest.h"
#include "module/comp/PageControl.h"
#include "module/comp/PageTurner.h"
#include "module/comp/Pager.h"
#include "module/comp/TurnPageView.h"

#include <stdexcept>

namespace
{

class PagersTest : public StageTest
{
protected:
    PagersTest()
    {
        stage->addEventListener(UiEvent::change, &listener, &Listener::hear);
        for (const PageButton button : pageButtons)
        {
            addPicture("comp_" + pageButtonName(button) + "_up", 72, 69);
        }
    }

    std::string text() const { return find<TextField>("page_text").text(); }
    bool isEnabled(std::string_view button) const { return find<Button>(button).isEnabled(); }
};

/// A list of pages with the shared pager below.
class PagedList : public View
{
public:
    explicit PagedList(int count) { pages.lastPage = count; }

    // Searches this list alone, since two lists on one stage have buttons of the same name.
    bool isOpen(std::string_view button) const { return findByName(button)->isTouchable(); }

    PageTurner pages{*this, [this](int page) { showPage(page); }};

protected:
    void initUI() override
    {
        View::initUI();
        // showPage needs the pager, which is null until now, so it is created before the first
        // page is shown.
        pager = &addChild<TurnPageView>();
        showPage(1);
    }

private:
    void showPage(int page) { pager->init(page, pages.lastPage); }

    TurnPageView* pager = nullptr;
};

} // namespace

TEST_F(PagersTest, thePagerTurnsWithinItsPages)
{
    auto& pager = stage->addChild<Pager>();
    pager.setTotalPage(3);
    EXPECT_EQ(text(), "1/3");
    EXPECT_FALSE(isEnabled("button_page_prev"));
    tap(find("button_page_next"));
    tap(find("button_page_next"));
    EXPECT_EQ(text(), "3/3");
    EXPECT_FALSE(isEnabled("button_page_next"));
    EXPECT_EQ(listener.take(), "change:1 change:2 ");
    // Clamped to the last page, and announced even though the page stays the same.
    pager.setCurrentPage(7);
    EXPECT_EQ(listener.take(), "change:2 ");
    pager.setTotalPage(0);
    pager.setCurrentPage(0);
    EXPECT_EQ(text(), "1/1");
    EXPECT_FALSE(isEnabled("button_page_first") || isEnabled("button_page_last"));
}

TEST_F(PagersTest, theCompactPagerFollowsItsTotal)
{
    auto& control = stage->addChild<PageControl>();
    EXPECT_EQ(text(), "1 of 1");
    control.setTotalPage(4);
    tap(find("button_page_last"));
    EXPECT_EQ(text(), "4 of 4");
    // Setting a total announces the page here: 0 for four pages, and 1 now that the fourth has
    // gone.
    control.setTotalPage(2);
    EXPECT_EQ(listener.take(), "change:0 change:3 change:1 ");
    // A total of 0 is refused and leaves the two pages as they were.
    EXPECT_THROW(control.setTotalPage(0), std::invalid_argument);
    EXPECT_EQ(text(), "2 of 2");
}

TEST_F(PagersTest, onlyTheNewestListTurns)
{
    auto& friends = stage->addChild<PagedList>(5);
    auto& shop = stage->addChild<PagedList>(2);
    shop.setY(500);

    tap(*shop.findByName("button_page_next"));
    EXPECT_EQ(shop.pages.page, 2);
    EXPECT_EQ(friends.pages.page, 1);
    EXPECT_FALSE(shop.isOpen("button_page_next"));
    EXPECT_TRUE(shop.isOpen("button_page_prev"));
    EXPECT_TRUE(friends.isOpen("button_page_next"));
    // The button is open, yet the page stays while the newer list is on the stage. Once the shop
    // is disposed of, the same tap works.
    tap(*friends.findByName("button_page_last"));
    EXPECT_EQ(friends.pages.page, 1);

    shop.dispose();
    tap(*friends.findByName("button_page_last"));
    EXPECT_EQ(friends.pages.page, 5);
    EXPECT_FALSE(friends.isOpen("button_page_next"));
    tap(*friends.findByName("button_page_first"));
    EXPECT_EQ(friends.pages.page, 1);
    EXPECT_FALSE(friends.isOpen("button_page_prev"));
    EXPECT_TRUE(friends.isOpen("button_page_last"));
}
