#include "module/msgBox/MsgBox.h"

#include <algorithm>

void MsgBox::build()
{
    buildBox(304, 353);
    message = &buildMessage(15, 250);
    button = &buildBoxButton("button_msg_ok", 212);
}

void MsgBox::showMsg(const std::string& msg)
{
    dropRead();
    latest = msg;
    present();
}

void MsgBox::warn(const std::string& msg)
{
    dropRead();
    if (std::ranges::find(warnings, msg) == warnings.end())
    {
        warnings.push_back(msg);
    }
    present();
}

/// Opens again, also when the text stays: something else may lie above it.
void MsgBox::present()
{
    if (!box)
    {
        build();
    }
    message->setText(warnings.empty() ? latest : warnings.front());
    button->setCaption(L("0132006"));
    show();
    sendEvent(SHOWBOX);
}

/// Who closes the box has read it.
void MsgBox::dropRead()
{
    if (isLeaving())
    {
        warnings.empty() ? latest.clear() : warnings.pop_front();
    }
}

void MsgBox::onTriggered(Event&)
{
    close();
}

void MsgBox::onClosed()
{
    dropRead();
    sendEvent(CLOSEBOX);
    if (warnings.empty() && latest.empty())
    {
        SingleView::onClosed();
    }
    else
    {
        present();
    }
}

/// Also when the player leaves the game: whoever plays next isn't told what was for them.
void MsgBox::onRemoveFromStage()
{
    SingleView::onRemoveFromStage();
    warnings.clear();
    latest.clear();
}
