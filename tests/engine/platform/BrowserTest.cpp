#include "engine/platform/Browser.h"

#include <gtest/gtest.h>

TEST(Browser, opensWebAddressesOnly)
{
    std::string opened;
    engine::setBrowser(
        [&opened](const std::string& address)
        {
            opened = address;
            return true;
        });
    EXPECT_TRUE(engine::openInBrowser("https://example.com/pay?a=1&b=$(id)"));
    EXPECT_EQ(opened, "https://example.com/pay?a=1&b=$(id)") << "one argument, untouched";

    for (const char* address :
         {"", "file:///etc/passwd", "--help", "javascript:alert(1)", "http://a b", "http://a\n"})
    {
        EXPECT_FALSE(engine::openInBrowser(address)) << address;
    }
}
