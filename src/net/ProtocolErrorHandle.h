#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

struct Message;

/// Tells the player what the server refused.
class ProtocolErrorHandle : public Plug, public Singleton<ProtocolErrorHandle>
{
private:
    friend class Singleton<ProtocolErrorHandle>;
    ProtocolErrorHandle();

    void onProtocolError(const Message& refusal);
};
