#pragma once

#include "server/game/Call.h"

namespace practice
{

// Who leads an alliance, and who has to go.
void dismissMember(Call& call);
void changeRank(Call& call);
void handOver(Call& call);
void useSceptre(Call& call);

} // namespace practice
