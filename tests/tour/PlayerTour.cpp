/*
 * Plays what a signed-in lord does about himself and his account: renaming the city, keeping
 * friend lists, muting, linking an account, complaining and leaving. The usual step opens a
 * screen, waits for it, acts, and waits until it is gone, because the next tap needs what lies
 * beneath. Results are read from the screen and in several tests also from the game's own logic
 * objects, while server is used to cut connections or withhold answers.
 */
#include "Assets.h"
#include "Tour.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "conf/Settings.h"
#include "core/notice/Notifier.h"
#include "module/actionClip/HorseView.h"
#include "module/fight/FightVO.h"
#include "module/optioin/CookieLogic.h"
#include "module/player/FriendsLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/sound/SoundManageLogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "server/features/Friends.h"

class PlayerTour : public Tour
{
protected:
    // Returns right after the tap, so callers wait for OptionList themselves.
    void openOptions()
    {
        swipe({540, 910}, {120, 910}); // The button stands at the end of the main bar.
        tap("button_option");
    }
};

TEST_F(PlayerTour, renamesCity)
{
    enterTown();
    tap("button_city");
    waitFor("CitysView");
    picture("cities");
    tap("city_1");
    waitUntilGone("CitysView");

    tap("button_player");
    waitFor("PlayerInfoView");
    picture("lord");
    tap("button_attack");
    waitFor("PropsView");
    picture("boosters of attack");
    tap("button_ok");
    waitUntilGone("PropsView");
    tap("button_portrait");
    waitFor("PlayerRename");
    type("input_city", "stonebridge");
    picture("rename");
    tap("button_ok");
    waitUntilGone("PlayerRename");
    picture("renamed");
    // It was typed in small letters, so the capital is part of what is tested.
    EXPECT_EQ(PlayerInfoLogic::ins().playerInfo.cityArr.at(0).name, "Stonebridge");
    tap("button_home");
    waitUntilGone("NewPlayerView");
    // The textures are looked up after the view has gone and had a second to let go of them.
    wait(1);
    EXPECT_FALSE(Assets::getTexture("f_vip0")) << "its pictures go with it";
    waitForText("Stonebridge");
}

TEST_F(PlayerTour, keepsWhatWasTypedWhenTheConnectionIsLost)
{
    enterTown();
    tap("button_player");
    waitFor("PlayerInfoView");
    tap("button_portrait");
    waitFor("PlayerRename");
    type("input_city", "stonebridge");
    // The loss falls between typing and confirming; after five seconds the same form has to
    // deliver the name, without typing it again.
    server.game.drop();
    wait(5);
    picture("back");
    tap("button_ok");
    waitUntilGone("PlayerRename");
    wait(1);
    EXPECT_EQ(PlayerInfoLogic::ins().playerInfo.cityArr.at(0).name, "Stonebridge");
}

TEST_F(PlayerTour, blocksFriend)
{
    enterTown();
    tap("button_player");
    waitFor("PlayerInfoView");
    tap("tab_lists");
    waitFor("PlayerFriendView");
    picture("friends");
    // Taken from the game's own list, which must not be empty; the rows are named after it, as in
    // info_Ada_Hill below.
    const std::string name = FriendsLogic::ins().lords(FriendList::friends).front().playerName;
    tap("info_" + name);
    waitFor("PlayerFriendInfoView");
    picture("card");
    tap("button_block");
    tap("button_choose_ok");
    waitUntilGone("PlayerFriendInfoView");
    wait(3);
    tap("tab_blacklist");
    picture("blacklist");
    EXPECT_TRUE(isSeen("info_" + name));
    type("input_friend", "Ada_Hill");
    tap("button_add");
    tap("button_choose_ok");
    waitFor("info_Ada_Hill");
}

TEST_F(PlayerTour, mutesMusicAndLeaves)
{
    enterTown();
    openOptions();
    waitFor("OptionList");
    picture("menu");
    tap("button_sound");
    waitFor("SoundOption");
    tap("music_off");
    picture("sound");
    EXPECT_TRUE(SoundManageLogic::ins().muteLoop());
    // Muting the music must leave the sounds that don't loop alone.
    EXPECT_FALSE(SoundManageLogic::ins().muteAcyclic());
    tap("button_back");
    waitUntilGone("SoundOption");
    tap("button_exit");
    waitFor("Signview");
    waitUntilGone("OptionView");
}

TEST_F(PlayerTour, guestLinksAccount)
{
    enterTown();
    openOptions();
    waitFor("OptionList");
    tap("button_link_account");
    waitFor("LinkAccount");
    wait(2);
    type("input_name", "konrad77");
    type("input_password", "falcon77");
    type("input_repeat", "falcon77");
    // Asked for only now, when the form is open, so that the digits belong to the captcha it
    // shows.
    type("input_captcha", server.signIn.captchaDigits());
    picture("form");
    tap("button_link");
    waitUntilGone("LinkAccount");
    picture("full_member");
    EXPECT_FALSE(isSeen("button_link_account"));
    EXPECT_EQ(CookieLogic::ins().userName(), "konrad77");
}

TEST_F(PlayerTour, findsHelpAndComplains)
{
    Settings::set("supportMail", "help@practice.example");
    Settings::set("socialPage", server.signInAddress() + "/meeting");
    enterTown();
    openOptions();
    waitFor("OptionList");
    tap("button_help");
    waitFor("GameHelpView");
    picture("help");
    for (int page = 0; page < 7; ++page)
    {
        swipe({288, 780}, {288, 300});
        wait(0.5);
    }
    picture("end_of_help");
    tap("button_back");
    waitUntilGone("GameHelpView");

    tap("button_bug_report");
    waitFor("NewFaqView");
    picture("empty_report");
    type("input_subject", "Sheep");
    // Sent with a subject but no details, to be refused. The subject is not typed again
    // afterwards, so the form has to keep it.
    tap("button_send");
    waitForText("Please enter a subject and what happened.");
    picture("refused_report");
    tap("button_msg_ok");
    type("input_details", "Lost1Sheep");
    type("input_email", "wendel@example.org");
    picture("report");
    tap("button_send");
    waitForText("Thank you! Your report has arrived.");
    tap("button_msg_ok");
    waitUntilGone("NewFaqView");
    tap("button_home");
    waitUntilGone("OptionView");

    tap("faq");
    waitFor("FaqView");
    picture("empty_form");
    type("input_subject", "Lost sheep");
    type("input_details", "One of the sheep beside the Academy walks into the river and never comes back.");
    type("input_email", "wendel@example.org");
    picture("form");
    tap("button_send");
    waitForText("Thank you! Your report has arrived.");
    picture("thanks");
    tap("button_msg_ok");
    waitUntilGone("FaqView");

    tap("faq");
    waitFor("FaqView");
    // The form is already open when the server goes down, so it is the sending that fails. Nothing
    // is typed, and still the failed connection is to be reported, not an empty form.
    server.signIn.isDown = true;
    tap("button_send");
    waitForText("网络连接问题");
    picture("no_connection");
    tap("button_msg_ok");
    waitUntilGone("FaqView");
}

TEST_F(PlayerTour, leavesNothingToTheNextPlayer)
{
    enterTown();
    tap("button_player");
    waitFor("PlayerInfoView");
    tap("button_portrait");
    waitFor("PlayerRename");
    Notifier& bus = Notifier::ins();
    bus.sendEvent(LogicEventType::ACT_LIST);
    bus.sendEvent(PlugEventType::OPEN_FIGHT, FightVO());
    // A reply made by hand, so that a reward is announced without finishing a task.
    Message reward = Message::reply(ProtocolCode::RequestFinishTask);
    reward.body.set("prizeids", std::vector{11});
    bus.sendEvent(ServerEventType::TASK_COMMIT, reward);
    HorseView::ins().show();
    bus.sendEvent(PlugEventType::EXIT_GAME); // While all of them are still on their way.

    tap("sign_open_sign_in");
    EXPECT_FALSE(isSeen("HorseView"));
    type("input_name", "oldtown");
    type("input_password", "secret1");
    // Without an answer to this the town opens on an unknown lord; a name left over from the
    // player before would then show up in the search for Konrad below.
    server.game.trouble.silences.insert(ProtocolCode::GetUserInfo);
    tap("sign_in");
    tap("button_choose_ok");
    expectTrouble(true);
    waitFor("TownView");
    wait(1);
    picture("unknown lord");
    EXPECT_FALSE(eyes().findText("Konrad"));
    // Trouble stays expected until the game has had five seconds to recover from this drop.
    server.game.drop();
    wait(5);
    expectTrouble(false);
    tap("button_map");
    tap("furnace");
    bus.sendEvent(PlugEventType::EXIT_GAME); // Its screen was about to open.
    wait(2);
    tap("sign_play_now");
    waitFor("TownView");
    // The screens cut off or left open at the exits must still open when asked for again.
    for (const auto& [event, screen] : {std::pair(LogicEventType::ACT_LIST, "ActView"),
                                        {PlugEventType::OPEN_SUB_PLAYER_RENAME, "PlayerRename"}})
    {
        bus.sendEvent(event);
        waitFor(screen);
        findWayBack("button_map");
    }
}
