#include "module/map/field/mission/MissionLogic.h"

#include "utils/NumUtil.h"

void MissionLogic::listen()
{
}

std::string MissionLogic::armyName(int kind) const
{
    constexpr int firstText = 150050;
    constexpr int idLength = 7;
    return L(NumUtil::fill(firstText + kind, idLength));
}
