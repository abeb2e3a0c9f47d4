#include "module/sign/SignAttempt.h"

#include "StageTest.h"
#include "conf/BootConf.h"
#include "conf/WebParamter.h"
#include "model/lang/UITextConf.h"
#include "module/msgBox/MsgBox.h"
#include "module/optioin/CookieLogic.h"
#include "server/PracticeServer.h"

namespace
{

/// Somebody who signs in; how each attempt ends is written down.
class SignAttemptTest : public StageTest
{
protected:
    SignAttemptTest()
    {
        addPicture("comp_button_blue_167_69_up", 167, 69);
        BootConf::SIGN_SERVER = server.signInAddress();
        UITextConf::ins().addLang("0119012", "unknown account");
        UITextConf::ins().addLang("0100034", "in maintenance");
    }

    std::unique_ptr<SignAttempt> makeAttempt()
    {
        return std::make_unique<SignAttempt>(ServerEntry{.ServerId = 3, .serverIp = "127.0.0.1"},
                                             [this](SignAttempt::End end) { ends.push_back(end); });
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

    practice::PracticeServer server;
    std::vector<SignAttempt::End> ends;
};

} // namespace

TEST_F(SignAttemptTest, onlyTheLatestAttemptHandsOver)
{
    server.signIn.delayMilliseconds = 50;
    auto attempt = makeAttempt();
    attempt->playNow();
    attempt = makeAttempt();
    attempt->playNow();
    ASSERT_TRUE(turnUntil([this] { return !ends.empty(); }));
    const std::string guest = CookieLogic::ins().userName();

    bool isLater = false;
    SignService::getNotice(listener, {[&](const nlohmann::json&) { isLater = true; }, {}});
    ASSERT_TRUE(turnUntil([&] { return isLater; }));
    EXPECT_EQ(ends, std::vector{SignAttempt::End::handedOver});
    EXPECT_EQ(CookieLogic::ins().userName(), guest);
    EXPECT_EQ(CookieLogic::ins().zoneId(), 3);
}

TEST_F(SignAttemptTest, refusalsSayWhyAndKeepTheAccount)
{
    CookieLogic::ins().setAccount("konrad77", "secret77");
    for (const auto& [name, text] :
         {std::pair("refusal1", "unknown account"), {"refusal13", "in maintenance"}})
    {
        ends.clear();
        const auto attempt = makeAttempt();
        attempt->signIn({name, "secret77"});
        ASSERT_TRUE(turnUntil([this] { return !ends.empty(); }));
        EXPECT_EQ(ends, std::vector{SignAttempt::End::refused}) << name;
        EXPECT_EQ(find<TextField>("box_message").text(), text);
        EXPECT_EQ(CookieLogic::ins().userName(), "konrad77");
    }
}

TEST_F(SignAttemptTest, aServiceThatIsDownEndsTheAttempt)
{
    server.signIn.isDown = true;
    const auto attempt = makeAttempt();
    attempt->playNow();
    ASSERT_TRUE(turnUntil([this] { return !ends.empty(); }));
    EXPECT_EQ(ends, std::vector{SignAttempt::End::failed});
}
