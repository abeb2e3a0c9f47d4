#pragma once

#include "art/recipes/models/Animals.h"
#include "art/recipes/models/People.h"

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

/// How he stands at a moment of a clip; he is at rest again when it ends.
Moment momentAt(const std::array<Moment, 3>& attack, double time);

/// How a horse carries its rider: standing, or in a step that begins again with each whole number.
struct Gait
{
    double step = 0;
    double stride = 2;
    double lift = 0;
};

/// Adds him to a model, on his horse if he has one.
void addFighter(Sculpture& model, const Troop& troop, const std::string& side, const Moment& now, Spot place,
                const Gait& gait = {});

} // namespace art
