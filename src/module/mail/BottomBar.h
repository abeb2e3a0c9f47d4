#pragma once

#include "core/view/View.h"

/// The foot of the mailbox: how many mails there are, and what can be done with the page or with the marked
/// ones.
class BottomBar : public View
{
public:
    static constexpr float H = 94;

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildCounts();
    void onEnterEdit();
    void onQuitEdit();
    void showEditing(bool isEditing);
    void onMails();
    void onUnread();

    TextField* totalText = nullptr;
    TextField* unreadText = nullptr;
    SelectButton* allBox = nullptr;
    Button* emptyBtn = nullptr;
    Button* writeBtn = nullptr;
    Button* deleteBtn = nullptr;
    Button* readBtn = nullptr;
};
