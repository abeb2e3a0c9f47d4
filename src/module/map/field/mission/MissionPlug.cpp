#include "module/map/field/mission/MissionPlug.h"

void MissionPlug::listen()
{
}
