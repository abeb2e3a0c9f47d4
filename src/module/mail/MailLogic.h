#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/mail/MailItem.h"

#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

struct Message;
struct Report;

/// Keeps the page of the mailbox that the player looks at, and sends mails. There are three lists, in pages
/// of ten. After a login it asks again for whatever hasn't come.
class MailLogic : public Logic, public Singleton<MailLogic>
{
public:
    static constexpr int MAIL_SENT = MailItem::sent;
    static constexpr int MAIL_INBOX = MailItem::inbox;
    static constexpr int MAIL_REPORT = MailItem::report;

    /// Tells the event bus that a mail has come into the list on show.
    static constexpr std::string_view ARRIVED = "logic_event_mail_arrived";

    /// How the player has fared.
    enum Result
    {
        noOutcome = -1,
        won,
        lost,
        drawn
    };

    void listen() override;
    void forget() override;

    // "logic_event_mail_list" tells when a page has come. They count from 0.
    void reqInboxMail(int pos) { reqList(MAIL_INBOX, pos); }
    void reqReportMail(int pos) { reqList(MAIL_REPORT, pos); }
    void reqSentMail(int pos) { reqList(MAIL_SENT, pos); }
    void reqCurrentTypeMails(int pos);

    /// The first page and the unread counts.
    void refreshList();

    /// `type`: 1 for a lord, 2 for the alliance.
    void reqSendMail(const std::string& content, const std::string& title, int type, int toId,
                     const std::string& toName);

    // "logic_event_mail_read_mail" brings the mail. Beyond the page's ends the last one comes again.
    void readMail(int indexInList);
    void readPrevMail() { readMail(currentMailIndexInList - 1); }
    void readNextMail() { readMail(currentMailIndexInList + 1); }

    void reqDeleteMail(const std::vector<std::int64_t>& ids);
    void emptyCurrentTypeMails(); ///< Deletes the page, if the player really wants that.
    void deleteSelectedMails() { reqDeleteMail(selectedMails()); }
    void markAsRead();
    void reqClaim(std::int64_t mailid);

    /// "logic_event_mail_all_unread" tells when the counts have come.
    void reqAllUnread();
    int allUnread() const;

    static Result getMyResult(const Report& report);

    const std::vector<MailItem>& mailList() const { return mails; }
    int totalCountOfCurrentType() const { return total; }
    int mailListPos() const { return page; }
    int pageCount() const; ///< At least 1.
    int mailListType() const { return listType; }

    std::map<int, int> unread; ///< How many mails wait to be read in each type of list.
    bool isEditList = false;   ///< Whether the player is marking mails.
    std::function<std::vector<std::int64_t>()> getSelectedMailsFunc; ///< Of the list on show.

private:
    void reqList(int type, int pos);
    std::vector<std::int64_t> selectedMails() const;
    int unreadOfCurrentType() const;

    void ansMail(const Message& reply);
    void ansGetMailDetail(const Message& reply);
    void ansSendMail(const Message& reply);
    void ansMarkAsRead(const Message& reply);
    void ansAllUnread(const Message& reply);
    void ansDeleteMail(const Message& reply);
    void ansClaim(const Message& reply);
    void onConnected();
    void onListRefused() { wantedPage.reset(); }
    void onMailRefused() { wantedMail.reset(); }
    void onSendingLost();
    void askForPage();
    void askForMail();

    std::vector<MailItem> mails;
    int total = 0;
    int page = 0;
    int listType = -1;
    int currentMailIndexInList = 0;
    std::optional<int> wantedPage; ///< Has been asked for, and hasn't come yet.
    std::optional<MailItem> wantedMail;
};
