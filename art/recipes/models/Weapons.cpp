/*
 * Builds weapons, shields and banners out of simple solids that go straight into the model. Spear,
 * sword and pick are measured from the grip along `way`, so its length must be 1 or every distance
 * would stretch with it. The bow gets its directions from the two hands instead. Nothing is
 * remembered between calls.
 */
#include "art/recipes/models/Weapons.h"

#include <cmath>

namespace art::weapons
{

void addSpear(Sculpture& model, Spot grip, Spot way, double behind, double before)
{
    // The blade starts 1 before the shaft ends, so no gap shows: with `before` 30 the wood reaches
    // 23 and the blade runs from 22 to 30.
    const Spot tip = grip + way * before;
    model.rod({.from = grip - way * behind, .to = tip - way * 7, .radius = 0.95}, finish("wood"));
    model.rod({.from = tip - way * 8, .to = tip, .radius = 2.3, .endRadius = 0.2, .flat = 0.4},
              finish("blade"));
}

void addSword(Sculpture& model, Spot grip, Spot way, double length)
{
    // Square to both the sword and the y axis: an upright sword (0, 0, 1) gives (-1, 0, 0). A way
    // along the y axis would leave no direction here.
    const Spot across = cv::normalize(way.cross(Spot(0, 1, 0)));
    model.rod({.from = grip - way * 3, .to = grip + way * 2, .radius = 1}, finish("leather"));
    model.rod({.from = grip + way * 2.6 - across * 3.6, .to = grip + way * 2.6 + across * 3.6, .radius = 0.9},
              finish("gold"));
    model.rod({.from = grip + way * 3,
               .to = grip + way * length,
               .radius = 1.9,
               .endRadius = 0.5,
               .flat = 0.4,
               .through = {0, 1, 0}},
              finish("blade"));
}

void addPick(Sculpture& model, Spot grip, Spot way)
{
    const Spot across = cv::normalize(way.cross(Spot(0, 1, 0)));
    const Spot head = grip + way * 22;
    model.rod({.from = grip - way * 5, .to = head + way * 1.5, .radius = 1.1}, finish("wood"));
    for (const int side : {-1, 1})
    {
        // Each arm has two pieces that meet here, 5 out from the head. The outer one ends 10 out
        // and 2.6 back towards the grip, which bends the pick.
        const Spot middle = head + across * (side * 5.0);
        model.rod({.from = head, .to = middle, .radius = 1.5, .endRadius = 1.3}, finish("iron"));
        model.rod({.from = middle,
                   .to = head + across * (side * 10.0) - way * 2.6,
                   .radius = 1.3,
                   .endRadius = 0.3},
                  finish("iron"));
    }
}

void addBow(Sculpture& model, Spot leftHand, Spot rightHand, bool isLoaded)
{
    const Spot grip = leftHand;
    const Spot forward = cv::normalize(grip - rightHand);
    // The z axis without its part along the arrow, so the bow stays square to a slanted shot:
    // forward (0.6, 0, 0.8) gives (-0.8, 0, 0.6).
    const Spot upright = cv::normalize(Spot(0, 0, 1) - forward * forward[2]);
    const auto limb = [&](double share)
    { return grip + upright * (share * 17) - forward * (6.5 * share * share); };
    // Eight pieces from -1 to 1. The limit lies below 1 so that no ninth piece grows beyond the
    // upper tip.
    for (double share = -1; share < 0.99; share += 0.25)
    {
        model.rod({.from = limb(share), .to = limb(share + 0.25), .radius = 1.05}, finish("wood"));
    }
    // Without an arrow the nock is the middle between the tips, which makes the string straight.
    const Spot nock = isLoaded ? rightHand : limb(1) * 0.5 + limb(-1) * 0.5;
    model.rod({.from = limb(-1), .to = nock, .radius = 0.35}, finish("linen"));
    model.rod({.from = nock, .to = limb(1), .radius = 0.35}, finish("linen"));
    if (isLoaded)
    {
        model.rod({.from = nock, .to = grip + forward * 7, .radius = 0.6}, finish("straw"));
        model.rod({.from = grip + forward * 6, .to = grip + forward * 10, .radius = 1.2, .endRadius = 0.2},
                  finish("steel"));
    }
}

void addQuiver(Sculpture& model)
{
    model.rod({.from = {-6.5, 5, 20}, .to = {-6.5, -3, 36}, .radius = 2.7, .isCut = true}, finish("leather"));
    for (const double shift : {-1.2, 0.2, 1.4})
    {
        model.rod({.from = {-6.5 + shift, -3, 36}, .to = {-6.7 + shift * 1.5, -5, 42}, .radius = 0.9},
                  finish("linen"));
    }
}

void addShield(Sculpture& model, Spot hand, Spot facing, double radius, const std::string& colour)
{
    const Spot way = cv::normalize(facing);
    const Spot centre = hand + way * 2.2;
    model.log(centre, centre + way * 1.6, radius, finish(colour));
    model.hoop(centre + way * 1, way, radius, 1.6, 2.6, finish("gold"));
    model.ball(centre + way * 1.6, {radius * 0.3, radius * 0.3, radius * 0.3}, finish("gold"));
}

void addBanner(Sculpture& model, Spot foot, const std::string& colour)
{
    constexpr double height = 78;
    model.rod({.from = foot, .to = foot + Spot(0, 0, height), .radius = 1.2}, finish("wood"));
    model.ball(foot + Spot(0, 0, height + 1), {2, 2, 2.6}, finish("gold"));
    for (int fold = 0; fold < 5; ++fold)
    {
        // Neighbouring folds share an edge, so the cloth has no gaps while it swings in x and
        // sinks by 0.8 a fold.
        const auto edge = [&](int at)
        { return Spot(2.4 * std::sin(at * 1.5), 1 + at * 5.2, height - 11 - at * 0.8); };
        model.beam(foot + edge(fold), foot + edge(fold + 1), 1.4, 19 - fold * 1.2, finish(colour));
    }
}

} // namespace art::weapons
