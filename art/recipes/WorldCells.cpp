// The cells of the world map: rectangles of 130 by 88 points that join on all four sides, since
// every one lies on the same grass and leaves its border alone.

#include "art/paint/Figures.h"
#include "art/paint/Material.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/recipes/Masonry.h"
#include "art/recipes/Scenery.h"
#include "art/tool/Recipe.h"

#include <opencv2/core.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <mutex>
#include <stdexcept>

namespace art
{
namespace
{

constexpr double cellWidth = 130;
constexpr double cellHeight = 88;

/// Grass whose right edge continues at its left one and whose foot at its top.
Texture wrappedGrass(double scale)
{
    // The source is painted 34 points larger than the tile, and this surplus is faded back over
    // the tile's left and upper parts. At scale 2 the source is 328 pixels wide, the tile 260 and
    // the seam 68.
    constexpr double overlap = 34;
    const Canvas larger(cellWidth + overlap, cellHeight + overlap, scale);
    Texture grass =
        terrain::surface(larger, "green", 3) * 0.45 + terrain::surface(larger, "semidry", 8) * 0.55;
    grass = terrain::tinted(grass, Colour(1.06F, 1.14F, 0.94F));
    const int width = static_cast<int>(std::lround(cellWidth * scale));
    const int height = static_cast<int>(std::lround(cellHeight * scale));
    const int seamX = grass.cols - width;
    const int seamY = grass.rows - height;
    Texture wide = grass(cv::Rect(0, 0, width, grass.rows)).clone();
    for (int x = 0; x < seamX; ++x)
    {
        const double share = static_cast<double>(x) / seamX;
        // At x = 0 the column comes wholly from just beyond the tile's right edge, so it continues
        // the last column; towards seamX the tile's own grass takes over. With a seam of 68, x =
        // 17 mixes three quarters of column 277 with one quarter of column 17.
        wide.col(x) = grass.col(width + x) * (1 - share) + grass.col(x) * share;
    }
    Texture tile = wide(cv::Rect(0, 0, width, height)).clone();
    for (int y = 0; y < seamY; ++y)
    {
        const double share = static_cast<double>(y) / seamY;
        // Reads from wide, whose left and right sides already join, so that the corners join in
        // both directions. For this wide has kept the full height of the source.
        tile.row(y) = wide.row(height + y) * (1 - share) + wide.row(y) * share;
    }
    // Large light and dark spots would show as a pattern on the map.
    cv::Mat around;
    // The blur has to see the opposite edge as its neighbour, or it would bring a seam back. So
    // the tile is surrounded by copies of itself, and only the middle one is cut out afterwards.
    cv::copyMakeBorder(tile, around, height, height, width, width, cv::BORDER_WRAP);
    blur(around, 11 * scale, 11 * scale);
    const Texture slow = around(cv::Rect(width, height, width, height)).clone();
    const cv::Scalar mean = cv::mean(tile);
    // Removes 65 % of the slow changes and returns the same share of the mean, so that the overall
    // colour stays. Where the slow part is 0.5 and the mean 0.4, a value of 0.5 becomes 0.435.
    return tile - slow * 0.65 + cv::Scalar(mean[0] * 0.65, mean[1] * 0.65, mean[2] * 0.65);
}

// Builds the grass once for each scale. The lock is held while building, so a second thread waits
// instead of building it again. An empty entry means not built yet, also after a failed attempt.
// References stay valid because a std::map never moves its elements, but the pixels are shared:
// callers must clone before they paint.
const Texture& grassAt(double scale)
{
    static std::mutex mutex;
    static std::map<double, Texture> tiles;
    const std::scoped_lock lock(mutex);
    Texture& tile = tiles[scale];
    if (tile.empty())
    {
        tile = wrappedGrass(scale);
    }
    return tile;
}

/// One spot of other ground in a cell.
struct Patch
{
    // "water", "bog", "lava" and "fall" are painted by CellPainter::lay itself and ignore the
    // tint; other names are passed on to terrain::surface.
    const char* ground;
    Point centre;
    double radiusX;
    double radiusY;
    Colour tint{1, 1, 1};
};

/// Something that stands in a cell. "house:" names a building, "tree:" a single tree; anything
/// else is a painted picture.
struct Thing
{
    const char* name;
    double height;
    Point foot;
};

struct Cell
{
    std::string_view name;
    std::vector<Patch> patches;
    std::vector<Thing> things;
};

// The table is built at the first call and lives until the program ends, so the returned reference
// stays valid. The search takes the first match, hence names must differ. Patches are laid in the
// order listed: a pond's beach comes before its water, and the pool of "falls" before the fall
// that drops into it.
const Cell& cellNamed(const std::string& name)
{
    static const std::vector<Cell> cells{
        // Wild land
        {"meadow", {}, {}},
        {"flowers",
         {{"water", {52, 40}, 54, 4}},
         {{"terrain/embellishments/flowers-mixed", 30, {92, 40}},
          {"terrain/embellishments/flowers-mixed3", 30, {36, 82}},
          {"terrain/embellishments/flowers-mixed2", 28, {98, 80}}}},
        {"birches",
         {},
         {{"tree:birch", 44, {34, 54}},
          {"tree:birch", 40, {88, 50}},
          {"tree:aspen", 42, {62, 82}},
          {"tree:birch", 36, {106, 80}}}},
        {"pines",
         {{"leaves", {65, 50}, 50, 32, {0.9F, 0.95F, 0.75F}}},
         {{"terrain/forest/pine2", 66, {42, 66}},
          {"terrain/forest/pine", 62, {90, 66}},
          {"terrain/forest/pine3", 60, {66, 85}}}},
        {"hills",
         {{"hills", {65, 46}, 52, 32, {1.1F, 1.05F, 0.95F}}},
         {{"scenery/rock4", 34, {40, 46}},
          {"scenery/rock2", 32, {92, 66}},
          {"tree:spruce", 34, {72, 44}},
          {"tree:larch", 32, {28, 74}}}},
        {"pond",
         {{"beach", {64, 47}, 50, 31, {0.98F, 0.95F, 0.72F}}, {"water", {64, 47}, 42, 25}},
         {{"terrain/embellishments/water-lilies-flower-small2", 22, {46, 46}},
          {"terrain/embellishments/water-lilies-small2", 22, {80, 58}},
          {"scenery/rock3", 22, {102, 72}},
          {"tree:alder", 30, {22, 40}}}},
        {"bog",
         {{"darkdirt", {65, 48}, 50, 30, {0.8F, 0.85F, 0.6F}},
          {"bog", {50, 52}, 24, 13},
          {"bog", {88, 44}, 18, 10}},
         {{"tree:deadtree2", 42, {36, 48}},
          {"tree:deadtree4", 40, {96, 70}},
          {"terrain/embellishments/mushroom3", 24, {70, 78}}}},
        {"mountain",
         {{"hills", {65, 54}, 52, 27}},
         {{"terrain/mountains/basic2", 66, {86, 74}},
          {"terrain/mountains/basic3", 62, {46, 83}},
          {"tree:spruce", 28, {106, 84}},
          {"tree:spruce", 26, {22, 84}}}},

        // Camps of robbers, by the land they hide in
        {"swamp",
         {{"darkdirt", {65, 50}, 50, 30, {0.8F, 0.85F, 0.6F}}, {"bog", {58, 58}, 34, 15}},
         {{"terrain/village/swampwater", 44, {48, 58}},
          {"terrain/village/hut2", 42, {92, 52}},
          {"tree:deadtree1", 36, {112, 82}}}},
        {"hill",
         {{"hills", {65, 48}, 52, 30}},
         {{"scenery/rock4", 34, {34, 42}},
          {"terrain/village/camp2", 44, {54, 70}},
          {"terrain/village/camp3", 38, {96, 62}},
          {"scenery/fire3", 24, {74, 82}}}},
        {"forest",
         {{"dirt", {65, 56}, 40, 22}},
         {{"terrain/forest/mixed-summer", 56, {32, 56}},
          {"terrain/forest/pine2", 54, {100, 54}},
          {"terrain/village/log-cabin", 46, {66, 74}}}},
        {"cave",
         {{"dirt", {65, 56}, 48, 26}},
         {{"scenery/mine-abandoned", 56, {62, 62}},
          {"scenery/fire3", 22, {94, 78}},
          {"scenery/rock2", 26, {30, 76}}}},
        {"valley",
         {{"dirt", {65, 58}, 44, 20}},
         {{"terrain/mountains/basic", 48, {28, 52}},
          {"terrain/mountains/basic2", 48, {102, 52}},
          {"scenery/tent-shop-weapons", 38, {66, 76}}}},
        {"ruins",
         {{"dirt", {65, 52}, 50, 28}},
         {{"terrain/village/human-city-ruin2", 56, {46, 64}},
          {"terrain/village/human-city-ruin3", 50, {90, 58}},
          {"scenery/rubble", 24, {68, 82}}}},
        {"cemetery",
         {{"darkdirt", {65, 52}, 48, 26, {0.95F, 0.95F, 0.85F}}},
         {{"scenery/mausoleum12", 48, {62, 52}},
          {"items/burial", 26, {34, 72}},
          {"items/coffin-closed", 24, {90, 78}},
          {"tree:deadtree3", 40, {106, 58}}}},
        {"maze",
         {{"path", {65, 52}, 50, 28}},
         {{"scenery/monolith1", 40, {36, 50}},
          {"scenery/monolith2", 42, {64, 44}},
          {"scenery/monolith3", 40, {94, 52}},
          {"scenery/monolith4", 38, {50, 80}},
          {"scenery/monolith1", 36, {84, 80}}}},
        {"volcano",
         {{"darkdirt", {65, 52}, 52, 29, {0.55F, 0.48F, 0.45F}}, {"lava", {92, 66}, 20, 8}},
         {{"terrain/mountains/volcano", 72, {56, 78}},
          {"scenery/fire5", 30, {56, 34}},
          {"scenery/fire2", 20, {98, 64}}}},
        {"treefort",
         {{"leaves", {65, 54}, 46, 26}},
         {{"terrain/forest/great-tree", 72, {58, 78}},
          {"terrain/village/elven", 46, {92, 72}},
          {"terrain/village/elven2", 36, {26, 80}}}},
        {"lake",
         {{"beach", {65, 47}, 54, 32}, {"water", {65, 47}, 46, 26}},
         {{"terrain/village/coast", 48, {62, 64}}, {"scenery/rock1", 20, {104, 74}}}},
        {"falls",
         {{"hills", {65, 34}, 52, 22}, {"water", {62, 66}, 38, 14}, {"fall", {62, 44}, 15, 24}},
         {{"scenery/rock4", 36, {32, 52}},
          {"scenery/rock2", 34, {94, 52}},
          {"terrain/village/camp3", 32, {104, 82}}}},
        {"oasis",
         {{"desert", {65, 48}, 54, 32}, {"water", {66, 60}, 26, 11}},
         {{"terrain/village/desert-oasis-1", 52, {44, 62}},
          {"tree:palm_date", 46, {94, 56}},
          {"tree:palm_coconut", 42, {108, 78}}}},
        {"desert",
         {{"desert", {65, 48}, 54, 32}},
         {{"terrain/village/desert-camp", 48, {46, 60}},
          {"terrain/village/desert-camp2", 44, {92, 68}},
          {"terrain/embellishments/desert-plant5", 26, {24, 80}}}},
        {"cliff",
         {{"dryhills", {65, 46}, 54, 31}},
         {{"terrain/mountains/basic2", 62, {48, 66}},
          {"castle:", 44, {94, 58}},
          {"terrain/village/orc2", 34, {76, 82}}}},

        // Towns of players before they have a wall
        {"hamlet",
         {{"path", {65, 52}, 46, 26, {1.1F, 1.05F, 0.95F}}},
         {{"house:productionsites/empire/lumberjacks_house", 28, {46, 48}},
          {"house:productionsites/empire/hunters_house", 32, {80, 58}},
          {"house:productionsites/empire/quarry", 28, {54, 74}},
          {"tree:oak", 34, {106, 52}}}},
        {"village",
         {{"path", {65, 52}, 52, 29, {1.1F, 1.05F, 0.95F}}},
         {{"house:productionsites/empire/mill", 40, {94, 46}},
          {"house:productionsites/empire/foresters_house", 32, {42, 46}},
          {"house:productionsites/empire/brewery", 32, {68, 60}},
          {"house:productionsites/empire/lumberjacks_house", 28, {38, 70}},
          {"house:productionsites/empire/tavern", 32, {92, 74}}}},
    };
    const auto cell = std::ranges::find(cells, name, &Cell::name);
    if (cell == cells.end())
    {
        throw std::runtime_error("there is no map cell named '" + name + "'");
    }
    return *cell;
}

// Paints one cell in two stages. lay mixes patches of ground into image; beginStanding moves the
// result onto canvas; after that put draws on canvas alone. A patch laid after beginStanding would
// not show, and things put before it would be painted over. Patches and shadows are both limited
// by inside, which keeps the border as plain grass so that neighbours join.
class CellPainter
{
public:
    // The members depend on each other in the order of their declaration: border is measured on
    // canvas, and inside is derived from border. Up to 2 points from the edge nothing covers the
    // grass; from 12 points on a patch has its full strength.
    explicit CellPainter(double scale)
        : canvas(cellWidth, cellHeight, scale), image(grassAt(scale).clone()),
          border(canvas.measure(
              [](double x, double y) {
                  return std::min({x, y, cellWidth - x, cellHeight - y});
              })),
          inside(smoothStep(2, 12, border))
    {
    }

    void lay(const Patch& patch)
    {
        const Material material(canvas);
        const double radius = std::min(patch.radiusX, patch.radiusY);
        // The seed comes from the patch itself, so a cell looks the same each time it is painted.
        // Centre 52 and radius 54 give 106; moving the patch sideways also changes its outline.
        const auto seed = static_cast<int>(patch.centre.x + patch.radiusX);
        // Depth grows inwards from the patch's edge, and the bumps roughen that edge. Their height
        // follows the smaller radius so that narrow patches do not break up: a radius of 4 allows
        // 0.8, while a radius of 25 would allow 5 and is held at 3.5.
        const Mask depth = canvas.measure(shapes::ellipse(patch.centre, patch.radiusX, patch.radiusY)) +
                           material.bumps(18, seed, 2) * std::min(3.5, radius * 0.2) +
                           material.bumps(5, seed + 1, 1) * 0.6;
        const std::string ground = patch.ground;
        if (ground == "water" || ground == "bog" || ground == "lava")
        {
            const Ramp ramp =
                ground == "water" ? Ramp{{0, Colour(0x4B9A9C)}, {1, Colour(0x16557A)}}
                : ground == "bog"
                    ? Ramp{{0, Colour(0x5A6A3A)}, {1, Colour(0x2C3E28)}}
                    : Ramp{{0, Colour(0xC23A10)}, {0.5F, Colour(0xFF9A28)}, {1, Colour(0xFFE68A)}};
            // The difference of two steps makes a band: a dark bank that rises from 4 points
            // outside the edge and is gone 0.8 inside it. The pale line further down works the
            // same way, but has a weight of 0 for bog and lava.
            mixIn(material.plain(Colour(0x2A2418)),
                  (smoothStep(-4, -0.5, depth) - smoothStep(-0.5, 0.8, depth)) * 0.35);
            mixIn(colourise(smoothStep(0, 16, depth) +
                                noise(canvas.pixels.size(), 16 * canvas.scale, 3 * canvas.scale, 9, 2) * 0.09,
                            ramp),
                  smoothStep(-0.6, 0.9, depth));
            mixIn(material.plain(Colour(0xEEF8F6)),
                  (smoothStep(0.6, 1.8, depth) - smoothStep(1.8, 3.4, depth)) *
                      (ground == "water" ? 0.5 : 0.0));
            return;
        }
        if (ground == "fall")
        {
            // The noise is 2.4 points wide and 22 high, which draws it out into upright threads of
            // falling water.
            const Mask streams =
                noise(canvas.pixels.size(), 2.4 * canvas.scale, 22 * canvas.scale, 7, 2) * 0.25 + 0.6;
            // The distance to the sides of a rectangle, not of an ellipse, and without bumps, so
            // that the fall keeps straight edges.
            const Mask shape = canvas.measure(
                [&](double x, double y)
                {
                    return std::min(patch.radiusX - std::abs(x - patch.centre.x),
                                    patch.radiusY - std::abs(y - patch.centre.y));
                });
            mixIn(colourise(streams, {{0, Colour(0x6AAABC)}, {1, Colour(0xFFFFFF)}}),
                  smoothStep(0, 3, shape));
            return;
        }
        mixIn(terrain::tinted(terrain::surface(canvas, ground, seed), patch.tint),
              smoothStep(-2, 6, depth) * 0.94);
    }

    // Ends the laying of ground. Evening out the grass and tinting can push values out of the
    // range 0 to 1, so they are clamped before they cover the whole canvas.
    void beginStanding()
    {
        canvas.paint(Texture(cv::max(cv::min(image, 1), 0)), Mask::ones(canvas.pixels.size()));
    }

    void put(const Canvas& picture, Point foot, double shadow = 0.4)
    {
        // Nothing may touch the border, or neighbours would cut it.
        const double x = std::clamp(foot.x, picture.width() / 2 + 2,
                                    std::max(picture.width() / 2 + 2, cellWidth - 2 - picture.width() / 2));
        // std::clamp needs its lower bound not to exceed the upper one, which holds here for
        // pictures up to 84 points high; pictureOf asks for 82 at most. For the width the std::max
        // above sees to it.
        const double y = std::clamp(foot.y, picture.height() + 2, cellHeight - 2);
        Canvas ground = canvas;
        // The shadow may reach further than the picture, so it is cast on a second canvas, and
        // keep(inside) fades it out towards the border before it is drawn back. The picture
        // follows on top of it.
        terrain::castShadow(ground, picture, {x, y}, shadow);
        ground.keep(inside);
        canvas.draw(ground, 0, 0);
        canvas.draw(picture, x - picture.width() / 2, y - picture.height());
    }

    // Public because paintWalledCell draws walls and towers straight onto it, without the shadow
    // and the limits of put.
    Canvas canvas;

private:
    void mixIn(const Texture& above, const Mask& coverage)
    {
        image = terrain::blended(image, above, coverage.mul(inside));
    }

    Texture image;
    Mask border;
    Mask inside;
};

/// A thing's picture, as high as asked but never higher than a cell.
Canvas pictureOf(const Thing& thing, double scale)
{
    const std::string name = thing.name;
    // Six points less than the cell, so that put finds room for its margin of 2 above and below.
    const double height = std::min(thing.height, cellHeight - 6);
    if (name.starts_with("house:"))
    {
        return figures::building(name.substr(6), height * 1.1, height, scale);
    }
    if (name.starts_with("castle:"))
    {
        return masonry::tower(true, height, scale);
    }
    if (name.starts_with("tree:"))
    {
        const Canvas tree = figures::withoutShadow(grownTree(name.substr(5)), 4);
        return tree.fitted(300, height);
    }
    // Trimmed before fitting, so that the asked height applies to what is visible and not to an
    // empty margin around it.
    const Canvas picture = sources::wesnoth(name).trimmed().mirrored();
    return picture.fitted(cellWidth - 8, height);
}

/// cell NAME: wild land, a camp, or a small town.
Canvas paintCell(const Order& order)
{
    const Cell& cell = cellNamed(order.word(0));
    CellPainter painter(order.scale);
    for (const Patch& patch : cell.patches)
    {
        painter.lay(patch);
    }
    painter.beginStanding();
    // The table is shared and constant, so a copy is sorted. Lower feet are nearer and are drawn
    // later: in "hills" the spruce at y 44 comes before the rock at 46, although it is listed
    // after it. Equal feet keep the table's order.
    std::vector<Thing> things = cell.things;
    std::ranges::stable_sort(things, {}, [](const Thing& thing) { return thing.foot.y; });
    for (const Thing& thing : things)
    {
        // Flowers, lilies and other embellishments lie flat and fires give light, so neither casts
        // a shadow.
        const bool isFlat = std::string(thing.name).starts_with("terrain/embellishments") ||
                            std::string(thing.name).starts_with("scenery/fire");
        painter.put(pictureOf(thing, order.scale), thing.foot, isFlat ? 0 : 0.38);
    }
    return painter.canvas;
}

/// walledcell 3|4|5|6: a player's town inside its wall, larger with every step.
Canvas paintWalledCell(const Order& order)
{
    struct Size
    {
        double radius;
        double wallHeight;
        double towerHeight;
        std::vector<Thing> houses;
    };
    static const std::array<Size, 4> sizes{{
        {42,
         5,
         15,
         {{"house:militarysites/empire/sentry", 32, {66, 50}},
          {"house:productionsites/empire/foresters_house", 24, {42, 58}},
          {"house:warehouses/empire/warehouse", 24, {90, 57}},
          {"house:productionsites/empire/brewery", 26, {66, 70}}}},
        {47,
         6,
         18,
         {{"house:militarysites/empire/castle", 42, {65, 54}},
          {"house:productionsites/empire/foresters_house", 24, {36, 59}},
          {"house:warehouses/empire/warehouse", 25, {95, 59}},
          {"house:productionsites/empire/tavern", 24, {48, 69}},
          {"house:productionsites/empire/brewery", 26, {78, 71}}}},
        {51,
         7,
         21,
         {{"house:militarysites/empire/castle", 50, {54, 57}},
          {"house:warehouses/empire/headquarters", 36, {88, 57}},
          {"house:productionsites/empire/foresters_house", 25, {30, 60}},
          {"house:warehouses/empire/warehouse", 25, {101, 64}},
          {"house:productionsites/empire/brewery", 26, {68, 75}},
          {"house:productionsites/empire/tavern", 25, {42, 70}}}},
        {54,
         8,
         24,
         {{"house:militarysites/empire/castle", 58, {62, 60}},
          {"house:warehouses/empire/headquarters", 40, {96, 60}},
          {"house:militarysites/empire/tower", 34, {30, 52}},
          {"house:productionsites/empire/inn", 28, {36, 68}},
          {"house:productionsites/empire/brewery", 27, {56, 77}},
          {"house:productionsites/empire/tavern", 27, {84, 75}}}},
    }};
    // The word 3 picks the first row and 6 the last. Other numbers make at() throw, even those
    // below 3, since a negative index turns into a huge one; a word that does not start with a
    // number makes std::stoi throw.
    const Size& size = sizes.at(static_cast<std::size_t>(std::stoi(order.word(0)) - 3));
    const Point middle{65, 54};
    const Point left{middle.x - size.radius, middle.y};
    const Point back{middle.x, middle.y - size.radius / 2};
    const Point right{middle.x + size.radius, middle.y};
    const Point front{middle.x, middle.y + size.radius / 2};

    CellPainter painter(order.scale);
    // The trodden ground reaches a little past the wall on all sides: for radius 54 it measures 59
    // by about 31, against the wall's 54 by 27.
    painter.lay({"path", middle, size.radius + 5, size.radius * 0.58, {1.12F, 1.05F, 0.95F}});
    painter.beginStanding();
    const Canvas leftTower = masonry::tower(true, size.towerHeight, order.scale);
    const Canvas rightTower = masonry::tower(false, size.towerHeight, order.scale);
    const auto putTower = [&](const Canvas& tower, Point foot)
    { painter.canvas.draw(tower, foot.x - tower.width() / 2, foot.y - tower.height() + 3); };
    const auto wall = [&](Point from, Point to, int seed, double light, bool isFar)
    {
        masonry::drawWall(painter.canvas, {.from = from,
                                           .to = to,
                                           .height = size.wallHeight,
                                           .seed = seed,
                                           .light = light,
                                           .isFarSide = isFar});
    };
    // The far walls and the back tower come first, then the houses from back to front, then the
    // near walls and the remaining towers. Drawn in another order, the houses would stand in front
    // of the near wall or behind the far one. The corners, seeds and lights match those in
    // TownWall.
    wall(left, back, 3, 0.95, true);
    wall(back, right, 4, 1.05, true);
    putTower(rightTower, back);
    std::vector<Thing> houses = size.houses;
    std::ranges::stable_sort(houses, {}, [](const Thing& house) { return house.foot.y; });
    for (const Thing& house : houses)
    {
        // The front wall hides the feet of those that stand close to it.
        const double ground =
            middle.y + size.radius / 2 * (1 - std::abs(house.foot.x - middle.x) / size.radius) - 4;
        // Feet are held 4 points above the front wall's line. With radius 47 the tavern at (48,
        // 69) has its limit at 54 + 23.5 * (1 - 17 / 47) - 4 = 65 and moves up to it.
        painter.put(pictureOf(house, order.scale), {house.foot.x, std::min(house.foot.y, ground)}, 0.3);
    }
    wall(left, front, 1, 1.12, false);
    wall(front, right, 2, 0.84, false);
    putTower(leftTower, left);
    putTower(rightTower, right);
    putTower(leftTower, front);
    return painter.canvas;
}

/// marchline: one dash of the line that an army follows; it repeats in its length.
Canvas paintMarchLine(const Order& order)
{
    Canvas canvas = order.canvas();
    const double middle = order.height / 2;
    // The tip stops 3 points before the right edge and the body starts 5 after the left one, so
    // that a gap remains between the dashes when the picture repeats.
    const Mask dash = canvas.measure(shapes::convex({{5, middle - 4},
                                                     {order.width - 10, middle - 4},
                                                     {order.width - 3, middle},
                                                     {order.width - 10, middle + 4},
                                                     {5, middle + 4},
                                                     {10, middle}}));
    // One measured shape serves three layers, from the widest to the narrowest: ink reaching 1.2
    // points beyond the edge, yellow up to the edge, and a pale core that starts 1.8 inside it.
    canvas.paint(colours::ink, canvas.deeper(dash, -1.2) * 0.8);
    canvas.paint(Colour(0xFFD85A), canvas.deeper(dash, 0));
    canvas.paint(Colour(0xFFF6CC), canvas.deeper(dash, 1.8) * 0.7);
    return canvas;
}

const Recipe cellRecipe("cell", paintCell);
const Recipe walledCell("walledcell", paintWalledCell);
const Recipe marchLine("marchline", paintMarchLine);

} // namespace
} // namespace art
