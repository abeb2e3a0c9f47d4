#pragma once

#include "server/Feature.h"

namespace practice
{

struct Mail
{
    /// The lists of the mailbox.
    enum Type
    {
        sent = 2,
        received = 3
    };

    std::int64_t id = 0;
    int type = received;
    std::string name; ///< Who wrote it, or to whom.
    std::string title;
    std::string content;
    std::int64_t time = 0;
    bool isRead = false;

    SAVED_FIELDS(Mail, id, type, name, title, content, time, isRead)
};

struct Mails
{
    std::vector<Mail> mails; ///< The newest last.

    SAVED_FIELDS(Mails, mails)
};

/// The mailbox.
Feature mails();

} // namespace practice
