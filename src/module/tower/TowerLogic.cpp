#include "module/tower/TowerLogic.h"

void TowerLogic::listen()
{
}
