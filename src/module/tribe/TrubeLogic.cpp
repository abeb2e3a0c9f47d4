#include "module/tribe/TrubeLogic.h"

void TrubeLogic::listen()
{
}
