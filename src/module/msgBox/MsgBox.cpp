#include "module/msgBox/MsgBox.h"

namespace
{

constexpr float panelHeight = 353;
constexpr float buttonArea = 331; // The button keeps its distance from here, not from the panel's edge.

} // namespace

void MsgBox::build()
{
    buildBox(panelHeight);
    message = &buildMessage(15, 250);
    button = &buildBoxButton(22);
    button->setName("button_msg_ok");
    button->setPosition((panelWidth - button->width()) / 2, buttonArea - button->height() - 50);
}

void MsgBox::showMsg(const std::string& msg)
{
    if (!box)
    {
        build();
    }
    message->setText(msg);
    button->setCaption(L("0132006"));
    open(304);
    sendEvent(SHOWBOX);
}

void MsgBox::onTriggered(Event&)
{
    shrink({static_cast<float>(stageW) / 2, 480}, 0.3F, [this] { sendEvent(CLOSEBOX); });
}
