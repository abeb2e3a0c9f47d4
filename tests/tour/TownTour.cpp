/*
 * Tours of the town: ordering, speeding up, lowering and queueing buildings, where a touch counts,
 * and what the player hears of news from the server. Most checks are waits, which fail the tour
 * when something does not come; a few compare the state of the game. Some tours change the world
 * of the practice server directly and then need a push or a new request before the game knows of
 * it. The tours of RandomPlayer wander instead, with or without trouble.
 */
#include "RandomPlayer.h"
#include "config/BuildingDefine.h"
#include "module/building/BuildingLogic.h"
#include "module/map/town/TownLogic.h"
#include "net/ProtocolCode.h"

class TownTour : public RandomPlayer
{
protected:
    // Needs lot 5 to be free. Returns right after the order, so callers wait for "speed_up" or tap
    // it, which waits too.
    void orderCottage()
    {
        tap("lot_5");
        waitFor("BuildInfoView");
        tap("construct_15");
        waitFor("InformationBoxView");
        tap("button_upgrade");
    }

    // Waits for the box to close but not for a new task, so it also serves when the queue is full
    // and a question follows.
    void raise(std::string_view building)
    {
        tap(building);
        waitFor("InformationBoxView");
        tap("button_upgrade");
        waitUntilGone("InformationBoxView");
        wait(1);
    }
};

TEST_F(TownTour, buildsACottage)
{
    enterTown();
    picture("town");
    tap("lot_5");
    waitFor("BuildInfoView");
    picture("list");
    tap("construct_8");
    waitFor("InformationBoxView");
    picture("barracks have to wait");
    pressBack();
    // No wait is needed after the back key: tap() itself waits until the lot is within reach and
    // still.
    tap("lot_5");
    tap("construct_15");
    waitFor("InformationBoxView");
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
    picture("level 1");
    pressBack();
    tap("button_map");
    waitFor("CityView");
    wait(2);
    picture("city");
    tap("back_to_town");
    waitFor("TownView");
}

TEST_F(TownTour, showsAGrownTown)
{
    enterTown("oldtown");
    picture("town");
    tap("button_map");
    waitFor("CityView");
    wait(2);
    picture("city");
    tap("building_1");
    waitFor("InformationBoxView");
    picture("eight requirements");
}

TEST_F(TownTour, onlyWhatIsSeenOfABuildingOpensIt)
{
    enterTown();
    const engine::Rect area = eyes().find("building_7")->bounds(&app().stage());
    // Two units inside the lower left corner. For a picture at 100, 200 that is 80 wide and 60
    // high, the tap goes to 102, 258.
    tapAt({area.x + 2, area.y + area.height - 2}); // Beside the Town Hall, though on its picture.
    // That nothing opens can be told only after enough time for it to open.
    wait(2);
    EXPECT_FALSE(isSeen("InformationBoxView"));
    tap("building_7");
    waitFor("InformationBoxView");
    pressBack();
    waitUntilGone("InformationBoxView");
    const engine::Rect lot = eyes().find("lot_5")->bounds(&app().stage());
    tapAt({lot.x + 50, lot.y + 95}); // Between its pegs, where only grass is seen.
    waitFor("BuildInfoView");
}

TEST_F(TownTour, aTapIsAnsweredAlsoWhenNewsArrive)
{
    enterTown();
    const engine::Point hall = *eyes().touchPoint(*eyes().find("building_7"));
    // Sent by hand, because tapAt() lifts the finger after one step and here the answer has to
    // arrive in between. The point is kept rather than the widget, which may be replaced
    // meanwhile.
    app().stage().touch(0, engine::TouchPhase::began, hall);
    TownLogic::ins().reqCityInfo(); // The answer builds the town anew.
    wait(0.3);
    app().stage().touch(0, engine::TouchPhase::ended, hall);
    waitFor("InformationBoxView");
}

TEST_F(TownTour, bareLandFollowsTheFinger)
{
    enterTown();
    tap("button_map");
    waitFor("CityView");
    const engine::DisplayObject& map = *eyes().find("CityView");
    swipe({300, 700}, {300, 300});
    // Read after the first drag, so that only the second one, 100 to the right, counts.
    const float before = map.x();
    swipe({200, 600}, {300, 600}); // South of all lots.
    EXPECT_GT(map.x(), before);
}

TEST_F(TownTour, whatIsFinishedElsewhereIsAnnouncedWithoutALevel)
{
    enterTown();
    for (const auto& [construct, news] : {std::pair(65, "Trap completed!"),
                                          {97, "Worker training completed!"},
                                          {151, "Pikeman Training completed!"},
                                          {15, "Cottage completed!"}})
    {
        Message push = Message::reply(ProtocolCode::PushBuildingFinish);
        // The city is not ours, hence the texts without a level; our own cottage is announced as
        // "Cottage Lv.1 completed!" in the first tour.
        push.body.set("BuildingID", construct).set("PosID", 5).set("WaterID", "IT of another city");
        server.world.push(lord(), push);
        waitForText(news);
    }
    picture("no firework");
}

TEST_F(TownTour, whatIsBuiltWithoutUsStandsWhenWeComeHome)
{
    enterTown();
    orderCottage();
    waitFor("speed_up");
    // Another screen covers the town while the cottage is finished.
    tap("button_player");
    waitFor("PlayerInfoView");
    // Must come before the connection drops and last until it has had time to return, or step()
    // could fail the tour for an overlay that stays.
    expectTrouble(true);
    server.game.trouble.refusesConnections = true;
    server.game.drop();
    wait(10);
    server.game.trouble.refusesConnections = false;
    wait(10);
    expectTrouble(false);
    findWayBack("button_map");
    waitFor("building_15");
    picture("home");
}

TEST_F(TownTour, speedsUpTask)
{
    enterTown();
    orderCottage();
    tap("speed_up");
    waitFor("PropsView");
    picture("items");
    tap("use");
    wait(2);
    picture("used");
    tap("buy");
    picture("amount");
    tap("button_buy");
    wait(2);
    picture("bought");
    tap("button_ok");
    waitUntilGone("PropsView");
}

TEST_F(RandomPlayer, exploresANewTown)
{
    enterTown();
    explore(8);
    for (const int building :
         {BuildingDefine::Barracks, BuildingDefine::Academy, BuildingDefine::Marketplace,
          BuildingDefine::Workshop, BuildingDefine::Inn, BuildingDefine::TrainingBattalion})
    {
        // The operator builds these at once on the server, so the second round of exploring meets
        // buildings that the first could not.
        operate("build", {{"id", std::to_string(building)}, {"level", "3"}});
    }
    explore(8);
    tellScreens();
}

TEST_F(RandomPlayer, exploresAGrownTown)
{
    const std::string account = "oldtown";
    enterTown(account);
    explore(16, account);
    tellScreens();
}

TEST_F(RandomPlayer, enduresAServerInABadMood)
{
    const std::string account = "oldtown";
    enterTown(account);
    endure(5, account);
}

TEST_F(RandomPlayer, canNotStrayFromTheGuide)
{
    // Has to be set before enterTown(), which reads it while founding the town.
    isLed = true;
    enterTown();
    for (int round = 0; round < 3; ++round)
    {
        play(60);
        playInTrouble(25);
    }
    comeHome(); // A refusal may have set the player free.
}

TEST_F(TownTour, lowersABuildingAndBuysARowInTheQueue)
{
    enterTown();
    practice::City& city = server.world.lords.begin()->second.cities.front();
    // Changes the server behind the game's back. Only the answer to reqCityInfo() below brings the
    // cottage to the screen.
    city.buildings.push_back({.id = 15, .level = 3, .lot = 5});
    city.stock.fill(1'000'000);
    TownLogic::ins().reqCityInfo();
    waitFor("building_15");
    tap("building_15");
    waitFor("InformationBoxView");
    picture("level 3");
    tap("button_degrade");
    picture("question");
    tap("button_choose_ok");
    tap("button_msg_ok"); // "Building level down!"
    wait(1);
    EXPECT_EQ(BuildingLogic::ins().getBuildRank(15), 2);

    // Takes the only row of the queue. The Town Hall after it finds no room, and its question
    // leads to the item that adds a row.
    raise("building_15");
    raise("building_7");
    picture("queue is full");
    tap("button_choose_ok");
    waitFor("PropsView");
    picture("more builders");
    tap("use");
    wait(2);
    tap("button_ok");
    waitUntilGone("PropsView");
    // Ordered again, since the first attempt ended in the question. With the cottage that makes
    // two tasks.
    raise("building_7");
    picture("two tasks");
    EXPECT_EQ(TownLogic::ins().buildingTask.size(), 2U);
}
