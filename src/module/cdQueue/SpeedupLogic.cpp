#include "module/cdQueue/SpeedupLogic.h"

void SpeedupLogic::listen()
{
}
