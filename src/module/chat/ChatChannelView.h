#pragma once

#include "core/view/View.h"

#include <string>

class ChatList;

/// The page of a public channel: what was said there, and where the player writes.
class ChatChannelView : public View
{
public:
    // Where the lists of all pages stand.
    static constexpr float listTop = 175;
    static constexpr float listHeight = 690;

protected:
    /// `toWhom`: a ChatLogic::Audience.
    ChatChannelView(int toWhom, int mostLetters) : audience(toWhom), maxChars(mostLetters) {}

    void initUI() override;
    void addListeners() override;

    /// Adds a row for each line.
    virtual void fillList() = 0;

    ChatList* list = nullptr;

private:
    void onSaid();
    void send(const std::string& typed) const;

    int audience;
    int maxChars;
};
