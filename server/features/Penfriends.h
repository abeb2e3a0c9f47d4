#pragma once

#include "server/features/Mails.h"

namespace practice
{

/// The neighbour has got a letter of the lord, and answers after some seconds.
void thinkOfAnswer(const World& world, Lord& writer, const Mail& letter);

/// Drops the answer into the lord's mailbox.
void writeAnswer(World& world, Lord& lord, const Penfriend& friendOfLord);

/// Neighbours who answer letters.
Feature penfriends();

} // namespace practice
