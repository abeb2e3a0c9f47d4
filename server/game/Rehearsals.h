#pragma once

#include "server/game/Refusal.h"

#include <array>
#include <string_view>

namespace practice
{

/// Accounts that may sign in but never enter, so that everybody can see why. Any password fits.
struct Rehearsal
{
    std::string_view name;
    int accountId;
    Refusal refusal;
};

inline constexpr std::array rehearsals{
    Rehearsal{"busyserver", 1, Refusal::busy},
    Rehearsal{"elsewhere", 2, Refusal::loggedInElsewhere},
    Rehearsal{"maintenance", 3, Refusal::maintenance},
    Rehearsal{"banned", 4, Refusal::banned},
};

} // namespace practice
