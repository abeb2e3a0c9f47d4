#include "module/cdQueue/SpeedupLogic.h"

#include "module/player/PlayerInfoLogic.h"
#include "net/requests/MessageSender.h"

void SpeedupLogic::listen()
{
}

void SpeedupLogic::reqSpeedup(int type, int itemid, const std::string& taskid)
{
    MessageSender::ins().SpeedUp(type, itemid, taskid);
}

void SpeedupLogic::reqSpeedupArmy(const std::string& waterID, int itemID)
{
    MessageSender::ins().SpeedArmy(waterID, PlayerInfoLogic::ins().playerInfo.currentCityID, itemID);
}
