#pragma once

#include "core/view/View.h"
#include "module/comp/PageTurner.h"
#include "module/player/FriendEntry.h"

#include <string>
#include <vector>

class RowList;
class TurnPageView;

/// The player's friends and blacklist, with those who are online first.
class PlayerFriendView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    void buildTabs();
    void buildList();
    void buildAddRow();
    void buildLord(const FriendEntry& lord, Container& row);

    void onTabChosen(Event& event);
    void onChanged(const FriendChange& change);

    const std::vector<FriendEntry>& shownList() const;
    void refresh();
    void showPage(int page);
    void turnTo(int page);

    void askToAdd();
    void askToRemove(const std::string& name);

    FriendList currType = FriendList::friends;

    PageTurner pages{*this, [this](int page) { turnTo(page); }};
    RowList* list = nullptr;
    TurnPageView* pager = nullptr;
    TextField* countText = nullptr;
    TextInput* input = nullptr;
    Button* addBtn = nullptr;
};
