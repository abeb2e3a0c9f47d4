#pragma once

#include "core/view/View.h"
#include "module/player/FriendEntry.h"

/// The card of a lord from the friends or the blacklist, who can be moved to the other list here.
class PlayerFriendInfoView : public View
{
public:
    explicit PlayerFriendInfoView(FriendEntry shown);

    void show() override;
    void close() override;

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildLord();
    Button& buildAction(std::string_view textId, Point place, bool isUsable);
    void openChat();
    void askToMove();
    void move();

    FriendEntry entry;
    Button* closeBtn = nullptr;
    Button* chatBtn = nullptr;
    Button* befriendBtn = nullptr;
    Button* blockBtn = nullptr;
};
