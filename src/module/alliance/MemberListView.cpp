#include "module/alliance/MemberListView.h"

#include "conf/GameDefine.h"
#include "core/logic/LocalLogic.h"
#include "model/lang/UITextConf.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/AllianceMember.h"
#include "module/alliance/MemberLogic.h"
#include "module/alliance/PagePlace.h"
#include "module/alliance/RowActions.h"
#include "module/comp/ColumnList.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/rank/CardOpener.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>

namespace
{

std::string_view titleOf(int role)
{
    switch (role)
    {
    case AllianceMember::member:
        return "0113051";
    case AllianceMember::viceHost:
        return "0113052";
    case AllianceMember::host:
        return "0113053";
    default:
        return "";
    }
}

} // namespace

std::string MemberListView::timeChange(std::int64_t lastLogin, std::int64_t now)
{
    constexpr std::int64_t hour = 3600;
    constexpr std::int64_t day = 24 * hour;
    const std::int64_t seconds = now - lastLogin;
    if (seconds < 2 * hour)
    {
        return uiText("0113054");
    }
    if (seconds < day)
    {
        return std::to_string(seconds / hour) + uiText("0113055");
    }
    return seconds < 20 * day ? std::to_string(seconds / day) + uiText("0113056") : uiText("0113057");
}

void MemberListView::initUI()
{
    View::initUI();
    list = &addChild<ColumnList>(ColumnList::Settings{.top = alliancePageTop + 8,
                                                      .columns = {{L("0113045"), 10, 170},
                                                                  {L("0113046"), 186, 50, TextAlign::center},
                                                                  {L("0113047"), 244, 90, TextAlign::center}},
                                                      .buildRow = [this](std::size_t index, ColumnRow& row)
                                                      { buildRow(currArr[index], row); }});
    addChild<CardOpener>();
}

void MemberListView::addListeners()
{
    View::addListeners();
    addListener(ServerEventType::GETALLIANCEMEMBERS, this, &MemberListView::onMembers);
    addListener(ServerEventType::KICKALLIANCEMEMBER, this, &MemberListView::onDismissed);
    addListener(refusalOf(ProtocolCode::KickAllianceMember), this, &MemberListView::askServer);
    addListener(AllianceLogic::CHANGED, this, &MemberListView::askServer);
}

void MemberListView::askServer()
{
    MemberLogic::ins().getMemberList(AllianceLogic::ownId());
}

void MemberListView::onMembers(const Message& reply)
{
    const auto members = MemberLogic::ownMembers(reply);
    if (!members)
    {
        return;
    }
    currArr = *members;
    const auto own = std::ranges::find(currArr, PlayerInfoLogic::ins().playerInfo.id, &AllianceMember::id);
    playerPos = own == currArr.end() ? playerPos : own->role;
    list->fill(currArr.size());
}

void MemberListView::buildRow(const AllianceMember& member, ColumnRow& row)
{
    const bool isOfficer = playerPos == AllianceMember::viceHost || playerPos == AllianceMember::host;
    const bool isNext = (playerPos == AllianceMember::member && member.role == AllianceMember::viceHost) ||
                        (playerPos == AllianceMember::viceHost && member.role == AllianceMember::host);
    row.addTap("member_" + member.name, RowOrder{Order::openCard, member});
    row.addPair(0, member.name, L(titleOf(member.role)));
    row.addText(1, member.level);
    row.addText(2, timeChange(member.lastLogin, LocalLogic::ins().serverTime), 18);
    if (isOfficer)
    {
        addAction(row, "refuse", 0, "dismiss_" + member.name, RowOrder{Order::dismiss, member});
    }
    if (isNext)
    {
        addAction(row, "replace", isOfficer ? 1 : 0, "replace_" + member.name,
                  RowOrder{Order::replace, member});
    }
}

void MemberListView::onTriggered(Event& event)
{
    const auto* const order = ColumnRow::dataOf<RowOrder>(event.target);
    if (!order)
    {
        return;
    }
    playTapSound();
    switch (order->order)
    {
    case Order::openCard:
        MessageSender::ins().GetPlayerInfo(static_cast<int>(order->member.id), order->member.name);
        break;
    case Order::dismiss:
        askToDismiss(order->member);
        break;
    case Order::replace:
        askToReplace(order->member);
        break;
    }
}

void MemberListView::askToDismiss(const AllianceMember& member)
{
    confirm(L("0113061"), [id = static_cast<int>(member.id)]
            { MessageSender::ins().KickAllianceMember(AllianceLogic::ownId(), id); });
}

void MemberListView::onDismissed(const Message& reply)
{
    if (reply.isSuccess())
    {
        list->startOver();
        askServer();
    }
}

/// A member becomes vice host, a vice host becomes host.
void MemberListView::askToReplace(const AllianceMember& member)
{
    constexpr int sceptre = 144;
    const bool isMember = AllianceLogic::ownId() != 0 && AllianceLogic::ownRole() == AllianceMember::member;
    const int step =
        isMember ? GameDefine::ReplaceType_MembertoViceHost : GameDefine::ReplaceType_ViceHostToHost;
    confirm(L(isMember ? "0113058" : "0113059") + "\n" + L("0113060"),
            [id = static_cast<int>(member.id), step] { MessageSender::ins().useWand(sceptre, id, step); });
}
