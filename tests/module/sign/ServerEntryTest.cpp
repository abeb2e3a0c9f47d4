/*
 * Checks that readServers turns a JSON answer into server entries, drops what doesn't fit and
 * copes with huge or deeply nested lists.
 */
#include "module/sign/ServerEntry.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

using nlohmann::json;

TEST(ServerEntry, readsWhatIsAServerAndNoMore)
{
    // Two of four entries survive: 7 is no object and "3" is text where a number is due, while a
    // bare ServerId is enough.
    const auto servers = readServers(json::parse(
        R"({"servers": [{"ServerId": 3, "serverName": "Hill", "serverIp": "::1", "Port": 9, "OutPort": 8},
                        7, {"ServerId": "3"}, {"ServerId": 4}]})"));
    ASSERT_EQ(servers.size(), 2U);
    EXPECT_EQ(servers[0].serverName, "Hill");
    EXPECT_EQ(servers[0].serverIp, "::1");
    EXPECT_EQ(servers[0].Port, 9);
    EXPECT_EQ(servers[0].OutPort, 8);
    EXPECT_EQ(servers[1].ServerId, 4);
    EXPECT_TRUE(readServers(json::object()).empty());
}

TEST(ServerEntry, bearsListsWithoutMeasure)
{
    constexpr int many = 100'000;
    // Even empty objects count as servers, so the result shows the cap of 999 and not a filter.
    EXPECT_EQ(readServers({{"servers", json::array_t(many, json::object())}}).size(), 999U);
    const json deep = json::parse(R"({"servers": )" + std::string(many, '[') + std::string(many, ']') + "}");
    EXPECT_TRUE(readServers(deep).empty());
}
