// The field of the battle replay, the castle of the opening scene, and the lights over both.

#include "art/paint/Lettering.h"
#include "art/paint/Parts.h"
#include "art/recipes/battle/Blasts.h"
#include "art/recipes/land/Masonry.h"
#include "art/recipes/land/Scenery.h"
#include "art/recipes/models/Flames.h"
#include "art/recipes/models/Weapons.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// The meadows of the world map, seen from as far.
Texture meadow(const GroundPainter& ground)
{
    // The canvas has one unit to a pixel, so the textures come out as large as the ground's own
    // pixels: 640 by 960 at scale 2 becomes 1280 by 1920 at scale 1. The noise in ground can then
    // blend them pixel by pixel.
    const Canvas fine(ground.canvas.width() * ground.canvas.scale,
                      ground.canvas.height() * ground.canvas.scale, 1);
    // Noise below -0.5 leaves pure green and above 0.9 pure semidry; 0.2 lies halfway and mixes
    // them evenly.
    const Mask dry = smoothStep(-0.5, 0.9, ground.broad + ground.wide * 0.4);
    return terrain::tinted(
        terrain::blended(terrain::surface(fine, "green", 3), terrain::surface(fine, "semidry", 8), dry),
        Colour(1.13F, 1.17F, 0.92F));
}

/// battlefield: attackers stand at the lower left, defenders at the upper right; between them the
/// ground is trampled from the upper left to the lower right.
Canvas paintBattlefield(const Order& order)
{
    // The layers go on from the bottom up: the meadow replaces the whole image, then dry grass and
    // dirt are blended over it. Setting the image later would wipe out the blends.
    GroundPainter ground(order.width, order.height, order.scale);
    ground.image = meadow(ground);
    // The noise is added to the road's value before any threshold is taken, so both blends below
    // get the same ragged border instead of a smooth band.
    const Mask trampled =
        terrain::road(ground.canvas, {{-60, 260}, {150, 390}, {288, 480}, {430, 580}, {640, 700}}, 150) +
        ground.wide * 26 + ground.fine * 12;
    // Dry grass starts at -50, well before the dirt, and so makes a belt along the path. At 0 it
    // has a weight of about 0.69, while the dirt only begins there.
    ground.blend(ground.surface("dry", 7, Colour(1.02F, 1.0F, 0.8F)), smoothStep(-50, 10, trampled) * 0.75);
    // Fine noise breaks the dirt into patches; where it is 0 the dirt reaches at most 0.55 * 0.95,
    // about 0.52, and the grass shows through. The max keeps strongly negative noise from giving a
    // negative weight.
    ground.blend(ground.surface("dirt", 4, Colour(1.16F, 1.08F, 0.94F)),
                 smoothStep(0, 55, trampled).mul(cv::max(0, 0.55 + ground.fine * 0.4)) * 0.95);

    // Woods close the field where nobody stands.
    const Mask open = ground.area({{-40, 250},
                                   {110, 238},
                                   {250, 150},
                                   {330, 60},
                                   {620, 60},
                                   {620, 760},
                                   {470, 800},
                                   {330, 850},
                                   {200, 1000},
                                   {-40, 1000}});
    Scenery scenery(5);
    scenery.plantWoods(ground, open, 5000, 1.6);
    // Each large rock gets a smaller one 22 to its right and 9 lower, so the two read as one
    // group.
    for (const Point foot : {Point{290, 118}, Point{40, 262}, Point{300, 872}, Point{548, 796}})
    {
        scenery.addPainted("scenery/rock4", foot, 0.55, 0.3);
        scenery.addPainted("scenery/rock2", {foot.x + 22, foot.y + 9}, 0.45, 0.3);
    }
    scenery.addPainted("items/bones", {60, 396}, 0.6);
    scenery.addPainted("items/buckler", {548, 640}, 0.55);
    // The scenery goes on the finished ground and before the shading, so woods and rocks darken
    // towards the edges together with the grass.
    Canvas field = ground.result();
    scenery.drawOn(field);
    // Brightness falls with the square of the distance from the middle: 1.08 there, about 0.96
    // halfway along a side and 0.83 in the corners.
    field.shade(
        [&](double x, double y)
        { return 1.08 - 0.5 * std::pow(std::hypot(x / order.width - 0.5, y / order.height - 0.5), 2); });
    return field;
}

/// siege: a field before a castle at sunset, where the armies of the opening scene meet.
Canvas paintSiege(const Order& order)
{
    // The four corners of the castle wall on the canvas. Walls and towers both take their places
    // from them, so a corner moved here moves everything that meets in it.
    constexpr Point left{322, 222};
    constexpr Point back{462, 150};
    constexpr Point front{476, 302};
    constexpr Point right{620, 226};
    constexpr double height = 34;
    // This is the complete battlefield, with its woods and edge shading; what follows is painted
    // over it and is not darkened by that shading.
    Canvas field = paintBattlefield(order);
    // The seed comes from the x of the starting corner, so the two walls that start at left share
    // 322. Only the wall from left to front names a place for a gate; the others keep the default
    // of -1.
    const auto wall = [&](Point from, Point to, double light, bool isFarSide, double gateAt = -1)
    {
        masonry::drawWall(field, {.from = from,
                                  .to = to,
                                  .height = height,
                                  .seed = static_cast<int>(from.x),
                                  .light = light,
                                  .isFarSide = isFarSide,
                                  .gateAt = gateAt});
    };
    // Everything is painted from far to near, because later strokes cover earlier ones: the far
    // walls, the castle within, the left tower, the near walls and last the front tower, which
    // hides the joint of the near walls.
    wall(left, back, masonry::shady, true);
    wall(back, right, masonry::sunny, true);
    Scenery inside(8);
    inside.addHouse("militarysites/empire/castle", {474, 270}, 178);
    inside.drawOn(field);
    masonry::drawWatchtower(field, left, {.height = 52, .reach = 16, .seed = 3, .hasRoof = true});
    wall(left, front, masonry::sunny, false, 80);
    wall(front, right, masonry::shady, false);
    masonry::drawWatchtower(field, front, {.height = 56, .reach = 17, .seed = 4, .hasRoof = true});

    // The besiegers' camp.
    Scenery camp(4);
    // The tents are drawn before the grading below, so they take on the same evening colours as
    // the field and the castle.
    for (const Point foot :
         {Point{70, 800}, Point{168, 836}, Point{60, 884}, Point{150, 930}, Point{262, 892}})
    {
        camp.addPainted("scenery/tent-fancy-red", foot, 0.8, 0.3);
    }
    camp.drawOn(field);

    // Low light from the right.
    field = field.graded(1.05, 1.08, 0.9, Colour(1.16F, 0.9F, 0.72F));
    // The glow comes after the grading, which would otherwise tint its orange again. Its picture
    // starts above the canvas and is centred near (510, 140), over the back of the castle.
    field.drawLight(parts::glow(620, 520, order.scale, Colour(0xFF8A30), 0.42), 200, -120);
    return field;
}

/// blaze: a fire that burns on and on.
Canvas paintBlaze(const Order& order)
{
    Canvas canvas = order.canvas();
    // The glow fills the whole canvas and lies beneath the flames, which stay crisp on top of it.
    canvas.drawLight(parts::glow(order.width, order.height, order.scale, Colour(0xFF7A1C), 0.4), 0, 0);
    // The flames are 4 lower than the canvas and drawn from 2 down, which leaves a margin of 2
    // above and below. Their width is known only once they are painted, so they are centred
    // afterwards.
    const Canvas flames = paintedFlames(order.frame, order.height - 4, order.scale);
    canvas.draw(flames, (order.width - flames.width()) / 2, 2);
    return canvas;
}

/// lightpillar: rises from the ground round a blessed troop.
Canvas paintLightPillar(const Order& order)
{
    Canvas canvas = order.canvas();
    // The beat swings between 0.5 and 1, once per round of progress, so the last frame leads back
    // into the first.
    const double beat = 0.75 + 0.25 * std::sin(order.progress() * fullTurn);
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            // The shaft fades sideways from its middle line; at 0.3 of the width from it, across
            // is 1 and exp(-1.6) leaves about 0.2.
            const double across = (x - order.width / 2) / (order.width * 0.3);
            // The light is nothing at the top edge and reaches full strength at 0.6 of the height.
            const double rise = std::clamp(y / (order.height * 0.6), 0.0, 1.0);
            // The stripes vary between 0.6 and 1. They shift by exactly one wave in a round, so
            // they too repeat without a jump.
            const double stripes = 0.8 + 0.2 * std::sin(x * 0.7 + order.progress() * fullTurn);
            // A flat ellipse on the ground, brightest where its scaled distance is 0.8; at 1.0 the
            // exponent is -1 and about 0.37 is left.
            const double ring =
                std::exp(-std::pow((std::hypot((x - order.width / 2) / (order.width * 0.42),
                                               (y - order.height * 0.86) / (order.height * 0.11)) -
                                    0.8) *
                                       5,
                                   2));
            // The shaft ends at 0.88 of the height, just below the middle of the ring, so that it
            // seems to stand inside it.
            return beat * (std::exp(-across * across * 1.6) * rise * stripes *
                               (y < order.height * 0.88 ? 1.0 : 0.0) +
                           ring);
        });
    // Shaft and ring can add up to more than 1, so the opacity is capped.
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
    // The value is 0 in the middle, about 0.52 halfway up a side and 1.37 in a corner. After the
    // step below, that gives an opacity of about 0.2 at the side and the full 0.85 in the corner,
    // before the noise shifts it.
    const Mask edge = canvas.measure(
        [&](double x, double y) {
            return std::pow(std::hypot((x / order.width - 0.5) * 1.25, (y / order.height - 0.5) * 1.15) * 1.3,
                            3.2);
        });
    canvas.paint(Colour(0x8A0C08), smoothStep(0.18, 1.25, edge + uneven) * 0.85);
    return canvas;
}

/// versus: burning swords cross behind "VS".
Canvas paintVersus(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point centre = canvas.box().centre();
    // Flames, swords and letters are painted in this order, so the letters stay readable over
    // both.
    blasts::addFlames(canvas, {8, 0, order.width - 16, order.height - 8}, 5);
    Sculpture swords;
    for (const int side : {-1, 1})
    {
        // The direction is normalised so that -30 is a true distance: each sword begins 30 behind
        // the middle and passes through it, mirrored to the other, which makes them cross.
        const Spot way = cv::normalize(Spot(side, 0, 0.24));
        // The swords are moved 3 to either side, so they pass each other instead of running
        // through one another.
        swords.place({0, side * 3.0, 0});
        weapons::addSword(swords, way * -30, way, 62);
    }
    swords.drawOn(canvas, {.foot = {centre.x, centre.y + 1}, .heading = 0, .size = 4.2, .isFlying = true});
    canvas.drawCentred(lettering("VS", order.scale, {.size = order.height * 0.8, .outline = 4}), centre);
    return canvas;
}

/// firestreak: a long light with soft ends.
Canvas paintFireStreak(const Order& order)
{
    Canvas canvas = order.canvas();
    // The cells are given in pixels, hence the scale; being much longer than high, they draw the
    // unevenness out along the streak.
    const Mask turbulence = noise(canvas.pixels.size(), 30 * order.scale, 7 * order.scale, 4, 3);
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            // The noise is indexed by pixel while x and y are canvas units; the cap keeps rounding
            // at the far edge inside the mask.
            const int row = std::min(static_cast<int>(y * order.scale), turbulence.rows - 1);
            const int column = std::min(static_cast<int>(x * order.scale), turbulence.cols - 1);
            // Half a sine wave: 0 at both ends and 1 in the middle. It narrows the streak and dims
            // it as well.
            const double along = std::sin(x / order.width * fullTurn / 2);
            const double width = order.height * 0.2 * along * (1 + 0.5 * turbulence(row, column));
            // The test avoids dividing by a width of 0 at the ends, and drops widths that strong
            // negative noise has pushed below 0. With a height of 40 and no noise, the middle has
            // a width of 8, and 8 away from the line about 0.37 is left.
            return width <= 0.1 ? 0.0 : std::exp(-std::pow((y - order.height / 2) / width, 2)) * along;
        });
    canvas.paint(
        colourise(strength, {{0, Colour(0xE04A10)}, {0.45F, Colour(0xFF9A28)}, {0.85F, Colour(0xFFF2B0)}}),
        strength);
    return canvas;
}

/// whitebar [trough]: takes any tint, and calms it. The trough lies below it.
Canvas paintWhiteBar(const Order& order)
{
    Canvas canvas = order.canvas();
    if (order.has("trough"))
    {
        // One measure of the distance to the edge serves both layers: ink over the whole shape,
        // then wood tones from 1.2 inwards, which leaves an ink rim.
        const Mask distances = canvas.measure(shapes::rounded(canvas.box(), 5));
        canvas.paint(colours::ink, canvas.deeper(distances, 0));
        canvas.paint(Material(canvas).vertical(
                         {{0, Colour(0x0C0704)}, {0.4F, Colour(0x1E130B)}, {1, Colour(0x4A3422)}}),
                     canvas.deeper(distances, 1.2));
        return canvas;
    }
    // Plain greys carry no hue of their own, so the tint alone decides the colour and the gradient
    // only its brightness.
    canvas.paint(Material(canvas).vertical({{0, Colour(0xE8E8E8)},
                                            {0.35F, Colour(0xC0C0C0)},
                                            {0.6F, Colour(0x989898)},
                                            {1, Colour(0x606060)}}),
                 canvas.deeper(shapes::rounded(canvas.box(), 3), 0));
    return canvas;
}

// Each painter is tied here to the name it is ordered by; paintBattlefield is also called directly
// by paintSiege.
const Recipe battlefield("battlefield", paintBattlefield);
const Recipe siege("siege", paintSiege);
const Recipe lightPillar("lightpillar", paintLightPillar);
const Recipe vignette("vignette", paintVignette);
const Recipe blaze("blaze", paintBlaze);
const Recipe versus("versus", paintVersus);
const Recipe fireStreak("firestreak", paintFireStreak);
const Recipe whiteBar("whitebar", paintWhiteBar);

} // namespace
} // namespace art
