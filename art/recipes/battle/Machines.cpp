// Engines of war and carts with the people and animals that serve them.

#include "art/recipes/battle/Blasts.h"
#include "art/recipes/battle/Stand.h"
#include "art/recipes/models/Animals.h"
#include "art/recipes/models/People.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace art
{
namespace
{

/// An arm that turns upwards about an axle, by radians above the way back.
Spot onArm(Spot axle, double angle, double way)
{
    // Angle 0 points straight back, a quarter turn straight up, and more leans forward. A negative
    // way gives the other end of the arm: the trebuchet hangs its load at -14.
    return axle + Spot(-std::cos(angle), 0, std::sin(angle)) * way;
}

/// When a stone leaves its arm.
constexpr double release = 0.31;

/// Cocked, thrown within a frame or two, then slowly drawn back.
double throwing(double time)
{
    // The stone's share of the clip before the throw: the arm rests until 0.12.
    if (time < 0.12)
    {
        return 0;
    }
    if (time < 0.4)
    {
        // The power makes the arm start slowly and speed up. It is fully up at 0.34; at the
        // release, 0.31, it has done about 0.79 of its swing.
        return std::min(1.0, std::pow((time - 0.12) / 0.22, 1.6));
    }
    // The clamp holds the arm up until 0.5; then it sinks evenly and is cocked again at 0.98, so
    // that the clip can start over.
    return std::clamp(1 - (time - 0.5) / 0.48, 0.0, 1.0);
}

// The side colours the tunic, leather goes over it for everyone, and only the hat "cap" brings a
// beard.
Outfit crewman(const std::string& side, const std::string& hat)
{
    return {.tunic = side, .breast = "leather", .beard = hat == "cap" ? "hair" : "", .hat = hat};
}

// The whole gun is shifted back by the recoil. Dividing it by the wheel's radius of 11 gives the
// turn in radians, so the wheels roll instead of sliding: 7.2 back is about 0.65.
void addCannon(Sculpture& model, double recoil)
{
    model.place({-recoil, 0, 0});
    for (const int side : {-1, 1})
    {
        model.wheel({0, side * 10.5, 11}, 11, -recoil / 11);
        model.beam({-30, side * 3.0, 3}, {6, side * 5.0, 14}, 2.6, 5.5, finish("wood"));
    }
    model.log({0, -10, 11}, {0, 10, 11}, 1.8, finish("iron"));
    model.beam({-24, -3, 5}, {-24, 3, 5}, 3, 3, finish("oldwood"));
    const Spot breech(-12, 0, 16.5);
    const Spot muzzle(25, 0, 20.5);
    const auto along = [&](double share) { return breech + (muzzle - breech) * share; };
    model.rod({.from = breech, .to = muzzle, .radius = 6, .endRadius = 4.2, .isCut = true}, finish("bronze"));
    model.ball(breech - Spot(2, 0, 0.2), {3, 4.4, 4.4}, finish("bronze"));
    model.ball(breech - Spot(5.5, 0, 0.5), {1.9, 1.9, 1.9}, finish("bronze"));
    // The rings follow the taper of the barrel from 6 to 4.2 and stand a little proud of it. The
    // last one is wider again, 5.2, for the lip of the muzzle.
    for (const auto& [share, radius] :
         {std::pair(0.03, 6.2), std::pair(0.34, 5.6), std::pair(0.66, 5.0), std::pair(0.95, 5.2)})
    {
        model.log(along(share) - Spot(1.1, 0, 0.1), along(share) + Spot(1.1, 0, 0.1), radius, finish("gold"));
    }
    // A dark disc half a unit in front of the barrel passes for the bore; flush with the end it
    // would not show clearly.
    model.log(muzzle, muzzle + Spot(0.5, 0, 0), 2.9, finish("dark"));
}

/// `far` is the side of the machine that lies behind it for the eye: -1 left, 1 right.
void addGunners(Sculpture& model, const std::string& side, int far, double time)
{
    // The fuse is put to the gun well before the shot at 0.2 and taken away at 0.5.
    const bool isFiring = time > 0.05 && time < 0.5;
    model.place({-16, far * 19.0, 0});
    const Posture lighting{.leftHand = {10, -8, 24}, .rightHand = {5, 8, 20}, .lean = 3};
    addPerson(model, crewman(side, "kettle"), isFiring ? lighting : Posture{});
    // Spots are counted from where the man stands. Seen from the gun, the burning end comes to
    // (-8, far * 4, 24), just above the breech, whichever side he is on.
    const Spot fuse = isFiring ? Spot(8, far * -15.0, 24) : Spot(6, 9, 44);
    model.rod({.from = isFiring ? Spot(5, 0, 22) : Spot(5, 9, 4), .to = fuse, .radius = 0.9}, finish("wood"));
    model.ball(fuse, {1.6, 1.6, 1.6}, finish("red"));
    // The second man waits behind the gun with the next ball. Both men have places of their own,
    // so the recoil does not move them.
    model.place({-38, far * -8.0, 0});
    addPerson(model, crewman(side, "cap"), {.leftHand = {8, -3, 20}, .rightHand = {8, 3, 20}, .lean = 2});
    model.ball({11, 0, 20}, {3.6, 3.6, 3.6}, finish("iron"));
}

// The pile lies on the side nearer to the eye, where the gun does not hide it. The four centres
// are about 7 apart, so balls of radius 3.6 just touch, three below and one on top.
void addPileOfBalls(Sculpture& model, int far)
{
    model.place({-6, far * -24.0, 0});
    for (const Spot& place : {Spot(0, 0, 3), Spot(7, 0, 3), Spot(3.5, 6, 3), Spot(3.5, 2, 8.6)})
    {
        model.ball(place, {3.6, 3.6, 3.6}, finish("iron"));
    }
}

// The frame stands still; only the arm with its bowl depends on how far it is thrown, from 0
// cocked to 1 upright.
void addCatapult(Sculpture& model, double thrown, bool isLoaded)
{
    for (const int side : {-1, 1})
    {
        const double y = side * 12.0;
        for (const double wheel : {-22.0, 22.0})
        {
            model.wheel({wheel, side * 16.5, 7.5}, 7.5, 0);
        }
        model.beam({-32, y, 10}, {32, y, 10}, 4, 5, finish("wood"));
        model.beam({6, y, 11}, {6, y, 40}, 4, 4, finish("wood"), {1, 0, 0});
        model.beam({27, y, 11}, {8, y, 34}, 3, 3, finish("oldwood"));
        model.beam({-12, y, 11}, {5, y, 28}, 3, 3, finish("oldwood"));
        model.log({0, side * 15.0, 12}, {0, side * 18.0, 12}, 4.4, finish("iron"));
    }
    for (const double place : {-30.0, 30.0})
    {
        model.beam({place, -13, 10}, {place, 13, 10}, 4, 4, finish("oldwood"));
    }
    model.beam({6, -14, 40}, {6, 14, 40}, 4.6, 4.6, finish("wood"));
    // This pad reaches back to about x = 0, where the arm comes to a stop when it stands upright.
    model.log({4, -7, 38}, {4, 7, 38}, 4.2, finish("leather"));
    model.log({0, -15, 12}, {0, 15, 12}, 3.8, finish("rope"));

    const Spot axle(0, 0, 12);
    // From 0.16, almost flat to the rear, to 1.58, as good as upright.
    const double angle = 0.16 + 1.42 * thrown;
    const Spot tip = onArm(axle, angle, 42);
    model.beam(axle, tip, 3.6, 3.6, finish("wood"), {0, 1, 0});
    // At angle 0 this is (0, 0, -1), towards the underside of the lying arm. Subtracting it
    // therefore leads to the bowl's open side: up when the arm is cocked, forward when it stands.
    const Spot upper = onArm({0, 0, 0}, angle + fullTurn / 4, -1);
    model.rod(
        {.from = tip + upper * 1, .to = tip - upper * 2.4, .radius = 6.4, .endRadius = 4.6, .isCut = true},
        finish("oldwood"));
    if (isLoaded)
    {
        model.ball(tip - upper * 4.5, {5.4, 5, 5}, finish("stone"));
    }
}

// The first man's posture is mixed with the same value that moves the arm, so he crouches while it
// is cocked and throws up his hands with it. The second holds the next stone.
void addThrowers(Sculpture& model, const std::string& side, int far, double thrown)
{
    model.place({-36, far * 22.0, 0});
    addPerson(model, crewman(side, "cap"),
              mix({.leftHand = {8, -6, 18}, .rightHand = {8, 4, 16}, .lean = 3, .crouch = 2},
                  {.leftHand = {-3, -6, 30}, .rightHand = {-4, 5, 29}, .lean = -4}, thrown));
    model.place({-52, far * -10.0, 0});
    addPerson(model, crewman(side, "kettle"), {.leftHand = {9, -4, 21}, .rightHand = {9, 4, 21}, .lean = 0});
    model.ball({12, 0, 22}, {5, 5, 4.6}, finish("stone"));
}

void addTrebuchet(Sculpture& model, double thrown, bool isLoaded)
{
    constexpr double top = 46;
    for (const int side : {-1, 1})
    {
        const double y = side * 11.0;
        model.beam({-30, y, 3}, {26, y, 3}, 4, 5, finish("wood"));
        model.beam({-20, y, 4}, {0, side * 8.0, top}, 3.4, 3.4, finish("wood"));
        model.beam({20, y, 4}, {0, side * 8.0, top}, 3.4, 3.4, finish("wood"));
        model.beam({-11, side * 10.0, 22}, {11, side * 10.0, 22}, 2.4, 2.4, finish("oldwood"));
    }
    for (const double place : {-28.0, 0.0, 24.0})
    {
        model.beam({place, -14, 3}, {place, 14, 3}, 4, 4, finish("oldwood"));
    }
    const Spot axle(0, 0, top);
    model.log({0, -11, top}, {0, 11, top}, 2, finish("iron"));
    // From -0.95, with the tip about 13.5 above the ground, to 1.55, almost upright with the tip
    // at about 86.
    const double angle = -0.95 + 2.5 * thrown;
    const Spot tip = onArm(axle, angle, 40);
    const Spot load = onArm(axle, angle, -14);
    model.beam(tip, load, 3.4, 3.8, finish("wood"), {0, 1, 0});
    // The box hangs straight down from the short end whatever the arm's angle. It sinks as the tip
    // rises, from about 57 to 32 at its point of suspension.
    model.beam(load - Spot(0, 0, 2), load - Spot(0, 0, 16), 13, 13, finish("oldwood"), {1, 0, 0});
    for (const double up : {4.0, 13.0})
    {
        model.beam(load - Spot(0, 0, up), load - Spot(0, 0, up + 1.6), 13.8, 13.8, finish("iron"), {1, 0, 0});
    }
    // While loaded, the pouch hangs below the tip but never lower than 4: cocked, 13.5 - 12 would
    // put the stone into the ground. Afterwards the empty sling flies on ahead of the tip.
    const Spot pouch = isLoaded ? Spot(tip[0] + 8, 0, std::max(4.0, tip[2] - 12)) : tip + Spot(6, 0, 9);
    model.rod({.from = tip, .to = pouch, .radius = 0.6}, finish("rope"));
    if (isLoaded)
    {
        model.ball(pouch, {4.6, 4.6, 4.6}, finish("stone"));
    }
}

// A phase that runs through a full turn moves the wheels by a quarter turn. The shafts reach
// forward to where addCarters puts the ox.
void addCart(Sculpture& model, double phase)
{
    model.place({-20, 0, 0});
    for (const int wheel : {-1, 1})
    {
        model.wheel({-3, wheel * 13.0, 9.5}, 9.5, phase / 4);
        model.beam({-20, wheel * 9.5, 12}, {18, wheel * 9.5, 12}, 2.6, 3, finish("wood"));
        model.beam({-20, wheel * 9.8, 19}, {15, wheel * 9.8, 19}, 1.8, 2.6, finish("oldwood"));
        for (const double post : {-19.0, -3.0, 14.0})
        {
            model.beam({post, wheel * 9.8, 12}, {post, wheel * 9.8, 21}, 2, 2, finish("wood"), {1, 0, 0});
        }
        model.rod({.from = {16, wheel * 7.0, 12}, .to = {54, wheel * 9.0, 27}, .radius = 1.3},
                  finish("wood"));
    }
    model.beam({-20, 0, 13}, {18, 0, 13}, 19, 2, finish("oldwood"));
    model.rod({.from = {-13, -4, 19}, .to = {-13, 5, 19}, .radius = 5.8}, finish("linen"));
    model.rod({.from = {-13, -2, 27}, .to = {-12, 4, 27}, .radius = 4.6}, finish("linen"));
    model.log({-3, -4, 14}, {-3, -4, 26}, 5, finish("wood"));
    model.hoop({-3, -4, 17}, {0, 0, 1}, 5, 0.8, 1.2, finish("iron"));
    model.hoop({-3, -4, 23}, {0, 0, 1}, 5, 0.8, 1.2, finish("iron"));
}

void addCarters(Sculpture& model, const std::string& side, double time)
{
    const bool isLoaded = time < 0.3;
    model.place({20, 0, 0});
    addOx(model, time * fullTurn, time > 0 ? 4 : 1);
    const Posture raised{.leftHand = {2, -4, 45}, .rightHand = {2, 4, 45}, .lean = -1};
    const Posture thrown{.leftHand = {14, -4, 30}, .rightHand = {14, 4, 30}, .lean = 4};
    const Posture resting{.leftHand = {9, -4, 21}, .rightHand = {9, 4, 21}};
    // Height 14 is the top of the cart's floor, which is centred on 13 and 2 thick.
    model.place({-12, 0, 14});
    const Posture now =
        isLoaded ? mix(resting, raised, time / 0.25) : mix(thrown, resting, (time - 0.375) * 1.8);
    addPerson(model, crewman(side, "strawhat"), now);
    if (isLoaded)
    {
        // The crate is placed from the middle of both hands, so it follows every change to the
        // postures.
        const Spot crate = (now.leftHand + now.rightHand) / 2 + Spot(2, 0, 3);
        model.beam(crate - Spot(4, 0, 0), crate + Spot(4, 0, 0), 8, 7, finish("wood"));
    }
}

/// Flash and smoke before the muzzle.
void addShot(Canvas& canvas, const ModelView& view, double time)
{
    // The shot begins at 0.2, the moment at which paintMachine lets the gun recoil. The two have
    // to change together.
    if (time < 0.2)
    {
        return;
    }
    const double age = (time - 0.2) / 0.8;
    const Point muzzle = view.project({30, 0, 21});
    // The root lets the smoke shoot out and then slow down: after a quarter of its age it has gone
    // half of the 34.
    const Point beyond = view.project({30 + 34 * std::sqrt(age), 0, 24 + 14 * age});
    // Blasts are measured on the canvas and not in the model, so they need the view's size to grow
    // with the gun.
    const double size = 27 * view.size;
    blasts::addSmoke(canvas, {(muzzle.x + beyond.x) / 2, (muzzle.y + beyond.y) / 2}, size, 0.15 + age * 0.8,
                     4);
    // The flash comes last, over the smoke. Its strength is down to 0 at a quarter of the age,
    // which is time 0.4.
    blasts::addFlash(canvas, muzzle, size * 1.5, Colour(0xFF9A2A), 1 - age * 4, 3);
}

/// machine cannon|catapult|trebuchet|cart [away unmanned] side=… px=… py=… size=… heading=…: strikes to the
/// lower left, or away to the upper right. The middle of its foot stands at (px, py).
Canvas paintMachine(const Order& order)
{
    const std::string kind = order.word(0);
    const std::string side = order.option("side", "red");
    const double time = order.progress();
    const ModelView view = viewOf(order, 0.82);
    // Seen from behind, left and right change places for the eye, and so do the crew and the
    // balls.
    const int far = order.has("away") ? -1 : 1;
    const bool isManned = !order.has("unmanned");
    Sculpture model;
    if (kind == "cannon")
    {
        // The recoil jumps to 9 * 0.8 = 7.2 at time 0.2 and runs back evenly to 0 at the end of
        // the clip.
        addCannon(model, 9 * (time < 0.2 ? 0 : std::clamp(1.2 - time, 0.0, 1.0) - 0.2));
        addPileOfBalls(model, far);
        if (isManned)
        {
            addGunners(model, side, far, time);
        }
    }
    else if (kind == "catapult")
    {
        // Whether the stone is there hangs on time and not on the arm's position: the arm passes
        // each position twice, and the stone would be back as it sinks.
        addCatapult(model, throwing(time), time < release);
        if (isManned)
        {
            addThrowers(model, side, far, throwing(time));
        }
    }
    else if (kind == "trebuchet")
    {
        addTrebuchet(model, throwing(time), time < release);
    }
    else if (kind == "cart")
    {
        addCart(model, time * fullTurn);
        if (isManned)
        {
            // The ox belongs to the carters, so an unmanned cart stands without it.
            addCarters(model, side, time);
        }
    }
    else
    {
        throw std::runtime_error("nobody has built a '" + kind + "'");
    }
    Canvas canvas = order.canvas();
    model.drawOn(canvas, view);
    if (kind == "cannon")
    {
        // The smoke goes onto the finished picture so that it veils the gun.
        addShot(canvas, view, time);
    }
    return canvas;
}

// One recipe serves all the machines; the first word of the order chooses among them.
const Recipe machine("machine", paintMachine);

} // namespace
} // namespace art
