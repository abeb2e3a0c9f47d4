#include "module/sign/register/PicAndNameLogic.h"

void PicAndNameLogic::listen()
{
}
