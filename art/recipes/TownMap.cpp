// The painting under the town: meadows, river and falls, sea, roads, the paved square, and a yard
// for every building. Buildings, walls and whatever moves are drawn on top by the program.

#include "art/recipes/MapTiles.h"
#include "art/recipes/Scenery.h"

#include <array>

namespace art
{
namespace
{

constexpr double mapWidth = 1440;
constexpr double mapHeight = 1200;

/// Upper left corners of the lots; the ground's middle lies at (68, 94) of each.
constexpr std::array<Point, 13> lots{{{527, 336},
                                      {420, 395},
                                      {310, 454},
                                      {557, 464},
                                      {442, 520},
                                      {338, 579},
                                      {704, 539},
                                      {595, 597},
                                      {499, 658},
                                      {1004, 558},
                                      {865, 614},
                                      {746, 669},
                                      {641, 730}}};

// Lays earth first and cobbles after it, so that the stones lie on top where a street meets a
// country road. Ways that leave the map run on to x = -20, so their ends stay out of sight. The
// longer earth ways are repeated in takenGround with fewer points; a way moved here has to move
// there too, or trees may grow on it.
void paintWays(GroundPainter& ground)
{
    const Texture earth = ground.surface("dirt", 4, Colour(1.12F, 1.05F, 0.95F));
    ground.road({{-20, 700}, {40, 735}, {230, 838}, {430, 943}, {630, 1052}, {700, 1094}, {764, 1142}}, 30,
                earth);
    ground.road({{290, 690}, {225, 760}, {190, 815}, {90, 900}, {-20, 985}}, 32, earth);
    ground.road(
        {{232, 748}, {330, 768}, {440, 800}, {600, 866}, {757, 934}, {980, 828}, {1190, 718}, {1238, 684}},
        22, earth);
    ground.road({{620, 1048}, {760, 1000}, {900, 960}, {1040, 925}, {1150, 896}}, 18, earth);
    ground.road({{757, 932}, {775, 985}}, 18, earth);

    const Texture cobbles = ground.surface("road", 5, Colour(1.4F, 1.3F, 1.14F));
    ground.road({{288, 690}, {345, 638}, {595, 503}, {690, 455}}, 32, cobbles);
    ground.road({{452, 722}, {520, 688}, {663, 614}, {790, 545}}, 24, cobbles);
    ground.road({{612, 796}, {772, 712}, {905, 640}, {1010, 585}}, 24, cobbles);
    ground.road({{305, 640}, {430, 702}, {560, 764}, {700, 834}, {757, 858}, {1000, 740}, {1140, 672}}, 18,
                cobbles);
    ground.road({{650, 470}, {740, 560}, {860, 620}, {1000, 690}}, 22, cobbles);
}

void paintSquare(GroundPainter& ground)
{
    const std::vector<Point> corners{{628, 452}, {728, 400}, {1010, 548}, {905, 602}};
    // Distances count from the edge, positive inside, and each layer below picks its band from
    // them. At 3 the pale rim has its full weight of 0.9; at 6.5 it is gone and the dark line has
    // its full 0.45; from 8 inwards the bare paving is left. The paving has to come before rim and
    // line, or it would cover them.
    const Mask distances = ground.distance(ground.area(corners));
    ground.darken(smoothStep(-7, 0, distances).mul(1 - smoothStep(0, 2, distances)) * 0.35);
    ground.blend(ground.surface("paving", 7, Colour(1.16F, 1.06F, 0.9F)), smoothStep(-0.5, 1, distances));
    ground.blend(Colour(0xBDAD8F), smoothStep(0, 1, distances).mul(1 - smoothStep(5, 6, distances)) * 0.9);
    ground.darken(smoothStep(5.2, 6, distances).mul(1 - smoothStep(7, 8, distances)) * 0.45);
}

// Shapes two pieces of river and the sea, then paints cliffs, water and falls in that order. Each
// fall bridges a gap: the first spans x 1018 to 1163 and y 256 to 388, between the upper river's
// end at (1090, 246) and the lower one's start at (1090, 398). Moving a river's end means moving
// its fall and cliff as well.
void paintWaters(GroundPainter& ground)
{
    constexpr Colour riverDeep{0x1A5C80};
    constexpr Colour riverShallow{0x3D8C99};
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
    // These two corners are added after the smoothing so that they stay sharp. They lie 10 points
    // outside the map and close the outline where nobody sees it.
    shore.push_back({1450, 1210});
    shore.push_back({590, 1210});
    // Cove and sea become one mask, so that they are painted as a single water without a shore
    // between them.
    const Mask sea = cv::max(ground.area(shore), cove);

    // The second list pairs with the first, one number for each point: 0 at the left end, and 134
    // at the two points beside the first fall, which is 132 high. A point added to one list needs
    // a partner in the other.
    ground.cliff({{905, 300}, {960, 270}, {1015, 256}, {1165, 256}, {1230, 268}, {1330, 300}, {1441, 318}},
                 {0, 84, 134, 134, 120, 84, 66}, 21);
    ground.cliff({{1225, 742}, {1300, 712}, {1357, 697}, {1441, 690}}, {0, 74, 106, 112}, 31);
    ground.water(upper, {riverDeep, riverShallow, 9});
    ground.water(lower, {riverDeep, riverShallow, 10});
    ground.water(sea, {Colour(0x0C406B), Colour(0x3899A3), 30, true});
    ground.waterfall({1018, 256, 145, 132}, 51);
    ground.waterfall({1359, 697, 109, 105}, 52);
}

// takenGround does not read these outlines but covers them with three rough ones of its own: one
// for the first three fields, one for the next two and one for the last four. A field moved out of
// its cover could get trees on it.
void paintFields(GroundPainter& ground)
{
    constexpr Colour wheat{0xD6B04E};
    constexpr Colour leaves{0x7C9634};
    constexpr Colour earth{0x96683E};
    ground.field({{330, 196}, {392, 165}, {462, 200}, {400, 231}}, wheat, false, 60);
    ground.field({{396, 163}, {452, 135}, {522, 170}, {466, 198}}, leaves, true, 61);
    ground.field({{474, 196}, {530, 168}, {590, 198}, {534, 226}}, earth, false, 62);
    ground.field({{726, 200}, {790, 168}, {856, 201}, {792, 233}}, wheat, true, 63);
    ground.field({{796, 165}, {850, 138}, {916, 171}, {862, 198}}, earth, false, 64);
    ground.field({{30, 1092}, {110, 1052}, {196, 1095}, {116, 1135}}, wheat, true, 65);
    ground.field({{116, 1048}, {190, 1011}, {276, 1054}, {202, 1091}}, leaves, false, 66);
    ground.field({{124, 1139}, {202, 1100}, {288, 1143}, {210, 1182}}, earth, true, 67);
    ground.field({{206, 1096}, {280, 1059}, {352, 1095}, {278, 1132}}, Colour(0xC4BE54), false, 68);
}

/// Where nothing may be planted: water, ways, fields, and everything inside the walls.
Mask takenGround(const GroundPainter& ground)
{
    // Assigning a cv::Mat shares its pixels, so the clone keeps the outlines gathered here out of
    // the painter's own wet mask.
    Mask taken = ground.wet.clone();
    const auto take = [&](const std::vector<Point>& corners)
    { taken = cv::max(taken, ground.area(corners)); };
    take({{40, 590}, {600, 280}, {770, 230}, {1110, 260}, {1330, 460}, {1340, 710}, {1215, 740}, {760, 970}});
    take({{320, 140}, {650, 130}, {650, 245}, {320, 240}});
    take({{700, 145}, {990, 110}, {1010, 220}, {700, 235}});
    take({{0, 1005}, {440, 1000}, {440, 1200}, {0, 1200}});
    take({{1190, 680}, {1440, 660}, {1440, 830}, {1190, 830}});
    take({{1150, 240}, {1440, 240}, {1440, 420}, {1150, 420}});
    for (const std::vector<Point>& way :
         {std::vector<Point>{{-20, 700}, {230, 838}, {630, 1052}, {764, 1142}},
          std::vector<Point>{{290, 690}, {190, 815}, {90, 900}, {-20, 985}},
          std::vector<Point>{{620, 1048}, {760, 1000}, {1150, 895}},
          std::vector<Point>{{232, 748}, {440, 800}, {757, 934}, {1260, 716}}})
    {
        // Ways are taken 50 wide, although the widest earth way is painted 32 wide, which leaves 9
        // points free on either side. The maximum joins the masks without adding up where they
        // overlap.
        taken = cv::max(taken, ground.canvas.deeper(terrain::road(ground.canvas, way, 50), 0));
    }
    return taken;
}

// Fills the scenery; paintWholeTown draws it later with drawOn. Most things stand at fixed spots,
// while plantWoods receives the mask of taken ground. That mask starts from ground.wet, so the
// waters must have been painted before.
void plantTown(Scenery& scenery, const GroundPainter& ground)
{
    scenery.addMountains({{"basic", {40, 118}},
                          {"basic2", {118, 96}},
                          {"basic3", {205, 112}},
                          {"basic", {290, 92}},
                          {"basic2", {1100, 78}},
                          {"basic3", {1180, 100}},
                          {"basic2", {1270, 86}},
                          {"basic", {1350, 110}},
                          {"basic3", {1420, 92}}});
    // Inside the walls only where no building, way or walker comes.
    scenery.addTrees({{"alder", {640, 352}, 1.2},   {"aspen", {820, 322}, 1.2},   {"oak", {856, 314}, 1.3},
                      {"maple", {775, 340}, 1.1},   {"alder", {520, 372}, 1.1},   {"oak", {470, 440}, 1.1},
                      {"spruce", {300, 596}, 1.2},  {"larch", {278, 580}, 1.1},   {"oak", {226, 584}, 1.3},
                      {"alder", {186, 590}, 1.2},   {"maple", {240, 536}, 1.2},   {"spruce", {166, 566}, 1.2},
                      {"oak", {1146, 636}, 1.1},    {"alder", {1010, 742}, 1.1},  {"oak", {842, 812}, 1.1},
                      {"aspen", {905, 782}, 1.1},   {"oak", {470, 985}, 1.35},    {"alder", {505, 962}, 1.3},
                      {"maple", {540, 1004}, 1.3},  {"beech", {448, 1030}, 1.3},  {"oak", {935, 915}, 1.3},
                      {"aspen", {880, 942}, 1.3},   {"alder", {1000, 885}, 1.25}, {"oak", {120, 800}, 1.3},
                      {"beech", {88, 780}, 1.3},    {"alder", {60, 835}, 1.3},    {"alder", {1262, 806}, 1.3},
                      {"oak", {1232, 856}, 1.35},   {"beech", {1200, 790}, 1.3},  {"oak", {820, 1056}, 1.3},
                      {"alder", {780, 1076}, 1.25}, {"oak", {440, 306}, 1.3},     {"beech", {354, 334}, 1.3},
                      {"oak", {300, 372}, 1.3},     {"oak", {1330, 470}, 1.4},    {"alder", {1372, 446}, 1.3},
                      {"beech", {1402, 508}, 1.35}, {"spruce", {1300, 436}, 1.3}});
    scenery.plantWoods(ground, takenGround(ground), 3200, 0.08);
    scenery.addHouse("productionsites/empire/mill", {662, 238}, 80);
    scenery.addHouse("productionsites/empire/farm", {395, 1078}, 112);
    scenery.addHouse("productionsites/empire/sheepfarm", {990, 198}, 108);
    scenery.addPainted("scenery/tent-shop-weapons", {735, 694}, 0.95, 0.3);
    scenery.addPainted("scenery/well", {540, 650}, 0.75, 0.3);
    scenery.addPainted("items/straw-bale1", {352, 1096}, 0.9, 0.3);
    scenery.addPainted("items/straw-bale2", {330, 1108}, 0.9, 0.3);
    scenery.addPainted("scenery/signpost", {208, 808}, 0.9, 0.3);
    for (const Point place : {Point{1020, 404}, Point{1168, 406}, Point{1040, 400}, Point{1186, 414},
                              Point{1344, 812}, Point{1360, 824}, Point{1330, 818}})
    {
        // The picture follows from the place: x % 4 gives 0 to 3, hence rock1 to rock4. The rock
        // at x = 1186 leaves 2 and becomes rock3; shifting it by a single point changes its
        // picture as well.
        scenery.addPainted("scenery/rock" + std::to_string(1 + static_cast<int>(place.x) % 4), place, 0.8);
    }
    for (const Point place :
         {Point{690, 1172}, Point{748, 1158}, Point{842, 1118}, Point{918, 1086}, Point{1012, 1046},
          Point{1122, 1002}, Point{1206, 968}, Point{1296, 938}, Point{1318, 930}})
    {
        // Here the place sets the size too: y % 3 leads to 0.45, 0.55 or 0.65. At (690, 1172) both
        // remainders are 2, so rock3 is drawn at 0.65.
        scenery.addPainted("scenery/rock" + std::to_string(1 + static_cast<int>(place.x) % 4), place,
                           0.45 + 0.1 * (static_cast<int>(place.y) % 3));
    }
}

/// A basin of stone round a column; the program lets the water play over it.
Canvas paintFountain(double scale)
{
    Canvas canvas(80, 62, scale);
    const double middle = 40;
    const auto oval = [&](double y, double radiusX, double radiusY, Colour colour) {
        canvas.paint(colour,
                     canvas.deeper(canvas.measure(shapes::ellipse({middle, y}, radiusX, radiusY)), 0));
    };
    oval(43, 38.5, 18.4, Colour(0x281E16));
    oval(42, 37.4, 17.6, Colour(0x968A70));
    oval(39.4, 37.4, 17.4, Colour(0x463A2A));
    oval(39, 36.8, 16.8, Colour(0xD6CAAC));
    oval(39.2, 32, 14.6, Colour(0x5C503E));
    oval(40.4, 31.2, 13.6, Colour(0x34829F));
    oval(41.4, 24, 9, Colour(0x5CB2C6));
    oval(42, 12, 4.4, Colour(0xBEE8EC));
    // The column stands in the water, so it follows the lower basin. It precedes the upper bowl,
    // whose first oval reaches from y 12.4 to 23.6 and hides the column's top at 16.
    canvas.paint(Colour(0x463A2A), shapes::rounded({middle - 4.2, 16, 8.4, 27}, 1));
    canvas.paint(Colour(0xBCB094), shapes::rounded({middle - 3.4, 16, 6.8, 26}, 1));
    oval(18, 13.6, 5.6, Colour(0x463A2A));
    oval(17.4, 13, 5, Colour(0xD6CAAC));
    oval(17.4, 10, 3.2, Colour(0x6EBED0));
    return canvas;
}

// Paints the map from the bottom up: the GroundPainter takes everything flat, the fixed shadows go
// onto its result, and the scenery comes last. Waters follow ways and yards so that they cover
// whatever reaches past a bank, and they precede plantTown, which has to know where it is wet.
Canvas paintWholeTown(double scale)
{
    GroundPainter ground(mapWidth, mapHeight, scale);
    ground.paintGrass();
    // Trodden ground between the streets.
    const Mask town = ground.distance(ground.area({{100, 575},
                                                   {345, 452},
                                                   {600, 325},
                                                   {700, 385},
                                                   {800, 420},
                                                   {1180, 560},
                                                   {1215, 670},
                                                   {757, 900}})) +
                      ground.wide * 6 + ground.fine * 5;
    // The noise in town makes the border wander instead of following the outline. Earth fades in
    // over 32 points and covers at most 0.45 of the grass; halfway, at a value of 10, it covers
    // 0.225.
    ground.blend(ground.surface("path", 6, Colour(1.15F, 1.08F, 0.95F)), smoothStep(-6, 26, town) * 0.45);
    paintWays(ground);
    paintSquare(ground);
    for (const Point lot : lots)
    {
        ground.yard({lot.x + 68, lot.y + 94}, 110, 60);
    }
    paintWaters(ground);
    paintFields(ground);

    Canvas painting = ground.result();
    // The castle and the walls always stand, so their shadows belong to the ground.
    const Mask shadows = ground.area({{810, 520}, {1060, 470}, {1150, 540}, {1010, 590}, {960, 566}}) * 0.34 +
                         ground.area({{757, 918}, {1196, 702}, {1220, 712}, {780, 932}}) * 0.4 +
                         ground.area({{90, 582}, {606, 324}, {634, 338}, {116, 594}}) * 0.34;
    Canvas dark(mapWidth, mapHeight, scale);
    // The three weights add up to 1.08, so the cap keeps the coverage within 1 however the
    // outlines are moved. The shadows get a canvas of their own because the blur must soften them
    // and not the ground.
    dark.paint(Colour(0x0A0C1C), cv::min(shadows, 1));
    painting.draw(dark.blurred(2.5), 0, 0);

    Scenery scenery(5);
    plantTown(scenery, ground);
    for (const Point jets : {Point{693, 437}, Point{832, 503}})
    {
        // The foot lies 30 to the right of the jets' point and 66 below it: (693, 437) gives (723,
        // 503).
        scenery.add(paintFountain(scale), {jets.x + 30, jets.y + 66}, 0);
    }
    // Comes after the shadows, so that they darken the ground and not what stands on it.
    scenery.drawOn(painting);
    return painting;
}

/// townmap x=… y=…: one tile of the painting.
Canvas paintTownMap(const Order& order)
{
    return cutMapTile(order, paintWholeTown);
}

const Recipe townMap("townmap", paintTownMap);

} // namespace
} // namespace art
