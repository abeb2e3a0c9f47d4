#include "ServerTest.h"
#include "conf/GameDefine.h"
#include "config/LordLimits.h"
#include "net/ProtocolCode.h"
#include "server/features/Heroes.h"
#include "server/features/Neighbours.h"
#include "server/features/alliances/Membership.h"

#include <gmock/gmock.h>

using practice::Mail;
using testing::Contains;

namespace
{

struct MailsTest : ServerTest
{
    MailsTest() { player.enter(); }

    std::vector<Record> list(int type)
    {
        return ask(ProtocolCode::GetMailList, [type](Record& order) { order.set("type", type); })
            .getList("mails");
    }

    int unread(int type)
    {
        const Message counts = ask(ProtocolCode::GetMailUnRead);
        for (const Record& each : counts.getList("mails"))
        {
            if (each.getInt("type") == type)
            {
                return each.getInt("count");
            }
        }
        return -1;
    }

    /// `type`: 2 for the whole alliance.
    Message write(const std::string& name, int type = 1)
    {
        return ask(ProtocolCode::SendMail,
                   [&name, type](Record& letter) {
                       letter.set("type", type)
                           .set("name", name)
                           .set("title", "Cheese")
                           .set("content", "Do you like it?");
                   });
    }
};

} // namespace

TEST_F(MailsTest, hostsWriteToTheWholeAlliance)
{
    using practice::Member;
    practice::Lord& reader =
        server.world.lords.emplace(lord().id + 1000, lord()).first->second; // Of the same zone.
    reader.id = lord().id + 1000;
    EXPECT_EQ(write("all", 2).resultCode(), 1750004U) << "without an alliance";
    practice::Alliance& oakshield =
        *practice::findAlliance(server.world, practice::zoneOf(lord().id), practice::oakshieldId);
    practice::appoint(server.world, oakshield, reader, Member::ordinary);
    practice::appoint(server.world, oakshield, lord(), Member::viceHost);
    EXPECT_EQ(write("all", 2).resultCode(), 1750008U) << "for the host alone";

    practice::appoint(server.world, oakshield, lord(), Member::host);
    constexpr int mostInADay = 5;
    for (int letter = 0; letter < mostInADay; ++letter)
    {
        EXPECT_EQ(write("all", 2).resultCode(), 0U);
    }
    EXPECT_EQ(write("all", 2).resultCode(), 1750014U);
    const auto& received = reader.states.get<practice::Mails>().mails;
    EXPECT_EQ(std::ranges::count(received, "Cheese", &Mail::title), mostInADay);
}

TEST_F(MailsTest, areReadAndDeleted)
{
    const std::size_t all = list(Mail::received).size();
    EXPECT_EQ(unread(Mail::received), static_cast<int>(all));
    EXPECT_EQ(unread(Mail::report), 0) << "the game wants to hear of every list";
    const std::int64_t id = list(Mail::received)[0].getNumber("mailid");
    EXPECT_FALSE(ask(ProtocolCode::GetMailDetails, [id](Record& order) { order.set("id", id); })
                     .getRecord("mail")
                     .getText("content")
                     .empty());
    EXPECT_EQ(unread(Mail::received), static_cast<int>(all) - 1);
    ask(ProtocolCode::DeleteMail, [id](Record& order) { order.set("ids", std::vector{id}); });
    EXPECT_EQ(list(Mail::received).size(), all - 1);
    EXPECT_TRUE(ask(ProtocolCode::DeleteMail).isSuccess()) << "nobody marked anything";
}

TEST_F(MailsTest, neighboursAnswerAfterAWhile)
{
    const std::size_t before = list(Mail::received).size();
    const std::string name =
        server.world.findLord(practice::neighbourId(practice::zoneOf(lord().id), 3))->name;
    EXPECT_TRUE(write(name).isSuccess());
    EXPECT_EQ(list(Mail::sent).size(), 1U);
    EXPECT_EQ(list(Mail::received).size(), before);
    player.takeNews();
    server.skip(30);
    EXPECT_THAT(player.takeNews(), Contains(ProtocolCode::GetMailUnRead));
    const std::vector<Record> inbox = list(Mail::received);
    ASSERT_EQ(inbox.size(), before + 1);
    EXPECT_EQ(inbox[0].getText("name"), name);
    EXPECT_EQ(inbox[0].getText("title"), "Re: Cheese");
    EXPECT_EQ(write("Nobody").resultCode(), 1750000U);
    EXPECT_EQ(write(lord().name).resultCode(), 1750003U);
}

TEST_F(MailsTest, aGiftIsPaidWholeOrNotAtAll)
{
    const auto claim = [this](std::int64_t id)
    { return ask(ProtocolCode::GetSystemMailPrize, [id](Record& order) { order.set("mailid", id); }); };
    const auto remove = [this](std::int64_t id)
    { return ask(ProtocolCode::DeleteMail, [id](Record& order) { order.set("ids", std::vector{id}); }); };
    const auto heroes = lord().heroes;
    for (const std::function<Message(std::int64_t)>& take : {std::function(claim), std::function(remove)})
    {
        practice::deliver(
            server.world, lord(),
            practice::gift("Twins", "Take them",
                           {{GameDefine::AwardType_Hero, 0, 2}, {GameDefine::AwardType_Coin, 0, 50}}));
        const std::int64_t id = mails().back().id;
        const int coins = lord().coins;
        lord().heroes.resize(LordLimits::heroes - 1);
        EXPECT_EQ(take(id).resultCode(), 1430003U) << "there is one seat for two";
        EXPECT_EQ(lord().coins, coins);
        lord().heroes = heroes;
        EXPECT_TRUE(take(id).isSuccess());
        EXPECT_EQ(lord().coins, coins + 50);
        EXPECT_EQ(lord().heroes.size(), heroes.size() + 2);
        EXPECT_FALSE(claim(id).isSuccess()) << "it is gone";
    }
    lord().heroes.resize(LordLimits::heroes + 1); // Some are won without a question for seats.
    EXPECT_TRUE(remove(list(Mail::received)[0].getNumber("mailid")).isSuccess()) << "nobody comes with it";
}

TEST_F(MailsTest, anEndlessSubjectIsCut)
{
    constexpr int endless = 65000;
    constexpr std::size_t longest = 200;
    const std::string name =
        server.world.findLord(practice::neighbourId(practice::zoneOf(lord().id), 3))->name;
    for (int letter = 0; letter < 10; ++letter)
    {
        EXPECT_TRUE(ask(ProtocolCode::SendMail, [&name](Record& order)
                        { order.set("type", 1).set("name", name).set("title", std::string(endless, 'x')); })
                        .isSuccess());
    }
    const std::vector<Record> sent = list(Mail::sent);
    ASSERT_EQ(sent.size(), 10U);
    EXPECT_EQ(sent[0].getText("title").size(), longest);
}
