/*
 * Checks how many message codes carry a request and how many a reply, and that looking up a side
 * or field that is absent gives null.
 */
#include "net/protocol/Schema.h"

#include "net/ProtocolCode.h"

#include <gtest/gtest.h>

#include <algorithm>

TEST(Schema, knowsBothSidesOfEveryCode)
{
    const Schema& schema = Schema::ins();
    // Takes a pointer to member, so one lambda counts the non-null entries of either side.
    const auto count = [&](auto side)
    { return std::ranges::count_if(schema.messages(), [&](const auto& row) { return row.second.*side; }); };
    EXPECT_EQ(count(&MessageCode::request), 251);
    EXPECT_EQ(count(&MessageCode::reply), 257);

    EXPECT_EQ(schema.request(1706), nullptr);
    EXPECT_EQ(schema.reply(ProtocolCode::ChatSend), nullptr);
    EXPECT_EQ(schema.reply(ProtocolCode::GetAllianceMailList)->name, "rgetmails");
    EXPECT_EQ(schema.request(ProtocolCode::TowerBulletin)->name, "towerbordcast");
    EXPECT_EQ(schema.request(ProtocolCode::GetluckyDrawResult)->find("cfgnum"), nullptr);
}
