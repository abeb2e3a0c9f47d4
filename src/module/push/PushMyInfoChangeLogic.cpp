#include "module/push/PushMyInfoChangeLogic.h"

void PushMyInfoChangeLogic::listen()
{
}
