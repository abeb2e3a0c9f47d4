#pragma once

#include "module/chat/ChatChannelView.h"

/// What is said to the world. A tap on a line leads to the card of who wrote it.
class ChatWorldView : public ChatChannelView
{
public:
    ChatWorldView();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;
    void fillList() override;
};
