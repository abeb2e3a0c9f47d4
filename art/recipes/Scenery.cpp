/*
 * Collects pictures that stand on the ground, each with the point where its foot rests, and paints
 * them so that nearer ones cover farther ones. The adding methods load and scale a picture and
 * append it to the shared list of things; the canvas stays untouched until drawOn. plantWoods both
 * reads and fills that list, so whatever trees should keep away from must be added before it or be
 * marked in its mask. drawOn sorts by the height of the feet and lays the shadows under the
 * pictures.
 */
#include "art/recipes/Scenery.h"

#include "art/paint/Figures.h"
#include "art/paint/Sources.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <fstream>
#include <regex>
#include <sstream>

namespace art
{
namespace
{

/// How many pictures lie in each row and column of an animation sheet.
cv::Size sheetLayout(const std::filesystem::path& folder)
{
    std::ostringstream text;
    // If init.lua can't be opened, the text stays empty, both numbers fall back to 1, and
    // grownTree takes the whole sheet as one picture.
    text << std::ifstream(folder / "init.lua").rdbuf();
    const std::string description = text.str();
    const auto number = [&](const char* name)
    {
        std::smatch found;
        return std::regex_search(description, found, std::regex(std::string(name) + R"(\s*=\s*(\d+))"))
                   ? std::stoi(found[1])
                   : 1;
    };
    return {number("columns"), number("rows")};
}

} // namespace

Canvas grownTree(const std::string& kind)
{
    const std::filesystem::path trees = sources::file("widelands/world/immovables/trees");
    // Dead trees have no ages.
    const bool isDead = kind.starts_with("dead");
    const std::filesystem::path folder = isDead ? trees / kind : trees / kind / "old";
    const Canvas sheet = Canvas::read(folder / (isDead ? "idle.png" : "old_1.png"));
    const cv::Size layout = isDead ? cv::Size(1, 1) : sheetLayout(folder);
    // Only the top left picture of the sheet is used: 320 by 128 with 5 columns and 2 rows gives a
    // cut of 64 by 64.
    return sheet.cropped({0, 0, sheet.width() / layout.width, sheet.height() / layout.height}).trimmed();
}

// The foot is the middle of the picture's lower edge, and a shadow of 0 makes drawOn cast none.
void Scenery::add(const Canvas& picture, Point foot, double shadow)
{
    things.push_back({picture, foot, shadow});
}

void Scenery::addPainted(const std::string& name, Point foot, double size, double shadow)
{
    const Canvas picture = sources::wesnoth(name).trimmed().mirrored();
    add(picture.resized(picture.width() * size, picture.height() * size), foot, shadow);
}

void Scenery::addHouse(const std::string& name, Point foot, double width)
{
    add(figures::building(name, width, width * 1.4, 2), foot, 0.4);
}

void Scenery::addTrees(std::initializer_list<Tree> trees)
{
    for (const Tree& tree : trees)
    {
        addTree(tree);
    }
}

void Scenery::addTree(const Tree& tree)
{
    const Canvas grown = grownTree(tree.kind);
    // Its shadow falls to the right, so the trunk stands left of the middle.
    things.push_back({grown.resized(grown.width() * tree.size, grown.height() * tree.size), tree.foot, 0,
                      grown.width() * tree.size * 0.14});
}

void Scenery::addMountains(std::initializer_list<Mountain> mountains)
{
    for (const Mountain& mountain : mountains)
    {
        addMountain(mountain);
    }
}

void Scenery::addMountain(const Mountain& mountain)
{
    constexpr double size = 1.45;
    Canvas picture = sources::wesnoth("terrain/mountains/" + std::string(mountain.name)).trimmed().mirrored();
    picture = picture.resized(picture.width() * size, picture.height() * size);
    const Mask uneven = Material(picture).bumps(14, static_cast<int>(mountain.foot.x), 2) * 7;
    // The painted foot ends in a line; ours runs out into the grass.
    const Mask edge = picture.measure(
        [&](double x, double y)
        {
            // Closeness to the sides or the lower edge, whichever is less; the upper 45% get 99,
            // far beyond the fade. In a picture of 100 by 100 the point (10, 95) gives min(12, 5)
            // = 5, almost gone.
            const double side = std::min(x, picture.width() - x) * 1.2;
            return y < picture.height() * 0.45 ? 99.0 : std::min(side, picture.height() - y);
        });
    picture.keep(smoothStep(4, 26, edge + uneven));
    add(picture, mountain.foot, 0);
}

void Scenery::plantWoods(const GroundPainter& ground, const Mask& taken, int attempts, double density)
{
    constexpr std::array pines{"pine",        "pine2",        "pine3",       "pine4",
                               "pine-sparse", "pine-sparse3", "mixed-summer"};
    constexpr std::array leaves{
        "deciduous-summer", "deciduous-summer2", "deciduous-summer3",       "deciduous-summer4",
        "mixed-summer",     "mixed-summer2",     "deciduous-summer-sparse", "deciduous-summer-sparse2"};
    const Mask thickness = Material(ground.canvas).bumps(150, 77);
    const auto at = [&](const Mask& mask, double x, double y)
    {
        // Feet may lie beyond the picture, so the clamp reads the nearest edge pixel there. The
        // mask must have as many pixels to a unit as the canvas.
        return mask(std::clamp(static_cast<int>(y * ground.canvas.scale), 0, mask.rows - 1),
                    std::clamp(static_cast<int>(x * ground.canvas.scale), 0, mask.cols - 1));
    };
    for (int attempt = 0; attempt < attempts; ++attempt)
    {
        const Point foot{random.uniform(-10.0, ground.canvas.width() + 10),
                         random.uniform(60.0, ground.canvas.height() + 20)};
        // Feet above 240 get a bonus, so the woods close up towards the top. With density 0.2 the
        // limit is 0.3: a thickness of -0.1 passes at y 200 with 0.5, but fails at y 300.
        const double here = at(thickness, foot.x, foot.y) + (foot.y < 240 ? 0.6 : 0);
        bool isFree = here > 0.5 - density;
        // Twenty spots around trunk and crown, from 4 below the foot to 66 above it; one taken
        // spot refuses the place.
        for (const double dx : {-42.0, -20.0, 0.0, 20.0, 42.0})
        {
            for (const double dy : {4.0, -20.0, -46.0, -66.0})
            {
                isFree = isFree && at(taken, foot.x + dx, foot.y + dy) < 0.5F;
            }
        }
        // A place is refused only if it is close in both directions, so a tree right below another
        // fits from 21 on. Trees planted in this loop count too.
        isFree = isFree && std::ranges::none_of(things,
                                                [&](const Thing& thing) {
                                                    return std::abs(thing.foot.y - foot.y) < 21 &&
                                                           std::abs(thing.foot.x - foot.x) < 34;
                                                });
        if (isFree)
        {
            const bool isPine = foot.y < 260 || here > 1.1;
            const char* kind =
                isPine ? pines[static_cast<std::size_t>(random.uniform(0, static_cast<int>(pines.size())))]
                       : leaves[static_cast<std::size_t>(random.uniform(0, static_cast<int>(leaves.size())))];
            addPainted("terrain/forest/" + std::string(kind), foot, random.uniform(0.88, 1.12));
        }
    }
}

void Scenery::drawOn(Canvas& canvas) const
{
    std::vector<const Thing*> sorted;
    for (const Thing& thing : things)
    {
        sorted.push_back(&thing);
    }
    // Stable, so things with equal feet keep the order in which they were added.
    std::ranges::stable_sort(sorted, {}, [](const Thing* thing) { return thing->foot.y; });
    // Shadows come in a loop of their own; otherwise a shadow would darken the things already
    // drawn behind it.
    for (const Thing* thing : sorted)
    {
        if (thing->shadow > 0)
        {
            // Only the part of the ground that the shadow can reach.
            const Canvas& picture = thing->picture;
            const Box reach{thing->foot.x - picture.width(), thing->foot.y - picture.height() * 0.5,
                            picture.width() * 2 + picture.height(), picture.height()};
            const int x = std::clamp(static_cast<int>(reach.x * canvas.scale), 0, canvas.pixels.cols);
            const int y = std::clamp(static_cast<int>(reach.y * canvas.scale), 0, canvas.pixels.rows);
            const cv::Rect part = cv::Rect(x, y, static_cast<int>(reach.width * canvas.scale),
                                           static_cast<int>(reach.height * canvas.scale)) &
                                  cv::Rect(0, 0, canvas.pixels.cols, canvas.pixels.rows);
            if (!part.empty())
            {
                Canvas ground(canvas.pixels(part).clone(), canvas.scale);
                // The ground is a copy of one part, so the foot is moved by the part's corner,
                // turned from pixels back into units.
                terrain::castShadow(
                    ground, picture,
                    {thing->foot.x - part.x / canvas.scale, thing->foot.y - part.y / canvas.scale},
                    thing->shadow);
                ground.pixels.copyTo(canvas.pixels(part));
            }
        }
    }
    for (const Thing* thing : sorted)
    {
        canvas.draw(thing->picture, thing->foot.x - thing->picture.width() / 2 + thing->shift,
                    thing->foot.y - thing->picture.height());
    }
}

} // namespace art
