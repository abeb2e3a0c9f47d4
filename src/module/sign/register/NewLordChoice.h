#pragma once

#include <string>

/// What a new lord has chosen before the nation.
struct NewLordChoice
{
    int sex = 0; ///< 0 male, 1 female.
    int pid = 0; ///< The portrait, counted from 0 among those of the sex.
    std::string name;
};
