#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the player's alliance, or the ways to one.
class AlliancePlug : public Plug, public Singleton<AlliancePlug>
{
public:
    void listen() override;

private:
    void onOpen();
};
