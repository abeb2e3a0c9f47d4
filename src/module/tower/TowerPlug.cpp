#include "module/tower/TowerPlug.h"

void TowerPlug::listen()
{
}
