#pragma once

#include "core/view/View.h"

#include <functional>
#include <string>

/// Where the player writes to a channel, at the foot of its page.
class ChatInputBar : public View
{
public:
    static constexpr float H = 94;

    /// `send`: gets what was typed, and the entry is empty again.
    ChatInputBar(int mostLetters, std::function<void(const std::string&)> send);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    int maxChars;
    std::function<void(const std::string&)> onSend;
    TextInput* input = nullptr;
};
