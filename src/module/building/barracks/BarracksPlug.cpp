#include "module/building/barracks/BarracksPlug.h"

void BarracksPlug::listen()
{
}
