// What the cells of the world map show: wild land and the camps of robbers.

#include "art/paint/Lettering.h"
#include "art/paint/Parts.h"
#include "art/recipes/world/CellGround.h"
#include "art/recipes/world/MapCell.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <optional>

namespace art
{
namespace
{

// Paints one cell of the world map, found by its name. A table describes every land as plain data:
// peaks, a cliff, patches of ground, groves, single things and smoke. paintCell looks up the entry
// and hands its parts to a MapCell in a fixed order, from the shape of the land to what stands on
// it, then has the standing things drawn, adds the smoke and fetches the joined picture. The level
// of a camp goes on top of that. The table is shared by all orders and stays unchanged, so a
// version shifts copies of the groves and things.
struct Smoke
{
    // A point of the cell, the same in every version. In the volcano one smoke starts at (60, 24),
    // a little above the lava of the crater, which is centred on (60.5, 36).
    Point from;
    double rise;
};

// A line across the cell and how high the land stands along it.
struct Cliff
{
    // Each point has its height at the same index in `heights`, so both lists need the same
    // length. An empty line means that the land has no cliff.
    std::vector<Point> line;
    // Both cliffs of the table begin and end with 0, so that the edge grows out of level ground
    // and sinks back into it: 0, 26, 34, 27, 0 at the falls.
    std::vector<double> heights;
};

// An entry names only the fields it needs. The others keep defaults that stand for nothing there,
// and paintCell then skips their step. C++ wants the named fields in the order of their
// declaration, so moving a field here means moving it in the entries too.
struct Land
{
    // Views a literal in the table, which lives as long as the program. Its length and first
    // letter also make the seed, so a renamed land may come out with other details.
    std::string_view name;
    /// Hills and mountains, and what covers them.
    std::vector<Massif::Peak> peaks = {};
    // Only read when there are peaks.
    const char* rock = "grey";
    /// How much of the meadow is in flower.
    double flowers = 0;
    // Set where water runs out over a border, so it has to agree with the lines of the patches:
    // both sides for the brooks, right for the spring, left for the mere.
    unsigned openSides = 0;
    Cliff cliff = {};
    // Laid in this order, later ones over earlier ones. The lake needs four: sand, water of 55 by
    // 33, sand again of 34 by 17, and green of 31 by 14, which leaves an island with a beach in
    // the middle of the water.
    std::vector<MapCell::Patch> patches = {};
    // Joins two patches of water. At the falls the box runs from 35 down to 71: the stream above
    // ends at 36, and the pool, centred on 75 and reaching 8.5 up, begins at 66.5.
    std::optional<Box> waterfall = {};
    // The centres are mirrored by the version, the extents are not.
    std::vector<landscape::Grove> groves = {};
    // Some names carry a word before a colon, such as "flat:", "house:" or "pennant:". The table
    // only stores it; the whole name goes on to MapCell::place.
    std::vector<MapCell::Thing> things = {};
    // Added after everything that stands has been drawn. A land may have several: the volcano has
    // two, side by side.
    std::vector<Smoke> smoke = {};
};

// These four tint the ground of patches. This one is for the bare dirt before the hill, the forest
// camp, the cave and the valley.
constexpr Colour earthy{1.05F, 1, 0.86F};
// Darker than the earthy tint in all three channels, for the wet ground around the bog of the
// swamp.
constexpr Colour mossy{0.8F, 0.86F, 0.58F};
// For the floor of fallen leaves below the trees of the forest camp and the treefort.
constexpr Colour shady{0.75F, 0.84F, 0.52F};
// For each beach. Sand is laid first and a little larger than the water that follows, so a rim of
// it remains: around the pond 44 by 29 against 40 by 25.
constexpr Colour sandy{0.98F, 0.95F, 0.74F};

/// Brooks run from border to border.
const std::vector<Point> slowBrook{{-6, 44}, {10, 44}, {28, 39},  {46, 32},  {62, 35},
                                   {78, 46}, {94, 53}, {110, 49}, {122, 44}, {140, 44}};
// Swings the least of the three, between 39 and 50. Like the others it starts at (-6, 44) and ends
// at (140, 44), so whichever brook lies in the next cell, the water meets at the same height. Keep
// both ends when changing the bends.
const std::vector<Point> straightBrook{{-6, 44}, {12, 44}, {28, 48},  {46, 50},  {62, 46},
                                       {76, 40}, {92, 39}, {108, 42}, {122, 44}, {140, 44}};
// Swings the most, between 30 and 56. The spring ends and the mere begins at height 44 as well, so
// they join on to any brook.
const std::vector<Point> quickBrook{{-6, 44}, {10, 45}, {24, 53},  {40, 56},  {54, 50}, {64, 38},
                                    {80, 30}, {96, 33}, {110, 41}, {122, 44}, {140, 44}};

// Finds a land by its exact name, so "brook" doesn't also stand for "brook2". The reference stays
// valid until the program ends, because the table is a static that is never changed.
const Land& landNamed(const std::string& name)
{
    // Built on the first call. It reads the brooks above, which are themselves set up when the
    // program starts, so no cell may be asked for before that.
    static const std::vector<Land> lands{
        // Wild land. Nothing in it stands out, or the eye would find the same place again and again; and
        // it reaches close to the borders, so that neighbours of one kind grow together.
        {.name = "meadow", .flowers = 0.1, .groves = {{"leaves", {96, 56}, 9, 5, 9, 0.8}}},
        {.name = "blossom", .flowers = 0.75, .groves = {{"leaves", {30, 62}, 12, 7, 10, 0.9}}},
        {.name = "thicket",
         .flowers = 0.1,
         .groves = {{"leaves", {88, 32}, 26, 16, 7.5, 1.05}, {"leaves", {50, 52}, 11, 7, 9, 0.9}}},
        {.name = "boulders",
         .groves = {{"pines", {30, 26}, 15, 10, 8, 1}, {"pines", {82, 52}, 9, 6, 8, 0.9}},
         .things = {{"scenery/rock1", 15, {42, 40}},
                    {"scenery/rock2", 12, {60, 47}},
                    {"scenery/rock3", 9, {26, 45}}}},
        {.name = "oak",
         .flowers = 0.35,
         .groves = {{"leaves", {102, 36}, 5, 4, 5, 2.1}},
         .things = {{"scenery/rock4", 9, {82, 40}}}},
        {.name = "brook",
         .flowers = 0.3,
         .openSides = MapCell::left | MapCell::right,
         .patches = {{"beach", {}, 0, 0, sandy, 8.5, slowBrook}, {"water", {}, 0, 0, {}, 6, slowBrook}},
         .groves = {{"leaves", {26, 22}, 15, 8, 9},
                    {"leaves", {94, 80}, 20, 6, 9},
                    {"leaves", {66, 66}, 8, 5, 9}}},
        {.name = "brook2",
         .flowers = 0.3,
         .openSides = MapCell::left | MapCell::right,
         .patches = {{"beach", {}, 0, 0, sandy, 8.5, straightBrook},
                     {"water", {}, 0, 0, {}, 6, straightBrook}},
         .groves = {{"leaves", {78, 22}, 22, 8, 9}, {"leaves", {30, 76}, 13, 7, 9}}},
        {.name = "brook3",
         .flowers = 0.3,
         .openSides = MapCell::left | MapCell::right,
         .patches = {{"beach", {}, 0, 0, sandy, 8.5, quickBrook}, {"water", {}, 0, 0, {}, 6, quickBrook}},
         .groves = {{"leaves", {66, 30}, 10, 8, 9},
                    {"pines", {110, 68}, 12, 10, 8, 1},
                    {"leaves", {30, 66}, 13, 9, 9}}},
        {.name = "pond",
         .patches = {{"beach", {66, 46}, 44, 29, sandy}, {"water", {66, 46}, 40, 25}},
         .groves = {{"leaves", {18, 26}, 12, 9, 9}, {"leaves", {112, 78}, 13, 8, 9}},
         .things = {{"scenery/rock2", 12, {24, 62}},
                    {"scenery/rock3", 9, {104, 40}},
                    {"flat:terrain/embellishments/water-lilies-small3", 20, {56, 52}},
                    {"flat:terrain/embellishments/water-lilies-small", 18, {84, 58}}}},
        {.name = "spring",
         .openSides = MapCell::right,
         .patches = {{"beach", {60, 46}, 42, 28, sandy, 9, {{60, 46}, {92, 52}, {118, 45}, {140, 44}}},
                     {"water", {60, 46}, 38, 24, {}, 6.4, {{60, 46}, {92, 52}, {118, 45}, {140, 44}}}},
         .groves = {{"leaves", {22, 20}, 16, 8, 9}, {"leaves", {108, 76}, 17, 9, 9}},
         .things = {{"scenery/rock1", 13, {16, 60}},
                    {"flat:terrain/embellishments/water-lilies-small2", 19, {46, 50}}}},
        {.name = "mere",
         .openSides = MapCell::left,
         .patches = {{"beach", {74, 46}, 43, 30, sandy, 9, {{-10, 44}, {10, 44}, {38, 38}, {74, 46}}},
                     {"water", {74, 46}, 39, 26, {}, 6.4, {{-10, 44}, {10, 44}, {38, 38}, {74, 46}}}},
         .groves = {{"leaves", {22, 72}, 17, 10, 9}, {"pines", {108, 18}, 13, 8, 8, 1}},
         .things = {{"scenery/rock4", 11, {116, 62}},
                    {"flat:terrain/embellishments/water-lilies-small3", 20, {84, 56}}}},
        {.name = "birchwood", .groves = {{"birches", {66, 48}, 46, 28, 10}, {"leaves", {24, 28}, 12, 7, 9}}},
        {.name = "pinewood", .groves = {{"pines", {64, 50}, 48, 28, 8}, {"leaves", {108, 76}, 14, 7, 9}}},
        {.name = "hills",
         .peaks = {{{34, 54}, 16, 26}, {{64, 46}, 23, 30}, {{96, 54}, 18, 26}},
         .rock = "green",
         .groves = {{"pines", {20, 78}, 12, 6, 9, 1}, {"leaves", {108, 78}, 14, 6, 9}}},
        {.name = "mountains",
         .peaks = {{{58, 56}, 42, 38}, {{94, 62}, 26, 26}, {{26, 66}, 20, 22}},
         .groves = {{"pines", {112, 80}, 12, 6, 9, 1}, {"pines", {14, 82}, 10, 5, 9, 1}}},
        {.name = "bog",
         .patches = {{"green", {65, 44}, 62, 41, {1.15F, 1.08F, 0.8F}},
                     {"bog", {65, 44}, 62, 41, {}, 0, {}, 8}},
         .groves = {{"leaves", {65, 48}, 60, 42, 26, 0.7}},
         .things = {{"flat:terrain/swamp/reed", 26, {28, 50}},
                    {"flat:terrain/swamp/reed3", 26, {74, 38}},
                    {"flat:terrain/swamp/reed5", 26, {104, 70}},
                    {"flat:terrain/swamp/reed6", 26, {52, 82}}}},

        // Camps of robbers, by the land they hide in
        {.name = "swamp",
         .patches = {{"darkdirt", {65, 48}, 58, 36, mossy},
                     {"bog", {58, 52}, 46, 22},
                     {"bog", {104, 30}, 14, 6}},
         .groves = {{"bare", {112, 70}, 12, 14, 10}, {"bare", {58, 24}, 20, 6, 10}},
         .things = {{"items/barrel", 11, {66, 72}},
                    {"flat:items/gold-coins-small", 7, {72, 76}},
                    {"terrain/village/swampwater", 37, {44, 60}},
                    {"terrain/village/swampwater2", 37, {82, 72}},
                    {"tree:deadtree1", 36, {114, 52}},
                    {"flat:terrain/embellishments/water-lilies-small3", 14, {54, 78}}},
         .smoke = {{{84, 38}, 20}}},
        {.name = "hill",
         .peaks = {{{40, 48}, 16, 44}, {{84, 44}, 18, 46}, {{112, 56}, 17, 28}, {{16, 62}, 13, 24}},
         .rock = "green",
         .patches = {{"dirt", {70, 74}, 44, 11, earthy}},
         .groves = {{"pines", {112, 56}, 14, 12, 9, 1}, {"leaves", {16, 78}, 12, 7, 8}},
         .things = {{"items/barrel", 11, {84, 85}},
                    {"flat:items/gold-coins-small", 8, {62, 86}},
                    {"hut:productionsites/barbarians/hunters_hut", 32, {94, 80}},
                    {"terrain/village/log-cabin2", 28, {48, 84}},
                    {"scenery/fire3", 16, {72, 80}}},
         .smoke = {{{72, 68}, 50}}},
        {.name = "forest",
         .patches = {{"leaves", {65, 48}, 58, 36, shady}, {"dirt", {70, 70}, 30, 13, earthy}},
         .groves = {{"pines", {34, 56}, 26, 23, 8, 1.1},
                    {"leaves", {102, 54}, 20, 22, 8, 1.2},
                    {"pines", {70, 32}, 26, 11, 8, 1.1},
                    {"leaves", {16, 76}, 8, 5, 8}},
         .things = {{"items/box", 12, {46, 80}},
                    {"flat:items/gold-coins-small", 8, {56, 84}},
                    {"terrain/village/log-cabin", 38, {70, 76}},
                    {"scenery/fire2", 13, {92, 82}}},
         .smoke = {{{71, 40}, 20}}},
        {.name = "cave",
         .peaks = {{{60, 54}, 42, 44}, {{102, 48}, 30, 34}, {{22, 54}, 24, 28}},
         .patches = {{"dirt", {66, 75}, 46, 11, earthy}},
         .groves = {{"pines", {18, 52}, 14, 14, 9, 1}, {"pines", {116, 52}, 10, 14, 9, 1}},
         .things = {{"items/chest", 10, {72, 72}},
                    {"flat:items/gold-coins-small", 8, {80, 74}},
                    {"scenery/mine-abandoned", 36, {58, 78}},
                    {"terrain/village/camp2", 25, {102, 84}},
                    {"scenery/tent-ruin-1", 24, {24, 84}},
                    {"scenery/fire3", 14, {80, 86}}},
         .smoke = {{{80, 74}, 22}}},
        {.name = "valley",
         .peaks = {{{32, 50}, 36, 36}, {{100, 48}, 38, 36}, {{14, 62}, 18, 22}, {{116, 62}, 18, 22}},
         .patches = {{"dirt", {66, 78}, 34, 8, earthy, 9, {{67, 34}, {62, 50}, {70, 64}, {66, 78}}}},
         .groves = {{"pines", {16, 82}, 14, 6, 8, 1}, {"leaves", {116, 82}, 12, 6, 8}},
         .things = {{"items/chest", 11, {67, 66}},
                    {"flat:items/gold-coins-small", 8, {76, 69}},
                    {"terrain/village/orc2", 30, {46, 82}},
                    {"terrain/village/orc", 25, {88, 85}},
                    {"scenery/fire4", 15, {68, 84}}},
         .smoke = {{{68, 70}, 28}}},
        {.name = "ruins",
         .patches = {{"cleanroad", {66, 52}, 54, 30, {0.95F, 0.95F, 0.85F}}},
         .groves = {{"leaves", {112, 32}, 14, 12, 8}, {"leaves", {16, 78}, 12, 8, 8}},
         .things = {{"items/chest-open", 14, {78, 72}},
                    {"flat:items/gold-coins-small", 9, {86, 74}},
                    {"terrain/village/human-city-ruin2", 38, {40, 52}},
                    {"terrain/village/human-city-ruin3", 40, {72, 46}},
                    {"terrain/village/human-city-ruin", 35, {102, 62}},
                    {"scenery/village-human-burned1", 28, {58, 80}},
                    {"scenery/rubble", 20, {32, 76}},
                    {"scenery/castle-ruins3", 22, {88, 84}}},
         .smoke = {{{60, 58}, 24}}},
        {.name = "cemetery",
         .patches = {{"darkdirt", {65, 48}, 56, 34, {0.85F, 0.88F, 0.8F}}},
         .groves = {{"bare", {20, 40}, 14, 14, 10}, {"bare", {112, 40}, 12, 12, 10}},
         .things = {{"items/chest-open", 14, {58, 74}},
                    {"flat:items/gold-coins-small", 9, {66, 77}},
                    {"scenery/mausoleum12", 46, {68, 54}},
                    {"items/burial", 17, {30, 70}},
                    {"items/burial", 17, {48, 82}},
                    {"scenery/rock-cairn", 24, {96, 68}},
                    {"scenery/rock-cairn", 22, {114, 78}},
                    {"items/coffin-closed", 15, {78, 82}},
                    {"tree:deadtree3", 36, {18, 64}}}},
        {.name = "maze",
         .patches = {{"path", {65, 66}, 50, 18, {1.05F, 1, 0.88F}}},
         .groves = {{"leaves", {116, 30}, 12, 12, 8}, {"leaves", {16, 80}, 12, 6, 8}},
         .things = {{"items/chest-open", 14, {106, 86}},
                    {"flat:items/gold-coins-small", 9, {96, 87}},
                    {"house:trainingsites/atlanteans/labyrinth", 76, {67, 85}},
                    {"pennant:violet", 17, {73, 22}}}},
        {.name = "volcano",
         .peaks = {{{61, 58}, 34, 50}, {{61, 56}, 20, 26}},
         .rock = "basalt",
         .patches =
             {{"darkdirt", {65, 76}, 58, 10, {0.5F, 0.44F, 0.42F}},
              {"lava", {60.5, 36}, 9.5, 8.5},
              {"lava", {108, 78}, 13, 5, {}, 4.4, {{68, 36}, {79, 48}, {78, 57}, {90, 67}, {106, 78}}}},
         .things = {{"items/chest-open", 14, {90, 85}},
                    {"flat:items/gold-coins-medium", 11, {52, 76}},
                    {"terrain/village/orc3", 30, {28, 84}},
                    {"terrain/village/orc4", 26, {70, 86}},
                    {"scenery/fire5", 14, {49, 86}}},
         .smoke = {{{60, 24}, 22}, {{62, 28}, 20}}},
        {.name = "treefort",
         .patches = {{"leaves", {65, 50}, 58, 36, shady}},
         .groves = {{"leaves", {32, 55}, 26, 21, 9, 1.35},
                    {"leaves", {101, 57}, 22, 20, 9, 1.35},
                    {"leaves", {68, 32}, 28, 10, 9, 1.35},
                    {"leaves", {118, 30}, 6, 4, 8, 1}},
         .things = {{"items/chest-open", 14, {46, 85}},
                    {"flat:items/gold-coins-medium", 11, {92, 86}},
                    {"terrain/forest/great-tree2", 56, {36, 74}},
                    {"house:militarysites/amazons/observation_tower", 68, {68, 82}},
                    {"terrain/forest/great-tree", 56, {100, 74}},
                    {"pennant:red", 18, {71, 17}}}},
        {.name = "lake",
         .patches = {{"beach", {65, 47}, 60, 38, sandy},
                     {"water", {65, 47}, 55, 33},
                     {"beach", {66, 50}, 34, 17, sandy},
                     {"green", {66, 50}, 31, 14, {1.05F, 1.1F, 0.85F}}},
         .groves = {{"pines", {112, 26}, 14, 6, 9, 1}, {"leaves", {116, 80}, 10, 6, 8}},
         .things = {{"items/chest-open", 13, {70, 63}},
                    {"flat:items/gold-coins-medium", 8, {58, 63}},
                    {"house:militarysites/empire/blockhouse", 34, {62, 54}},
                    {"terrain/village/camp2", 20, {46, 62}},
                    {"scenery/tent-fancy-red", 26, {84, 62}},
                    {"pennant:red", 17, {64, 30}}}},
        {.name = "falls",
         .peaks = {{{26, 36}, 26, 26}, {{108, 36}, 26, 24}, {{64, 26}, 16, 22}},
         .cliff = {{{3, 52}, {22, 40}, {60, 35}, {100, 40}, {127, 52}}, {0, 26, 34, 27, 0}},
         .patches = {{"water", {}, 0, 0, {}, 13, {{70, 12}, {62, 22}, {59, 36}}},
                     {"beach", {60, 75}, 44, 11, sandy},
                     {"water", {60, 75}, 39, 8.5}},
         .waterfall = Box{52, 35, 15, 36},
         .groves = {{"pines", {14, 70}, 10, 12, 9, 1},
                    {"pines", {118, 80}, 10, 7, 9, 1},
                    {"leaves", {30, 36}, 10, 6, 9}},
         .things = {{"items/chest-open", 14, {102, 78}},
                    {"flat:items/gold-coins-medium", 11, {112, 81}},
                    {"house:militarysites/empire/sentry", 34, {96, 46}},
                    {"pennant:red", 15, {88, 17}}}},
        {.name = "oasis",
         .patches = {{"desert", {65, 47}, 62, 38},
                     {"green", {64, 46}, 38, 17, {1.1F, 1.12F, 0.8F}},
                     {"water", {64, 48}, 28, 10}},
         .groves = {{"palms", {38, 46}, 14, 12, 11, 1.4},
                    {"palms", {94, 48}, 14, 12, 11, 1.4},
                    {"palms", {66, 32}, 18, 4, 11, 1.4}},
         .things = {{"items/chest-open", 14, {44, 82}},
                    {"flat:items/gold-coins-large", 13, {46, 72}},
                    {"terrain/village/desert-camp", 32, {104, 80}},
                    {"terrain/village/desert-camp2", 25, {28, 80}},
                    {"scenery/tent-fancy-red", 32, {66, 84}},
                    {"pennant:blue", 17, {66, 55}}}},
        {.name = "desert",
         .patches = {{"desert", {65, 47}, 62, 38}},
         .things = {{"items/chest-open", 15, {58, 74}},
                    {"flat:items/gold-coins-large", 15, {86, 70}},
                    {"terrain/village/desert-camp", 32, {42, 40}},
                    {"terrain/village/desert-camp3", 32, {108, 50}},
                    {"terrain/village/desert-camp2", 25, {90, 32}},
                    {"scenery/tent-fancy-red", 44, {70, 62}},
                    {"terrain/village/desert-camp2", 27, {28, 70}},
                    {"terrain/village/desert-camp", 28, {46, 84}},
                    {"scenery/tent-shop-weapons", 26, {100, 82}},
                    {"scenery/fire3", 16, {74, 82}},
                    {"pennant:red", 20, {70, 20}},
                    {"pennant:red", 20, {112, 60}}},
         .smoke = {{{74, 70}, 26}}},
        {.name = "cliff",
         .peaks = {{{108, 38}, 28, 24}, {{20, 38}, 26, 22}},
         .rock = "dry",
         .cliff = {{{2, 62}, {18, 50}, {40, 52}, {66, 57}, {96, 52}, {128, 60}}, {0, 22, 27, 26, 25, 0}},
         .groves = {{"pines", {14, 84}, 12, 6, 9, 1}, {"pines", {118, 84}, 10, 5, 9, 1}},
         .things = {{"hut:militarysites/barbarians/citadel", 56, {66, 60}},
                    {"items/chest-open", 15, {80, 86}},
                    {"flat:items/gold-coins-large", 14, {96, 87}},
                    {"pennant:red", 20, {52, 22}},
                    {"pennant:red", 20, {78, 22}}},
         .smoke = {{{76, 18}, 16}}},
    };
    // Goes through the table from the top and takes the first match, so a second entry of the same
    // name would never be reached.
    const auto land = std::ranges::find(lands, name, &Land::name);
    if (land == lands.end())
    {
        // A misspelt name ends the order here, before any painting, and the message repeats the
        // name.
        throw std::runtime_error("there is no map cell named '" + name + "'");
    }
    return *land;
}

/// The strength of a camp, where the flag of a town would hang.
void drawLevel(Canvas& canvas, int level)
{
    // Fixed for all lands and versions, so the number is found at the same spot in every camp.
    constexpr Point middle{17, 27};
    // 13.5 and 15.5 are half of the shield's 27 by 31 and put its centre on `middle`: it spans 3.5
    // to 30.5 across and 11.5 to 42.5 down. A shield of another size needs other halves.
    canvas.drawWithShadow(parts::shield(27, 31, canvas.scale, buttonTones("blue")), middle.x - 13.5,
                          middle.y - 15.5, {.right = 0.8, .down = 1.4, .blur = 1});
    // The number sits 1.5 above the centre of the shield.
    canvas.drawCentred(lettering(std::to_string(level), canvas.scale,
                                 {.font = "text", .size = 16, .fill = {{0, colours::white}}, .outline = 1}),
                       {middle.x, middle.y - 1.5});
}

/// In each version of a land everything stands somewhere else.
Point moved(Point place, int version)
{
    // The lowest bit of the version mirrors left and right, the next one above and below. Version
    // 0 keeps the place, 1 and 2 mirror one way, 3 both ways. Version 4 has the places of 0 again,
    // though with another seed.
    return {(version & 1) != 0 ? cellWidth - place.x : place.x,
            (version & 2) != 0 ? cellHeight - place.y : place.y};
}

/// cell NAME [level=…] [version=…]: wild land or a camp.
Canvas paintCell(const Order& order)
{
    const Land& land = landNamed(order.word(0));
    // Depends on nothing but the name, so a land looks the same each time it is painted. For "oak"
    // it is 3 * 31 + 111 = 204. Names with equal length and first letter share a seed, as "mere"
    // and "maze" do with 233.
    const int seed = static_cast<int>(land.name.size() * 31 + land.name.front());
    const int version = static_cast<int>(order.number("version", 0));
    // Each version moves the seed on by 101, so that "oak" has 204, 305, 406 and so on. Details
    // drawn by chance can then differ even where the table puts things in the same place.
    MapCell cell(order.scale, seed + 101 * version, land.openSides);
    if (land.flowers > 0)
    {
        cell.strewFlowers(land.flowers);
    }
    if (!land.peaks.empty())
    {
        // Peaks are handed over as they stand in the table, without regard to the version.
        cell.raise(land.peaks, land.rock);
    }
    if (!land.cliff.line.empty())
    {
        cell.drop(land.cliff.line, land.cliff.heights);
    }
    // Patches keep their places in every version. If a brook were mirrored from top to bottom, its
    // ends might no longer meet the water of the neighbours.
    for (const MapCell::Patch& patch : land.patches)
    {
        cell.lay(patch);
    }
    if (land.waterfall)
    {
        // Comes after the patches, whose stream and pool it links.
        cell.waterfall(*land.waterfall);
    }
    // Takes a copy, because the entry is const and serves later orders too. Only the copy gets the
    // mirrored centre.
    for (landscape::Grove grove : land.groves)
    {
        grove.centre = moved(grove.centre, version);
        cell.plant(grove);
    }
    // Copied for the same reason as the groves. Only the foot is mirrored; name and size go on
    // unchanged.
    for (MapCell::Thing thing : land.things)
    {
        thing.foot = moved(thing.foot, version);
        cell.place(thing);
    }
    // Called when the last grove and the last thing have been handed over, and before the smoke.
    cell.drawStanding();
    for (const Smoke& smoke : land.smoke)
    {
        cell.smoke(smoke.from, smoke.rise);
    }
    // Fetches the finished picture, so anything meant for the cell itself has to be handed over
    // before this.
    Canvas picture = cell.joined();
    // Without a level, or with one below 1, there is no shield. That is how wild land is ordered,
    // as the table itself doesn't mark which lands are camps.
    if (const int level = static_cast<int>(order.number("level", 0)); level > 0)
    {
        drawLevel(picture, level);
    }
    return picture;
}

// Ties the word "cell" to paintCell when the program starts.
const Recipe cellRecipe("cell", paintCell);

} // namespace
} // namespace art
