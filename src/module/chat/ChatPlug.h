#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the chat, public and private.
class ChatPlug : public Plug, public Singleton<ChatPlug>
{
public:
    void listen() override;
};
