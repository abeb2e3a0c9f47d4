#include "module/msgBox/MsgBox.h"

void MsgBox::build()
{
    buildBox(304, 353);
    message = &buildMessage(15, 250);
    button = &buildBoxButton("button_msg_ok", 212);
}

void MsgBox::showMsg(const std::string& msg)
{
    if (!box)
    {
        build();
    }
    message->setText(msg);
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
    SingleView::onClosed();
    sendEvent(CLOSEBOX);
}
