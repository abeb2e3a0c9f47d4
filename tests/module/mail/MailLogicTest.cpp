#include "module/mail/MailLogic.h"

#include "conf/LogicEventType.h"
#include "net/LinkFixture.h"

namespace
{

/// The mailbox of a player who is connected.
class MailLogicTest : public LinkFixture
{
protected:
    void SetUp() override
    {
        LinkFixture::SetUp();
        MailLogic::ins().listen();
        addListener(LogicEventType::MAIL_SEND_MAIL, this, &MailLogicTest::onSent);
    }

    void onSent() { ++sent; }

    static void showPage(int type, int count)
    {
        Message reply = Message::reply(ProtocolCode::GetMailList);
        std::vector<Record> mails(count, Record("mailitem").set("mailid", 5).set("type", type));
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
