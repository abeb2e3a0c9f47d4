#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the marketplace.
class MarketPlug : public Plug, public Singleton<MarketPlug>
{
public:
    void listen() override;

    /// Whether a quest has led here, which wants the marketplace to be raised.
    inline static bool iszy = false;

private:
    void onOpen(engine::Event& event);
};
