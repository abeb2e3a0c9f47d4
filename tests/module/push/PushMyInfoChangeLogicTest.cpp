#include "module/push/PushMyInfoChangeLogic.h"

#include "core/notice/Notifier.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

#include <gmock/gmock.h>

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
