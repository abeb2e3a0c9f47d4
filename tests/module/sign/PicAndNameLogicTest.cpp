/*
 * Feeds server answers to PicAndNameLogic as events and checks which event it sends on. A refusal
 * leads nowhere, and a granted name check or account brings exactly one further event. With the
 * stage at inGame, a granted account leads nowhere either.
 */
#include "module/sign/register/PicAndNameLogic.h"

#include "StageTest.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/sign/SignGameLogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

TEST(PicAndNameLogic, onlyWhatTheServerGrantsLeadsOn)
{
    Listener listener;
    PicAndNameLogic::ins().listen();
    SignGameLogic::ins().stage = SignGameLogic::Stage::foundingTown;
    for (const std::string_view next : {LogicEventType::PLAYER_CHECK_NAME, PlugEventType::BEGIN_CG})
    {
        Notifier::ins().addListener(next, &listener, &Listener::hear);
    }
    for (const auto& [code, event, next] :
         {std::tuple(ProtocolCode::CheckRoleName, ServerEventType::PLAYER_CHECK_ROLE_NAME,
                     LogicEventType::PLAYER_CHECK_NAME),
          std::tuple(ProtocolCode::CreateAccount, ServerEventType::CREATE_NEW_ACCOUTN,
                     PlugEventType::BEGIN_CG)})
    {
        // The refusal comes first, so an empty take() shows that the event read after the grant
        // was caused by the grant itself.
        Notifier::ins().sendEvent(event, Message::refuse(code, 1001001));
        EXPECT_EQ(listener.take(), "");
        Notifier::ins().sendEvent(event, Message::reply(code));
        EXPECT_EQ(listener.take(), std::string(next) + " ");
    }
    SignGameLogic::ins().stage = SignGameLogic::Stage::inGame; // The answer was lost, but not the order.
    // The same grant led to BEGIN_CG in the loop above; the stage alone makes the difference.
    Notifier::ins().sendEvent(ServerEventType::CREATE_NEW_ACCOUTN,
                              Message::reply(ProtocolCode::CreateAccount));
    EXPECT_EQ(listener.take(), "") << "the lord is in the game already";
}
