#pragma once

#include "module/fight/FightVO.h"

struct Message;

/// A battle of the player's against the guards of a challenge, as far as the server tells of all of them in
/// the same way.
FightVO battleWithGuards(FightVO::Type type, const Message& reply, std::string guards);
