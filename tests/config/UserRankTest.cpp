/*
 * Checks the title ladders: the search by prestige and the lookup by ladder and rank.
 */
#include "config/UserRank.h"

#include "engine/platform/Log.h"

#include <gtest/gtest.h>

TEST(UserRank, givesTheHighestTitleThatThePrestigeReaches)
{
    struct Case
    {
        int prestige;
        const char* title;
        int rank;
    };
    // The rows sit on both sides of a threshold: 99 still gives Serf and 100 gives Peasant, so
    // reaching the number is enough.
    for (const Case& c :
         {Case{0, "Serf", 0}, Case{99, "Serf", 0}, Case{100, "Peasant", 1}, Case{1199999, "Prince", 18},
          Case{1200000, "King", 19}, Case{9000000, "Emperor", 20}})
    {
        SCOPED_TRACE(c.prestige);
        const UserRank::Title* title = UserRank::findByPrestige(c.prestige);
        ASSERT_TRUE(title);
        EXPECT_EQ(title->name, c.title);
        EXPECT_EQ(title->rank, c.rank);
    }
    EXPECT_EQ(UserRank::findByPrestige(-1), nullptr);
    EXPECT_EQ(engine::log::errorCount(), 0);
}

TEST(UserRank, knowsWhereALadderEnds)
{
    EXPECT_EQ(UserRank::find(UserRank::navy, 5)->name, "Captain");
    // A nextrank of 0 marks the top of a ladder, and the rank above it has no record.
    EXPECT_EQ(UserRank::find(UserRank::army, 20)->nextrank, 0);
    EXPECT_EQ(UserRank::find(UserRank::army, 21), nullptr);
    EXPECT_EQ(UserRank::find(UserRank::nobility, -1), nullptr);
    EXPECT_EQ(UserRank::find(UserRank::Ladder{}, 0), nullptr);
}
