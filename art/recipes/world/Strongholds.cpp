// The strongholds of the force campaign, each mightier than the last.

#include "art/paint/Figures.h"
#include "art/recipes/land/RingWall.h"
#include "art/recipes/world/Landscape.h"
#include "art/recipes/world/Massif.h"
#include "art/tool/Recipe.h"

namespace art
{
namespace
{

// Paints a stronghold of the force campaign by its number. A table entry gives its ground, walls,
// buildings, pines and pennants, and the recipe turns them into one picture. The ground goes
// straight onto the final canvas. Walls, buildings and pines are gathered on a canvas of their
// own, so that grading touches only them, and are then laid over the ground. Pennants come last
// and keep their plain colours.
struct Building
{
    const char* name;
    double height;
    Point foot;
};

struct Stronghold
{
    /// How far the trodden ground, the moat or the hill below it reaches.
    double groundRadius;
    // A moat takes the place of both shadow and hill, since paintGround returns once the water is
    // painted.
    bool hasMoat = false;
    bool hasHill = false;
    // Outermost first: build draws the far sides in this order and the near sides in reverse.
    std::vector<RingWall> walls = {};
    std::vector<Building> buildings = {};
    std::vector<Point> pines = {};
    std::vector<Point> pennants = {};
};

/// Places are points of the picture. The road passes through (35, 48) at the watch post, which is
/// the first, and through (53, 94) at the castles.
const Stronghold& strongholdOfKind(std::size_t kind)
{
    static const std::array<Stronghold, 8> all{{
        {.groundRadius = 26, .buildings = {{"militarysites/empire/sentry", 46, {35, 53}}}},
        {.groundRadius = 34, .buildings = {{"militarysites/empire/blockhouse", 60, {53, 101}}}},
        {.groundRadius = 38,
         .buildings = {{"militarysites/empire/outpost", 76, {53, 102}}},
         .pennants = {{49, 38}}},
        {.groundRadius = 42,
         .walls = {{{53, 84}, 44, 6, 20}},
         .buildings = {{"militarysites/empire/tower", 74, {53, 96}}}},
        {.groundRadius = 46,
         .hasHill = true,
         .buildings = {{"militarysites/empire/barrier", 66, {54, 84}}},
         .pines = {{17, 78}, {24, 84}, {73, 79}, {81, 81}, {69, 84}, {77, 86}, {87, 88}, {33, 92}},
         .pennants = {{52, 27}}},
        {.groundRadius = 52,
         .hasMoat = true,
         .walls = {{{53, 82}, 42, 9, 30}},
         .buildings = {{"militarysites/empire/fortress", 66, {53, 92}}},
         .pennants = {{38, 32}, {70, 32}}},
        {.groundRadius = 50,
         .walls = {{{53, 81}, 49, 7, 24}, {{53, 78}, 33, 11, 34}},
         .buildings = {{"militarysites/empire/fortress", 72, {53, 88}}},
         .pennants = {{36, 22}, {72, 22}}},
        {.groundRadius = 52,
         .walls = {{{53, 81}, 50, 10, 34}},
         .buildings = {{"militarysites/empire/castle", 84, {53, 93}}},
         .pennants = {{29, 20}, {50, 17}, {76, 20}}},
    }};
    // A kind of 8 or more makes at() throw std::out_of_range. So does a negative number, which
    // becomes huge as std::size_t.
    return all.at(kind);
}

void paintGround(Canvas& canvas, const Stronghold& stronghold, Point base)
{
    const double radius = stronghold.groundRadius;
    // The ellipse lies 6 above the base and is flattened to 0.42: a radius of 50 reaches only 21
    // up and down. Bumps make its edge uneven.
    const Mask depth = canvas.measure(shapes::ellipse({base.x, base.y - 6}, radius, radius * 0.42)) +
                       Material(canvas).bumps(9, 3, 2) * 1.5;
    if (stronghold.hasMoat)
    {
        canvas.paint(Colour(0x5E4A2C), smoothStep(-1, 0.5, depth));
        // The earth below starts at depth -1 but the water only at 1.2, so a brown bank stays
        // visible around the moat. The water darkens up to depth 12.
        canvas.paint(colourise(smoothStep(0, 12, depth), {{0, Colour(0x62B0AC)}, {1, Colour(0x1C5C80)}}),
                     smoothStep(1.2, 2.2, depth));
        canvas.paint(colours::white, canvas.band(depth, 2, 3.2) * 0.5);
        return;
    }
    canvas.paint(colours::black, smoothStep(-2, 9, depth) * 0.38);
    if (stronghold.hasHill)
    {
        Massif hill(canvas.width(), canvas.height(), canvas.scale, 4);
        hill.raise({{{base.x, base.y - 12}, 22, 50}, {{base.x - 20, base.y - 8}, 12, 30}});
        hill.wear(0.25);
        canvas.draw(hill.seen("dry"), 0, 0);
    }
}

void build(Canvas& canvas, const Stronghold& stronghold)
{
    for (const RingWall& wall : stronghold.walls)
    {
        wall.drawFarSide(canvas);
    }
    for (const Building& building : stronghold.buildings)
    {
        const Canvas picture = figures::withoutGaps(
            figures::building(building.name, canvas.width(), building.height, canvas.scale));
        canvas.drawStanding(picture, building.foot);
    }
    for (const Point foot : stronghold.pines)
    {
        // The place across picks the shape, so the pines differ from each other yet look the same
        // in every run.
        const Canvas pine = landscape::tree("pines", static_cast<std::size_t>(foot.x), 1, canvas.scale);
        canvas.drawStanding(pine, foot);
    }
    // Near sides cover the feet of what stands within. With two rings the inner one is drawn
    // first, and the outer one then hides its lower part.
    for (auto wall = stronghold.walls.rbegin(); wall != stronghold.walls.rend(); ++wall)
    {
        wall->drawNearSide(canvas);
    }
}

/// stronghold KIND: 0 is a watch post, 1 to 7 are castles.
Canvas paintStronghold(const Order& order)
{
    const auto kind = static_cast<std::size_t>(std::stoi(order.word(0)));
    const Stronghold& stronghold = strongholdOfKind(kind);
    Canvas canvas = order.canvas();
    paintGround(canvas, stronghold, kind == 0 ? Point{35, 48} : Point{53, 94});
    Canvas buildings = order.canvas();
    build(buildings, stronghold);
    // The program shows some strongholds at less than half their brightness. Without dark shadows they
    // still look like buildings then.
    canvas.draw(buildings.graded(1.15, 0.8, 1.3), 0, 0);
    for (const Point foot : stronghold.pennants)
    {
        // The last number follows the place: 0.9 for the pennant at 36, 1.8 for the one at 72.
        const Canvas pennant = masonry::pennant(17, order.scale, iconTones("red"), foot.x / 40);
        // The foot is the lower left corner of the pennant, so its height is taken off.
        canvas.draw(pennant, foot.x, foot.y - pennant.height());
    }
    return canvas;
}

const Recipe stronghold("stronghold", paintStronghold);

} // namespace
} // namespace art
