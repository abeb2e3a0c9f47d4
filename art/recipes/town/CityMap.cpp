// The painting under the outer city: fields and ways between two bays, with a yard for every lot.

#include "art/recipes/land/Props.h"
#include "art/recipes/land/Scenery.h"
#include "art/recipes/town/MapPainting.h"

namespace art
{
namespace
{

/// From the gate of the walled town between the rows of lots, and on to the borders of the land.
const std::vector<GroundPainter::Way>& ways()
{
    // Built at the first call and kept, so the reference stays valid. A branch begins on a corner
    // of the way it leaves: the second starts at {784, 420} of the first, the seventh at {1130,
    // 524} of the sixth. Whoever moves such a corner must move it in both. Ends such as x = -30
    // lie beyond the border, so that no way stops short of it.
    static const std::vector<GroundPainter::Way> all{
        {{{733, 330},
          {752, 366},
          {784, 420},
          {766, 480},
          {640, 554},
          {515, 668},
          {500, 770},
          {556, 880},
          {580, 1040},
          {568, 1220}},
         26},
        {{{784, 420}, {848, 470}, {902, 550}, {785, 628}, {640, 708}, {506, 776}}, 20},
        {{{902, 550}, {970, 570}, {1040, 606}, {930, 694}, {770, 766}, {650, 838}, {552, 874}}, 20},
        {{{733, 332},
          {690, 372},
          {610, 408},
          {490, 468},
          {400, 560},
          {340, 618},
          {230, 670},
          {60, 650},
          {-30, 666}},
         22},
        {{{610, 408}, {455, 346}, {400, 300}, {290, 320}, {150, 380}, {60, 400}, {-30, 430}}, 18},
        {{{848, 470}, {930, 486}, {1010, 500}, {1130, 524}, {1264, 506}, {1350, 530}, {1460, 560}}, 24},
        {{{1130, 524}, {1180, 600}, {1200, 680}, {1320, 690}, {1460, 700}}, 18}};
    return all;
}

// The shore from the left border down to the lower one, closed to an area by the corner of the
// map. The same points serve as water in paintWaters and as the line of the rocks in plantCity.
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
    // Added after the smoothing, so that the corner stays sharp and the bay fills the map right
    // into it.
    shore.push_back({-20, 1220});
    return shore;
}

// The counterpart of leftBay. It runs from the lower border up to the right one, so here too the
// last point is the corner and no part of the shore.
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
    shore.push_back({1460, 1220});
    return shore;
}

// Where neither flowers nor woods should come: water, ways, lots and fields. It reads the wet
// ground as it stands at the call, so paintWaters has to come first, as it does in paintWholeCity.
// The mask is worked out anew at each call.
Mask takenGround(const GroundPainter& ground)
{
    Mask taken = cv::max(ground.wet, ground.along(ways(), 14));
    // The maximum joins the masks: a spot is taken as soon as one area covers it. Areas may
    // therefore overlap, and their order does not matter.
    const auto take = [&](const std::vector<Point>& corners)
    { taken = cv::max(taken, ground.area(corners)); };
    take({{150, 240}, {560, 240}, {960, 300}, {1220, 500}, {1180, 740}, {840, 880}, {340, 700}, {150, 520}});
    take({{640, 150}, {960, 150}, {960, 400}, {640, 400}});
    take({{870, 220}, {1110, 220}, {1110, 500}, {870, 500}});
    take({{1140, 250}, {1390, 250}, {1390, 520}, {1140, 520}});
    take({{110, 640}, {230, 640}, {230, 740}, {110, 740}});
    // This patch holds the three fields on the left and the next one the two on the right. A field
    // that moves in paintFields needs its patch moved along.
    take({{0, 440}, {230, 430}, {250, 640}, {0, 660}});
    take({{1210, 520}, {1450, 510}, {1450, 650}, {1210, 660}});
    return taken;
}

/// Between the lots only where no building comes.
void plantCommon(Scenery& scenery, double scale)
{
    // These places are set by hand, and nothing here looks at the lots. When lots move, the trees,
    // bushes, flower beds and props have to be gone over as well.
    scenery.addTrees(
        {{"oak", {590, 352}, 1.1},     {"alder", {612, 372}, 0.9},   {"beech", {556, 330}, 1},
         {"maple", {470, 560}, 1},     {"oak", {300, 590}, 1.1},     {"beech", {270, 612}, 1},
         {"alder", {318, 620}, 0.9},   {"aspen", {900, 612}, 0.8},   {"alder", {612, 640}, 0.9},
         {"oak", {1172, 566}, 1},      {"spruce", {1190, 584}, 1},   {"beech", {480, 480}, 0.9},
         {"oak", {860, 590}, 0.85},    {"alder", {780, 660}, 0.8},   {"oak", {450, 726}, 1},
         {"beech", {420, 744}, 1},     {"oak", {1130, 720}, 1},      {"maple", {1160, 742}, 0.95},
         {"oak", {880, 440}, 0.9},     {"oak", {300, 452}, 0.9},     {"beech", {180, 520}, 1},
         {"alder", {206, 506}, 0.9},   {"spruce", {1130, 440}, 1.1}, {"larch", {1148, 456}, 1},
         {"spruce", {1112, 456}, 0.9}, {"oak", {1380, 420}, 1.1}});
    scenery.addBushes({{470, 410},
                       {640, 470},
                       {520, 590},
                       {330, 520},
                       {780, 560},
                       {640, 650},
                       {930, 660},
                       {1050, 690},
                       {760, 700},
                       {700, 790},
                       {900, 760},
                       {430, 330},
                       {320, 390},
                       {1110, 590},
                       {540, 760}});
    scenery.addFlowerBeds(
        {{556, 452}, {690, 520}, {460, 600}, {840, 740}, {1020, 660}, {610, 780}, {350, 430}});
    constexpr Colour hay{0xD8B45A};
    constexpr Colour stone{0xA49C8C};
    scenery.add(props::cart(hay, scale), {556, 860}, 0.3);
    scenery.add(props::cart(stone, scale), {1070, 536}, 0.3);
    scenery.add(props::timber(scale), {200, 690}, 0.3);
    scenery.add(props::heap(stone, 30, scale, 6), {150, 664}, 0.3);
    scenery.add(props::marketStall(Colour(0xC8402C), scale, 4), {810, 388}, 0.3);
}

// Only gathers what is to stand on the map. The scenery does not know the painting yet; everything
// appears there when paintWholeCity calls drawOn.
void plantCity(Scenery& scenery, const GroundPainter& ground, double scale)
{
    plantCommon(scenery, scale);
    scenery.addTrees({{"oak", {640, 940}, 1.2},
                      {"beech", {486, 950}, 1.2},
                      {"aspen", {636, 1080}, 1.1},
                      {"alder", {500, 1100}, 1.1},
                      {"oak", {660, 1160}, 1.2},
                      {"oak", {1260, 740}, 1.1},
                      {"beech", {330, 738}, 1.1},
                      {"oak", {60, 710}, 1.2}});
    // The woods are strewn rather than placed by hand, so they need the mask of the taken ground.
    scenery.plantWoods(ground, takenGround(ground), 9000, 0.25);
    scenery.addHouse("productionsites/empire/mill", {106, 300}, 76);
    scenery.addHouse("productionsites/empire/fishers_house", {640, 1010}, 80);
    scenery.addHouse("productionsites/empire/sheepfarm", {1140, 290}, 96);
    scenery.addHouse("productionsites/empire/vineyard", {60, 470}, 84);
    scenery.add(props::pier(72, scale), {742, 1018}, 0);
    // The ships must lie inside the bays. At x 1010 the right shore runs at y 800, so the galleon
    // at y 980 floats well below it. Whoever changes a shore should check these places and the
    // pier.
    scenery.addPainted("units/transport/galleon", {1010, 980}, 0.8);
    scenery.addPainted("units/transport/transport-galleon", {130, 960}, 0.8);
    scenery.addPainted("units/transport/boat", {800, 1000}, 0.5);
    scenery.addPainted("units/transport/boat", {1270, 870}, 0.5);
    scenery.addPainted("scenery/signpost", {482, 792}, 0.8, 0.3);
    scenery.addPainted("items/straw-bale1", {180, 556}, 0.8, 0.3);
    scenery.addPainted("items/straw-bale2", {160, 566}, 0.8, 0.3);
    // Sets a rock at every step-th point of a shore, starting half a step in.
    const auto addRocks = [&](const std::vector<Point>& shore, std::size_t step)
    {
        // The last nine points stay bare, the corner of the map among them. Adding 9 on the left
        // instead of taking it from the size keeps the unsigned sum right for a short shore too.
        for (std::size_t i = step / 2; i + 9 < shore.size(); i += step)
        {
            // Kind and size follow from the index. With step 13 the first three are 6, 19 and 32,
            // which gives rock3 at 0.42, rock4 at 0.52 and rock1 at 0.62. A step that divides by 4
            // would repeat the same rock all along the shore.
            scenery.addPainted("scenery/rock" + std::to_string(1 + i % 4), {shore[i].x, shore[i].y + 6},
                               0.42 + 0.1 * static_cast<double>(i % 3));
        }
    };
    addRocks(rightBay(), 13);
    addRocks(leftBay(), 17);
}

void paintWaters(GroundPainter& ground)
{
    // Both bays are joined first and painted as one water. The river keeps to the top of the map,
    // far from either of them.
    ground.water(cv::max(ground.area(leftBay()), ground.area(rightBay())), seaWater);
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
                 riverWater);
}

// The corners must stay within the two field patches of takenGround, or flowers and trees may grow
// in the corn.
void paintFields(GroundPainter& ground)
{
    ground.field({{20, 520}, {92, 484}, {168, 524}, {98, 560}}, wheat, false, 60);
    ground.field({{98, 480}, {168, 446}, {214, 470}, {176, 520}}, leaves, true, 61);
    ground.field({{20, 596}, {96, 564}, {160, 594}, {88, 624}}, ploughed, true, 62);
    ground.field({{1230, 600}, {1302, 566}, {1376, 602}, {1304, 638}}, wheat, true, 63);
    ground.field({{1310, 562}, {1376, 536}, {1450, 570}, {1384, 598}}, leaves, false, 64);
}

// Works from the ground upwards, each layer over the earlier ones: grass, ways, yards, water,
// fields, flowers, then shadows, and at last all that stands upright. The ground painter is still
// needed after its result is taken, because the shadows and the woods ask it for areas.
Canvas paintWholeCity(double scale)
{
    GroundPainter ground(mapWidth, mapHeight, scale);
    ground.paintGrass();
    ground.lay(ground.surface("dirt", 4, Colour(1.12F, 1.05F, 0.95F)), ways());
    // The same list lays the yards here and furnishes them further down, so both always agree.
    const std::vector<Point> yards = yardsOf(Lots::outside);
    ground.yards(yards, 110, 60);
    paintWaters(ground);
    paintFields(ground);
    ground.scatterFlowers(takenGround(ground), 260);

    Canvas painting = ground.result();
    // Of the walled town and the furnace.
    drawLastingShadows(
        painting,
        ground.area({{655, 292}, {804, 364}, {932, 304}, {966, 312}, {826, 380}, {790, 372}, {652, 302}}) *
                0.42 +
            ground.area({{930, 456}, {1000, 474}, {1092, 462}, {1130, 430}, {1060, 420}}) * 0.36,
        3);

    Scenery scenery(11, scale);
    plantCity(scenery, ground, scale);
    scenery.furnishYards(yards);
    // Comes last, so that trees and houses stand over the lasting shadows instead of being
    // darkened by them.
    scenery.drawOn(painting);
    return painting;
}

/// citymap x=… y=…: one tile of the painting.
Canvas paintCityMap(const Order& order)
{
    // Hands over the painter itself and not a finished painting, so the scale is chosen on the
    // other side.
    return cutMapTile(order, paintWholeCity);
}

const Recipe cityMap("citymap", paintCityMap);

} // namespace
} // namespace art
