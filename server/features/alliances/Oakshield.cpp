/*
 * Gives Oakshield a past, counted back from the present: news, wars, friends, enemies, proposals
 * and applicants. Entries go straight into the logs, because note and noteWar would date them now.
 * The other alliances are found by name and must exist before, and members must be in place, since
 * applicants are picked from those without an alliance. The steps append to the lists, so a second
 * run would double most of it.
 */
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

// Views of string literals let the whole table be constexpr. Fields that an event doesn't use keep
// their defaults.
struct News
{
    Event event;
    std::string_view source = "";
    std::string_view target = "";
    int targetId = 0;
    std::int64_t info = 0;
};

constexpr int fireFlag = 165;
// Packs two numbers into one 64-bit value. 512 * highHalf + 498 holds 512 in the upper 32 bits and
// 498 in the lower ones, which is how the fought entry carries its place.
constexpr std::int64_t highHalf = std::int64_t(1) << 32;

/// One of each kind, a day apart. They agree with what the alliances and their members are today.
constexpr std::array news{
    News{Event::ceasedAsViceHost, "Tankred"},
    News{Event::becameViceHost, "Luitgard"},
    News{Event::left, "Tankred"},
    News{Event::welcomed, "Gerold", "Meinhard"},
    News{Event::applied, "Eckbert"},
    News{Event::turnedDown, "Gerold", "Eckbert"},
    News{Event::listedEnemy, "Luitgard", "Old Mill"},
    News{Event::declaredWar, "Luitgard", "Old Mill"},
    News{Event::fought, "Gerold", "", 0, 512 * highHalf + 498},
    News{Event::madePeace, "Luitgard", "Old Mill"},
    News{Event::wonWar, "Gerold", "Old Mill"},
    News{Event::cameToAid, "Berta", "Gerold"},
    News{Event::plundered, "Aldric", "Hedwig"},
    News{Event::wasPlundered, "Berta", "Petrissa"},
    News{Event::isEnemy, "", "Red Lantern"},
    News{Event::isNoFriend, "", "Black Ram"},
    News{Event::dismissed, "Sieglinde", "Meinhard"},
    News{Event::becameHost, "Sieglinde"},
    News{Event::demoted, "Sieglinde", "Aldric"},
    News{Event::appointed, "Sieglinde", "Berta"},
    News{Event::invited, "Berta", "Conrad"},
    News{Event::changedTitles, "Sieglinde"},
    News{Event::changedIntroduction, "Sieglinde"},
    News{Event::changedAnnouncement, "Luitgard"},
    News{Event::distributedPoints, "Sieglinde"},
    News{Event::madeRoom, "", "Luitgard"},
    News{Event::reachedOut, "Gerold", "Grey Heron"},
    News{Event::isFriend, "", "Grey Heron"},
    News{Event::heardFrom, "Gerold", "Silver Brook"},
    News{Event::listedFriend, "Gerold", "Silver Brook"},
    News{Event::refusedFriendship, "", "White Gate"},
    News{Event::gaveFlag, "Berta", "", fireFlag},
    News{Event::wantsFriendship, "", "Seven Bridges"},
    News{Event::earnedPoints, "Aldric", "", 0, 250},
};

// The result is used unchecked, so the name must be spelled exactly as the alliance has it.
Alliance& other(World& world, int zone, std::string_view name)
{
    return *findAlliance(world, zone, name);
}

void writeJournal(const World& world, Alliance& oakshield)
{
    // The table runs from old to new. Its 34 entries start 34 days ago, and the last one is a day
    // old.
    std::int64_t time = world.now - static_cast<std::int64_t>(news.size()) * day;
    for (const News& each : news)
    {
        oakshield.journal.push_back({.code = int(each.event),
                                     .time = time,
                                     .source = std::string(each.source),
                                     .target = std::string(each.target),
                                     .targetId = each.targetId,
                                     .info = each.info});
        time += day;
    }
}

// Both alliances get the same entry, with the same source and target. So the log of the second
// also names the first as the one who declared the war and made peace.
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
    // The wars begin 76, 64, 52, 40 and 28 days ago and each lasts three days. The last ends 25
    // days ago, before the enmity with Red Lantern begins 20 days ago. So the war log stays in
    // order of time, as long as writeWars runs before makeFriendsAndEnemies.
    std::int64_t time = world.now - 76 * day;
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
        // Friendship stands in the lists of both sides, and so does the enmity below.
        oakshield.friends.push_back(ally.id);
        ally.friends.push_back(oakshield.id);
    }
    for (const std::string_view name : {"Friends of the Forge", "Seven Bridges"})
    {
        // In proposals the id is that of an alliance, in applications that of a lord. Only
        // Oakshield, which is asked, keeps the proposal.
        oakshield.proposals.push_back({.id = other(world, zone, name).id, .time = world.now - 2 * day});
    }
    const std::int64_t since = world.now - 20 * day;
    Alliance& enemy = other(world, zone, "Red Lantern");
    oakshield.enemies.push_back({enemy.id, since});
    enemy.enemies.push_back({oakshield.id, since});
    // Here the enemy is the source: Red Lantern declared this war, unlike those in writeWars.
    const Entry war{
        .code = int(Event::declaredWar), .time = since, .source = enemy.name, .target = oakshield.name};
    oakshield.wars.push_back(war);
    enemy.wars.push_back(war);
}

/// They wait until a player answers them.
void addApplicants(World& world, int zone, Alliance& oakshield)
{
    constexpr std::size_t applicants = 12;
    // Acquaintances are passed over. If the zone has too few lords without an alliance, the list
    // ends with fewer than twelve.
    for (int number = acquaintanceCount;
         number < neighboursInZone && oakshield.applications.size() < applicants; ++number)
    {
        const Lord& lord = *world.findLord(neighbourId(zone, number));
        if (standingOf(world, lord).alliance == 0)
        {
            // Counts down as the list fills, so the oldest come first: 12 * 7 = 84 hours ago for
            // the first applicant, 1 * 7 = 7 hours ago for the twelfth.
            const auto hours = static_cast<std::int64_t>(applicants - oakshield.applications.size()) * 7;
            oakshield.applications.push_back({.id = lord.id, .time = world.now - hours * 3600});
        }
    }
}

} // namespace

void enrichOakshield(World& world, int zone)
{
    // Oakshield must have been founded already. The steps below add no alliances, so the reference
    // holds for all of them.
    Alliance& oakshield = *findAlliance(world, zone, oakshieldId);
    writeJournal(world, oakshield);
    writeWars(world, zone, oakshield);
    makeFriendsAndEnemies(world, zone, oakshield);
    addApplicants(world, zone, oakshield);
}

} // namespace practice
