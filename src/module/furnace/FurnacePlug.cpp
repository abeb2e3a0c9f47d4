#include "module/furnace/FurnacePlug.h"

void FurnacePlug::listen()
{
}
