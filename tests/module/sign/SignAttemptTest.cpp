/*
 * Runs sign-in attempts against a local service and checks how they end and what they leave in
 * CookieLogic. An attempt reports its end through a callback that appends to ends, and a test
 * turns the main loop until something stands there. The first tests use the practice server; the
 * later ones put their own HTTP service in its place, to send odd, late or missing answers. Since
 * ends gathers the reports of successive attempts, it is cleared before a further one is judged by
 * its whole content.
 */
#include "module/sign/SignAttempt.h"

#include "HttpService.h"
#include "StageTest.h"
#include "conf/BootConf.h"
#include "conf/WebParamter.h"
#include "engine/platform/MemoryKeychain.h"
#include "model/lang/UITextConf.h"
#include "module/msgBox/MsgBox.h"
#include "module/optioin/CookieLogic.h"
#include "server/PracticeServer.h"

#include <future>

namespace
{

/// Somebody who signs in; how each attempt ends is written down.
class SignAttemptTest : public StageTest
{
protected:
    SignAttemptTest()
    {
        addPicture("comp_button_blue_167_69_up", 167, 69);
        // The address must be in place before an attempt starts, and the two texts below are what
        // the refusals are expected to show.
        BootConf::SIGN_SERVER = server.signInAddress();
        UITextConf::ins().addLang("0119012", "unknown account");
        UITextConf::ins().addLang("0100034", "in maintenance");
    }

    std::unique_ptr<SignAttempt> makeAttempt()
    {
        // The callback holds this, so an attempt must not report after the fixture is gone.
        return std::make_unique<SignAttempt>(ServerEntry{.ServerId = 3, .serverIp = "127.0.0.1"}, canConnect,
                                             [this](SignAttempt::End end) { ends.push_back(end); });
    }

    bool turnUntil(const std::function<bool()>& condition)
    {
        return engine::MainLoop::ins().turnUntil(
            [&]
            {
                // The practice server has no turn of its own here: without this call in the
                // condition its answers would not come while the loop waits.
                server.turn();
                return condition();
            });
    }

    practice::PracticeServer server;
    bool canConnect = false;
    std::vector<SignAttempt::End> ends;
};

} // namespace

TEST_F(SignAttemptTest, refusalsSayWhyAndKeepTheAccount)
{
    // The stored account differs from the names tried below, so a refused name that was stored by
    // mistake would show.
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

TEST_F(SignAttemptTest, aPasswordThatIsGoneIsAskedFor)
{
    CookieLogic::ins().setAccount("konrad77", "secret77");
    // The name is still known afterwards, so it isn't kept in the keychain; only the password is
    // lost with the old one.
    engine::Keychain::use(std::make_unique<engine::MemoryKeychain>()); // The next run, without a keyring.
    const auto attempt = makeAttempt();
    attempt->playNow();
    ASSERT_TRUE(turnUntil([this] { return !ends.empty(); }));
    EXPECT_EQ(ends, std::vector{SignAttempt::End::passwordWanted});
    EXPECT_EQ(CookieLogic::ins().userName(), "konrad77");
}

namespace
{

/// A sign-in service that answers as each test wants.
class OwnServiceTest : public SignAttemptTest
{
protected:
    // The base constructor has already pointed SIGN_SERVER at the practice server. This body runs
    // after it and after service is built, so the own address wins.
    OwnServiceTest() { BootConf::SIGN_SERVER = service.address(); }

    HttpService service;
    // The path of the server list. A test that leaves it unanswered makes that part of the attempt
    // fail.
    static constexpr auto list = "/server/getServerInfo";
};

constexpr auto guestAnswer = R"({"ret": 0, "userId": 7, "type": 1, "accountName": "guest7"})";

} // namespace

TEST_F(OwnServiceTest, onlyTheLatestAttemptHandsOver)
{
    service.answer(list, R"({"servers": []})");
    service.answer("/index/demo", guestAnswer);
    service.answer("/notice/getNotice", "{}");
    auto attempt = makeAttempt();
    attempt->playNow();
    // The new attempt is built first, then the assignment destroys the old one while its requests
    // may still be under way. Nothing of the old one may reach ends.
    attempt = makeAttempt();
    attempt->playNow();
    ASSERT_TRUE(turnUntil([this] { return !ends.empty(); }));

    bool isLater = false;
    // One more round trip after the first end gives a stray report of the dropped attempt time to
    // arrive; a second entry in ends would then break the comparison.
    SignService::getNotice(listener, {[&](const nlohmann::json&) { isLater = true; }, {}});
    ASSERT_TRUE(turnUntil([&] { return isLater; }));
    EXPECT_EQ(ends, std::vector{SignAttempt::End::handedOver});
    EXPECT_EQ(CookieLogic::ins().userName(), "guest7");
    // The zone is the ServerId that makeAttempt passes in, as the server list is empty.
    EXPECT_EQ(CookieLogic::ins().zoneId(), 3);
}

TEST_F(OwnServiceTest, anAccountIsKeptThoughTheServerListFailedFirst)
{
    // Fixes the order of the two answers: the guest account is held back until the attempt has
    // failed. The handler has to wait on another thread than the test, which sets the promise
    // later. A promise gives out its future once, so this handler can serve a single request.
    std::promise<void> listFailed;
    service.Get("/index/demo",
                [&](const httplib::Request&, httplib::Response& response)
                {
                    listFailed.get_future().wait();
                    response.set_content(guestAnswer, "text/plain");
                });
    service.answer("/index/login", guestAnswer);
    auto attempt = makeAttempt();
    attempt->playNow();
    ASSERT_TRUE(turnUntil([this] { return !ends.empty(); }));
    EXPECT_EQ(ends, std::vector{SignAttempt::End::failed});
    listFailed.set_value();
    // The attempt has already ended, yet it must stay alive here, for it still stores the account
    // that arrives late.
    ASSERT_TRUE(turnUntil([] { return !CookieLogic::ins().userName().empty(); }));
    EXPECT_EQ(CookieLogic::ins().userName(), "guest7");
    EXPECT_EQ(ends.size(), 1U) << "nobody enters the game unasked";

    ends.clear();
    attempt = makeAttempt();
    // Now that a guest is stored, the attempt signs in through /index/login and doesn't ask for a
    // new guest.
    attempt->playNow();
    // Waits for the hand-over itself, whatever other ends are written down beside it.
    ASSERT_TRUE(turnUntil([this] { return std::ranges::count(ends, SignAttempt::End::handedOver) == 1; }));
}

TEST_F(OwnServiceTest, aGuestWithoutANameKeepsTheOldOne)
{
    service.answer(list, R"({"servers": []})");
    CookieLogic::ins().setGuest("guest7");
    std::string odd;
    // The handler holds odd by reference, so one registration serves the three answers; odd is set
    // before the attempt that fetches it starts.
    service.Get("/index/login", [&odd](const httplib::Request&, httplib::Response& response)
                { response.set_content(odd, "text/plain"); });
    // The name is missing, then a number, then empty. Each piece is put before the closing brace,
    // so the answer stays valid JSON and only the name is at fault.
    for (const char* const name : {"", R"(, "accountName": 7)", R"(, "accountName": "")"})
    {
        ends.clear();
        odd = std::string(R"({"ret": 0, "userId": 7, "type": 1)") + name + "}";
        const auto attempt = makeAttempt();
        attempt->playNow();
        ASSERT_TRUE(turnUntil([this] { return !ends.empty(); }));
        EXPECT_EQ(ends, std::vector{SignAttempt::End::failed}) << odd;
        EXPECT_EQ(CookieLogic::ins().userName(), "guest7");
    }
}

TEST_F(OwnServiceTest, whoIsAGuestTheServiceSays)
{
    service.answer(list, R"({"servers": []})");
    // Type 0 marks a full account, in contrast to the 1 in guestAnswer.
    service.answer("/index/login", R"({"ret": 0, "userId": 7, "type": 0})");
    auto attempt = makeAttempt();
    attempt->signIn({"konrad77", "konrad77"});
    ASSERT_TRUE(turnUntil([this] { return !ends.empty(); }));
    EXPECT_FALSE(CookieLogic::ins().isGuest()) << "though the password is the name";

    CookieLogic::ins().setGuest("konrad77"); // As earlier versions stored it.
    ends.clear();
    attempt = makeAttempt();
    attempt->playNow();
    ASSERT_TRUE(turnUntil([this] { return !ends.empty(); }));
    EXPECT_FALSE(CookieLogic::ins().isGuest());
    // setGuest was given a name and no password; the same word is expected back as the password
    // once the account counts as a full one.
    EXPECT_EQ(CookieLogic::ins().password(), "konrad77");
}

TEST_F(OwnServiceTest, anAccountAnswerWithServersSignsNobodyIn)
{
    service.answer(list, R"({"servers": []})");
    // An account answer that carries a server list is taken as a failure, although ret, userId and
    // type would do by themselves. Neither the name nor the user id may be stored then.
    service.answer("/index/login", R"({"ret": 0, "userId": 7, "type": 0, "servers": []})");
    const auto attempt = makeAttempt();
    attempt->signIn({"konrad77", "secret77"});
    ASSERT_TRUE(turnUntil([this] { return !ends.empty(); }));
    EXPECT_EQ(ends, std::vector{SignAttempt::End::failed});
    EXPECT_EQ(CookieLogic::ins().userName(), "");
    EXPECT_EQ(WebParamter::ins().UserID, 0U);
}
