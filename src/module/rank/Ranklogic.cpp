#include "module/rank/Ranklogic.h"

void Ranklogic::listen()
{
}
