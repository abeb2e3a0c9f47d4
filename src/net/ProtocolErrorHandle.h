#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Tells the player what the server refused.
class ProtocolErrorHandle : public Plug, public Singleton<ProtocolErrorHandle>
{
};
