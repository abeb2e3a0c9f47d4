#pragma once

#include "server/game/Call.h"

namespace practice
{

// How alliances of players begin and end.
void foundAlliance(Call& call);
void leaveAlliance(Call& call);
void dissolveAlliance(Call& call);

} // namespace practice
