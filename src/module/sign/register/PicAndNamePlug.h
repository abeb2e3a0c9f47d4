#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Leads a new lord through introduction, portrait and name.
class PicAndNamePlug : public Plug, public Singleton<PicAndNamePlug>
{
public:
    void listen() override;
};
