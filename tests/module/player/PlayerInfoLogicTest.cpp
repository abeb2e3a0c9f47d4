#include "module/player/PlayerInfoLogic.h"

#include "conf/LogicList.h"
#include "core/layer/LayerType.h"
#include "module/item/ItemLogic.h"
#include "net/LinkFixture.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"

using testing::ElementsAre;

namespace
{

constexpr int speedUp = 107;

/// A player who has just logged in, and whose server is the test.
class PlayerInfoLogicTest : public LinkFixture
{
protected:
    void SetUp() override
    {
        LinkFixture::SetUp();
        LogicList::ins().init();
        logIn(); // Nobody may ask for anything before.
    }

    void logIn()
    {
        server.send(Message::reply(ProtocolCode::UserLogin));
        ASSERT_THAT(server.requests(2),
                    ElementsAre(ProtocolCode::GetUserInfo, ProtocolCode::GetUserDetailsInfo));
    }

    /// What the game asks for when it hears of its player.
    std::vector<int> requestsAfterPlayerInfo(std::size_t count)
    {
        Message reply = Message::reply(ProtocolCode::GetUserInfo);
        Record player = reply.getRecord("playerinfo");
        player.set("id", PlayerInfoLogic::ins().playerInfo.id);
        player.set("maincityid", 7);
        reply.body.set("playerinfo", player);
        server.send(reply);
        return server.requests(count);
    }

    void refuse(int code)
    {
        constexpr std::uint32_t systemBusy = 1014;
        addListener(refusalOf(code), this, &PlayerInfoLogicTest::onRefusal);
        isRefused = false;
        server.send(Message::refuse(code, systemBusy));
        ASSERT_TRUE(turnUntil([this] { return isRefused; }));
    }

    void onRefusal() { isRefused = true; }

    static void passHalfAMinute()
    {
        LinkView::ins().hideWaiting(); // For the answers that the test leaves out.
        engine::MainLoop::ins().skip(30'000);
    }

    bool isRefused = false;
};

} // namespace

TEST_F(PlayerInfoLogicTest, everyFeatureAsksForItsOwnData)
{
    const auto everything =
        ElementsAre(ProtocolCode::GetCurrentCityInfo, ProtocolCode::GetAllTaskList,
                    ProtocolCode::GetNewGuidSteps, ProtocolCode::GetUserItems, ProtocolCode::GetUserWeapons,
                    ProtocolCode::GetMaterial, ProtocolCode::GetHeroInfo, ProtocolCode::ACTIVITY_STATE,
                    ProtocolCode::GetPlayerPayQcash, ProtocolCode::GetJunLin);
    PlayerInfoLogic& player = PlayerInfoLogic::ins();
    player.welcome(12003, "key");
    EXPECT_THAT(requestsAfterPlayerInfo(10), everything);

    EXPECT_THAT(requestsAfterPlayerInfo(5),
                ElementsAre(ProtocolCode::GetCurrentCityInfo, ProtocolCode::GetAllTaskList,
                            ProtocolCode::GetNewGuidSteps, ProtocolCode::GetPlayerPayQcash,
                            ProtocolCode::GetJunLin));

    // After a loss of the connection nobody knows what its news were.
    logIn();
    EXPECT_THAT(requestsAfterPlayerInfo(10), everything);

    ItemLogic::ins().setItemCount(speedUp, 5);
    player.welcome(12004, "another key");
    EXPECT_EQ(ItemLogic::ins().getUserItemCount(speedUp), 0);
    logIn();
    EXPECT_THAT(requestsAfterPlayerInfo(10), everything);
}

TEST_F(PlayerInfoLogicTest, whatWasRefusedIsAskedForAgain)
{
    requestsAfterPlayerInfo(10);
    refuse(ProtocolCode::GetHeroInfo);
    refuse(ProtocolCode::GetMaterial);
    passHalfAMinute();
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetUserInfo);
    EXPECT_THAT(requestsAfterPlayerInfo(10), testing::Contains(ProtocolCode::GetHeroInfo));

    refuse(ProtocolCode::GetHeroInfo);
    passHalfAMinute();
    EXPECT_TRUE(isSilent()) << "it would tell the player again and again";
    sendEvent(LayerType::SUB); // They look for their heroes.
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetUserInfo);
    EXPECT_THAT(requestsAfterPlayerInfo(10), testing::Contains(ProtocolCode::GetHeroInfo));
    sendEvent(LayerType::SUB);
    EXPECT_TRUE(isSilent());

    refuse(ProtocolCode::GetHeroInfo);
    logIn();
    requestsAfterPlayerInfo(10);
    passHalfAMinute();
    EXPECT_TRUE(isSilent());

    logIn();
    refuse(ProtocolCode::GetUserInfo);
    passHalfAMinute();
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetUserInfo);
}

TEST_F(PlayerInfoLogicTest, anOpenedChestChangesAllThatThePlayerOwns)
{
    server.send(Message::reply(ProtocolCode::OpenChest));
    EXPECT_THAT(server.requests(4), ElementsAre(ProtocolCode::GetUserInfo, ProtocolCode::GetUserItems,
                                                ProtocolCode::GetUserWeapons, ProtocolCode::GetHeroInfo));
}

TEST_F(PlayerInfoLogicTest, aRefusedPurchaseChangesNoCount)
{
    ItemLogic::ins().setItemCount(speedUp, 5);
    Message bought = Message::reply(ProtocolCode::BuyItem);
    bought.body.set("id", speedUp).set("count", 6);
    server.send(bought);
    ASSERT_TRUE(turnUntil([] { return ItemLogic::ins().getUserItemCount(speedUp) == 6; }));

    Message failed = Message::reply(ProtocolCode::BuyItem);
    failed.body.set("result", Record::defaults("result").set("id", 5)).set("id", speedUp).set("count", 7);
    server.send(failed);
    Message refused = Message::refuse(ProtocolCode::BuyItem, 1001001);
    server.send(refused);
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin); // The server had forgotten the player.
    EXPECT_EQ(ItemLogic::ins().getUserItemCount(speedUp), 6);
}

TEST_F(PlayerInfoLogicTest, everyLoginCountsTheItemsAgain)
{
    server.send(Message::reply(ProtocolCode::GetUserItems));
    server.send(Message::reply(ProtocolCode::UserLogin)); // What was bought meanwhile has told nobody.
    ASSERT_EQ(server.requests(2).size(), 2U);
    EXPECT_THAT(requestsAfterPlayerInfo(10), testing::Contains(ProtocolCode::GetUserItems));
    server.send(Message::reply(ProtocolCode::GetUserItems));
    EXPECT_THAT(requestsAfterPlayerInfo(5), testing::Not(testing::Contains(ProtocolCode::GetUserItems)));
}
