#include "Traveller.h"
#include "module/map/town/TownLogic.h"
#include "server/features/challenges/Challenges.h"
#include "server/features/challenges/Furnace.h"
#include "server/features/challenges/Tower.h"
#include "server/world/Players.h"

class ChallengeTour : public Traveller
{
protected:
    void leaveTown()
    {
        if (!isSeen("furnace")) // The game remembers where we were.
        {
            tap("button_map");
        }
    }
};

TEST_F(ChallengeTour, climbsTheTower)
{
    enterTown("oldtown");
    visit("the tower",
          [&]
          {
              enter("tower");
              waitFor("TowerView");
              wait(1);
              picture("details");
              tap("button_rules");
              picture("rules");
              tap("button_close");
              tap("tab_ranking");
              picture("ranking");
              tap("button_page_next");
              picture("second page");
              tap("tab_rewards");
              picture("rewards");
          });
    visit("a climb",
          [&]
          {
              enter("tower");
              tap("button_attack");
              waitFor("TowerTroopView");
              tap("button_start");
              picture("no hero");
              tap("button_msg_ok");
              choose("field_hero", 1);
              tap("button_plus");
              tap("button_plus");
              picture("troops");
              tap("button_start");
              seeBattle("first layer");
              picture("layer 1");
              tap("button_start");
              seeBattle("second layer");
              picture("layer 2");
              lord().states.get<practice::Tower>().climb.layer = 98;
              take("troop_102", 1);
              tap("button_start");
              seeBattle("defeat");
              EXPECT_EQ(lord().states.get<practice::Tower>().climb.layer, 0) << "not a defeat";
              picture("after the defeat");
              tap("button_close");
              picture("leave?");
              tap("button_cancel");
              tap("button_close");
              tap("button_ok");
              waitUntilGone("TowerTroopView");
              picture("record");
          });
    visit("a new day",
          [&]
          {
              constexpr int secondsBefore = 8;
              operate("challenge", {{"attempts", "0"}});
              server.skip(static_cast<int>(practice::beginOfDay(practice::dayOf(server.world) + 1) -
                                           server.world.now) -
                          secondsBefore);
              TownLogic::ins().reqCityInfo(); // Brings the time.
              enter("tower");
              waitForText("Attempts: 0/2 free   0/3 paid");
              wait(secondsBefore);
              waitForText("Attempts: 2/2 free   3/3 paid");
          });
    visit("a closed door",
          [&]
          {
              server.world.states.get<practice::Doors>().tower = 0;
              practice::showDoors(server.world, lord());
              wait(1);
              enter("tower");
              picture("closed");
              tap("button_msg_ok");
          });
}

TEST_F(ChallengeTour, fightsDownTheFurnace)
{
    enterTown();
    visit("the furnace",
          [&]
          {
              leaveTown();
              enter("furnace");
              waitFor("FurnaceView");
              wait(2);
              picture("details");
              tap("tab_rules");
              picture("rules");
              tap("tab_details");
              tap("button_attack");
              waitFor("FurnaceTroopView");
              choose("field_hero", 1);
              tap("button_plus");
              picture("troops");
              tap("button_start");
              seeBattle("victory");
              wait(2);
              picture("cooling down");
              tap("button_cool");
              picture("price");
              tap("button_ok");
              wait(2);
              picture("cool");
          });
    visit("the ground",
          [&]
          {
              lord().furnaceLayers = 100;
              lord().states.get<practice::Furnace>().lastTime = server.world.now;
              leaveTown();
              enter("furnace");
              waitFor("FurnaceView");
              wait(2);
              picture("layer 100");
          });
}

TEST_F(ChallengeTour, conquersTribes)
{
    enterTown("oldtown");
    visit("the tribes",
          [&]
          {
              leaveTown();
              enter("tribe");
              waitFor("TrubeView");
              wait(1);
              picture("overview");
              tap("tribe_3");
              picture("steppe");
              tap("button_back");
              tap("tribe_2");
              picture("forest");
              tap("button_back");
              tap("tribe_1");
              picture("mountain");
              tap("button_improve");
              waitFor("VipView");
              tap("button_close");
              tap("field_hero");
              picture("heroes");
              tapAt({288, 350});
              tap("button_conquer");
              waitFor("AwardView");
              wait(2);
              picture("prizes");
              tap("button_award_ok");
              wait(2);
              picture("conquered");
          });
    visit("nobody to send",
          [&]
          {
              lord().heroes.clear();
              practice::announce(server.world, lord(), {practice::Change::heroes});
              wait(1);
              leaveTown();
              enter("tribe");
              tap("tribe_2");
              picture("no heroes");
          });
}
