#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <map>

struct Message;

/// Keeps the lists of the mailbox.
class MailLogic : public Logic, public Singleton<MailLogic>
{
public:
    void listen() override;
    void forget() override;

    /// "logic_event_mail_all_unread" tells when the counts have come.
    void reqAllUnread();

    int allUnread() const;

    std::map<int, int> unread; ///< How many mails wait to be read in each type of list.

private:
    void ansAllUnread(const Message& reply);
};
