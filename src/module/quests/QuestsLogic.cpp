#include "module/quests/QuestsLogic.h"

#include "net/ProtocolCode.h"
#include "net/requests/MessageSender.h"

void QuestsLogic::listen()
{
}

void QuestsLogic::reqGetAllTaskList()
{
    MessageSender::ins().getTaskList(ProtocolCode::GetAllTaskList);
}
