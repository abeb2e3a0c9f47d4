#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

struct Message;

/// Keeps the lists of the mailbox.
class MailLogic : public Logic, public Singleton<MailLogic>
{
public:
    void listen() override;

    /// The counts come with "logic_event_mail_all_unread".
    void reqAllUnread();

private:
    void ansAllUnread(const Message& reply);
};
