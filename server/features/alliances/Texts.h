#pragma once

#include "server/game/Call.h"

namespace practice
{

// The introduction, which everybody may read, and the announcement for the members.
void showTexts(Call& call);
void changeTexts(Call& call);

} // namespace practice
