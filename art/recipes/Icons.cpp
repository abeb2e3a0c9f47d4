// Single drawings: bare icons, items on their glow, badges, coins, lettering.

#include "art/paint/Lettering.h"
#include "art/paint/Parts.h"
#include "art/tool/Recipe.h"

#include <algorithm>

namespace art
{
namespace
{

/// icon NAME tone=TONES [turn=DEGREES mirrored size=SHARE back=SECOND_ICON backtone=…]
Canvas paintIcon(const Order& order)
{
    Canvas canvas = order.canvas();
    const double size = std::min(order.width, order.height) * order.number("size", 1);
    if (const std::string back = order.option("back"); !back.empty())
    {
        canvas.drawCentred(
            icon(back, size, order.scale, {.tones = iconTones(order.option("backtone", "iron"))}),
            {order.width * 0.42, order.height * 0.42});
    }
    const IconStyle style{.tones = iconTones(order.option("tone", "gold")),
                          .outline = std::clamp(size * 0.045, 0.8, 1.8),
                          .bevel = std::clamp(size * 0.05, 0.9, 2.2),
                          .turnDegrees = order.number("turn", 0),
                          .mirrored = order.has("mirrored")};
    canvas.drawCentred(icon(order.word(0), size, order.scale, style), canvas.box().centre());
    return canvas;
}

/// item ICON tone=TONES grade=GRADE [framed]: a thing on the glow of its grade.
Canvas paintItem(const Order& order)
{
    const double size = std::min(order.width, order.height);
    const Canvas picture = icon(order.word(0), size * order.number("size", 0.8), order.scale,
                                {.tones = iconTones(order.option("tone", "gold")), .outline = 1.8});
    return parts::item(picture, size, order.option("grade", "common"), order.has("framed"));
}

Canvas paintCoin(const Order& order)
{
    Canvas canvas = order.canvas();
    canvas.drawCentred(
        parts::coin(std::min(order.width, order.height) - 1, order.scale, order.option("icon", "crown")),
        canvas.box().centre());
    return canvas;
}

/// shield TONES: the badge that carries a level.
Canvas paintShield(const Order& order)
{
    return parts::shield(order.width, order.height, order.scale, buttonTones(order.word(0, "red")));
}

/// lettering "TEXT" [tone=…]: words that are part of a picture.
Canvas paintLettering(const Order& order)
{
    const Tones& tones = iconTones(order.option("tone", "gold"));
    const Lettering style{.size = order.height * 0.78,
                          .fill = {{0, tones.light}, {1, tones.middle}},
                          .outline = std::clamp(order.height * 0.06, 1.0, 2.5)};
    Canvas canvas = order.canvas();
    canvas.drawCentred(letteringWithin(order.word(0), order.width, order.scale, style),
                       canvas.box().centre());
    return canvas;
}

const Recipe bareIcon("icon", paintIcon);
const Recipe item("item", paintItem);
const Recipe coin("coin", paintCoin);
const Recipe shield("shield", paintShield);
const Recipe letteringRecipe("lettering", paintLettering);

} // namespace
} // namespace art
