/*
 * Fills a grown lord's mailbox with reports of marches that were really played, but in a copy of
 * the world. remember goes through the table in order, and relive sends each army and runs the
 * usual march turns until things are quiet. Afterwards only the reports, moved back in time, and
 * the last id return to the real world; the copy with its battles is thrown away. The lord needs a
 * second city, and enough neighbours for the numbers in the table.
 */
#include "server/features/marches/Memories.h"

#include "server/features/Mails.h"
#include "server/features/marches/Progress.h"
#include "server/world/Camps.h"
#include "server/world/Land.h"

#include <algorithm>

namespace practice
{

namespace
{

/// Soldiers by their places in an army.
enum Kind
{
    // These are positions in the troop list, not unit ids.
    workers = 0,
    scouts = 2,
    militiamen = 3,
    pikemen = 4,
    cavalry = 6,
    everybody ///< Who fights, so many of each kind.
};

struct Memory
{
    enum Goal
    {
        camp,      ///< Of a level.
        neighbour, ///< The nearest, the next one …
        village,   ///< Of a neighbour who has just founded it.
        outpost,
        wildLand,
        home ///< Of the lord who remembers, while a neighbour marches.
    };

    Mission mission;
    Goal goal;
    int number; ///< Of the camp's level, or of the neighbour.
    Kind kind;
    // For everybody, this many of each kind from the pikemen on.
    int soldiers;
};

// The order matters, because each march finds the world as the earlier ones left it: soldiers are
// gone, and cities may have changed.
constexpr auto marchesOfThePast = std::to_array<Memory>({
    {Mission::attackCamp, Memory::camp, 1, pikemen, 200},
    {Mission::scout, Memory::neighbour, 0, scouts, 4},
    {Mission::scout, Memory::neighbour, 1, scouts, 6},
    {Mission::scout, Memory::neighbour, 2, scouts, 6},
    {Mission::scout, Memory::neighbour, 3, scouts, 6},
    {Mission::transport, Memory::outpost, 0, workers, 50},
    {Mission::attackCamp, Memory::camp, 3, cavalry, 900},
    {Mission::scout, Memory::home, 4, scouts, 3},
    {Mission::scout, Memory::home, 5, scouts, 3},
    {Mission::invade, Memory::home, 4, pikemen, 150},
    {Mission::transport, Memory::home, 0, workers, 80},
    {Mission::invade, Memory::neighbour, 4, pikemen, 5},
    {Mission::conquer, Memory::neighbour, 4, everybody, 1'800},
    {Mission::conquer, Memory::village, 0, everybody, 200},
    {Mission::invade, Memory::village, 0, everybody, 100},
    {Mission::invade, Memory::village, 0, cavalry, 500}, // Nobody is left there.
    {Mission::reinforce, Memory::neighbour, 0, pikemen, 300},
    {Mission::reinforce, Memory::home, 0, pikemen, 200},
    {Mission::station, Memory::outpost, 0, pikemen, 100},
    {Mission::invade, Memory::home, 5, everybody, 20'000},
    {Mission::transport, Memory::neighbour, 0, workers, 40},
    {Mission::foundCity, Memory::wildLand, 0, militiamen, 1},
    {Mission::attackCamp, Memory::camp, 5, pikemen, 60},
    {Mission::attackCamp, Memory::camp, 4, cavalry, 1'500},
});

/// The neighbours around a city, the nearest first.
std::vector<Residence> neighboursOf(World& world, const Lord& lord)
{
    const int home = lord.cities.front().grid;
    std::vector<Residence> others;
    // Looks only at the lord's own zone and leaves out residents who are not neighbours.
    for (const auto& [cell, residence] : residencesIn(world, zoneOf(lord.id)))
    {
        if (isNeighbour(residence.lord->id))
        {
            others.push_back(residence);
        }
    }
    // Squared distances sort just like real ones. The stable sort keeps equally distant neighbours
    // in their given order, so a number in the table means the same one each time.
    std::ranges::stable_sort(
        others, {}, [home](const Residence& other) { return squaredDistance(home, other.city->grid); });
    return others;
}

int findVillage(World& world, const Lord& lord)
{
    const std::vector<Residence> neighbours = neighboursOf(world, lord);
    // A city without buildings counts as just founded. If there is none, the nearest neighbour
    // serves, so there must be at least one.
    const auto village = std::ranges::find_if(neighbours, [](const Residence& other)
                                              { return other.city->buildings.empty(); });
    return (village == neighbours.end() ? neighbours.front() : *village).city->grid;
}

int findCamp(const Lord& lord, int level)
{
    constexpr int radius = 60;
    const int home = lord.cities.front().grid;
    // Takes the first camp of that level in the order of the search, which need not be the
    // nearest.
    for (const auto& [cell, other] : campsIn(zoneOf(lord.id), Area::around(home, radius)))
    {
        if (other == level)
        {
            return cell;
        }
    }
    return home; // Nothing happens there.
}

int findTarget(World& world, const Lord& lord, const Memory& memory)
{
    switch (memory.goal)
    {
    case Memory::camp:
        return findCamp(lord, memory.number);
    case Memory::neighbour:
        // Counted from zero; a number beyond the last neighbour throws.
        return neighboursOf(world, lord).at(memory.number).city->grid;
    case Memory::village:
        return findVillage(world, lord);
    case Memory::outpost:
        return lord.cities.at(1).grid;
    case Memory::wildLand:
        return freeCellNear(world, zoneOf(lord.id), lord.cities.front().grid);
    case Memory::home:
        break;
    }
    return lord.cities.front().grid;
}

/// Lets an army go and come home.
void relive(World& past, Lord& lord, const Memory& memory)
{
    constexpr std::int64_t way = 600;
    const int target = findTarget(past, lord, memory);
    // When the goal is the lord's home, the army sets out from a neighbour's city instead. The
    // list is temporary, but it points to the city itself, so the reference stays good.
    City& start =
        memory.goal == Memory::home ? *neighboursOf(past, lord).at(memory.number).city : lord.cities.front();
    March march{.id = "MA" + std::to_string(past.nextId()),
                .mission = memory.mission,
                .stage = March::outward,
                .target = target,
                .troops = std::vector<int>(start.armies.size()),
                .cityName = "Newtown",
                .startTime = past.now,
                .arrivalTime = past.now + way,
                .seconds = way};
    // Everybody is not a position: it fills from the pikemen to the end, so workers and scouts
    // stay at home. Other kinds fill one place only.
    const auto first = march.troops.begin() + (memory.kind == everybody ? pikemen : memory.kind);
    std::fill(first, memory.kind == everybody ? march.troops.end() : first + 1, memory.soldiers);
    // A memory may send more than the city has. The city then drops to zero instead of below it,
    // while the march keeps its full number.
    std::ranges::transform(start.armies, march.troops, start.armies.begin(),
                           [](int all, int gone) { return std::max(all - gone, 0); });
    if (memory.mission == Mission::transport)
    {
        // Comes out of nowhere: the sending city's stock is not reduced.
        march.cargo = {4000, 9000, 2500, 6000};
    }
    start.states.get<Marches>().marches.push_back(std::move(march));
    // Jumps from one move to the next, so that time passes without waiting. The limit moves along
    // with the clock: it ends once the next move is 6,000 seconds or more away from the latest
    // one.
    for (std::int64_t next = nextMove(past); next < past.now + 10 * way; next = nextMove(past))
    {
        past.now = next;
        moveArmies(past);
    }
}

void remember(World& world, Lord& lord)
{
    constexpr int pauseSeconds = 1800;
    constexpr int unread = 3;
    World past = world;
    // The lord has to be looked up again in the copy, as the reference passed in belongs to the
    // real world.
    Lord& younger = *past.findLord(lord.id);
    // Leaves only the new reports to be copied back, without doubling older mail.
    younger.states.get<Mails>().mails.clear();
    for (const Memory& memory : marchesOfThePast)
    {
        relive(past, younger, memory);
        past.now += pauseSeconds;
    }
    std::vector<Mail>& reports = younger.states.get<Mails>().mails;
    for (Mail& report : reports)
    {
        // If the real time is 10,000 and the copy ended at 50,000, a report of 49,000 becomes
        // 9,000.
        report.time -= past.now - world.now; // It was then, not in days to come.
        // The last three in the list stay unread: of 10 reports, the first 7 are marked as read.
        report.isRead = &report + unread <= &reports.back();
    }
    std::vector<Mail>& mails = lord.states.get<Mails>().mails;
    mails.insert(mails.begin(), reports.begin(), reports.end());
    // Ids given out in the copy appear in the reports, so the real world goes on counting after
    // them.
    world.lastId = past.lastId;
}

} // namespace

Feature memories()
{
    return {.name = "memories", .grow = remember};
}

} // namespace practice
