// Small controls: sliders, marks, pickers, badges and tags.

#include "art/paint/Lettering.h"
#include "art/recipes/interface/Press.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// symbol plus|minus|cross FILLING [diameter=…]: a round button with a thick sign.
Canvas paintSymbol(const Order& order)
{
    Canvas canvas = order.canvas();
    const double diameter = order.number("diameter", std::min(order.width, order.height) - 1);
    const Point centre = canvas.box().centre();
    canvas.drawCentred(parts::disc(diameter, order.scale, order.word(1), pressOf(order)), centre);
    const double length = diameter * 0.23;
    const double thickness = diameter * 0.065;
    const bool isCross = order.word(0) == "cross";
    // A cross counts as a plus here, so that it gets both bars; a word that is neither leaves the
    // flat bar alone, which is how "minus" is drawn.
    const bool isPlus = isCross || order.word(0) == "plus";
    const double turn = isCross ? std::sqrt(0.5) : 1; // A cross is a plus that stands on one corner.
    // Makes the sign's distance function, positive inside, grown by a margin on each side. The
    // inner function copies what it uses, because `margin` is gone once the outer one has
    // returned.
    const auto sign = [&](double margin)
    {
        return [=](double x, double y)
        {
            const double right = x - centre.x;
            const double down = y - centre.y - 0.5;
            // For a cross the axes are turned by 45 degrees. The factor sqrt(0.5) keeps lengths as
            // they were; without it the sign would shrink, since right + down grows 1.41 times too
            // fast.
            const double dx = std::abs(isCross ? (right + down) * turn : right);
            const double dy = std::abs(isCross ? (down - right) * turn : down);
            // Inside a bar, this is the distance to its nearest edge. With a diameter of 40 the
            // half length is 9.2 and the half thickness 2.6, so a point 5 across and 1 down gives
            // min(4.2, 1.6) = 1.6. The larger of two bars is their union.
            const double flat = std::min(length + margin - dx, thickness + margin - dy);
            const double upright = std::min(length + margin - dy, thickness + margin - dx);
            return isPlus ? std::max(flat, upright) : flat;
        };
    };
    // The grown sign in ink goes first; the plain one then covers its middle and leaves an outline
    // 1.2 points wide.
    canvas.paint(colours::ink, sign(1.2));
    canvas.paint(Colour(0xFFECB4), sign(0));
    return canvas;
}

/// knob: the pointer of a slider.
Canvas paintKnob(const Order& order)
{
    Canvas canvas = order.canvas();
    const double diameter = std::min(order.width, order.height) - 1;
    canvas.drawCentred(parts::disc(diameter, order.scale, "iron", pressOf(order)), canvas.box().centre());
    canvas.drawCentred(parts::rivet(diameter * 0.4, order.scale), canvas.box().centre());
    return canvas;
}

/// check [ticked]: a square to tick.
Canvas paintCheck(const Order& order)
{
    Canvas canvas = order.canvas();
    // The hollow is 2 points smaller on each side than the frame, whose 3.4 points of width then
    // cover its edge.
    canvas.draw(parts::inset(order.width - 4, order.height - 4, order.scale, 6), 2, 2);
    canvas.draw(parts::frame(order.width, order.height, order.scale, 3.4, 6), 0, 0);
    if (order.has("ticked"))
    {
        canvas.drawCentred(icon("check-mark", order.width * 0.8, order.scale, {.tones = iconTones("green")}),
                           canvas.box().centre());
    }
    return canvas;
}

/// radio [chosen]: a round mark, one of several.
Canvas paintRadio(const Order& order)
{
    Canvas canvas = order.canvas();
    const double diameter = std::min(order.width, order.height) - 1;
    canvas.drawCentred(parts::disc(diameter, order.scale, "dark"), canvas.box().centre());
    if (order.has("chosen"))
    {
        const Point centre = canvas.box().centre();
        canvas.drawCentred(parts::glow(diameter, diameter, order.scale, Colour(0x9CE84A), 0.8), centre);
        const Mask dot = canvas.measure(shapes::circle(centre, diameter * 0.27));
        // A depth of -1 reaches one point beyond the dot, so a ring of ink stays visible around
        // the green painted over it.
        canvas.paint(colours::ink, canvas.deeper(dot, -1));
        canvas.paint(Material(canvas).vertical({{0.3F, Colour(0xE4FF9A)}, {0.7F, Colour(0x6CC02C)}}),
                     canvas.deeper(dot, 0));
    }
    return canvas;
}

/// drum [cover] left|mid|right: a picker with numbers on a turning drum, put together from
/// three pieces; the cover lies over the numbers.
Canvas paintDrum(const Order& order)
{
    // The chosen row is fixed in points, not as a share of the height, and drum and cover both use
    // it, so that they agree. Its middle is at (82 + 124) / 2 = 103, which is the middle of a drum
    // 206 high; another height needs other numbers.
    constexpr double rowTop = 82;
    constexpr double rowBottom = 124;
    // Each piece is cut from a drum that is longer by `rest` at every end it must not show. For a
    // width of 100, "left" keeps 0 to 100 of 140, "mid" 40 to 140 of 180, and otherwise the right
    // end, 40 to 140 of 140, is kept. The rest must exceed the corners and the bevel, or they
    // would show at the joints. Colours change with height alone here, so that the pieces join
    // without a seam.
    const double rest = 40;
    const double left = order.has("left") ? 0 : rest;
    Canvas whole(order.width + (order.has("mid") ? 2 * rest : rest), order.height, order.scale);
    const Mask distances = whole.measure(shapes::cut(whole.box(), 8));
    if (!order.has("cover"))
    {
        whole.paint(colours::ink, whole.deeper(distances, 0));
        parts::goldBevel(whole, distances, 1, 4);
        const Texture roll = Material(whole).vertical({{0, Colour(0x6E5230)},
                                                       {0.25F, Colour(0xCDB07C)},
                                                       {0.5F, Colour(0xF6E9C8)},
                                                       {0.75F, Colour(0xCDB07C)},
                                                       {1, Colour(0x6E5230)}});
        whole.paint(roll, whole.deeper(distances, 5));
        // Positive between the two edges of the row, at y 100 for example min(18, 24) = 18, and
        // negative above and below it, at y 70 for example -12.
        const Mask row = whole.measure([&](double, double y) { return std::min(y - rowTop, rowBottom - y); });
        whole.paint(Colour(0xFFE9A8), whole.deeper(row, 0).mul(whole.deeper(distances, 5)) * 0.8);
    }
    else
    {
        // Darkness grows from nothing at half height to 0.75 at the upper and lower edge. The
        // power keeps the middle clear: a quarter of the way down it is just 0.5^2.6 * 0.75, about
        // 0.12.
        const Mask shade = whole.measure(
            [&](double, double y) { return std::pow(std::abs(y / order.height * 2 - 1), 2.6) * 0.75; });
        // The cover starts from an empty canvas and gets no opaque ground, so that the numbers
        // beneath it stay visible.
        whole.paint(Colour(0x1A0F08), shade.mul(whole.deeper(distances, 5)));
        const Mask row = whole.measure([&](double, double y) { return std::min(y - rowTop, rowBottom - y); });
        whole.paint(Colour(0x6A4014), whole.band(row, 0, 2).mul(whole.deeper(distances, 4)));
        whole.paint(Colour(0xE8B84E), whole.band(row, 0.4, 1.5).mul(whole.deeper(distances, 4)));
    }
    return whole.cropped({left, 0, order.width, order.height});
}

/// tagslice top|middle|bottom: a name tag whose middle piece is stretched.
Canvas paintTagSlice(const Order& order)
{
    constexpr double rest = 30;
    // The same cutting as for the drum, and also along the width: "top" keeps the left end,
    // "middle" neither end, and otherwise the right end is kept.
    const double left = order.has("top") ? 0 : rest;
    Canvas tag(order.width + (order.has("middle") ? 2 * rest : rest), order.height, order.scale);
    const Mask distances = tag.measure(shapes::cut(tag.box(), 7));
    tag.paint(colours::ink, tag.deeper(distances, 0));
    parts::goldBevel(tag, distances, 1, 2.6);
    const Tones& tones = buttonTones("blue");
    tag.paint(Material(tag).vertical({{0, tones.middle}, {1, tones.dark}}), tag.deeper(distances, 3.2));
    return tag.cropped({left, 0, order.width, order.height});
}

/// How far a point lies inside the ribbon's left tail, which begins at x 0 with a notch and ends at `right`.
double insideTail(Box tail, double notch, double x, double y)
{
    const double middle = tail.y + tail.height / 2;
    // Both edges of the notch lean the same way; what lies beyond one of them is silk.
    const double beyondNotch = (x - notch + std::abs(y - middle) * notch / (tail.height / 2)) * 0.85;
    // The smallest distance to an edge wins, and it is negative outside. With a notch of 10 and a
    // tail 40 high, silk begins at x 10 at half height, at x 5 when 10 points above or below that,
    // and at x 0 in the corners.
    return std::min({x - tail.x, tail.right() - x, y - tail.y, tail.bottom() - y, beyondNotch});
}

/// ribbon TONES: a silk banner whose ends are folded back behind it.
Canvas paintRibbon(const Order& order)
{
    Canvas canvas = order.canvas();
    const Tones& tones = buttonTones(order.word(0));
    const double length = std::min(order.width * 0.07, order.height * 0.6);
    const double drop = order.height * 0.16;
    const Box front{length, 0, order.width - 2 * length, order.height - drop};
    // The tail lies `drop` lower than the front and is equally high. The 3 extra points tuck it
    // under the front, so that no gap opens between them.
    const Box tail{0, drop, length + 3, order.height - drop};
    const Material material(canvas);
    const Mask weave = 1 + noise(canvas.pixels.size(), 60 * order.scale, 1.4 * order.scale, 5) * 0.07;
    // Folds the right half onto the left, so that one formula for the left end serves both: in a
    // ribbon 400 wide, x 390 counts as 10.
    const auto mirrored = [&](double x) { return std::min(x, order.width - x); };
    // Paints one layer of silk: ink, cloth, then gold stripes. `top` and `bottom` are passed on
    // their own because the stripes follow just these two edges and not the notched or cut ends.
    const auto drawSilk = [&](const Mask& distances, const Ramp& ramp, double top, double bottom)
    {
        canvas.paint(colours::ink, canvas.deeper(distances, 0));
        const Mask silk = canvas.deeper(distances, 1.3);
        canvas.paint(shaded(material.vertical(ramp), weave), silk);
        const Mask rows = canvas.measure([&](double, double y) { return std::min(y - top, bottom - y); });
        canvas.paint(Colour(0xF0C060), canvas.band(rows, 4.5, 6.2).mul(silk) * 0.95);
    };

    // Back to front: tails, then the shadowed fold, then the front, which hides the upper part of
    // the fold.
    drawSilk(
        canvas.measure([&](double x, double y) { return insideTail(tail, length * 0.45, mirrored(x), y); }),
        {{0, tones.middle * 0.85F}, {1, tones.dark * 0.75F}}, tail.y, tail.bottom());
    const Mask fold = canvas.measure(
        [&](double x, double y) {
            // A triangle under the front's end. It reaches the lower edge of the canvas at the end
            // itself and rises 0.8 per point inwards, so with a drop of 9.6 it vanishes behind the
            // front after 12 points.
            return std::min(mirrored(x) - length, (front.bottom() + drop - y) - (mirrored(x) - length) * 0.8);
        });
    canvas.paint(tones.dark * 0.35F, canvas.deeper(fold, 0));
    drawSilk(canvas.measure(shapes::cut(front, 2)),
             {{0, tones.light}, {0.12F, tones.middle * 1.15F}, {0.5F, tones.middle}, {1, tones.dark}},
             front.y, front.bottom());
    return canvas;
}

/// caption "TEXT": cream letters on a small wooden sign.
Canvas paintCaption(const Order& order)
{
    Canvas canvas = parts::panel(order.width, order.height, order.scale,
                                 {.corner = 7, .iron = 0, .gold = 2, .rivets = false, .plankHeight = 4000});
    const Lettering style{
        .font = "text", .size = order.height * 0.5, .fill = {{0, colours::cream}}, .outline = 1};
    canvas.drawCentred(letteringWithin(order.word(0), order.width - 26, order.scale, style),
                       canvas.box().centre());
    return canvas;
}

/// vipbadge LEVEL: a small plate, dull at level 0 and richer with each level.
Canvas paintVipBadge(const Order& order)
{
    const int level = std::stoi(order.word(0));
    const char* grounds[] = {"off", "brown", "green", "blue", "violet", "red", "gold"};
    // Levels above 6 share the last tones: level 9 is gold too, while its text still says VIP 9.
    const Tones& tones = buttonTones(grounds[std::min(level, 6)]);
    Canvas canvas = order.canvas();
    const Mask distances = canvas.measure(shapes::cut(canvas.box(), 5));
    canvas.paint(colours::ink, canvas.deeper(distances, 0));
    parts::bevel(canvas, distances, 0.8, 2.4,
                 Material(canvas).plain(level == 0 ? Colour(0x8C8478) : colours::gold));
    canvas.paint(Material(canvas).vertical({{0, tones.middle}, {1, tones.dark}}),
                 canvas.deeper(distances, 3));
    const Lettering style{.font = "text",
                          .size = order.height * 0.62,
                          .fill = {{0, level == 0 ? Colour(0xC8C0B4) : colours::cream}},
                          .outline = 1};
    canvas.drawCentred(letteringWithin("VIP " + std::to_string(level), order.width - 4, order.scale, style),
                       canvas.box().centre());
    return canvas;
}

/// gauge: a groove with round sockets.
Canvas paintGauge(const Order& order)
{
    constexpr int places = 6;
    Canvas canvas = order.canvas();
    // The groove takes the middle 0.4 of the height, between 0.3 above and 0.3 below, and its
    // corners of half its own height round off the ends.
    canvas.draw(parts::inset(order.width - 8, order.height * 0.4, order.scale, order.height * 0.2), 4,
                order.height * 0.3);
    for (int place = 0; place < places; ++place)
    {
        // The first and last sockets touch the ends and the others are spaced evenly: at 300 by 50
        // the centres are 25, 75, 125 and so on up to 275. Dividing by places - 1 counts the gaps,
        // not the sockets.
        canvas.drawCentred(
            parts::disc(order.height - 2, order.scale, "dark"),
            {order.height / 2 + place * (order.width - order.height) / (places - 1), order.height / 2});
    }
    return canvas;
}

const Recipe symbol("symbol", paintSymbol);
const Recipe caption("caption", paintCaption);
const Recipe knob("knob", paintKnob);
const Recipe check("check", paintCheck);
const Recipe radio("radio", paintRadio);
const Recipe drum("drum", paintDrum);
const Recipe tagSlice("tagslice", paintTagSlice);
const Recipe ribbon("ribbon", paintRibbon);
const Recipe vipBadge("vipbadge", paintVipBadge);
const Recipe gauge("gauge", paintGauge);

} // namespace
} // namespace art
