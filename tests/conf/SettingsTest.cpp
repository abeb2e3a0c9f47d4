/*
 * A setting stored as text also reads as a number; one not set here reads 0.
 */
#include "conf/Settings.h"

#include <gtest/gtest.h>

TEST(Settings, aNumberMayComeAsText)
{
    Settings::set("testStart/userId", "42");
    EXPECT_EQ(Settings::number("testStart/userId"), 42);
    EXPECT_EQ(Settings::text("testStart/userId"), "42");
    EXPECT_EQ(Settings::number("testStart/gameServer"), 0);
}
