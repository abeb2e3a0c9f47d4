/*
 * Tests the mailbox by sending it server events and reading its requests, its list and the mail
 * screen. MailLogic remembers the last page asked for, and only an answer of that type fills its
 * list. A request that got no answer is repeated after CONNECTED, while a final refusal drops it.
 * Unread counts serve as the signal that something new has arrived, and they lead to a new list
 * only while the player is not busy with the old one. Most tests take the expected requests first,
 * since isSilent() is meant to prove that nothing else was sent.
 */
#include "module/mail/MailLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "engine/text/TextLayout.h"
#include "module/ScreenFixture.h"
#include "module/mail/MailView.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"

#include <limits>

namespace
{

/// The mailbox of a player who is connected.
class MailLogicTest : public ScreenFixture
{
protected:
    void SetUp() override
    {
        ScreenFixture::SetUp();
        MailLogic::ins().listen();
        addListener(LogicEventType::MAIL_SEND_MAIL, this, &MailLogicTest::onSent);
    }

    void onSent() { ++sent; }

    // The id is the same for each letter, so tests tell letters apart by their place in the list.
    static Record itemOf(int type) { return Record("mailitem").set("mailid", 5).set("type", type); }

    static void countUnread(int type, int count)
    {
        Message reply = Message::reply(ProtocolCode::GetMailUnRead);
        reply.body.set("mails", std::vector{Record("unreadnum").set("type", type).set("count", count)});
        Notifier::ins().sendEvent("server_event_1755", reply);
    }

    // The total equals the letters on the page, so the mailbox has a single page.
    static void showPage(int type, int count)
    {
        Message reply = Message::reply(ProtocolCode::GetMailList);
        std::vector<Record> mails(count, itemOf(type));
        reply.body.set("type", type).set("total", count).set("mails", std::move(mails));
        Notifier::ins().sendEvent("server_event_1753", reply);
    }

    int sent = 0;
};

} // namespace

TEST_F(MailLogicTest, aLateListIsDropped)
{
    MailLogic& mails = MailLogic::ins();
    mails.reqInboxMail(0);
    mails.reqSentMail(0);
    // The player has moved on to the sent letters, so an inbox page no longer fits the last
    // request.
    showPage(MailLogic::MAIL_INBOX, 3);
    EXPECT_TRUE(mails.mailList().empty());
    showPage(MailLogic::MAIL_SENT, 2);
    EXPECT_EQ(mails.mailList().size(), 2U);
}

TEST_F(MailLogicTest, aRefusalChangesNothing)
{
    MailLogic& mails = MailLogic::ins();
    mails.reqInboxMail(0);
    showPage(MailLogic::MAIL_INBOX, 3);
    for (const int code : {1430, 1750, 1751, 1752, 1753, 1754, 1755})
    {
        Notifier::ins().sendEvent("server_event_" + std::to_string(code), Message::refuse(code, 1001001));
    }
    EXPECT_EQ(mails.mailList().size(), 3U) << "nobody has asked for it again";
    EXPECT_EQ(sent, 0);
}

TEST_F(MailLogicTest, onlyALetterOnItsWayCanBeLostWithTheConnection)
{
    // The lost list must come first: the message box that the lost letter opens is not closed here
    // and would still be found in the next round.
    for (const auto& [lost, isLetter] :
         {std::pair<int, bool>{ProtocolCode::GetMailList, false}, {ProtocolCode::SendMail, true}})
    {
        sendEvent(lossOf(lost));
        EXPECT_EQ(stage->findByName("button_msg_ok") != nullptr, isLetter) << lost;
    }
}

TEST_F(MailLogicTest, whatDidNotComeIsAskedForAgainAfterALogin)
{
    constexpr std::uint32_t noSuchMail = 1750002;
    MailLogic& mails = MailLogic::ins();
    mails.reqReportMail(2);
    EXPECT_EQ(server.request().getInt("pos"), 2);
    sendEvent(LogicEventType::CONNECTED);
    EXPECT_EQ(server.request().getInt("pos"), 2);
    // This answers the open request for the list, so the next connection repeats only the request
    // for the letter.
    showPage(MailLogic::MAIL_REPORT, 3);
    mails.readMail(1);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetMailDetails);
    sendEvent(LogicEventType::CONNECTED);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetMailDetails);
    // The server has answered that there is no such letter. Unlike a lost connection this is
    // final, so nothing is left to repeat.
    sendEvent(refusalOf(ProtocolCode::GetMailDetails),
              Message::refuse(ProtocolCode::GetMailDetails, noSuchMail));
    sendEvent(LogicEventType::CONNECTED);
    EXPECT_TRUE(isSilent()) << "it would ask for ever";

    sendEvent(lossOf(ProtocolCode::DeleteMail)); // The letters may have gone all the same.
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetMailList);
}

TEST_F(MailLogicTest, aPageThatIsGoneGivesWayToTheLastOne)
{
    MailLogic& mails = MailLogic::ins();
    mails.reqReportMail(3);
    EXPECT_EQ(server.request().getInt("pos"), 3);
    Message reply = Message::reply(ProtocolCode::GetMailList);
    // Page 3 comes back without letters but with a total of 12. Pages count from 0, and pos 1 is
    // the last that still holds any, so that one is asked for next.
    reply.body.set("type", MailLogic::MAIL_REPORT).set("total", 12).set("pos", 3);
    Notifier::ins().sendEvent("server_event_1753", reply);
    EXPECT_EQ(server.request().getInt("pos"), 1);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetMailUnRead);
    // The same empty answer again must not start another round, or client and server would go on
    // without end.
    Notifier::ins().sendEvent("server_event_1753", reply);
    EXPECT_TRUE(isSilent()) << "it would ask for ever";
}

TEST_F(MailLogicTest, aPageIsEmptiedOnlyOnRequest)
{
    MailLogic& mails = MailLogic::ins();
    mails.reqInboxMail(0);
    // Takes the request for the list, so that silence later means that no deletion was sent before
    // the player agreed.
    server.request();
    mails.emptyCurrentTypeMails();
    EXPECT_EQ(stage->findByName("button_choose_ok"), nullptr) << "there is nothing to lose";
    showPage(MailLogic::MAIL_INBOX, 3);
    mails.emptyCurrentTypeMails();
    EXPECT_TRUE(isSilent());
    press("button_choose_ok");
    // All three letters have the id 5 here, so the order lists one id per letter and does not
    // merge equal ones.
    EXPECT_EQ(server.request().body.getNumbers("ids").size(), 3U);
}

TEST_F(MailLogicTest, newsLeaveTheListWhereThePlayerIs)
{
    open<MailView>();
    server.requests(2);
    showPage(MailLogic::MAIL_INBOX, 10);
    const float top = topOf("mail_");
    scrollDown();
    const float scrolled = topOf("mail_");
    EXPECT_LT(scrolled, top);
    // The same page again counts as mere news, so the scroll position must survive it.
    showPage(MailLogic::MAIL_INBOX, 10);
    EXPECT_EQ(topOf("mail_"), scrolled);
    // A confirmed order changes what the player looks at, so the page after it starts at the top
    // again.
    sendEvent(ServerEventType::USER_MAIL_MARK_AS_READ, Message::reply(ProtocolCode::SetMailRead));
    showPage(MailLogic::MAIL_INBOX, 10);
    EXPECT_EQ(topOf("mail_"), top) << "the player has given an order";
    // The old letters are still on show while page 1 is awaited. A press must not open one, as its
    // place would soon belong to another letter.
    MailLogic::ins().reqCurrentTypeMails(1);
    press("mail_");
    EXPECT_EQ(stage->findByName("mail_title"), nullptr) << "other letters are on their way";
}

TEST_F(MailLogicTest, whatHasBeenReadCountsNoLonger)
{
    MailLogic& mails = MailLogic::ins();
    mails.reqInboxMail(0);
    showPage(MailLogic::MAIL_INBOX, 1);
    Message detail = Message::reply(ProtocolCode::GetMailDetails);
    detail.body.set("mail", Record("mailinfo").set("mailitem", itemOf(MailLogic::MAIL_INBOX)));
    mails.readMail(0);
    Notifier::ins().sendEvent("server_event_1752", detail);
    // The unread count is fetched once the letter's text has arrived, not when it is asked for.
    EXPECT_THAT(server.requests(3),
                testing::ElementsAre(ProtocolCode::GetMailList, ProtocolCode::GetMailDetails,
                                     ProtocolCode::GetMailUnRead));
    Notifier::ins().sendEvent("server_event_1752", detail);
    EXPECT_TRUE(isSilent()) << "it has been read before";
}

TEST_F(MailLogicTest, anOpenMailboxListsWhatArrives)
{
    open<MailView>();
    EXPECT_EQ(server.requests(2).front(), ProtocolCode::GetMailList);
    showPage(MailLogic::MAIL_INBOX, 1);
    // The count matches the one letter on show, so there is nothing to fetch. Only a rise from
    // here on means new mail.
    countUnread(MailLogic::MAIL_INBOX, 1);
    EXPECT_TRUE(isSilent()) << "it is there already";
    countUnread(MailLogic::MAIL_INBOX, 2);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetMailList);
    // Lowers the count again, so that the next 2 is a rise and would lead to a request if the
    // player were not marking letters.
    countUnread(MailLogic::MAIL_INBOX, 1);
    sendEvent(PlugEventType::MAIL_LIST_ENTER_EDIT);
    countUnread(MailLogic::MAIL_INBOX, 2);
    EXPECT_TRUE(isSilent()) << "the player is marking letters";
    sendEvent(PlugEventType::MAIL_LIST_QUIT_EDIT);
    sendEvent(PlugEventType::MAIL_OPEN_WRITE_MAIL);
    countUnread(MailLogic::MAIL_INBOX, 3);
    EXPECT_TRUE(isSilent()) << "the player is writing";
    press("button_back");
    // The request held back while the player was writing goes out after the form is left and a
    // frame has passed.
    engine::FrameClock::ins().advance(1);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetMailList);
}

TEST_F(MailLogicTest, absurdCountsStayNumbers)
{
    constexpr int most = std::numeric_limits<int>::max();
    Message reply = Message::reply(ProtocolCode::GetMailUnRead);
    // Nine times the largest int is more than an int can hold, and the sum must still come out
    // above 0.
    reply.body.set("mails",
                   std::vector(9, Record("unreadnum").set("type", MailLogic::MAIL_INBOX).set("count", most)));
    Notifier::ins().sendEvent("server_event_1755", reply);
    EXPECT_GT(MailLogic::ins().allUnread(), 0);
    open<MailView>();
    Message page = Message::reply(ProtocolCode::GetMailList);
    page.body.set("type", MailLogic::MAIL_INBOX).set("total", most).set("pos", most);
    Notifier::ins().sendEvent("server_event_1753", page);
    // The first answer lies beyond the last page and only leads to another request. The second is
    // accepted, and its page number must survive the step past the largest int without a minus
    // sign.
    Notifier::ins().sendEvent("server_event_1753", page); // Whoever insists on such a page shows it.
    EXPECT_NE(textOf("page_text"), "1 / 1");
    EXPECT_EQ(textOf("page_text").find('-'), std::string::npos);
}

TEST_F(MailLogicTest, subjectsStayInTheirRows)
{
    open<MailView>();
    Message page = Message::reply(ProtocolCode::GetMailList);
    // Nine lines of title are far more than a row has room for, so the text must be cut to the
    // height of its field.
    page.body.set("type", MailLogic::MAIL_INBOX)
        .set("mails", std::vector{itemOf(MailLogic::MAIL_INBOX).set("title", "1\n2\n3\n4\n5\n6\n7\n8\n9")});
    Notifier::ins().sendEvent("server_event_1753", page);
    const auto& summary = find<TextField>("mail_summary");
    EXPECT_LE(summary.layout().height, summary.height());
}
