#include "utils/Tool.h"

#include <gtest/gtest.h>

TEST(Tool, writesCellsAndTimes)
{
    const Tool& tool = Tool::ins();
    EXPECT_EQ(tool.toPoint(1000), (engine::Point{1, 0}));
    EXPECT_EQ(tool.gridId2String(999001), "(999,1)");
    EXPECT_EQ(tool.getDateStr(0), "1969-12-31 16:00:00");
    EXPECT_EQ(tool.getDateStr(1400000000, false), "05-13 08:53:20");
    EXPECT_EQ(tool.getDateStrChat(28800), "00:00");
}
