/*
 * Changes the player's goods behind an open storage screen and checks what a refresh keeps: the
 * tab, the page and the opened row. The goods are set directly in ItemLogic and MaterialLogic
 * before the screen is created, and the refresh events tell it to read them again.
 */
#include "module/shopAndBackpack/StorageView.h"

#include "StageTest.h"
#include "conf/LogicEventType.h"
#include "config/MaterialTipsConfig.h"
#include "model/ItemInfo.h"
#include "module/comp/TurnPageLogic.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/item/ItemLogic.h"
#include "module/material/MaterialLogic.h"
#include "net/ServerEventType.h"

namespace
{

class StorageViewTest : public StageTest
{
protected:
    StorageViewTest()
    {
        addPicture("comp_button_tab_up_118_51", 118, 51);
        ItemLogic& items = ItemLogic::ins();
        items.itemArr = items.getItemByType(0);
        // Ten items need a second page, and nine fit on one; the paging test crosses that border
        // by removing the last.
        items.itemArr.resize(10);
        MaterialLogic::ins().materialArr = {{MaterialTipsConfig::lanMap().get(100), 3}};
        stage->addChild<StorageView>();
        pass(1);
    }

    std::string page() const { return find<TextField>("page_text").text(); }
    bool isShown(int id) const { return stage->findByName("row_" + std::to_string(id)) != nullptr; }
    static void refresh() { Notifier::ins().sendEvent(LogicEventType::ITEM_REFRESH_BUY_USE); }
};

} // namespace

TEST_F(StorageViewTest, anOpenRowStaysOpenUntilThePageChanges)
{
    const std::string row = "row_" + std::to_string(ItemLogic::ins().itemArr[1]->itemID);
    // Looks the row up anew at each call, as a refresh may have replaced it.
    const auto isOpen = [&] { return find(row).parent()->findByName("description")->isVisible(); };
    tap(row);
    ItemLogic::ins().itemArr.erase(ItemLogic::ins().itemArr.begin()); // Used up: the others move.
    refresh();
    // The item has moved from second to first place, so the open row must be remembered by its
    // item and not by its position.
    EXPECT_TRUE(isOpen());
    tap(row);
    refresh();
    EXPECT_FALSE(isOpen());
    tap(row);
    for (const std::string_view tab : {"goods_2", "goods_0"})
    {
        tap(tab);
        pass(1);
    }
    EXPECT_FALSE(isOpen());
}

TEST_F(StorageViewTest, aRefreshKeepsTheTabAndItsPage)
{
    const int last = ItemLogic::ins().itemArr.back()->itemID;
    Notifier::ins().sendEvent(TurnPageLogic::NEXTPAGE); // The pager lies below the rows, out of sight.
    pass(1);
    EXPECT_EQ(page(), "2/2");
    EXPECT_TRUE(isShown(last));
    EXPECT_FALSE(find("button_page_next").isTouchable()) << "the pager has come after the page";

    ItemLogic::ins().itemArr.pop_back();
    refresh();
    EXPECT_TRUE(isShown(ItemLogic::ins().itemArr.front()->itemID)) << "the page before";
    // With a single page left, the pager goes as well.
    EXPECT_EQ(stage->findByName("page_text"), nullptr);

    tap(find("goods_2"));
    pass(1);
    refresh();
    EXPECT_TRUE(isShown(100)) << "still the materials";
    for (const std::string_view news : {ServerEventType::USER_MATERIAL, EquipmentLogic::EQUIPMENT_INFO_BACK})
    {
        // Switches between materials 100 and 101, so each event has to redraw the list to pass:
        // the first shows 101, the second 100 again.
        const int other = isShown(100) ? 101 : 100;
        MaterialLogic::ins().materialArr = {{MaterialTipsConfig::lanMap().get(other), 3}};
        Notifier::ins().sendEvent(news);
        EXPECT_TRUE(isShown(other)) << news;
    }
}
