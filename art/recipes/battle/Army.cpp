// The troops of the battle, modelled so that both armies can face each other.

#include "art/recipes/battle/Stand.h"
#include "art/recipes/models/Troops.h"
#include "art/tool/Recipe.h"

#include <cmath>

namespace art
{
namespace
{

Canvas drawn(const Sculpture& model, const Order& order)
{
    Canvas canvas = order.canvas();
    model.drawOn(canvas, viewOf(order, 0.8));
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
    Moment now = troop.attack.back();
    now.advance = 0;
    Sculpture model;
    addFighter(
        model, troop, order.option("side", "red"), now, {0, 0, 0},
        {.step = order.progress(), .stride = 12, .lift = 2.5 + 2 * std::sin(order.progress() * fullTurn)});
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
