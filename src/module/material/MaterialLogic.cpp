#include "module/material/MaterialLogic.h"

void MaterialLogic::listen()
{
}
