#include "module/mail/MailLogic.h"

#include "conf/LogicEventType.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void MailLogic::listen()
{
    addListener(ServerEventType::USER_MAIL_ALL_UNREAD, this, &MailLogic::ansAllUnread);
}

void MailLogic::forget()
{
    unread.clear();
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

void MailLogic::ansAllUnread(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    unread.clear();
    for (const Record& list : reply.getList("mails"))
    {
        unread[list.getInt("type")] += list.getInt("count");
    }
    sendEvent(LogicEventType::MAIL_ALL_UNREAD, reply);
}
