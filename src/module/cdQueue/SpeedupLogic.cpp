#include "module/cdQueue/SpeedupLogic.h"

#include "module/map/town/TownLogic.h"
#include "module/msgBox/MsgTips.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void SpeedupLogic::listen()
{
    addListener(ServerEventType::USER_SPEED_UP, this, &SpeedupLogic::onTaskSpedUp);
    addListener(ServerEventType::USER_SPEED_UP2, this, &SpeedupLogic::onTaskSpedUp);
    addListener(ServerEventType::ARMY_SPEED_UP, this, &SpeedupLogic::onMarchSpedUp);
}

void SpeedupLogic::reqSpeedup(int type, int itemid, const std::string& taskid)
{
    MessageSender::ins().SpeedUp(type, itemid, taskid);
}

void SpeedupLogic::reqSpeedupArmy(const std::string& waterID, int itemID)
{
    MessageSender::ins().SpeedArmy(waterID, PlayerInfoLogic::ins().playerInfo.currentCityID, itemID);
}

void SpeedupLogic::onTaskSpedUp(const Message& reply)
{
    if (reply.isRefused())
    {
        return;
    }
    TownLogic::ins().reqGetCDInfo();
    TownLogic::ins().reqGetBuildingTask();
    if (reply.getInt("state") == 0)
    {
        MsgTips::ins().showMsgTips(L("0100001"));
    }
}

void SpeedupLogic::onMarchSpedUp(const Message& reply)
{
    if (!reply.isRefused())
    {
        TownLogic::ins().reqGetArmy();
    }
}
