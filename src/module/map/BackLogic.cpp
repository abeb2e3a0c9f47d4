#include "module/map/BackLogic.h"

void BackLogic::listen()
{
}
