#include "module/res/ResPlug.h"

void ResPlug::listen()
{
}
