// What lies over the cells of the world map: flags, arrows, marching armies and their lines; and the rose on
// the bar above them.

#include "art/paint/Parts.h"
#include "art/paint/Terrain.h"
#include "art/recipes/land/Masonry.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// marchline: a bright chevron of the line that an army follows; it repeats in its length.
Canvas paintMarchLine(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point middle = canvas.box().centre();
    const Mask chevron = canvas.drawMask(
        [&](cairo_t* context)
        {
            constexpr double half = 3.2;
            cairo_set_line_width(context, 2.4);
            cairo_set_line_cap(context, CAIRO_LINE_CAP_ROUND);
            cairo_set_line_join(context, CAIRO_LINE_JOIN_ROUND);
            cairo_move_to(context, middle.x - half * 0.85, middle.y - half);
            cairo_line_to(context, middle.x + half * 0.85, middle.y);
            cairo_line_to(context, middle.x - half * 0.85, middle.y + half);
            cairo_stroke(context);
        });
    const Mask depth = terrain::distanceTo(chevron, order.scale);
    // A soft shade instead of an outline; it runs through, so that the line holds together.
    const Mask band = canvas.measure([&](double, double y) { return 4 - std::abs(y - middle.y); });
    canvas.paint(colours::ink, smoothStep(0, 3.5, band) * 0.3);
    canvas.paint(colours::ink, smoothStep(-2.4, 0, depth) * 0.6);
    canvas.paint(Material(canvas).vertical({{0.2F, Colour(0xFFF8DC)}, {0.8F, Colour(0xFFCE50)}}),
                 smoothStep(-0.3, 0.4, depth));
    return canvas;
}

/// pointer: a golden arrow that points down at something; its tip is the middle of the lower edge.
Canvas paintPointer(const Order& order)
{
    constexpr int oversampling = 4;
    const double width = order.width;
    const double height = order.height;
    const Canvas large(width, height, order.scale * oversampling);
    const Mask arrow = large.drawMask(
        [&](cairo_t* context)
        {
            const double neck = height * 0.46;
            for (const Point corner :
                 {Point{0.34, 3 / height}, Point{0.66, 3 / height}, Point{0.66, neck / height},
                  Point{0.93, neck / height}, Point{0.5, 1 - 2.5 / height}, Point{0.07, neck / height},
                  Point{0.34, neck / height}})
            {
                cairo_line_to(context, corner.x * width, corner.y * height);
            }
            cairo_close_path(context);
            cairo_fill(context);
        });
    return embossed(arrow, order.scale, oversampling, {.tones = iconTones("gold"), .outline = 2, .bevel = 4});
}

/// cellglow: soft golden light round the chosen cell. The program shows it 1.2 to 1.4 times as large.
Canvas paintCellGlow(const Order& order)
{
    Canvas canvas = order.canvas();
    constexpr double margin = 11;
    const Mask depth = canvas.measure(shapes::cut(canvas.box().inset(margin), 7));
    const Mask outside = smoothStep(-margin, 1, depth);
    const Mask inside = 1 - smoothStep(0, 8, depth);
    canvas.paint(Colour(0xFFC030), outside.mul(outside).mul(inside) * 0.75);
    canvas.paint(Colour(0x7A4A10), canvas.band(depth, -0.7, 2.3) * 0.7);
    canvas.paint(Colour(0xFFEEB0), canvas.band(depth, 0, 1.6));
    return canvas;
}

/// kingdombanner TONES: hangs beside a town. The program writes the kingdom's letters 5 points from
/// its left edge and around its middle.
Canvas paintKingdomBanner(const Order& order)
{
    Canvas canvas = order.canvas();
    const double width = order.width;
    const double notch = order.height - 10;
    const Mask cloth = canvas.drawMask(
        [&](cairo_t* context)
        {
            cairo_move_to(context, 1, 3);
            cairo_line_to(context, width - 1, 3);
            cairo_line_to(context, width - 1, notch);
            cairo_line_to(context, width / 2, order.height - 1);
            cairo_line_to(context, 1, notch);
            cairo_close_path(context);
            cairo_fill(context);
        });
    const Mask depth = terrain::distanceTo(cloth, order.scale);
    const Tones& tones = buttonTones(order.word(0));
    const Mask folds =
        canvas.measure([&](double x, double) { return 1 + 0.08 * std::sin(x / width * 9.4 + 0.6); });
    canvas.paint(colours::ink, smoothStep(-0.9, -0.1, depth));
    canvas.paint(Colour(0xE2B24E), smoothStep(0, 0.6, depth));
    // White letters need a dark ground.
    canvas.paint(shaded(Material(canvas).vertical({{0, tones.light},
                                                   {0.3F, tones.middle},
                                                   {0.55F, mix(tones.middle, tones.dark, 0.6F)},
                                                   {1, tones.dark}}),
                        folds),
                 smoothStep(1.3, 1.9, depth));
    canvas.paint(colours::ink, shapes::rounded({0, 0, width, 6}, 2.6));
    canvas.paint(Colour(0xB07C34), shapes::rounded({0.8, 0.8, width - 1.6, 4.4}, 2));
    canvas.paint(Colour(0xF6D488), shapes::rounded({1.6, 1.3, width - 3.2, 1.5}, 0.7));
    return canvas;
}

/// A soldier that is one of several in a picture, as battles show him.
struct Soldier
{
    const char* recipe;
    const char* troop;
    const char* side;
    double size;
    Point foot;
    int heading;
    /// Everybody is at another step.
    int ahead = 0;
};

void drawSoldier(Canvas& canvas, const Order& order, const Soldier& soldier)
{
    Order part = order;
    part.frame = (order.frame + soldier.ahead) % order.frames;
    part.words = {soldier.troop};
    part.options = {{"heading", std::to_string(soldier.heading)},
                    {"side", soldier.side},
                    {"size", std::to_string(soldier.size)},
                    {"px", std::to_string(soldier.foot.x)},
                    {"py", std::to_string(soldier.foot.y)}};
    canvas.draw(Recipe::find(soldier.recipe).paint(part), 0, 0);
}

void drawDust(Canvas& canvas, const Order& order, double ground, double opacity, double shift)
{
    for (int i = 0; i < 9; ++i)
    {
        const double life = std::fmod(order.progress() + i * 0.37 + shift, 1.0);
        const Point centre{order.width * (0.14 + 0.09 * i), ground - life * 9};
        const double radius = 5 + life * 8;
        const Mask puff = canvas.measure(
            [&](double x, double y)
            { return std::exp(-std::pow(std::hypot(x - centre.x, (y - centre.y) * 1.3) / radius, 2)); });
        canvas.paint(Colour(0xD8C49C), puff * opacity * (1 - life));
    }
}

/// army: three riders gallop to the right below their banner; their feet stand a tenth of the
/// height above the lower edge.
Canvas paintArmy(const Order& order)
{
    constexpr int rightwards = 335;
    Canvas riders = order.canvas();
    drawSoldier(riders, order, {"charger", "horseman", "red", 0.56, {19, 47}, rightwards, 3});
    // The wind of the ride blows it backwards.
    const Canvas banner = masonry::pennant(34, order.scale, iconTones("red"), order.progress()).mirrored();
    riders.draw(banner, 43 - banner.width(), 2 + std::sin(order.progress() * 2 * fullTurn));
    drawSoldier(riders, order, {"charger", "cataphract", "red", 0.62, {52, 52}, rightwards});
    drawSoldier(riders, order, {"charger", "horseman", "red", 0.6, {27, 57}, rightwards, 6});
    // Dust and a soft shade round them part them from any ground.
    Canvas canvas = order.canvas();
    drawDust(canvas, order, 58, 0.55, 0);
    const Mask around = terrain::distanceTo(riders.alpha(), order.scale);
    canvas.paint(colours::ink, smoothStep(-2.6, 0, around) * 0.55);
    canvas.draw(riders, 0, 0);
    return canvas;
}

/// skirmish: two men fight in a cloud of dust below crossed swords.
Canvas paintSkirmish(const Order& order)
{
    Canvas canvas = order.canvas();
    const double ground = order.height * 0.87;
    drawDust(canvas, order, ground - 6, 0.9, 0);
    drawSoldier(canvas, order, {"fighter", "pikeman", "red", 0.95, {order.width * 0.26, ground}, 330});
    drawSoldier(canvas, order, {"fighter", "pikeman", "blue", 0.95, {order.width * 0.76, ground}, 210, 4});
    drawDust(canvas, order, ground + 1, 0.8, 0.2);

    const Point clash{order.width / 2, order.height * 0.23};
    const double swing = 9 * std::cos(order.progress() * 2 * fullTurn);
    for (const bool isMirrored : {true, false})
    {
        const Canvas sword = icon("broadsword", order.height * 0.44, order.scale,
                                  {.tones = iconTones("silver"),
                                   .outline = 1.4,
                                   .turnDegrees = isMirrored ? -swing : swing,
                                   .mirrored = isMirrored});
        canvas.drawCentred(sword, clash);
    }
    const double flash = std::max(0.0, -swing / 9);
    canvas.drawLight(parts::glow(40, 40, order.scale, Colour(0xFFD880), flash), clash.x - 20, clash.y - 20);
    return canvas;
}

/// The rays of a compass rose, from `first` on every second one, or only their halves that lie in the shade.
Mask drawRays(const Canvas& canvas, Point centre, double length, int first, bool areShaded)
{
    return canvas.drawMask(
        [&](cairo_t* context)
        {
            const double eighth = fullTurn / 8;
            const auto corner = [&](double angle, double distance) {
                cairo_line_to(context, centre.x + distance * std::sin(angle),
                              centre.y - distance * std::cos(angle));
            };
            for (int ray = first; ray < 8; ray += 2)
            {
                const double angle = ray * eighth;
                cairo_line_to(context, centre.x, centre.y);
                if (!areShaded)
                {
                    corner(angle - eighth / 2, length * 0.27);
                }
                corner(angle, length);
                corner(angle + eighth / 2, length * 0.27);
                cairo_close_path(context);
                cairo_fill(context);
            }
        });
}

/// mapheadbar: a strip of wood with a golden compass rose in the middle, between two lines that fade.
Canvas paintMapHeadBar(const Order& order)
{
    constexpr double size = 29;
    constexpr double lineLength = 90;
    Canvas canvas = parts::strip(order.width, order.height, order.scale, false, true, {.plankHeight = 38});
    const Point centre{order.width / 2, order.height / 2 - 3};
    const Mask line = canvas.measure(
        [&](double x, double y)
        {
            const double way = std::abs(x - centre.x) - size - 6;
            return way < 0 ? -1 : 1.5 * (1 - way / lineLength) - std::abs(y - centre.y);
        });
    canvas.paint(colours::ink, smoothStep(-1.2, 0, line) * 0.7);
    canvas.paint(colours::gold, smoothStep(-0.2, 0.4, line));

    const Mask ring =
        canvas.measure([&](double x, double y)
                       { return 1.1 - std::abs(std::hypot(x - centre.x, y - centre.y) - size * 0.6); });
    canvas.paint(colours::ink, smoothStep(-1.4, 0, ring) * 0.7);
    canvas.paint(colours::gold, smoothStep(-0.3, 0.3, ring));
    for (const int first : {1, 0}) // The four main directions lie on top.
    {
        const double length = first == 0 ? size : size * 0.72;
        const Mask rays = drawRays(canvas, centre, length, first, false);
        canvas.paint(colours::ink, smoothStep(-1.4, 0, terrain::distanceTo(rays, order.scale)) * 0.9);
        canvas.paint(Colour(0xF4D488), rays);
        canvas.paint(Colour(0x8A5A22), drawRays(canvas, centre, length, first, true));
    }
    return canvas;
}

const Recipe mapHeadBar("mapheadbar", paintMapHeadBar);
const Recipe marchLine("marchline", paintMarchLine);
const Recipe cellGlow("cellglow", paintCellGlow);
const Recipe pointer("pointer", paintPointer);
const Recipe kingdomBanner("kingdombanner", paintKingdomBanner);
const Recipe army("army", paintArmy);
const Recipe skirmish("skirmish", paintSkirmish);

} // namespace
} // namespace art
