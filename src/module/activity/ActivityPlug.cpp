#include "module/activity/ActivityPlug.h"

void ActivityPlug::listen()
{
}
