/*
 * Stands between the screens of a new lord and the server. Requests go out through MessageSender,
 * and the replies come back as server events, which are turned into events for the screens. A
 * refused reply sends nothing on, so the screen that asked stays as it is.
 */
#include "module/sign/register/PicAndNameLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/sign/SignGameLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void PicAndNameLogic::listen()
{
    addListener(ServerEventType::PLAYER_CHECK_ROLE_NAME, this, &PicAndNameLogic::ansCheckName);
    addListener(ServerEventType::CREATE_NEW_ACCOUTN, this, &PicAndNameLogic::ansRegister);
}

void PicAndNameLogic::reqCheckName(const std::string& name)
{
    MessageSender::ins().checkRoleName(name);
}

void PicAndNameLogic::reqRegister(int uid, int nationid, int sex, int photoID, const std::string& name)
{
    MessageSender::ins().CreateAccount(uid, nationid, nationid, sex, photoID, name, name);
}

void PicAndNameLogic::ansCheckName(const Message& reply)
{
    if (!reply.isRefused())
    {
        sendEvent(LogicEventType::PLAYER_CHECK_NAME);
    }
}

/// Nobody's story begins in the middle of their game.
void PicAndNameLogic::ansRegister(const Message& reply)
{
    // Being accepted is not enough: the sign-in must also still be at the stage of founding the
    // town.
    if (!reply.isRefused() && SignGameLogic::ins().stage == SignGameLogic::Stage::foundingTown)
    {
        sendEvent(PlugEventType::BEGIN_CG);
    }
}
