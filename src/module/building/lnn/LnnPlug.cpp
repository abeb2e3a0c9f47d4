#include "module/building/lnn/LnnPlug.h"

void LnnPlug::listen()
{
}
