#pragma once

#include "engine/platform/MainLoop.h"
#include "tour/Tour.h"

#include <chrono>
#include <ctime>
#include <fstream>
#include <functional>
#include <iostream>

/// Plays the real game and tells what it costs. With GALLIUM_NOOP=1 nothing is rasterised.
class GameBenchmark : public Tour
{
protected:
    /// The processor's time for a frame, from input to what the graphics card is sent. `act`: what the player
    /// does in each.
    double frameCost(const std::function<void()>& act = [] {})
    {
        constexpr int frames = 1200;
        const std::clock_t start = std::clock();
        for (int frame = 0; frame < frames; ++frame)
        {
            engine::MainLoop::ins().skip(frame % 3 == 0 ? 16 : 17);
            act();
            app().turn();
        }
        return static_cast<double>(std::clock() - start) * 1000 / CLOCKS_PER_SEC / frames;
    }

    void printFrameCost(const std::function<void()>& act = [] {})
    {
        constexpr double frameMilliseconds = 1000.0 / 60;
        const double cost = frameCost(act);
        std::cout << "frame_cpu_ms=" << cost << " share_of_frame=" << cost / frameMilliseconds << '\n';
    }

    /// While a finger goes to and fro between two points.
    void printDragCost(engine::Point from, engine::Point to)
    {
        engine::Stage& stage = app().stage();
        stage.touch(1, engine::TouchPhase::began, from);
        int step = 0;
        printFrameCost(
            [&]
            {
                constexpr int way = 200;
                const int place = ++step * 7 % (2 * way);
                const float part = static_cast<float>(place < way ? place : 2 * way - place) / way;
                stage.touch(1, engine::TouchPhase::moved,
                            {from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part});
            });
        stage.touch(1, engine::TouchPhase::ended, from);
    }

    /// How long we work from a player's act until something is reached, without what moves on the way.
    double millisecondsUntil(const std::function<void()>& act, const std::function<bool()>& isReached)
    {
        const auto start = std::chrono::steady_clock::now();
        act();
        while (!isReached())
        {
            engine::MainLoop::ins().skip(17);
            app().turn();
            server.turn();
        }
        return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
    }

    static double megabytes()
    {
        std::ifstream file("/proc/self/statm");
        double pages = 0;
        file >> pages >> pages;
        return pages * 4096 / 1e6;
    }
};
