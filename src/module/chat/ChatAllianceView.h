#pragma once

#include "module/chat/ChatChannelView.h"

/// What the members of the player's alliance say to each other.
class ChatAllianceView : public ChatChannelView
{
public:
    ChatAllianceView();

protected:
    void fillList() override;
};
