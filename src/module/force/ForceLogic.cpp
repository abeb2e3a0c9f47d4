#include "module/force/ForceLogic.h"

void ForceLogic::listen()
{
}
