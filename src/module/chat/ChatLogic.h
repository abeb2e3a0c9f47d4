#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps what was said in the chat.
class ChatLogic : public Logic, public Singleton<ChatLogic>
{
public:
    void listen() override;
};
