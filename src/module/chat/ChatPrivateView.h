#pragma once

#include "core/view/View.h"

#include <string>

class ChatList;
class ChatSubPrivate;

/// The player's conversations with single lords, the newest first. One of them opens above the list.
class ChatPrivateView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void fillList();
    void refresh();
    void onSaid();
    void onOpen(const std::string& name);
    void onClose();
    void open(std::size_t index);

    ChatList* list = nullptr;
    TextField* countText = nullptr;
    Button* clearBtn = nullptr;
    ChatSubPrivate* conversation = nullptr;
};
