// Frames, panels, bars, fields and lines.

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
            .gold = order.has("nogold") ? 0 : 2.5,
            .rivets = !order.has("norivets"),
            .brightness = order.number("light", 1),
            .plankHeight = order.number("plank", 46),
            .seed = static_cast<int>(order.number("seed", 3))};
}

/// What lies at the left edge of the screen has no left end: that much of it is cut off.
double hiddenLeft(const Order& order)
{
    return order.has("openleft") ? 20 : 0;
}

/// panel FILLING [iron=WIDTH corner=… light=… norivets nogold openleft]
Canvas paintPanel(const Order& order)
{
    const double hidden = hiddenLeft(order);
    return parts::panel(order.width + hidden, order.height, order.scale, styleOf(order))
        .cropped({hidden, 0, order.width, order.height});
}

/// A sheet that hangs in a large frame catches less light towards it. The shade reaches `depth` points
/// inwards: as far as a corner goes that is never stretched, so that the rest keeps one colour.
void shadeTowardsFrame(Canvas& canvas, const parts::PanelStyle& style)
{
    const double frame = style.iron + style.gold + 2.9;
    const double depth = std::min(canvas.width(), canvas.height()) / 2;
    const Shape shape = shapes::rounded(canvas.box(), depth);
    const Mask shade = canvas.measure(
        [&](double x, double y)
        {
            const double inwards = std::clamp((shape(x, y) - frame) / (depth - frame), 0.0, 1.0);
            return 0.4 * std::pow(1 - inwards, 2);
        });
    const Mask sheet = canvas.deeper(canvas.measure(shapes::cut(canvas.box(), style.corner)), frame);
    canvas.paint(Colour(0x8C5C28), shade.mul(sheet));
}

/// nineslice FILLING [mounts=LENGTH …]: a panel whose middle the program stretches in both
/// directions. Golden mounts cover its corners.
Canvas paintNineSlice(const Order& order)
{
    parts::PanelStyle style = styleOf(order);
    style.rivets = false;
    style.stretchedColumn = order.width / 2;
    style.stretchedRow = order.height / 2;
    Canvas canvas = parts::panel(order.width, order.height, order.scale, style);
    if (const double length = order.number("mounts", 0); length > 0)
    {
        shadeTowardsFrame(canvas, style);
        parts::cornerMounts(canvas, style.corner, length, style.iron + 5);
    }
    return canvas;
}

/// Clouds and fibres on the middle piece of a sheet, which leave its ends as they are. They are as flat as
/// the program stretches them later.
void ageMiddle(Canvas& canvas, double stretch)
{
    const double scale = canvas.scale;
    const auto clouds = [&](double width, double height, int seed)
    { return noise(canvas.pixels.size(), width * scale, height * scale / stretch, seed); };
    const Mask age = clouds(70, 60, 5) * 0.09 + clouds(14, 12, 6) * 0.06 + clouds(2.4, 1.6, 7) * 0.04;
    const Mask inside =
        smoothStep(0, 24,
                   canvas.measure([&](double x, double) { return std::min(x, canvas.width() - x) - 5; }))
            .mul(smoothStep(
                0, 60 / stretch,
                canvas.measure([&](double, double y) { return std::min(y, canvas.height() - y); })));
    canvas.paint(Colour(0x8A5C2C), cv::max(age, 0).mul(inside));
    canvas.paint(Colour(0xFFF6DC), cv::max(-age, 0).mul(inside));
}

/// slice FILLING top|middle|bottom [stretch=…]: one piece of a panel that is put together from three. The
/// program stretches the middle one by about that factor.
Canvas paintSlice(const Order& order)
{
    constexpr double panelHeight = 240;
    const bool isTop = order.has("top");
    const bool isMiddle = order.has("middle");
    parts::PanelStyle style = styleOf(order);
    style.stretchedRow = panelHeight / 2;
    const Canvas panel = parts::panel(order.width, panelHeight, order.scale, style);
    Canvas canvas = panel.cropped({0, isTop ? 0 : panelHeight - order.height, order.width, order.height});
    // Where pieces meet they look like the panel's smooth middle.
    const cv::Mat4f seam = panel.pixels.row(panel.pixels.rows / 2);
    for (int y = 0; y < canvas.pixels.rows; ++y)
    {
        const double fromSeam = (isTop ? canvas.pixels.rows - 1 - y : y) / (0.4 * canvas.pixels.rows);
        const double own = isMiddle ? 0 : std::min(1.0, fromSeam);
        canvas.pixels.row(y) = canvas.pixels.row(y) * own + seam * (1 - own);
    }
    if (isMiddle)
    {
        ageMiddle(canvas, order.number("stretch", 1));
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
        canvas.paint(Material(canvas).named(ground, 3, 4000) * order.number("light", 1),
                     canvas.deeper(canvas.measure(shapes::cut(canvas.box(), corner)), 1));
    }
    canvas.draw(parts::frame(order.width, order.height, order.scale, order.number("thickness", 5), corner), 0,
                0);
    return canvas;
}

/// strip [top bottom]: a wooden bar with iron and gold along those edges.
Canvas paintStrip(const Order& order)
{
    return parts::strip(order.width, order.height, order.scale, order.has("top"), order.has("bottom"),
                        {.filling = order.has("dark") ? "dark" : "wood",
                         .brightness = order.number("light", 1),
                         .plankHeight = order.number("plank", 40),
                         .seed = static_cast<int>(order.number("seed", 3))});
}

/// ground FILLING: one surface over the whole picture, darker towards its corners.
Canvas paintGround(const Order& order)
{
    Canvas canvas = order.canvas();
    canvas.paint(Texture(Material(canvas).named(order.word(0), 11, order.number("plank", 96)) *
                         order.number("light", 0.8)),
                 Mask::ones(canvas.pixels.size()));
    const Point centre = canvas.box().centre();
    const double reach = std::hypot(centre.x, centre.y);
    canvas.shade(canvas.measure(
        [&](double x, double y)
        { return 1.06 - 0.4 * std::pow(std::hypot(x - centre.x, y - centre.y) / reach, 2.5); }));
    return canvas;
}

/// A sunken light field of one colour, so that its middle can be stretched without streaks.
Canvas plainInset(const Order& order, double corner)
{
    constexpr double line = 1.2;
    Canvas canvas = order.canvas();
    const Shape shape = shapes::rounded(canvas.box(), corner);
    const Mask distances = canvas.measure(shape);
    canvas.paint(Colour(0x5C3C1C), canvas.deeper(distances, 0));
    canvas.paint(Colour(0xEBDCB4), canvas.deeper(distances, line));
    const Mask shadow =
        canvas.measure([&](double x, double y) { return 0.55 * std::exp((line - shape(x, y)) / 2.2); });
    canvas.paint(Colour(0x5A3A18), shadow.mul(canvas.deeper(distances, line)));
    return canvas;
}

/// inset [light [stretched]]: a sunken field.
Canvas paintInset(const Order& order)
{
    const double corner = std::min(order.number("corner", 8), order.height / 2);
    if (order.has("stretched"))
    {
        return plainInset(order, corner);
    }
    return order.has("light") ? parts::lightInset(order.width, order.height, order.scale, corner)
                              : parts::inset(order.width, order.height, order.scale, corner);
}

/// veil [strength=… padlock ends=… ruled]: dark glass, with soft ends where it is a band, and gold lines
/// along it.
Canvas paintVeil(const Order& order)
{
    Canvas canvas = order.canvas();
    Mask coverage = canvas.deeper(canvas.measure(shapes::cut(canvas.box(), order.number("corner", 0))), 0);
    coverage *= order.number("strength", 0.6);
    const double ends = order.number("ends", 0);
    const double edges = order.number("edges", 0);
    for (int y = 0; y < coverage.rows; ++y)
    {
        for (int x = 0; x < coverage.cols; ++x)
        {
            const double sideX = std::min(x, coverage.cols - 1 - x) / order.scale;
            const double sideY = std::min(y, coverage.rows - 1 - y) / order.scale;
            const double fadeX = ends > 0 ? std::min(1.0, sideX / ends) : 1;
            const double fadeY = edges > 0 ? std::min(1.0, sideY / edges) : 1;
            coverage(y, x) *=
                static_cast<float>(fadeX * fadeX * (3 - 2 * fadeX) * fadeY * fadeY * (3 - 2 * fadeY));
        }
    }
    const std::string colour = order.option("colour", "120A06");
    canvas.paint(Colour(static_cast<unsigned>(std::stoul(colour, nullptr, 16))), coverage);
    if (order.has("ruled"))
    {
        const Mask lines = canvas.measure([&](double, double y)
                                          { return 0.6 - std::abs(std::min(y, order.height - y) - 2.2); });
        canvas.paint(colours::gold, canvas.deeper(lines, 0).mul(coverage));
    }
    if (order.has("padlock"))
    {
        const double size = std::min(order.width, order.height) * 0.5;
        canvas.drawCentred(icon("padlock", size, order.scale, {.tones = iconTones("iron")}),
                           canvas.box().centre());
    }
    return canvas;
}

/// line [gold|brown upright]: a dividing line that fades towards its ends.
Canvas paintLine(const Order& order)
{
    Canvas canvas = order.canvas();
    const bool isUpright = order.has("upright");
    const bool isBrown = order.has("brown");
    const double length = isUpright ? order.height : order.width;
    const double thickness = isUpright ? order.width : order.height;
    const double middle = thickness / 2;
    const double half = std::max(0.55, thickness * 0.2);
    const auto along = [&](double from, double to)
    {
        return canvas.measure(
            [=](double x, double y)
            {
                const double position = isUpright ? y : x;
                const double across = isUpright ? x : y;
                const double fade = std::min(1.0, std::min(position, length - position) / (length * 0.12));
                return fade * std::clamp(std::min(across - from, to - across) * order.scale + 0.5, 0.0, 1.0);
            });
    };
    canvas.paint(isBrown ? Colour(0x7A5226) : Colour(0x140B06),
                 along(middle - half - 0.6, middle + half + 0.6) * (isBrown ? 0.25 : 0.75));
    canvas.paint(isBrown ? Colour(0x8A5E30) : Colour(0xD6A046),
                 along(middle - half, middle + half) * (isBrown ? 0.8 : 0.9));
    return canvas;
}

/// band TONES: a coloured caption band with gold lines above and below.
Canvas paintBand(const Order& order)
{
    Canvas canvas = order.canvas();
    const Tones& tones = buttonTones(order.word(0));
    const Material material(canvas);
    const double cut = std::min(10.0, order.height * 0.28);
    const Mask distances = canvas.measure(shapes::cut(canvas.box(), cut));
    canvas.paint(colours::ink, canvas.deeper(distances, 0));
    parts::goldBevel(canvas, distances, 1, 3);
    const Texture silk =
        material.vertical({{0, tones.middle * 1.25F}, {0.5F, tones.middle}, {1, tones.dark}});
    canvas.paint(shaded(silk, 1 + noise(distances.size(), 30 * order.scale, 1.2 * order.scale, 5) * 0.06),
                 canvas.deeper(distances, 3.8));
    return canvas;
}

/// bar TONES [trough square margin=… openleft]: the filling of a progress bar, or its empty groove.
Canvas paintBar(const Order& order)
{
    Canvas canvas = order.canvas();
    const double radius = order.height / 2;
    const Mask distances = canvas.measure(shapes::rounded(canvas.box(), radius));
    if (order.has("trough"))
    {
        const double rim = std::clamp(order.height * 0.1, 1.2, 3.2);
        canvas.paint(colours::ink, canvas.deeper(distances, 0));
        parts::goldBevel(canvas, distances, 0.8, 0.8 + rim);
        canvas.paint(Material(canvas).vertical(
                         {{0, Colour(0x0C0704)}, {0.4F, Colour(0x1E130B)}, {1, Colour(0x3A2618)}}),
                     canvas.deeper(distances, 1.4 + rim));
        return canvas;
    }
    const double margin = order.number("margin", 0);
    const double hidden = hiddenLeft(order);
    const Box whole{-hidden, 0, order.width + hidden, order.height};
    const Mask filling =
        order.has("square") ? canvas.measure(shapes::rounded(whole, margin + 1.5)) : distances;
    const Tones& tones = buttonTones(order.word(0));
    const Ramp shine{{0, mix(tones.light, colours::white, 0.35F)},
                     {0.3F, tones.light},
                     {0.52F, tones.middle},
                     {0.9F, tones.dark},
                     {1, tones.dark * 0.8F}};
    canvas.paint(Material(canvas).vertical(shine), canvas.deeper(filling, margin));
    return canvas;
}

const Recipe panel("panel", paintPanel);
const Recipe nineSlice("nineslice", paintNineSlice);
const Recipe slice("slice", paintSlice);
const Recipe frame("frame", paintFrame);
const Recipe strip("strip", paintStrip);
const Recipe ground("ground", paintGround);
const Recipe inset("inset", paintInset);
const Recipe veil("veil", paintVeil);
const Recipe line("line", paintLine);
const Recipe band("band", paintBand);
const Recipe bar("bar", paintBar);

} // namespace
} // namespace art
