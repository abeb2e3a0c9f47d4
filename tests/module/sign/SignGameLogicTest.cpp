/*
 * Plays the game server for SignGameLogic and checks what follows the answer to UserLogin. Success
 * leads to two requests for user data and opens home and town; refusal 1004 means that the lord
 * has no town yet and starts the introduction. After a lost connection the link first asks for the
 * current city, and when that is refused the login is sent again. What the second answer may do
 * depends on how far the player had come: a story or screen that is already open is left alone.
 */
#include "module/sign/SignGameLogic.h"

#include "conf/GameDefine.h"
#include "conf/WebParamter.h"
#include "net/LinkFixture.h"
#include "net/ProtocolErrorHandle.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

/// A player whose sign-in is done and who is about to enter the game.
class SignGameLogicTest : public LinkFixture
{
protected:
    void SetUp() override
    {
        LinkView::use(std::make_unique<ShownView>());
        for (const char* type : {"plug_event_tov_introduction", "logic_event_connect", "plug_event_open_home",
                                 "plug_event_open_map_town", "plug_event_exit_game"})
        {
            addListener(type, this, &SignGameLogicTest::onEvent);
        }
        SignGameLogic::ins().listen();
        // The result is dropped: the call is there so that the handler exists before the first
        // reply arrives.
        ProtocolErrorHandle::ins();
        // signIn() connects with these values, so the port of the test server has to be set before
        // it.
        WebParamter::ins().setWebParamter({{"userid", 12003},
                                           {"zoneid", 3},
                                           {"hashkey", "signature"},
                                           {"ip", "127.0.0.1"},
                                           {"port", server.port()}});
        SignGameLogic::ins().signIn();
        ASSERT_TRUE(server.accept());
    }

    void answerLogin(const Message& reply)
    {
        EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
        // Cleared between request and reply, so that events holds just what this reply brings
        // about.
        events.clear();
        server.send(reply);
    }

public:
    void onEvent(const engine::Event& event) { events.emplace_back(event.type); }

protected:
    std::vector<std::string> events;
};

} // namespace

TEST_F(SignGameLogicTest, aKnownLordEntersTheGame)
{
    const Message login = server.request();
    EXPECT_EQ(login.head.id, ProtocolCode::UserLogin);
    EXPECT_EQ(login.getRecord("user").getNumber("id"), 12003);
    EXPECT_EQ(login.getRecord("siginfo").getText("sig"), "signature");
    EXPECT_EQ(GameDefine::ZoneID, 3);

    server.send(Message::reply(ProtocolCode::UserLogin));
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetUserInfo);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetUserDetailsInfo);
    // The connect event follows the granted login and comes before the screens open.
    EXPECT_THAT(events,
                ElementsAre("logic_event_connect", "plug_event_open_home", "plug_event_open_map_town"));
}

TEST_F(SignGameLogicTest, aNewLordIsIntroducedFirst)
{
    answerLogin(Message::refuse(ProtocolCode::UserLogin, 1004));
    ASSERT_TRUE(turnUntil([this] { return !events.empty(); }));
    EXPECT_THAT(events, ElementsAre("plug_event_tov_introduction"));

    loseConnection(); // While they choose their portrait.
    // The new connection asks for the city first; its refusal is what makes the logic send the
    // login again.
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetCurrentCityInfo);
    server.send(Message::refuse(ProtocolCode::GetCurrentCityInfo, 1001001));
    answerLogin(Message::refuse(ProtocolCode::UserLogin, 1004));
    // The second 1004 changes nothing, since the introduction is already open: no request goes out
    // and no event is sent.
    EXPECT_TRUE(isSilent());
    EXPECT_THAT(events, IsEmpty());

    SignGameLogic::ins().requestSignIn(); // The town has been founded: the same connection will do.
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
}

TEST_F(SignGameLogicTest, aLostConnectionLeavesTheStoryAlone)
{
    answerLogin(Message::refuse(ProtocolCode::UserLogin, 1004));
    ASSERT_TRUE(turnUntil([this] { return !events.empty(); }));
    // Marks the story as begun; from here on a granted login must not open the game by itself.
    sendEvent("plug_event_begin_cg");

    loseConnection();
    server.request();
    server.send(Message::refuse(ProtocolCode::GetCurrentCityInfo, 1001001));
    // Granted this time, unlike the first login, and still nothing follows while the story runs.
    answerLogin(Message::reply(ProtocolCode::UserLogin));
    EXPECT_TRUE(isSilent());
    EXPECT_THAT(events, IsEmpty());

    SignGameLogic::ins().requestSignIn(); // The story has ended.
    answerLogin(Message::reply(ProtocolCode::UserLogin));
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetUserInfo);
}

TEST_F(SignGameLogicTest, aLostConnectionLeavesTheScreensAlone)
{
    answerLogin(Message::reply(ProtocolCode::UserLogin));
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetUserInfo);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetUserDetailsInfo);

    loseConnection();
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetCurrentCityInfo);
    server.send(Message::refuse(ProtocolCode::GetCurrentCityInfo, 1001001));
    answerLogin(Message::reply(ProtocolCode::UserLogin));
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetUserInfo);
    // The data is fetched again, but home and town aren't opened a second time. The list was
    // cleared before the second reply, so this connect event is the new one.
    EXPECT_THAT(events, ElementsAre("logic_event_connect"));
}

TEST_F(SignGameLogicTest, whoeverHasNoTownAnyMoreSignsInAgain)
{
    answerLogin(Message::reply(ProtocolCode::UserLogin));
    // Takes GetUserInfo and GetUserDetailsInfo out of the way, so that the next request read is
    // the one after the loss.
    server.request();
    server.request();
    loseConnection();
    server.request();
    server.send(Message::refuse(ProtocolCode::GetCurrentCityInfo, 1001001));
    answerLogin(Message::refuse(ProtocolCode::UserLogin, 1004));
    ASSERT_TRUE(turnUntil([this] { return !events.empty(); }));
    // The same code 1004 that introduces a new lord sends somebody who was already playing out of
    // the game.
    EXPECT_THAT(events, ElementsAre("plug_event_exit_game"));
}

TEST_F(SignGameLogicTest, aRefusedSignInIsFollowedByANewOne)
{
    answerLogin(Message::refuse(ProtocolCode::UserLogin, 1001004));
    // A refusal other than 1004 closes the connection and shows a message box, not a passing tip.
    ASSERT_TRUE(turnUntil([] { return !StringSocket::ins().isConnected(); }));
    EXPECT_EQ(ShownView::tip, "");
    EXPECT_EQ(ShownView::message, "System is under maintenance right now. Please try again later.");

    // Only the id is replaced. The address from SetUp must stay, or the server would have no
    // connection to accept below.
    WebParamter::ins().setWebParamter({{"userid", 15003}});
    SignGameLogic::ins().signIn();
    ASSERT_TRUE(server.accept());
    EXPECT_EQ(server.request().getRecord("user").getNumber("id"), 15003);
}
