#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens and closes the popup that gives a city another name.
class PlayerRenamePlug : public Plug, public Singleton<PlayerRenamePlug>
{
public:
    void listen() override;
};
