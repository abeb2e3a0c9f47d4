#pragma once

#include "core/Singleton.h"
#include "core/notice/Dispatcher.h"

/// Creates every logic object and lets it listen on the event bus, twice while the game starts. When another
/// account signs in, all of them forget the last player.
class LogicList : public Dispatcher, public Singleton<LogicList>
{
public:
    void init();

private:
    void forget();
};
