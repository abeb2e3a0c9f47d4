#include "module/sub/InfomationBoxLogic.h"

void InfomationBoxLogic::listen()
{
}
