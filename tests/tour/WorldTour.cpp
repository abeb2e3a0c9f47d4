#include "Tour.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/town/TownLogic.h"
#include "module/player/PlayerInfoLogic.h"

#include <algorithm>
#include <cstdlib>

namespace
{

/// The nearest cell of that kind in the window on show, by the name that it has on the stage.
template<class Condition>
std::string cellWhere(Condition isWanted)
{
    const FieldLogic& field = FieldLogic::ins();
    const GridInfo* best = nullptr;
    const auto distance = [&field](const GridInfo& grid)
    {
        return std::abs(grid.id / 1000 - field.currentGridId / 1000) * 2 +
               std::abs(grid.id % 1000 - field.currentGridId % 1000);
    };
    for (const GridInfo& grid : field.gridInfos)
    {
        if (isWanted(grid) && (!best || distance(grid) < distance(*best)))
        {
            best = &grid;
        }
    }
    return best ? "grid_" + std::to_string(best->id) : "no such cell in the window";
}

bool isOwn(const GridInfo& grid)
{
    return grid.type == GridInfo::city && grid.ower == static_cast<int>(PlayerInfoLogic::ins().playerInfo.id);
}

class WorldTour : public Tour
{
protected:
    void openWorld()
    {
        while (!isSeen("FieldView"))
        {
            tap("button_map");
            wait(1);
        }
    }

    void goTo(int x, int y)
    {
        tap("button_search");
        type("input_x", std::to_string(x));
        type("input_y", std::to_string(y));
        tap("button_search_cell");
        waitUntilGone("SearchField");
        wait(1);
    }

    void closePopup()
    {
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
    visit(
        "cells",
        [&]
        {
            openWorld();
            tap(cellWhere(isOwn));
            picture("own city");
            closePopup();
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
              closePopup();
              goTo(1, 999);
              closePopup();
              picture("corner of the world");
          });
    visit("bookmarks",
          [&]
          {
              openWorld();
              tap("button_bookmarks");
              wait(1);
              picture("bookmarks");
              tap("go_2");
              waitUntilGone("Favorites");
              picture("bookmarked place");
              tap("button_bookmark");
              picture("new bookmark");
              tap("button_no");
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
              snapshot("horse");
              waitUntilGone("HorseView");
              tap("queue_0101011");
              picture("on the way");
              const std::vector<March>& marches = TownLogic::ins().armyArr;
              constexpr int returning = 5;
              const auto isFighting = [&] { return eyes().find("clip_fight") && isSeen("clip_fight"); };
              for (int seconds = 0; seconds < 120 && !isFighting(); ++seconds)
              {
                  wait(1);
              }
              snapshot("fight");
              for (int seconds = 0; seconds < 60 && (marches.empty() || marches[0].state != returning);
                   ++seconds)
              {
                  wait(1);
              }
              wait(3);
              picture("on the way back");
              for (int seconds = 0; seconds < 120 && !marches.empty(); ++seconds)
              {
                  wait(1);
              }
              EXPECT_TRUE(marches.empty());
              picture("home");
          });
}
