// The troops of the battle, modelled so that both armies can face each other.

#include "art/recipes/Troops.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art
{
namespace
{

Moment between(const Moment& one, const Moment& other, double time)
{
    const double share = std::clamp((time - one.time) / (other.time - one.time), 0.0, 1.0);
    const auto mixed = [&](const auto& first, const auto& second)
    { return first * (1 - share) + second * share; };
    return {.time = time,
            .posture = mix(one.posture, other.posture, share),
            .weapon = cv::normalize(mixed(cv::normalize(one.weapon), cv::normalize(other.weapon))),
            .advance = mixed(one.advance, other.advance)};
}

/// He is at rest again when the clip ends.
Moment momentAt(const std::array<Moment, 3>& attack, double time)
{
    const auto& [rest, raised, struck] = attack;
    if (time <= raised.time)
    {
        return between(rest, raised, time);
    }
    if (time <= struck.time)
    {
        return between(raised, struck, time);
    }
    Moment end = rest;
    end.time = 1;
    Moment held = struck;
    held.time = struck.time + 0.15;
    return between(held, end, time);
}

/// How a horse carries its rider: standing, or in a step that begins again with each whole number.
struct Gait
{
    double step = 0;
    double stride = 2;
    double lift = 0;
};

void addFighter(Sculpture& model, const Troop& troop, const std::string& side, const Moment& now, Spot place,
                const Gait& gait = {})
{
    const auto dyed = [&](const std::string& cloth) { return cloth == "side" ? side : cloth; };
    Spot foot = place + Spot(now.advance, 0, 0);
    Posture posture = now.posture;
    if (troop.horse)
    {
        Horse horse = *troop.horse;
        horse.cloth = dyed(horse.cloth);
        horse.phase = 0.5 + gait.step * 2 * std::numbers::pi;
        horse.stride = gait.stride;
        horse.lift = gait.lift;
        model.place(foot, 0);
        addHorse(model, horse);
        foot += Spot(-2, 0, saddleHeight + gait.lift);
        posture.leftFoot = {5, -10, 3};
        posture.rightFoot = {5, 10, 3};
    }
    Outfit outfit = troop.outfit;
    outfit.tunic = dyed(outfit.tunic);
    outfit.cape = dyed(outfit.cape);
    model.place(foot, 0);
    addPerson(model, outfit, posture);
    troop.arm(model, now, side);
}

Canvas drawn(const Sculpture& model, const Order& order)
{
    Canvas canvas = order.canvas();
    model.drawOn(canvas,
                 {.foot = {order.number("px", order.width / 2), order.number("py", order.height * 0.8)},
                  .heading = order.number("heading", order.has("away") ? 45 : 225),
                  .size = order.number("size", 1)});
    return canvas;
}

/// fighter TROOP [away] side=red|blue|violet px=… py=… size=…: the frames of an attack to the lower left,
/// or away to the upper right. He stands at (px, py).
Canvas paintFighter(const Order& order)
{
    const Troop& troop = troopNamed(order.word(0));
    const Moment now = momentAt(troop.attack, order.progress());
    Sculpture model;
    addFighter(model, troop, order.option("side", "red"), now, {0, 0, 0},
               {.step = order.progress(), .stride = now.advance > 0 ? 7.0 : 2.0, .lift = now.advance * 0.25});
    return drawn(model, order);
}

/// charger TROOP side=… heading=…: a rider in full gallop, his weapon lowered.
Canvas paintCharger(const Order& order)
{
    const Troop& troop = troopNamed(order.word(0));
    Moment now = momentAt(troop.attack, troop.attack.back().time);
    now.advance = 0;
    Sculpture model;
    addFighter(model, troop, order.option("side", "red"), now, {0, 0, 0},
               {.step = order.progress(),
                .stride = 12,
                .lift = 2.5 + 2 * std::sin(order.progress() * 2 * std::numbers::pi)});
    return drawn(model, order);
}

/// company TROOP side=… heading=…: nine men who fight without pause, each at his own time.
Canvas paintCompany(const Order& order)
{
    const Troop& troop = troopNamed(order.word(0));
    Sculpture model;
    for (int row = -1; row <= 1; ++row)
    {
        for (int file = -1; file <= 1; ++file)
        {
            const double time = order.progress() + 0.37 * row + 0.61 * file + 2;
            addFighter(model, troop, order.option("side", "red"),
                       momentAt(troop.attack, time - std::floor(time)), Spot(row * 27.0, file * 24.0, 0));
        }
    }
    return drawn(model, order);
}

const Recipe fighter("fighter", paintFighter);
const Recipe charger("charger", paintCharger);
const Recipe company("company", paintCompany);

} // namespace
} // namespace art
