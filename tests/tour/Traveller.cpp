/*
 * The ways that several tours share: to the land outside, to the mailbox, the alliance and a
 * battle's result, and to widgets that must first be dragged into reach. They are made of the taps
 * and waits of Tour, so a missing screen fails the tour there. The drags give up silently and
 * leave it to the tap after them to fail.
 */
#include "Traveller.h"

void Traveller::openWorld()
{
    // The two cases follow each other on purpose: from the town it takes two taps on the same
    // button, from the city one, from the land none.
    if (isSeen("TownView"))
    {
        tap("button_map");
        waitFor("CityView");
    }
    if (isSeen("CityView"))
    {
        tap("button_map");
    }
    waitFor("FieldView");
    wait(1);
}

void Traveller::goTo(int x, int y)
{
    tap("button_search");
    type("input_x", std::to_string(x));
    type("input_y", std::to_string(y));
    tap("button_search_cell");
    waitUntilGone("SearchField");
    wait(1);
}

void Traveller::dragUntilInReach(std::string_view name, engine::Point from, engine::Point to)
{
    constexpr int mostDrags = 16;
    for (int drag = 0; drag < mostDrags && !eyes().findWithinReach(name); ++drag)
    {
        swipe(from, to);
        wait(0.5);
    }
}

void Traveller::tapAlong(std::string_view name, float y)
{
    const engine::Point left{240, y};
    const engine::Point right{480, y};
    // Up to 16 drags one way, then up to 16 back, as the start position is unknown. What is
    // already within reach is not dragged at all.
    dragUntilInReach(name, right, left);
    dragUntilInReach(name, left, right);
    tap(name);
}

void Traveller::tapInBar(std::string_view button)
{
    tapAlong(button, 910);
}

void Traveller::openMailbox()
{
    if (!isSeen("MailView"))
    {
        tapInBar("button_mail");
        waitFor("MailView");
        wait(1);
    }
}

void Traveller::openAlliance()
{
    tapInBar("button_alliance");
    waitFor("AllianceInfoView");
    wait(1);
}

void Traveller::declareWar(std::string_view enemy)
{
    openAlliance();
    tap("button_options");
    tap("option_diplomacy");
    waitUntilGone("OptionsView");
    type("input_enemy", enemy);
    tap("add_enemy");
    waitForText(enemy);
    wait(3);
    picture("a new enemy");
}

void Traveller::enter(std::string_view door)
{
    tapAlong(door, 560);
}

void Traveller::take(const std::string& troop, int count)
{
    // The name leads through the row to its entry, as in "troop_101/input_amount", because the
    // rows share the name of the entry.
    const std::string number = troop + "/input_amount";
    dragUntilInReach(number, {80, 560}, {80, 470}); // Beside the sliders.
    type(number, std::to_string(count));
}

void Traveller::choose(std::string_view field, int rowsBelow)
{
    constexpr float rowHeight = 42;
    tap(field);
    wait(0.2);
    const engine::Rect area = eyes().find(field)->bounds(&app().stage());
    const engine::Point middle{area.x + 60, area.y + area.height / 2};
    // Dragging up brings lower rows to the middle: two rows below means 84 up.
    swipe(middle, {middle.x, middle.y - rowHeight * static_cast<float>(rowsBelow)});
    wait(0.5);
    tapAt({20, 940}); // Anywhere else: the drum closes.
}

void Traveller::seeBattle(std::string_view result)
{
    waitFor("FightView");
    // Optional, as the battle may offer nothing to skip; the button to close is waited for either
    // way.
    touchIfOpen("skipBtn");
    waitFor("closeBtn");
    wait(2);
    snapshot(result);
    tap("closeBtn");
    waitUntilGone("FightView");
}

void Traveller::await(const std::string& what, const std::function<bool()>& hasHappened)
{
    // Seconds of the game, looked at once per second. That is ten times the 30 of waitUntil().
    constexpr int longest = 300;
    for (int seconds = 0; !hasHappened(); ++seconds)
    {
        if (seconds == longest)
        {
            fail(what + " did not happen");
        }
        wait(1);
    }
}
