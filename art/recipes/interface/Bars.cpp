// Fields, veils, lines, bands and bars.

#include "art/paint/Parts.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// A sunken light field of one colour, so that its middle can be stretched without streaks.
Canvas paintLightField(const Order& order)
{
    // Depth at which the paper-coloured field begins. The bevel ends at 2.6, so a thin line of ink
    // stays between the two.
    constexpr double rim = 3.2;
    Canvas canvas = order.canvas();
    const Mask distances = canvas.measure(shapes::cut(canvas.box(), 7));
    canvas.paint(colours::ink, canvas.deeper(distances, 0));
    parts::goldBevel(canvas, distances, 0.8, 2.6);
    Mask shadow;
    // The shadow is 1 at the rim and falls by a factor e with each 2.4 points further in, so it
    // has nearly gone after 10 points. Outside the rim it exceeds 1, which is why it is multiplied
    // by the field's mask below.
    cv::exp((rim - distances) * (1 / 2.4), shadow);
    const Mask field = canvas.deeper(distances, rim);
    canvas.paint(Colour(0xF0E2BC), field);
    canvas.paint(Colour(0x5A3A18), shadow.mul(field) * 0.6);
    return canvas;
}

/// inset [light [top|middle|bottom]]: a sunken field, or a third of one whose middle is stretched.
Canvas paintInset(const Order& order)
{
    // The pieces are cut from one field 100 points high, so their edges fit together. A piece 30
    // high starts at 0 for the top, 35 for the middle and 70 for the bottom. These pieces are
    // light with or without that word, and the order's height must not exceed 100.
    if (const bool isTop = order.has("top"); isTop || order.has("middle") || order.has("bottom"))
    {
        Order whole = order;
        whole.height = 100;
        const double rest = whole.height - order.height;
        return paintLightField(whole).cropped({0,
                                               isTop                 ? 0
                                               : order.has("middle") ? rest / 2
                                                                     : rest,
                                               order.width, order.height});
    }
    return order.has("light")
               ? paintLightField(order)
               : parts::inset(order.width, order.height, order.scale, std::min(8.0, order.height / 2));
}

/// veil [strength=… colour=RRGGBB corner=… ends=… edges=… frame=… ruled padlock]: dark glass. `ends` and
/// `edges` say how far it fades towards its sides, and above and below; `frame` leaves out what a panel's
/// frame covers at the sides; gold lines rule a band.
Canvas paintVeil(const Order& order)
{
    Canvas canvas = order.canvas();
    // Starts as the plain shape; strength and the fades then multiply into this one mask, which
    // the gold lines use as well.
    Mask coverage = canvas.deeper(shapes::cut(canvas.box(), order.number("corner", 0)), 0);
    coverage *= order.number("strength", 0.6);
    const double ends = order.number("ends", 0);
    const double edges = order.number("edges", 0);
    const double frame = order.number("frame", 0);
    for (int y = 0; y < coverage.rows; ++y)
    {
        for (int x = 0; x < coverage.cols; ++x)
        {
            // Pixels become points by dividing by the scale. At scale 2, pixel 30 lies 15 points
            // in; a frame of 5 leaves 10. Under the frame the distance stays 0 instead of turning
            // negative.
            const double sideX = std::max(0.0, std::min(x, coverage.cols - 1 - x) / order.scale - frame);
            const double sideY = std::min(y, coverage.rows - 1 - y) / order.scale;
            // Without a fade the factor is 1, which also avoids a division by zero.
            const double fadeX = ends > 0 ? std::min(1.0, sideX / ends) : 1;
            const double fadeY = edges > 0 ? std::min(1.0, sideY / edges) : 1;
            // Both fades follow the curve t * t * (3 - 2 * t), which is level at its ends, so no
            // crease shows where a fade starts or stops. With ends=40, the 10 points from above
            // give t = 0.25 and a factor of 0.16.
            coverage(y, x) *=
                static_cast<float>(fadeX * fadeX * (3 - 2 * fadeX) * fadeY * fadeY * (3 - 2 * fadeY));
        }
    }
    canvas.paint(order.colour("colour", Colour(0x120A06)), coverage);
    if (order.has("ruled"))
    {
        const Mask lines = canvas.measure([&](double, double y)
                                          { return 0.6 - std::abs(std::min(y, order.height - y) - 2.2); });
        // Multiplied by the coverage, so the gold fades out together with the glass.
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
    // Coverage of a stripe between two positions across the line. Position and across swap x and y
    // for an upright line, so the rest of the painter needs no second case.
    const auto along = [&](double from, double to)
    {
        return canvas.measure(
            [=](double x, double y)
            {
                const double position = isUpright ? y : x;
                const double across = isUpright ? x : y;
                // Each end fades over 12 percent of the length, for example 24 points of 200.
                const double fade = std::min(1.0, std::min(position, length - position) / (length * 0.12));
                // Counted in pixels, with a half added, the edge passes from 0 to 1 within one
                // pixel and looks smooth at any scale.
                return fade * std::clamp(std::min(across - from, to - across) * order.scale + 0.5, 0.0, 1.0);
            });
    };
    // The dark stripe is 0.6 wider on each side and comes first, so it remains as an outline
    // around the coloured one.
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
    // The corners shrink with low bands: a height of 30 gives 8.4, and from about 36 on it stays
    // at 10.
    const double cut = std::min(10.0, order.height * 0.28);
    const Mask distances = canvas.measure(shapes::cut(canvas.box(), cut));
    canvas.paint(colours::ink, canvas.deeper(distances, 0));
    parts::goldBevel(canvas, distances, 1, 3);
    const Texture silk =
        material.vertical({{0, tones.middle}, {0.5F, mix(tones.middle, tones.dark, 0.35F)}, {1, tones.dark}});
    // The grain is much longer one way than the other, like threads. Its sizes follow the scale,
    // so the silk keeps its look in larger pictures.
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
    // A groove returns early and doesn't read the tone word.
    if (order.has("trough"))
    {
        // A tenth of the height within limits: 20 gives 2, 8 gives 1.2 and 40 gives 3.2.
        const double rim = std::clamp(order.height * 0.1, 1.2, 3.2);
        canvas.paint(colours::ink, canvas.deeper(distances, 0));
        parts::goldBevel(canvas, distances, 0.8, 0.8 + rim);
        canvas.paint(Material(canvas).vertical(
                         {{0, Colour(0x0C0704)}, {0.4F, Colour(0x1E130B)}, {1, Colour(0x3A2618)}}),
                     canvas.deeper(distances, 1.4 + rim));
        return canvas;
    }
    const double margin = order.number("margin", 0);
    // Moves the left end outside the picture by the bar's height, so its rounding is cut off and
    // the filling starts straight. It takes effect together with "square", as the round shape
    // ignores this box.
    const double hidden = order.has("openleft") ? order.height : 0;
    const Box whole{-hidden, 0, order.width + hidden, order.height};
    // Painting begins at the margin's depth, which takes the margin off the corner radius again
    // and leaves 1.5 points.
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

const Recipe inset("inset", paintInset);
const Recipe veil("veil", paintVeil);
const Recipe line("line", paintLine);
const Recipe band("band", paintBand);
const Recipe bar("bar", paintBar);

} // namespace
} // namespace art
