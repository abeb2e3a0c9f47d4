#include "net/protocol/Schema.h"

#include <gtest/gtest.h>

#include <algorithm>

TEST(Schema, knowsBothSidesOfEveryCode)
{
    const Schema& schema = Schema::ins();
    const std::vector<int> codes = schema.codes();
    EXPECT_EQ(std::ranges::count_if(codes, [&](int code) { return schema.request(code); }), 251);
    EXPECT_EQ(std::ranges::count_if(codes, [&](int code) { return schema.reply(code); }), 257);

    EXPECT_EQ(schema.request(1706), nullptr);
    EXPECT_EQ(schema.reply(1781), nullptr);
    EXPECT_EQ(schema.reply(1756)->name, "rgetmails");
    EXPECT_EQ(schema.request(1858)->name, "towerbordcast");
    EXPECT_EQ(schema.request(1922)->find("cfgnum"), nullptr);
}
