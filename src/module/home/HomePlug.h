#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the home screen with its head and main bars.
class HomePlug : public Plug, public Singleton<HomePlug>
{
public:
    void listen() override;
};
