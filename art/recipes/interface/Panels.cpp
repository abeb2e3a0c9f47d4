// Frames, panels and grounds.

#include "art/paint/Parts.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

parts::PanelStyle styleOf(const Order& order)
{
    return {.filling = order.word(0, "wood"),
            .corner = order.number("corner", 12),
            .iron = order.number("iron", 7),
            .rivets = !order.has("norivets"),
            .brightness = order.number("light", 1)};
}

/// A sheet that hangs in a large frame catches less light towards it. The shade reaches as far
/// inwards as the corners that are never stretched, so that the rest keeps one colour.
void shadeTowardsFrame(Canvas& canvas, const parts::PanelStyle& style)
{
    const double frame = style.iron + style.gold + 2.9;
    constexpr double farthest = 47.5;
    const double depth = std::min({canvas.width() / 2, canvas.height() / 2, farthest});
    const Shape shape = shapes::rounded(canvas.box(), depth);
    const Mask shade = canvas.measure(
        [&](double x, double y)
        {
            const double inwards = std::clamp((shape(x, y) - frame) / (depth - frame), 0.0, 1.0);
            return 0.4 * std::pow(1 - inwards, 2);
        });
    const Mask sheet = canvas.deeper(shapes::cut(canvas.box(), style.corner), frame);
    canvas.paint(Colour(0x8C5C28), shade.mul(sheet));
}

/// [mounts=LENGTH]: golden mounts cover the corners, in place of rivets.
Canvas paintMountedPanel(const Order& order, double width, double height, parts::PanelStyle style)
{
    const double length = order.number("mounts", 0);
    style.rivets = style.rivets && length == 0;
    Canvas canvas = parts::panel(width, height, order.scale, style);
    if (length > 0)
    {
        shadeTowardsFrame(canvas, style);
        parts::cornerMounts(canvas, style.corner, length, style.iron + 5);
    }
    return canvas;
}

/// panel FILLING [mounts=LENGTH iron=WIDTH corner=… light=… norivets openleft down]: "openleft" is for what
/// begins at the screen's edge.
Canvas paintPanel(const Order& order)
{
    const double hidden = order.has("openleft") ? 20 : 0;
    const parts::PanelStyle style = styleOf(order);
    Canvas canvas = paintMountedPanel(order, order.width + hidden, order.height, style)
                        .cropped({hidden, 0, order.width, order.height});
    if (order.has("down"))
    {
        const Mask sheet = canvas.measure(shapes::cut(canvas.box(), style.corner));
        canvas.paint(Colour(0x9C6226), canvas.deeper(sheet, style.iron + style.gold + 2.5) * 0.32);
    }
    return canvas;
}

/// nineslice FILLING [mounts=LENGTH …]: a panel whose middle the program stretches in both directions.
Canvas paintNineSlice(const Order& order)
{
    parts::PanelStyle style = styleOf(order);
    style.rivets = false;
    style.stretchedColumn = order.width / 2;
    style.stretchedRow = order.height / 2;
    return paintMountedPanel(order, order.width, order.height, style);
}

/// hammered: the iron along one side of a panel, to be laid where the program has stretched it smooth.
Canvas paintHammered(const Order& order)
{
    constexpr double outline = 1.5;
    constexpr double corner = 20;
    const bool isUpright = order.height > order.width;
    return parts::panel(order.width + 2 * corner, order.height + 2 * corner, order.scale)
        .cropped({isUpright ? outline : corner, isUpright ? corner : outline, order.width, order.height});
}

/// clouds: the stains and fibres of old parchment, to be laid over a sheet whose own surface is plain. They
/// fade at the sides, and the lower end runs into the upper one, so that any height can be covered.
Canvas paintClouds(const Order& order)
{
    constexpr double clearSide = 8;
    constexpr double overlap = 60;
    const Canvas taller(order.width, order.height + overlap, order.scale);
    const Material sheet(taller);
    const Mask age = sheet.bumps(65, 5) * 0.045 + sheet.bumps(13, 6) * 0.03 + sheet.bumps(2, 7) * 0.02;
    Canvas canvas = order.canvas();
    const int rows = canvas.pixels.rows;
    Mask stains = age.rowRange(0, rows).clone();
    for (int y = 0; y < age.rows - rows; ++y)
    {
        const double own = static_cast<double>(y) / (age.rows - rows);
        stains.row(y) = age.row(y) * own + age.row(rows + y) * (1 - own);
    }
    const Mask inside =
        smoothStep(clearSide, clearSide + 24,
                   canvas.measure([&](double x, double) { return std::min(x, canvas.width() - x); }));
    canvas.paint(Colour(0x8A5C2C), cv::max(stains, 0).mul(inside));
    canvas.paint(Colour(0xFFF6DC), cv::max(-stains, 0).mul(inside));
    return canvas;
}

/// shadow margin=WIDTH: what a panel that hangs above others throws on them, farther to the lower right. The
/// program stretches its middle; the panel covers all but the margin.
Canvas paintShadow(const Order& order)
{
    constexpr double strength = 0.7;
    const double margin = order.number("margin", 20);
    const Box panel = order.canvas().box().inset(margin);
    const Box fallen{panel.x + 0.1 * margin, panel.y + 0.2 * margin, panel.width, panel.height};
    Canvas canvas = order.canvas();
    const Shape shape = shapes::rounded(fallen, 12);
    canvas.paint(colours::black, canvas.measure(
                                     [&](double x, double y)
                                     {
                                         const double outwards =
                                             std::clamp(-shape(x, y) / (0.8 * margin), 0.0, 1.0);
                                         return strength * std::pow(1 - outwards, 1.7);
                                     }));
    return canvas;
}

/// slice FILLING top|middle|bottom [titled mounts=LENGTH …]: one piece of a panel that is put together from
/// three. The program stretches the middle one.
Canvas paintSlice(const Order& order)
{
    constexpr double panelHeight = 240;
    constexpr double widestSeam = 10;
    const bool isTop = order.has("top");
    const bool isMiddle = order.has("middle");
    parts::PanelStyle style = styleOf(order);
    style.stretchedRow = panelHeight / 2;
    const Canvas panel = paintMountedPanel(order, order.width, panelHeight, style);
    Canvas canvas = panel.cropped({0, isTop ? 0 : panelHeight - order.height, order.width, order.height});
    // Where pieces meet they look like the panel's smooth middle.
    const cv::Mat4f seam = panel.pixels.row(panel.pixels.rows / 2);
    const double seamHeight = std::min(0.4 * order.height, widestSeam) * order.scale;
    for (int y = 0; y < canvas.pixels.rows; ++y)
    {
        const double fromSeam = (isTop ? canvas.pixels.rows - 1 - y : y) / seamHeight;
        const double own = isMiddle ? 0 : std::min(1.0, fromSeam);
        canvas.pixels.row(y) = canvas.pixels.row(y) * own + seam * (1 - own);
    }
    if (order.has("titled"))
    {
        const double line = order.height - 6;
        const Mask rule = canvas.measure(
            [&](double x, double y) {
                return std::min({1 - std::abs(y - line), x - 24, order.width - 24 - x});
            });
        canvas.paint(Colour(0x8A5E30), canvas.deeper(rule, 0) * 0.7);
    }
    return canvas;
}

/// frame [thickness=… corner=… ground=FILLING]: a gold frame, see-through or with a dark ground.
Canvas paintFrame(const Order& order)
{
    Canvas canvas = order.canvas();
    const double corner = order.number("corner", 7);
    if (const std::string ground = order.option("ground"); !ground.empty())
    {
        canvas.paint(Material(canvas).named(ground, 3, 4000),
                     canvas.deeper(shapes::cut(canvas.box(), corner), 1));
    }
    canvas.draw(parts::frame(order.width, order.height, order.scale, order.number("thickness", 5), corner), 0,
                0);
    return canvas;
}

/// strip [top bottom plank=HEIGHT seed=…]: a wooden bar with iron and gold along those edges.
Canvas paintStrip(const Order& order)
{
    return parts::strip(
        order.width, order.height, order.scale, order.has("top"), order.has("bottom"),
        {.plankHeight = order.number("plank", 40), .seed = static_cast<int>(order.number("seed", 3))});
}

void drawNail(Canvas& canvas, Point place)
{
    canvas.paint(colours::ink, canvas.deeper(shapes::circle(place, 2.4), 0) * 0.8);
    canvas.paint(Colour(0x8C8276),
                 canvas.deeper(shapes::circle({place.x - 0.5, place.y - 0.6}, 1.1), 0) * 0.7);
}

/// Some planks end within the picture, with nails beside the joint: left or right, where little is written.
void drawJoints(Canvas& canvas, double plankHeight)
{
    constexpr double fromJoint = 7;
    constexpr double fromEdge = 10;
    cv::RNG random(8);
    bool isLeft = false;
    for (double top = 0; top < canvas.height(); top += 2 * plankHeight)
    {
        const double inwards = random.uniform(0.03, 0.16) * canvas.width();
        const double joint = isLeft ? inwards : canvas.width() - inwards;
        isLeft = !isLeft;
        const Box gap{joint - 0.8, top, 1.6, plankHeight};
        canvas.paint(colours::black, canvas.deeper(shapes::cut(gap, 0), 0) * 0.6);
        for (const double x : {joint - fromJoint, joint + fromJoint})
        {
            drawNail(canvas, {x, top + fromEdge});
            drawNail(canvas, {x, top + plankHeight - fromEdge});
        }
    }
}

/// ground wood: planks over the whole picture, darker towards its corners.
Canvas paintGround(const Order& order)
{
    constexpr double plankHeight = 60;
    Canvas canvas = order.canvas();
    canvas.paint(Texture(Material(canvas).wood(11, plankHeight) * 0.86));
    drawJoints(canvas, plankHeight);
    const Point centre = canvas.box().centre();
    const double reach = std::hypot(centre.x, centre.y);
    canvas.shade([&](double x, double y)
                 { return 1.06 - 0.4 * std::pow(std::hypot(x - centre.x, y - centre.y) / reach, 2.5); });
    return canvas;
}

const Recipe panel("panel", paintPanel);
const Recipe nineSlice("nineslice", paintNineSlice);
const Recipe hammered("hammered", paintHammered);
const Recipe clouds("clouds", paintClouds);
const Recipe shadow("shadow", paintShadow);
const Recipe slice("slice", paintSlice);
const Recipe frame("frame", paintFrame);
const Recipe strip("strip", paintStrip);
const Recipe ground("ground", paintGround);

} // namespace
} // namespace art
