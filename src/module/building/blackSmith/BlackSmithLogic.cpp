#include "module/building/blackSmith/BlackSmithLogic.h"

void BlackSmithLogic::listen()
{
}
