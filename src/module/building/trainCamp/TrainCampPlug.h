#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the training battalion.
class TrainCampPlug : public Plug, public Singleton<TrainCampPlug>
{
public:
    void listen() override;
};
