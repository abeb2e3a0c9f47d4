#include "module/quests/QuestsLogic.h"

#include "conf/LogicEventType.h"
#include "net/ProtocolCode.h"
#include "net/requests/MessageSender.h"

void QuestsLogic::listen()
{
    addListener(LogicEventType::PLAYER_INFO, this, &QuestsLogic::reqGetAllTaskList);
}

void QuestsLogic::reqGetAllTaskList()
{
    MessageSender::ins().getTaskList(ProtocolCode::GetAllTaskList);
}
