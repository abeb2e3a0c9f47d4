/*
 * Drives the game's connection against the fake server and checks what becomes of replies,
 * refusals, losses and delays. Replies travel from the socket through ProcotolManager to the
 * listeners, whose notes gather in `heard`, while ShownView keeps what the player would see. Most
 * tests use deliver(), which returns once a closing marker has come through, and isSilent(), which
 * sends a request of its own and expects it to be the next to arrive. Time is moved on with
 * MainLoop::skip(), in milliseconds.
 */
#include "LinkFixture.h"
#include "conf/LogicList.h"
#include "engine/display/Stage.h"
#include "engine/platform/Log.h"
#include "model/lang/UITextConf.h"
#include "net/ProtocolErrorHandle.h"
#include "net/protocol/FrameWriter.h"

#include <cstdio>
#include <fstream>
#include <stdexcept>
#include <string>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

/// Notes which events arrive, with their result codes.
class ProcotolManagerTest : public LinkFixture
{
public:
    void SetUp() override
    {
        // The event 1753 has to stay in this list, as deliver() waits for it.
        for (const char* type :
             {"server_event_1001", "server_event_1045", "server_event_1400", "server_event_1408",
              "server_event_1413", "server_event_1753", "server_event_1063"})
        {
            addListener(type, this, &ProcotolManagerTest::onReply);
        }
        ProtocolErrorHandle::ins().listen();
        LinkFixture::SetUp();
    }

    void onBrokenHandler() { throw std::runtime_error("a mistake of ours"); }

    void onReply(const engine::Event& event)
    {
        const auto& reply = *event.get<Message>();
        // "server_event_" has 13 characters, so "server_event_1408" is noted as "1408", or as
        // "1408 failed" when the reply is no success.
        heard.push_back(std::string(event.type.substr(13)) + (reply.isSuccess() ? "" : " failed"));
    }

    /// Sends the replies, then one more that tells when all of them have arrived.
    void deliver(const std::vector<Message>& replies)
    {
        // A marker left from an earlier delivery would end the wait too early.
        heard.clear();
        for (const Message& reply : replies)
        {
            server.send(reply);
        }
        server.send(Message::reply(ProtocolCode::GetMailList));
        // Replies arrive in the order they were sent, so once the marker is last in `heard`, the
        // others have been dealt with. A failure here leaves only this helper, and the calling
        // test goes on.
        ASSERT_TRUE(turnUntil([this] { return !heard.empty() && heard.back() == "1753"; }));
        heard.pop_back();
    }

    std::vector<std::string> heard;
};

} // namespace

TEST_F(ProcotolManagerTest, repliesBecomeEvents)
{
    struct Case
    {
        int code;
        std::vector<std::string> events;
    };
    // One reply may raise two events, as 1413 does, or the event of another code, as 1418 does
    // with 1408. 1063 raises none although a listener waits for it.
    for (const Case& c : {Case{1001, {"1001"}}, Case{1413, {"1400", "1413"}}, Case{1417, {"1400"}},
                          Case{1407, {"1400"}}, Case{1418, {"1408"}}, Case{1063, {}}, Case{1781, {}}})
    {
        SCOPED_TRACE(c.code);
        deliver({Message::reply(c.code)});
        EXPECT_EQ(heard, c.events);
    }
}

TEST_F(ProcotolManagerTest, aServerThatForgotUsIsAskedToLogUsInAgain)
{
    // Both refusals say that the server doesn't know the player. They still reach the listeners as
    // failures, besides causing the login.
    deliver({Message::refuse(ProtocolCode::BuyItem, 1001001),
             Message::refuse(ProtocolCode::DegradeBuilding, 1001001)});
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
    EXPECT_TRUE(isSilent()); // One login is enough.
    EXPECT_THAT(heard, ElementsAre("1408 failed", "1045 failed"));
}

TEST_F(ProcotolManagerTest, noFeatureTakesARefusalForAnAnswer)
{
    // Brings in the game's own features, so that their handlers meet the refusals too.
    LogicList::ins().init();
    std::vector<Message> refusals;
    for (const auto& [code, message] : Schema::ins().messages())
    {
        // A refused login is left out because it shows the player a message, which would spoil the
        // check below.
        if (code != ProtocolCode::UserLogin)
        {
            refusals.push_back(Message::refuse(code, 1001001));
        }
    }
    deliver(refusals);
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
    EXPECT_TRUE(isSilent());
    EXPECT_EQ(ShownView::message, "");
    EXPECT_EQ(engine::log::errorCount(), 0);
}

TEST_F(ProcotolManagerTest, refusalsAreToldToThePlayer)
{
    struct Case
    {
        const char* name;
        int code;
        std::uint32_t reason;
        std::vector<std::string> events;
        const char* message;
    };
    // The reason decides together with the code: 1001001 shows a message when the login itself is
    // refused, but leads to a new login for other requests. A reason without a sentence is shown
    // as its number, as in the last row.
    for (const Case& c : {Case{"no lord yet", 1001, 1004, {"1001 failed"}, ""},
                          Case{"login refused", 1001, 1001001, {}, "You are disconnected. Please reconnect."},
                          Case{"system busy", 1408, 1014, {}, "The system is busy. Please try again later."},
                          Case{"city is gone", 1003, 1003000, {}, ""},
                          Case{"downgrade refused", 1045, 1001006, {}, "1001006"}})
    {
        SCOPED_TRACE(c.name);
        // The view's texts are static, so the message of the previous row would still stand here.
        ShownView::message.clear();
        deliver({Message::refuse(c.code, c.reason)});
        EXPECT_EQ(heard, c.events);
        EXPECT_EQ(ShownView::message, c.message);
        EXPECT_TRUE(isSilent());
    }
}

TEST_F(ProcotolManagerTest, onlyAnAnswerLiftsTheWaitingOverlay)
{
    LinkView::ins().showWaiting(""); // Pictures are being loaded.
    deliver({Message::reply(ProtocolCode::Marquee)});
    EXPECT_EQ(ShownView::tip, "waiting");

    MessageSender::ins().GetUserItems();
    // The answer to the game's own request ends the waiting, even though the overlay was first
    // shown for something else. The push above left it alone.
    deliver({Message::reply(ProtocolCode::GetUserItems)});
    EXPECT_EQ(ShownView::tip, "");
}

TEST_F(ProcotolManagerTest, theSystemLooksAfterASilentConnection)
{
    // The kernel lists for each connection which of its timers runs, and until when in hundredths of a
    // second.
    constexpr unsigned keepAlive = 2;
    // This makes 30 seconds, the longest that a silent connection may go without a probe.
    constexpr unsigned mostHundredths = 3000;
    const auto isLookedAfter = [this]
    {
        std::ifstream connections("/proc/net/tcp");
        for (std::string line; std::getline(connections, line);)
        {
            unsigned port = 0;
            unsigned timer = 0;
            unsigned due = 0;
            // The port read is the remote one, which picks the game's end of the connection; the
            // server's end has that port as its local one. The heading line doesn't yield three
            // numbers and is passed over.
            const int read = std::sscanf(line.c_str(), "%*s %*[^:]:%*x %*[^:]:%x %*x %*[^:]:%*x %x:%x", &port,
                                         &timer, &due);
            if (read == 3 && port == server.port() && timer == keepAlive && due <= mostHundredths)
            {
                return true;
            }
        }
        return false;
    };
    // Asked again on later turns, since another timer may run while sent bytes are still
    // unconfirmed.
    EXPECT_TRUE(turnUntil(isLookedAfter));
}

TEST_F(ProcotolManagerTest, aMistakeInOneHandlerLeavesTheNextReplyAlone)
{
    // The throwing handler stands beside onReply, so 1400 is still noted, and the exception must
    // not keep 1408 from being handled.
    addListener("server_event_1400", this, &ProcotolManagerTest::onBrokenHandler);
    deliver({Message::reply(ProtocolCode::GeneralItemUse), Message::reply(ProtocolCode::BuyItem)});
    EXPECT_THAT(heard, ElementsAre("1400", "1408"));
}

TEST_F(ProcotolManagerTest, aLostConnectionIsReplacedUnnoticed)
{
    MessageSender::ins().GetUserItems();
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetUserItems);
    EXPECT_EQ(ShownView::tip, "waiting");

    loseConnection(); // The reply will never come.
    // The overlay has to go although its answer is lost with the old connection, or the player
    // would be stuck behind it.
    ASSERT_TRUE(turnUntil([] { return ShownView::tip.empty(); }));
    deliver({Message::reply(ProtocolCode::GeneralItemUse)});
    EXPECT_EQ(ShownView::tip, "");
    // "server_event_connected" is not sent again for a replacement.
    EXPECT_EQ(connections, 1);
    EXPECT_TRUE(isSilent());
}

TEST_F(ProcotolManagerTest, whoeverLosesTheAnswerToAnOrderIsWarned)
{
    UITextConf::ins().addLang("0100041", "Look before you repeat it.");
    // The login comes first because a logged-in game opens a new connection with
    // GetCurrentCityInfo, which the steps below rely on.
    MessageSender::ins().TovLogin();
    server.request();
    deliver({Message::reply(ProtocolCode::UserLogin)});
    const auto loseAnswerTo = [this](int code)
    {
        // The warning is static as well, and the one from the previous order would pass for a new
        // one.
        ShownView::warning.clear();
        ask(code);
        // The server takes the request but never answers it, so the game can't know whether it was
        // carried out.
        EXPECT_EQ(server.request().head.id, code);
        loseConnection();
        EXPECT_EQ(server.request().head.id, ProtocolCode::GetCurrentCityInfo);
        deliver({Message::reply(ProtocolCode::UserLogin)});
        return ShownView::warning;
    };
    for (const int order : {ProtocolCode::BuyItem, ProtocolCode::ReneameHero, ProtocolCode::CreatArmy})
    {
        EXPECT_EQ(loseAnswerTo(order), "Look before you repeat it.") << order;
    }
    // Losing the answer to one of these brings no warning, although SendMail and TowerAttack are
    // more than queries.
    for (const int other : {ProtocolCode::GetUserItems, ProtocolCode::SendMail, ProtocolCode::TowerAttack})
    {
        EXPECT_EQ(loseAnswerTo(other), "") << other;
    }
}

TEST_F(ProcotolManagerTest, whoeverOrdersSomethingBeforeTheNextLoginIsToldThatItFailed)
{
    UITextConf::ins().addLang("0100035", "No connection");
    deliver({Message::reply(ProtocolCode::UserLogin)});
    loseConnection();
    // The order goes out while the server has not yet said whether it still knows the player.
    ask(ProtocolCode::BuyItem);
    // Refusing the game's own question tells the player nothing. Only the refusal of the order
    // does.
    deliver({Message::refuse(ProtocolCode::GetCurrentCityInfo, 1001001)});
    EXPECT_EQ(ShownView::message, "");
    deliver({Message::refuse(ProtocolCode::BuyItem, 1001001)});
    EXPECT_EQ(ShownView::message, "No connection");

    server.shutDown();
    ASSERT_TRUE(turnUntil([] { return ShownView::tip.ends_with("IOERROR"); }));
    // The text from the first half would otherwise satisfy the last check.
    ShownView::message.clear();
    ask(ProtocolCode::GetUserItems); // As screens do by themselves.
    EXPECT_EQ(ShownView::message, "");
    // Without a connection the failure shows at once, with no turn of the main loop in between.
    ask(ProtocolCode::BuyItem);
    EXPECT_EQ(ShownView::message, "No connection");
}

TEST_F(ProcotolManagerTest, aLoginThatWasLostIsSentAgain)
{
    MessageSender::ins().TovLogin();
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
    // The login had no answer yet, so it is itself repeated, where a logged-in game would send
    // GetCurrentCityInfo.
    loseConnection();
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
}

TEST_F(ProcotolManagerTest, aNewConnectionIsRefusedBeforeThePlayerOrdersAnything)
{
    MessageSender::ins().TovLogin();
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
    deliver({Message::reply(ProtocolCode::UserLogin)});

    loseConnection();
    // The game asks this unprompted, so that a server that has forgotten the player is found out,
    // and the login renewed, before an order can fail.
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetCurrentCityInfo);
    server.send(Message::refuse(ProtocolCode::GetCurrentCityInfo, 1001001));
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
    deliver({Message::reply(ProtocolCode::UserLogin)});
    EXPECT_TRUE(isSilent());
}

TEST_F(ProcotolManagerTest, whoeverWasSentAwayDoesNotComeBackByThemselves)
{
    MessageSender::ins().TovLogin();
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
    // The refusal comes after a successful login and takes it back, so the next connection starts
    // with neither GetCurrentCityInfo nor a login.
    deliver({Message::reply(ProtocolCode::UserLogin),
             Message::refuse(ProtocolCode::UserLogin, 1001004)}); // The connection was lost meanwhile.
    loseConnection();
    // The server can accept before the game has noticed that it is connected.
    ASSERT_TRUE(turnUntil([] { return StringSocket::ins().isConnected(); }));
    EXPECT_TRUE(isSilent());
}

TEST_F(ProcotolManagerTest, aServerThatHangsUpAtOnceIsLeftAloneForAWhile)
{
    // No time is skipped before either loss. The first is made good at once, but the second, right
    // after it, starts a pause.
    server.drop();
    ASSERT_TRUE(server.accept());
    ASSERT_TRUE(turnUntil([] { return ShownView::tip.empty(); }));
    server.drop();
    ASSERT_TRUE(turnUntil([] { return !ShownView::tip.empty(); }));
    EXPECT_EQ(ShownView::tip, "The game is connecting to the server");
    // The next attempt comes after three seconds and adds a dot to the tip.
    engine::MainLoop::ins().skip(3000);
    EXPECT_EQ(ShownView::tip, "The game is connecting to the server .");
    ASSERT_TRUE(server.accept());
}

TEST_F(ProcotolManagerTest, aServerThatNeverPausesLeavesTimeForTheGame)
{
    constexpr std::size_t count = 500;
    std::vector<std::uint8_t> frame;
    writeFrame(Message::reply(ProtocolCode::GeneralItemUse), frame);
    std::vector<std::uint8_t> flood;
    for (std::size_t reply = 0; reply < count; ++reply)
    {
        flood.insert(flood.end(), frame.begin(), frame.end());
    }
    // All 500 replies go out in one piece, so many of them can be waiting at the same time.
    server.send(flood);
    ASSERT_TRUE(turnUntil([this] { return !heard.empty(); }));
    // Fewer than 50 have been handled when control comes back, so a flood is worked off over
    // several turns.
    EXPECT_LT(heard.size(), 50U);
    EXPECT_TRUE(turnUntil([&] { return heard.size() == count; }));
}

TEST_F(ProcotolManagerTest, newsWaitForATapThatIsUnderWay)
{
    const auto stage = engine::make<engine::Stage>(576.0F, 960.0F);
    const auto touch = [&](int finger, engine::TouchPhase phase) { stage->touch(finger, phase, {}); };
    // The stage is captured by value because the socket may keep the condition beyond this scope.
    StringSocket::ins().waitWhile([stage] { return stage->isTapUnderWay(); });
    // The clock stands still from here on, and only skip() moves it, so that 499 and 500
    // milliseconds can be told apart.
    engine::MainLoop::ins().setSpeed(0);
    struct Case
    {
        const char* name;
        std::function<void()> end;
    };
    for (const Case& c : {Case{"lifted", [&] { touch(1, engine::TouchPhase::ended); }},
                          Case{"held for long", [] { engine::MainLoop::ins().skip(1); }}})
    {
        SCOPED_TRACE(c.name);
        heard.clear();
        touch(1, engine::TouchPhase::began);
        server.send(Message::reply(ProtocolCode::GeneralItemUse));
        engine::MainLoop::ins().skip(499);
        // A second finger, put down and lifted again, neither ends the tap of the first nor lets
        // the news through.
        touch(2, engine::TouchPhase::began);
        EXPECT_FALSE(engine::MainLoop::ins().turnUntil([this] { return !heard.empty(); }, 50));
        touch(2, engine::TouchPhase::ended);
        // Either the first finger is lifted, or one more millisecond makes 499 + 1 = 500, from
        // which on the touch no longer counts as a tap.
        c.end();
        EXPECT_TRUE(turnUntil([this] { return !heard.empty(); }));
        // In the second case the finger is still down and would reach into whatever follows.
        touch(1, engine::TouchPhase::ended);
    }
}

TEST_F(ProcotolManagerTest, aServerThatNeverReadsLosesTheConnection)
{
    const std::string letter(60000, 'x');
    // The letters come to 60 million bytes at most. The loop ends earlier, once the game gives up
    // on a server that takes none of them.
    for (int letters = 0; letters < 1000 && StringSocket::ins().isConnected(); ++letters)
    {
        MessageSender::ins().GetChCityName(1, letter);
        engine::MainLoop::ins().turn();
    }
    EXPECT_THAT(ShownView::tip, testing::HasSubstr("IOERROR"));
    engine::MainLoop::ins().skip(3000);
    ASSERT_TRUE(server.accept());
    // The letters left over are not sent on the new connection, where they would arrive before the
    // request of isSilent().
    EXPECT_TRUE(isSilent());
}

TEST_F(ProcotolManagerTest, aServerThatKeepsThePlayerWaitingIsLeft)
{
    deliver({Message::reply(ProtocolCode::UserLogin)});
    MessageSender::ins().GetUserItems();
    LinkView::ins().hideWaiting(); // Pictures have been loaded, and the player goes on.
    // A whole minute without an answer is no reason to leave while no overlay holds the player up.
    engine::MainLoop::ins().skip(60'000);
    EXPECT_TRUE(StringSocket::ins().isConnected());

    // Four rounds of seven seconds make 28. Neither the pushes nor the answers to the newer
    // request restart the wait for GetUserItems.
    for (int seconds = 0; seconds < 28; seconds += 7)
    {
        deliver({Message::reply(ProtocolCode::Marquee)}); // It has much to say, but no answer.
        MessageSender::ins().GetUserRcash();
        deliver({Message::reply(ProtocolCode::GetUserRcash)});
        engine::MainLoop::ins().skip(7000);
    }
    EXPECT_TRUE(StringSocket::ins().isConnected());
    // With these three seconds the wait reaches 31, and the game has left and connects anew.
    engine::MainLoop::ins().skip(3000);
    ASSERT_TRUE(server.accept());
    server.request();
    EXPECT_EQ(ShownView::tip, "waiting") << "for the login";
}

TEST_F(ProcotolManagerTest, aServerThatLetsNobodyInIsGivenUp)
{
    UITextConf::ins().addLang("0100035", "No connection");
    server.shutDown();
    ASSERT_TRUE(turnUntil([] { return ShownView::tip.ends_with("IOERROR"); }));
    EXPECT_EQ(ShownView::message, "");
    // No login was answered in this test, so the attempts come to an end.
    engine::MainLoop::ins().skip(3000); // The third attempt.
    ASSERT_TRUE(turnUntil([] { return ShownView::message == "No connection"; }));
    // The empty tip shows that no further attempt is under way.
    engine::MainLoop::ins().skip(10'000);
    EXPECT_EQ(ShownView::tip, "");
}

TEST_F(ProcotolManagerTest, failedAttemptsGoOnInTheGameAndTellSo)
{
    const std::string tip = "The game is connecting to the server";
    // This answered login is what makes the game go on trying, unlike in the test before.
    deliver({Message::reply(ProtocolCode::UserLogin)});
    server.shutDown();
    // The dots run through four states, so the fifth attempt looks like the first.
    for (const char* dots : {" .", " . .", " . . .", "", " ."})
    {
        ASSERT_TRUE(turnUntil([&] { return ShownView::tip == tip + dots + "\nIOERROR"; })) << dots;
        engine::MainLoop::ins().skip(3000);
        // The error disappears as soon as the next attempt begins.
        EXPECT_THAT(ShownView::tip, testing::Not(testing::HasSubstr("IOERROR")));
    }
}

TEST_F(ProcotolManagerTest, leavingTheGameEndsTheConnectionForGood)
{
    sendEvent("plug_event_exit_game");
    EXPECT_FALSE(StringSocket::ins().isConnected());
    // Long enough for several attempts, had the game still been trying to return.
    engine::MainLoop::ins().skip(10000);

    ProcotolManager::ins().connect("127.0.0.1", server.port());
    ASSERT_TRUE(server.accept());
    // A connection asked for anew is announced again, unlike a replacement for a lost one.
    ASSERT_TRUE(turnUntil([this] { return connections == 2; }));
}

TEST_F(ProcotolManagerTest, framesArriveHoweverTheyAreCut)
{
    // The length counts its own two bytes, so 1 is impossible, and 4 leaves two bytes where a head
    // needs 16. Both must be passed over without losing the frame behind them.
    std::vector<std::uint8_t> bytes{0, 1, 0, 4, 1, 2}; // A length that can't be and a frame without a head.
    std::vector<std::uint8_t> frame;
    writeFrame(Message::reply(ProtocolCode::GeneralItemUse), frame);
    bytes.insert(bytes.end(), frame.begin(), frame.end());
    for (const std::uint8_t byte : bytes)
    {
        server.send(std::span(&byte, 1));
        // A turn after each byte lets the game read it alone.
        engine::MainLoop::ins().turn();
    }
    ASSERT_TRUE(turnUntil([this] { return !heard.empty(); }));
    EXPECT_THAT(heard, ElementsAre("1400"));
}
