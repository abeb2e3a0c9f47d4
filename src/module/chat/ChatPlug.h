#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the chat, public and private, and shows the news for everybody.
class ChatPlug : public Plug, public Singleton<ChatPlug>
{
public:
    void listen() override;

private:
    void onOpen();
    void onNews();
};
