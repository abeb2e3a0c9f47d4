/*
 * Tests what a player meets before the game begins: the panels for signing in and registering, the
 * choice of a server, and services that are down, busy or gone. Each test sets up its trouble
 * through the server or CookieLogic before the step that runs into it. Message boxes have to be
 * closed before the next touch, and after a refused sign-in the buttons need three seconds.
 */
#include "Tour.h"
#include "engine/platform/Folders.h"
#include "engine/platform/MemoryKeychain.h"
#include "module/optioin/CookieLogic.h"

TEST_F(Tour, signInPanels)
{
    waitFor("sign_play_now");
    picture("home");

    tap("sign_open_servers");
    waitFor("server_1");
    picture("servers");
    tap("server_1");

    tap("sign_open_sign_in");
    tap("sign_in");
    waitForText("An account name has at least 6 letters or digits.");
    picture("short name");
    tapText("OK");

    type("input_name", "refusal1");
    type("input_password", "secret1");
    picture("sign in");
    CookieLogic::ins().setGuest("guest77");
    tap("sign_in");
    waitFor("button_choose_ok"); // Nobody would find the guest's town again.
    picture("guest");
    tap("button_choose_ok");
    waitForText("Wrong account name or password.");
    tapText("OK");

    wait(3); // The buttons rest for as long.
    // Only the name has changed. The guest is still known, so the question comes up again.
    type("input_name", "refusal");
    tap("sign_in");
    tap("button_choose_ok");
    waitForText("The answer of the server can't be read. Please try again later.");
    tapText("OK");

    // The service has to be down before the panel opens, because that is when the captcha is first
    // fetched. Once it is up again, a tap on the blank picture fetches another.
    server.signIn.isDown = true;
    tap("sign_open_register");
    waitFor("button_msg_ok");
    tap("button_msg_ok");
    server.signIn.isDown = false;
    picture("blank captcha");
    tap("captcha");
    waitUntilGone("LoadingMCWaiting");
    type("input_repeat", "secret2");
    picture("register");
    tap("sign_register");
    waitForText("The two passwords are not the same.");
    tapText("OK");

    CookieLogic::ins().setAccount("konrad77", "secret77");
    // Comes after setAccount(), or the password would land in the new keychain. This way the name
    // is known, but its password is gone.
    engine::Keychain::use(std::make_unique<engine::MemoryKeychain>()); // It has lost the password.
    // Once out of the registration and once out of the sign-in panel below it.
    tap("sign_back");
    tap("sign_back");
    tap("sign_play_now");
    waitForText("konrad77");
    picture("lost password");
}

TEST_F(Tour, signInWithoutService)
{
    // Set before any time passes, so that the game's first look already finds the service down.
    server.signIn.isDown = true;
    server.signIn.notice = {practice::SignInService::Notice::closable, "The harbor is open again."};
    waitFor("sign_retry");
    tapText("OK");
    picture("retry");
    server.signIn.isDown = false;
    tap("sign_retry");
    waitForText("The harbor is open again.");
    tapText("OK");
    std::filesystem::remove_all(engine::dataFolder()); // Nobody can write there any more.
    tap("sign_play_now");                              // As a guest, who has no lord yet.
    waitFor("box_message");
    picture("forgetful device");
    tapText("OK");
    waitFor("GameIntroductionView");
    picture("introduction");
}

TEST_F(Tour, aServerThatHasGoneIsReplaced)
{
    CookieLogic::ins().setZoneId(999); // Before the sign-in screen looks.
    waitForText("Server: Practice Harbor");
    tap("sign_play_now");
    waitFor("GameIntroductionView");
    // The text above has named the server that takes over; the number only has to be another one.
    EXPECT_NE(CookieLogic::ins().zoneId(), 999);
}

TEST_F(Tour, aServerThatIsDownLeavesTheChoice)
{
    server.game.trouble.refusesConnections = true;
    tap("sign_play_now");
    waitFor("waiting_message");
    // Asks to quit while the game is still trying to connect. After the cancel, the attempt has to
    // run on to its own message instead of getting lost behind the question.
    pressBack();
    waitForText("Are you sure you wish to quit?");
    wait(4); // The next attempt has begun.
    picture("down");
    tap("button_choose_cancel");
    waitForText("No connection. Please check your network and try again.");
    tapText("OK");
    // The failed attempt must leave the list of servers within reach.
    tap("sign_open_servers");
    waitFor("server_1");
}

TEST_F(Tour, aBusyServerCanBeTriedAgain)
{
    // Nothing takes this back further down, yet the second attempt has to get in: the test counts
    // on the refusal holding for one login.
    refuse(ProtocolCode::UserLogin, practice::Refusal::busy);
    tap("sign_play_now");
    waitForText("The server is busy at the moment. Please try again later.");
    picture("busy");
    tapText("OK");
    wait(3); // The buttons rest for as long.
    tap("sign_play_now");
    waitFor("GameIntroductionView");
}
