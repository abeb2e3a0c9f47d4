#include "RandomPlayer.h"

class TownTour : public Tour
{
};

TEST_F(TownTour, buildsACottage)
{
    enterTown();
    picture("town");
    tap("lot_5");
    waitFor("BuildInfoView");
    wait(1);
    picture("list");
    tap("construct_15");
    waitFor("InformationBoxView");
    wait(1);
    picture("cottage");
    tap("button_upgrade");
    waitFor("speed_up");
    picture("site");
    waitForText("Cottage Lv.1 completed!");
    waitFor("building_15");
    wait(3);
    picture("built");

    tap("building_15");
    waitFor("InformationBoxView");
    wait(1);
    picture("level 1");
    pressBack();
    wait(1);
    tap("button_map");
    waitFor("CityView");
    wait(2);
    picture("city");
}

TEST_F(TownTour, speedsUpTask)
{
    enterTown();
    tap("lot_5");
    waitFor("BuildInfoView");
    wait(1);
    tap("construct_15");
    waitFor("InformationBoxView");
    wait(1);
    tap("button_upgrade");
    tap("speed_up");
    waitFor("PropsView");
    wait(1);
    picture("items");
    tap("use");
    wait(2);
    picture("used");
    tap("buy");
    wait(1);
    picture("amount");
    tap("button_buy");
    wait(2);
    picture("bought");
    tap("button_ok");
    waitUntilGone("PropsView");
}

TEST_F(RandomPlayer, canNotDisturbTheTown)
{
    enterTown();
    for (int round = 0; round < 4; ++round)
    {
        play(60);
        playInTrouble(25);
        findWayBack("button_map");
    }
}
