#include "module/map/town/TownLogic.h"

void TownLogic::listen()
{
}
