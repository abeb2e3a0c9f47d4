// What stands on the maps besides buildings, and the small clips on signs and buildings.

#include "art/paint/Lettering.h"
#include "art/paint/Particles.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/recipes/land/Masonry.h"
#include "art/recipes/town/Spritesheet.h"
#include "art/tool/Recipe.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

using namespace particles;

/// flag: a red pennant in the wind.
Canvas paintFlag(const Order& order)
{
    Canvas canvas = order.canvas();
    // One point stays free above and below.
    canvas.draw(masonry::pennant(order.height - 2, order.scale, iconTones("red"), order.progress()), 2, 1);
    return canvas;
}

/// goon: a golden arrow to the right that leans forward and back.
Canvas paintGoOn(const Order& order)
{
    Canvas canvas = order.canvas();
    // Runs from 1 through 0 in the middle back to 1, so the last frame leads into the first.
    const double beat = 0.5 + 0.5 * std::cos(order.progress() * fullTurn);
    const double size = order.width * 0.8;
    canvas.draw(parts::glow(order.width, order.height, order.scale, Colour(0xFFC840), 0.25 + 0.3 * beat), 0,
                0);
    // The arrow takes 0.8 of the width and moves over the remaining 0.2. In a width of 50 it is 40
    // wide and shifts by 0 to 10, so it just reaches the right edge.
    canvas.drawWithShadow(icon("fast-forward-button", size, order.scale, {.outline = 2, .bevel = 2.8}),
                          order.width * 0.2 * beat, (order.height - size) / 2);
    return canvas;
}

Canvas goldenArrow(double scale)
{
    constexpr int oversampling = 3;
    // Lends only its size and finer scale to the mask. Nothing is painted on it; the embossing
    // makes the picture from the mask.
    const Canvas fine(56, 80, scale * oversampling);
    const Mask arrow = fine.drawMask(
        [](cairo_t* pen)
        {
            for (const Point& corner : {Point{28, 77}, Point{53, 42}, Point{38, 46}, Point{37, 3},
                                        Point{19, 3}, Point{18, 46}, Point{3, 42}})
            {
                cairo_line_to(pen, corner.x, corner.y);
            }
            cairo_close_path(pen);
            cairo_fill(pen);
        });
    return embossed(arrow, scale, oversampling, {.outline = 2.2, .bevel = 5});
}

/// dippingarrow: a golden arrow that dips down to what it shows, its tip at the middle of the lower edge.
Canvas paintDippingArrow(const Order& order)
{
    Canvas canvas = order.canvas();
    const Canvas arrow = goldenArrow(order.scale);
    // Half a turn is enough, because the square rises from 0 to 1 and falls back, and it is gentle
    // at both ends.
    const double dip = std::pow(std::sin(order.progress() * fullTurn / 2), 2);
    // At the deepest point the arrow uses all the room there is, and its lower edge meets that of
    // the canvas. With 40 points to spare it moves between 10 and 40.
    canvas.draw(arrow, (order.width - arrow.width()) / 2,
                (order.height - arrow.height()) * (0.25 + 0.75 * dip));
    return canvas;
}

/// Where the sign's question mark stands, and how high it is.
constexpr Point questionPlace{30, 25};
constexpr double questionHeight = 34;

// The outline grows with the size. So the mark of the light, drawn at half the height and shown at
// twice its size, covers the carved one exactly: 0.765 doubled is the 1.53 of the board.
Canvas questionMark(double size, double scale, const Ramp& fill, Colour outline)
{
    return lettering("?", scale,
                     {.size = size, .fill = fill, .outline = size * 0.045, .outlineColour = outline});
}

/// questionboard: a wooden board on a post, with a carved question mark.
Canvas paintQuestionBoard(const Order& order)
{
    Canvas canvas = order.canvas();
    const Texture wood = Material(canvas).wood(5, 13) * 1.75;
    // A dark edge 1.3 points beyond the shape, the wood over it and a pale line just inside.
    const auto plank = [&](const Shape& shape, double light)
    {
        const Mask distances = canvas.measure(shape);
        canvas.paint(colours::ink, canvas.deeper(distances, -1.3));
        // The wood was brightened by 1.75 and the board again by 1.1, so the tones have to be
        // capped at 1.
        canvas.paint(Texture(cv::min(wood * light, 1)), canvas.deeper(distances, 0));
        canvas.paint(Colour(0xE8B878), canvas.band(distances, 0, 0.9) * 0.4);
    };
    // The post goes first, since the board covers its upper end. Both are centred on x 30, like
    // the question mark.
    plank(shapes::rounded({26.5, 12, 7, order.height - 14}, 1), 0.85);
    plank(shapes::cut({5, 8, 50, 35}, 4), 1.1);
    canvas.drawCentred(questionMark(questionHeight, order.scale,
                                    {{0, Colour(0x2A170A)}, {1, Colour(0x4A2C14)}}, Colour(0x8A5C30)),
                       questionPlace);
    return canvas;
}

/// questionlight: lights up that question mark. It is shown at twice its size, nine points left of the
/// board and 35 above it.
Canvas paintQuestionLight(const Order& order)
{
    Canvas canvas = order.canvas();
    const double beat = 0.5 - 0.5 * std::cos(order.progress() * fullTurn);
    // Turns the place on the board into the smaller measure of this clip: (30 + 9) / 2 = 19.5 and
    // (25 + 35) / 2 = 30. Shown at twice the size and shifted back, that is 39 - 9 = 30 and 60 -
    // 35 = 25 again. A new offset on the map has to be entered here as well.
    const Point place{(questionPlace.x + 9) / 2, (questionPlace.y + 35) / 2};
    const Canvas halo = parts::glow(30, 26, order.scale, Colour(0xFFB838), 0.25 + 0.4 * beat);
    canvas.drawCentred(halo, place);
    canvas.drawCentred(questionMark(questionHeight / 2, order.scale,
                                    {{0, mix(Colour(0xFFD468), Colour(0xFFFBE4), static_cast<float>(beat))},
                                     {1, mix(Colour(0xD88A20), Colour(0xFFD660), static_cast<float>(beat))}},
                                    Colour(0x5A2E08)),
                       place);
    return canvas;
}

/// A globe that turns once in a run of the clip, in a golden ring.
void paintGlobe(Canvas& canvas, Point centre, double radius, double progress)
{
    constexpr int girth = 128;
    // A flat map of the world, twice as wide as high. Its arguments are fixed, so that all frames
    // turn the same lands.
    const Mask lands = noise({girth, girth / 2}, 26, 18, 23, 3);
    const Mask distances = canvas.measure(shapes::circle(centre, radius));
    const Mask tones = canvas.measure(
        [&](double x, double y)
        {
            const double across = (x - centre.x) / radius;
            const double down = (y - centre.y) / radius;
            // The square of how far the ball bulges towards the viewer here. It is 0 at the rim
            // and negative outside, where no root can be taken.
            const double depth = 1 - across * across - down * down;
            if (depth <= 0)
            {
                return 0.0;
            }
            // The angle round the axis in turns, from a quarter to the left to a quarter to the
            // right, moved on by the progress. Taking off the whole turns afterwards wraps it
            // round the map.
            const double turn = std::atan2(across, std::sqrt(depth)) / fullTurn + progress;
            const double column = (turn - std::floor(turn)) * girth;
            // The factor 0.49 keeps the poles inside the map: with 64 rows, -1 gives row 0 and 1
            // gives row 63.
            const int row = static_cast<int>((down * 0.49 + 0.5) * lands.rows);
            // The seam lies in the sea.
            const double coast = std::min(1.0, std::min(column, girth - column) / 12);
            // The map does not join at its ends. Within 12 columns of them the land is pressed
            // down to nothing, so water hides the seam. The two values returned are the places of
            // blue and sand in the colours below.
            return (lands(row, static_cast<int>(column)) - 0.05) * coast > 0.1 ? 1.0 : 0.25;
        });
    // Belongs to the canvas and not to the map, so the bright spot stays at the upper left while
    // the lands pass under it.
    const Mask light = canvas.measure(
        [&](double x, double y) {
            return 1.25 -
                   0.75 * std::hypot(x - centre.x + radius * 0.4, y - centre.y + radius * 0.5) / radius;
        });
    canvas.paint(colours::ink, canvas.deeper(distances, -2));
    parts::goldBevel(canvas, distances, -1.6, 0);
    canvas.paint(shaded(colourise(tones, {{0.25F, Colour(0x3E86C8)}, {1, Colour(0xE4C874)}}), light),
                 canvas.deeper(distances, 0.3));
}

/// A glass flask whose contents glow and throw bubbles.
void paintFlask(Canvas& canvas, Point foot, const std::string& tone, double progress)
{
    constexpr double size = 15;
    const Tones& tones = iconTones(tone);
    const double beat = 0.55 + 0.25 * std::sin(progress * fullTurn);
    // The glow is twice as large as the flask and shares its middle, 7.5 points above the foot.
    canvas.draw(parts::glow(size * 2, size * 2, canvas.scale, tones.light, beat), foot.x - size,
                foot.y - size * 1.5);
    canvas.draw(icon("round-bottom-flask", size, canvas.scale, {.tones = tones, .outline = 1}),
                foot.x - size / 2, foot.y - size);
    for (int i = 0; i < 4; ++i)
    {
        // The four bubbles are a quarter of a run apart, and each starts anew at the mouth when
        // its age passes 1. Halfway it has risen 6.5 points and is half faded; at the end it is
        // invisible, so the jump back does not show. The remainder also allows a progress above 1,
        // as paintStudy passes.
        const double age = std::fmod(progress + i / 4.0, 1);
        puff(canvas, {foot.x + std::sin(i * 2.4 + age * 5) * 2, foot.y - size - age * 13}, 1.3 - age * 0.5,
             mix(tones.light, colours::white, 0.4F), 1 - age);
    }
}

/// study: a turning globe on its stand between glowing flasks.
Canvas paintStudy(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point globe{order.width - 24, 20};
    const double ground = order.height - 8;
    // First wide in ink, then narrower in gold, which leaves a dark edge of 0.7 points along the
    // pole. The globe is painted later and hides its upper end.
    for (const double width : {3.6, 2.2})
    {
        const Colour colour = width > 3 ? colours::ink : colours::gold;
        canvas.paint(colour,
                     shapes::rounded({globe.x - width / 2, globe.y + 8, width, ground - globe.y - 9}, 1));
        canvas.paint(colour, shapes::ellipse({globe.x, ground - 1}, 5 + width, 1 + width * 0.6));
    }
    paintGlobe(canvas, globe, 10, order.progress());
    paintFlask(canvas, {globe.x - 17, ground}, "green", order.progress());
    // Half a run behind the green one, so one flask is brightest while the other is dimmest.
    paintFlask(canvas, {globe.x + 12, ground + 3}, "violet", order.progress() + 0.5);
    return canvas;
}

/// diggings: half a house on dug earth, with planks and a barrel, the ground of a building site.
Canvas paintDiggings(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point centre{order.width / 2, 114};
    // The bumps push the edge of the diamond in and out, so the earth ends raggedly.
    const Mask earth =
        canvas.measure(shapes::convex(terrain::diamond(centre, 132, 70))) + Material(canvas).bumps(11, 3) * 3;
    canvas.paint(terrain::tinted(terrain::surface(canvas, "dirt", 6), Colour(1.02F, 0.92F, 0.76F)),
                 smoothStep(0, 5, earth));
    constexpr int wallsHalfUp = 1;
    Canvas house =
        Spritesheet("widelands/tribes/buildings/productionsites/empire/bakery", "build").frame(wallsHalfUp);
    // The pixels of the frame are taken as if made for the scale of this order. The empty border
    // is cut off before fitting, so that the house itself fills the room and its lower edge can be
    // set on the earth.
    house = Canvas(house.pixels, order.scale).trimmed().fitted(106, 100).sharpened(0.3);
    canvas.draw(house, centre.x - 52, centre.y + 24 - house.height());
    canvas.drawWithShadow(icon("planks", 34, order.scale, {.tones = iconTones("wood"), .outline = 1.2}), 24,
                          112, {.right = 1, .down = 1, .blur = 1});
    const Canvas barrel = sources::wesnoth("items/barrel").trimmed().mirrored().fitted(200, 20);
    canvas.draw(barrel, 118, 110);
    return canvas;
}

/// surfrock: rocks in the breakers.
Canvas paintSurfRock(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point foot{order.width / 2, order.height * 0.82};
    // How near the water is to the rocks: 1 at their feet, 0 where the foam ends.
    const Mask near = canvas.measure(
        [&](double x, double y)
        {
            // Reaches 1.35 at the very foot and is negative outside the ellipse; the smooth steps
            // below bring it into range.
            return 1.35 * (1 - std::hypot((x - foot.x) / (order.width * 0.49),
                                          (y - foot.y) / (order.height * 0.17)));
        });
    // Nearness lifts the noise, so the foam is dense at the rocks and breaks into flakes further
    // out.
    const Mask torn = smoothStep(-0.55, 0.75, Material(canvas).bumps(6, 6) + near * 0.7);
    const Mask foam = smoothStep(0, 0.55, near).mul(torn);
    canvas.paint(Colour(0x0E4468), smoothStep(0, 1, near) * 0.5);
    canvas.paint(Colour(0xF2FBFC), foam * 0.8);
    // The tall rock on the left goes first, and the low one on the right stands before it. Both
    // end three points below the foot.
    for (const int side : {-1, 1})
    {
        Canvas rock = sources::wesnoth(side < 0 ? "scenery/rock4" : "scenery/rock2").trimmed().mirrored();
        rock = rock.fitted(order.width * 0.62, order.height * (side < 0 ? 0.74 : 0.46));
        canvas.draw(rock, foot.x + side * order.width * 0.15 - rock.width() / 2, foot.y + 3 - rock.height());
    }
    // Water washes round their feet.
    const Mask front =
        canvas.measure([&](double, double y) { return std::clamp((y - foot.y + 1) / 4, 0.0, 1.0); });
    canvas.paint(Colour(0xF2FBFC), foam.mul(front) * 0.9);
    return canvas;
}

// The painters are visible only in here, so these objects are the one way to reach them, each by
// the name it is given.
const Recipe flag("flag", paintFlag);
const Recipe goOn("goon", paintGoOn);
const Recipe dippingArrow("dippingarrow", paintDippingArrow);
const Recipe questionBoard("questionboard", paintQuestionBoard);
const Recipe questionLight("questionlight", paintQuestionLight);
const Recipe study("study", paintStudy);
const Recipe diggings("diggings", paintDiggings);
const Recipe surfRock("surfrock", paintSurfRock);

} // namespace
} // namespace art
