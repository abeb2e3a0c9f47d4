#include "module/mail/MailLogic.h"

#include "conf/LogicEventType.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void MailLogic::listen()
{
    addListener(ServerEventType::USER_MAIL_ALL_UNREAD, this, &MailLogic::ansAllUnread);
}

void MailLogic::reqAllUnread()
{
    MessageSender::ins().getMailUnRead();
}

void MailLogic::ansAllUnread(const Message& reply)
{
    if (reply.isSuccess())
    {
        sendEvent(LogicEventType::MAIL_ALL_UNREAD, reply);
    }
}
