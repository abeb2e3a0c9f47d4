#include "module/msgBox/MsgChooseBox.h"

#include "engine/OwnedCall.h"

#include <utility>

namespace
{

constexpr float sideMargin = 70;

} // namespace

void confirm(const std::string& question, std::function<void()> action)
{
    MsgChooseBox::ins().ask(question, std::move(action));
}

void confirm(const engine::Tracked& owner, const std::string& question, std::function<void()> action)
{
    confirm(question, engine::OwnedCall{owner.lifetime(), std::move(action)});
}

MsgChooseBox::MsgChooseBox()
{
    closing = {.away = opening.away};
}

void MsgChooseBox::build()
{
    buildBox(304, 350);
    message = &buildMessage(10, 250);
    okBtn = &buildBoxButton("button_choose_ok", 231, 20);
    okBtn->setX(sideMargin);
    cancelBtn = &buildBoxButton("button_choose_cancel", 231, 20);
    cancelBtn->setX(panelWidth - cancelBtn->width() - sideMargin);
}

void MsgChooseBox::ask(const std::string& question, std::function<void()> action)
{
    if (!box)
    {
        build();
    }
    onConfirmed = std::move(action);
    message->setText(question);
    okBtn->setCaption(L("0132006"));
    cancelBtn->setCaption(L("0132008"));
    show();
    sendEvent(SHOWBOX);
}

void MsgChooseBox::onTriggered(Event& event)
{
    if (event.target == cancelBtn)
    {
        sendEvent(CANCELEVENT);
        close();
    }
    else if (const std::function<void()> action = std::exchange(onConfirmed, nullptr))
    {
        close(); // First, for the action may ask the next question.
        action();
    }
}

void MsgChooseBox::onClosed()
{
    SingleView::onClosed();
    onConfirmed = nullptr;
    sendEvent(CLOSEBOX);
}
