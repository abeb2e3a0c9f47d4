#include "Tour.h"

/// The buildings with screens of their own, in the grown town.
class BuildingsTour : public Tour
{
};

TEST_F(BuildingsTour, opensEveryDoor)
{
    enterTown("oldtown");
    visit("barracks",
          [&]
          {
              tap("building_8");
              waitFor("BarracksView");
              picture("barracks");
              tap("tab_recruits");
              waitFor("BarracksRecruit");
              picture("soldiers");
              tap("construct_101");
              waitFor("SubBarracksRecruit");
              picture("pikemen");
              type("input_amount", "20");
              picture("twenty");
              tap("button_recruit");
              wait(1);
              type("input_amount", "300");
              tap("button_recruit");
              wait(1);
              picture("recruited");
              type("input_amount", "5");
              tap("button_recruit");
              wait(1);
              tap("tab_cool_down");
              wait(1);
              picture("in training");
          });
    visit("wall",
          [&]
          {
              swipe({120, 500}, {540, 500}); // To the west of the town.
              swipe({150, 660}, {150, 660}); // The wall itself, not the land that it surrounds.
              waitFor("WallView");
              picture("wall");
              tap("tab_recruits");
              waitFor("RecruitFort");
              picture("fortifications");
              tap("field_hero");
              picture("drum");
              tap("construct_65");
              tap("construct_65");
              waitFor("SubBarracksRecruit");
              picture("traps");
              tap("tab_cool_down");
              picture("nothing in the works");
          });
    visit("academy",
          [&]
          {
              tap("building_10");
              waitFor("TechnologyParkView");
              picture("academy");
              tap("tab_research");
              waitFor("RerdanaView");
              picture("technologies");
              tap("construct_35");
              waitFor("TechnologyInfView");
              picture("technology");
              tap("button_back");
              waitUntilGone("TechnologyInfView");
              scrollTo("construct_43");
              tap("construct_43");
              waitFor("TechnologyInfView");
              picture("top level");
          });
    visit("battalion",
          [&]
          {
              swipe({540, 500}, {120, 500});
              swipe({400, 700}, {400, 500});
              tap("building_21");
              waitFor("TrainCampView");
              picture("battalion");
              tap("tab_training");
              waitFor("TrainView");
              picture("trainings");
              tap("construct_101");
              waitFor("SubTrainCamp");
              picture("top training");
              tap("button_back");
              tap("construct_102");
              waitFor("SubTrainCamp");
              picture("training");
          });
    visit("inn",
          [&]
          {
              tap("building_20");
              waitFor("LnnView");
              picture("inn");
              tap("tab_heroes");
              waitFor("RecruitView");
              picture("offers");
              tap("offer_1");
              picture("stats");
              tap("hire_0");
              wait(1);
              picture("hired");
          });
    visit("resources",
          [&]
          {
              tap("button_resources");
              waitFor("ResView");
              picture("resources");
              tap("buy_0116005");
              waitFor("ResBuyView");
              picture("food");
              tap("button_buy");
              wait(1);
              picture("bought");
              tap("button_close");
              waitUntilGone("ResBuyView");
              tap("buy_0116009");
              waitFor("ResBuyView");
              picture("coins");
              tap("use");
              wait(1);
              picture("more coins");
          });
    visit("buffs",
          [&]
          {
              tap("button_buff");
              waitFor("BuffInfoView");
              picture("buffs");
              tap("buff_104");
              waitFor("BuffDetailView");
              picture("fast tracks");
              tap("use");
              snapshot("sparkles");
          });
}

TEST_F(BuildingsTour, showsAFreshLordWhatIsMissing)
{
    enterTown();
    swipe({540, 910}, {120, 910}); // The button stands further on in the main bar.
    tap("button_recruit");
    waitFor("BarracksRecruit");
    picture("soldiers");
    tap("construct_101");
    waitFor("SubBarracksRecruit");
    picture("red rows");
}
