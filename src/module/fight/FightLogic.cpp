#include "module/fight/FightLogic.h"

void FightLogic::listen()
{
}
