#pragma once

#include "server/features/Chat.h"

namespace practice
{

/// A neighbour has been spoken to, and answers after some seconds.
void thinkOfAnswer(World& world, const Lord& neighbour, const Speech& heard);

/// Neighbours greet new lords and talk about what is true, and heralds tell what has happened. When nobody
/// plays, nobody speaks.
Feature smallTalk();

} // namespace practice
