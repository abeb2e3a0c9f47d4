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
    latest = msg;
    if (warnings.empty())
    {
        present();
    }
}

void MsgBox::warn(const std::string& msg)
{
    if (warnings.empty())
    {
        if (isLeaving())
        {
            latest.clear(); // The player has just closed it.
        }
        warnings.push_back(msg);
        present();
    }
    else if (isLeaving() || std::ranges::find(warnings, msg) == warnings.end())
    {
        warnings.push_back(msg);
    }
}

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

void MsgBox::onTriggered(Event&)
{
    close();
}

void MsgBox::onClosed()
{
    warnings.empty() ? latest.clear() : warnings.pop_front();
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
