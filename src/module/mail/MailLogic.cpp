#include "module/mail/MailLogic.h"

#include "conf/LogicEventType.h"
#include "module/mail/MailResultLogic.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/msgBox/MsgTips.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <utility>

namespace
{

/// No mailbox holds more, whatever a server says, and sums of such counts stay numbers.
int readCount(int said)
{
    constexpr int most = 1'000'000;
    return std::clamp(said, 0, most);
}

} // namespace

void MailLogic::listen()
{
    addListener(ServerEventType::USER_MAIL_LIST, this, &MailLogic::ansMail);
    addListener(ServerEventType::USER_MAIL_DETAIL, this, &MailLogic::ansGetMailDetail);
    addListener(ServerEventType::USER_MAIL_SEND, this, &MailLogic::ansSendMail);
    addListener(ServerEventType::USER_MAIL_MARK_AS_READ, this, &MailLogic::ansMarkAsRead);
    addListener(ServerEventType::USER_MAIL_ALL_UNREAD, this, &MailLogic::ansAllUnread);
    addListener(ServerEventType::USER_MAIL_DELETE, this, &MailLogic::ansDeleteMail);
    addListener(ServerEventType::USER_MAIL_CLAIM, this, &MailLogic::ansClaim);
    addListener(LogicEventType::CONNECTED, this, &MailLogic::onConnected);
    addListener(refusalOf(ProtocolCode::GetMailList), this, &MailLogic::onListRefused);
    addListener(refusalOf(ProtocolCode::GetMailDetails), this, &MailLogic::onMailRefused);
    addListener(lossOf(ProtocolCode::SendMail), this, &MailLogic::onSendingLost);
    for (const int order :
         {ProtocolCode::DeleteMail, ProtocolCode::SetMailRead, ProtocolCode::GetSystemMailPrize})
    {
        addListener(lossOf(order), this, &MailLogic::refreshList); // It may have been carried out.
    }
}

void MailLogic::forget()
{
    unread.clear();
    mails.clear();
    total = page = currentMailIndexInList = 0;
    listType = -1;
    wantedPage.reset();
    wantedMail.reset();
}

// ---- Lists

void MailLogic::reqList(int type, int pos)
{
    listType = type;
    reqCurrentTypeMails(pos);
}

void MailLogic::reqCurrentTypeMails(int pos)
{
    mails.clear();
    if (listType != -1)
    {
        wantedPage = pos;
        askForPage();
    }
}

void MailLogic::askForPage()
{
    constexpr int allSubtypes = 0;
    MessageSender::ins().getMailListMsg(listType, allSubtypes, *wantedPage);
}

void MailLogic::refreshList()
{
    reqCurrentTypeMails(0);
    reqAllUnread();
}

int MailLogic::pageCount() const
{
    constexpr int mailsOnPage = 10;
    return std::max(1, (total + mailsOnPage - 1) / mailsOnPage);
}

/// Other screens keep lists of mails, too, and the player may have gone on to another list. A page that is
/// gone gives way to the last one.
void MailLogic::ansMail(const Message& reply)
{
    if (!reply.isSuccess() || reply.getInt("type") != listType)
    {
        return;
    }
    total = readCount(reply.getInt("total"));
    page = readCount(reply.getInt("pos"));
    const int lastPage = pageCount() - 1;
    if (page > lastPage && wantedPage != lastPage)
    {
        reqCurrentTypeMails(lastPage);
        reqAllUnread();
        return;
    }
    wantedPage.reset();
    const std::vector<Record>& items = reply.getList("mails");
    mails = std::vector<MailItem>(items.begin(), items.end());
    sendEvent(LogicEventType::MAIL_LIST);
}

void MailLogic::reqAllUnread()
{
    MessageSender::ins().getMailUnRead();
}

int MailLogic::allUnread() const
{
    int sum = 0;
    for (const auto& [list, count] : unread)
    {
        sum += count;
    }
    return sum;
}

int MailLogic::unreadOfCurrentType() const
{
    const auto count = unread.find(listType);
    return count == unread.end() ? 0 : count->second;
}

void MailLogic::ansAllUnread(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    const bool areFirst = unread.empty();
    const int before = unreadOfCurrentType();
    unread.clear();
    for (const Record& list : reply.getList("mails"))
    {
        unread[list.getInt("type")] += readCount(list.getInt("count"));
    }
    sendEvent(LogicEventType::MAIL_ALL_UNREAD, reply);
    if (!areFirst && unreadOfCurrentType() > before)
    {
        sendEvent(ARRIVED);
    }
}

// ---- One mail

void MailLogic::readMail(int indexInList)
{
    if (mails.empty())
    {
        return;
    }
    currentMailIndexInList = std::clamp(indexInList, 0, static_cast<int>(mails.size()) - 1);
    wantedMail = mails[currentMailIndexInList];
    askForMail();
}

void MailLogic::askForMail()
{
    MessageSender::ins().getMailMsg(wantedMail->mailid, wantedMail->type);
}

void MailLogic::ansGetMailDetail(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    const MailInfo mail(reply.getRecord("mail"));
    if (wantedMail && wantedMail->mailid == mail.mailitem.mailid)
    {
        wantedMail.reset();
    }
    const auto listed = std::ranges::find(mails, mail.mailitem.mailid, &MailItem::mailid);
    if (listed != mails.end() && std::exchange(listed->isUnread, false))
    {
        reqAllUnread();
    }
    sendEvent(LogicEventType::MAIL_READ_MAIL, mail);
}

void MailLogic::reqSendMail(const std::string& content, const std::string& title, int type, int toId,
                            const std::string& toName)
{
    constexpr std::int64_t noAttachment = 0;
    MessageSender::ins().getSendMailMsg(content, title, type, noAttachment, toId, toName);
}

void MailLogic::ansSendMail(const Message& reply)
{
    if (reply.isSuccess())
    {
        MsgTips::ins().showMsgTips(L("0114052"));
        sendEvent(LogicEventType::MAIL_SEND_MAIL);
    }
}

void MailLogic::onConnected()
{
    if (wantedPage)
    {
        askForPage();
    }
    if (wantedMail)
    {
        askForMail();
    }
}

/// It may have arrived all the same: the player decides.
void MailLogic::onSendingLost()
{
    MsgBox::ins().warn(L("0114066"));
}

// ---- Orders

std::vector<std::int64_t> MailLogic::selectedMails() const
{
    return getSelectedMailsFunc ? getSelectedMailsFunc() : std::vector<std::int64_t>();
}

void MailLogic::reqDeleteMail(const std::vector<std::int64_t>& ids)
{
    MessageSender::ins().getDelMailMsg(ids, page);
}

void MailLogic::emptyCurrentTypeMails()
{
    if (mails.empty())
    {
        MsgTips::ins().showMsgTips(L("0114053"));
        return;
    }
    std::vector<std::int64_t> ids;
    std::ranges::transform(mails, std::back_inserter(ids), &MailItem::mailid);
    confirm(L("0114067"), [this, ids] { reqDeleteMail(ids); });
}

void MailLogic::markAsRead()
{
    MessageSender::ins().getSetMailReadMsg(selectedMails());
}

void MailLogic::reqClaim(std::int64_t mailid)
{
    MessageSender::ins().getMailSystemPrizes(mailid);
}

void MailLogic::ansMarkAsRead(const Message& reply)
{
    if (reply.isSuccess())
    {
        refreshList();
    }
}

void MailLogic::ansDeleteMail(const Message& reply)
{
    if (reply.isSuccess())
    {
        refreshList();
    }
}

void MailLogic::ansClaim(const Message& reply)
{
    if (reply.isSuccess())
    {
        MsgBox::ins().showMsg(L("0114054"));
        refreshList();
    }
}

// ---- Reports

MailLogic::Result MailLogic::getMyResult(const Report& report)
{
    const int me = static_cast<int>(PlayerInfoLogic::ins().playerInfo.id);
    if (!report.attackerId || !report.iWarResult)
    {
        return noOutcome;
    }
    switch (*report.iWarResult)
    {
    case FightVO::attackerWon:
        return *report.attackerId == me ? won : lost;
    case FightVO::defenderWon:
        return *report.attackerId == me ? lost : won;
    case FightVO::draw:
        return drawn;
    default:
        return won;
    }
}
