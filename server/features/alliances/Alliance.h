#pragma once

#include "server/world/World.h"

namespace practice
{

/// A lord who belongs to an alliance.
struct Member
{
    /// The game knows these numbers.
    enum Role
    {
        ordinary = 0,
        viceHost = 1,
        host = 9
    };

    int lord = 0;
    int role = ordinary;

    SAVED_FIELDS(Member, lord, role)
};

/// Somebody waits for an answer: a lord for an alliance, an alliance for a lord, or one alliance for another.
struct Petition
{
    int id = 0; ///< Whom it comes from, or for an invitation whom it goes to.
    std::int64_t time = 0;
    std::int64_t answerTime = 0; ///< When a neighbour answers; 0 if that is left to a player.
    int mail = 0;                ///< The id under which a player finds an invitation.

    SAVED_FIELDS(Petition, id, time, answerTime, mail)
};

/// A line of the journal or of the war log.
struct Entry
{
    int code = 0; ///< See Journal.h.
    std::int64_t time = 0;
    std::string source;
    std::string target;
    int targetId = 0;
    std::int64_t info = 0;

    SAVED_FIELDS(Entry, code, time, source, target, targetId, info)
};

struct Enemy
{
    int id = 0;
    std::int64_t since = 0;

    SAVED_FIELDS(Enemy, id, since)
};

struct Alliance
{
    int id = 0;
    std::string name;
    std::string introduction; ///< For everybody.
    std::string announcement; ///< For the members.
    int points = 0;
    int attack = 0;  ///< Skill points that were spent on it.
    int defence = 0; ///< The same.
    int extraPlaces = 0;
    std::vector<Member> members;
    std::vector<Petition> applications;
    std::vector<Petition> invitations;
    std::vector<Petition> proposals; ///< Of alliances that want to be friends.
    std::vector<int> friends;
    std::vector<Enemy> enemies;
    std::vector<Entry> journal; ///< The newest last.
    std::vector<Entry> wars;    ///< The same.
    std::int64_t nextVisit = 0; ///< When a neighbour looks at the alliance of a player; 0 for the others.

    SAVED_FIELDS(Alliance, id, name, introduction, announcement, points, attack, defence, extraPlaces,
                 members, applications, invitations, proposals, friends, enemies, journal, wars, nextVisit)

    Member* find(int lord);
    int hostId() const;
};

/// The first that neighbours have founded in each zone.
constexpr int oakshieldId = 1;

/// The alliances of a zone, by their ids.
struct Alliances
{
    std::map<int, Alliance> alliances;
    std::int64_t foundingTime = 0; ///< Of those of the neighbours.

    std::int64_t nextHour = 0; ///< When neighbours come and go.

    SAVED_FIELDS(Alliances, alliances, foundingTime, nextHour)
};

std::map<int, Alliance>& alliancesIn(World& world, int zone);
const std::map<int, Alliance>& alliancesIn(const World& world, int zone);

/// When the neighbours of a zone have formed theirs; 0 before that.
std::int64_t foundingTime(const World& world, int zone);

/// Where a lord stands; all zeros for those without an alliance.
struct Standing
{
    int alliance = 0;
    std::string name; ///< Of the alliance.
    int role = Member::ordinary;
};

Standing standingOf(const World& world, const Lord& lord);

/// Null for lords without an alliance.
Alliance* allianceOf(World& world, const Lord& lord);
const Alliance* allianceOf(const World& world, const Lord& lord);

/// Null when there is none; names are the same in any case of letters.
Alliance* findAlliance(World& world, int zone, int id);
Alliance* findAlliance(World& world, int zone, std::string_view name);

/// The alliances of a zone, those with the most points first.
std::vector<const Alliance*> ranking(const World& world, int zone);

/// From 1.
int placeOf(const World& world, int zone, const Alliance& alliance);

} // namespace practice
