#include "module/msgBox/MsgChooseBox.h"

namespace
{

constexpr float panelHeight = 350;
constexpr float sideMargin = 70;

} // namespace

void MsgChooseBox::build()
{
    buildBox(panelHeight);
    message = &buildMessage(10, 250);

    okBtn = &buildBoxButton(20);
    okBtn->setName("button_choose_ok");
    const float y = panelHeight - 50 - okBtn->height();
    okBtn->setPosition(sideMargin, y);

    cancelBtn = &buildBoxButton(20);
    cancelBtn->setName("button_choose_cancel");
    cancelBtn->setPosition(panelWidth - cancelBtn->width() - sideMargin, y);
}

void MsgChooseBox::showMsg(const std::string& msg)
{
    if (!box)
    {
        build();
    }
    okBtn->removeEventListeners(UiEvent::triggered);
    message->setText(msg);
    okBtn->setCaption(L("0132006"));
    cancelBtn->setCaption(L("0132008"));
    open(304);
    sendEvent(SHOWBOX);
}

void MsgChooseBox::onTriggered(Event& event)
{
    if (event.target == cancelBtn)
    {
        sendEvent(CANCELEVENT);
        close();
    }
}

void MsgChooseBox::close()
{
    if (!parent())
    {
        return;
    }
    shrink({320, 480}, 0,
           [this]
           {
               okBtn->removeEventListeners(UiEvent::triggered);
               sendEvent(CLOSEBOX);
           });
}
