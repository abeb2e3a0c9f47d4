#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

struct LotChoice;

/// Opens the list of what can be built on an empty lot.
class BuildInfoPlug : public Plug, public Singleton<BuildInfoPlug>
{
public:
    void listen() override;

private:
    void onOpen(const LotChoice& choice);
};
