#pragma once

#include "engine/platform/Log.h"

#include <exception>
#include <string_view>

namespace engine
{

/// Makes a call that nobody else depends on. What it throws is a mistake of ours and goes to the log, so that
/// the game goes on and whoever is called next isn't left out.
template<class Call>
void callGuarded(std::string_view occasion, const Call& call)
{
    try
    {
        call();
    }
    catch (const std::exception& mistake)
    {
        log::error("{} failed: {}", occasion, mistake.what());
    }
}

} // namespace engine
