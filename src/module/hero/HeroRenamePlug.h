#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens and closes the popup that gives a hero another name.
class HeroRenamePlug : public Plug, public Singleton<HeroRenamePlug>
{
public:
    void listen() override;
};
