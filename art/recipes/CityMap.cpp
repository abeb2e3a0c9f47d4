// The painting under the outer city: fields and ways between two bays, with a yard for every lot.

#include "art/recipes/MapTiles.h"
#include "art/recipes/Scenery.h"

#include <array>

namespace art
{
namespace
{

// Paints one large picture of the land round a town from tables of points and gives it out in
// tiles. paintWholeCity lays ground, ways, yards, water and fields, then a shadow, and at last the
// scenery on top. The ways and shores are used twice: once to paint them, and once to keep woods
// off them or to set rocks along them. Water has to be painted before the planting, because
// takenGround starts from the wet mask. Places are in units of the whole picture, whatever the
// scale.
constexpr double mapWidth = 1440;
constexpr double mapHeight = 1200;

// Places of the lots, not the middles of their yards: the painter adds {68, 94}, so the first yard
// is centred on {385, 355}.
constexpr std::array<Point, 16> lots{{{317, 261},
                                      {454, 299},
                                      {331, 392},
                                      {638, 358},
                                      {510, 431},
                                      {383, 543},
                                      {765, 710},
                                      {756, 413},
                                      {636, 488},
                                      {510, 604},
                                      {180, 355},
                                      {909, 505},
                                      {796, 584},
                                      {633, 641},
                                      {1027, 544},
                                      {922, 637}}};

/// Each way once, since woods keep clear of them.
const std::vector<std::vector<Point>>& ways()
{
    // Ways that leave the picture end beyond its edge, at x = -30 or 1460 or at y = 1220, so that
    // no road end shows.
    static const std::vector<std::vector<Point>> all{
        {{795, 352}, {770, 470}, {640, 552}, {515, 668}, {505, 770}, {570, 900}, {580, 1060}, {560, 1220}},
        {{770, 470}, {900, 548}, {785, 630}, {640, 716}, {520, 790}},
        {{900, 548}, {1046, 606}, {930, 704}, {770, 772}, {650, 850}, {560, 880}},
        {{795, 352}, {610, 404}, {490, 505}, {350, 612}, {230, 668}, {60, 640}, {-30, 660}},
        {{610, 404}, {450, 342}, {320, 330}, {170, 330}, {-30, 420}},
        {{795, 372}, {880, 470}, {1000, 498}, {1130, 524}, {1264, 504}, {1460, 560}},
        {{1130, 524}, {1180, 640}, {1320, 690}, {1460, 700}}};
    return all;
}

std::vector<Point> leftBay()
{
    std::vector<Point> shore = terrain::smoothLine({{-20, 742},
                                                    {90, 748},
                                                    {190, 770},
                                                    {300, 764},
                                                    {390, 800},
                                                    {436, 880},
                                                    {452, 980},
                                                    {440, 1090},
                                                    {462, 1220}});
    // Added after the smoothing, so this corner stays sharp. It lies below the picture and closes
    // the shore into an area that holds the whole bay.
    shore.push_back({-20, 1220});
    return shore;
}

std::vector<Point> rightBay()
{
    std::vector<Point> shore = terrain::smoothLine({{694, 1220},
                                                    {712, 1090},
                                                    {704, 980},
                                                    {742, 892},
                                                    {838, 868},
                                                    {930, 828},
                                                    {1010, 800},
                                                    {1110, 792},
                                                    {1220, 770},
                                                    {1330, 742},
                                                    {1460, 736}});
    // Closes the bay at the lower right, outside the picture, in the same way as for the left one.
    shore.push_back({1460, 1220});
    return shore;
}

Mask takenGround(const GroundPainter& ground)
{
    // Cloned because the maximum is written back into this matrix; sharing pixels with ground.wet
    // would mark the lots and ways as water.
    Mask taken = ground.wet.clone();
    const auto take = [&](const std::vector<Point>& corners)
    { taken = cv::max(taken, ground.area(corners)); };
    // Rough outlines of ground to be kept clear of woods. They may overlap, since the maximum
    // simply joins them.
    take({{150, 240}, {560, 240}, {960, 300}, {1220, 500}, {1180, 740}, {840, 880}, {340, 700}, {150, 520}});
    take({{640, 150}, {960, 150}, {960, 400}, {640, 400}});
    take({{870, 220}, {1110, 220}, {1110, 500}, {870, 500}});
    take({{1140, 250}, {1390, 250}, {1390, 520}, {1140, 520}});
    take({{110, 640}, {230, 640}, {230, 740}, {110, 740}});
    take({{0, 440}, {230, 430}, {250, 640}, {0, 660}});
    take({{1210, 520}, {1450, 510}, {1450, 650}, {1210, 660}});
    for (const std::vector<Point>& way : ways())
    {
        // Marked with 54 where the painted road takes 24, which leaves a clear strip on both
        // sides. deeper turns the depth into a mask of what lies inside.
        taken = cv::max(taken, ground.canvas.deeper(terrain::road(ground.canvas, way, 54), 0));
    }
    return taken;
}

void plantCity(Scenery& scenery, const GroundPainter& ground)
{
    scenery.addMountains({{"basic3", {30, 108}},
                          {"basic", {120, 90}},
                          {"basic2", {1050, 96}},
                          {"basic", {1140, 118}},
                          {"basic3", {1230, 92}},
                          {"basic2", {1320, 122}},
                          {"basic", {1410, 100}},
                          {"basic3", {1370, 178}}});
    // These trees are set by hand and are not held against the taken ground; that mask goes to
    // plantWoods alone.
    scenery.addTrees({{"oak", {600, 320}, 1.2},
                      {"alder", {570, 336}, 1.1},
                      {"maple", {470, 560}, 1.2},
                      {"oak", {320, 560}, 1.2},
                      {"beech", {286, 590}, 1.2},
                      {"aspen", {900, 590}, 1.1},
                      {"alder", {610, 640}, 1.1},
                      {"oak", {1170, 596}, 1.2},
                      {"spruce", {1196, 610}, 1.1},
                      {"oak", {640, 940}, 1.3},
                      {"beech", {480, 940}, 1.25},
                      {"aspen", {620, 1080}, 1.25},
                      {"alder", {490, 1120}, 1.2},
                      {"oak", {660, 1160}, 1.3},
                      {"maple", {1120, 760}, 1.2},
                      {"oak", {1260, 730}, 1.3},
                      {"beech", {330, 728}, 1.2},
                      {"oak", {60, 700}, 1.3},
                      {"alder", {240, 560}, 1.2}});
    // Needs the water to be painted already, as the mask is made from it here.
    scenery.plantWoods(ground, takenGround(ground), 3200, 0.1);
    scenery.addHouse("productionsites/empire/mill", {106, 300}, 76);
    scenery.addHouse("productionsites/empire/fishers_house", {612, 1010}, 86);
    scenery.addPainted("scenery/signpost", {540, 690}, 0.9, 0.3);
    scenery.addPainted("items/straw-bale1", {180, 552}, 0.9, 0.3);
    scenery.addPainted("items/straw-bale2", {160, 562}, 0.9, 0.3);
    const std::vector<Point> right = rightBay();
    const std::vector<Point> left = leftBay();
    // Rocks at each 13th point of the shore. Stopping 9 points before the end keeps them off the
    // closing corner, and adding to i instead of subtracting from the unsigned size avoids a wrap
    // on a short shore.
    for (std::size_t i = 9; i + 9 < right.size(); i += 13)
    {
        // Kind and size follow from the index, so they vary but stay the same each time: 9 gives
        // rock2 at 0.42, 22 gives rock3 at 0.52 and 35 gives rock4 at 0.62.
        scenery.addPainted("scenery/rock" + std::to_string(1 + i % 4), {right[i].x, right[i].y + 6},
                           0.42 + 0.1 * static_cast<double>(i % 3));
    }
    // A different start and step from the other shore, so the two rows do not repeat each other.
    for (std::size_t i = 6; i + 9 < left.size(); i += 17)
    {
        scenery.addPainted("scenery/rock" + std::to_string(1 + i % 4), {left[i].x, left[i].y + 6},
                           0.42 + 0.1 * static_cast<double>(i % 3));
    }
}

Canvas paintWholeCity(double scale)
{
    GroundPainter ground(mapWidth, mapHeight, scale);
    ground.paintGrass();
    const Texture earth = ground.surface("dirt", 4, Colour(1.12F, 1.05F, 0.95F));
    for (const std::vector<Point>& way : ways())
    {
        ground.road(way, 24, earth);
    }
    for (const Point lot : lots)
    {
        ground.yard({lot.x + 68, lot.y + 94}, 110, 60);
    }
    // The gate of the walled town opens onto cobbles.
    ground.road({{795, 335}, {795, 372}, {770, 420}}, 34,
                ground.surface("road", 5, Colour(1.4F, 1.3F, 1.14F)));

    constexpr Colour seaDeep{0x0C406B};
    constexpr Colour seaShallow{0x3899A3};
    // Both bays go into one mask and are painted as one water with the colours of the sea; the
    // river has its own colours and narrower banks.
    ground.water(cv::max(ground.area(leftBay()), ground.area(rightBay())), {seaDeep, seaShallow, 30, true});
    // Runs from beyond the right edge to beyond the left one; the third number is the width at
    // that point.
    ground.water(ground.river({{1460, 250, 56},
                               {1400, 226, 52},
                               {1300, 240, 46},
                               {1190, 212, 44},
                               {1060, 168, 42},
                               {960, 130, 44},
                               {860, 108, 48},
                               {740, 96, 50},
                               {560, 118, 48},
                               {420, 178, 46},
                               {260, 196, 48},
                               {120, 178, 52},
                               {-30, 200, 58}}),
                 {Colour(0x1A5C80), Colour(0x3D8C99), 9});

    constexpr Colour wheat{0xD6B04E};
    constexpr Colour leaves{0x7C9634};
    constexpr Colour ploughed{0x96683E};
    ground.field({{20, 520}, {92, 484}, {168, 524}, {98, 560}}, wheat, false, 60);
    ground.field({{98, 480}, {168, 446}, {214, 470}, {176, 520}}, leaves, true, 61);
    ground.field({{20, 596}, {96, 564}, {160, 594}, {88, 624}}, ploughed, true, 62);
    ground.field({{1230, 600}, {1302, 566}, {1376, 602}, {1304, 638}}, wheat, true, 63);
    ground.field({{1310, 562}, {1376, 536}, {1450, 570}, {1384, 598}}, leaves, false, 64);

    // Taken before the scenery is drawn, so the shadow below falls on the ground and not on trees
    // or houses.
    Canvas painting = ground.result();
    // The shadow has a canvas of its own so that the blur softens its edge without touching the
    // painting.
    Canvas dark(mapWidth, mapHeight, scale);
    dark.paint(Colour(0x0A0C1C), ground.area({{795, 352}, {928, 286}, {968, 300}, {840, 372}}) * 0.42);
    painting.draw(dark.blurred(3), 0, 0);

    Scenery scenery(11);
    // The ground is still needed after its result was taken, for its wet mask and its measures.
    plantCity(scenery, ground);
    scenery.drawOn(painting);
    return painting;
}

/// citymap x=… y=…: one tile of the painting.
Canvas paintCityMap(const Order& order)
{
    // Hands over the painter itself, not a finished picture, so cutMapTile decides on the scale it
    // is called with.
    return cutMapTile(order, paintWholeCity);
}

const Recipe cityMap("citymap", paintCityMap);

} // namespace
} // namespace art
