#include "module/player/PlayerInfoLogic.h"

#include "net/ProtocolCode.h"
#include "net/requests/MessageSender.h"

void PlayerInfoLogic::listen()
{
}

void PlayerInfoLogic::reqPlayerInfo()
{
    MessageSender::ins().GetMineInfo();
}

void PlayerInfoLogic::reqPlayerDetailInfo()
{
    MessageSender::ins().getTaskList(ProtocolCode::GetUserDetailsInfo);
}
