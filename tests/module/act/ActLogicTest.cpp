/*
 * Feeds replies and refusals for several kinds of events to their logic singletons and counts the
 * notifications that follow. The four notifications share one counter, so a test sees that
 * something was announced, not which one it was.
 */
#include "module/act/ActLogic.h"

#include "conf/LogicEventType.h"
#include "module/act/AlliancePointLogic.h"
#include "module/act/NewSeverLogic.h"
#include "module/act/SurpriseTopupOfferLogic.h"
#include "net/LinkFixture.h"

namespace
{

/// Counts the screens that would open.
class ActLogicTest : public LinkFixture
{
protected:
    void SetUp() override
    {
        LinkFixture::SetUp();
        // The logics have to listen before the first reply is sent, or it would pass them by.
        ActLogic::ins().listen();
        AlliancePointLogic::ins().listen();
        NewSeverLogic::ins().listen();
        SurpriseTopupOfferLogic::ins().listen();
        for (const std::string_view news :
             {LogicEventType::ACT_LIST, LogicEventType::ACT_ALLIANCEPOINT_INFO,
              LogicEventType::ACT_NEWSEVER_INFO, LogicEventType::ACT_SURPRISETOPUPOFFER_INFO})
        {
            addListener(news, this, &ActLogicTest::onScreen);
        }
    }

    void onScreen() { ++screens; }

    /// The server names that many events.
    void list(std::size_t count)
    {
        Message reply = Message::reply(ProtocolCode::ActInfo);
        const Record event = Record::defaults("actInfo");
        reply.body.set("actArr", std::vector(count, event));
        // Taken before sending, so that the wait ends with a notification caused by this reply and
        // not by an earlier one.
        const int before = screens;
        server.send(reply);
        ASSERT_TRUE(turnUntil([&] { return screens > before; }));
    }

    int screens = 0;
};

} // namespace

TEST_F(ActLogicTest, shortListsAreFilledUp)
{
    // Fewer than three events are filled up to three rows: 1 and 2 both give 3, while 4 stays 4.
    for (const auto& [events, rows] : {std::pair{1, 3}, {2, 3}, {3, 3}, {4, 4}})
    {
        list(events);
        EXPECT_EQ(ActLogic::ins().actArr.size(), static_cast<std::size_t>(rows));
    }
}

TEST_F(ActLogicTest, aRefusalOpensNothing)
{
    constexpr std::uint32_t notLoggedIn = 1001001;
    for (const int code : {ProtocolCode::ActInfo, ProtocolCode::getNewSeverInfo, ProtocolCode::AlliancePoints,
                           ProtocolCode::IndividualPoints, ProtocolCode::getSurpriseTopupOffer})
    {
        server.send(Message::refuse(code, notLoggedIn));
    }
    // The list is sent behind the refusals on the same connection. Once it has been announced they
    // have been handled too, and a count of 1 means that none of them was.
    list(1);
    EXPECT_EQ(screens, 1) << "only the list that came";
}
