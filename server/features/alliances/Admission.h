#pragma once

#include "server/features/Mails.h"
#include "server/features/alliances/Alliance.h"
#include "server/game/Call.h"

namespace practice
{

// A lord comes to an alliance …
void applyToJoin(Call& call);
void answerApplication(Call& call);

// … or an alliance to a lord.
void invite(Call& call);
void answerInvitation(Call& call);

/// To how many alliances a lord has applied who haven't answered yet.
int countApplications(const World& world, const Lord& lord);

/// Whoever waits for an answer of the alliance, or gives one.
void listPetitions(Call& call);

/// Neighbours answer what is due.
void answerLords(World& world, Alliance& alliance);

/// Asks a lord to join.
void inviteLord(World& world, Alliance& alliance, const Lord& officer, const Lord& guest);

/// The game lists invitations as if they were mails, though the mailbox has none of them.
std::vector<Mail> invitationsTo(const World& world, const Lord& lord);

/// By the ids of those mails; returns how many there were.
int declineInvitations(World& world, const Lord& lord, const std::vector<std::int64_t>& mails);

} // namespace practice
