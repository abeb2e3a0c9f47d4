#include "module/equipment/EquipmentLogic.h"

void EquipmentLogic::listen()
{
}
