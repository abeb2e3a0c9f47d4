#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the tower challenge.
class TowerPlug : public Plug, public Singleton<TowerPlug>
{
public:
    void listen() override;

private:
    void onOpen();
};
