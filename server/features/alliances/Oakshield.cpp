#include "server/features/alliances/Oakshield.h"

#include "server/features/Neighbours.h"
#include "server/features/alliances/Journal.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

constexpr std::int64_t day = 24 * 3600;

enum class Who
{
    nobody,
    lord,
    alliance
};

/// News of each kind, with what its sentence needs.
struct News
{
    Event event;
    Who target = Who::nobody;
    int targetId = 0;
    std::int64_t info = 0;
    bool hasSource = true;
};

constexpr int fireFlag = 165;
constexpr std::int64_t highHalf = std::int64_t(1) << 32;

constexpr std::array news{
    News{Event::left},
    News{Event::applied},
    News{Event::becameViceHost},
    News{Event::ceasedAsViceHost},
    News{Event::becameHost},
    News{Event::changedIntroduction},
    News{Event::changedAnnouncement},
    News{Event::appointed, Who::lord},
    News{Event::changedTitles},
    News{Event::invited, Who::lord},
    News{Event::dismissed, Who::lord},
    News{Event::welcomed, Who::lord},
    News{Event::turnedDown, Who::lord},
    News{Event::reachedOut, Who::alliance},
    News{Event::heardFrom, Who::alliance},
    News{Event::demoted, Who::lord},
    News{Event::wantsFriendship, Who::alliance, 0, 0, false},
    News{Event::refusedFriendship, Who::alliance, 0, 0, false},
    News{Event::isFriend, Who::alliance, 0, 0, false},
    News{Event::isNoFriend, Who::alliance, 0, 0, false},
    News{Event::isEnemy, Who::alliance, 0, 0, false},
    News{Event::listedFriend, Who::alliance},
    News{Event::listedEnemy, Who::alliance},
    News{Event::gaveFlag, Who::nobody, fireFlag},
    News{Event::earnedPoints, Who::nobody, 0, 250},
    News{Event::fought, Who::nobody, 0, 512 * highHalf + 498},
    News{Event::cameToAid, Who::lord},
    News{Event::distributedPoints},
    News{Event::madeRoom, Who::lord, 0, 0, false},
    News{Event::declaredWar, Who::alliance},
    News{Event::madePeace, Who::alliance},
    News{Event::wonWar, Who::alliance},
    News{Event::plundered, Who::lord},
    News{Event::wasPlundered, Who::lord},
};

Alliance& other(World& world, int zone, std::string_view name)
{
    return *findAlliance(world, zone, name);
}

void writeJournal(World& world, int zone, Alliance& oakshield)
{
    std::int64_t time = world.now - static_cast<std::int64_t>(news.size()) * day;
    std::size_t next = 0;
    const auto somebody = [&]
    { return world.findLord(oakshield.members[next++ % oakshield.members.size()].lord)->name; };
    for (const News& each : news)
    {
        Entry entry{.code = int(each.event), .time = time, .targetId = each.targetId, .info = each.info};
        entry.source = each.hasSource ? somebody() : "";
        entry.target = each.target == Who::lord       ? somebody()
                       : each.target == Who::alliance ? other(world, zone, "Black Ram").name
                                                      : "";
        oakshield.journal.push_back(std::move(entry));
        time += day;
    }
}

void fight(Alliance& one, Alliance& another, std::int64_t time)
{
    const auto write = [&](Event event, std::int64_t when)
    {
        const Entry entry{.code = int(event), .time = when, .source = one.name, .target = another.name};
        one.wars.push_back(entry);
        another.wars.push_back(entry);
    };
    write(Event::declaredWar, time);
    write(Event::madePeace, time + 3 * day);
}

/// Most of them were over soon.
void writeWars(World& world, int zone, Alliance& oakshield)
{
    std::int64_t time = world.now - 90 * day;
    for (const std::string_view enemy : {"Black Ram", "Iron Kettle", "Three Towers", "Black Ram", "Old Mill"})
    {
        fight(oakshield, other(world, zone, enemy), time);
        time += 12 * day;
    }
}

void makeFriendsAndEnemies(World& world, int zone, Alliance& oakshield)
{
    for (const std::string_view name : {"Grey Heron", "Silver Brook"})
    {
        Alliance& ally = other(world, zone, name);
        oakshield.friends.push_back(ally.id);
        ally.friends.push_back(oakshield.id);
    }
    for (const std::string_view name : {"Friends of the Forge", "Seven Bridges"})
    {
        oakshield.proposals.push_back({.id = other(world, zone, name).id, .time = world.now - 2 * day});
    }
    const std::int64_t since = world.now - 20 * day;
    Alliance& enemy = other(world, zone, "Red Lantern");
    oakshield.enemies.push_back({enemy.id, since});
    enemy.enemies.push_back({oakshield.id, since});
    const Entry war{
        .code = int(Event::declaredWar), .time = since, .source = enemy.name, .target = oakshield.name};
    oakshield.wars.push_back(war);
    enemy.wars.push_back(war);
}

/// They wait until a player answers them.
void addApplicants(World& world, int zone, Alliance& oakshield)
{
    constexpr std::size_t applicants = 12;
    for (int number = acquaintanceCount;
         number < neighboursInZone && oakshield.applications.size() < applicants; ++number)
    {
        const Lord& lord = *world.findLord(neighbourId(zone, number));
        if (standingOf(world, lord).alliance == 0)
        {
            const auto hours = static_cast<std::int64_t>(applicants - oakshield.applications.size()) * 7;
            oakshield.applications.push_back({.id = lord.id, .time = world.now - hours * 3600});
        }
    }
}

} // namespace

void enrichOakshield(World& world, int zone)
{
    Alliance& oakshield = *findAlliance(world, zone, oakshieldId);
    writeJournal(world, zone, oakshield);
    writeWars(world, zone, oakshield);
    makeFriendsAndEnemies(world, zone, oakshield);
    addApplicants(world, zone, oakshield);
}

} // namespace practice
