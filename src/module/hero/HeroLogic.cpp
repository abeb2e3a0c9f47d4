#include "module/hero/HeroLogic.h"

void HeroLogic::listen()
{
}
