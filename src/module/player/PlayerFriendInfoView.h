#pragma once

#include "core/view/PopupView.h"
#include "module/player/FriendEntry.h"

/// The card of a lord from the friends or the blacklist, who can be moved to the other list here.
class PlayerFriendInfoView : public PopupView
{
public:
    explicit PlayerFriendInfoView(FriendEntry shown);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildLord();
    Button& buildAction(std::string_view textId, Point place, bool isUsable);
    void openChat();
    void askToMove();

    FriendEntry entry;
    Button* closeBtn = nullptr;
    Button* mailBtn = nullptr;
    Button* chatBtn = nullptr;
    Button* befriendBtn = nullptr;
    Button* blockBtn = nullptr;
};
