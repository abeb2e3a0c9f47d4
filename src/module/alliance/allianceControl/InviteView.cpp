#include "module/alliance/allianceControl/InviteView.h"

#include "conf/LogicEventType.h"
#include "module/alliance/AllianceList.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/allianceControl/NameEntry.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgTips.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/Clock.h"

namespace
{

enum Flag
{
    inviting = 0,
    withdrawing = 1
};

void send(const std::string& name, Flag flag)
{
    constexpr int byName = 0;
    MessageSender::ins().InviteJoinAlliance(byName, AllianceLogic::ownId(), name, flag);
}

} // namespace

std::string InviteView::changeTime(std::int64_t second)
{
    return Clock::TimeStampToDateString(second, "dd/mm  jj:nn");
}

InviteView::InviteView() : SidePanel("0113027")
{
}

void InviteView::initUI()
{
    SidePanel::initUI();
    constexpr float entryHeight = 64;
    list = &addChild<AllianceList>(AllianceList::Settings{
        .top = pageTop + entryHeight,
        .columns = {{L("0113131"), 10, 230},
                    {L("0113132"), 246, 140, TextAlign::center},
                    {L("0113133"), 404, 96, TextAlign::center}},
        .buildRow = [this](std::size_t index, AllianceRow& row) { buildRow(currArr[index], row); },
        .parchmentAbove = entryHeight});
    entry = &addChild<NameEntry>(L("0113130"), "lord");
    entry->setPosition(left + 10, pageTop + 12);
    fix(entry->input());
}

void InviteView::addListeners()
{
    SidePanel::addListeners();
    addListener(ServerEventType::GETALLIANCEAPPLYINFO, this, &InviteView::onInvitations);
    addListener(ServerEventType::INVITEJOINALLIANCE, this, &InviteView::onChanged);
    addListener(LogicEventType::CONNECTED, this, &InviteView::initData);
}

void InviteView::initData()
{
    MessageSender::ins().GetAllianceApplyInfo(AllianceLogic::ownId());
}

void InviteView::onInvitations(const Message& reply)
{
    if (reply.isSuccess())
    {
        currArr = reply.getRecord("applyinfo").getList("invitelist");
        list->fill(currArr.size());
    }
}

void InviteView::buildRow(const Record& invitation, AllianceRow& row)
{
    const std::string& name = invitation.getText("name");
    row.addText(0, name);
    row.addText(1, changeTime(invitation.getRecord("applyform").getNumber("time")), 18);
    row.addAction("refuse", 0, "withdraw_" + name, name);
}

void InviteView::onButton(DisplayObject& button)
{
    if (entry->isButton(button))
    {
        invite();
    }
    else if (const auto* const name = AllianceRow::dataOf<std::string>(&button))
    {
        send(*name, withdrawing);
    }
}

void InviteView::invite()
{
    const std::string& name = entry->input().text();
    if (name.empty())
    {
        MsgBox::ins().showMsg("Player name cannot be empty");
        return;
    }
    send(name, inviting);
}

void InviteView::onChanged(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    if (reply.getInt("name") == 0)
    {
        MsgBox::ins().showMsg(L("0113134"));
    }
    else
    {
        MsgTips::ins().showMsgTips(L("0113135"));
    }
    initData();
}
