#include "module/player/FriendsLogic.h"

#include "conf/LogicEventType.h"
#include "net/LinkFixture.h"
#include "net/ProtocolCode.h"

using testing::ElementsAre;

namespace
{

/// A player whose lists the test keeps.
class FriendsLogicTest : public LinkFixture
{
protected:
    void SetUp() override
    {
        LinkFixture::SetUp();
        FriendsLogic::ins().listen();
        addListener(LogicEventType::FRIENDS, this, &FriendsLogicTest::onLists);
        addListener(LogicEventType::FRIEND_CHANGED, this, &FriendsLogicTest::onChange);
        server.send(Message::reply(ProtocolCode::UserLogin)); // Nobody may ask for anything before.
    }

    void onLists()
    {
        for (const FriendEntry& lord : FriendsLogic::ins().lords(FriendList::friends))
        {
            news.push_back(lord.playerName);
        }
    }

    void onChange(const FriendChange& change)
    {
        news.push_back((change.isAdded ? "+" : "-") + change.playerName +
                       (change.list == FriendList::friends ? " friend" : " blocked"));
    }

    std::vector<std::string> news;
};

} // namespace

TEST_F(FriendsLogicTest, thoseWhoAreOnlineComeFirst)
{
    std::vector<Record> lords;
    for (const auto& [name, online] : {std::pair{"Falk", 0}, {"Aquila", 1}, {"Merle", 0}, {"Corvin", 1}})
    {
        lords.push_back(Record::defaults("friendInfo").set("playerName", name).set("online", online));
    }
    Message reply = Message::reply(ProtocolCode::PLAYERFRIEND);
    reply.body.set("friendArr", lords);
    server.send(reply);
    ASSERT_TRUE(turnUntil([this] { return !news.empty(); }));
    EXPECT_THAT(news, ElementsAre("Aquila", "Corvin", "Falk", "Merle"));
}

TEST_F(FriendsLogicTest, aConfirmedChangeBringsTheNewLists)
{
    for (const int type : {1, 2, 3, 4})
    {
        Message reply = Message::reply(ProtocolCode::OPERATORFRIEND);
        reply.body.set("operatorName", "Falk").set("operatorType", type);
        server.send(reply);
        EXPECT_EQ(server.request().head.id, ProtocolCode::PLAYERFRIEND);
    }
    EXPECT_THAT(news, ElementsAre("+Falk friend", "-Falk friend", "+Falk blocked", "-Falk blocked"));
}
