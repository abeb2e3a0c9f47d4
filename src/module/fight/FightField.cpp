/*
 * Puts both armies of a FightCourse on fixed places and plays single blows on them. initUI fills
 * two layers: ground holds the units, and air holds their fronts so that these cover everybody.
 * setOut also records each unit under its side and id, where showAttack and showHit look it up.
 * Whoever is not found there is left out of the show.
 */
#include "module/fight/FightField.h"

#include "module/fight/unit/FightUnit.h"

#include <algorithm>

namespace
{

/// A row of places that leads to the right and down.
struct Run
{
    Point start;
    int length;
};

// Places are numbered run by run: 0 to 10 serve the defender, 11 to 21 the invader and 22 to 26
// the forts. A changed length shifts all later numbers, and the lengths must add up to placeCount.
constexpr std::array runs{Run{{300, 0}, 2}, Run{{100, 21}, 4}, Run{{0, 85}, 5}, Run{{0, 290}, 5},
                          Run{{0, 397}, 4}, Run{{0, 504}, 2},  Run{{0, 185}, 5}};
constexpr int placeCount = 27;
constexpr Point step{100, 43};
constexpr Point origin{80, 240};

// The second run, for instance, fills places 2 to 5 with (100, 21), (200, 64), (300, 107) and
// (400, 150).
constexpr std::array<Point, placeCount> pattern = []
{
    std::array<Point, placeCount> points{};
    std::size_t next = 0;
    for (const Run& run : runs)
    {
        for (int index = 0; index < run.length; ++index)
        {
            const auto steps = static_cast<float>(index);
            points[next++] = {run.start.x + steps * step.x, run.start.y + steps * step.y};
        }
    }
    return points;
}();

// In the order in which they are taken.
constexpr std::array invaderPlaces{12, 13, 11, 16, 17, 14, 18, 20, 21, 15, 19};
constexpr std::array defenderPlaces{9, 8, 10, 5, 4, 7, 3, 0, 1, 6, 2};
constexpr std::array fortPlaces{24, 23, 25, 22, 26};

} // namespace

// Only references are kept, so the battle and the pictures must outlive the field.
FightField::FightField(const FightCourse& battle, const engine::AssetManager& pictures)
    : course(battle), assets(pictures)
{
    setTouchable(false);
}

void FightField::initUI()
{
    setPosition(origin.x, origin.y);
    ground = &addChild<Container>();
    air = &addChild<Container>();
    setOut(course.side(true).troops, true, invaderPlaces);
    setOut(course.side(false).troops, false, defenderPlaces);
    setOut(course.side(false).forts, false, fortPlaces);
    // setOut adds units in the order in which places are taken, not by depth. Whoever stands lower
    // on the screen must be drawn later to cover those behind.
    ground->sortChildren([](const DisplayObject& one, const DisplayObject& other)
                         { return one.y() < other.y(); });
}

/// Whoever has no look or finds no place fights unseen.
template<std::size_t Count>
void FightField::setOut(const std::vector<FightCourse::Unit>& units, bool isInvader,
                        const std::array<int, Count>& places)
{
    std::size_t taken = 0;
    for (const FightCourse::Unit& each : units)
    {
        const UnitLook* const look = UnitLook::find(each.id);
        if (look && taken < places.size())
        {
            const Point place = pattern[places[taken++]];
            auto& unit = ground->addChild<FightUnit>(assets, *look, isInvader);
            unit.setPosition(place.x, place.y);
            // The front goes to the other layer and does not follow the unit there, so it needs
            // the same position itself.
            unit.front()->setPosition(place.x, place.y);
            air->addChild(unit.front());
            unitsOf(isInvader).emplace(each.id, &unit);
        }
    }
}

FightUnit* FightField::find(bool isInvader, int id)
{
    const Units& units = unitsOf(isInvader);
    const auto unit = units.find(id);
    return unit == units.end() ? nullptr : unit->second;
}

void FightField::showAttack(const FightCourse::Blow& blow)
{
    if (FightUnit* const actor = find(blow.isInvaders, blow.actor))
    {
        actor->showAttack();
    }
}

void FightField::showHit(const FightCourse::Blow& blow)
{
    FightUnit* const target = find(!blow.isInvaders, blow.target);
    if (!target)
    {
        return;
    }
    air->addChild(target->front()); // Above all that still flies elsewhere.
    // A striker who cannot be seen only costs the skill; the harm is shown all the same.
    if (FightUnit* const actor = find(blow.isInvaders, blow.actor))
    {
        actor->showSkill(*target);
    }
    target->showHarm(blow.harm, blow.lastCount);
}
