#include "module/act/ActLogic.h"

void ActLogic::listen()
{
}
