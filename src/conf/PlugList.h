#pragma once

#include "core/Singleton.h"

/// Creates every screen controller and lets it listen on the event bus, twice while the game starts. The
/// order decides who hears a shared event first.
class PlugList : public Singleton<PlugList>
{
public:
    void init();
};
