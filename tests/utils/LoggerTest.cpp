#include "utils/Logger.h"

#include "utils/TovError.h"

#include <gtest/gtest.h>

TEST(Logger, writesOneLineForEachEntry)
{
    testing::internal::CaptureStderr();
    Logger::ins().log();
    Logger::ins().logWarn("a", {1, 2});
    Logger::ins().logWarn(std::vector{1, 2}, {nullptr, "b", LogValue::ofClass("Falcon")});
    const std::string lines = testing::internal::GetCapturedStderr();
    EXPECT_EQ(lines, "Info :[ null  ]\n"
                     "warning: Warnning# :[ a 1,2 ]\n"
                     "warning: Warnning# :[ 1,2 ,b,[class Falcon] ]\n");
}

TEST(TovError, tellsWhereAndWhat)
{
    EXPECT_EQ(TovError::formatMessage("type ", "info", "", {1, "x"}), "type info1,x");
    EXPECT_STREQ(TovError(TovError::VIEW_NOT_FOUND, "FalconView", {7}).what(),
                 "Tov Error# 在 [FalconView] 中，没有找到此 View：7");
}
