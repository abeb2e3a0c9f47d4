/*
 * Tours of the land outside the cities: looking around, searches, bookmarks, and sending armies,
 * founders, goods and coins. cellWhere() picks a target from the cells that the game holds and
 * returns its name on the stage, which tap() then looks up anew. Each visit opens the land itself
 * and returns to the home screen, and long journeys are followed with await(). The visits of one
 * test share the same server world, so a founded city or missing scouts stay for the later ones.
 */
#include "Traveller.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/town/TownLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ProtocolCode.h"

#include <algorithm>
#include <cstdlib>
#include <limits>

namespace
{

bool isOwn(const GridInfo& grid)
{
    return grid.type == GridInfo::city && grid.ower == static_cast<int>(PlayerInfoLogic::ins().playerInfo.id);
}

class WorldTour : public Traveller
{
protected:
    /// The nearest cell of that kind that a finger can reach, by the name that it has on the stage.
    template<class Condition>
    std::string cellWhere(Condition isWanted)
    {
        const int here = FieldLogic::ins().currentGridId;
        // Returned when nothing fits. The tap on it then fails after its patience, with these
        // words in the message.
        std::string best = "no such cell in the window";
        int shortest = std::numeric_limits<int>::max();
        for (const GridInfo& grid : FieldLogic::ins().gridInfos)
        {
            // An id holds two coordinates, split at 1000, and a step in the first counts twice.
            // From 300640 to 302637 the distance is 2 * 2 + 3 = 7.
            const int distance =
                std::abs(grid.id / 1000 - here / 1000) * 2 + std::abs(grid.id % 1000 - here % 1000);
            const std::string name = "grid_" + std::to_string(grid.id);
            // Looks on the stage only for wanted cells that would be nearer. Of two at the same
            // distance the first stays.
            const auto* const cell = distance < shortest && isWanted(grid) ? eyes().find(name) : nullptr;
            if (cell && eyes().touchPoint(*cell))
            {
                // Set only for a cell that can be touched, so a nearer one that lies covered does
                // not shut out one further away.
                shortest = distance;
                best = name;
            }
        }
        return best;
    }

    engine::Point placeOf(const std::string& name)
    {
        const auto* const object = eyes().find(name);
        // A name that is not on the stage gives the corner of a default rectangle instead of
        // following a null pointer.
        const auto area = object ? object->bounds(&app().stage()) : engine::Rect();
        return {area.x, area.y};
    }

    void closePopup()
    {
        // A drag of two units, hardly more than a touch. Unlike tapAt() it neither waits for the
        // time of a double tap nor counts as the last tap.
        swipe({288, 700}, {288, 702});
        wait(1);
    }
};

} // namespace

TEST_F(WorldTour, wandersAboutTheWorld)
{
    enterTown("oldtown");
    visit("first look",
          [&]
          {
              openWorld();
              picture("first look");
              swipe({300, 400}, {180, 620});
              picture("after a drag");
          });
    visit("late answers",
          [&]
          {
              openWorld();
              // Chosen before the drag and kept by name, so that the same cell can be measured
              // before and after the answer.
              const std::string meadow =
                  cellWhere([](const GridInfo& grid) { return grid.type == GridInfo::wildLand; });
              // Holds the answer back, so that the land can be measured where the finger dropped
              // it, before new cells arrive.
              server.game.trouble.delayMilliseconds = 200;
              swipe({300, 400}, {180, 560});
              const engine::Point dropped = placeOf(meadow);
              const int before = FieldLogic::ins().gridInfos.front().id;
              wait(1);
              // Shows that other cells have really arrived. Without this, an unmoved meadow would
              // prove nothing.
              EXPECT_NE(FieldLogic::ins().gridInfos.front().id, before);
              EXPECT_EQ(placeOf(meadow), dropped) << "the land has jumped";
              server.game.trouble.delayMilliseconds = 0;
              swipe({180, 560}, {300, 400}); // The next visit begins here.
          });
    visit(
        "cells",
        [&]
        {
            openWorld();
            tap(cellWhere(isOwn));
            picture("own city");
            closePopup();
            // Without the second condition our own city, being the nearest, would be chosen again.
            tap(cellWhere([](const GridInfo& grid) { return grid.type == GridInfo::city && !isOwn(grid); }));
            picture("another lord");
            closePopup();
            tap(cellWhere([](const GridInfo& grid) { return grid.type == GridInfo::camp; }));
            picture("camp");
            closePopup();
            tap(cellWhere([](const GridInfo& grid) { return grid.type == GridInfo::wildLand; }));
            picture("wild land");
            closePopup();
        });
    visit("searches",
          [&]
          {
              openWorld();
              tap("button_search");
              picture("search");
              type("input_level", "3");
              tap("button_search_level");
              waitFor("SearchFieldResult");
              picture("camps found");
              tap("camp_1");
              waitFor("SelectNpc");
              picture("camp found");
              // Finding a cell also opens it, here and after goTo(), and the popup would cover the
              // picture.
              closePopup();
              goTo(1, 999);
              closePopup();
              picture("corner of the world");
              goTo(300, 640);
              closePopup();
              picture("frontier");
              tap("button_search");
              type("input_lord", "Nobody");
              tap("button_search_lord");
              waitFor("button_msg_ok");
              picture("unknown lord");
          });
    visit("bookmarks",
          [&]
          {
              openWorld();
              tap("button_bookmarks");
              wait(1);
              picture("bookmarks");
              // The entry to rename, number 12, lies on the second page.
              tap("button_page_next");
              tap("edit_12");
              type("input_popup", "Where the river ends, near Elm");
              tap("button_ok");
              waitForText("Where the river ends, near Elm");
              picture("renamed on the second page");
              tap("button_page_first");
              tap("go_1");
              waitUntilGone("Favorites");
              closePopup();
              picture("a capital");
              // Searched around the place to which the bookmark has led, as cellWhere() measures
              // from the current cell.
              tap(cellWhere([](const GridInfo& grid) { return grid.type == GridInfo::camp; }));
              tap("button_bookmark");
              picture("new bookmark");
              tap("button_yes");
              // The list is already full, so the answer is a message and not a new bookmark.
              waitFor("button_msg_ok");
              picture("no room for more");
          });
}

TEST_F(WorldTour, sendsAnArmyToACamp)
{
    enterTown("oldtown");
    visit("attack",
          [&]
          {
              openWorld();
              tap(cellWhere([](const GridInfo& grid) { return grid.type == GridInfo::camp; }));
              tap("button_mission_6");
              wait(1);
              picture("troops");
              type("input_amount", "500");
              tap("button_next");
              wait(1);
              tap("field_hero");
              picture("heroes");
              swipe({300, 320}, {300, 270});
              swipe({100, 700}, {100, 702}); // Closes the drum.
              tap("button_time");
              wait(1);
              picture("estimate");
              tap("button_march");
              waitFor("HorseView");
              wait(0.5);
              // Taken in the middle of the ride. picture() would first let up to two seconds pass
              // for things to come to rest.
              snapshot("horse");
              waitUntilGone("HorseView");
              tap("queue_0101011");
              picture("on the way");
              // A reference to the game's own list, so the conditions below see each change. A
              // copy would never become empty.
              const std::vector<March>& marches = TownLogic::ins().armyArr;
              constexpr int returning = 5;
              await("a fight", [&] { return isSeen("clip_fight"); });
              snapshot("fight");
              // The list may be empty at any poll, so that is asked before its first element is
              // read.
              await("the way back", [&] { return !marches.empty() && marches[0].state == returning; });
              wait(3);
              picture("on the way back");
              await("the return", [&] { return marches.empty(); });
              picture("home");
          });
}

TEST_F(WorldTour, foundsACityAndTrades)
{
    enterTown("oldtown");
    const auto isWild = [](const GridInfo& grid) { return grid.type == GridInfo::wildLand; };
    const auto isForeign = [](const GridInfo& grid) { return grid.type == GridInfo::city && !isOwn(grid); };
    visit("a new city",
          [&]
          {
              openWorld();
              tap(cellWhere(isWild));
              // Read after the tap, when the chosen cell is the lit one, and copied, because later
              // taps light others. All checks of the founding compare with it.
              const int place = FieldLogic::ins().lightGrid;
              tap("button_mission_2");
              wait(1);
              type("input_amount", "10");
              tap("button_next");
              wait(1);
              // The first attempt has no name for the city and is answered with a message. Only
              // the second, after typing one, sends the founders.
              tap("button_march");
              waitForText("Please give the new city a name.");
              tap("button_msg_ok");
              type("input_city", "newtown");
              picture("name of the city");
              tap("button_march");
              waitUntilGone("General");
              const auto& cities = PlayerInfoLogic::ins().playerInfo.cityArr;
              // Counts on an account that begins with two cities.
              await("a founding", [&] { return cities.size() == 3; });
              // The list of cities and the cells of the land are filled separately, so the third
              // city may be known before the map shows it.
              await("the city on the map",
                    [place]
                    {
                        const auto& grids = FieldLogic::ins().gridInfos;
                        return std::ranges::any_of(grids, [place](const GridInfo& grid)
                                                   { return grid.id == place && isOwn(grid); });
                    });
              picture("founded");
              // Typed in small letters, it comes back with a capital.
              EXPECT_EQ(cities.back().name, "Newtown");
              EXPECT_EQ(cities.back().grid, place);
              tap("button_position");
              wait(1);
              tap("grid_" + std::to_string(place));
              picture("the new city");
              tap("button_enter");
              waitFor("TownView");
              wait(1);
              picture("its town");
              tap("button_map");
              waitFor("CityView");
              tap("button_map");
              waitFor("FieldView");
              wait(1);
              // Both cities are ours now, so the name has to decide. Going back into the old one
              // lets the next visits start from there.
              tap(cellWhere([](const GridInfo& grid) { return isOwn(grid) && grid.name == "Oldtown"; }));
              tap("button_enter");
              waitFor("TownView");
          });
    visit("transport",
          [&]
          {
              openWorld();
              tap(cellWhere(isForeign));
              tap("button_mission_0");
              wait(1);
              type("input_amount", "100");
              tap("button_next");
              // The next page has an entry of the same name. Typing too early could reach the one
              // for soldiers instead of the one for goods.
              wait(1);
              type("input_amount", "2500");
              picture("resources");
              tap("button_next");
              wait(1);
              tap("button_boost");
              wait(1);
              picture("boost");
              tap("button_close");
              wait(1);
              tap("button_back");
              wait(1);
              picture("resources again");
              // Closed without marching: this visit is about the pages and the way back from the
              // boost, and sends nothing.
              tap("button_close");
              waitUntilGone("MissionView");
          });
    visit("coins",
          [&]
          {
              openWorld();
              tap(cellWhere(isForeign));
              tap("button_mission_9");
              wait(1);
              type("input_coins", "100");
              picture("coins");
              tap("button_send");
              waitUntilGone("MissionView");
          });
    visit("nobody to send",
          [&]
          {
              constexpr int scouts = 2;
              // Index 2 must exist, or at() throws and the visit fails. The scouts stay away for
              // the rest of the test.
              lord().cities.front().armies.at(scouts) = 0;
              // Tells the game of the change; until then it would go on with the old number of
              // scouts.
              practice::announce(server.world, lord(), {practice::Change::city});
              wait(1);
              openWorld();
              tap(cellWhere(isForeign));
              tap("button_mission_3");
              wait(1);
              tap("button_next");
              wait(1);
              picture("nobody to send");
              tap("button_msg_ok");
              tap("button_close");
              waitUntilGone("MissionView");
          });
    visit("refused",
          [&]
          {
              openWorld();
              tap(cellWhere([](const GridInfo& grid) { return grid.type == GridInfo::camp; }));
              tap("button_mission_6");
              wait(1);
              // Nobody is chosen yet, so this brings a message. One soldier is then enough to get
              // to the next page.
              tap("button_next");
              wait(1);
              picture("nobody chosen");
              tap("button_msg_ok");
              type("input_amount", "1");
              tap("button_next");
              wait(1);
              // Set just before the march, so that nothing earlier is refused, and cleared below,
              // so that later attacks go through.
              server.game.trouble.refusals[ProtocolCode::AttackStrongHold] = 1010026;
              tap("button_march");
              waitFor("button_msg_ok");
              picture("refused");
              server.game.trouble.refusals.clear();
              tap("button_msg_ok");
              // After a refusal the mission has to stay open, so that the player can change it and
              // try again.
              EXPECT_TRUE(isSeen("MissionView"));
              tap("button_close");
              waitUntilGone("MissionView");
          });
}
