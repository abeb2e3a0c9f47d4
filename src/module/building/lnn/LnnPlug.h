#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the inn.
class LnnPlug : public Plug, public Singleton<LnnPlug>
{
public:
    void listen() override;

    bool iszy = false; ///< A quest wants the inn to be raised.

private:
    void onOpen(int building);
};
