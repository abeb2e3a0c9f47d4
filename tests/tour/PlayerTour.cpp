#include "Tour.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/sign/SignGameLogic.h"
#include "net/requests/MessageSender.h"

TEST_F(Tour, playerRenamesCity)
{
    tap("sign_play_now");
    waitFor("GameIntroductionView"); // The server doesn't know us yet.
    MessageSender::ins().CreateAccount(0, 0, 1, 0, 1, "Konrad", "Ravenhold");
    wait(1);
    SignGameLogic::ins().requestSignIn();
    waitFor("TownView");
    wait(2);

    tap("button_city");
    waitFor("CitysView");
    wait(1);
    picture("cities");
    tap("city_1");
    waitUntilGone("CitysView");

    tap("button_player");
    waitFor("PlayerInfoView");
    wait(1);
    picture("lord");
    tap("button_portrait");
    waitFor("PlayerRename");
    type("input_city", "stonebridge");
    picture("rename");
    tap("button_ok");
    waitUntilGone("PlayerRename");
    wait(1);
    picture("renamed");
    EXPECT_EQ(PlayerInfoLogic::ins().playerInfo.cityArr.at(0).name, "Stonebridge");
    tap("button_home");
    waitUntilGone("NewPlayerView");
}
