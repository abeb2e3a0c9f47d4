#pragma once

#include "core/Singleton.h"

/// Creates every logic object and lets it listen on the event bus, twice while the game starts. The order
/// decides who hears a shared event first.
class LogicList : public Singleton<LogicList>
{
public:
    void init();
};
