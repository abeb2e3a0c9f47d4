/*
 * Pins down how the shared Tool instance turns numbers into grid points, dates, reward names and
 * picture names. The reward tests walk tables of cases, in which an empty string means nothing is
 * found.
 */
#include "utils/Tool.h"

#include <gtest/gtest.h>

TEST(Tool, writesCellsAndTimes)
{
    const Tool& tool = Tool::ins();
    // The id splits by 1000 into quotient and remainder: 999001 gives 999 and 1.
    EXPECT_EQ(tool.toPoint(1000), (engine::Point{1, 0}));
    EXPECT_EQ(tool.gridId2String(999001), "(999,1)");
    // Times are shown eight hours behind UTC, so 28800 seconds is midnight.
    EXPECT_EQ(tool.getDateStr(0), "1969-12-31 16:00:00");
    EXPECT_EQ(tool.getDateStr(1400000000, false), "05-13 08:53:20");
    EXPECT_EQ(tool.getDateStrChat(28800), "00:00");
}

TEST(Tool, namesRewards)
{
    struct Case
    {
        int type;
        int subtype;
        const char* name;
    };
    for (const Case& c :
         {Case{1, 0, "Coin"}, Case{2, 15, "Resource"}, Case{2, 3, ""}, Case{3, 400, "Green Bead"},
          Case{3, 305, ""}, Case{4, 101, "Beginner Tokens"}, Case{4, 20, ""}, Case{7, 2, "Equipment"},
          Case{10, 101, "Pikeman"}, Case{10, 16, ""}, Case{100, 1, "Prestige"}, Case{11, 0, ""}})
    {
        // All cases share one expectation, so the trace tells which pair failed.
        SCOPED_TRACE(std::to_string(c.type) + ", " + std::to_string(c.subtype));
        EXPECT_EQ(Tool::ins().getGoodsName(c.type, c.subtype), c.name);
    }
}

TEST(Tool, findsThePicturesOfRewards)
{
    struct Case
    {
        int type;
        int id;
        const char* picture;
    };
    // Type 4 changes at id 100: 99 gives item199, but 100 gives item100.
    for (const Case& c : {Case{2, 8, "comp_res_icon_stone_3s"}, Case{2, 15, ""}, Case{4, 99, "item199"},
                          Case{4, 100, "item100"}, Case{5, 110, "trea_100"}, Case{5, 710, ""},
                          Case{6, 200, "hero_204"}, Case{50, 1910, "trea_910"}, Case{60, 2200, "hero_204"},
                          Case{62, 5, "hero_5"}, Case{204, 101, "soild_101"}, Case{7, 1, ""}})
    {
        SCOPED_TRACE(std::to_string(c.type) + ", " + std::to_string(c.id));
        EXPECT_EQ(Tool::ins().getPicName(c.type, c.id), c.picture);
    }
}
