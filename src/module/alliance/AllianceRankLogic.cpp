#include "module/alliance/AllianceRankLogic.h"

void AllianceRankLogic::listen()
{
}
