#include "module/optioin/OptionPlug.h"

void OptionPlug::listen()
{
}
