#include "module/sign/SignPlug.h"

void SignPlug::listen()
{
}
