#pragma once

#include <array>
#include <cstdint>
#include <string_view>

namespace practice
{

/// Accounts that may sign in but never enter, so that everybody can see why. Any password fits.
struct Rehearsal
{
    std::string_view name;
    int accountId;
    std::uint32_t refusal;
};

inline constexpr std::array rehearsals{
    Rehearsal{"busyserver", 1, 1001002},
    Rehearsal{"elsewhere", 2, 1001003},
    Rehearsal{"maintenance", 3, 1001004},
    Rehearsal{"banned", 4, 1005},
};

} // namespace practice
