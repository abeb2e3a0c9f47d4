// Buttons of every kind. "down" and "off" among the words make the pressed and the disabled
// picture; icon=NAME tone=TONES size=SHARE turn=DEGREES x=SHIFT y=SHIFT puts a drawing on top, behind=NAME
// behindtone=TONES behindsize=SHARE a larger one under it.

#include "art/paint/Terrain.h"
#include "art/recipes/interface/Press.h"

#include <algorithm>

namespace art
{
namespace
{

/// Pressed buttons show their drawing a little lower and darker.
void drawIcon(Canvas& canvas, const Order& order, double usualSize)
{
    const std::string name = order.option("icon");
    if (name.empty())
    {
        return;
    }
    const IconStyle style{.tones = iconTones(order.has("off") ? "grey" : order.option("tone", "gold")),
                          .turnDegrees = order.number("turn", 0)};
    Canvas picture = icon(name, usualSize * order.number("size", 1), order.scale, style);
    const bool isDown = order.has("down");
    if (isDown)
    {
        picture.shade(0.85);
    }
    if (const std::string behind = order.option("behind"); !behind.empty())
    {
        const double size = usualSize * order.number("behindsize", 1.1);
        canvas.drawCentred(
            icon(behind, size, order.scale, {.tones = iconTones(order.option("behindtone", "iron"))}),
            canvas.box().centre());
    }
    const Point centre{order.width / 2 + order.number("x", 0),
                       order.height / 2 + order.number("y", 0) + (isDown ? 1 : 0)};
    canvas.drawShadow(picture, centre.x - picture.width() / 2, centre.y - picture.height() / 2,
                      {.right = 0.7, .down = 1.4, .blur = 1, .strength = 0.55});
    canvas.drawCentred(picture, centre);
}

/// button TONES [openleft gap=…]: a wide button; its caption is written by the program. "openleft" is for
/// those that begin at the screen's edge, a gap for those that the program sets side by side.
Canvas paintButton(const Order& order)
{
    const double corner = std::min(10.0, order.height * 0.2);
    const double left = order.has("openleft") ? -20 : order.number("gap", 0);
    const double width = order.width - left - order.number("gap", 0);
    Canvas canvas = order.canvas();
    canvas.draw(
        parts::button(width, order.height, order.scale, buttonTones(order.word(0)), pressOf(order), corner),
        left, 0);
    drawIcon(canvas, order, order.height * 0.72);
    return canvas;
}

/// Dark cloth across the whole width, with notched ends: white letters stand on it.
void drawRibbon(Canvas& canvas, double middle)
{
    constexpr double half = 10.5;
    constexpr double notch = 5;
    const double right = canvas.width() - 0.5;
    const Mask cloth = canvas.drawMask(
        [&](cairo_t* context)
        {
            cairo_move_to(context, 0.5, middle - half);
            cairo_line_to(context, right, middle - half);
            cairo_line_to(context, right - notch, middle);
            cairo_line_to(context, right, middle + half);
            cairo_line_to(context, 0.5, middle + half);
            cairo_line_to(context, 0.5 + notch, middle);
            cairo_fill(context);
        });
    const Mask inside = terrain::distanceTo(cloth, canvas.scale);
    canvas.paint(colours::ink, cloth);
    canvas.paint(colours::gold, canvas.band(inside, 1, 2));
    canvas.paint(Colour(0x38130E), canvas.deeper(inside, 2));
}

/// round FILLING [diameter=… ribbon=…]: a round button in the middle of its place, and a ribbon at that
/// height.
Canvas paintRound(const Order& order)
{
    Canvas canvas = order.canvas();
    const double diameter = order.number("diameter", std::min(order.width, order.height) - 2);
    canvas.drawCentred(parts::disc(diameter, order.scale, order.word(0), pressOf(order)),
                       {order.width / 2, order.height / 2});
    drawIcon(canvas, order, diameter * 0.66);
    if (order.options.contains("ribbon"))
    {
        drawRibbon(canvas, order.number("ribbon", 0));
    }
    return canvas;
}

/// plate [platewidth=… plateheight=…]: a picture on dark iron with a gold rim. A smaller plate
/// stands at the top, above room for a caption.
Canvas paintPlate(const Order& order)
{
    const double width = order.number("platewidth", order.width);
    const double height = order.number("plateheight", order.height);
    Order inner = order;
    inner.width = width;
    inner.height = height;
    Canvas plate = parts::plate(width, height, order.scale, pressOf(order), std::min(9.0, height * 0.18));
    drawIcon(plate, inner, std::min(width, height) * 0.88);
    Canvas canvas = order.canvas();
    canvas.draw(plate, (order.width - width) / 2, 0);
    return canvas;
}

/// tab [closed]: the chosen tab is bright, the others stand back. Below them follows a panel, unless they are
/// closed.
Canvas paintTab(const Order& order)
{
    const bool isChosen = order.has("down");
    const double top = isChosen ? 0 : std::min(5.0, order.height * 0.1);
    const double below = order.has("closed") ? 0 : 14;
    const Canvas board = parts::panel(order.width, order.height - top + below, order.scale,
                                      {.filling = isChosen ? "wood" : "dark",
                                       .corner = 9,
                                       .iron = 0,
                                       .rivets = false,
                                       .brightness = isChosen ? 1.35 : 1.0});
    Canvas canvas = order.canvas();
    canvas.draw(board, 0, top);
    if (isChosen)
    {
        const Canvas light =
            parts::glow(order.width * 0.9, order.height * 1.3, order.scale, Colour(0xFFC870), 0.28);
        canvas.drawLight(light, order.width * 0.05, -order.height * 0.5);
        canvas.keep(canvas.deeper(shapes::cut({0, 0, order.width, order.height + below}, 9), 0));
    }
    drawIcon(canvas, order, order.height * 0.78);
    return canvas;
}

const Recipe button("button", paintButton);
const Recipe roundButton("round", paintRound);
const Recipe plateRecipe("plate", paintPlate);
const Recipe tab("tab", paintTab);

} // namespace
} // namespace art
