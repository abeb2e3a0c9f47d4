/*
 * Checks that item 107 is found exactly once by its class and by its effect, and that items lead
 * to related ones.
 */
#include "module/item/ItemLogic.h"

#include "config/ItemConfig.h"

#include <gtest/gtest.h>

TEST(ItemLogic, findsItemsByWhatTheyAreAndDo)
{
    const ItemLogic& items = ItemLogic::ins();
    ItemInfo* const note = items.getItemInfo(107);
    for (const ItemLogic::ItemList& list : {items.getItemByTypeSubType(note->fclass, note->subClass),
                                            items.getItemByEffectType(note->effectType, note->online)})
    {
        EXPECT_EQ(std::ranges::count(list, note), 1);
        // A lookup that returned every item would pass the count alone.
        EXPECT_LT(list.size(), 20U);
    }
    EXPECT_EQ(items.getRelatedItemID(107), 207);
    EXPECT_EQ(items.getRelatedItemID(20), 0) << "there is no such item";
}
