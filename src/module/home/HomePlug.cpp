#include "module/home/HomePlug.h"

void HomePlug::listen()
{
}
