#include "module/optioin/OptionLogic.h"

#include "HttpService.h"
#include "StageTest.h"
#include "conf/BootConf.h"
#include "conf/LogicEventType.h"
#include "conf/WebParamter.h"
#include "model/lang/UITextConf.h"
#include "module/msgBox/MsgBox.h"
#include "module/optioin/CookieLogic.h"
#include "module/sign/SignPlug.h"
#include "module/sign/SignService.h"
#include "server/PracticeServer.h"

#include <nlohmann/json.hpp>

#include <atomic>

namespace
{

/// A guest who wants to keep the town.
class OptionLogicTest : public StageTest
{
protected:
    OptionLogicTest()
    {
        addPicture("comp_button_blue_167_69_up", 167, 69);
        BootConf::SIGN_SERVER = server.signInAddress();
        UITextConf::ins().addLang("0156014", "no connection");
        UITextConf::ins().addLang("0156016", "wrong captcha");
        UITextConf::ins().addLang("0156020", "linked already");
        UITextConf::ins().addLang("0100032", "unreadable");
        Notifier::ins().addListener(LogicEventType::WEB_CAPTCHA, &listener, &Listener::hear);
        Notifier::ins().addListener(LogicEventType::WEB_FULL_MEMBER, &listener, &Listener::hear);
    }

    bool turnUntil(const std::function<bool()>& condition)
    {
        return engine::MainLoop::ins().turnUntil(
            [&]
            {
                server.turn();
                return condition();
            });
    }

    std::string nextEvent()
    {
        std::string heard;
        EXPECT_TRUE(turnUntil([&] { return !(heard = listener.take()).empty(); }));
        return heard;
    }

    std::string nextMessage()
    {
        EXPECT_TRUE(turnUntil([] { return MsgBox::ins().isOnStage(); }));
        const std::string text = find<TextField>("box_message").text();
        pass(0.2);
        tap(find("button_msg_ok"));
        pass(0.3);
        return text;
    }

    practice::PracticeServer server;
};

} // namespace

TEST_F(OptionLogicTest, aGuestLinksTheTownToAnAccount)
{
    std::string guest;
    SignService::demo(listener,
                      {[&](const nlohmann::json& answer) { guest = answer.at("accountName"); }, {}});
    ASSERT_TRUE(turnUntil([&] { return !guest.empty(); }));
    CookieLogic::ins().setGuest(guest);
    SignPlug::ins().isSysID = 1;

    OptionLogic& options = OptionLogic::ins();
    EXPECT_TRUE(options.reqCaptcha());
    EXPECT_FALSE(options.reqCaptcha()) << "the first picture is still on its way";
    EXPECT_EQ(nextEvent(), "logic_event_web_captcha ");

    options.reqFullMember("konrad77", "secret77", "0", "konrad@example.org");
    EXPECT_EQ(nextMessage(), "wrong captcha");
    options.reqFullMember("konrad77", "secret77", server.signIn.captchaDigits(), "konrad@example.org");
    EXPECT_EQ(nextEvent(), "logic_event_web_full_member ");
    EXPECT_EQ(CookieLogic::ins().userName(), "konrad77");
    EXPECT_EQ(CookieLogic::ins().password(), "secret77");
    EXPECT_EQ(SignPlug::ins().isSysID, 0);
}

TEST_F(OptionLogicTest, aLostAnswerLeavesNobodyOutsideTheirTown)
{
    struct Case
    {
        const char* name;
        std::string linking; ///< Empty when the answer is lost.
        std::string login;
        std::string outcome;
    };
    const std::string linked = "logic_event_web_full_member ";
    const std::string ours = R"({"ret": 0, "userId": 4294968})"; // Times 1000 it has more than 32 bits.
    WebParamter::ins().setWebParamter({{"USERID", 707}, {"ZONEID", 3}});
    for (const Case& c :
         {Case{"lost", "", ours, linked}, Case{"lost at an earlier try", R"({"ret": 5})", ours, linked},
          Case{"linked elsewhere", R"({"ret": 5})", R"({"ret": 0, "userId": 13})", "linked already"},
          Case{"never arrived", "", R"({"ret": 1})", "no connection"}})
    {
        SCOPED_TRACE(c.name);
        HttpService service;
        std::atomic<int> calls = 0;
        service.Get("/index/formal",
                    [&](const httplib::Request&, httplib::Response& response)
                    {
                        ++calls;
                        response.status = c.linking.empty() ? 503 : 200;
                        response.set_content(c.linking, "text/plain");
                    });
        service.answer("/index/login", c.login);
        BootConf::SIGN_SERVER = service.address();
        CookieLogic::ins().setGuest("guest77");
        for (int tap = 0; tap < 2; ++tap)
        {
            OptionLogic::ins().reqFullMember("konrad77", "secret77", "1234", "");
        }
        const bool isLinked = c.outcome == linked;
        EXPECT_EQ(isLinked ? nextEvent() : nextMessage(), c.outcome);
        EXPECT_EQ(CookieLogic::ins().userName(), isLinked ? "konrad77" : "guest77");
        EXPECT_EQ(calls, 1);
    }
}

TEST_F(OptionLogicTest, aLateAnswerLeavesTheNextPlayerAlone)
{
    HttpService service;
    std::atomic<int> calls = 0;
    service.Get("/index/formal",
                [&](const httplib::Request&, httplib::Response& response)
                {
                    const bool isLinked = ++calls == 1; // The next player's own wish is refused.
                    response.set_content(isLinked ? R"({"ret": 0})" : R"({"ret": 1})", "text/plain");
                });
    BootConf::SIGN_SERVER = service.address();
    CookieLogic::ins().setGuest("guest77");
    OptionLogic::ins().reqFullMember("konrad77", "secret77", "", "");
    CookieLogic::ins().setGuest("guest88");
    const auto isFree = [&]
    {
        OptionLogic::ins().reqFullMember("wendel77", "secret77", "", "");
        return calls > 1;
    };
    ASSERT_TRUE(turnUntil(isFree));
    EXPECT_EQ(CookieLogic::ins().userName(), "guest88");
}

TEST_F(OptionLogicTest, aPictureThatFailedCanBeAskedForAgain)
{
    server.signIn.isDown = true;
    EXPECT_TRUE(OptionLogic::ins().reqCaptcha());
    EXPECT_EQ(nextMessage(), "no connection");
    server.signIn.isDown = false;
    EXPECT_TRUE(OptionLogic::ins().reqCaptcha());
    EXPECT_EQ(nextEvent(), "logic_event_web_captcha ");
}

TEST_F(OptionLogicTest, anAnswerWithOddFieldsIsUnreadable)
{
    bool hasFailed = false;
    SignService::getNotice(listener, {[](const nlohmann::json& answer) { answer.at("content").get<int>(); },
                                      [&] { hasFailed = true; }});
    EXPECT_EQ(nextMessage(), "unreadable");
    EXPECT_TRUE(hasFailed);
}
