#include "module/activity/ActivityLogic.h"

void ActivityLogic::listen()
{
}
