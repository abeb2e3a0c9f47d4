#include "module/push/PushMyInfoChangeLogic.h"

#include "StageTest.h"
#include "core/notice/Notifier.h"
#include "core/view/PopupView.h"
#include "module/actionClip/LoadingMCWaiting.h"
#include "module/msgBox/MsgChooseBox.h"
#include "net/LinkFixture.h"
#include "net/ServerEventType.h"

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

class Popup : public PopupView
{
};

class BlockedPlayer : public StageTest
{
};

TEST_F(BlockedPlayer, nothingStaysOpenButTheReason)
{
    addPicture("comp_button_blue_167_69_up", 167, 69);
    PushMyInfoChangeLogic::ins().listen();
    engine::make<Popup>()->show();
    confirm("Pay?", [] { ADD_FAILURE(); });
    LoadingMCWaiting::ins().init();
    Notifier::ins().sendEvent(ServerEventType::TITLE, Message::reply(ProtocolCode::Title));
    EXPECT_FALSE(stage->findByName("button_choose_ok"));
    EXPECT_EQ(LoadingMCWaiting::ins().parent()->childCount(), 2U);
    EXPECT_THAT(find<TextField>("box_message").text(), testing::HasSubstr("frozen"));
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
