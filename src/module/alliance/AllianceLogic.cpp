#include "module/alliance/AllianceLogic.h"

void AllianceLogic::listen()
{
}
