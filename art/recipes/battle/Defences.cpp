// What defends a city in the battle replay, and what remains of a fallen troop. Everything faces
// the attackers at the lower left.

#include "art/paint/Material.h"
#include "art/paint/Terrain.h"
#include "art/recipes/battle/Stand.h"
#include "art/recipes/models/People.h"
#include "art/recipes/models/Weapons.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art
{
namespace
{

/// Forward and back once in the clip.
double push(const Order& order)
{
    // Half a sine wave: 0 at progress 0, 1 at 0.5 and 0 again at 1, never negative in between.
    // Callers scale it to a length, so a clip ends where it began.
    return std::sin(order.progress() * std::numbers::pi);
}

// Two rods meet at the neck, 78 hundredths of the way up: bark of even thickness below, bare wood
// tapering to 0.2 above. A stake 17 high changes at 13.26.
void addStake(Sculpture& model, Spot foot, Spot tip, double radius = 1.9)
{
    const Spot neck = foot + (tip - foot) * 0.78;
    model.rod({.from = foot, .to = neck, .radius = radius, .isCut = true}, finish("bark"));
    model.rod({.from = neck, .to = tip, .radius = radius, .endRadius = 0.2}, finish("cut"));
}

// The trunk lies across the machine, along the second axis. The thinner log of cut wood sticks out
// 0.4 at either end, so the ends show pale wood within a ring of bark.
void addTrunk(Sculpture& model, Spot centre, double half, double radius)
{
    const Spot way(0, 1, 0);
    model.log(centre - way * half, centre + way * half, radius, finish("bark"));
    model.log(centre - way * (half + 0.4), centre + way * (half + 0.4), radius * 0.82, finish("cut"));
}

/// trap: a pit whose spikes shoot up.
Canvas paintTrap(const Order& order)
{
    const ModelView view = viewOf(order, 0.7);
    Canvas canvas = order.canvas();
    const Mask pit = canvas.measure(shapes::ellipse(view.foot, 33, 17)) + Material(canvas).bumps(7, 3) * 1.6;
    // The dirt is at full strength from -1, before the hole sets in at -0.5. That leaves a rim of
    // earth round the hole, and the hole has to be painted second to lie on top.
    canvas.paint(terrain::surface(canvas, "dirt", 5), smoothStep(-6, -1, pit));
    canvas.paint(
        Material(canvas).vertical({{0, Colour(0x080402)}, {0.55F, Colour(0x1E120A)}, {1, Colour(0x5E4028)}}),
        smoothStep(-0.5, 2.5, pit));
    Sculpture model;
    // From 10 at rest to 26 at mid-clip. With the variation of 3 below, the tips stay between 7
    // and 29 above the ground.
    const double rise = 10 + 16 * push(order);
    for (int i = 0; i < 11; ++i)
    {
        // Turning by 2.4 radians per stake while the distance grows with the square root spreads
        // the stakes evenly over the round, without visible rows. The distances run from 5 to
        // about 23.
        const double angle = i * 2.4;
        const double away = 5 + 19 * std::sqrt(i / 11.0);
        const Spot foot(std::cos(angle) * away, std::sin(angle) * away, 0);
        // The sine depends on the stake alone and not on time, so the tips differ in height but
        // rise together.
        addStake(model, foot, foot + Spot(3, 0, rise + 3 * std::sin(i * 1.7)), 1.7);
    }
    model.drawOn(canvas, view);
    return canvas;
}

/// stakes: a log with crossed stakes that is pushed against whoever comes.
Canvas paintStakes(const Order& order)
{
    Sculpture model;
    // The offset has to be set before any part is added, so that log, stakes and ropes slide
    // forward as one, by 8 at mid-clip.
    model.place({push(order) * 8, 0, 0});
    addTrunk(model, {0, 0, 13}, 40, 3.6);
    for (int i = 0; i < 6; ++i)
    {
        const double y = i * 13.0 - 35;
        // Both stakes of a pair pass close to the log's axis at height 13: this one at about x =
        // -2.5, the next at about x = 1. Moving the log means shifting their ends too.
        addStake(model, {-17, y, 0}, {21, y + 1, 34}, 2.7);
        addStake(model, {15, y + 6.5, 0}, {-15, y + 5, 28}, 2.5);
    }
    for (const double y : {-20.0, 0.0, 20.0})
    {
        // The rope's radius of 4.4 clears the log's 3.6, so it lies round the bark instead of
        // vanishing in it.
        model.hoop({0, y, 13}, {0, 1, 0}, 4.4, 1.6, 3.4, finish("rope"));
    }
    Canvas canvas = order.canvas();
    model.drawOn(canvas, viewOf(order, 0.7));
    return canvas;
}

/// rollinglogs: the uppermost trunk of a pile rolls down on the attackers.
Canvas paintRollingLogs(const Order& order)
{
    constexpr double radius = 7;
    constexpr double half = 27;
    Sculpture model;
    // Trunks of radius 7 set 14 apart just touch.
    for (const double forward : {-14.0, 0.0, 14.0})
    {
        addTrunk(model, {forward, 0, radius}, half, radius);
    }
    for (const double forward : {-7.0, 7.0})
    {
        // Resting in the gap between two lower trunks takes a rise of about 12.1, the square root
        // of 14² - 7²; 12.2 is used. The uppermost trunk lies two such steps up, at 24.4.
        addTrunk(model, {forward, 2, radius + 12.2}, half - 2, radius);
    }
    const double time = order.progress();
    const double way = 40 * time;
    // The trunk moves level for the first 6, then sinks 1.15 for each step forward until it lies
    // on the ground, at way 27.2 or time 0.68. The maximum keeps it from sinking in.
    const double height = std::max(radius, radius + 24.4 - (way > 6 ? (way - 6) * 1.15 : 0));
    if (time < 0.8)
    {
        addTrunk(model, {way, -1, height}, half - 4, radius);
    }
    for (const int side : {-1, 1})
    {
        // The front of the lowest trunks is at 14 + 7 = 21, just where these stakes of radius 2
        // begin, so they seem to hold the pile.
        addStake(model, {23, side * 17.0, 0}, {23, side * 17.0, 17}, 2);
    }
    Canvas canvas = order.canvas();
    model.drawOn(canvas, viewOf(order, 0.7));
    return canvas;
}

// A square floor with two rails on each of its four sides. The floor is 3 thick and centred on the
// height, so feet belong at height + 1.5.
void addPlatform(Sculpture& model, double height, double half)
{
    model.beam({-half, 0, height}, {half, 0, height}, half * 2, 3, finish("oldwood"));
    for (const int side : {-1, 1})
    {
        const double edge = side * half;
        for (const double up : {5.0, 10.0})
        {
            model.beam({-half, edge, height + up}, {half, edge, height + up}, 2, 4, finish("wood"));
            model.beam({edge, -half, height + up}, {edge, half, height + up}, 2, 4, finish("wood"));
        }
    }
}

/// guardtower: archers shoot from a wooden tower.
Canvas paintGuardTower(const Order& order)
{
    constexpr double floor = 40;
    constexpr double half = 16;
    Sculpture model;
    for (const int forward : {-1, 1})
    {
        for (const int side : {-1, 1})
        {
            // The posts lean inwards from 20 at the ground to 16 at the top and end at 54, above
            // the upper rail at 50.
            model.beam({forward * (half + 4), side * (half + 4), 0},
                       {forward * half, side * half, floor + 14}, 4, 4, finish("wood"), {1, 0, 0});
        }
        // The braces sit at 18.5, between the posts' foot and top. Each pair crosses on one side,
        // and the loop's sign serves for front and back as well as for left and right.
        const double edge = forward * (half + 2.5);
        model.beam({edge, -half - 3, 4}, {edge, half, floor - 3}, 2.4, 2.4, finish("oldwood"));
        model.beam({edge, half + 3, 4}, {edge, -half, floor - 3}, 2.4, 2.4, finish("oldwood"));
        model.beam({-half - 3, edge, 4}, {half, edge, floor - 3}, 2.4, 2.4, finish("oldwood"));
        model.beam({half + 3, edge, 4}, {-half, edge, floor - 3}, 2.4, 2.4, finish("oldwood"));
    }
    addPlatform(model, floor, half + 1);
    weapons::addShield(model, {half + 1, 0, floor + 6}, {1, 0, 0}, 6.5, "red");
    const bool isDrawn = order.progress() < 0.4;
    const Posture shooting{
        .leftHand = {16, -5, 32}, .rightHand = isDrawn ? Spot(0, 4, 32) : Spot(-4, 7, 33), .lean = 0};
    for (const double side : {-8.0, 8.0})
    {
        model.place({3, side, floor + 1.5});
        addPerson(model, {.tunic = "red", .breast = "leather", .hat = "kettle"}, shooting);
        // Bow and archer take the same hands and the same origin, so the bow stays in his grip
        // when the string is let go at 0.4.
        weapons::addBow(model, shooting.leftHand, shooting.rightHand, isDrawn);
    }
    Canvas canvas = order.canvas();
    model.drawOn(canvas, viewOf(order, 0.7));
    return canvas;
}

/// tombstone: with helmet and sword of the fallen.
Canvas paintTombstone(const Order& order)
{
    Sculpture model;
    model.ball({2, 0, -3}, {19, 22, 8}, finish("earth"));
    model.beam({0, 0, 0}, {0, 0, 27}, 25, 5.5, finish("stone"), {1, 0, 0});
    // The lying log is as thick as the slab, 5.5, and its radius is half the slab's width of 25.
    // It rounds off the top without a step.
    model.log({-2.75, 0, 26}, {2.75, 0, 26}, 12.5, finish("stone"));
    model.beam({3, 0, 12}, {3, 0, 33}, 3, 1.6, finish("iron"), {1, 0, 0});
    model.beam({3, -6, 27}, {3, 6, 27}, 3, 1.6, finish("iron"));
    weapons::addSword(model, {8, 16, 25}, cv::normalize(Spot(0.06, -0.18, -1)), 27);
    model.ball({14, -10, 8}, {6.4, 6.2, 6.6}, finish("steel"));
    model.ball({13, -10, 4.6}, {8, 7.8, 1.8}, finish("steel"));
    model.hoop({14, -10, 8.4}, {0, 0, 1}, 6.2, 1, 1.4, finish("gold"));
    Canvas canvas = order.canvas();
    model.drawOn(canvas, viewOf(order, 0.7));
    return canvas;
}

// Each object ties a name to its paint function while the program's static objects are being
// built.
const Recipe trap("trap", paintTrap);
const Recipe stakes("stakes", paintStakes);
const Recipe rollingLogs("rollinglogs", paintRollingLogs);
const Recipe guardTower("guardtower", paintGuardTower);
const Recipe tombstone("tombstone", paintTombstone);

} // namespace
} // namespace art
