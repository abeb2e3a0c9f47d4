#include "module/roulette/RouletteLogic.h"

void RouletteLogic::listen()
{
}
