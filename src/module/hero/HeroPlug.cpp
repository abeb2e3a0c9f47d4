#include "module/hero/HeroPlug.h"

void HeroPlug::listen()
{
}
