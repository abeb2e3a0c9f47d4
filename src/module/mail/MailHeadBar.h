#pragma once

#include "core/view/View.h"

/// The head of the mailbox: the way home, the title, and the button that begins and ends the marking of
/// mails.
class MailHeadBar : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void onEnterEdit();
    void onQuitEdit();

    Button* homeBtn = nullptr;
    Button* editBtn = nullptr;
};
