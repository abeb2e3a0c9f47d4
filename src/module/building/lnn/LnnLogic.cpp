#include "module/building/lnn/LnnLogic.h"

void LnnLogic::listen()
{
}
