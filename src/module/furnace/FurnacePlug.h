#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the furnace challenge.
class FurnacePlug : public Plug, public Singleton<FurnacePlug>
{
public:
    void listen() override;

private:
    void onOpen();
};
