// Single drawings: bare icons, items on their glow, badges, coins, lettering.

#include "art/paint/Lettering.h"
#include "art/paint/Parts.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <array>

namespace art
{
namespace
{

/// icon NAME tone=MATERIAL [turn=DEGREES size=SHARE]: a bare drawing.
Canvas paintIcon(const Order& order)
{
    Canvas canvas = order.canvas();
    // The shorter side sets the size, so with the usual share of 1 the drawing fits a picture of
    // any proportions; a share above 1 lets it run over the edge.
    const double size = std::min(order.width, order.height) * order.number("size", 1);
    // The outline grows with the drawing between two limits: up to a size of about 18 it stays at
    // 0.8, at 30 it is 1.35, and from 40 on it stays at 1.8.
    const IconStyle style{.tones = iconTones(order.option("tone", "gold")),
                          .outline = std::clamp(size * 0.045, 0.8, 1.8),
                          .turnDegrees = order.number("turn", 0)};
    // Word 0 is the first one after the recipe's own name, here the name of the drawing.
    canvas.drawCentred(icon(order.word(0), size, order.scale, style), canvas.box().centre());
    return canvas;
}

/// brand ICON: burnt into planks long ago, for walls that would be bare.
Canvas paintBrand(const Order& order)
{
    constexpr double strength = 0.13;
    Canvas canvas = order.canvas();
    // Opacity for each pixel: 0.13 where the bumps are 0, 0.169 where they are 0.5, so the mark
    // looks unevenly worn.
    const Mask wear = strength * (1 + 0.6 * Material(canvas).bumps(30, 17));
    // The mask is ordered in pixels, not in the units of the order, because mul pairs it with the
    // wear pixel by pixel and both must have the same size.
    canvas.paint(Colour(0xE0B070), iconMask(order.word(0), canvas.pixels.cols).mul(wear));
    return canvas;
}

/// pile ICON tone=MATERIAL [second=ICON secondtone=…]: three of a kind, stacked, with another good
/// leaning against them.
Canvas paintPile(const Order& order)
{
    Canvas canvas = order.canvas();
    const double size = std::min(order.width, order.height) * 0.62;
    const Canvas good = icon(order.word(0), size, order.scale,
                             {.tones = iconTones(order.option("tone", "gold")), .outline = 1.5});
    const double middle = order.height / 2;
    const Shadow shadow{.right = 1, .down = 2, .blur = 1.5, .strength = 0.45};
    // Both shares are of the width, y counted from the middle height, so a taller picture keeps
    // the shape of the pile. At 100 by 100 a good is 62 wide: the lower two reach from 0 to 62 and
    // from 38 to 100, exactly to the edges. The top one comes first, so the lower ones overlap it.
    for (const Point centre : {Point{0.5, -0.17}, Point{0.31, 0.15}, Point{0.69, 0.18}})
    {
        canvas.drawWithShadow(good, centre.x * order.width - size / 2,
                              middle + centre.y * order.width - size / 2, shadow);
    }
    if (const std::string second = order.option("second"); !second.empty())
    {
        // Painted last, so it lies in front of the pile. At a width of 100 it is 49.6 high and
        // ends 58.8 below the middle, which fits whole from a height of about 118.
        const Canvas other = icon(second, size * 0.8, order.scale,
                                  {.tones = iconTones(order.option("secondtone", "wheat")), .outline = 1.5});
        canvas.drawWithShadow(other, order.width * 0.5 - size * 0.4, middle + order.width * 0.34 - size * 0.4,
                              shadow);
    }
    return canvas;
}

/// goods: grain, wood, iron and stone together.
Canvas paintGoods(const Order& order)
{
    struct Good
    {
        const char* name;
        const char* tone;
        Point centre;
    };
    // Centres are shares of width and height. They lie about 0.4 apart while each drawing takes
    // 0.56 of the width, so neighbours overlap and the later entry lies on top.
    constexpr std::array goods{Good{"wheat", "wheat", {0.32, 0.3}}, Good{"stone-block", "stone", {0.7, 0.34}},
                               Good{"log", "wood", {0.32, 0.7}}, Good{"metal-bar", "steel", {0.7, 0.72}}};
    Canvas canvas = order.canvas();
    const double size = order.width * 0.56;
    for (const Good& good : goods)
    {
        const Canvas picture =
            icon(good.name, size, order.scale, {.tones = iconTones(good.tone), .outline = 1.4});
        canvas.drawWithShadow(picture, good.centre.x * order.width - size / 2,
                              good.centre.y * order.height - size / 2);
    }
    return canvas;
}

/// openenvelope: a letter that looks out of its cover.
Canvas paintOpenEnvelope(const Order& order)
{
    const double width = order.width - 3;
    const double height = order.height * 0.55;
    const double top = order.height - height - 1.5;
    Canvas canvas = order.canvas();
    // Ink goes down first, from 0.7 outside the edge inwards; the fill then covers all but the
    // outer 0.6 of the inside, which leaves a line about 1.3 wide.
    const auto part = [&](const char* tone, const std::vector<Point>& corners)
    {
        const Mask distances = canvas.measure(shapes::convex(corners));
        const Tones& tones = iconTones(tone);
        canvas.paint(colours::ink, canvas.deeper(distances, -0.7));
        canvas.paint(Material(canvas).vertical({{0, tones.light}, {1, tones.middle}}),
                     canvas.deeper(distances, 0.6));
    };
    const double right = 1.5 + width;
    const double middle = order.width / 2;
    const double bottom = top + height;
    // The parts are painted from back to front, so their order matters. This first one is the back
    // of the cover with its flap raised to a tip.
    part("wheat", {{1.5, top}, {middle, 1.5}, {right, top}, {right, bottom}, {1.5, bottom}});
    part("cream", {{width * 0.18, order.height * 0.2},
                   {order.width - width * 0.18, order.height * 0.2},
                   {order.width - width * 0.18, bottom},
                   {width * 0.18, bottom}});
    // Lines of writing: they must follow the letter's own fill, and come before the front so that
    // it can cover them.
    for (const double line : {0.32, 0.42, 0.52})
    {
        canvas.paint(Colour(0x8A6A40),
                     shapes::rounded({width * 0.28, order.height * line, width * 0.5, 1.4}, 0.5));
    }
    part("wheat", {{1.5, top}, {middle, top + height * 0.55}, {right, top}, {right, bottom}, {1.5, bottom}});
    part("wheat", {{1.5, bottom}, {middle, top + height * 0.45}, {right, bottom}});
    return canvas;
}

/// coin [icon=NAME]: gold, with a crown or another drawing on it.
Canvas paintCoin(const Order& order)
{
    Canvas canvas = order.canvas();
    canvas.drawCentred(
        parts::coin(std::min(order.width, order.height) - 1, order.scale, order.option("icon", "crown")),
        canvas.box().centre());
    return canvas;
}

/// shield TONES [icon=NAME tone=…]: the badge that carries a level, or a coat of arms.
Canvas paintShield(const Order& order)
{
    // The shield is itself the canvas here, and without an icon it is returned bare.
    Canvas canvas = parts::shield(order.width, order.height, order.scale, buttonTones(order.word(0, "red")));
    if (const std::string charge = order.option("icon"); !charge.empty())
    {
        canvas.drawCentred(icon(charge, order.width * 0.66, order.scale,
                                {.tones = iconTones(order.option("tone", "gold")), .outline = 1.2}),
                           {order.width / 2, order.height * 0.46});
    }
    return canvas;
}

/// lettering "TEXT" [font=text tone=… lower=…]: words that are part of a picture; "lower" moves them down.
Canvas paintLettering(const Order& order)
{
    const Tones& tones = iconTones(order.option("tone", "gold"));
    // The outline is 6% of the height within limits: 1 up to a height of about 17, 1.8 at 30, 2.5
    // from about 42 on.
    const Lettering style{.font = order.option("font", "title"),
                          .size = order.height * 0.78,
                          .fill = {{0, tones.light}, {1, tones.middle}},
                          .outline = std::clamp(order.height * 0.06, 1.0, 2.5)};
    Canvas canvas = order.canvas();
    canvas.drawCentred(letteringWithin(order.word(0), order.width, order.scale, style),
                       {order.width / 2, order.height / 2 + order.number("lower", 0)});
    return canvas;
}

// Nothing else here refers to these objects: constructing them ties each name to its painter, so a
// new drawing needs its own entry.
const Recipe bareIcon("icon", paintIcon);
const Recipe brand("brand", paintBrand);
const Recipe pile("pile", paintPile);
const Recipe openEnvelope("openenvelope", paintOpenEnvelope);
const Recipe goods("goods", paintGoods);
const Recipe coin("coin", paintCoin);
const Recipe shield("shield", paintShield);
const Recipe letteringRecipe("lettering", paintLettering);

} // namespace
} // namespace art
