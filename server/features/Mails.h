#pragma once

#include "server/Feature.h"
#include "server/world/Prize.h"

namespace practice
{

struct Mail
{
    /// The lists of the mailbox.
    enum Type
    {
        sent = 2,
        received = 3,
        report = 4,
        invitation = 7 ///< To an alliance. The game lists these elsewhere.
    };

    /// Received mails that the game reads in their own way.
    enum Subtype
    {
        plain = 0,
        bill = 8,       ///< Of a trade on the market.
        toAlliance = 9, ///< Of an invitation.
        gift = 11       ///< With prizes to claim.
    };

    std::int64_t id = 0;
    int type = received;
    int subtype = plain;
    std::string name; ///< Who wrote it, or to whom.
    std::string title;
    std::string content;
    std::int64_t time = 0;
    bool isRead = false;
    std::vector<Prize> prizes; ///< Of a gift.

    SAVED_FIELDS(Mail, id, type, subtype, name, title, content, time, isRead, prizes)
};

/// A neighbour who has got a letter and thinks about an answer.
struct Penfriend
{
    std::string name;
    std::string title;     ///< Of the letter.
    std::int64_t time = 0; ///< When the answer is written.

    SAVED_FIELDS(Penfriend, name, title, time)
};

struct Mails
{
    std::vector<Mail> mails; ///< The newest last.
    std::vector<Penfriend> penfriends;

    SAVED_FIELDS(Mails, mails, penfriends)
};

// Who writes when no lord does.
inline constexpr std::string_view herald = "The herald";
inline constexpr std::string_view steward = "Your steward";

/// A mail with prizes to claim, which it names below its text.
Mail gift(std::string_view title, std::string_view text, std::vector<Prize> prizes,
          std::string_view sender = herald);

/// Drops a mail into the lord's mailbox, with an id and the time of its own. Neighbours read none.
void deliver(World& world, Lord& lord, Mail mail);

/// The mailbox.
Feature mails();

} // namespace practice
