// What a fully built town costs a frame, also while the cost of recruits follows the slider, and what
// switching between the maps leaves in memory. It plays the real game, so it is a tour: town_benchmark. With
// GALLIUM_NOOP=1 nothing is rasterised.

#include "GameBenchmark.h"
#include "conf/PlugEventType.h"
#include "core/notice/Notifier.h"
#include "module/building/Lots.h"
#include "module/map/town/TownLogic.h"

#include <array>
#include <iostream>

namespace
{

constexpr std::array townBuildings{5, 6, 8, 10, 11, 12, 13, 14, 15, 18, 19, 20, 21};

class TownBenchmark : public GameBenchmark
{
protected:
    void buildEverything()
    {
        practice::Lord& lord = server.world.lords.begin()->second;
        practice::City& city = lord.cities.front();
        city.buildings = {{.id = 7, .level = 9, .lot = Lots::townHall},
                          {.id = 9, .level = 9, .lot = Lots::wall}};
        for (const Lots::Lot& lot : Lots::inTown)
        {
            city.buildings.push_back({.id = townBuildings[lot.number - 1], .level = 9, .lot = lot.number});
        }
        for (const Lots::Lot& lot : Lots::outside)
        {
            city.buildings.push_back({.id = lot.number % 4 + 1, .level = 9, .lot = lot.number});
        }
        city.stock.fill(1'000'000);
        lord.coins = 1'000'000;
        TownLogic::ins().reqCityInfo();
        wait(3);
    }

    /// From no pikeman to as many as the city can pay, and back.
    void dragAmount()
    {
        Notifier::ins().sendEvent(PlugEventType::OPEN_RECRUIT);
        tap("construct_101");
        waitFor("SubBarracksRecruit");
        wait(1);
        const engine::Point start = eyes().touchPoint(*eyes().find("slider")).value();
        printDragCost(start, {start.x + 250, start.y});
        picture("recruits");
        tap("button_home");
        waitFor("TownView");
    }

    void switchMaps()
    {
        for (const char* const map : {"CityView", "FieldView", "TownView"})
        {
            tap("button_map");
            waitFor(map);
            wait(2);
        }
    }
};

} // namespace

TEST_F(TownBenchmark, measure)
{
    enterTown();
    buildEverything();
    picture("full town");
    printFrameCost();
    dragAmount();

    switchMaps();
    const double first = megabytes();
    for (int time = 1; time < 10; ++time)
    {
        switchMaps();
    }
    std::cout << "memory_mb_after_1=" << first << " after_10=" << megabytes() << '\n';
}
