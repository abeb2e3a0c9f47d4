#pragma once

#include "art/recipes/models/Sculpture.h"

#include <string>

namespace art
{

/// How somebody stands: where his hands and feet are, in points of a man 46 points tall who looks
/// forward.
struct Posture
{
    Spot leftHand{5, -9, 20};
    Spot rightHand{5, 9, 20};
    Spot leftFoot{-3, -4.5, 0};
    Spot rightFoot{3, 4.5, 0};
    /// How far the neck leans forward.
    double lean = 1;
    double crouch = 0;
};

/// A posture on the way from one to another.
Posture mix(const Posture& from, const Posture& to, double share);

/// Names of finishes; empty where nothing is worn.
struct Outfit
{
    std::string tunic = "red";
    std::string sleeves = "linen";
    std::string trousers = "wool";
    std::string boots = "leather";
    std::string breast;
    std::string shoulders;
    std::string cape;
    std::string beard;
    /// strawhat, cap, hood, kettle, sallet, crest; bare-headed without.
    std::string hat;
};

/// Adds a person to a model. Whatever the hands hold is the caller's.
void addPerson(Sculpture& model, const Outfit& outfit, const Posture& posture);

} // namespace art
