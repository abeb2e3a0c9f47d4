#pragma once

#include "art/recipes/models/Sculpture.h"

/// What people hold in their hands. A way points from the grip to the tip and has the length 1.
namespace art::weapons
{

void addSpear(Sculpture& model, Spot grip, Spot way, double behind, double before);
void addSword(Sculpture& model, Spot grip, Spot way, double length);
void addPick(Sculpture& model, Spot grip, Spot way);
/// The left hand holds it, the right one draws. The arrow lies on it until it flies.
void addBow(Sculpture& model, Spot leftHand, Spot rightHand, bool isLoaded);
/// On the back.
void addQuiver(Sculpture& model);
void addShield(Sculpture& model, Spot hand, Spot facing, double radius, const std::string& colour);
/// A flag on a tall pole that waves to the side.
void addBanner(Sculpture& model, Spot foot, const std::string& colour);

} // namespace art::weapons
