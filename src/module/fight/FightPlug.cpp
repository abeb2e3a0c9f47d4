#include "module/fight/FightPlug.h"

void FightPlug::listen()
{
}
