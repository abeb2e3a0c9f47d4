#include "module/shopAndBackpack/PackLogic.h"

void PackLogic::listen()
{
}
