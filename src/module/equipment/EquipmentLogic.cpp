#include "module/equipment/EquipmentLogic.h"

#include "net/requests/MessageSender.h"

void EquipmentLogic::listen()
{
}

void EquipmentLogic::reqEquipmentInfo()
{
    MessageSender::ins().GetAllMineWeapons();
}
