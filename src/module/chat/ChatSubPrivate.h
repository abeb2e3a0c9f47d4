#pragma once

#include "core/view/View.h"

#include <string>

class ChatList;

/// What the player and one lord have said to each other. It covers the list of conversations.
class ChatSubPrivate : public View
{
public:
    static constexpr float top = 160; ///< Its place below the head and the tabs.

    /// `conversation`: its index in ChatLogic.
    explicit ChatSubPrivate(std::size_t conversation) : index(conversation) {}

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void fillList();
    void onSaid();
    void send(const std::string& text);

    std::size_t index;
    std::string partner; ///< Empty until the conversation was found.
    ChatList* list = nullptr;
    TextField* caption = nullptr;
};
