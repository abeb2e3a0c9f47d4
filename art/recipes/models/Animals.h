#pragma once

#include "art/recipes/models/Sculpture.h"

#include <string>

namespace art
{

/// Names of finishes; empty where nothing is worn.
struct Horse
{
    std::string coat = "chestnut";
    std::string cloth;
    std::string armour;
    /// Where its legs are in their step, and how far they reach; 0 stands still.
    double phase = 0;
    double stride = 0;
    double lift = 0;
};

/// The height above a rider's own ground at which a horse carries him.
constexpr double saddleHeight = 19;

void addHorse(Sculpture& model, const Horse& horse);
/// An ox under the yoke, at a moment of its step.
void addOx(Sculpture& model, double phase, double stride);

} // namespace art
