#include "module/roulette/RoulettePlug.h"

void RoulettePlug::listen()
{
}
