/*
 * Walks through the item list once to check its order and fields, then looks up single items by
 * id.
 */
#include "config/ItemConfig.h"

#include "engine/platform/Log.h"

#include <gtest/gtest.h>

TEST(ItemConfig, holdsEveryItemByAscendingId)
{
    int lastId = 0;
    int onSale = 0;
    for (const ItemInfo& item : ItemConfig::itemConfig())
    {
        SCOPED_TRACE(item.itemID);
        // Starting from 0, each id must exceed the one before, which rules out duplicates and ids
        // below 1.
        EXPECT_GT(item.itemID, lastId);
        EXPECT_FALSE(item.name.empty() || item.note.empty());
        EXPECT_TRUE(item.online == 0 || item.price > 0) << "sold for nothing";
        lastId = item.itemID;
        onSale += item.online;
    }

    EXPECT_EQ(ItemConfig::itemConfig().size(), 260U);
    EXPECT_EQ(onSale, 86);
    EXPECT_EQ(engine::log::errorCount(), 0);
}

TEST(ItemConfig, findsTheOneRecordOfAnItem)
{
    // Written through one lookup and read through the next, so find() must return the stored
    // record, not a copy.
    ItemConfig::find(107)->count = 3;

    const ItemInfo& note = *ItemConfig::find(107);
    EXPECT_EQ(note.name, "Arthur’s Note");
    EXPECT_EQ(note.fclass, 1);
    EXPECT_EQ(note.subClass, 3);
    EXPECT_EQ(note.price, 15);
    EXPECT_EQ(note.count, 3);

    for (const int id : {0, 20, 135, 638})
    {
        EXPECT_EQ(ItemConfig::find(id), nullptr) << id;
    }
}
