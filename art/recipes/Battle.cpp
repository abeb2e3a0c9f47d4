// The field of the battle replay, the fortifications on it, and the marks of its result.

#include "art/paint/Figures.h"
#include "art/paint/Lettering.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/recipes/Masonry.h"
#include "art/recipes/Scenery.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace art
{
namespace
{

// Paints the pictures of a battle: the ground it is fought on, the same ground before a castle,
// and the glows, bars, figures and lettering around it. Each painter takes an Order, which gives
// the size and scale, and returns a finished Canvas; the Recipe constants at the end tie the
// painters to their names. paintSiege starts from the result of paintBattlefield, so a change to
// the field shows in both. Those two place things at fixed points, while the others work mostly
// with fractions of the ordered size.
constexpr double fullTurn = 2 * std::numbers::pi;

/// battlefield: attackers stand at the lower left, defenders at the upper right; between them the
/// ground is trampled from the upper left to the lower right.
Canvas paintBattlefield(const Order& order)
{
    GroundPainter ground(order.width, order.height, order.scale);
    ground.paintGrass();
    const Texture earth = ground.surface("dirt", 4, Colour(1.1F, 1.02F, 0.9F));
    // The road mask is a signed depth, positive on the band and negative outside it. Adding noise
    // to it shifts the border to and fro, so the trampled ground gets a ragged edge.
    const Mask band =
        terrain::road(ground.canvas, {{-60, 180}, {150, 380}, {288, 480}, {430, 590}, {640, 800}}, 190) +
        ground.wide * 16 + ground.fine * 8;
    // The dry grass fades in over the 60 units outside the border and the earth over the 60 inside
    // it, so grass never meets bare earth directly. At the border itself the dry grass has its
    // full 0.7 and the earth is still 0.
    ground.blend(ground.surface("semidry", 7, Colour(1.05F, 0.98F, 0.8F)), smoothStep(-60, 0, band) * 0.7);
    // Fine noise breaks the earth into patches: where it is 0 the earth reaches 0.5 * 0.95, about
    // 0.48. The maximum with 0 stops deep dips in the noise from giving a negative opacity.
    ground.blend(earth, smoothStep(0, 60, band).mul(cv::max(0, 0.5 + ground.fine * 0.35)) * 0.95);
    Canvas field = ground.result();

    Scenery scenery(3);
    // These woods fill the upper left and the next ones the lower right, the two corners where no
    // army stands.
    for (const Point foot :
         {Point{34, 130}, Point{96, 92}, Point{170, 70}, Point{14, 210}, Point{120, 150}, Point{250, 56}})
    {
        scenery.addPainted("terrain/forest/mixed-summer", foot, 1.05);
    }
    for (const Point foot : {Point{560, 900}, Point{500, 938}, Point{420, 962}, Point{570, 820},
                             Point{470, 880}, Point{330, 970}})
    {
        scenery.addPainted("terrain/forest/pine2", foot, 1.05);
    }
    for (const Point foot : {Point{540, 60}, Point{20, 940}})
    {
        scenery.addPainted("scenery/rock4", foot, 0.9, 0.3);
        // The smaller rock sits 34 right of and 18 below the larger one, so {540, 60} gets its
        // partner at {574, 78}.
        scenery.addPainted("scenery/rock2", {foot.x + 34, foot.y + 18}, 0.7, 0.3);
    }
    scenery.addPainted("items/bones", {210, 470}, 0.8);
    scenery.addPainted("items/spear", {352, 560}, 0.8);
    scenery.addPainted("items/buckler", {270, 520}, 0.7);
    scenery.drawOn(field);
    // Shading comes after the scenery so that it darkens trees and ground alike. The factor is
    // 1.08 in the middle, 0.955 halfway along a side and 0.83 in a corner, where the squared
    // distance is 0.5.
    field.shade(field.measure(
        [&](double x, double y)
        { return 1.08 - 0.5 * std::pow(std::hypot(x / order.width - 0.5, y / order.height - 0.5), 2); }));
    return field;
}

/// siege: a field before a castle at sunset, where the armies of the opening scene meet.
Canvas paintSiege(const Order& order)
{
    // The field arrives complete, with its own woods, rocks and shading; what follows is painted
    // over it.
    Canvas field = paintBattlefield(order);
    Scenery scenery(8);
    scenery.addHouse("militarysites/empire/castle", {470, 330}, 230);
    for (const Point foot : {Point{360, 344}, Point{560, 372}})
    {
        scenery.add(masonry::tower(foot.x < 400, 120, 2), foot, 0.4);
    }
    // The walls get a canvas of their own and go on after the scenery, so they cover the feet of
    // the castle and its towers.
    Canvas walls = order.canvas();
    // The two stretches share the point {452, 470}, where the wall turns. Their different light
    // makes them read as two faces of one building.
    masonry::drawWall(
        walls, {.from = {300, 396}, .to = {452, 470}, .height = 40, .seed = 1, .light = 1.05, .gateAt = 76});
    masonry::drawWall(walls, {.from = {452, 470}, .to = {590, 402}, .height = 40, .seed = 2, .light = 0.8});
    scenery.drawOn(field);
    field.draw(walls, 0, 0);
    // Corner towers come after the walls because they hide the left end and the joint at the turn.
    // Each is centred on its foot, and its picture reaches 6 below it.
    const Canvas corner = masonry::tower(false, 100, 2);
    for (const Point foot : {Point{300, 402}, Point{452, 478}})
    {
        field.draw(corner, foot.x - corner.width() / 2, foot.y - corner.height() + 6);
    }
    // Low light from the right.
    field = field.graded(1.05, 1.08, 0.9, Colour(1.16F, 0.9F, 0.72F));
    // The glow is added after the grading, so its orange is not tinted a second time. Being 620 by
    // 520 and set at {200, -120}, it has its middle at {510, 140}, in the upper right.
    field.drawLight(parts::glow(620, 520, order.scale, Colour(0xFF8A30), 0.42), 200, -120);
    return field;
}

/// lightpillar: rises from the ground round a blessed troop.
Canvas paintLightPillar(const Order& order)
{
    Canvas canvas = order.canvas();
    // Swings between 0.5 and 1. The sine makes one whole turn while progress goes from 0 to 1, so
    // the last picture joins the first without a jump.
    const double beat = 0.75 + 0.25 * std::sin(order.progress() * fullTurn);
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            // Zero on the middle line and 1 at 0.3 of the width beside it, where the beam has
            // fallen to exp(-1.6), about 0.2.
            const double across = (x - order.width / 2) / (order.width * 0.3);
            // Runs from 0 at the top to 1 at 60% of the height, which lets the beam fade out
            // upwards.
            const double rise = std::clamp(y / (order.height * 0.6), 0.0, 1.0);
            // Stripes about 9 units apart, as 2 pi / 0.7 is 8.98. They drift left by exactly one
            // stripe over the whole progress, so they loop as well.
            const double stripes = 0.8 + 0.2 * std::sin(x * 0.7 + order.progress() * fullTurn);
            // An ellipse on the ground, brightest where the scaled distance from its centre is
            // 0.8. The factor 5 makes it narrow: 0.2 further in or out the light is down to
            // exp(-1), about 0.37.
            const double ring =
                std::exp(-std::pow((std::hypot((x - order.width / 2) / (order.width * 0.42),
                                               (y - order.height * 0.86) / (order.height * 0.11)) -
                                    0.8) *
                                       5,
                                   2));
            // The beam ends at 88% of the height, just below the middle of the ring at 86%, so
            // that it seems to rise out of it.
            return beat * (std::exp(-across * across * 1.6) * rise * stripes *
                               (y < order.height * 0.88 ? 0.7 : 0.0) +
                           ring);
        });
    // Beam and ring can add up to more than 1 where they cross, so the opacity is capped there.
    canvas.paint(
        colourise(strength, {{0, Colour(0xFFC23C)}, {0.6F, Colour(0xFFE08A)}, {1, Colour(0xFFFBE8)}}),
        cv::min(strength, 1));
    return canvas;
}

/// vignette: blood at the edges of the screen.
Canvas paintVignette(const Order& order)
{
    Canvas canvas = order.canvas();
    const Mask uneven = Material(canvas).bumps(60, 3) * 0.05;
    // Zero in the middle, about 0.51 halfway down the left and right sides and about 1.37 in the
    // corners. The high power keeps the inner part low and lets the value climb steeply towards
    // the border.
    const Mask edge = canvas.measure(
        [&](double x, double y) {
            return std::pow(std::hypot((x / order.width - 0.5) * 1.25, (y / order.height - 0.5) * 1.15) * 1.3,
                            3.2);
        });
    // Below 0.18 nothing is painted, which leaves the middle of the screen clear; from 1.25 on, as
    // in the corners, the blood has its full 0.85. The small noise makes its border uneven.
    canvas.paint(Colour(0x8A0C08), smoothStep(0.18, 1.25, edge + uneven) * 0.85);
    return canvas;
}

/// versus: two burning swords across "VS".
Canvas paintVersus(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point centre = canvas.box().centre();
    // A glow of 1.2 times the height, raised by 0.1 of it, stays centred and runs over the top and
    // bottom edges.
    canvas.draw(parts::glow(order.width, order.height * 1.2, order.scale, Colour(0xFF7A1C), 1.2), 0,
                -order.height * 0.1);
    // Seven flames, fire1 to fire7, with their left edges from 0.12 to 0.78 of the width.
    for (int i = 0; i < 7; ++i)
    {
        Canvas flame = sources::wesnoth("scenery/fire" + std::to_string(i % 8 + 1)).cropped({18, 0, 36, 50});
        // Enlarged after the cropping, so the height counts for the cut-out flame and not for its
        // whole source picture.
        flame = figures::enlarged(flame, order.height * 0.86, order.scale);
        canvas.draw(flame, order.width * (0.12 + i * 0.11), order.height * 0.06);
    }
    // The right sword is mirrored and turned the opposite way, so the pair is symmetric about the
    // centre.
    for (const int side : {-1, 1})
    {
        const IconStyle style{.tones = iconTones("steel"),
                              .outline = 2,
                              .bevel = 2.6,
                              .turnDegrees = side * -8.0,
                              .mirrored = side > 0};
        canvas.drawCentred(icon("broadsword", order.height * 1.15, order.scale, style),
                           {centre.x + side * order.width * 0.17, centre.y});
    }
    // Drawn last so that the letters lie over flames and swords.
    canvas.drawCentred(lettering("VS", order.scale, {.size = order.height * 0.8, .outline = 4}), centre);
    return canvas;
}

/// firestreak: a long light with soft ends.
Canvas paintFireStreak(const Order& order)
{
    Canvas canvas = order.canvas();
    // Made in pixels, while measure hands out canvas units; the lookups below therefore multiply
    // by the scale, and cap the index so that rounding cannot pass the last row or column.
    const Mask turbulence = noise(canvas.pixels.size(), 30 * order.scale, 7 * order.scale, 4, 3);
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const int row = std::min(static_cast<int>(y * order.scale), turbulence.rows - 1);
            const int column = std::min(static_cast<int>(x * order.scale), turbulence.cols - 1);
            // Half a turn over the width: 0 at both ends and 1 in the middle. It narrows the
            // streak and also dims it.
            const double along = std::sin(x / order.width * fullTurn / 2);
            const double width = order.height * 0.2 * along * (1 + 0.5 * turbulence(row, column));
            // At the ends the width goes to 0, and dividing by it would give no usable number, so
            // very thin places count as dark.
            return width <= 0.1 ? 0.0 : std::exp(-std::pow((y - order.height / 2) / width, 2)) * along;
        });
    canvas.paint(
        colourise(strength, {{0, Colour(0xE04A10)}, {0.45F, Colour(0xFF9A28)}, {0.85F, Colour(0xFFF2B0)}}),
        strength);
    return canvas;
}

/// whitebar: takes any tint.
Canvas paintWhiteBar(const Order& order)
{
    Canvas canvas = order.canvas();
    // Greys only, since a tint laid over them must not mix with a colour of their own.
    canvas.paint(Material(canvas).vertical({{0, Colour(0xFFFFFF)},
                                            {0.4F, Colour(0xF4F4F4)},
                                            {0.6F, Colour(0xD0D0D0)},
                                            {1, Colour(0xA8A8A8)}}),
                 canvas.deeper(canvas.measure(shapes::rounded(canvas.box(), 3)), 0));
    return canvas;
}

/// warriors: a group with banners.
Canvas paintWarriors(const Order& order)
{
    struct Warrior
    {
        const char* name;
        double size;
        // A fraction of the picture's width and height, not a place in canvas units.
        Point foot;
        bool isMirrored;
    };
    Canvas canvas = order.canvas();
    // The banners go on first and so stand behind the warriors.
    for (const double x : {0.26, 0.74})
    {
        canvas.drawCentred(icon("knight-banner", 54, order.scale, {.tones = iconTones("red")}),
                           {order.width * x, 30});
    }
    // Ordered from back to front: the feet go from 0.9 to 0.98 of the height, and the general,
    // larger than the rest, covers his neighbours.
    for (const Warrior& warrior : {Warrior{"human-loyalists/spearman", 1.1, {0.12, 0.9}, false},
                                   Warrior{"human-loyalists/pikeman", 1.1, {0.88, 0.9}, true},
                                   Warrior{"human-loyalists/bowman", 1.1, {0.3, 0.95}, false},
                                   Warrior{"human-loyalists/swordsman", 1.1, {0.7, 0.95}, true},
                                   Warrior{"human-loyalists/general", 1.3, {0.5, 0.98}, false}})
    {
        Canvas unit =
            figures::recoloured(sources::wesnoth("units/" + std::string(warrior.name)), iconTones("red"));
        unit = figures::enlarged(warrior.isMirrored ? unit.mirrored() : unit, 72 * warrior.size, order.scale);
        // The point 84% down the unit's picture is set on the foot, so what lies below it reaches
        // under that line.
        canvas.draw(unit, order.width * warrior.foot.x - unit.width() / 2,
                    order.height * warrior.foot.y - unit.height() * 0.84);
    }
    return canvas;
}

/// verdict "WORD" icon=… tone=…: how a battle ended.
Canvas paintVerdict(const Order& order)
{
    Canvas canvas = order.canvas();
    const Tones& tones = iconTones(order.option("tone", "gold"));
    const double size = order.height * 0.86;
    const double left = (order.width - size) / 2;
    canvas.draw(parts::glow(order.width, order.height, order.scale, tones.middle, 0.8), 0, 0);
    canvas.drawWithShadow(
        icon(order.option("icon"), size, order.scale, {.tones = tones, .outline = 2.4, .bevel = 3}), left, 0,
        {.right = 3, .down = 4, .blur = 3});
    // The word is kept within the width less 6, so a long one cannot run off the sides.
    const Canvas word =
        letteringWithin(order.word(0), order.width - 6, order.scale,
                        {.size = 46, .fill = {{0, tones.light}, {1, tones.middle}}, .outline = 3.4});
    // Placed over the lower part of the icon, with its canvas reaching 8 past the bottom edge.
    canvas.draw(word, (order.width - word.width()) / 2, order.height - word.height() + 8);
    return canvas;
}

// These constants are built when the program starts; a painter added above needs its own here to
// be tied to a name.
const Recipe battlefield("battlefield", paintBattlefield);
const Recipe siege("siege", paintSiege);
const Recipe lightPillar("lightpillar", paintLightPillar);
const Recipe vignette("vignette", paintVignette);
const Recipe versus("versus", paintVersus);
const Recipe fireStreak("firestreak", paintFireStreak);
const Recipe whiteBar("whitebar", paintWhiteBar);
const Recipe warriors("warriors", paintWarriors);
const Recipe verdict("verdict", paintVerdict);

} // namespace
} // namespace art
