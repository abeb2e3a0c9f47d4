#include "module/sign/SignGameLogic.h"

void SignGameLogic::listen()
{
}
