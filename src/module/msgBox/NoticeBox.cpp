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
    buildBox(panelHeight);
    message = &buildMessage(15, 600);
    button = &buildBoxButton(22);
    button->setName("button_notice");
    button->setPosition((panelWidth - button->width()) / 2, panelHeight - 50 - button->height() - 50);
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
    open((static_cast<float>(stageH) - panelHeight) / 2);
}

void NoticeBox::onTriggered(Event&)
{
    if (noticeType == closable)
    {
        shrink({static_cast<float>(stageW) / 2, static_cast<float>(stageH) / 2}, 0.3F, [] {});
    }
    else if (noticeType == leading)
    {
        engine::openInBrowser(address);
    }
}
