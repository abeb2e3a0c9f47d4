// What flies onto a unit that is hit, and how it strikes there. Everything goes to the right; the
// program mirrors and turns it.

#include "art/recipes/battle/Blasts.h"
#include "art/recipes/models/Sculpture.h"
#include "art/recipes/models/Weapons.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <stdexcept>

namespace art
{
namespace
{

/// The blow falls with the third of six frames.
constexpr double impact = 0.3;

// One moment of a strike. Time is split into two clocks that meet at the blow: flown runs up to 1
// while age stays 0, then age runs while flown stays 1. At time 0.65 flown is 1 and age 0.5.
struct Strike
{
    // Borrowed from paintStrike, which keeps the canvas alive for the call. Being a reference, it
    // can be painted on even though the strike itself is const.
    Canvas& canvas;
    Point hit;
    double time;

    /// How far something has flown before the blow, from 0 to 1.
    double flown() const { return std::clamp(time / impact, 0.0, 1.0); }
    /// How long ago the blow fell, from 0 to 1.
    double age() const { return std::clamp((time - impact) / (1 - impact), 0.0, 1.0); }
    // True from the very moment at which flown reaches 1, so nothing is left hanging short of the
    // target.
    bool hasHit() const { return time >= impact; }
    // Full until age is about 0.58, then evenly down to 0 at the end.
    double fading() const { return std::clamp(2.4 * (1 - age()), 0.0, 1.0); }
    // Way counts to the left and up counts upwards, against the canvas's own y. Negative values
    // lead past the target or below it.
    Point behind(double way, double up = 0) const { return {hit.x - way, hit.y - up}; }

    /// A model that flies to the right with its middle at a place.
    void draw(const Sculpture& model, Point place, double opacity = 1) const
    {
        // The model gets a layer of its own so that the opacity applies to it as a whole. Fading
        // its parts one by one would let them show through each other.
        Canvas layer(canvas.width(), canvas.height(), canvas.scale);
        model.drawOn(layer, {.foot = place, .heading = 0, .isFlying = true});
        canvas.draw(layer, 0, 0, opacity);
    }
};

// The spear comes from 42 behind, reaches the target with the blow and is then drawn back by up to
// 26, fading out by half of the age.
void thrust(const Strike& strike)
{
    Sculpture spear;
    weapons::addSpear(spear, {0, 0, 0}, {1, 0, 0}, 34, 0);
    const double back = strike.hasHit() ? 26 * strike.age() : 42 * (1 - strike.flown());
    // The trail belongs to the flight alone; the blow sets its opacity to 0.
    blasts::addTrail(strike.canvas, strike.behind(50), strike.behind(back), 9, Colour(0xD8ECFF),
                     strike.hasHit() ? 0 : 0.8);
    strike.draw(spear, strike.behind(back - 3), strike.hasHit() ? 1 - 2 * strike.age() : 1);
    if (strike.hasHit())
    {
        // Strengths of this form set how long a flash lasts: 1.1 - 2.6 * age is down to 0 at an
        // age of about 0.42.
        blasts::addFlash(strike.canvas, strike.hit, 32, Colour(0xFFC23C), 1.1 - strike.age() * 2.6, 3);
        blasts::addSparks(strike.canvas, strike.hit, 34, strike.age(), Colour(0xFFB030), 5);
    }
}

// The origin lies just behind the point, which is at 2, so placing the model at the target makes
// the point go in and leaves the shaft sticking out to the left.
void arrow(const Strike& strike)
{
    Sculpture model;
    model.rod({.from = {-44, 0, 0}, .to = {-4, 0, 0}, .radius = 1}, finish("straw"));
    model.rod({.from = {-7, 0, 0}, .to = {2, 0, 0}, .radius = 2.4, .endRadius = 0.2, .flat = 0.5},
              finish("blade"));
    for (const double way : {-42.0, -39.0, -36.0})
    {
        model.rod({.from = {way - 3, 0, 3.4}, .to = {way, 0, 0}, .radius = 0.9}, finish("linen"));
        model.rod({.from = {way - 3, 0, -3.4}, .to = {way, 0, 0}, .radius = 0.9}, finish("red"));
    }
    const double way = 36 * (1 - strike.flown());
    // The trail ends 40 behind the point, within the tail of the shaft, which is 44 long. It joins
    // the arrow without running along it.
    blasts::addTrail(strike.canvas, strike.behind(80), strike.behind(way + 40), 4, colours::white,
                     strike.hasHit() ? 0 : 0.7);
    if (strike.hasHit())
    {
        blasts::addFlash(strike.canvas, strike.hit, 13, Colour(0xFFD060), 1.1 - strike.age() * 3, 4);
    }
    // It sticks and quivers.
    const double quiver = strike.hasHit() ? std::sin(strike.age() * 20) * 1.2 * (1 - strike.age()) : 0;
    // The quiver goes in as height: about three swings of at most 1.2, dying away with age. Fading
    // starts late, so the arrow is seen sticking first.
    strike.draw(model, strike.behind(way, quiver), strike.fading());
}

// The head sweeps from -60 to 70 degrees, from the upper right down to the lower right. The tail
// waits at -100 until the blow and then follows to -10, so the crescent shortens while it fades.
void slash(const Strike& strike)
{
    // The sweep ends at 0.34, a little after the blow at 0.3, so the blade visibly cuts through
    // the target.
    const double swept = std::min(1.0, strike.time / 0.34);
    blasts::addSlash(strike.canvas,
                     {.centre = strike.behind(14),
                      .radius = 33,
                      .tail = -100 + 90 * strike.age(),
                      .head = -60 + 130 * swept,
                      .thickness = 13},
                     Colour(0x8CC4F4), strike.fading());
    if (strike.hasHit())
    {
        blasts::addSparks(strike.canvas, strike.behind(-6), 30, strike.age(), Colour(0xFFC850), 8);
    }
}

void charge(const Strike& strike)
{
    const Point ground = strike.behind(0, -26);
    // Dust rises from the start of the clip, since it goes by time and not by age. It is painted
    // first and stays beneath everything else.
    blasts::addDust(strike.canvas, ground, 44, 0.08 + 0.9 * strike.time, 5);
    if (strike.hasHit())
    {
        blasts::addRubble(strike.canvas, ground, 46, strike.age(), finish("earth").tones, 4);
        blasts::addFlash(strike.canvas, strike.hit, 50, Colour(0xFF9A30), 1.2 - strike.age() * 2.6, 6);
        blasts::addSparks(strike.canvas, strike.hit, 50, strike.age(), Colour(0xFFB040), 7);
    }
    else
    {
        // Three trails close in on the target: their heights shrink to 0.6 of what they were, from
        // 16 to 9.6 for the outer ones, while their ends run from 30 behind up to it.
        for (const double up : {-16.0, 0.0, 16.0})
        {
            blasts::addTrail(strike.canvas, strike.behind(56, up),
                             strike.behind(30 - 30 * strike.flown(), up * 0.6), 7, Colour(0xFFF0D0), 0.85);
        }
    }
}

/// A lance of light.
void lance(const Strike& strike)
{
    const double tip = strike.hasHit() ? 0 : 70 * (1 - strike.flown());
    // Until the blow this is 1 and the lance keeps its full length of 100. Afterwards it grows
    // shorter and thinner at once; at age 0.5 it is 50 long and half as thick.
    const double left = 1 - strike.age();
    // From broad and dark to narrow and bright. The order matters, since each streak lies on the
    // one before and the pale core has to come last.
    for (const auto& [thickness, colour] :
         {std::pair(20.0, Colour(0xF09018)), std::pair(13.0, Colour(0xFFD04A)),
          std::pair(6.0, Colour(0xFFFCE4))})
    {
        blasts::addTrail(strike.canvas, strike.behind(tip + 100 * left), strike.behind(tip), thickness * left,
                         colour, 0.95);
    }
    Sculpture head;
    head.rod({.from = {-16, 0, 0}, .to = {4, 0, 0}, .radius = 4, .endRadius = 0.3, .flat = 0.6},
             finish("gold"));
    strike.draw(head, strike.behind(tip), strike.hasHit() ? 1 - 2 * strike.age() : 1);
    if (strike.hasHit())
    {
        blasts::addFlash(strike.canvas, strike.hit, 23, Colour(0xFFC030), 1.2 - strike.age() * 1.6, 2);
        blasts::addSparks(strike.canvas, strike.hit, 24, strike.age(), Colour(0xFFD860), 3);
    }
}

// For the time before the blow only. `from` tells how far to the left and above the target the
// ball begins, and `made` names its finish.
void fallingBall(const Strike& strike, const std::string& made, double radius, Point from)
{
    // Ends at 0.14 and not at 0, so the last frame before the blow still shows the ball on its
    // way.
    const double left = 1 - strike.flown() * 0.86;
    // Sideways the way shrinks evenly, in height with the square, which bends the path: with {90,
    // 200} and half of the flight done, left is 0.57, so the ball is about 51 to the left and 65
    // up, plus the lift of 0.6 radii.
    const Point place{strike.hit.x - from.x * left, strike.hit.y - from.y * left * left - radius * 0.6};
    // The trail starts further out in the direction the ball came from, and is painted first so
    // that the ball covers its end.
    blasts::addTrail(strike.canvas, {place.x - from.x * 0.4, place.y - from.y * 0.5}, place, radius * 1.7,
                     Colour(0xFFE8C0), 0.7);
    Sculpture ball;
    ball.ball({0, 0, 0}, {radius, radius, radius}, finish(made));
    strike.draw(ball, place);
}

// Ball and explosion exclude each other: until the blow only the ball is painted, from then on
// only what it does.
void cannonball(const Strike& strike)
{
    if (!strike.hasHit())
    {
        fallingBall(strike, "iron", 9, {90, 200});
        return;
    }
    // Rubble first, then fire, flash and sparks, so that the brightest things lie on top.
    blasts::addRubble(strike.canvas, strike.hit, 100, strike.age(), finish("earth").tones, 9);
    // The ball of fire climbs from 14 to 54 above the target as it ages. The age passed on starts
    // at 0.08 and ends at 0.98, so it is already open at the blow.
    blasts::addFireball(strike.canvas, strike.behind(0, 14 + 40 * strike.age()), 74,
                        0.08 + 0.9 * strike.age(), 3);
    blasts::addFlash(strike.canvas, strike.behind(0, 16), 95, Colour(0xFF9A20), 1.3 - strike.age() * 4, 5);
    blasts::addSparks(strike.canvas, strike.behind(0, 20), 110, strike.age(), Colour(0xFFB040), 6);
}

// Built like the cannonball but without fire. The stone is larger and comes in on a flatter path,
// from 56 above instead of 200.
void stone(const Strike& strike)
{
    if (!strike.hasHit())
    {
        fallingBall(strike, "stone", 13, {70, 56});
        return;
    }
    // Dust and rubble start a little below the target, nearer to the ground.
    blasts::addDust(strike.canvas, strike.behind(0, -8), 58, 0.1 + 0.88 * strike.age(), 4);
    blasts::addRubble(strike.canvas, strike.behind(0, -6), 70, strike.age(), finish("stone").tones, 2);
    blasts::addFlash(strike.canvas, strike.hit, 56, Colour(0xF0D8A0), 1.1 - strike.age() * 4, 5);
}

// A wider relative of slash: the head goes from straight up, -90, to 80 degrees, and after the
// blow the tail is drawn along from -140 to -20.
void sweep(const Strike& strike)
{
    const double swept = std::min(1.0, strike.time / 0.34);
    if (strike.hasHit())
    {
        // The dust lies far below the target and is painted before the arcs, so that it does not
        // dull them.
        blasts::addDust(strike.canvas, strike.behind(0, -52), 42, 0.1 + 0.88 * strike.age(), 4);
    }
    // Two arcs about one centre: the broad orange one first, the smaller yellow one over it. Their
    // thickness goes with the radius, 28.8 and about 23.
    for (const auto& [radius, colour] :
         {std::pair(80.0, Colour(0xF08018)), std::pair(64.0, Colour(0xFFC63C))})
    {
        blasts::addSlash(strike.canvas,
                         {.centre = strike.behind(10),
                          .radius = radius,
                          .tail = -140 + 120 * strike.age(),
                          .head = -90 + 170 * swept,
                          .thickness = radius * 0.36},
                         colour, strike.fading());
    }
    if (strike.hasHit())
    {
        // Flash and sparks sit 10 beyond the target, in the direction of the stroke.
        blasts::addFlash(strike.canvas, strike.behind(-10), 60, Colour(0xFFB030), 1.1 - strike.age() * 3.4,
                         7);
        blasts::addSparks(strike.canvas, strike.behind(-10), 76, strike.age(), Colour(0xFFC850), 8);
    }
}

void pick(const Strike& strike)
{
    const Point ground = strike.behind(0, -10);
    if (strike.hasHit())
    {
        // Painted before the pick so that its head stays visible in the dust.
        blasts::addDust(strike.canvas, ground, 32, 0.12 + 0.86 * strike.age(), 6);
        blasts::addRubble(strike.canvas, ground, 40, strike.age(), finish("stone").tones, 3);
        blasts::addFlash(strike.canvas, strike.hit, 34, Colour(0xFFD060), 1.1 - strike.age() * 3.4, 3);
    }
    // It comes down from behind and stays in the ground for a moment.
    const double angle = 2.3 - 2.5 * std::pow(strike.flown(), 1.5);
    // The angle is in radians and counts upwards from the right: from 2.3, up and to the rear, to
    // -0.2, just below level. The power of 1.5 makes the pick gather speed.
    const Spot way(std::cos(angle), 0, std::sin(angle));
    Sculpture model;
    weapons::addPick(model, {0, 0, 0}, way);
    // The arc has the same centre as the pick below, so both turn about one point. The head is the
    // pick's angle in degrees with its sign turned, as slashes count clockwise: 2.3 gives about
    // -132, close to the tail at -130, so the arc starts out empty, and -0.2 gives about 11.
    blasts::addSlash(strike.canvas,
                     {.centre = strike.behind(24, 4),
                      .radius = 30,
                      .tail = -130,
                      .head = -angle * 360 / fullTurn,
                      .thickness = 9},
                     Colour(0xE8E0D0), strike.hasHit() ? 0 : 0.8);
    strike.draw(model, strike.behind(24, 4), 1 - 2 * strike.age());
}

// After the blow the crate itself is no longer painted; rubble in the tones of wood takes its
// place.
void crate(const Strike& strike)
{
    if (strike.hasHit())
    {
        blasts::addDust(strike.canvas, strike.hit, 28, 0.12 + 0.86 * strike.age(), 3);
        blasts::addRubble(strike.canvas, strike.hit, 44, strike.age(), finish("wood").tones, 6);
        blasts::addFlash(strike.canvas, strike.hit, 30, Colour(0xFFE0A0), 1.1 - strike.age() * 4, 3);
        return;
    }
    const double angle = 0.4 + 4 * strike.flown();
    const Spot along(std::cos(angle), 0, std::sin(angle));
    // At right angles to `along`. Handing it to every beam makes box and boards tumble together,
    // by 4 radians during the flight.
    const Spot up(-std::sin(angle), 0, std::cos(angle));
    Sculpture model;
    model.beam(along * -9, along * 9, 17, 17, finish("wood"), up);
    for (const double edge : {-7.6, 7.6})
    {
        // The boards are 18.6 across against the box's 17 and reach just past its ends, so they
        // stand out on all sides.
        model.beam(along * (edge - 1.5), along * (edge + 1.5), 18.6, 18.6, finish("oldwood"), up);
    }
    const double way = 80 * (1 - strike.flown());
    blasts::addTrail(strike.canvas, strike.behind(100), strike.behind(way), 14, Colour(0xFFF0D0), 0.6);
    strike.draw(model, strike.behind(way));
}

/// Fire that flares up again and again.
void blast(const Strike& strike)
{
    // Everything here goes by time instead of age: the fire has no flight before it and burns at
    // the target from the first frame.
    blasts::addFireball(strike.canvas, strike.behind(0, 10 * strike.time), 32, 0.06 + 0.94 * strike.time, 3);
    blasts::addFlash(strike.canvas, strike.hit, 36, Colour(0xFF9A20), 1.2 - strike.time * 4, 5);
    blasts::addSparks(strike.canvas, strike.hit, 36, strike.time, Colour(0xFFB040), 6);
}

/// strike KIND [px=… py=…]: the effect hits at (px, py).
Canvas paintStrike(const Order& order)
{
    // Built once, at the first strike. The keys are the words used in orders, so a new kind needs
    // its function and an entry here.
    static const std::map<std::string, void (*)(const Strike&)> kinds{
        {"thrust", thrust}, {"arrow", arrow},           {"slash", slash}, {"charge", charge},
        {"lance", lance},   {"cannonball", cannonball}, {"stone", stone}, {"sweep", sweep},
        {"pick", pick},     {"crate", crate},           {"blast", blast},
    };
    const auto kind = kinds.find(order.word(0));
    if (kind == kinds.end())
    {
        // An unknown kind ends here, before any canvas is made.
        throw std::runtime_error("nobody strikes with '" + order.word(0) + "'");
    }
    Canvas canvas = order.canvas();
    // The strike only refers to the canvas, so the canvas has to be made first and outlive the
    // call.
    kind->second({.canvas = canvas,
                  .hit = {order.number("px", order.width / 2), order.number("py", order.height / 2)},
                  .time = order.progress()});
    // What comes from outside appears softly.
    canvas.keep(canvas.measure(
        [&](double x, double y) {
            // The distance to the nearest edge over 9: nothing at the edge itself, half at 4.5,
            // everything from 9 inwards. It is applied once the strike is painted, so it covers
            // trails, dust and models alike.
            return std::clamp(std::min({x, y, order.width - x, order.height - y}) / 9, 0.0, 1.0);
        }));
    return canvas;
}

// One recipe for all kinds; the first word of the order picks the entry in the table above.
const Recipe strike("strike", paintStrike);

} // namespace
} // namespace art
