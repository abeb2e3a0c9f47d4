#include "module/act/NewSeverLogic.h"

void NewSeverLogic::listen()
{
}
