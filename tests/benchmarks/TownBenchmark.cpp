// What a fully built town costs a frame, and what switching between the maps leaves in memory. It plays the
// real game, so it is a tour: town_benchmark. With GALLIUM_NOOP=1 nothing is rasterised.

#include "engine/platform/MainLoop.h"
#include "module/building/Lots.h"
#include "module/map/town/TownLogic.h"
#include "tour/Tour.h"

#include <array>
#include <ctime>
#include <fstream>
#include <iostream>

namespace
{

constexpr std::array townBuildings{5, 6, 8, 10, 11, 12, 13, 14, 15, 18, 19, 20, 21};
constexpr double frameMilliseconds = 1000.0 / 60;

class TownBenchmark : public Tour
{
protected:
    void buildEverything()
    {
        practice::City& city = server.world.lords.begin()->second.cities.front();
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
        TownLogic::ins().reqCityInfo();
        wait(3);
    }

    /// The processor's time for a frame, from input to what the graphics card is sent.
    double frameCost()
    {
        constexpr int frames = 1200;
        const std::clock_t start = std::clock();
        for (int frame = 0; frame < frames; ++frame)
        {
            engine::MainLoop::ins().skip(frame % 3 == 0 ? 16 : 17);
            app().turn();
        }
        return static_cast<double>(std::clock() - start) * 1000 / CLOCKS_PER_SEC / frames;
    }

    void switchMaps()
    {
        tap("button_map");
        waitFor("CityView");
        wait(2);
        tap("button_map");
        waitFor("TownView");
        wait(2);
    }

    static double megabytes()
    {
        std::ifstream file("/proc/self/statm");
        double pages = 0;
        file >> pages >> pages;
        return pages * 4096 / 1e6;
    }
};

} // namespace

TEST_F(TownBenchmark, measure)
{
    enterTown();
    buildEverything();
    picture("full town");
    const double cost = frameCost();
    std::cout << "frame_cpu_ms=" << cost << " share_of_frame=" << cost / frameMilliseconds << '\n';

    switchMaps();
    const double first = megabytes();
    for (int time = 1; time < 10; ++time)
    {
        switchMaps();
    }
    std::cout << "memory_mb_after_1=" << first << " after_10=" << megabytes() << '\n';
}
