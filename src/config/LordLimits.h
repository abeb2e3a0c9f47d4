#pragma once

/// What a lord can have at most.
struct LordLimits
{
    static constexpr int heroes = 8;
    static constexpr int friends = 50; ///< And as many blocked lords.
};
