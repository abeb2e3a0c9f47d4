#include "module/building/BuildingLogic.h"

void BuildingLogic::listen()
{
}
