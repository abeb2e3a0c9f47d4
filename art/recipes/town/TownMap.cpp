// The painting under the town: meadows, river and falls, sea, roads, the paved square, and a yard
// for every building. Buildings, walls and whatever moves are drawn on top by the program.

#include "art/recipes/land/Props.h"
#include "art/recipes/land/Scenery.h"
#include "art/recipes/town/MapPainting.h"
#include "art/recipes/town/TownWall.h"

namespace art
{
namespace
{

/// Lanes between the rows of houses, from the square to the street along the wall, where the
/// guards walk.
const std::vector<GroundPainter::Way>& streets()
{
    // The first four lanes end on or close to the last one, the street along the wall. Whoever
    // moves a point of that street has to check their ends too.
    static const std::vector<GroundPainter::Way> all{
        {{{690, 452}, {610, 497}, {392, 612}, {305, 662}, {300, 710}, {334, 770}}, 26},
        {{{640, 470}, {740, 536}, {915, 632}, {1000, 680}, {1096, 740}}, 20},
        {{{800, 566}, {698, 598}, {486, 712}, {430, 770}}, 20},
        {{{905, 627}, {850, 670}, {740, 728}, {640, 790}, {590, 850}}, 20},
        {{{334, 742}, {453, 790}, {600, 856}, {757, 922}, {980, 816}, {1150, 728}, {1200, 696}, {1211, 662}},
         22}};
    return all;
}

// Kept apart from the streets because takenGround asks for these by name, to keep plants off them
// outside the town. The streets need no such call, since they lie within its polygon around the
// walls.
const std::vector<GroundPainter::Way>& roads()
{
    // The third road branches off at {430, 943}, which is also a point of the first. The second
    // starts at {334, 776}, just below {334, 770}, where the first lane of streets() ends. These
    // pairs have to move together, or a gap opens.
    static const std::vector<GroundPainter::Way> all{
        {{{-20, 700},
          {40, 735},
          {230, 838},
          {430, 943},
          {630, 1052},
          {720, 1092},
          {820, 1080},
          {900, 1042},
          {1040, 978},
          {1126, 944},
          {1188, 936}},
         26},
        {{{334, 776}, {322, 820}, {262, 862}, {170, 908}, {70, 962}, {-20, 1004}}, 28},
        {{{430, 943}, {420, 1010}, {440, 1084}, {520, 1130}, {540, 1220}}, 18}};
    return all;
}

void paintWays(GroundPainter& ground)
{
    // Roads go down first, so that the street surface lies on top where the two meet.
    ground.lay(ground.surface("dirt", 4, Colour(1.12F, 1.05F, 0.95F)), roads());
    ground.lay(ground.surface("road", 5, Colour(1.4F, 1.3F, 1.14F)), streets());
}

void paintSquare(GroundPainter& ground)
{
    const std::vector<Point> corners{{628, 452}, {728, 400}, {1010, 548}, {905, 602}};
    // The bands below are all cut from this one mask. Values grow towards the middle of the
    // square, with 0 on its edge, so a band is one smoothStep that rises times one that falls.
    const Mask distances = ground.distance(ground.area(corners));
    // A soft dark rim, strongest at the edge and gone 7 points outside it. It comes before the
    // paving, which then covers the part that reaches inwards.
    ground.darken(smoothStep(-7, 0, distances).mul(1 - smoothStep(0, 2, distances)) * 0.35);
    ground.blend(ground.surface("paving", 7, Colour(1.16F, 1.06F, 0.9F)), smoothStep(-0.5, 1, distances));
    // A light border along the inside of the edge: at distance 3 both factors are 1, which gives
    // 0.9, and from 6 on the second is 0 and the paving shows.
    ground.blend(Colour(0xBDAD8F), smoothStep(0, 1, distances).mul(1 - smoothStep(5, 6, distances)) * 0.9);
    // A dark seam where the border meets the paving. It has its full 0.45 from 6 to 7 points and
    // is gone below 5.2 and above 8.
    ground.darken(smoothStep(5.2, 6, distances).mul(1 - smoothStep(7, 8, distances)) * 0.45);
}

void paintWaters(GroundPainter& ground)
{
    const Mask upper = ground.river({{-30, 446, 58},
                                     {50, 414, 56},
                                     {200, 340, 52},
                                     {350, 268, 50},
                                     {480, 232, 52},
                                     {590, 252, 50},
                                     {680, 282, 48},
                                     {800, 262, 56},
                                     {920, 238, 70},
                                     {1010, 238, 96},
                                     {1090, 246, 128}});
    // The gap between the end of the upper river at {1090, 246} and this start at {1090, 398} is
    // filled by the first waterfall, from y 256 to 388. Its middle, 1018 + 145 / 2 = 1090.5, lies
    // under both ends. The second fall joins {1412, 690} to the cove at {1412, 806} in the same
    // way.
    const Mask lower = ground.river({{1090, 398, 150},
                                     {1140, 440, 110},
                                     {1215, 500, 84},
                                     {1290, 565, 80},
                                     {1355, 632, 90},
                                     {1412, 690, 106}});
    const Mask cove = ground.river({{1412, 806, 120}, {1405, 850, 150}, {1400, 900, 200}, {1380, 960, 260}});
    std::vector<Point> shore = terrain::smoothLine({{600, 1200},
                                                    {700, 1178},
                                                    {780, 1152},
                                                    {880, 1108},
                                                    {980, 1066},
                                                    {1080, 1022},
                                                    {1180, 985},
                                                    {1270, 955},
                                                    {1360, 920},
                                                    {1450, 880}});
    // Added after smoothing, so that these two corners stay sharp. They close the area at x 1450
    // and y 1210, beyond the map's 1440 by 1200, which keeps the closing edges of the sea out of
    // the picture.
    shore.push_back({1450, 1210});
    shore.push_back({590, 1210});
    // Merging the cove into the sea before any water is painted gives both the same water, with no
    // bank between them.
    const Mask sea = cv::max(ground.area(shore), cove);

    // The second list has one number for each point of the first, here 7 and 7, below 5 and 5. A
    // point that is added or removed needs its number changed as well. Cliffs come before the
    // water, so that rivers and falls are painted over the rock.
    ground.cliff({{905, 300}, {960, 270}, {1015, 256}, {1165, 256}, {1230, 268}, {1330, 300}, {1441, 318}},
                 {0, 84, 134, 134, 120, 84, 66}, 21);
    ground.cliff({{1186, 812}, {1240, 776}, {1300, 728}, {1357, 697}, {1441, 690}}, {0, 42, 78, 106, 112},
                 31);
    ground.water(upper, riverWater);
    ground.water(lower, {riverWater.deep, riverWater.shallow, 10});
    ground.water(sea, seaWater);
    ground.waterfall({1018, 256, 145, 132}, 51);
    ground.waterfall({1359, 697, 109, 105}, 52);
}

// takenGround does not use these corners but covers the fields with rough polygons of its own, so
// a field that moves may need a change there too.
void paintFields(GroundPainter& ground)
{
    ground.field({{330, 196}, {392, 165}, {462, 200}, {400, 231}}, wheat, false, 60);
    ground.field({{396, 163}, {452, 135}, {522, 170}, {466, 198}}, leaves, true, 61);
    ground.field({{478, 188}, {530, 161}, {588, 190}, {534, 217}}, ploughed, false, 62);
    ground.field({{726, 200}, {790, 168}, {856, 201}, {792, 233}}, wheat, true, 63);
    ground.field({{796, 165}, {850, 138}, {916, 171}, {862, 198}}, ploughed, false, 64);
    ground.field({{30, 1092}, {110, 1052}, {196, 1095}, {116, 1135}}, wheat, true, 65);
    ground.field({{116, 1048}, {190, 1011}, {276, 1054}, {202, 1091}}, leaves, false, 66);
    ground.field({{124, 1139}, {202, 1100}, {288, 1143}, {210, 1182}}, ploughed, true, 67);
    // Kitchen gardens inside the walls.
    ground.field({{846, 798}, {896, 773}, {948, 797}, {898, 823}}, leaves, true, 70);
    ground.field({{925, 862}, {968, 842}, {1012, 860}, {968, 880}}, Colour(0x9AA83C), false, 71);
    // This one lies outside the walls again, next to the fields in the lower left.
    ground.field({{206, 1096}, {280, 1059}, {352, 1095}, {278, 1132}}, Colour(0xC4BE54), false, 68);
}

/// Where nothing may be planted: water, ways, fields, and everything inside the walls.
Mask takenGround(const GroundPainter& ground)
{
    // Reads ground.wet, so it gives the full answer only after paintWaters has run.
    Mask taken = cv::max(ground.wet, ground.along(roads(), 16));
    // The maximum keeps overlapping areas from adding up beyond 1.
    const auto take = [&](const std::vector<Point>& corners)
    { taken = cv::max(taken, ground.area(corners)); };
    // The town: all four wall corners of TownWall.h lie inside with some room to spare, so a wall
    // that is moved outwards may outgrow it.
    take(
        {{40, 650}, {570, 290}, {770, 230}, {1110, 260}, {1330, 460}, {1340, 710}, {1240, 860}, {770, 1090}});
    take({{320, 140}, {650, 130}, {650, 245}, {320, 240}});
    take({{700, 145}, {990, 110}, {1010, 220}, {700, 235}});
    take({{0, 1005}, {440, 1000}, {440, 1200}, {0, 1200}});
    // This and the next cover the rock around the second fall and to the right of the first.
    take({{1190, 680}, {1440, 660}, {1440, 830}, {1190, 830}});
    take({{1150, 240}, {1440, 240}, {1440, 420}, {1150, 420}});
    return taken;
}

/// Inside the walls only where no building, way or walker comes. Walkers are drawn over the painting, so
/// whatever is high stands behind their ways.
void plantGardens(Scenery& scenery, double scale)
{
    // takenGround closes the whole inside of the walls to plantWoods, so trees have to be listed
    // here one by one.
    scenery.addTrees({{"beech", {288, 590}, 0.85}, {"alder", {258, 608}, 1},    {"spruce", {230, 630}, 1.1},
                      {"oak", {206, 650}, 0.95},   {"oak", {216, 678}, 0.9},    {"maple", {240, 696}, 0.8},
                      {"oak", {660, 408}, 0.8},    {"alder", {792, 372}, 0.9},  {"beech", {826, 352}, 1.05},
                      {"oak", {806, 420}, 0.9},    {"aspen", {640, 396}, 0.8},  {"oak", {1150, 700}, 0.95},
                      {"beech", {1010, 762}, 0.8}, {"aspen", {1000, 780}, 0.8}, {"oak", {1062, 752}, 0.9},
                      {"alder", {944, 812}, 0.85}, {"maple", {1110, 728}, 0.8}, {"oak", {846, 860}, 0.85},
                      {"beech", {1158, 778}, 0.9}, {"oak", {1160, 612}, 0.8},   {"alder", {1136, 596}, 0.7}});
    scenery.addBushes({{552, 520},
                       {700, 560},
                       {440, 560},
                       {466, 640},
                       {590, 690},
                       {340, 620},
                       {960, 600},
                       {740, 800},
                       {640, 740},
                       {1000, 620},
                       {1130, 620},
                       {500, 760},
                       {700, 880},
                       {560, 812}});
    scenery.addFlowerBeds({{668, 480},
                           {536, 584},
                           {756, 520},
                           {420, 650},
                           {620, 716},
                           {838, 640},
                           {1086, 712},
                           {800, 830},
                           {300, 610},
                           {950, 770}});
    constexpr Colour red{0xC8402C};
    constexpr Colour blue{0x3A6EA8};
    constexpr Colour hay{0xD8B45A};
    constexpr Colour sacks{0xB89A6C};
    // Both stalls stand just inside the square's upper left edge, from {628, 452} to {728, 400}.
    // At x 666 that edge is at about y 432, and the stall is at 440.
    scenery.add(props::marketStall(red, scale, 1), {666, 440}, 0.3);
    scenery.add(props::marketStall(blue, scale, 2), {716, 412}, 0.3);
    scenery.add(props::cart(hay, scale), {372, 728}, 0.3);
    scenery.add(props::cart(sacks, scale), {1010, 826}, 0.3);
    scenery.addPainted("scenery/well", {706, 672}, 0.5, 0.3);
    for (const Point place : {Point{692, 436}, Point{644, 446}, Point{738, 414}, Point{996, 836}})
    {
        // The place itself picks the picture: 692, 644 and 996 divide by 4 and give barrels, while
        // 738 leaves 2 and gives a box. Moving one sideways by a single point can thus swap its
        // picture.
        scenery.addPainted(static_cast<int>(place.x) % 4 == 0 ? "items/barrel" : "items/box", place, 0.36,
                           0.3);
    }
}

void plantTown(Scenery& scenery, const GroundPainter& ground)
{
    scenery.addTrees({{"oak", {470, 944}, 1.1},     {"alder", {505, 964}, 1},    {"maple", {548, 982}, 1},
                      {"oak", {120, 752}, 1.2},     {"beech", {84, 734}, 1.2},   {"alder", {60, 835}, 1.1},
                      {"alder", {1262, 756}, 1},    {"oak", {1236, 770}, 1.1},   {"spruce", {1290, 724}, 1.1},
                      {"beech", {1250, 716}, 0.9},  {"oak", {440, 356}, 1.2},    {"beech", {354, 384}, 1.2},
                      {"oak", {290, 420}, 1.2},     {"alder", {478, 340}, 1},    {"spruce", {262, 452}, 1.2},
                      {"larch", {140, 466}, 1.1},   {"oak", {1330, 470}, 1.3},   {"alder", {1372, 446}, 1.2},
                      {"beech", {1402, 508}, 1.25}, {"spruce", {1300, 436}, 1.3}});
    // The mask holds back only these woods. The trees above are set by hand and not checked
    // against it: the beech at {1250, 716} stands inside one of its polygons.
    scenery.plantWoods(ground, takenGround(ground), 9000, 0.25);
    scenery.addHouse("productionsites/empire/mill", {662, 238}, 80);
    scenery.addHouse("productionsites/empire/farm", {395, 1078}, 112);
    scenery.addHouse("productionsites/empire/sheepfarm", {990, 198}, 108);
    scenery.addHouse("productionsites/empire/lumberjacks_house", {176, 496}, 66);
    scenery.add(props::timber(ground.canvas.scale), {228, 500}, 0.3);
    scenery.addPainted("items/straw-bale1", {352, 1096}, 0.8, 0.3);
    scenery.addPainted("items/straw-bale2", {330, 1108}, 0.8, 0.3);
    scenery.addPainted("scenery/signpost", {258, 828}, 0.8, 0.3);
    // The first four lie at the foot of the upper waterfall, the other three below the second one.
    for (const Point place : {Point{1020, 404}, Point{1168, 406}, Point{1040, 400}, Point{1186, 414},
                              Point{1344, 812}, Point{1360, 824}, Point{1330, 818}})
    {
        // The remainder plus 1 gives rock1 to rock4: x 1020 leaves 0 and takes rock1, 1186 leaves
        // 2 and takes rock3.
        scenery.addPainted("scenery/rock" + std::to_string(1 + static_cast<int>(place.x) % 4), place, 0.8);
    }
    // These follow the shore in paintWaters and have to move with it.
    for (const Point place : {Point{690, 1172}, Point{748, 1158}, Point{842, 1118}, Point{918, 1086},
                              Point{1012, 1046}, Point{1122, 1002}, Point{1296, 938}, Point{1318, 930}})
    {
        // y varies the last argument between 0.45 and 0.65: 1172 leaves 2 and gives 0.65, 1158
        // leaves 0 and gives 0.45.
        scenery.addPainted("scenery/rock" + std::to_string(1 + static_cast<int>(place.x) % 4), place,
                           0.45 + 0.1 * (static_cast<int>(place.y) % 3));
    }
}

/// Trodden ground between the streets.
void paintInnerTown(GroundPainter& ground)
{
    // The two added masks shift the distance from place to place, so that the edge of the trodden
    // ground does not follow the straight sides of the polygon.
    const Mask town = ground.distance(ground.area({{130, 650},
                                                   {345, 500},
                                                   {600, 385},
                                                   {700, 405},
                                                   {800, 440},
                                                   {1180, 640},
                                                   {1175, 790},
                                                   {769, 985}})) +
                      ground.wide * 6 + ground.fine * 5;
    // The strength never exceeds 0.42, so the grass below still shows through.
    ground.blend(ground.surface("path", 6, Colour(1.15F, 1.08F, 0.95F)), smoothStep(-6, 26, town) * 0.42);
}

/// Of the castle and the walls.
Mask lastingShadows(const GroundPainter& ground)
{
    using namespace townwall;
    // The areas are added, not merged, so overlaps get darker; drawLastingShadows caps the sum.
    // The three for the walls are built from the corners in TownWall.h and follow them, while the
    // castle's has fixed points.
    return ground.area({{880, 540}, {1060, 470}, {1150, 540}, {1010, 590}, {960, 566}}) * 0.34 +
           ground.area({{frontCorner.x - 20, frontCorner.y - 4},
                        rightCorner,
                        {rightCorner.x + 26, rightCorner.y + 8},
                        {frontCorner.x + 16, frontCorner.y + 22}}) *
               0.45 +
           ground.area({{leftCorner.x, leftCorner.y + 2},
                        frontCorner,
                        {frontCorner.x, frontCorner.y + 8},
                        {leftCorner.x - 4, leftCorner.y + 10}}) *
               0.4 +
           ground.area({{leftCorner.x, leftCorner.y - 2},
                        backCorner,
                        {backCorner.x + 26, backCorner.y + 2},
                        {leftCorner.x + 26, leftCorner.y + 4}}) *
               0.4;
}

void addHarbour(Scenery& scenery, double scale)
{
    // Pier and ships have to stay below the shore of paintWaters: at x 1222 it runs at about y
    // 971, and the pier is placed at 990.
    scenery.add(props::pier(74, scale), {1222, 990}, 0);
    scenery.addPainted("units/transport/galleon", {1230, 1096}, 0.8);
    scenery.addPainted("units/transport/boat", {1290, 1008}, 0.55);
    scenery.addPainted("units/transport/boat", {1010, 1110}, 0.5);
}

// The order counts: later layers cover earlier ones, takenGround needs the water, and the shadows
// fall on the finished ground but under the scenery. The result depends on nothing but the scale,
// which is why cutMapTile can keep one for each.
Canvas paintWholeTown(double scale)
{
    GroundPainter ground(mapWidth, mapHeight, scale);
    ground.paintGrass();
    paintInnerTown(ground);
    paintWays(ground);
    paintSquare(ground);
    // Used twice, for the ground and for the furnishing, so that both agree on where the yards
    // are.
    const std::vector<Point> yards = yardsOf(Lots::inTown);
    ground.yards(yards, 110, 60);
    paintWaters(ground);
    paintFields(ground);
    ground.scatterFlowers(takenGround(ground), 260);

    Canvas painting = ground.result();
    drawLastingShadows(painting, lastingShadows(ground), 2.5);

    Scenery scenery(5, scale);
    plantTown(scenery, ground);
    plantGardens(scenery, scale);
    scenery.furnishYards(yards);
    for (const Point jets : {Point{693, 437}, Point{832, 503}})
    {
        scenery.add(props::fountain(scale), {jets.x + 30, jets.y + 66}, 0);
    }
    addHarbour(scenery, scale);
    // The scenery has only been collected so far; this puts it on the painting, above the shadows.
    scenery.drawOn(painting);
    return painting;
}

/// townmap x=… y=…: one tile of the painting.
Canvas paintTownMap(const Order& order)
{
    // The function's address is part of the key under which the painting is kept, so every tile
    // has to pass the same one.
    return cutMapTile(order, paintWholeTown);
}

const Recipe townMap("townmap", paintTownMap);

} // namespace
} // namespace art
