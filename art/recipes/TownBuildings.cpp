// The buildings of town and outer city. Taps test their pixels, so nothing outside a building may
// have any colour, and closed courts are filled.

#include "art/paint/Figures.h"
#include "art/paint/Icon.h"
#include "art/paint/Material.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/recipes/Masonry.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace art
{
namespace
{

/// The ground of every lot: a diamond of 110 by 60 points round this place in the picture.
constexpr Point lotCentre{68, 94};
// The front corner of the diamond: 94 plus half its height of 60.
constexpr double lotBottom = 124;

/// Only whole pixels count for taps; a faint one would catch them beside the building.
Canvas withClearOutline(Canvas picture)
{
    for (cv::Vec4f& pixel : picture.pixels)
    {
        // As an alpha of 255 steps, 40 is cleared and 41 stays. Colour is cleared together with
        // alpha, so nothing remains for a tap to find.
        if (pixel[3] < 0.16F)
        {
            pixel = cv::Vec4f::all(0);
        }
    }
    return picture;
}

/// lot BUILDING width=… [court=RRGGBB]: a building on its lot.
Canvas paintLot(const Order& order)
{
    const double width = order.number("width", 118);
    // Read as hexadecimal without a prefix. Text that does not start with a hexadecimal number
    // makes std::stoul throw.
    const Colour court(static_cast<unsigned>(std::stoul(order.option("court", "6E5A40"), nullptr, 16)));
    const Canvas house =
        figures::withoutGaps(figures::building(order.word(0), width, lotBottom - 2, order.scale), court);
    Canvas canvas = order.canvas();
    // The house is centred on the lot and its lower edge rests on the front corner, however high
    // the picture turns out.
    canvas.draw(house, lotCentre.x - house.width() / 2, lotBottom - house.height());
    return withClearOutline(canvas);
}

/// emptylot: four pegs with a rope round cleared earth.
Canvas paintEmptyLot(const Order& order)
{
    Canvas canvas = order.canvas();
    // In order round the lot, so that neighbours in the list share a rope. They form a diamond of
    // 92 by 48 about the lot's centre, a little inside its border.
    const std::array<Point, 4> pegs{Point{22, 94}, Point{68, 70}, Point{114, 94}, Point{68, 118}};
    // The bumps shift the distance to the edge by a varying amount, so the earth ends in a ragged
    // line instead of a straight one.
    const Mask earth = canvas.measure(shapes::convex({pegs[0], pegs[1], pegs[2], pegs[3]})) +
                       Material(canvas).bumps(9, 3) * 1.5;
    canvas.paint(terrain::tinted(terrain::surface(canvas, "dirt", 6), Colour(1.18F, 1.08F, 0.9F)),
                 canvas.deeper(earth, 0));
    for (std::size_t i = 0; i < pegs.size(); ++i)
    {
        const Point from = pegs[i];
        // The remainder leads the last peg back to the first and closes the ring.
        const Point to = pegs[(i + 1) % pegs.size()];
        const auto rope = [&](double thickness)
        {
            return canvas.drawMask(
                [&](cairo_t* context)
                {
                    cairo_move_to(context, from.x, from.y - 8);
                    // The ends hang 8 points above the feet of the pegs and the control points 4,
                    // so the middle of the rope is 5 above the line between the feet: it sags by
                    // 3.
                    cairo_curve_to(context, from.x, from.y - 4, to.x, to.y - 4, to.x, to.y - 8);
                    cairo_set_line_width(context, thickness);
                    cairo_stroke(context);
                });
        };
        canvas.paint(colours::ink, rope(2.4));
        canvas.paint(Colour(0xE2C88C), rope(1.3));
    }
    // A loop of its own after the ropes, so that the pegs cover the rope ends of both sides.
    for (const Point peg : pegs)
    {
        canvas.paint(colours::ink, shapes::rounded({peg.x - 2.4, peg.y - 13, 4.8, 15}, 1));
        canvas.paint(Colour(0xB07840), shapes::rounded({peg.x - 1.5, peg.y - 12, 3, 13}, 0.8));
    }
    return withClearOutline(canvas);
}

/// A long banner with a crown that hangs on a wall; `slope` follows the wall's line.
Canvas hangingBanner(double width, double height, double scale, double slope)
{
    // Five spare points above and below take up the slant. A width of 17 with a slope of 0.5 moves
    // the sides by 4.25; a shift beyond 5 would be cut off.
    Canvas banner(width, height + 10, scale);
    const auto outline = [&](double inset)
    {
        return banner.drawMask(
            [&](cairo_t* context)
            {
                const double middle = 5 + height / 2;
                // Lowers or lifts a point by its distance from the middle line, so the banner is
                // sheared and its sides stay upright. On an empty path cairo_line_to() only sets
                // the starting point, so no move is needed.
                const auto at = [&](double x, double y)
                { cairo_line_to(context, x, middle - height / 2 + y + slope * (x - width / 2)); };
                at(inset, inset);
                at(width - inset, inset);
                // The sides stop short and the middle runs on to the full height: for 17 by 58 the
                // sides end at 51.2 and the point at 58.
                at(width - inset, height - width * 0.4 - inset);
                at(width / 2, height - inset * 1.6);
                at(inset, height - width * 0.4 - inset);
                cairo_close_path(context);
                cairo_fill(context);
            });
    };
    // Three nested shapes leave a dark rim and a gold border inside it, each about one point wide.
    banner.paint(colours::ink, outline(0));
    banner.paint(Colour(0xECBA54), outline(0.9));
    banner.paint(Material(banner).vertical({{0, Colour(0xCE3224)}, {1, Colour(0x7E1210)}}), outline(1.9));
    banner.drawCentred(icon("crown", width * 0.8, scale, {.tones = iconTones("gold"), .outline = 0.5}),
                       {width / 2, 5 + height * 0.42});
    return banner;
}

/// townhall: the great castle with its wings, banners and pennants.
Canvas paintTownHall(const Order& order)
{
    // Painted from back to front: towers, wings, pennants, keep, and last the banners on its
    // walls.
    Canvas canvas = order.canvas();
    const double scale = order.scale;
    // Torches burn on the two towers behind the wings.
    const Canvas leftTower = masonry::tower(true, 122, scale);
    const Canvas rightTower = masonry::tower(false, 138, scale);
    canvas.draw(leftTower, 34 - leftTower.width() / 2, 70);
    canvas.draw(rightTower, 292 - rightTower.width() / 2, 52);
    canvas.draw(figures::building("militarysites/empire/outpost", 118, 200, scale), 0, 92);
    canvas.draw(figures::building("militarysites/empire/sentry", 104, 200, scale), 214, 112);
    const Canvas keep = figures::withoutGaps(
        figures::building("militarysites/empire/castle", 248, 252, scale), Colour(0x5A4632));
    // The keep is centred and stands on the line at 268, so a change in the height of its picture
    // moves its top and not its foot.
    const double left = (order.width - keep.width()) / 2;
    const double top = 268 - keep.height();
    const Canvas flag = masonry::pennant(46, scale, iconTones("red"));
    canvas.draw(flag, 74, 0);
    canvas.draw(flag, 202, 2);
    canvas.draw(keep, left, top);
    // Opposite slopes, because the two banners hang on walls that run away to different sides.
    // Their places are fractions of the keep's size and follow it when it changes.
    canvas.draw(hangingBanner(17, 58, scale, 0.5), left + keep.width() * 0.275, top + keep.height() * 0.45);
    canvas.draw(hangingBanner(17, 58, scale, -0.5), left + keep.width() * 0.655, top + keep.height() * 0.46);
    return withClearOutline(canvas);
}

/// The corners of the town wall on the map; its picture begins at `wallPlace`.
constexpr Point wallPlace{57, 260};
// These corners are places on the map. They pass through local() before anything is drawn: the
// left corner becomes 33, 320 in the picture.
constexpr Point leftCorner{90, 580};
constexpr Point backCorner{606, 322};
constexpr Point frontCorner{757, 914};
constexpr Point rightCorner{1196, 699};

/// townwall: the back part stands behind the town, the front part and the gate before it.
Canvas paintTownWall(const Order& order)
{
    const double scale = order.scale;
    Canvas canvas = order.canvas();
    const auto local = [](Point place) { return Point{place.x - wallPlace.x, place.y - wallPlace.y}; };
    // The point of the front wall at a given x on the map, on whichever side of the front corner
    // it lies. For 470 the line to the left corner gives 914 - 287 * 334 / 667, about 770.
    const auto onFront = [&](double x)
    {
        const bool isLeft = x < frontCorner.x;
        const Point end = isLeft ? leftCorner : rightCorner;
        return Point{x,
                     frontCorner.y + (x - frontCorner.x) * (end.y - frontCorner.y) / (end.x - frontCorner.x)};
    };
    // Takes a foot on the map and puts it 8 points above the lower edge of the tower's picture.
    // The back corner lies at a local height of 62, so a tower there has room for 70 points before
    // its top is cut.
    const auto putTower = [&](const Canvas& tower, Point foot)
    {
        const Point place = local(foot);
        canvas.draw(tower, place.x - tower.width() / 2, place.y - tower.height() + 8);
    };
    const Canvas largeLeft = masonry::tower(true, 96, scale);
    const Canvas largeRight = masonry::tower(false, 96, scale);
    const Canvas smallLeft = masonry::tower(true, 82, scale);
    const Canvas smallRight = masonry::tower(false, 82, scale);

    // The far wall comes first, so that the nearer walls and towers may cover it.
    masonry::drawWall(canvas, {.from = local(leftCorner),
                               .to = local(backCorner),
                               .height = 36,
                               .seed = 3,
                               .light = 0.86,
                               .isFarSide = true});
    // The picture ends above this corner, so its tower is lower.
    putTower(masonry::tower(false, 68, scale), backCorner);
    // The gate's place counts in x from the start of the wall: map place 287 becomes 197.
    masonry::drawWall(canvas, {.from = local(leftCorner),
                               .to = local(frontCorner),
                               .height = 36,
                               .seed = 1,
                               .light = 1.08,
                               .gateAt = 287 - leftCorner.x});
    masonry::drawWall(
        canvas,
        {.from = local(frontCorner), .to = local(rightCorner), .height = 36, .seed = 2, .light = 0.82});
    // Towers follow the walls and hide their joints. The front corner is the nearest point of the
    // town, so its tower comes last.
    putTower(largeLeft, {leftCorner.x + 6, leftCorner.y + 2});
    // The first two stand 35 points to either side of the gate at 287.
    for (const double x : {252.0, 322.0, 470.0, 612.0})
    {
        putTower(smallLeft, onFront(x));
    }
    for (const double x : {1050.0, 905.0})
    {
        putTower(smallRight, onFront(x));
    }
    putTower(largeRight, rightCorner);
    putTower(largeRight, frontCorner);
    return withClearOutline(canvas);
}

/// walledtown: the whole town, small, as the outer city shows it.
Canvas paintWalledTown(const Order& order)
{
    struct House
    {
        const char* name;
        double width;
        // The middle of the picture's lower edge.
        Point foot;
    };
    const double scale = order.scale;
    Canvas canvas = order.canvas();
    // The corners of a diamond 264 points wide and 132 high, on which walls, court and towers are
    // built.
    const Point left{16, 112};
    const Point back{148, 46};
    const Point right{280, 112};
    const Point front{148, 178};
    const Mask court = canvas.measure(shapes::convex({left, back, right, front}));
    canvas.paint(terrain::tinted(terrain::surface(canvas, "path", 3), Colour(1.1F, 1.02F, 0.9F)),
                 canvas.deeper(court, 0));
    // The two far walls and the back tower come before the houses, the two near walls after them,
    // so the houses stand inside the ring.
    masonry::drawWall(canvas,
                      {.from = left, .to = back, .height = 18, .seed = 3, .light = 0.9, .isFarSide = true});
    masonry::drawWall(canvas,
                      {.from = back, .to = right, .height = 18, .seed = 4, .light = 1.05, .isFarSide = true});
    const Canvas tower = masonry::tower(false, 52, scale);
    const auto putTower = [&](Point foot)
    { canvas.draw(tower, foot.x - tower.width() / 2, foot.y - tower.height() + 5); };
    putTower(back);
    // The order is the order of painting. The castle comes first as a backdrop, and the smaller
    // houses may cover its lower part.
    for (const House& house : {House{"militarysites/empire/castle", 104, {150, 128}},
                               House{"warehouses/empire/headquarters", 52, {84, 118}},
                               House{"productionsites/empire/inn", 48, {220, 124}},
                               House{"productionsites/empire/brewery", 46, {96, 144}},
                               House{"productionsites/empire/foresters_house", 40, {200, 146}},
                               House{"warehouses/empire/warehouse", 46, {148, 160}}})
    {
        const Canvas picture = figures::building(house.name, house.width, house.width * 1.3, scale);
        canvas.draw(picture, house.foot.x - picture.width() / 2, house.foot.y - picture.height());
    }
    masonry::drawWall(canvas, {.from = left, .to = front, .height = 18, .seed = 1, .light = 1.08});
    masonry::drawWall(canvas, {.from = front, .to = right, .height = 18, .seed = 2, .light = 0.84});
    // The two places between the corners are the middles of the near walls: halfway from 16, 112
    // to 148, 178 is 82, 145. If a corner moves, they must move too.
    for (const Point foot : {left, right, Point{82, 145}, Point{214, 145}, front})
    {
        putTower(foot);
    }
    return withClearOutline(canvas);
}

/// hightower: the many storeys of the challenge tower.
Canvas paintHighTower(const Order& order)
{
    Canvas canvas = order.canvas();
    const double middle = order.width / 2;
    // Comes first, so that the storeys cover whatever reaches down behind them.
    canvas.draw(masonry::pennant(40, order.scale, iconTones("red")), middle + 2, 0);
    const Canvas upper = masonry::tower(false, 104, order.scale);
    const Canvas lower = masonry::tower(false, 146, order.scale);
    canvas.draw(figures::building("militarysites/empire/sentry", 84, 100, order.scale), 4, 112);
    canvas.draw(upper, middle - upper.width() / 2 + 1, 16);
    // Painted after the upper storeys, so that its top hides their foot where they overlap. It
    // stands 2 points above the lower edge, and a taller order pulls the two apart.
    canvas.draw(lower, middle - lower.width() / 2, order.height - lower.height() - 2);
    return canvas;
}

/// greatfurnace: a round stone furnace; fire burns in its mouth, and the program lets it burst
/// from the top.
Canvas paintGreatFurnace(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point top{98, 16};
    const double bottom = order.height - 14;
    // Half the width of the furnace at a height, from 25 at the top to 64 at the bottom. The power
    // above 1 makes it flare towards the foot: halfway down it is about 41 rather than 44.5. The
    // clamp keeps std::pow() from a negative base above the top.
    const auto halfWidth = [&](double y)
    { return 25 + 39 * std::pow(std::clamp((y - top.y) / (bottom - top.y), 0.0, 1.0), 1.25); };
    const Mask ground =
        canvas.measure(shapes::ellipse({top.x + 4, bottom - 3}, 84, 22)) + Material(canvas).bumps(9, 3) * 2;
    canvas.paint(terrain::tinted(terrain::surface(canvas, "darkdirt", 4), Colour(1.1F, 1, 0.9F)),
                 smoothStep(0, 7, ground) * 0.95);

    // Round: the sides turn away from the light, the foot bulges to the viewer.
    const Mask body = canvas.measure(
        [&](double x, double y)
        {
            // From -1 at the left side to 1 at the right; the same measure serves the shape here
            // and the light below.
            const double across = (x - top.x) / halfWidth(y);
            // The lower edge is an arc, 4 points below `bottom` in the middle and 8 above it at
            // the sides. The inner maximum avoids the root of a negative number beside the
            // furnace.
            const double foot = bottom + 12 * std::sqrt(std::max(0.0, 1 - across * across)) - 8;
            // The smallest of the distances to side, top and foot: positive inside, 0 on the edge,
            // negative outside. That is why the ink, at -1, reaches a point further than the
            // stone.
            return std::min({halfWidth(y) - std::abs(x - top.x), y - top.y, foot - y});
        });
    const Mask light = canvas.measure(
        [&](double x, double y)
        {
            const double across = std::clamp((x - top.x) / halfWidth(y), -1.0, 1.0);
            // Of each 34 points downwards the first 5 get half the light, which draws dark rings
            // round the body.
            const double ring = std::fmod(y - top.y, 34) < 5 ? 0.5 : 1;
            // Brightest left of the middle, at -0.35, where it reaches 1.12; it falls to about
            // 0.95 at the left side and much further towards the right.
            return (1.22 * std::sqrt(std::max(0.0, 1 - std::pow(across + 0.35, 2) * 0.62)) - 0.1) * ring;
        });
    canvas.paint(colours::ink, canvas.deeper(body, -1));
    // Light above 1 could push the stones beyond full colour, so the result is capped at 1.
    canvas.paint(
        Texture(cv::min(
            shaded(masonry::stones(canvas.pixels.size(), order.scale, 7, Colour(0x9A8468), 5, 11), light),
            1)),
        canvas.deeper(body, 0));
    // An ellipse a point wider than the flat top of the body hides its straight edge and makes it
    // look round. The glow starts 2.4 points further in, which leaves a lip of stone.
    const Mask rim = canvas.measure(shapes::ellipse(top, 26, 8));
    canvas.paint(Colour(0xB49C7C), canvas.deeper(rim, 0));
    canvas.paint(Material(canvas).radial(
                     top, 20, {{0, Colour(0xFFD060)}, {0.6F, Colour(0xC24A14)}, {1, Colour(0x2A120A)}}),
                 canvas.deeper(rim, 2.4));

    const auto arch = [&](double radius)
    {
        return canvas.drawMask(
            [&](cairo_t* context)
            {
                // From half a turn up to a full one: cairo_arc() raises an end angle that is
                // smaller than the start. As y grows downwards, this is the upper half of the
                // circle; the lines below add the straight legs.
                cairo_arc(context, top.x, bottom - 24, radius, 3.1416, 0);
                cairo_line_to(context, top.x + radius, bottom + 2);
                cairo_line_to(context, top.x - radius, bottom + 2);
                cairo_close_path(context);
                cairo_fill(context);
            });
    };
    // Both arches share a centre and a base, so the larger one shows as a frame 6 points wide
    // round the fire.
    canvas.paint(Colour(0x54463A), arch(22));
    canvas.paint(Material(canvas).radial({top.x, bottom - 4}, 30,
                                         {{0, Colour(0xFFF2A8)},
                                          {0.35F, Colour(0xFFA830)},
                                          {0.75F, Colour(0xB8380E)},
                                          {1, Colour(0x3A1208)}}),
                 arch(16));
    canvas.drawWithShadow(icon("coal-pile", 36, order.scale, {.tones = iconTones("black"), .outline = 1}), 4,
                          bottom - 26);
    canvas.drawWithShadow(icon("metal-bar", 30, order.scale, {.tones = iconTones("steel"), .outline = 1.2}),
                          154, bottom - 22);
    return canvas;
}

/// site BUILDING [flag]: a large building of the outer city on its trodden ground.
Canvas paintSite(const Order& order)
{
    Canvas canvas = order.canvas();
    // The option "size" is the share of the order's width that the house may take.
    const Canvas house = figures::building(order.word(0), order.width * order.number("size", 0.9),
                                           order.height * 0.94, order.scale);
    canvas.draw(house, (order.width - house.width()) / 2, order.height - house.height() - 4);
    return canvas;
}

/// tribecamp: tents and totems round a fire.
Canvas paintTribeCamp(const Order& order)
{
    struct Thing
    {
        const char* name;
        double height;
        Point foot;
    };
    Canvas canvas = order.canvas();
    const Mask ground = canvas.measure(shapes::ellipse({order.width / 2, order.height * 0.66},
                                                       order.width * 0.47, order.height * 0.27)) +
                        Material(canvas).bumps(10, 3) * 2;
    canvas.paint(terrain::surface(canvas, "dirt", 4), smoothStep(0, 8, ground) * 0.95);
    // Painted in this order, not by how far down each one stands; the fire comes last and lies
    // over the tents it touches.
    for (const Thing& thing :
         {Thing{"terrain/village/orc3", 72, {52, 92}}, Thing{"terrain/village/camp2", 66, {136, 96}},
          Thing{"scenery/monolith2", 50, {95, 90}}, Thing{"terrain/village/orc2", 78, {98, 158}},
          Thing{"terrain/village/camp3", 58, {40, 146}}, Thing{"scenery/tent-fancy-red", 60, {156, 150}},
          Thing{"scenery/fire3", 30, {100, 118}}})
    {
        Canvas picture = sources::wesnoth(thing.name).trimmed().mirrored();
        // Counts one pixel of the source as one point before the picture is fitted. The width of
        // 400 is far more than these pictures should need, so the height decides.
        picture.scale = 1;
        picture = picture.fitted(400, thing.height);
        // The shadow must come before the picture, or it would fall on the thing that casts it.
        terrain::castShadow(canvas, picture, thing.foot, 0.3);
        canvas.draw(picture, thing.foot.x - picture.width() / 2, thing.foot.y - picture.height());
    }
    return canvas;
}

/// signpost: a wooden post with a question mark.
Canvas paintSignpost(const Order& order)
{
    Canvas canvas = order.canvas();
    const Material material(canvas);
    // Brightened beyond what a colour may hold, hence the cap at 1 where the boards are painted.
    const Texture wood = material.wood(5, 4000) * 1.7;
    // Both boards cut their wood from one texture and keep a dark rim of 1.2 points.
    const auto board = [&](const Shape& shape)
    {
        const Mask distances = canvas.measure(shape);
        canvas.paint(colours::ink, canvas.deeper(distances, 0));
        canvas.paint(Texture(cv::min(wood, 1)), canvas.deeper(distances, 1.2));
    };
    board(shapes::rounded({order.width / 2 - 4, 16, 8, order.height - 17}, 1.5));
    // Painted over the post, which starts behind it at 16. It reaches from 6 to 44, so the sign at
    // 25 sits in its middle.
    board(shapes::rounded({4, 6, order.width - 8, 38}, 3));
    canvas.drawCentred(icon("help", 32, order.scale, {.tones = iconTones("gold"), .outline = 1.4}),
                       {order.width / 2, 25});
    return canvas;
}

// Nothing else here refers to these objects: they tie the word that opens an order to its painter
// through their constructors alone.
const Recipe lot("lot", paintLot);
const Recipe emptyLot("emptylot", paintEmptyLot);
const Recipe townHall("townhall", paintTownHall);
const Recipe townWall("townwall", paintTownWall);
const Recipe walledTown("walledtown", paintWalledTown);
const Recipe highTower("hightower", paintHighTower);
const Recipe greatFurnace("greatfurnace", paintGreatFurnace);
const Recipe site("site", paintSite);
const Recipe tribeCamp("tribecamp", paintTribeCamp);
const Recipe signpost("signpost", paintSignpost);

} // namespace
} // namespace art
