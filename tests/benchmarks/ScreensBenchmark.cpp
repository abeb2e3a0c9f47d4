// How long players wait for the sign-in screen and for their town, and what remains in memory after they have
// looked behind every door, and after a second round.

#include "GameBenchmark.h"
#include "engine/texture/TextureStore.h"

namespace
{

class ScreensBenchmark : public GameBenchmark
{
protected:
    // Three taps on button_map lead through the three maps and back to the first, so a second
    // round starts where this one did.
    void goRound()
    {
        opened = 0;
        for (int map = 0; map < 3; ++map)
        {
            lookBehindDoors();
            swipe({500, 915}, {50, 915}); // The rest of the main bar.
            wait(1);
            lookBehindDoors();
            swipe({50, 915}, {500, 915});
            wait(1);
            tap("button_map");
            wait(3);
        }
        std::cout << "opened=" << opened << " memory_mb=" << megabytes()
                  << " pictures_mb=" << static_cast<double>(engine::TextureStore::bytesOnCard()) / 1e6
                  << '\n';
    }

private:
    // Returns names rather than the buttons, because the buttons may be gone once another view has
    // opened. button_map is left out, as touching it would change the map in the middle of a
    // round.
    std::set<std::string> namesOfButtons(std::string_view beginning) const
    {
        std::set<std::string> names;
        for (const engine::DisplayObject* const button : eyes().buttons())
        {
            if (button->name().starts_with(beginning) && button->name() != "button_map")
            {
                names.insert(button->name());
            }
        }
        return names;
    }

    void lookBehindDoors()
    {
        // The doors are listed before the first is opened, so buttons inside the views do not
        // count as doors.
        std::set<std::string> doors = namesOfButtons("building_");
        doors.merge(namesOfButtons("button_"));
        for (const std::string& door : doors)
        {
            // A button that cannot be touched now, perhaps because it lies outside the visible
            // part of the bar, is passed over and not counted.
            if (!touchIfOpen(door))
            {
                continue;
            }
            wait(2);
            ++opened;
            // Listed only now, since the tabs belong to the view that has just opened.
            for (const std::string& tab : namesOfButtons("tab_"))
            {
                opened += touchIfOpen(tab) ? 1 : 0;
                wait(1);
            }
            findWayBack("button_map");
            wait(1);
        }
    }

    int opened = 0; ///< Doors and tabs.
};

} // namespace

TEST_F(ScreensBenchmark, measure)
{
    enterTown("oldtown");
    // The town has been entered once already, so this measures a new start within a running
    // process.
    const double signIn = millisecondsUntil([&] { start(); }, [&] { return isSeen("sign_play_now"); });
    const double town = millisecondsUntil([&] { tap("sign_play_now"); }, [&] { return isSeen("TownView"); });
    std::cout << "sign_in_ms=" << signIn << " town_ms=" << town << '\n';
    wait(2);
    goRound();
    // Does the same again: memory that still rises here is not explained by first loading.
    goRound();
}
