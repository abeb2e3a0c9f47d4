#pragma once

#include "net/protocol/Record.h"

#include <cstdint>
#include <string>

/// A mail as the lists show it.
struct MailItem
{
    /// The lists of the mailbox.
    enum Type
    {
        sent = 2,
        inbox = 3,
        report = 4
    };

    enum Subtype
    {
        bill = 8, ///< Of a trade on the market.
        gift = 11
    };

    MailItem() = default;
    explicit MailItem(const Record& mailitem)
        : mailid(mailitem.getNumber("mailid")), name(mailitem.getText("name")),
          title(mailitem.getText("title")), time(static_cast<std::uint32_t>(mailitem.getNumber("time"))),
          isUnread(mailitem.getInt("status") == 0), type(mailitem.getInt("type")),
          subtype(mailitem.getInt("subtype"))
    {
    }

    std::int64_t mailid = 0;
    std::string name; ///< Who wrote it, or to whom it went; may be empty.
    std::string title;
    std::uint32_t time = 0;
    bool isUnread = false;
    int type = 0;
    int subtype = 0;
};

/// A mail with what is written in it.
struct MailInfo
{
    MailInfo() = default;
    explicit MailInfo(const Record& mailinfo)
        : mailitem(mailinfo.getRecord("mailitem")), content(mailinfo.getText("content"))
    {
    }

    MailItem mailitem;
    std::string content;
};
