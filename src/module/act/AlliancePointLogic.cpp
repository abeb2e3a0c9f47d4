#include "module/act/AlliancePointLogic.h"

void AlliancePointLogic::listen()
{
}
