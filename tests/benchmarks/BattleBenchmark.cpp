// What a full battlefield costs a frame, what replays leave in memory, and how long a player waits for one.

#include "GameBenchmark.h"
#include "conf/PlugEventType.h"
#include "core/notice/Notifier.h"
#include "server/features/Neighbours.h"
#include "tour/Battles.h"

#include <chrono>

namespace
{

class BattleBenchmark : public GameBenchmark
{
protected:
    /// Eleven kinds a side, and every fortification.
    static FightVO siege()
    {
        Army town = armyOf(900);
        town.forts = {40, 30, 20, 0, 10, 10};
        FightVO battle = record(FightVO::city, armyOf(900), town);
        battle.dId = practice::neighbourId(1, 1);
        return battle;
    }

    /// From the server's answer to the first picture. Several threads read the pictures meanwhile.
    void open()
    {
        const auto start = std::chrono::steady_clock::now();
        Notifier::ins().sendEvent(PlugEventType::OPEN_FIGHT, siege());
        do
        {
            engine::MainLoop::ins().skip(17);
            app().turn();
        } while (!isSeen("FightView"));
        const std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - start;
        std::cout << "first_frame_ms=" << time.count() << '\n';
    }

    void leave()
    {
        touchIfOpen("skipBtn");
        tap("closeBtn");
        waitUntilGone("FightView");
    }

    void watch()
    {
        open();
        wait(3);
        leave();
    }
};

} // namespace

TEST_F(BattleBenchmark, measure)
{
    enterTown();
    open();
    wait(2);
    printFrameCost();
    leave();
    const double first = megabytes();
    for (int time = 1; time < 10; ++time)
    {
        watch();
    }
    std::cout << "memory_mb_after_1=" << first << " after_10=" << megabytes() << '\n';
}
