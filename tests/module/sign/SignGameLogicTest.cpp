#include "module/sign/SignGameLogic.h"

#include "../../net/LinkFixture.h"
#include "conf/GameDefine.h"
#include "conf/WebParamter.h"
#include "net/ProtocolCode.h"

using testing::ElementsAre;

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
                                 "plug_event_open_map_town"})
        {
            addListener(type, this, &SignGameLogicTest::onEvent);
        }
        SignGameLogic::ins().listen();
        WebParamter::ins().setWebParamter({{"userid", 12003},
                                           {"zoneid", 3},
                                           {"hashkey", "signature"},
                                           {"ip", "127.0.0.1"},
                                           {"port", server.port()}});
        SignGameLogic::ins().requestSignIn();
        ASSERT_TRUE(server.accept());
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
    EXPECT_THAT(events,
                ElementsAre("logic_event_connect", "plug_event_open_home", "plug_event_open_map_town"));
}

TEST_F(SignGameLogicTest, aNewLordIsIntroducedFirst)
{
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
    server.send(Message::refuse(ProtocolCode::UserLogin, 1004));
    ASSERT_TRUE(turnUntil([this] { return !events.empty(); }));
    EXPECT_THAT(events, ElementsAre("plug_event_tov_introduction"));

    SignGameLogic::ins().requestSignIn(); // The town has been founded: the same connection will do.
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
}
