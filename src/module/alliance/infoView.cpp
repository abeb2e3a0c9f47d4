#include "module/alliance/infoView.h"

#include "conf/LogicEventType.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/TextFrame.h"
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
    auto& frame = addChild<TextFrame>(Point{528, 670});
    frame.setPosition(24, pageTop);
    text = &frame.text();
    text->setName("whole_text");
}

void infoView::addListeners()
{
    SidePanel::addListeners();
    addListener(ServerEventType::GETALLIANCEINFO, this, &infoView::onInfo);
    addListener(ServerEventType::GETALLIANCEDESC, this, &infoView::onTexts);
    addListener(LogicEventType::CONNECTED, this, &infoView::initData);
}

void infoView::initData()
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
        text->setText(info.getText("memo"));
    }
}

void infoView::onTexts(const Message& reply)
{
    if (type == announcement && reply.isSuccess())
    {
        text->setText(reply.getText("info"));
    }
}
