#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

struct NewLordChoice;

/// Opens the choice of a nation for a new lord.
class SelectCountryPlug : public Plug, public Singleton<SelectCountryPlug>
{
public:
    void listen() override;

private:
    void onOpen(const NewLordChoice& choice);
};
