#include "module/alliance/allianceControl/InviteView.h"

#include "module/alliance/AllianceLogic.h"
#include "module/alliance/RowActions.h"
#include "module/alliance/allianceControl/NameEntry.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgTips.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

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

InviteView::InviteView() : LetterPanel("0113027", "invitelist")
{
}

void InviteView::initUI()
{
    LetterPanel::initUI();
    buildList({.top = pageTop + NameEntry::height,
               .columns = {{L("0113131"), 10, 230},
                           {L("0113132"), 246, 140, TextAlign::center},
                           {L("0113133"), 400, 90, TextAlign::right}},
               .parchmentAbove = NameEntry::height});
    entry = &addChild<NameEntry>(L("0113130"), "lord");
    entry->setPosition(left + 10, pageTop + NameEntry::margin);
    fix(entry->input());
}

void InviteView::addListeners()
{
    LetterPanel::addListeners();
    addListener(ServerEventType::INVITEJOINALLIANCE, this, &InviteView::onChanged);
    addListener(refusalOf(ProtocolCode::InviteJoinAlliance), this, &InviteView::askServer);
}

void InviteView::buildRow(std::size_t index, ColumnRow& row)
{
    const std::string& name = currArr[index].getText("name");
    row.addText(0, name);
    row.addText(1, changeTime(timeOf(currArr[index])), 18);
    addAction(row, "refuse", 0, "withdraw_" + name, name);
}

void InviteView::onButton(DisplayObject& button)
{
    if (entry->isButton(button))
    {
        invite();
    }
    else if (const auto* const name = ColumnRow::dataOf<std::string>(&button))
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
    startOver();
}
