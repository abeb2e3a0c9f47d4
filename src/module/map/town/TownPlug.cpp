#include "module/map/town/TownPlug.h"

void TownPlug::listen()
{
}
