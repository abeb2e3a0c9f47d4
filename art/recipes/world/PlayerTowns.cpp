// The towns of players on the world map, from a hamlet behind stakes to a metropolis.

#include "art/paint/Parts.h"
#include "art/recipes/land/RingWall.h"
#include "art/recipes/world/CellGround.h"
#include "art/recipes/world/MapCell.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// A wall on a diamond twice as wide as high, and the houses that stand in front of everything
/// that it surrounds.
struct Ring
{
    double radius;
    double wallHeight;
    double towerHeight;
    std::vector<MapCell::Thing> houses;
};

// One walled town as plain data for paintWalledTown. The order of the rings matters: the first
// sets the size of the ground, and drawRing works inwards from it. Towns without outskirts may
// leave them out.
struct Town
{
    Point middle;
    /// From the outermost to the innermost.
    std::vector<Ring> rings;
    /// Outside all walls.
    std::vector<MapCell::Thing> outskirts = {};
};

// Holds sizes 3 to 6 at indices 0 to 3. Any other size makes at throw, negative indices too, since
// the cast turns them into huge ones.
const Town& walledTown(int size)
{
    static const std::array<Town, 4> towns{{
        {{67, 54},
         {{40,
           5,
           15,
           {{"house:militarysites/empire/sentry", 27, {68, 49}},
            {"house:productionsites/empire/foresters_house", 21, {46, 56}},
            {"house:productionsites/empire/hunters_house", 20, {90, 55}},
            {"house:productionsites/empire/brewery", 22, {66, 67}}}}},
         {{"terrain/village/human2", 17, {18, 78}}, {"terrain/village/human", 16, {112, 80}}}},
        {{67, 54},
         {{50,
           6,
           18,
           {{"house:militarysites/empire/outpost", 38, {68, 50}},
            {"house:productionsites/empire/foresters_house", 22, {36, 57}},
            {"house:warehouses/empire/warehouse", 23, {98, 56}},
            {"house:productionsites/empire/tavern", 22, {50, 67}},
            {"house:productionsites/empire/inn", 23, {84, 66}},
            {"house:productionsites/empire/brewery", 22, {67, 74}}}}},
         {{"terrain/village/human", 16, {16, 82}}, {"terrain/village/human3", 16, {118, 83}}}},
        {{66, 54},
         {{60,
           5,
           17,
           {{"house:productionsites/empire/foresters_house", 21, {22, 57}},
            {"house:productionsites/empire/inn", 21, {110, 57}},
            {"house:productionsites/empire/tavern", 19, {34, 65}},
            {"house:warehouses/empire/warehouse", 19, {98, 65}}}},
          {39,
           8,
           22,
           {{"house:militarysites/empire/castle", 45, {66, 59}},
            {"house:productionsites/empire/brewery", 19, {46, 60}},
            {"house:productionsites/empire/hunters_house", 19, {88, 60}}}}}},
        {{65, 55},
         {{62,
           8,
           24,
           {{"house:warehouses/empire/headquarters", 41, {98, 63}},
            {"house:productionsites/empire/inn", 23, {22, 58}},
            {"house:militarysites/empire/tower", 36, {32, 60}},
            {"house:militarysites/empire/castle", 60, {63, 62}},
            {"house:warehouses/empire/warehouse", 22, {110, 64}},
            {"house:trainingsites/empire/colosseum", 25, {88, 74}},
            {"house:productionsites/empire/tavern", 22, {38, 70}},
            {"house:productionsites/empire/foresters_house", 22, {52, 77}},
            {"house:productionsites/empire/brewery", 21, {70, 80}},
            {"pennant:red", 14, {55, 16}},
            {"pennant:red", 14, {82, 16}}}}}},
    }};
    return towns.at(static_cast<std::size_t>(size - 3));
}

// Paints from back to front by calling itself between the two halves of a wall. With rings of 60
// and 39 the order is: far wall 60, far wall 39, houses and near wall of 39, then houses and near
// wall of 60. Thus outer houses and walls cover inner ones, and an index past the last ring ends
// the descent.
void drawRing(MapCell& cell, const Town& town, std::size_t index)
{
    if (index == town.rings.size())
    {
        return;
    }
    const Ring& ring = town.rings[index];
    const RingWall wall{town.middle, ring.radius, ring.wallHeight, ring.towerHeight};
    wall.drawFarSide(cell.canvas);
    drawRing(cell, town, index + 1);
    // Since y grows downwards, the smaller value pulls a foot that lies beyond the near wall back
    // onto its line; other houses stay where the table puts them.
    for (const MapCell::Thing& house : ring.houses)
    {
        // The near wall hides the feet of those that stand close to it.
        cell.place(
            {house.name, house.height, {house.foot.x, std::min(house.foot.y, wall.groundAt(house.foot.x))}});
    }
    cell.drawStanding();
    wall.drawNearSide(cell.canvas);
}

/// Pointed stakes round a yard, open at the lower right.
void placePalisade(MapCell& cell, Point middle, double radiusX, double radiusY)
{
    Canvas stake(2.4, 8, cell.canvas.scale);
    const Mask shape = stake.measure(shapes::convex({{1.2, 0}, {2.4, 2}, {2.4, 8}, {0, 8}, {0, 2}}));
    // Ink fills the whole shape first, so that the wood, set in by 0.35, leaves a dark outline.
    stake.paint(colours::ink, stake.deeper(shape, 0));
    stake.paint(Material(stake).slanting({{0, Colour(0xC89658)}, {1, Colour(0x6E4422)}}),
                stake.deeper(shape, 0.35));
    const int count = static_cast<int>(radiusX * 2.6);
    for (int i = 0; i < count; ++i)
    {
        const double angle = fullTurn * i / count;
        // Angles run clockwise from the right, because y grows downwards. For a radius of 42 there
        // are 109 stakes, and those from 14 to 19 are left out. The gap lies around {90, 70},
        // where the path of paintHamlet leaves the yard, so the gate and that path must move
        // together.
        const bool isGate = angle > 0.75 && angle < 1.15;
        if (!isGate)
        {
            cell.place(stake, {middle.x + std::cos(angle) * radiusX, middle.y + std::sin(angle) * radiusY},
                       0.3);
        }
    }
}

void paintHamlet(MapCell& cell)
{
    cell.lay({"path", {}, 0, 0, {1.1F, 1.05F, 0.9F}, 6, {{68, 50}, {86, 66}, {100, 80}}});
    cell.lay({"dirt", {66, 50}, 36, 19, {1.08F, 1.04F, 0.88F}});
    cell.sow({24, 77}, 36, Colour(0xC0A840));
    cell.plant({"leaves", {112, 30}, 13, 12, 9});
    placePalisade(cell, {66, 51}, 42, 23);
    cell.place({"terrain/village/human", 26, {52, 50}});
    cell.place({"terrain/village/human3", 25, {82, 52}});
    cell.place({"terrain/village/hut3", 21, {62, 67}});
    cell.drawStanding();
    // Comes after drawStanding, so that it lies over the roofs. It belongs to the first hut: a
    // foot at 50 and a height of 26 put the top at 24. If the hut moves, the smoke must follow.
    cell.smoke({53, 24}, 15);
}

void paintVillage(MapCell& cell)
{
    cell.lay({"path", {}, 0, 0, {1.1F, 1.05F, 0.9F}, 7, {{14, 66}, {44, 60}, {70, 58}, {112, 70}}});
    cell.lay({"path", {68, 54}, 48, 22, {1.1F, 1.05F, 0.92F}});
    cell.sow({22, 77}, 38, Colour(0xC0A840));
    cell.sow({108, 77}, 38, Colour(0x86A234));
    cell.plant({"leaves", {118, 60}, 10, 7, 9, 1.2});
    for (const MapCell::Thing& house : {
             // The first entry names its type, because the loop deduces the type of the whole list
             // from it.
             MapCell::Thing{"house:productionsites/empire/mill", 38, {106, 46}},
             {"house:productionsites/empire/tavern", 26, {54, 42}},
             {"house:productionsites/empire/foresters_house", 26, {80, 50}},
             {"terrain/village/human", 25, {28, 60}},
             {"terrain/village/human4", 25, {54, 63}},
             {"house:productionsites/empire/brewery", 26, {82, 72}},
             {"terrain/village/human3", 23, {52, 82}},
             {"scenery/well", 13, {67, 64}},
         })
    {
        cell.place(house);
    }
    cell.drawStanding();
    cell.smoke({29, 37}, 14);
}

void paintWalledTown(MapCell& cell, const Town& town)
{
    // The outermost ring decides how far the paved ground reaches, a little beyond the wall; there
    // must be at least one ring.
    const double radius = town.rings.front().radius;
    cell.lay({"path", town.middle, radius + 5, radius * 0.58, {1.12F, 1.05F, 0.95F}});
    cell.plant({"leaves", {114, 24}, 14, 8, 9});
    cell.plant({"leaves", {16, 80}, 14, 8, 9});
    for (const MapCell::Thing& house : town.outskirts)
    {
        cell.place(house);
    }
    // The outskirts are finished before the first wall, so whatever the rings paint later lies
    // over them.
    cell.drawStanding();
    drawRing(cell, town, 0);
}

Canvas paintTown(int size, double scale)
{
    MapCell cell(scale, size);
    if (size == 1)
    {
        paintHamlet(cell);
    }
    else if (size == 2)
    {
        paintVillage(cell);
    }
    else
    {
        // Sizes other than 1 and 2 end up here, so 0 or 7 throws in walledTown instead of giving
        // some other town.
        paintWalledTown(cell, walledTown(size));
    }
    return cell.joined();
}

/// playertown 1|2|3|4|5|6: larger with every step.
Canvas paintPlayerTown(const Order& order)
{
    // A word that doesn't begin with a number makes stoi throw.
    return paintTown(std::stoi(order.word(0)), order.scale);
}

/// In the list of the player's towns each one stands in a meadow of the map, smaller than there.
constexpr double viewScale = 65 / cellHeight;
// The height of 65 is also the one in viewScale, so a shrunken cell fills this box from top to
// bottom; change both together.
constexpr Box townInSlot{25, 35, 90, 65}; // Where the program lays the town.

Canvas smaller(const Canvas& cell)
{
    // Both sides shrink by the same factor, which keeps the proportions; sharpening brings back
    // some of the detail lost in shrinking.
    return cell.resized(cellWidth * viewScale, cellHeight * viewScale).sharpened(0.3);
}

/// townview SIZE: a town that lies on its slot without a border.
Canvas paintTownView(const Order& order)
{
    const Canvas town = smaller(paintTown(std::stoi(order.word(0)), order.scale));
    // Cuts equally from the left and right, but keeps the upper edge, as paintTownSlot lines its
    // meadow up with the top of the box too.
    return town.cropped({(town.width() - order.width) / 2, 0, order.width, order.height});
}

/// The program writes a black number into the upper left corner.
void drawNumberDisc(Canvas& slot)
{
    const Mask disc = slot.measure(shapes::circle({15, 15}, 13));
    // The layers go from the outside in: ink, gold, then a pale field of radius 13 - 3.4 = 9.6 on
    // which the black number can be read.
    slot.paint(colours::ink, slot.deeper(disc, 0));
    parts::goldBevel(slot, disc, 1, 3);
    slot.paint(Colour(0xF0E2BC), slot.deeper(disc, 3.4));
}

/// townslot [lit]: the place of one of the player's towns; the present one shines.
Canvas paintTownSlot(const Order& order)
{
    const Canvas meadow = smaller(MapCell(order.scale, 1).joined());
    const double left = townInSlot.centre().x - meadow.width() / 2;
    Canvas slot = order.canvas();
    // The middle tile lies exactly where the program lays the town, centred on 25 + 45 = 70, so
    // that the ground of both meets. The eight around it carry the meadow on to the edges of the
    // slot.
    for (const int column : {-1, 0, 1})
    {
        for (const int row : {-1, 0, 1})
        {
            slot.draw(meadow, left + column * meadow.width(), townInSlot.y + row * meadow.height());
        }
    }
    // The tiles run past the shape of the slot, so its corners are cut before the frame is drawn;
    // the 9 here matches the corner of the frame.
    slot.keep(slot.deeper(shapes::cut(slot.box(), 9), 0.5));
    const bool isLit = order.has("lit");
    slot.draw(parts::frame(order.width, order.height, order.scale, isLit ? 7 : 4, 9)
                  .graded(1, 1, isLit ? 1.2 : 0.8),
              0, 0);
    // Drawn last, because the disc reaches to within 2 points of the edges and overlaps the frame.
    drawNumberDisc(slot);
    return slot;
}

/// townplot: the place of a town that isn't founded yet. The program writes a white line onto it.
Canvas paintTownPlot(const Order& order)
{
    // Dark stone lets the white line stand out, and the corner of 9 gives the plot the same
    // outline as a townslot.
    Canvas plot =
        parts::panel(order.width, order.height, order.scale,
                     {.filling = "stone", .corner = 9, .iron = 0, .rivets = false, .brightness = 0.72});
    drawNumberDisc(plot);
    return plot;
}

// These objects tie the first word of an order to its painter; a new picture needs one as well.
const Recipe playerTown("playertown", paintPlayerTown);
const Recipe townSlot("townslot", paintTownSlot);
const Recipe townPlot("townplot", paintTownPlot);
const Recipe townView("townview", paintTownView);

} // namespace
} // namespace art
