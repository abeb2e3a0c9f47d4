#include "ServerTest.h"
#include "net/ProtocolCode.h"
#include "server/world/March.h"

namespace
{

constexpr int outbound = 1;
constexpr int returning = 5;

struct MarchesTest : ServerTest
{
    /// Lets time pass, and tells whether the game has heard of changes.
    bool passes(int seconds)
    {
        player.takeNews();
        server.skip(seconds);
        const std::vector<int> news = player.takeNews();
        return std::ranges::count(news, ProtocolCode::AfterMyInfoChanged) > 0;
    }

    std::vector<Record> marches() { return ask(ProtocolCode::GetArmyList).getList("simplearmys"); }
};

} // namespace

TEST_F(MarchesTest, goOutAndComeHome)
{
    player.enter();
    EXPECT_EQ(player.call("/operator/march?lord=Wendel&x=512&y=498&seconds=60").dump(), "{}");
    ASSERT_EQ(marches().size(), 1U);
    EXPECT_EQ(marches()[0].getInt("state"), outbound);
    EXPECT_EQ(marches()[0].getInt("targetgrid"), 512498);
    EXPECT_EQ(marches()[0].getInt("arrivetime"), 60);
    const int start = marches()[0].getInt("starttime");

    EXPECT_FALSE(passes(62));
    EXPECT_EQ(marches()[0].getInt("state"), outbound) << "for a moment it is at the target";
    EXPECT_TRUE(passes(5));
    ASSERT_EQ(marches().size(), 1U);
    EXPECT_EQ(marches()[0].getInt("state"), returning);
    EXPECT_EQ(marches()[0].getInt("starttime"), start + 60 + 6);
    EXPECT_TRUE(passes(61));
    EXPECT_TRUE(marches().empty());
}

TEST_F(MarchesTest, ensignHurriesThem)
{
    player.enter();
    practice::City& city = lord().cities[0];
    const int before = city.armies[2];
    const std::int64_t now = server.world.now;
    city.states.get<practice::Marches>().marches = {
        {.id = "MA1", .target = 120130, .troops = {0, 0, 7}, .startTime = now, .arrivalTime = now + 1000}};
    EXPECT_TRUE(
        ask(ProtocolCode::SpeedArmy, [](Record& order) { order.set("waterid", "MA1").set("itemid", 120); })
            .isSuccess());
    passes(510);
    EXPECT_EQ(city.armies[2], before + 7);
    EXPECT_TRUE(marches().empty());
}
