// What a frame costs while a finger drags a land that 50 armies cross, how long the world takes to open, and
// what visits leave in memory.

#include "GameBenchmark.h"
#include "conf/LogicEventType.h"
#include "core/logic/LocalLogic.h"
#include "core/notice/Notifier.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/town/TownLogic.h"

namespace
{

class WorldBenchmark : public GameBenchmark
{
protected:
    /// From the tap to the first window.
    void open()
    {
        // The button leads from the town to CityView, from there to the field, and from the field
        // back to the town.
        tap("button_map");
        waitFor("CityView");
        wait(1);
        // Without this, the grids of an earlier visit would satisfy isThere at once and nothing
        // would be measured.
        FieldLogic::ins().forget();
        const auto isThere = [] { return !FieldLogic::ins().gridInfos.empty(); };
        std::cout << "first_window_ms=" << millisecondsUntil([&] { tap("button_map"); }, isThere) << '\n';
        wait(1);
    }

    void leave()
    {
        tap("button_map");
        waitFor("TownView");
        wait(1);
    }

    // Puts 50 armies straight into the town's list. The town must have been entered, as their
    // targets are counted from its grid.
    static void sendArmies()
    {
        constexpr int count = 50;
        const auto home = static_cast<int>(TownLogic::ins().cityInfo()->gridid);
        std::vector<March>& marches = TownLogic::ins().armyArr;
        marches.clear();
        for (int number = 0; number < count; ++number)
        {
            // The two parts run from -5000 to 5000 and from -4 to 4. Army 0 goes to home - 5004,
            // army 16 to home + 3. As 11 and 9 share no divisor, no target comes twice among 50.
            const int target = home + (number % 11 - 5) * 1000 + number % 9 - 4;
            marches.emplace_back(
                Record("simplearmy")
                    .set("waterid", std::to_string(number))
                    .set("state", 1)
                    .set("starttime", static_cast<int>(LocalLogic::ins().serverTime) - number)
                    .set("arrivetime", 1000)
                    .set("targetgrid", target));
        }
        // The list was changed directly, so the listeners have to be told.
        Notifier::ins().sendEvent(LogicEventType::FIELD_SIMPLE_ARMY);
    }
};

} // namespace

TEST_F(WorldBenchmark, measure)
{
    enterTown("oldtown");
    open();
    sendArmies();
    printDragCost({188, 500}, {388, 400});
    wait(1);
    leave();
    // Read after the first visit, the only one with armies sent by hand.
    const double first = megabytes();
    for (int time = 1; time < 10; ++time)
    {
        open();
        leave();
    }
    std::cout << "memory_mb_after_1=" << first << " after_10=" << megabytes() << '\n';
}
