#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the hero screen.
class HeroPlug : public Plug, public Singleton<HeroPlug>
{
public:
    void listen() override;

private:
    void onOpen();
};
