#include "module/sign/register/PicAndNamePlug.h"

void PicAndNamePlug::listen()
{
}
