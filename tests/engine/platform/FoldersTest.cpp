#include "engine/platform/Folders.h"

#include <gtest/gtest.h>
#include <unistd.h>

using engine::takeWindowName;

TEST(Folders, eachOpenWindowHasANameOfItsOwn)
{
    const std::filesystem::path& folder = engine::dataFolder();
    EXPECT_EXIT(_exit(takeWindowName(folder).empty() ? 0 : 1), testing::ExitedWithCode(0), "");
    EXPECT_EQ(takeWindowName(folder), "") << "it was given back when that window ended";
    EXPECT_EQ(takeWindowName(folder), "window-2");
    EXPECT_EQ(takeWindowName(folder), "window-3");
    EXPECT_TRUE(std::filesystem::is_directory(folder / "window-3"));
}
