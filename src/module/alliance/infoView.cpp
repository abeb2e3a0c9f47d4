#include "module/alliance/infoView.h"

#include "module/alliance/AllianceLogic.h"
#include "module/alliance/TextFrame.h"
#include "module/comp/Panels.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

infoView::infoView(Type wanted) : SidePanel(wanted == introduction ? "0113137" : "0113138"), type(wanted)
{
}

void infoView::initUI()
{
    SidePanel::initUI();
    constexpr Point size{528, 770};
    constexpr Point textSize{500, 650};
    constexpr float margin = 22; // Above it, since the page has room.
    auto& frame = addChild<TextFrame>(size);
    frame.setPosition(24, pageTop);
    sketch = &addSketch(*this, pageTop + size.y - 12);
    text = &frame.text();
    text->setName("whole_text");
    text->setPosition((size.x - textSize.x) / 2, margin);
    text->setSize(textSize.x, textSize.y);
}

void infoView::addListeners()
{
    SidePanel::addListeners();
    addListener(ServerEventType::GETALLIANCEINFO, this, &infoView::onInfo);
    addListener(ServerEventType::GETALLIANCEDESC, this, &infoView::onTexts);
}

void infoView::askServer()
{
    if (type == introduction)
    {
        MessageSender::ins().GetAllianceInfo(AllianceLogic::ownId(),
                                             PlayerInfoLogic::ins().playerInfo.familyName);
    }
    else
    {
        MessageSender::ins().GetAllianceDesc(AllianceLogic::ownId());
    }
}

void infoView::onInfo(const Message& reply)
{
    const Record& info = reply.getRecord("info");
    if (type == introduction && reply.isSuccess() && AllianceLogic::isOwn(info.getInt("id")))
    {
        write(info.getText("memo"));
    }
}

void infoView::onTexts(const Message& reply)
{
    if (type == announcement && reply.isSuccess())
    {
        write(reply.getText("info"));
    }
}

void infoView::write(const std::string& words)
{
    text->setText(words);
    sketch->setVisible(text->bounds(this).y + text->textBounds().bottom() < sketch->y());
}
