#pragma once

#include "server/game/Call.h"

namespace practice
{

/// What a march would take.
void estimateMarch(Call& call);

/// Sends an army out, or refuses.
void sendArmy(Call& call);

} // namespace practice
