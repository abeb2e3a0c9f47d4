#pragma once

#include "core/view/View.h"
#include "module/player/FriendEntry.h"
#include "module/shopAndBackpack/PageTurner.h"

#include <vector>

class Slip;
class TurnPageView;

/// The player's friends and blacklist, with those who are online first.
class PlayerFriendView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;

private:
    void buildTabs();
    void buildPanel();
    void buildAddRow();
    std::shared_ptr<Container> buildRow(int index);

    void onTabChosen(Event& event);
    void onChanged(const FriendChange& change);

    const std::vector<FriendEntry>& shownList() const;
    void refresh();
    void showPage(int page);

    void askToAdd();
    void askToRemove(const std::string& name);
    void ask(const std::string& question, const std::string& name, bool isAdded);
    void sendChange();

    FriendList currType = FriendList::friends;
    FriendChange wanted; ///< What the open question is about.

    PageTurner pages{*this, [this](int page) { showPage(page); }};
    std::shared_ptr<Slip> list;
    TurnPageView* pager = nullptr;
    TextField* countText = nullptr;
    TextInput* input = nullptr;
    Button* addBtn = nullptr;
};
