/*
 * Forms the alliances of a zone's neighbours and gives them a past. distribute splits the numbers
 * of the neighbours into groups, line turns a group into lords with the future host in front, and
 * found makes an alliance of them with roles, journal, points and skills. The groups match
 * beginnings() by index, and the id is that index plus one. The neighbours have to be in the world
 * before foundAlliances runs, and each group needs at least one lord.
 */
#include "server/features/alliances/Beginnings.h"

#include "server/features/Neighbours.h"
#include "server/features/alliances/Journal.h"
#include "server/features/alliances/Oakshield.h"
#include "server/features/alliances/Points.h"
#include "server/world/Fate.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

constexpr std::int64_t day = 24 * 3600;

/// An alliance with those of its members whom everybody knows, the host first.
struct Beginning
{
    std::string_view name;
    // Numbers within the zone, not ids of lords; neighbourId converts them.
    std::vector<int> known;
};

const std::vector<Beginning>& beginnings()
{
    // The order matters: index 0 becomes id 1, which is oakshieldId, and distribute fills that
    // group apart from the rest. A new line in the middle would shift the ids of those after it.
    static const std::vector<Beginning> all{
        {"Oakshield", {17, 11, 6, 1, 0}},
        {"Red Lantern", {14, 3, 13, 5}},
        {"Grey Heron", {8, 10, 19, 16, 9}},
        {"Friends of the Forge", {}},
        {"Silver Brook", {}},
        {"Iron Kettle", {}},
        {"White Gate", {}},
        {"Seven Bridges", {}},
        {"Black Ram", {}},
        {"Golden Sheaf", {}},
        {"Night Watch", {}},
        {"Salt and Bread", {}},
        {"Old Mill", {}},
        {"Blue Anvil", {}},
        {"Green Boughs", {}},
        {"Wolf and Lamb", {}},
        {"Last Lantern", {}},
        {"Stone Circle", {}},
        {"Merry Millers", {}},
        {"High Hedge", {}},
        {"Copper Crown", {}},
        {"Barley Knights", {}},
        {"Dawn Riders", {}},
        {"Fox and Goose", {}},
        {"Winter Court", {}},
        {"Three Towers", {}},
        {"Long Table", {}},
        {"Honest Geese", {}},
    };
    return all;
}

constexpr std::array introductions{
    "We share bread, walls and the blame. New lords are welcome, if they wipe their boots.",
    "Founded over a bowl of soup, and still warm. We march on Thursdays.",
    "Our gate is open. It has been stuck since spring, but we like it that way.",
    "We help each other build, and we never ask where the ladder went.",
    "Brave by day, asleep by night, hungry all the time. Bring a friend and a spoon.",
};

constexpr std::array announcements{
    "Whoever has borrowed the big drum: please bring it back before the next march.",
    "Send your scouts out before your soldiers. The soldiers have asked for it.",
    "The feast is moved to the barn. The barn is moved to the hill.",
    "Please give your flags to the alliance and not to your children.",
};

// Of the numbers that distribute hands out, 24 stays alone and 25 doesn't. Those in the known
// lists aren't asked, which is why 8 and 16 can belong to Grey Heron.
bool isLoner(int number)
{
    constexpr int oneInEight = 8;
    return number % oneInEight == 0;
}

/// Fills Oakshield first, and the others in turn.
std::vector<std::vector<int>> distribute()
{
    constexpr std::size_t membersOfOakshield = 27;
    std::vector<std::vector<int>> groups;
    std::ranges::transform(beginnings(), std::back_inserter(groups), &Beginning::known);
    std::size_t next = 0;
    for (int number = acquaintanceCount; number < neighboursInZone; ++number)
    {
        if (isLoner(number))
        {
            continue;
        }
        if (groups[0].size() < membersOfOakshield)
        {
            groups[0].push_back(number);
            continue;
        }
        // Goes round the groups from 1 to 27 and never hits Oakshield at 0: of 28 groups, 0 leads
        // to 1, 26 to 27, and 27 back to 1.
        next = next % (groups.size() - 1) + 1;
        groups[next].push_back(number);
    }
    return groups;
}

/// The most famous lead, but nobody takes the place of those whom everybody knows.
std::vector<Lord*> line(World& world, int zone, const std::vector<int>& numbers, std::size_t known)
{
    std::vector<Lord*> lords;
    std::ranges::transform(numbers, std::back_inserter(lords),
                           [&](int number) { return world.findLord(neighbourId(zone, number)); });
    // The known ones in front keep their order, and with it their host. In a group without any,
    // the lord with the highest prestige comes first and will be the host.
    std::ranges::stable_sort(lords.begin() + static_cast<std::ptrdiff_t>(known), lords.end(), std::greater(),
                             &Lord::prestige);
    return lords;
}

int usualPoints(const std::vector<Lord*>& lords, Fate& fate)
{
    // For 27 lords, a pick of 30 and a first lord with a prestige of 5400 this is 810 + 5 = 815.
    return static_cast<int>(lords.size()) * fate.pick(20, 40) + lords.front()->prestige / 1000;
}

/// All but those of the last level are spent.
void spendSkillPoints(Alliance& alliance, Fate& fate)
{
    // With 12 points free and 5 per level, 7 would be spent, perhaps 3 on attack and 4 on defence.
    // The maximum keeps this at 0 when less than a level is free.
    const int points = std::max(freeSkillPoints(alliance) - skillPointsPerLevel, 0);
    alliance.attack = fate.pick(0, points);
    alliance.defence = points - alliance.attack;
}

Alliance found(World& world, int id, std::string_view name, const std::vector<Lord*>& lords)
{
    const std::size_t viceHosts = 1 + lords.size() / 10;
    Fate fate{lords.front()->id};
    Alliance alliance{.id = id, .name = std::string(name)};
    // There are five introductions and four announcements, so the same pair returns only after 20
    // ids: 1 and 21 share both.
    alliance.introduction = introductions[id % introductions.size()];
    alliance.announcement = announcements[id % announcements.size()];
    // Each member joins one to six days after the one before, which keeps the journal in order.
    // Oakshield's 26 joiners take 156 days at most, so even a founding 200 days ago leaves them
    // all in the past.
    std::int64_t time = world.now - fate.pick(200, 400) * day;
    alliance.journal.push_back({int(Event::founded), time, lords.front()->name});
    for (const Lord* const lord : lords)
    {
        const std::size_t place = alliance.members.size();
        // For 27 lords viceHosts is 3. Places 0 to 3 get the role here, and place 0 becomes the
        // host after the loop, which leaves three.
        alliance.members.push_back({lord->id, place <= viceHosts ? Member::viceHost : Member::ordinary});
        if (place > 0)
        {
            time += fate.pick(1, 6) * day;
            alliance.journal.push_back({int(Event::joined), time, lord->name});
        }
    }
    alliance.members.front().role = Member::host;
    alliance.points = usualPoints(lords, fate);
    spendSkillPoints(alliance, fate);
    return alliance;
}

} // namespace

void foundAlliances(World& world, int zone)
{
    Alliances& state = world.zones[zone].get<Alliances>();
    // A second founding would overwrite the alliances with these ids and all that has happened in
    // them since.
    if (state.foundingTime != 0)
    {
        return;
    }
    state.foundingTime = world.now;
    state.nextHour = world.now + 3600;
    const std::vector<std::vector<int>> groups = distribute();
    for (std::size_t i = 0; i < groups.size(); ++i)
    {
        const Beginning& beginning = beginnings()[i];
        const int id = static_cast<int>(i) + 1;
        state.alliances[id] =
            found(world, id, beginning.name, line(world, zone, groups[i], beginning.known.size()));
    }
    enrichOakshield(world, zone);
}

} // namespace practice
