#pragma once

#include "core/view/View.h"
#include "module/player/FriendEntry.h"
#include "module/shopAndBackpack/PageTurner.h"

#include <vector>

struct Message;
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
    void onLists(const Message& reply);
    void onChanged(const Message& reply);

    const std::vector<Record>& shownList() const;
    void refresh();
    void showPage(int page);

    void askToAdd();
    void askToRemove(const std::string& name);
    void ask(const std::string& question, const std::string& name, int change);
    void sendChange();

    std::vector<Record> friends;
    std::vector<Record> blacklist;
    FriendList currType = FriendList::friends;
    std::string changedName; ///< What the open question is about.
    int change = 0;

    PageTurner pages{*this, [this](int page) { showPage(page); }};
    std::shared_ptr<Slip> list;
    TurnPageView* pager = nullptr;
    TextField* countText = nullptr;
    TextInput* input = nullptr;
    Button* addBtn = nullptr;
};
