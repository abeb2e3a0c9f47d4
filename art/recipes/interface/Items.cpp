// The things that players collect, on the ground of their grade.

#include "art/paint/IconMaterials.h"
#include "art/paint/Lettering.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/recipes/interface/Corners.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

namespace art
{
namespace
{

/// A star with four long rays.
void drawSparkle(Canvas& canvas, Point centre, double reach)
{
    const Shape star = [=](double x, double y)
    {
        const double right = std::abs(x - centre.x) / reach;
        const double down = std::abs(y - centre.y) / reach;
        return (1 - std::pow(std::sqrt(right) + std::sqrt(down), 2)) * reach * 0.3;
    };
    canvas.paint(colours::white, canvas.deeper(star, 0));
    const Mask distances = canvas.measure(shapes::circle(centre, reach * 0.5));
    canvas.paint(colours::white,
                 cv::max(cv::min(distances / (reach * 0.5), 1), 0).mul(canvas.alpha()) * 0.35);
}

/// The higher the grade, the more light falls out of the middle.
Canvas gradeGround(const Order& order)
{
    const std::string grade = order.option("grade", "common");
    const Tones& tones = gradeTones(grade);
    Canvas ground = order.canvas();
    const double size = order.height;
    const Point middle{order.width / 2, size * 0.46};
    const Texture glow = Material(ground).radial(
        middle, size * 0.68,
        {{0, mix(tones.light, colours::white, 0.1F)}, {0.4F, tones.middle}, {1, tones.dark * 0.85F}});
    Mask light(ground.pixels.size());
    const double rays = 0.035 * gradeRank(grade);
    for (int y = 0; y < light.rows; ++y)
    {
        for (int x = 0; x < light.cols; ++x)
        {
            const double right = x / order.scale - middle.x;
            const double down = y / order.scale - middle.y;
            const double angle = std::atan2(down, right);
            const double ray = std::sin(angle * 9 + 0.6) + 0.5 * std::sin(angle * 14 + 2);
            const double fade = std::min(std::hypot(right, down) / (size * 0.25), 1.0);
            light(y, x) = static_cast<float>(1 + ray * fade * rays);
        }
    }
    ground.paint(shaded(glow, light + Material(ground).bumps(5, 3) * 0.04),
                 ground.deeper(shapes::cut(ground.box(), 2), 0.5));
    return ground;
}

/// Where the light meets a picture first, a little inside its edge. From the right it is where a
/// seal doesn't hide it.
Point firstLitPoint(const Canvas& picture, bool fromRight)
{
    const double side = fromRight ? -1 : 1;
    Point first = picture.box().centre();
    const Mask solid = picture.alpha();
    for (int y = 0; y < solid.rows; ++y)
    {
        for (int x = 0; x < solid.cols; ++x)
        {
            const Point point{x / picture.scale, y / picture.scale};
            if (solid(y, x) > 0.99F && side * point.x + 1.3 * point.y < side * first.x + 1.3 * first.y)
            {
                first = point;
            }
        }
    }
    return {first.x + side * picture.width() * 0.05, first.y + picture.width() * 0.05};
}

/// Gems and high grades do, when nothing behind them shines already.
bool sparkles(const Order& order)
{
    const std::string grade = order.option("grade");
    const bool isGem = materialsOf(order.word(0)).find("facets") != std::string_view::npos;
    return (isGem || grade == "legend" || grade == "mythic") && order.option("behind").empty();
}

/// Something on the ground of its grade: light around it, a shadow to its lower right.
void putOn(Canvas& ground, const Canvas& picture, double x, double y)
{
    constexpr double reach = 9;
    Canvas halo(picture.width() + 2 * reach, picture.height() + 2 * reach, ground.scale);
    halo.draw(picture, reach, reach);
    for (cv::Vec4f& pixel : halo.pixels)
    {
        pixel = cv::Vec4f::all(pixel[3]);
    }
    ground.drawLight(halo.blurred(reach / 3), x - reach, y - reach, 0.16);
    ground.drawWithShadow(picture, x, y, {.right = 2, .down = 3.5, .blur = 2, .strength = 0.6});
}

/// The thing that a line names by one of its options, with the tones beside it.
Canvas thingFor(const Order& order, const std::string& option, double size)
{
    return icon(order.option(option), size, order.scale,
                {.tones = iconTones(order.option(option + "tone", "gold")),
                 .trim = iconTones(order.option(option + "trim", "gold")),
                 .outline = 2});
}

/// The ground of a line's grade, and what fills it behind the thing.
Canvas groundFor(const Order& order)
{
    Canvas ground = gradeGround(order);
    if (!order.option("behind").empty())
    {
        // Its foot lies below the edge.
        const double size = order.width * 1.2;
        putOn(ground, thingFor(order, "behind", size), (order.width - size) / 2, order.height * 1.07 - size);
    }
    return ground;
}

/// A small round seal with a number or letter.
void drawSeal(Canvas& canvas, const std::string& text, Point centre, double size)
{
    canvas.drawShadow(parts::disc(size, canvas.scale, "red"), centre.x - size / 2, centre.y - size / 2);
    canvas.drawCentred(parts::disc(size, canvas.scale, "red"), centre);
    const Lettering style{.font = "text", .size = size * 0.62, .fill = {{0, colours::cream}}, .outline = 0.8};
    canvas.drawCentred(letteringWithin(text, size * 0.74, canvas.scale, style), centre);
}

/// What lies over every tile: a badge in the lower left corner, since the program writes numbers
/// into the right one, and a seal above it.
void drawMarks(Canvas& tile, const Order& order)
{
    const double size = tile.width();
    const double height = tile.height();
    // Shade below keeps those numbers readable.
    tile.shade(1 - 0.3 * smoothStep(height * 0.6, height, tile.measure([](double, double y) { return y; })));
    if (!order.option("badge").empty())
    {
        tile.drawWithShadow(thingFor(order, "badge", size * 0.5), size * 0.02, height - size * 0.52,
                            {.right = 1, .down = 1.5, .blur = 1.5, .strength = 0.75});
    }
    if (const std::string seal = order.option("seal"); !seal.empty())
    {
        drawSeal(tile, seal, {size * 0.2, size * 0.2}, size * 0.32);
    }
    tile.keep(tile.deeper(shapes::cut(tile.box(), 2), 0.5));
    // Items are square and lie inside their frames. What is researched or trained fills its frame.
    if (height > size)
    {
        cutCorners(tile);
    }
}

/// A jagged line from one place to another, in shares of a picture's side.
void breakAlong(cairo_t* context, Point from, Point to)
{
    constexpr std::array teeth{0.0, -0.05, 0.045, -0.06, 0.04, -0.045, 0.06, 0.0};
    const double right = to.x - from.x;
    const double down = to.y - from.y;
    const double length = std::hypot(right, down);
    for (std::size_t i = 0; i < teeth.size(); ++i)
    {
        const double way = static_cast<double>(i) / (teeth.size() - 1);
        cairo_line_to(context, from.x + right * way - down / length * teeth.at(i),
                      from.y + down * way + right / length * teeth.at(i));
    }
}

/// Breaks a picture from top to bottom: keeps its left or right piece, or both a little apart.
void breakApart(Canvas& picture, const std::string& kept)
{
    const Mask left = picture.drawMask(
        [&](cairo_t* context)
        {
            cairo_scale(context, picture.width(), picture.height());
            cairo_move_to(context, 0, 0);
            breakAlong(context, {0.5, 0}, {0.5, 1});
            cairo_line_to(context, 0, 1);
            cairo_fill(context);
        });
    Canvas leftPiece = picture;
    Canvas rightPiece = picture;
    leftPiece.keep(left);
    rightPiece.keep(1 - left);
    picture = Canvas(picture.width(), picture.height(), picture.scale);
    // One piece alone moves to the middle.
    const double apart = picture.width() * (kept == "both" ? 0.045 : -0.18);
    if (kept != "right")
    {
        picture.draw(leftPiece, -apart, std::max(apart, 0.0));
    }
    if (kept != "left")
    {
        picture.draw(rightPiece, apart, std::min(-apart, 0.0));
    }
}

/// The thing of a line, with its emblem and its sparkle.
Canvas paintThing(const Order& order, double size)
{
    Canvas picture = icon(order.word(0), size, order.scale,
                          {.tones = iconTones(order.option("tone", "gold")),
                           .trim = iconTones(order.option("trim", "gold")),
                           .turnDegrees = order.number("turn", 0),
                           .numbered = order.has("numbered")});
    if (sparkles(order))
    {
        drawSparkle(picture, firstLitPoint(picture, !order.option("seal").empty()), order.width * 0.14);
    }
    if (!order.option("emblem").empty())
    {
        const Canvas emblem = thingFor(order, "emblem", order.width * order.number("emblemsize", 0.4));
        const double margin = (size - emblem.width()) / 2;
        picture.drawWithShadow(emblem, margin, margin, {.right = 0.5, .down = 1, .blur = 1, .strength = 0.6});
    }
    if (const std::string kept = order.option("broken"); !kept.empty())
    {
        breakApart(picture, kept);
    }
    return picture;
}

/// Where the middles of one, two or three equal things lie, as shares of the tile from its own.
std::vector<Point> placesFor(int copies)
{
    switch (copies)
    {
    case 2:
        return {{0.13, -0.07}, {-0.13, 0.07}};
    case 3:
        return {{0, -0.15}, {-0.17, 0.12}, {0.17, 0.15}};
    default:
        return {{0, 0}};
    }
}

/// item THING tone=MATERIAL grade=GRADE [trim=MATERIAL turn=DEGREES size=SHARE]: a thing on the
/// ground of its grade. A badge (badge=THING badgetone=…) says what it is for, an emblem lies on its
/// middle, behind=THING fills the ground, a seal=TEXT says how strong it is. `copies=2` shows several,
/// `broken=left` a piece of it.
Canvas paintItem(const Order& order)
{
    const double size = order.width;
    const double middle = order.height / 2;
    const int copies = static_cast<int>(order.number("copies", 1));
    const bool hasBadge = !order.option("badge").empty();
    const double share = order.number("size", copies > 1 ? 0.62 : hasBadge ? 0.8 : 0.9);
    const Canvas picture = paintThing(order, size * share);
    Canvas tile = groundFor(order);
    // A badge pushes the thing towards the opposite corner.
    const double push = hasBadge ? 0.03 : 0;
    for (const Point place : placesFor(copies))
    {
        putOn(tile, picture, size * (0.5 + push + place.x - share / 2),
              middle + size * (place.y - push - share / 2));
    }
    drawMarks(tile, order);
    return tile.sharpened();
}

/// The coats of horses, as changes of the painted ones.
struct HorseCoat
{
    std::string_view name;
    double saturation;
    double contrast;
    double brightness;
    Colour tint;
};

constexpr std::array coats{
    HorseCoat{"own", 1, 1.05, 1.1, Colour(0xFFFFFF)},
    HorseCoat{"white", 0.15, 1.1, 1.75, Colour(0xFFFCF4)},
    HorseCoat{"black", 0.25, 1.2, 0.62, Colour(0xE8ECFF)},
    HorseCoat{"raven", 0.4, 1.2, 1.25, Colour(0xE8ECFF)},
    HorseCoat{"golden", 1.6, 1.1, 1.35, Colour(0xFFE8A8)},
    HorseCoat{"fiery", 1.8, 1.3, 1.9, Colour(0xFFB090)},
};

/// mount PORTRAIT grade=GRADE [coat=NAME left= top= side= mirrored size=SHARE badge=…]: a painted horse
/// on the ground of its grade, whole or the part that left, top and side name as shares of it.
Canvas paintMount(const Order& order)
{
    const double size = order.width;
    Canvas horse = sources::wesnoth("portraits/" + order.word(0));
    const double whole = horse.width();
    const bool isPart = order.number("side", 0) > 0;
    horse = isPart ? horse.cropped({order.number("left", 0) * whole, order.number("top", 0) * whole,
                                    order.number("side", 1) * whole, order.number("side", 1) * whole})
                   : horse.trimmed();
    horse.scale = order.scale;
    const double room = size * order.number("size", isPart ? 1 : 0.96);
    horse = horse.fitted(room, room).sharpened();
    const auto coat = std::ranges::find(coats, order.option("coat", "own"), &HorseCoat::name);
    horse = horse.graded(coat->saturation, coat->contrast, coat->brightness, coat->tint);
    if (order.has("mirrored"))
    {
        horse = horse.mirrored();
    }
    Canvas tile = groundFor(order);
    putOn(tile, horse, (size - horse.width()) / 2, (order.height - horse.height()) / 2);
    drawMarks(tile, order);
    return tile.sharpened();
}

/// shard tone=TONES: lies over a picture and leaves a piece of it, broken off on two sides.
/// The program writes the count where the rest is missing.
Canvas paintShard(const Order& order)
{
    Canvas canvas = order.canvas();
    const Mask missing = canvas.drawMask(
        [&](cairo_t* context)
        {
            cairo_scale(context, canvas.width(), canvas.height());
            cairo_move_to(context, 1, 0);
            breakAlong(context, {0.94, 0}, {0.86, 0.74});
            breakAlong(context, {0.86, 0.74}, {0, 0.95});
            cairo_line_to(context, 0, 1);
            cairo_line_to(context, 1, 1);
            cairo_fill(context);
        });
    const Mask distances = terrain::distanceTo(missing, order.scale);
    const Material material(canvas);
    const Tones& tones = iconTones(order.option("tone", "steel"));

    canvas.paint(material.named("dark"), canvas.deeper(distances, 0));
    // The piece lies a little higher: it throws a shadow and shows how thick it is.
    canvas.paint(colours::black,
                 cv::Mat(1 - smoothStep(2, 9, distances)).mul(canvas.deeper(distances, 0)) * 0.75);
    canvas.paint(material.slanting({{0, tones.light}, {0.6F, tones.middle}, {1, tones.dark}}),
                 canvas.band(distances, 0, 3));
    canvas.paint(colours::ink, canvas.band(distances, 2.6, 3.8));
    canvas.paint(colours::ink, canvas.band(distances, -0.9, 0.3));
    return canvas;
}

const Recipe shard("shard", paintShard);
const Recipe item("item", paintItem);
const Recipe mount("mount", paintMount);

} // namespace
} // namespace art
