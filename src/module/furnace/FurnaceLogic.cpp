#include "module/furnace/FurnaceLogic.h"

void FurnaceLogic::listen()
{
}
