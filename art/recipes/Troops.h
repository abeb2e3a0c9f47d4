#pragma once

#include "art/recipes/People.h"

#include <array>

namespace art
{

/// A moment of an attack. What a hand holds points along `weapon`.
struct Moment
{
    double time;
    Posture posture;
    Spot weapon;
    /// How far he has stepped forward.
    double advance = 0;
};

/// A kind of soldier: what he wears, how he attacks, what he holds. "side" in his clothes stands for the
/// colour of his army.
struct Troop
{
    Outfit outfit;
    /// Rest, raised, struck.
    std::array<Moment, 3> attack;
    void (*arm)(Sculpture&, const Moment&, const std::string& side);
    /// Riders only.
    const Horse* horse = nullptr;
};

/// worker, militia, pikeman, archer, horseman, cataphract, paladin, hero.
const Troop& troopNamed(const std::string& name);

} // namespace art
