// Larger grounds of single screens: painted views, the table for gems, the roulette's board, shop rows.

#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <span>

namespace art
{
namespace
{

/// A painted view that fills the picture; zoom=…, left=… and top=… choose its part, tint=RRGGBB its light,
/// and "mirrored" turns it round.
Canvas viewFor(const Order& order)
{
    Canvas view = sources::landscape(order.word(0));
    if (order.has("mirrored"))
    {
        view = view.mirrored();
    }
    // Set before the sizes are read, because they are compared with the order's width and height
    // below.
    view.scale = order.scale;
    // The larger ratio makes the view cover the whole picture. A view of 1000 by 500 for an order
    // of 400 by 300 gives 0.4 and 0.6, so it becomes 600 by 300. A zoom below 1 would leave a part
    // uncovered.
    const double factor =
        std::max(order.width / view.width(), order.height / view.height()) * order.number("zoom", 1);
    view = view.resized(view.width() * factor, view.height() * factor).sharpened(0.4);
    // left and top are shares of what juts out, not points: with 200 points to spare, 0 shows the
    // left end, 0.5 starts at 100 and 1 shows the right end.
    const double left = (view.width() - order.width) * order.number("left", 0.5);
    const double top = (view.height() - order.height) * order.number("top", 0.5);
    return view.cropped({left, top, order.width, order.height})
        .graded(1.05, 1.08, 0.95, order.colour("tint", Colour(0xFFF0DC)));
}

/// landscape NAME [framed]: a painted view.
Canvas paintLandscape(const Order& order)
{
    Canvas canvas = viewFor(order);
    if (order.has("framed"))
    {
        canvas.draw(parts::frame(order.width, order.height, order.scale, 5, 0), 0, 0);
    }
    return canvas;
}

/// A wheel of fortune below its pointer.
Canvas fortuneWheel(double size, double scale)
{
    // A multiple of the four tones, so that the last field, gold, meets the first, red, and no two
    // neighbours are alike.
    constexpr int fields = 12;
    constexpr std::array tones{"red", "cream", "blue", "gold"};
    constexpr double rim = 5;
    // The hub sits 2 points low and the radius is 4 short of half the size. The rim thus begins 6
    // points from the top, leaving room for the pointer's base.
    const Point hub{size / 2, size / 2 + 2};
    const double radius = size / 2 - 4;
    Canvas wheel(size, size, scale);
    const Mask disc = wheel.measure(shapes::circle(hub, radius));
    wheel.paint(colours::ink, wheel.deeper(disc, 0));
    for (int field = 0; field < fields; ++field)
    {
        // Cairo measures angles from the right, clockwise on the picture. Taking off a quarter
        // turn and half a field puts the middle of field 0 at the top, below the pointer: it runs
        // from -105 to -75 degrees.
        const double start = fullTurn * (field - 0.5) / fields - fullTurn / 4;
        const Mask wedge = wheel.drawMask(
            [&](cairo_t* context)
            {
                cairo_move_to(context, hub.x, hub.y);
                cairo_arc(context, hub.x, hub.y, radius - rim, start, start + fullTurn / fields);
                cairo_fill(context);
            });
        wheel.paint(Material(wheel).slanting(iconTones(tones.at(field % tones.size())).ramp()), wedge);
    }
    const Mask spokes = wheel.drawMask(
        [&](cairo_t* context)
        {
            cairo_set_line_width(context, 1.3);
            for (int field = 0; field < fields; ++field)
            {
                // The borders between fields: 15 degrees, 45 and so on. They need no quarter turn
                // taken off, since that is exactly three fields and leads to the same set of
                // angles.
                const double angle = fullTurn * (field + 0.5) / fields;
                cairo_move_to(context, hub.x, hub.y);
                cairo_line_to(context, hub.x + std::cos(angle) * (radius - rim),
                              hub.y + std::sin(angle) * (radius - rim));
            }
            cairo_stroke(context);
        });
    wheel.paint(Colour(0x5C3812), spokes);
    // Painted after fields and spokes, so that it covers their outer ends.
    parts::goldBevel(wheel, disc, 1, rim);
    for (int field = 0; field < fields; ++field)
    {
        const double angle = fullTurn * (field + 0.5) / fields;
        // The bevel lies between depths 1 and 5, and rim / 2 + 0.5 = 3 puts the rivets in its
        // middle, one at the end of each spoke.
        wheel.drawCentred(parts::rivet(4.5, scale), {hub.x + std::cos(angle) * (radius - rim / 2 - 0.5),
                                                     hub.y + std::sin(angle) * (radius - rim / 2 - 0.5)});
    }
    // The coin hides the point where the spokes meet.
    wheel.drawCentred(parts::coin(size * 0.27, scale), hub);
    // Comes last, since its tip reaches down to 17 and lies over the rim and the top field.
    const Mask pointer = wheel.measure(shapes::convex({{hub.x - 7, 0.5}, {hub.x + 7, 0.5}, {hub.x, 17}}));
    wheel.paint(colours::ink, wheel.deeper(pointer, 0));
    wheel.paint(Material(wheel).slanting(iconTones("red").ramp()), wheel.deeper(pointer, 1.2));
    return wheel;
}

/// banner LANDSCAPE [icon=… tone=… othertone=… count=… wheel muted]: a view with its subject at the left, an
/// icon or a wheel of fortune; the right side stays calm for a button.
Canvas paintBanner(const Order& order)
{
    Canvas canvas = viewFor(order);
    // Dulls the view before the subject is drawn, so the icon or wheel keeps its full colours.
    if (order.has("muted"))
    {
        canvas = canvas.graded(0.25, 0.8, 0.7);
    }
    // Runs from 0 at the left to 1 at the right. The dark veil starts at 30 percent of the width
    // and grows to 0.72.
    const Mask calm = canvas.measure([&](double x, double) { return x / order.width; });
    canvas.paint(Colour(0x1A0F08), smoothStep(0.3, 1, calm) * 0.72);
    const int count = static_cast<int>(order.number("count", 1));
    const bool hasWheel = order.has("wheel");
    const double size = hasWheel ? order.height - 15 : order.height * 1.02; // The frame mustn't cut its rim.
    // With neither a wheel nor an icon the loop doesn't run, and the banner is a plain view.
    for (int i = 0; i < count && (hasWheel || !order.option("icon").empty()); ++i)
    {
        // Each subject starts 62 percent of its size after the last, so a later one overlaps the
        // one before: a size of 100 gives 16, 78 and 140.
        const double left = 16 + i * size * 0.62;
        // The glow is half as large again as the subject, and moving it left by a quarter centres
        // it sideways.
        canvas.drawLight(parts::glow(size * 1.5, size * 1.5, order.scale, Colour(0xFFC860), 0.5),
                         left - size * 0.25, -size * 0.28);
        const std::string tone =
            i % 2 == 0 ? order.option("tone", "gold") : order.option("othertone", "gold");
        const Canvas subject = hasWheel ? fortuneWheel(size, order.scale)
                                        : icon(order.option("icon"), size, order.scale,
                                               {.tones = iconTones(tone), .outline = 2});
        canvas.drawWithShadow(subject, left, (order.height - size) / 2, {.right = 3, .down = 4, .blur = 3});
    }
    // Trims the corners of the view and its subjects before the frame is drawn, half a point
    // further in than the cut, so nothing shows outside the frame.
    canvas.keep(canvas.deeper(shapes::cut(canvas.box(), 9), 0.5));
    canvas.draw(parts::frame(order.width, order.height, order.scale, 4.5, 9), 0, 0);
    return canvas;
}

/// The four places at the corners of the gem circle, and the one in the middle.
std::array<Point, 5> gemPlaces(const Order& order)
{
    // The boxes are 104 wide, so 60 from the edge to their middle leaves a margin of 8 points.
    constexpr double edge = 60;
    // The middle must stay last: gemLines takes the final place as its centre.
    return {Point{edge, edge}, Point{order.width - edge, edge}, Point{edge, order.height - edge},
            Point{order.width - edge, order.height - edge}, Point{order.width / 2, order.height / 2}};
}

/// Rings, and lines from each place to the middle.
Mask gemLines(const Canvas& canvas, std::span<const Point> places, double width)
{
    const Point centre = places.back();
    return canvas.drawMask(
        [&](cairo_t* context)
        {
            cairo_set_line_width(context, width);
            // The last place is the centre itself. Its line has no length, and with Cairo's
            // default line ends nothing is drawn for it.
            for (const Point place : places)
            {
                cairo_move_to(context, place.x, place.y);
                cairo_line_to(context, centre.x, centre.y);
            }
            // Stroking also clears the path. Without it, here and after each ring, Cairo would
            // join the last point to the start of the next arc with a stray line.
            cairo_stroke(context);
            for (const double radius : {66.0, 74.0, 116.0})
            {
                cairo_arc(context, centre.x, centre.y, radius, 0, fullTurn);
                cairo_stroke(context);
            }
        });
}

// Paints the same lines as the plain table from the same places, so the lit picture fits exactly
// over the other. A wide and a narrow blur add the light, and a pale core drawn on top keeps the
// lines sharp.
Canvas shiningGemLines(const Order& order)
{
    Canvas canvas = order.canvas();
    const Mask lines = gemLines(canvas, gemPlaces(order), 3);
    Canvas light = order.canvas();
    light.paint(Colour(0xFFC23C), lines);
    canvas.drawLight(light.blurred(5), 0, 0, 1.6);
    canvas.drawLight(light.blurred(1.2), 0, 0);
    canvas.paint(Colour(0xFFF6D0), lines * 0.8);
    return canvas;
}

/// gemcircle [lit]: an alchemist's table with five places; lit, only its lines shine.
Canvas paintGemCircle(const Order& order)
{
    if (order.has("lit"))
    {
        return shiningGemLines(order);
    }
    Canvas canvas =
        parts::panel(order.width, order.height, order.scale,
                     {.filling = "stone", .corner = 12, .iron = 0, .rivets = false, .brightness = 0.55});
    const std::array places = gemPlaces(order);
    const Mask lines = gemLines(canvas, places, 2);
    // Black below the half-transparent gold darkens the lines, so they stand out from the stone.
    canvas.paint(colours::black, lines * 0.5);
    canvas.paint(Colour(0xB8893E), lines * 0.55);
    const Canvas box =
        parts::panel(104, 104, order.scale, {.filling = "dark", .corner = 8, .iron = 0, .rivets = false});
    // The boxes come after the lines and cover the ends that run to the places' middles.
    for (const Point place : places)
    {
        canvas.drawCentred(box, place);
    }
    return canvas;
}

/// glow: golden light, strongest in the middle.
Canvas paintGlow(const Order& order)
{
    return parts::glow(order.width, order.height, order.scale, Colour(0xFFD870), 0.9);
}

/// summary: two fields side by side for the two sides of a battle.
Canvas paintSummary(const Order& order)
{
    Canvas canvas = parts::panel(order.width, order.height, order.scale,
                                 {.filling = "wood", .corner = 6, .iron = 0, .rivets = false});
    // The 40 points are two margins of 14 and a gap of 12. At a width of 400 the fields are 180
    // wide and run from 14 to 194 and from 206 to 386.
    const double width = (order.width - 40) / 2;
    for (const double x : {14.0, order.width / 2 + 6})
    {
        canvas.draw(parts::panel(width, order.height - 28, order.scale,
                                 {.filling = "parchment", .corner = 8, .iron = 0, .rivets = false}),
                    x, 14);
    }
    return canvas;
}

/// roulette: a wooden ring under 20 tiles, five columns by seven rows, open in the middle. The
/// tiles begin one point inside the picture and are 80 points large.
Canvas paintRoulette(const Order& order)
{
    constexpr int columns = 5;
    constexpr int rows = 7;
    constexpr double tile = 80;
    // Rounded down to whole points: a width of 402 gives 322 / 4 = 80.5 and so a step of 80. The
    // last tile may then end a little before the edge.
    const double stepX = std::floor((order.width - tile) / (columns - 1));
    const double stepY = std::floor((order.height - tile) / (rows - 1));
    constexpr double outer = 9;
    // The ring's opening begins 72 points in, while the tiles reach to 81 and so cover the wood's
    // inner edge.
    constexpr double inner = 72;
    Canvas canvas = order.canvas();
    const Mask fromOutside = canvas.measure(shapes::cut(canvas.box().inset(outer), 14));
    // The sign is turned, so that points outside the opening count as positive.
    const Mask fromInside = -canvas.measure(shapes::cut(canvas.box().inset(inner), 10));
    // The smaller of both distances measures to the nearer border of the ring. Twenty points from
    // the picture's edge they are 11 and 52, so 11 counts. One bevel can thus follow both borders.
    const Mask ring = cv::min(fromOutside, fromInside);
    canvas.paint(colours::ink, canvas.deeper(ring, 0));
    parts::goldBevel(canvas, ring, 1, 4);
    canvas.paint(Material(canvas).wood(5, 4000) * 1.05, canvas.deeper(ring, 5));
    for (int row = 0; row < rows; ++row)
    {
        for (int column = 0; column < columns; ++column)
        {
            // Only the outermost cells get a tile: 35 cells less the 15 inside make 20.
            if (row == 0 || column == 0 || row == rows - 1 || column == columns - 1)
            {
                canvas.draw(
                    parts::panel(
                        tile, tile, order.scale,
                        {.filling = "dark", .corner = 7, .iron = 0, .rivets = false, .brightness = 1.3}),
                    1 + column * stepX, 1 + row * stepY);
            }
        }
    }
    return canvas;
}

/// coinheap: premium coins, one row more in each frame.
Canvas paintCoinHeap(const Order& order)
{
    Canvas canvas = order.canvas();
    // Frame 0 shows one coin. Each row holds one coin more than the row above, so frame 3 has four
    // rows and ten coins.
    const int rows = order.frame + 1;
    constexpr double stepX = 0.58; // In coins.
    constexpr double stepY = 0.5;
    // The longest row is size * (1 + 0.58 * frame) wide and must leave 26 points free. Frame 3 at
    // a width of 100 allows 41 by the first limit but 74 / 2.74 = 27 by the second, so 27 is used.
    const double size = std::min(50.0 - 3 * order.frame, (order.width - 26) / (1 + stepX * order.frame));
    const Point pitch{size * stepX, size * stepY};
    const Point centre = canvas.box().centre();
    for (int row = 0; row < rows; ++row)
    {
        // Rows are spread evenly about the middle: in frame 3 they lie at -1.5, -0.5, 0.5 and 1.5
        // steps. Taking off half a coin turns the middle into the upper edge.
        const double y = centre.y + (row - order.frame / 2.0) * pitch.y - size / 2;
        for (int coin = 0; coin <= row; ++coin)
        {
            const double x = centre.x + (coin - row / 2.0) * pitch.x - size / 2;
            // Rows are drawn from top to bottom, so each lies over the one above.
            canvas.drawWithShadow(parts::coin(size, order.scale), x, y);
        }
    }
    return canvas;
}

/// packrow [down]: a row of the purchase popup.
Canvas paintPackRow(const Order& order)
{
    Canvas canvas = parts::panel(order.width, order.height, order.scale,
                                 {.filling = "parchment", .corner = 10, .iron = 0, .rivets = false});
    if (order.has("down"))
    {
        canvas.draw(parts::frame(order.width, order.height, order.scale, 6, 10), 0, 0);
        // The glow is 1.6 times as high as the row and raised by 0.3 of its height, which centres
        // it and lets its faint upper and lower parts fall outside.
        canvas.drawLight(parts::glow(order.width, order.height * 1.6, order.scale, Colour(0xFFC040), 0.3), 0,
                         -order.height * 0.3);
    }
    return canvas;
}

const Recipe landscapeRecipe("landscape", paintLandscape);
const Recipe banner("banner", paintBanner);
const Recipe gemCircle("gemcircle", paintGemCircle);
const Recipe glow("glow", paintGlow);
const Recipe summary("summary", paintSummary);
const Recipe roulette("roulette", paintRoulette);
const Recipe coinHeap("coinheap", paintCoinHeap);
const Recipe packRow("packrow", paintPackRow);

} // namespace
} // namespace art
