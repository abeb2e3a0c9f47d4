#include "module/sub/InformationBoxPlug.h"

void InformationBoxPlug::listen()
{
}
