#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the resource market.
class MarketPlug : public Plug, public Singleton<MarketPlug>
{
public:
    void listen() override;
};
