#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

struct LotChoice;

/// Opens the information box of a building.
class InformationBoxPlug : public Plug, public Singleton<InformationBoxPlug>
{
public:
    void listen() override;

private:
    void onOpen(const LotChoice& choice);
};
