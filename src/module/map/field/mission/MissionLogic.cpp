#include "module/map/field/mission/MissionLogic.h"

void MissionLogic::listen()
{
}
