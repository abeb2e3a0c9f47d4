// What fights for a wall, in the country that it defends.

#include "art/paint/Sources.h"
#include "art/recipes/interface/Corners.h"
#include "art/tool/Recipe.h"

#include <cmath>

namespace art
{
namespace
{

/// The lower part of a painted landscape, where its fields are.
Canvas fields(const Order& order)
{
    Canvas view = sources::landscape(order.option("view"));
    const double height = view.height() * 0.8;
    const double width = height * order.width / order.height;
    view = view.cropped({(view.width() - width) / 2, view.height() - height, width, height});
    view.scale = order.scale;
    return view.resized(order.width, order.height).blurred(0.5);
}

/// fortification of=RECIPE view=LANDSCAPE [enlarged=… down=…]: as the recipe draws it in battles, only
/// closer. Other words and options are meant for that recipe.
Canvas paintFortification(const Order& order)
{
    Canvas canvas = fields(order);
    Order battle = order;
    const double enlarged = order.number("enlarged", 1.2);
    battle.scale = order.scale * enlarged;
    battle.width = order.width / enlarged;
    battle.height = order.height / enlarged;
    battle.frames = 6;
    battle.frame = 2; // Just as it strikes.
    battle.options["px"] = std::to_string(battle.width / 2);
    battle.options["py"] = std::to_string(battle.height * order.number("down", 0.62));
    Canvas standing = Recipe::find(order.option("of")).paint(battle);
    standing.scale = order.scale;
    canvas.drawWithShadow(standing, 0, 0, {.right = 3, .down = 3, .blur = 3, .strength = 0.4});
    canvas.shade(
        [&](double x, double y)
        {
            const double side = std::abs(x / order.width - 0.5) * 2;
            return 1.12 - 0.4 * std::pow(side, 3) - 0.35 * std::pow(y / order.height, 4);
        });
    cutCorners(canvas);
    return canvas;
}

const Recipe fortification("fortification", paintFortification);

} // namespace
} // namespace art
