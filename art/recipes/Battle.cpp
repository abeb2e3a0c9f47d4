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

constexpr double fullTurn = 2 * std::numbers::pi;

/// battlefield: attackers stand at the lower left, defenders at the upper right; between them the
/// ground is trampled from the upper left to the lower right.
Canvas paintBattlefield(const Order& order)
{
    GroundPainter ground(order.width, order.height, order.scale);
    ground.paintGrass();
    const Texture earth = ground.surface("dirt", 4, Colour(1.1F, 1.02F, 0.9F));
    const Mask band =
        terrain::road(ground.canvas, {{-60, 180}, {150, 380}, {288, 480}, {430, 590}, {640, 800}}, 190) +
        ground.wide * 16 + ground.fine * 8;
    ground.blend(ground.surface("semidry", 7, Colour(1.05F, 0.98F, 0.8F)), smoothStep(-60, 0, band) * 0.7);
    ground.blend(earth, smoothStep(0, 60, band).mul(cv::max(0, 0.5 + ground.fine * 0.35)) * 0.95);
    Canvas field = ground.result();

    Scenery scenery(3);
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
        scenery.addPainted("scenery/rock2", {foot.x + 34, foot.y + 18}, 0.7, 0.3);
    }
    scenery.addPainted("items/bones", {210, 470}, 0.8);
    scenery.addPainted("items/spear", {352, 560}, 0.8);
    scenery.addPainted("items/buckler", {270, 520}, 0.7);
    scenery.drawOn(field);
    field.shade(field.measure(
        [&](double x, double y)
        { return 1.08 - 0.5 * std::pow(std::hypot(x / order.width - 0.5, y / order.height - 0.5), 2); }));
    return field;
}

/// siege: a field before a castle at sunset, where the armies of the opening scene meet.
Canvas paintSiege(const Order& order)
{
    Canvas field = paintBattlefield(order);
    Scenery scenery(8);
    scenery.addHouse("militarysites/empire/castle", {470, 330}, 230);
    for (const Point foot : {Point{360, 344}, Point{560, 372}})
    {
        scenery.add(masonry::tower(foot.x < 400, 120, 2), foot, 0.4);
    }
    Canvas walls = order.canvas();
    masonry::drawWall(
        walls, {.from = {300, 396}, .to = {452, 470}, .height = 40, .seed = 1, .light = 1.05, .gateAt = 76});
    masonry::drawWall(walls, {.from = {452, 470}, .to = {590, 402}, .height = 40, .seed = 2, .light = 0.8});
    scenery.drawOn(field);
    field.draw(walls, 0, 0);
    const Canvas corner = masonry::tower(false, 100, 2);
    for (const Point foot : {Point{300, 402}, Point{452, 478}})
    {
        field.draw(corner, foot.x - corner.width() / 2, foot.y - corner.height() + 6);
    }
    // Low light from the right.
    field = field.graded(1.05, 1.08, 0.9, Colour(1.16F, 0.9F, 0.72F));
    field.drawLight(parts::glow(620, 520, order.scale, Colour(0xFF8A30), 0.42), 200, -120);
    return field;
}

/// lightpillar: rises from the ground round a blessed troop.
Canvas paintLightPillar(const Order& order)
{
    Canvas canvas = order.canvas();
    const double beat = 0.75 + 0.25 * std::sin(order.progress() * fullTurn);
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double across = (x - order.width / 2) / (order.width * 0.3);
            const double rise = std::clamp(y / (order.height * 0.6), 0.0, 1.0);
            const double stripes = 0.8 + 0.2 * std::sin(x * 0.7 + order.progress() * fullTurn);
            const double ring =
                std::exp(-std::pow((std::hypot((x - order.width / 2) / (order.width * 0.42),
                                               (y - order.height * 0.86) / (order.height * 0.11)) -
                                    0.8) *
                                       5,
                                   2));
            return beat * (std::exp(-across * across * 1.6) * rise * stripes *
                               (y < order.height * 0.88 ? 0.7 : 0.0) +
                           ring);
        });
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
    const Mask edge = canvas.measure(
        [&](double x, double y) {
            return std::pow(std::hypot((x / order.width - 0.5) * 1.25, (y / order.height - 0.5) * 1.15) * 1.3,
                            3.2);
        });
    canvas.paint(Colour(0x8A0C08), smoothStep(0.18, 1.25, edge + uneven) * 0.85);
    return canvas;
}

/// trap, stakes, guardtower, rollinglogs: fortifications. Each moves a little when it strikes.
double strikeOf(const Order& order)
{
    return std::sin(order.progress() * fullTurn / 2);
}

Point footOf(const Order& order)
{
    return {order.number("px", order.width / 2), order.number("py", order.height * 0.7)};
}

void spike(Canvas& canvas, Point foot, Point tip, double thickness)
{
    const Point way{tip.x - foot.x, tip.y - foot.y};
    const double length = std::hypot(way.x, way.y);
    const Point across{-way.y / length * thickness / 2, way.x / length * thickness / 2};
    const Mask wood = canvas.measure(
        [&](double x, double y)
        {
            const double along =
                std::clamp(((x - foot.x) * way.x + (y - foot.y) * way.y) / (length * length), 0.0, 1.0);
            const double half = thickness / 2 * std::min(1.0, (1 - along) * 4);
            return half - std::hypot(x - foot.x - way.x * along, y - foot.y - way.y * along);
        });
    canvas.paint(colours::ink, canvas.deeper(wood, -0.8));
    const Mask light = canvas.measure(
        [&](double x, double y) {
            return 0.5 - ((x - foot.x) * across.x + (y - foot.y) * across.y) / (thickness * thickness) * 1.4;
        });
    canvas.paint(colourise(1 - light, iconTones("wood").ramp()), canvas.deeper(wood, 0));
}

Canvas paintTrap(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point foot = footOf(order);
    const Mask pit = canvas.measure(shapes::ellipse(foot, 40, 20)) + Material(canvas).bumps(8, 3) * 1.5;
    canvas.paint(terrain::surface(canvas, "dirt", 5), smoothStep(-5, 0, pit));
    canvas.paint(Material(canvas).vertical({{0, Colour(0x0C0704)}, {1, Colour(0x3E2A1A)}}),
                 smoothStep(0, 4, pit));
    const double rise = 15 + 12 * strikeOf(order);
    for (const Point place : {Point{-20, -4}, Point{-5, -8}, Point{12, -6}, Point{24, 0}, Point{-26, 4},
                              Point{-10, 5}, Point{6, 6}, Point{16, 8}})
    {
        spike(canvas, {foot.x + place.x, foot.y + place.y + 3},
              {foot.x + place.x - 2, foot.y + place.y - rise}, 4.6);
    }
    return canvas;
}

Canvas paintStakes(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point foot = footOf(order);
    const double push = strikeOf(order) * 7;
    for (int row = 0; row < 2; ++row)
    {
        for (int i = 0; i < 7; ++i)
        {
            const Point place{foot.x - 32 + i * 10.5 + row * 7, foot.y - 16 + i * 4.6 - row * 12};
            spike(canvas, {place.x + 9, place.y + 5}, {place.x - 13 - push, place.y - 20 + push * 0.4}, 5.4);
        }
    }
    spike(canvas, {foot.x - 36, foot.y - 18}, {foot.x + 52, foot.y + 20}, 6);
    return canvas;
}

Canvas paintGuardTower(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point foot = footOf(order);
    const Mask shade = canvas.measure(shapes::ellipse({foot.x + 6, foot.y + 8}, 34, 14));
    canvas.paint(colours::black, smoothStep(0, 6, shade) * 0.36);
    const Canvas tower = figures::building("militarysites/empire/tower", 80, foot.y + 16, order.scale);
    canvas.draw(tower, foot.x - tower.width() / 2, foot.y + 16 - tower.height());
    const int frame = 1 + std::min(3, static_cast<int>(order.progress() * 4));
    Canvas archer = figures::recoloured(
                        sources::wesnoth("units/human-loyalists/bowman-bow-attack-" + std::to_string(frame)),
                        iconTones("red"))
                        .mirrored();
    archer = figures::enlarged(archer, 44, order.scale);
    canvas.draw(archer, foot.x - archer.width() / 2 - 22, foot.y - 6 - archer.height() * 0.62);
    return canvas;
}

Canvas paintRollingLogs(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point foot = footOf(order);
    const double roll = strikeOf(order) * 9;
    const auto drawLog = [&](Point centre)
    {
        const Point end{centre.x + 27, centre.y + 13};
        const Point start{centre.x - 27, centre.y - 13};
        const Mask bark = canvas.measure(
            [&](double x, double y)
            {
                const double share =
                    std::clamp(((x - start.x) * 54 + (y - start.y) * 26) / (54.0 * 54 + 26 * 26), 0.0, 1.0);
                return 9.5 - std::hypot(x - start.x - share * 54, y - start.y - share * 26);
            });
        canvas.paint(colours::ink, canvas.deeper(bark, -0.9));
        const Mask light = canvas.measure([&](double x, double y)
                                          { return 0.5 + ((y - centre.y) - (x - centre.x) * 0.48) / 22; });
        canvas.paint(shaded(colourise(light, iconTones("leather").ramp()),
                            1 + noise(canvas.pixels.size(), 9 * order.scale, 2 * order.scale, 5) * 0.16),
                     canvas.deeper(bark, 0));
        const Mask face = canvas.measure(shapes::ellipse(end, 7, 9));
        canvas.paint(colours::ink, canvas.deeper(face, -0.7));
        canvas.paint(Material(canvas).radial(end, 9,
                                             {{0, Colour(0xF2D098)},
                                              {0.5F, Colour(0xD2A266)},
                                              {0.55F, Colour(0xB07C44)},
                                              {1, Colour(0xDDB47A)}}),
                     canvas.deeper(face, 0));
    };
    drawLog({foot.x + 12, foot.y - 10});
    drawLog({foot.x - 8 - roll, foot.y + roll * 0.4});
    drawLog({foot.x + 2 - roll * 0.4, foot.y - 22 + roll * 0.5});
    return canvas;
}

/// versus: two burning swords across "VS".
Canvas paintVersus(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point centre = canvas.box().centre();
    canvas.draw(parts::glow(order.width, order.height * 1.2, order.scale, Colour(0xFF7A1C), 1.2), 0,
                -order.height * 0.1);
    for (int i = 0; i < 7; ++i)
    {
        Canvas flame = sources::wesnoth("scenery/fire" + std::to_string(i % 8 + 1)).cropped({18, 0, 36, 50});
        flame = figures::enlarged(flame, order.height * 0.86, order.scale);
        canvas.draw(flame, order.width * (0.12 + i * 0.11), order.height * 0.06);
    }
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
    canvas.drawCentred(lettering("VS", order.scale, {.size = order.height * 0.8, .outline = 4}), centre);
    return canvas;
}

/// firestreak: a long light with soft ends.
Canvas paintFireStreak(const Order& order)
{
    Canvas canvas = order.canvas();
    const Mask turbulence = noise(canvas.pixels.size(), 30 * order.scale, 7 * order.scale, 4, 3);
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const int row = std::min(static_cast<int>(y * order.scale), turbulence.rows - 1);
            const int column = std::min(static_cast<int>(x * order.scale), turbulence.cols - 1);
            const double along = std::sin(x / order.width * fullTurn / 2);
            const double width = order.height * 0.2 * along * (1 + 0.5 * turbulence(row, column));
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
        Point foot;
        bool isMirrored;
    };
    Canvas canvas = order.canvas();
    for (const double x : {0.26, 0.74})
    {
        canvas.drawCentred(icon("knight-banner", 54, order.scale, {.tones = iconTones("red")}),
                           {order.width * x, 30});
    }
    for (const Warrior& warrior : {Warrior{"human-loyalists/spearman", 1.1, {0.12, 0.9}, false},
                                   Warrior{"human-loyalists/pikeman", 1.1, {0.88, 0.9}, true},
                                   Warrior{"human-loyalists/bowman", 1.1, {0.3, 0.95}, false},
                                   Warrior{"human-loyalists/swordsman", 1.1, {0.7, 0.95}, true},
                                   Warrior{"human-loyalists/general", 1.3, {0.5, 0.98}, false}})
    {
        Canvas unit =
            figures::recoloured(sources::wesnoth("units/" + std::string(warrior.name)), iconTones("red"));
        unit = figures::enlarged(warrior.isMirrored ? unit.mirrored() : unit, 72 * warrior.size, order.scale);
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
    const Canvas word =
        letteringWithin(order.word(0), order.width - 6, order.scale,
                        {.size = 46, .fill = {{0, tones.light}, {1, tones.middle}}, .outline = 3.4});
    canvas.draw(word, (order.width - word.width()) / 2, order.height - word.height() + 8);
    return canvas;
}

/// tombstone: with the helmet of the fallen.
Canvas paintTombstone(const Order& order)
{
    Canvas canvas = order.canvas();
    const double middle = order.width / 2;
    const Mask earth = canvas.measure(shapes::ellipse({middle + 3, order.height - 13}, 34, 11)) +
                       Material(canvas).bumps(7, 3) * 1.5;
    canvas.paint(terrain::surface(canvas, "dirt", 5), smoothStep(0, 5, earth));
    const Mask stone = canvas.drawMask(
        [&](cairo_t* context)
        {
            cairo_arc(context, middle, 30, 19, fullTurn / 2, 0);
            cairo_line_to(context, middle + 19, order.height - 11);
            cairo_line_to(context, middle - 19, order.height - 11);
            cairo_close_path(context);
            cairo_fill(context);
        });
    const Mask distances = terrain::distanceTo(stone, order.scale);
    canvas.paint(colours::ink, canvas.deeper(distances, -1));
    parts::bevel(canvas, distances, 0, 60, Material(canvas).stone(5));
    canvas.drawCentred(icon("templar-shield", 24, order.scale, {.tones = iconTones("stone"), .outline = 0.8}),
                       {middle, 38});
    canvas.drawWithShadow(
        icon("visored-helm", 27, order.scale, {.tones = iconTones("steel"), .outline = 1.3}), middle - 31,
        order.height - 31);
    return canvas;
}

const Recipe battlefield("battlefield", paintBattlefield);
const Recipe siege("siege", paintSiege);
const Recipe lightPillar("lightpillar", paintLightPillar);
const Recipe vignette("vignette", paintVignette);
const Recipe trap("trap", paintTrap);
const Recipe stakes("stakes", paintStakes);
const Recipe guardTower("guardtower", paintGuardTower);
const Recipe rollingLogs("rollinglogs", paintRollingLogs);
const Recipe versus("versus", paintVersus);
const Recipe fireStreak("firestreak", paintFireStreak);
const Recipe whiteBar("whitebar", paintWhiteBar);
const Recipe warriors("warriors", paintWarriors);
const Recipe verdict("verdict", paintVerdict);
const Recipe tombstone("tombstone", paintTombstone);

} // namespace
} // namespace art
