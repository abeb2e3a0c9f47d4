#include "module/player/QCashLogic.h"

void QCashLogic::listen()
{
}
