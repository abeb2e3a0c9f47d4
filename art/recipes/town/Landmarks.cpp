// What stands outside the lots: town hall and wall, the walled town as the outer city shows it, and the
// places of the three challenges. Taps test the pixels of some, so nothing outside them may have any colour.

#include "art/paint/Figures.h"
#include "art/paint/Icon.h"
#include "art/paint/Material.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/recipes/land/Masonry.h"
#include "art/recipes/land/Props.h"
#include "art/recipes/town/TownWall.h"
#include "art/tool/Recipe.h"

namespace art
{
namespace
{

/// A long banner with a crown that hangs on a wall; `slope` follows the wall's line.
Canvas hangingBanner(double width, double height, double scale, double slope)
{
    // The extra 10 leave 5 above and below the cloth, room for the slant: a slope of 0.5 on a
    // width of 15 moves the edges by 3.75.
    Canvas banner(width, height + 10, scale);
    const auto outline = [&](double inset)
    {
        // Draws the banner's shape, drawn in by the inset on all sides, so that calls with growing
        // insets give nested layers.
        return banner.drawMask(
            [&](cairo_t* context)
            {
                const double middle = 5 + height / 2;
                // Shears the shape about its vertical middle line, so the sides stay upright while
                // top and bottom follow the wall. The first call has no current point, and cairo
                // then treats the line as a move.
                const auto at = [&](double x, double y)
                { cairo_line_to(context, x, middle - height / 2 + y + slope * (x - width / 2)); };
                at(inset, inset);
                at(width - inset, inset);
                // The sides end above the tip by 0.4 of the width: for a banner of 15 by 44 at 38,
                // with the tip at 44.
                at(width - inset, height - width * 0.4 - inset);
                at(width / 2, height - inset * 1.6);
                at(inset, height - width * 0.4 - inset);
                cairo_close_path(context);
                cairo_fill(context);
            });
    };
    // From the outside inwards, each layer covers the one before except for its border: 0.9 of
    // ink, then 1 of gold round the red cloth.
    banner.paint(colours::ink, outline(0));
    banner.paint(Colour(0xECBA54), outline(0.9));
    banner.paint(Material(banner).vertical({{0, Colour(0xCE3224)}, {1, Colour(0x7E1210)}}), outline(1.9));
    banner.drawCentred(icon("crown", width * 0.8, scale, {.tones = iconTones("gold"), .outline = 0.5}),
                       {width / 2, 5 + height * 0.42});
    return banner;
}

/// Stones that jut out of a wall and carry what stands on them, here a bowl of fire.
void drawConsole(Canvas& canvas, Point top)
{
    const auto drawStone = [&](const Box& box, Colour colour)
    {
        const Mask shape = canvas.measure(shapes::cut(box, 1.5));
        canvas.paint(colours::ink, canvas.deeper(shape, -0.6));
        canvas.paint(colour, canvas.deeper(shape, 0.2));
    };
    // The lower, smaller stone goes first, because the upper one overlaps it by half a unit and
    // its ink edge must lie on top.
    drawStone({top.x - 5, top.y + 5, 10, 6}, Colour(0x8E846C));
    drawStone({top.x - 9, top.y, 18, 5.5}, Colour(0xC4BA9C));
}

/// townhall: the great castle with its wings, banners and pennants. Its left foot stays behind the
/// fountain of the square.
Canvas paintTownHall(const Order& order)
{
    // Everything below is painted from back to front: towers, wing, pennants, keep, then what
    // hangs on the keep. Moving a call changes what hides what.
    Canvas canvas = order.canvas();
    const double scale = order.scale;
    // Torches burn on the two towers behind the wings.
    masonry::drawWatchtower(canvas, {299, 168}, {.height = 108, .reach = 17, .seed = 8});
    masonry::drawWatchtower(canvas, {34, 176}, {.height = 99, .reach = 17, .seed = 5});
    const Canvas wing = figures::building("militarysites/empire/outpost", 84, 120, scale);
    canvas.draw(wing, 34, 204 - wing.height());
    const Canvas keep = figures::withoutGaps(
        figures::building("militarysites/empire/castle", 222, 252, scale), Colour(0x5A4632));
    const double left = 78;
    // The keep stands on the line at 250, whatever height its picture turns out to have.
    const double top = 250 - keep.height();
    const Canvas flag = masonry::pennant(34, scale, iconTones("red"));
    // One pennant picture serves twice, at 24% and 76% of the keep's width. Both are drawn before
    // the keep, which hides whatever part of them it covers.
    canvas.draw(flag, left + keep.width() * 0.24, 0);
    canvas.draw(flag, left + keep.width() * 0.76, 1);
    canvas.draw(keep, left, top);
    canvas.draw(hangingBanner(15, 44, scale, 0.5), 145, 141);
    // Comes after the banner below it, whose top edge the stones cover; both are centred at about
    // 152.
    drawConsole(canvas, {152, 134}); // For the third torch.
    // The negative slope suits a wall that runs the other way. This place is a share of the keep's
    // size and so follows it, unlike the fixed place of the first banner.
    canvas.draw(hangingBanner(15, 52, scale, -0.5), left + keep.width() * 0.655, top + keep.height() * 0.46);
    return figures::withCleanEdge(canvas);
}

/// townwall: the back part stands behind the town, the front part and the gate before it.
Canvas paintTownWall(const Order& order)
{
    using namespace townwall;
    // Corners and tower positions are given in map coordinates. Subtracting this point turns them
    // into places in the picture, so x = 330 on the map is 273 here.
    static constexpr Point place{57, 260}; // Of this picture on the map.
    Canvas canvas = order.canvas();
    const auto local = [&](Point onMap) { return Point{onMap.x - place.x, onMap.y - place.y}; };
    // The point on a wall's foot line at a given x of the map, already converted for the picture.
    // The two corners must differ in x, or this divides by zero.
    const auto between = [&](Point from, Point to, double x) {
        return local({x, from.y + (to.y - from.y) * (x - from.x) / (to.x - from.x)});
    };
    constexpr double gate = 330;

    // The far wall and its towers come first, so that the near walls can cover them where they
    // overlap.
    masonry::drawWall(canvas, {.from = local(leftCorner),
                               .to = local(backCorner),
                               .height = height,
                               .seed = 3,
                               .light = masonry::shady,
                               .isFarSide = true});
    masonry::drawWatchtower(canvas, between(leftCorner, backCorner, 355),
                            {.height = 90, .seed = 21, .hasRoof = true});
    masonry::drawWatchtower(canvas, local(backCorner), {.height = 67, .seed = 22});
    // The wall wants its gate as a distance from its own start, hence the left corner is
    // subtracted from the map position.
    masonry::drawWall(canvas, {.from = local(leftCorner),
                               .to = local(frontCorner),
                               .height = height,
                               .seed = 1,
                               .gateAt = gate - leftCorner.x});
    masonry::drawWall(canvas, {.from = local(frontCorner),
                               .to = local(rightCorner),
                               .height = height,
                               .seed = 2,
                               .light = masonry::shady});
    // One banner on each side of the gate, 31 from its middle. Half the banner's width of 11 is
    // taken off to centre it, and its picture, 40 high with the margins, ends 3 above the wall's
    // foot.
    for (const double x : {gate - 31, gate + 31})
    {
        const Point foot = between(leftCorner, frontCorner, x);
        canvas.draw(hangingBanner(11, 30, order.scale, 0.57), foot.x - 5.5, foot.y - 43);
    }
    // The near towers follow once both near walls stand, as they cover the joints at the corners.
    // The front corner is the nearest point and therefore comes last.
    masonry::drawWatchtower(canvas, local(leftCorner), {.height = 66, .seed = 23, .hasRoof = true});
    // Flags fly on both sides of the gate.
    masonry::drawWatchtower(canvas, between(leftCorner, frontCorner, 271), {.height = 67, .seed = 24});
    // This tower and the one before stand 59 to either side of the gate at 330, so all three must
    // move together.
    masonry::drawWatchtower(canvas, between(leftCorner, frontCorner, 389), {.height = 75, .seed = 25});
    masonry::drawWatchtower(canvas, between(leftCorner, frontCorner, 555),
                            {.height = 62, .seed = 26}); // The guard who walks behind it passes above.
    masonry::drawWatchtower(canvas, local(rightCorner), {.height = 66, .seed = 27, .hasRoof = true});
    masonry::drawWatchtower(canvas, between(frontCorner, rightCorner, 1026), {.height = 66, .seed = 28});
    masonry::drawWatchtower(canvas, local(frontCorner), {.height = 66, .reach = 23, .seed = 29});
    return figures::withCleanEdge(canvas);
}

/// walledtown: the whole town, small, as the outer city shows it. Braziers burn on three of its towers.
Canvas paintWalledTown(const Order& order)
{
    struct House
    {
        const char* name;
        double width;
        Point foot;
    };
    Canvas canvas = order.canvas();
    // Corners of the wall's foot line, here directly in picture coordinates. Walls, ground and
    // corner towers share them, but the houses and the roofed tower in the right front wall have
    // places of their own.
    const Point left{14, 113};
    const Point back{136, 55};
    const Point right{280, 125};
    const Point front{157, 182};
    constexpr double height = 21;
    canvas.paint(terrain::tinted(terrain::surface(canvas, "path", 3), Colour(1.1F, 1.02F, 0.9F)),
                 canvas.deeper(shapes::convex({left, back, right, front}), 0));
    const auto putTower = [&](Point foot, int seed, bool hasRoof = false)
    { masonry::drawWatchtower(canvas, foot, {.height = 34, .reach = 10, .seed = seed, .hasRoof = hasRoof}); };
    masonry::drawWall(
        canvas,
        {.from = left, .to = back, .height = height, .seed = 3, .light = masonry::shady, .isFarSide = true});
    masonry::drawWall(canvas, {.from = back, .to = right, .height = height, .seed = 4, .isFarSide = true});
    putTower(back, 5, true);
    // The order of the list is the order of painting. The castle comes first although two houses
    // have their feet higher up, so these cover its sides; the others follow from back to front.
    for (const House& house : {House{"militarysites/empire/castle", 106, {150, 134}},
                               House{"warehouses/empire/headquarters", 48, {82, 122}},
                               House{"productionsites/empire/inn", 46, {220, 132}},
                               House{"productionsites/empire/brewery", 42, {98, 143}},
                               House{"productionsites/empire/foresters_house", 38, {202, 150}},
                               House{"warehouses/empire/warehouse", 42, {150, 162}}})
    {
        // The width also sets the room for the height: 106 for the castle allows 137.8.
        const Canvas picture = figures::building(house.name, house.width, house.width * 1.3, order.scale);
        canvas.drawStanding(picture, house.foot);
    }
    // The near walls come after the houses and hide the feet of those that stand close behind
    // them.
    masonry::drawWall(canvas, {.from = left, .to = front, .height = height, .seed = 1, .gateAt = 72});
    masonry::drawWall(canvas,
                      {.from = front, .to = right, .height = height, .seed = 2, .light = masonry::shady});
    // The middle of the right front wall: halfway between x = 157 and 280 its foot line lies at
    // about 154. Change this point along with those corners.
    putTower({218, 154}, 6, true);
    putTower(left, 7);
    putTower(right, 8);
    putTower(front, 9);
    return figures::withCleanEdge(canvas);
}

/// hightower: the many storeys of the challenge tower.
Canvas paintHighTower(const Order& order)
{
    Canvas canvas = order.canvas();
    // Storeys are described from the top down, since each points to the one above it. Those above
    // the lowest are local objects held by pointer, so they have to live until the tower is drawn.
    // The reach shrinks from 48 to 34 to 21.
    const masonry::Watchtower top{.height = 32, .reach = 21, .seed = 43, .hasRoof = true};
    const masonry::Watchtower middle{.height = 38, .reach = 34, .seed = 42, .upper = &top};
    masonry::drawWatchtower(canvas, {order.width / 2, 172},
                            {.height = 54, .reach = 48, .seed = 41, .hasGate = true, .upper = &middle});
    return figures::withCleanEdge(canvas);
}

/// tribecamp: huts of logs and spears round a fire.
Canvas paintTribeCamp(const Order& order)
{
    struct Hut
    {
        const char* name;
        double width;
        Point foot;
    };
    Canvas canvas = order.canvas();
    // Bumps are added to the distance from the ellipse's edge, which makes the outline of the
    // trodden earth uneven. The smooth step then fades the dirt in over the first 9 units inwards,
    // up to an opacity of 0.9.
    const Mask ground = canvas.measure(shapes::ellipse({order.width / 2, order.height * 0.66},
                                                       order.width * 0.48, order.height * 0.3)) +
                        Material(canvas).bumps(10, 3) * 3;
    canvas.paint(terrain::surface(canvas, "dirt", 4), smoothStep(0, 9, ground) * 0.9);
    // A flag flies from the watchtower.
    for (const Hut& hut : {Hut{"trainingsites/amazons/warriors_gathering", 104, {132, 102}},
                           Hut{"militarysites/amazons/tower", 66, {53, 112}},
                           Hut{"militarysites/amazons/warriors_dwelling", 82, {142, 164}}})
    {
        const Canvas picture = figures::building(hut.name, hut.width, 110, order.scale);
        // The shadow is cast before its own hut is drawn, so it falls on the ground and on huts
        // further back, but not on the hut itself. This relies on the list running from back to
        // front, with feet at 102, 112 and 164.
        terrain::castShadow(canvas, picture, hut.foot, 0.3);
        canvas.drawStanding(picture, hut.foot);
    }
    canvas.drawStanding(props::timber(order.scale), {34, 144});
    // Trimmed before it is enlarged, so that the size of 40 applies to the fire and not to empty
    // space around it.
    canvas.drawStanding(figures::enlarged(sources::wesnoth("scenery/fire3").trimmed(), 40, order.scale),
                        {82, 150});
    return canvas;
}

// The paint functions above are reached through these objects, each of which passes on a recipe
// name and its function when it is constructed.
const Recipe townHall("townhall", paintTownHall);
const Recipe townWall("townwall", paintTownWall);
const Recipe walledTown("walledtown", paintWalledTown);
const Recipe highTower("hightower", paintHighTower);
const Recipe tribeCamp("tribecamp", paintTribeCamp);

} // namespace
} // namespace art
