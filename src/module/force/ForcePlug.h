#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the force campaign.
class ForcePlug : public Plug, public Singleton<ForcePlug>
{
public:
    void listen() override;

private:
    void onOpen();
};
