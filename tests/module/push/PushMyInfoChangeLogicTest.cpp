#include "module/push/PushMyInfoChangeLogic.h"

#include "core/notice/Notifier.h"
#include "net/LinkFixture.h"
#include "net/ServerEventType.h"

TEST(PushMyInfoChangeLogic, newsRunPastInPieces)
{
    struct Case
    {
        std::size_t length;
        int repeats;
        std::size_t pieces;
    };
    PushMyInfoChangeLogic& logic = PushMyInfoChangeLogic::ins();
    logic.listen();
    for (const auto& [length, repeats, pieces] :
         {Case{54, 1, 1}, Case{55, 1, 2}, Case{109, 2, 6}, Case{5, -1, 0}, Case{5, 2'000'000'000, 20}})
    {
        Message push = Message::reply(ProtocolCode::Marquee);
        push.body.set("msg", std::string(length, 'n')).set("index", repeats);
        Notifier::ins().sendEvent(ServerEventType::MARQUEE, push);
        EXPECT_EQ(logic.msgList.size(), pieces) << length << " letters, " << repeats << " times";
    }
}

class PushedChanges : public LinkFixture
{
};

TEST_F(PushedChanges, noMoreThanAHundredChangesAreHeeded)
{
    PushMyInfoChangeLogic::ins().listen();
    Message push = Message::reply(ProtocolCode::AfterMyInfoChanged);
    push.body.set("changeinfos", std::vector(3850, Record("changeinfoobject").set("type", 9)));
    server.send(push);
    for (int request = 0; request < 100; ++request)
    {
        ASSERT_EQ(server.request().head.id, ProtocolCode::GetUserRcash) << request;
    }
    EXPECT_TRUE(isSilent());
}
