/*
 * Answers the mission event by storing its type and target in MissionLogic and showing the wizard.
 */
#include "module/map/field/mission/MissionPlug.h"

#include "conf/PlugEventType.h"
#include "module/map/field/mission/MissionLogic.h"
#include "module/map/field/mission/MissionView.h"

void MissionPlug::listen()
{
    addListener(PlugEventType::MAP_FIELD_MISSION, this, &MissionPlug::onMission);
}

void MissionPlug::onMission(const Mission& wanted)
{
    // Stored before the wizard is made, since its steps read both.
    MissionLogic::ins().currentType = wanted.type;
    MissionLogic::ins().currentData = wanted.data;
    engine::make<MissionView>(wanted.atlas)->show();
}
