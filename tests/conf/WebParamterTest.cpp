/*
 * Feeds the shared WebParamter with keys in mixed case and values of mixed types, and checks what
 * its fields make of them.
 */
#include "conf/WebParamter.h"

#include <gtest/gtest.h>

TEST(WebParamter, takesKnownKeysInAnyCase)
{
    WebParamter& web = WebParamter::ins();
    web.setWebParamter(
        {{"ip", "10.0.0.1"}, {"Port", "8443"}, {"PlatType", 2}, {"UserID", 4294967297.0}, {"zone", 1}});
    // Text that only begins with a number gives 0, not 3.
    web.setWebParamter({{"ZONEID", "3 and more"}, {"WebUrl", "there"}, {"cport", -1}, {"HashKey", 12}});
    EXPECT_EQ(web.IP, "10.0.0.1");
    EXPECT_EQ(web.Port, 8443);
    EXPECT_EQ(web.NetWork, 2U);
    // 4294967297 is 2^32 + 1 and wraps to 1 in 32 bits.
    EXPECT_EQ(web.UserID, 1U);
    EXPECT_EQ(web.ZoneID, 0);
    EXPECT_EQ(web.Cport, -1);
    EXPECT_EQ(web.HashKey, "12");
    EXPECT_EQ(web.param.size(), 4U);

    EXPECT_EQ(web.HttpUrl(), "there");
    web.setWebParamter({{"HTTPURL", ""}});
    EXPECT_EQ(web.HttpUrl(), "");
}

TEST(WebParamter, theTestServerIsReadyToConnectTo)
{
    WebParamter::ins().TestParam();
    EXPECT_EQ(WebParamter::ins().ZoneID, 204);
    EXPECT_EQ(WebParamter::ins().Port, 8443);
    EXPECT_EQ(WebParamter::ins().Cport, 8843);
}
