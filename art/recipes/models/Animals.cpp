/*
 * Puts together a horse or an ox from rods, balls, beams and similar parts, which it adds to a
 * Sculpture at places measured forward, to the right and up. Both animals share addFourLegs, which
 * works out the gait from phase and stride; the body parts follow with fixed measures. Finishes
 * are looked up by name, so a misspelt coat or cloth makes finish throw.
 */
#include "art/recipes/models/Animals.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// A part of a horse that is narrower than high.
Sculpture::Rod slim(Spot from, Spot to, double radius, double endRadius, double flat = 0.75)
{
    return {
        .from = from, .to = to, .radius = radius, .endRadius = endRadius, .flat = flat, .through = {0, 1, 0}};
}

// coat is a reference, so the string must live as long as this object. phase is in radians.
struct Legs
{
    const std::string& coat;
    double fore;
    double hind;
    double hips;
    double bone;
    double phase;
    double stride;
    double lift = 0;
};

void addFourLegs(Sculpture& model, const Legs& legs)
{
    const Finish& coat = finish(legs.coat);
    for (const int side : {-1, 1})
    {
        for (const bool isFore : {true, false})
        {
            // The legs move at different times: the hind pair is 2.6 radians ahead of the fore
            // pair, and the right side 0.7 ahead of the left.
            const double phase = legs.phase + (isFore ? 0 : 2.6) + (side > 0 ? 0.7 : 0);
            const double reach = legs.stride * std::sin(phase);
            // The hoof leaves the ground only while the cosine is positive, which is when the sine
            // carries it forward as phase grows. At stride 6 and phase 0 the left forehoof is
            // raised by 3.3.
            const double raise = legs.stride * 0.55 * std::max(0.0, std::cos(phase));
            const double place = isFore ? legs.fore : legs.hind;
            const Spot hip(place, side * 5, legs.hips + (isFore ? 0 : 2) + legs.lift);
            // The hooves rise by only 0.6 of what the hips gain, so the legs stretch: with a lift
            // of 5 the hooves go up by 3.
            const Spot hoof(place + (isFore ? 1 : -1) + reach, side * 5, 1.8 + raise + legs.lift * 0.6);
            const Spot knee = jointOf(hip, hoof, legs.bone, {isFore ? 1.0 : -1.0, 0, 0});
            model.rod({.from = hip, .to = knee, .radius = isFore ? 4.4 : 5.6, .endRadius = 2.6}, coat);
            model.rod({.from = knee, .to = hoof, .radius = 2.4, .endRadius = 1.9}, coat);
            model.log(hoof - Spot(0, 0, 1.8), hoof + Spot(0, 0, 1), 2.6, finish("dark"));
        }
    }
}

} // namespace

void addHorse(Sculpture& model, const Horse& horse)
{
    const Finish& coat = finish(horse.coat);
    const auto at = [&](double forward, double side, double up)
    { return Spot(forward, side, up + horse.lift); };
    addFourLegs(model, {.coat = horse.coat,
                        .fore = 11,
                        .hind = -13,
                        .hips = 23,
                        .bone = 12.4,
                        .phase = horse.phase,
                        .stride = horse.stride,
                        .lift = horse.lift});
    model.rod(slim(at(11, 0, 26), at(-12, 0, 26.5), 8.6, 8.8, 0.9), coat);
    model.rod(slim(at(13, 0, 29), at(21, 0, 42), 6.6, 4.2), coat);
    model.rod(slim(at(21, 0, 43), at(29, 0, 37), 4.2, 2.7), coat);
    model.rod(slim(at(9, 0, 36), at(20, 0, 47), 2, 2, 0.5), finish("dark"));
    model.rod({.from = at(-20, 0, 30), .to = at(-26, 0, 13), .radius = 1.8, .endRadius = 3.2},
              finish("dark"));
    for (const int side : {-1, 1})
    {
        model.rod(
            {.from = at(20, side * 2.2, 46), .to = at(20.5, side * 2.8, 50), .radius = 1.4, .endRadius = 0.4},
            coat);
        model.ball(at(24.5, side * 3, 42.5), {0.9, 0.6, 0.9}, finish("dark"));
    }
    model.hoop(at(26, 0, 39.3), {8, 0, -6}, 3, 0.9, 1, finish("leather"));
    model.beam(at(-8, 0, 35.4), at(6, 0, 35.4), 11, 2.4, finish("leather"));
    // The test must come before the lookup, as finish throws for names it does not know.
    if (!horse.cloth.empty())
    {
        // The cloth falls from the back to the knees, open in front of the neck.
        Sculpture::Rod cloth = slim(at(-2, 0, 31), at(-2, 0, 13), 19, 22, 0.5);
        cloth.isCut = true;
        model.rod(cloth, finish(horse.cloth));
        // A little thicker than the trunk, 9.4 against 8.6, so that the cloth lies outside the
        // coat.
        model.rod(slim(at(11, 0, 26.5), at(-13, 0, 27), 9.4, 9.6, 0.96), finish(horse.cloth));
    }
    if (!horse.armour.empty())
    {
        model.rod(slim(at(14.5, 0, 31), at(21, 0, 43), 7, 4.9), finish(horse.armour));
        model.rod(slim(at(22, 0, 44.5), at(28, 0, 39.5), 4, 2.8), finish(horse.armour));
    }
}

void addOx(Sculpture& model, double phase, double stride)
{
    const std::string hide = "oxhide";
    const Finish& coat = finish(hide);
    addFourLegs(
        model,
        {.coat = hide, .fore = 9, .hind = -12, .hips = 15, .bone = 8.2, .phase = phase, .stride = stride});
    model.rod(slim({10, 0, 20}, {-12, 0, 21}, 9.6, 8.8, 0.9), coat);
    model.ball({8, 0, 27}, {8, 5, 4.5}, coat);
    model.rod(slim({14, 0, 23}, {22, 0, 24}, 7, 5, 0.8), coat);
    model.rod(slim({22, 0, 25}, {29, 0, 18}, 4.8, 3.4, 0.9), coat);
    model.ball({30, 0, 17}, {2.4, 2.8, 2.2}, finish("horn"));
    model.rod({.from = {-20, 0, 25}, .to = {-22.5, 0, 11}, .radius = 1.1}, coat);
    model.ball({-22.6, 0, 10}, {1.8, 1.8, 2.6}, finish("dark"));
    for (const int side : {-1, 1})
    {
        const Spot tip(23, side * 11.5, 31);
        // A horn is two rods: the first goes outwards, the second bends up to a tip at height 34.
        model.rod({.from = {22, side * 3.0, 29}, .to = {22.5, side * 9.0, 28.6}, .radius = 1.6},
                  finish("horn"));
        model.rod(
            {.from = {22.5, side * 9.0, 28.6}, .to = tip + Spot(1, 0, 3), .radius = 1.5, .endRadius = 0.4},
            finish("horn"));
        model.rod(
            {.from = {20.5, side * 4.5, 26}, .to = {19.5, side * 9.0, 25}, .radius = 1.6, .endRadius = 0.8},
            coat);
        model.ball({26, side * 4.0, 23.4}, {0.9, 0.6, 0.9}, finish("dark"));
    }
    // The neck begins at height 23 with a radius of 7, so its top is near 30 and the yoke lies
    // across it.
    model.beam({15, -11, 31}, {15, 11, 31}, 3.4, 3.4, finish("wood"));
}

} // namespace art
