#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the overview of the resources.
class ResPlug : public Plug, public Singleton<ResPlug>
{
public:
    void listen() override;

private:
    void onOpen();
};
