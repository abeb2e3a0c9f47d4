#pragma once

#include "server/features/alliances/Alliance.h"
#include "server/game/Call.h"

namespace practice
{

/// What the journal of an alliance tells. The game has a sentence for each; most begin with who did it.
enum class Event
{
    founded = 1101,
    joined = 1102,
    left = 1103,
    applied = 1104,
    becameViceHost = 1105,
    ceasedAsViceHost = 1106,
    becameHost = 1107,
    changedIntroduction = 1108,
    changedAnnouncement = 1109,
    appointed = 1110, ///< A vice host.
    changedTitles = 1111,
    invited = 1112,
    dismissed = 1113,
    welcomed = 1114,   ///< An applicant.
    turnedDown = 1115, ///< An applicant.
    reachedOut = 1116, ///< To an alliance, for friendship.
    heardFrom = 1117,  ///< The same, from an alliance.
    demoted = 1118,    ///< A vice host.

    // Nobody has done these: they begin with the other alliance.
    wantsFriendship = 1119,
    refusedFriendship = 1120,
    isFriend = 1121,
    isNoFriend = 1122,
    isEnemy = 1123,

    listedFriend = 1126,
    listedEnemy = 1127,
    gaveFlag = 1128, ///< With its item.
    earnedPoints = 1129,
    fought = 1130, ///< At a place on the map.
    cameToAid = 1131,
    distributedPoints = 1132,
    madeRoom = 1133, ///< Begins with the member who did it, as the other's name.

    // The first two also stand in the war log.
    declaredWar = 1180,
    madePeace = 1181,
    wonWar = 1182,
    plundered = 1183,
    wasPlundered = 1184
};

/// Writes a line into the journal. Old ones go.
void note(const World& world, Alliance& alliance, Event event, Entry entry);

/// Writes a line into the war log.
void noteWar(const World& world, Alliance& alliance, Event event, Entry entry);

void showJournal(Call& call);
void showWarLog(Call& call);

} // namespace practice
