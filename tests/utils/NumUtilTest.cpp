#include "utils/NumUtil.h"

#include <gtest/gtest.h>

TEST(NumUtil, writesNumbers)
{
    EXPECT_EQ(NumUtil::toK(-1500), "-1500");
    EXPECT_EQ(NumUtil::toK(999.5), "999.5");
    EXPECT_EQ(NumUtil::toK(1999), "1K");
    EXPECT_EQ(NumUtil::toK(2500000), "2500K");
    EXPECT_EQ(NumUtil::roundUpToK(1000), "1000");
    EXPECT_EQ(NumUtil::roundUpToK(1001), "2K");
    EXPECT_EQ(NumUtil::withCommas(999), "999");
    EXPECT_EQ(NumUtil::withCommas(1000000), "1,000,000");
    EXPECT_EQ(NumUtil::withCommas(-100), "-100");
    EXPECT_EQ(NumUtil::fill(7, 3), "007");
    EXPECT_EQ(NumUtil::fill(1234, 2), "1234");
    EXPECT_EQ(NumUtil::toGridID(12, 345), 12345U);
}

TEST(NumUtil, writesDurations)
{
    EXPECT_EQ(NumUtil::second2Time(90061), "1:1:1");
    EXPECT_EQ(NumUtil::second2Time(3725, {}, true), "01:02:05");
    EXPECT_EQ(NumUtil::second2Time(3725, {.hours = "h ", .minutes = "m "}), "1h 2m 5");
    EXPECT_EQ(NumUtil::second2Time(3725, {.hours = std::nullopt}, true), "02:05");
    EXPECT_EQ(NumUtil::clockTime(0), "00:00:00");
    EXPECT_EQ(NumUtil::clockTime(3700), "01:01:40");
    EXPECT_EQ(NumUtil::clockTime(360000), "100:00:00");
}

TEST(NumUtil, writesDatesOfTheSharedClock)
{
    const std::uint32_t time = 1400000000;
    EXPECT_EQ(NumUtil::second2Date(time), "May 13, 08:53 ");
    EXPECT_EQ(NumUtil::second4Date(time), "May 13");
    EXPECT_EQ(NumUtil::second5Date(time), "May 13,2014");
    EXPECT_EQ(NumUtil::second3Date(1388563199), "31/12/2013");
    EXPECT_EQ(NumUtil::second3Date(1388563200), "1/1/2014");
}

TEST(NumUtil, fillsPatterns)
{
    const std::uint32_t time = 1400000000; // 2014-05-13 16:53:20 UTC
    EXPECT_EQ(NumUtil::timeFormat(time), "2014-05-13 16:53:20");
    EXPECT_EQ(NumUtil::timeFormat(time, "%H:%I:%S\n%Y-%M-%D", 8, -8), "08:53:20\n2014-05-13");
    EXPECT_EQ(NumUtil::timeFormat(1386288185, "%y %m %B %b %d %h %i %s %x 5%"),
              "13 12 December Dec 6 0 3 5 %x 5%");
}
