/*
 * Checks that tab-separated text becomes rows whose cells are found by column header, and that
 * unusable cells are logged. The tests build tables from inline strings and read them through
 * iterators.
 */
#include "utils/Table.h"

#include "engine/platform/Log.h"

#include <gmock/gmock.h>

TEST(Table, readsCellsByTheNameOfTheirColumn)
{
    // Neither the # line nor the blank one may yield a row, and a comma must not split a cell.
    const Table table("perches", "# Where falcons sit.\n"
                                 "name\tbirds\tweight\n"
                                 "oak, old\t5,-2\t1.5\n"
                                 "\n"
                                 "wood\t\t7\n");
    std::vector<std::string> names;
    for (const TableRow& row : table)
    {
        names.push_back(row.getText("name"));
    }

    EXPECT_THAT(names, testing::ElementsAre("oak, old", "wood"));
    EXPECT_THAT(table.begin()->getInts("birds"), testing::ElementsAre(5, -2));
    EXPECT_EQ(table.begin()->getNumber("weight"), 1.5);
    EXPECT_EQ(engine::log::errorCount(), 0);
}

TEST(Table, tellsWhereACellIsWrong)
{
    const Table table("perches", "name\tbirds\noak\tfive\nwood\n");

    // Lines count from 1, header included: oak is perches:2, and wood, which has no birds cell, is
    // perches:3.
    testing::internal::CaptureStderr();
    EXPECT_EQ(table.begin()->getInt("birds"), 0);
    EXPECT_EQ((table.begin() + 1)->getInt("birds"), 0);
    EXPECT_EQ(table.begin()->getText("colour"), "");

    const std::string log = testing::internal::GetCapturedStderr();
    EXPECT_THAT(log, testing::HasSubstr("perches:2: birds is no number: five"));
    EXPECT_THAT(log, testing::HasSubstr("perches:3: no cell in column birds"));
    EXPECT_THAT(log, testing::HasSubstr("perches:2: no cell in column colour"));
}
