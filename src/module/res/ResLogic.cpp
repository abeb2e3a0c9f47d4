#include "module/res/ResLogic.h"

void ResLogic::listen()
{
}
