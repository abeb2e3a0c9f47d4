#include "ServerTest.h"
#include "conf/GameDefine.h"
#include "config/VipLevels.h"
#include "net/ProtocolCode.h"
#include "server/features/Prizes.h"
#include "server/payments/Payments.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{

constexpr int day = 24 * 3600;

struct EventsTest : ServerTest
{
    EventsTest() { player.enter(); }

    std::vector<int> running()
    {
        std::vector<int> ids;
        const Message reply = ask(ProtocolCode::ActInfo);
        for (const Record& event : reply.getList("actArr"))
        {
            EXPECT_LE(event.getNumber("iStartTime"), server.world.now);
            EXPECT_GT(event.getNumber("iEndTime"), server.world.now);
            ids.push_back(event.getInt("iActiveId"));
        }
        return ids;
    }

    practice::Mail lastMail()
    {
        player.takeNews(); // Skipped time passes with the server's next turn.
        return mails().back();
    }
};

} // namespace

TEST_F(EventsTest, aYoungWorldRewardsItsLords)
{
    EXPECT_THAT(running(), ElementsAre(1017, 1015, 1002, 1008));
    EXPECT_EQ(ask(ProtocolCode::getNewSeverInfo).getList("actArr").size(), 2U);
    lord().prestige = 7000; // Every neighbour has more.
    server.skip(7 * day);
    EXPECT_EQ(lastMail().title, "A good start");
    EXPECT_EQ(lastMail().prizes.at(0).count, 7100);
    server.skip(7 * day);
    EXPECT_EQ(lastMail().title, "A golden chest");
    EXPECT_THAT(running(), ElementsAre(1017, 1002, 1008));
    const std::int64_t last = lastMail().id;
    server.skip(14 * day);
    EXPECT_EQ(lastMail().id, last) << "once is enough";
}

TEST_F(EventsTest, topUpsBringMoreWhileTheirEventsRun)
{
    struct Case
    {
        const char* events;
        int qcash;
        bool bringsGift;
    };
    lord().paidCents = vipLevels.back().cents; // Or new levels would bring gifts, too.
    for (const Case& c : {Case{"", 550, false}, Case{"1002", 550, true}, Case{"1005,1017", 605, false}})
    {
        SCOPED_TRACE(c.events);
        player.call(std::string("/operator/events?ids=") + c.events);
        const int before = lord().premium;
        const std::int64_t mail = lastMail().id;
        practice::credit(server.world, lord(), qcashPacks.at(3));
        EXPECT_EQ(lord().premium, before + c.qcash);
        EXPECT_EQ(lastMail().id != mail, c.bringsGift);
    }
}

TEST_F(EventsTest, alliancePointsWinPrizesWhenTheDayTurns)
{
    player.call("/operator/alliance?lord=Wendel&name=Oakshield");
    const auto own = [this] { return ask(ProtocolCode::AlliancePoints).getInt("aPoint"); };
    const int before = own();
    practice::grant(server.world, lord(), {GameDefine::AwardType_AlliancePoint, 0, 5000});
    EXPECT_GE(own(), before + 5000);
    const Message today = ask(ProtocolCode::IndividualPoints);
    EXPECT_GE(today.getList("aranks").size(), 12U);
    EXPECT_EQ(today.getList("aranks").at(0).getText("name"), "Wendel");
    EXPECT_EQ(today.getInt("aPoint"), 5000);
    EXPECT_EQ(ask(ProtocolCode::AlliancePoints).getInt("aRank"), 1);

    const std::size_t letters = mails().size();
    server.skip(day);
    EXPECT_EQ(lastMail().title, "Alliance points");
    EXPECT_EQ(mails().size(), letters + 2) << "as a lord and as a member";
    const Message next = ask(ProtocolCode::IndividualPoints);
    EXPECT_EQ(next.getList("branks").at(0).getText("name"), "Wendel");
    EXPECT_EQ(next.getInt("aPoint"), 0);
}
