#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the options and the linking of an account.
class OptionPlug : public Plug, public Singleton<OptionPlug>
{
public:
    void listen() override;
};
