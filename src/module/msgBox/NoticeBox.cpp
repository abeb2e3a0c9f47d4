#include "module/msgBox/NoticeBox.h"

#include "engine/platform/Browser.h"

namespace
{

constexpr float panelHeight = 800;

// What the sign-in service calls its notices.
constexpr unsigned closable = 2;
constexpr unsigned lasting = 3;
constexpr unsigned leading = 4;

} // namespace

void NoticeBox::build()
{
    buildBox((static_cast<float>(stageH) - panelHeight) / 2, panelHeight);
    message = &buildMessage(15, 600);
    button = &buildBoxButton("button_notice", 631);
}

void NoticeBox::showMsg(const std::string& msg, unsigned type, const std::string& ext)
{
    if (!box)
    {
        build();
    }
    noticeType = type;
    address = ext;
    message->setText(msg);
    button->setVisible(type != lasting);
    if (type == closable || type == leading)
    {
        button->setCaption(L(type == closable ? "0132006" : "0132016"));
    }
    show();
}

void NoticeBox::onTriggered(Event&)
{
    if (noticeType == closable)
    {
        close();
    }
    else if (noticeType == leading)
    {
        engine::openInBrowser(address);
    }
}
