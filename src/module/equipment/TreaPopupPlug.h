#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens and closes the details of a piece of equipment.
class TreaPopupPlug : public Plug, public Singleton<TreaPopupPlug>
{
public:
    void listen() override;
};
