#pragma once

#include "module/fight/FightVO.h"

#include <cstdint>
#include <optional>
#include <vector>

/// What happens in a battle, in numbers: who stands there, who strikes whom, and how many are left.
class FightCourse
{
public:
    struct Unit
    {
        int id;
        int count;
    };

    struct Side
    {
        std::vector<Unit> troops;
        std::vector<Unit> forts;
        std::int64_t start = 0;
        std::int64_t left = 0;

        /// From 0 to 1; nobody is no strength.
        double strength() const
        {
            return start > 0 ? static_cast<double>(left) / static_cast<double>(start) : 0;
        }
    };

    struct Blow
    {
        bool isInvaders;
        int actor;
        int target; ///< Stands on the other side.
        int harm;
        int dead;
        int lastCount; ///< Of the target, afterwards.
    };

    explicit FightCourse(const FightVO& battle);

    const Side& side(bool isInvader) const { return isInvader ? invader : defender; }

    /// The next time that somebody is hit; nothing at the end, or when a side has nobody left.
    std::optional<Blow> next();

    /// The dead of a blow leave their side, whether or not they can be seen there.
    void bury(const Blow& blow);

private:
    std::vector<WarStep> steps;
    std::size_t nextStep = 0;
    Side invader;
    Side defender;
};
