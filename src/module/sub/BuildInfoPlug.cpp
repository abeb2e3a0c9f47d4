#include "module/sub/BuildInfoPlug.h"

void BuildInfoPlug::listen()
{
}
