#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the options.
class OptionPlug : public Plug, public Singleton<OptionPlug>
{
public:
    void listen() override;

private:
    void onOpen();
};
