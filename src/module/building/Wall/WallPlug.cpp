#include "module/building/Wall/WallPlug.h"

void WallPlug::listen()
{
}
