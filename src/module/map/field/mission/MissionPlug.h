/*
 * Declares the plug that turns a mission event into an open wizard.
 */
#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

struct Mission;

/// Opens the mission wizard.
class MissionPlug : public Plug, public Singleton<MissionPlug>
{
public:
    void listen() override;

private:
    void onMission(const Mission& mission);
};
