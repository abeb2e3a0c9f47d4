#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the choice of a nation for a new lord.
class SelectCountryPlug : public Plug, public Singleton<SelectCountryPlug>
{
public:
    void listen() override;
};
