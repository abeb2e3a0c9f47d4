/*
 * Collects pictures with the place of their feet and paints them together at the end. The `add`
 * functions and the planting ones only append to `things`; nothing reaches a canvas before
 * `drawOn`, which lays down all shadows and then the pictures from back to front. Trees and woods
 * draw from the shared `random`, so changing the order of those calls changes the scene.
 * `plantWoods` keeps clear of what is already there and thus belongs after whatever must have its
 * room.
 */
#include "art/recipes/land/Scenery.h"

#include "art/paint/Figures.h"
#include "art/paint/Sources.h"
#include "art/recipes/land/Props.h"
#include "art/recipes/land/Trees.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace art
{
void Scenery::add(const Canvas& picture, Point foot, double shadow)
{
    things.push_back({std::make_shared<const Canvas>(picture), foot, shadow});
}

void Scenery::addPainted(const std::string& name, Point foot, double size, double shadow)
{
    const Canvas picture = figures::recoloured(sources::wesnoth(name).trimmed().mirrored(), iconTones("red"));
    const double height = picture.height() * size;
    // `size` is a factor on the trimmed picture's own height, not a height in points.
    add(scale > 1 ? figures::enlarged(picture, height, scale)
                  : picture.resized(picture.width() * size, height),
        foot, shadow);
}

void Scenery::addHouse(const std::string& name, Point foot, double width)
{
    add(figures::building(name, width, width * 1.4, scale), foot, 0.4);
}

void Scenery::addTrees(std::initializer_list<Tree> trees)
{
    for (const Tree& tree : trees)
    {
        addTree(tree);
    }
}

void Scenery::addBushes(std::initializer_list<Point> feet)
{
    for (const Point foot : feet)
    {
        // The seed comes from the place, so a bush keeps its shape when others are added, and
        // `random` isn't touched.
        add(trees::grown("bush", 13, scale, static_cast<int>(foot.x)), foot, 0.3);
    }
}

void Scenery::addFlowerBeds(std::initializer_list<Point> feet)
{
    for (const Point foot : feet)
    {
        add(props::flowerBed(24, scale, static_cast<int>(foot.x)), foot, 0.2);
    }
}

void Scenery::addTree(const Tree& tree)
{
    constexpr int shapes = 7;
    constexpr double usualHeight = 46;
    const int shape = random.uniform(0, shapes);
    // Rounded to steps of 3, so that trees of nearly the same size share a picture: a size of 0.62
    // means 28.5 and becomes 30.
    const int height = static_cast<int>(std::lround(usualHeight * tree.size / 3)) * 3;
    // A new key yields an empty pointer, which is filled through the reference. Later trees with
    // the same kind, shape and height reuse the picture.
    Picture& picture = grown[tree.kind + std::to_string(shape) + ' ' + std::to_string(height)];
    if (!picture)
    {
        picture = std::make_shared<const Canvas>(trees::grown(tree.kind, height, scale, shape));
    }
    things.push_back({picture, tree.foot, 0.42});
}

void Scenery::furnishYards(std::span<const Point> centres)
{
    const Colour stone(0x8A8478);
    const Colour earth(0x7C5430);
    const std::array<std::function<void(Point)>, 7> ideas{
        [&](Point foot) {
            add(props::timber(scale), {foot.x - 8, foot.y + 8}, 0.3);
        },
        [&](Point foot)
        {
            addTree({"aspen", {foot.x - 12, foot.y}, 0.62});
            addTree({"oak", {foot.x + 10, foot.y + 6}, 0.5});
        },
        [&](Point foot) {
            add(props::heap(stone, 34, scale, static_cast<int>(foot.x)), {foot.x, foot.y + 8}, 0.3);
        },
        [&](Point foot)
        {
            add(props::flowerBed(30, scale, static_cast<int>(foot.x)), {foot.x - 6, foot.y + 8}, 0.2);
            addPainted("scenery/rock2", {foot.x + 16, foot.y + 6}, 0.34, 0.3);
        },
        [&](Point foot) {
            addPainted("items/straw-bale1", {foot.x, foot.y + 8}, 0.62, 0.3);
        },
        [&](Point foot)
        {
            add(props::heap(earth, 40, scale, static_cast<int>(foot.x)), {foot.x + 4, foot.y + 6}, 0.3);
            addPainted("items/barrel", {foot.x - 22, foot.y + 8}, 0.36, 0.3);
        },
        [&](Point foot)
        {
            addTree({"spruce", {foot.x + 8, foot.y}, 0.6});
            addTree({"bush", {foot.x - 10, foot.y + 6}, 0.32});
        }};
    for (std::size_t i = 0; i < centres.size(); ++i)
    {
        // As 3 and 7 have no common divisor, seven yards in a row get seven different ideas, in
        // the order 0, 3, 6, 2, 5, 1, 4.
        ideas.at(i * 3 % ideas.size())(centres[i]);
    }
}

// Tries `attempts` random places and plants where the noise allows it and there is room, so the
// number of trees isn't fixed. A higher `density` lowers the threshold: 0.3 accepts all above 0.2.
void Scenery::plantWoods(const GroundPainter& ground, const Mask& taken, int attempts, double density)
{
    constexpr std::array pines{"spruce", "spruce", "spruce", "larch", "alder"};
    constexpr std::array leaves{"oak", "oak", "alder", "beech", "beech", "aspen", "maple"};
    const Mask thickness = Material(ground.canvas).bumps(150, 77);
    // Places outside the canvas read the nearest pixel at its edge, which matters because feet may
    // lie beyond it.
    const auto at = [&](const Mask& mask, double x, double y)
    {
        return mask(std::clamp(static_cast<int>(y * ground.canvas.scale), 0, mask.rows - 1),
                    std::clamp(static_cast<int>(x * ground.canvas.scale), 0, mask.cols - 1));
    };
    const auto pick = [&](const auto& kinds)
    { return kinds.at(static_cast<std::size_t>(random.uniform(0, static_cast<int>(kinds.size())))); };
    for (int attempt = 0; attempt < attempts; ++attempt)
    {
        const Point foot{random.uniform(-10.0, ground.canvas.width() + 10),
                         random.uniform(40.0, ground.canvas.height() + 20)};
        // The upper part of the map gets a bonus and grows denser woods.
        const double here = at(thickness, foot.x, foot.y) + (foot.y < 240 ? 0.6 : 0);
        bool isFree = here > 0.5 - density;
        // Nine samples cover the tree and not just its foot, from 4 below to 42 above, so its
        // crown doesn't hide anything taken either.
        for (const double dx : {-16.0, 0.0, 16.0})
        {
            for (const double dy : {4.0, -20.0, -42.0})
            {
                isFree = isFree && at(taken, foot.x + dx, foot.y + dy) < 0.5F;
            }
        }
        // Trees planted in earlier rounds count too. The box is wider than high, so rows may stand
        // closely behind each other.
        isFree = isFree && std::ranges::none_of(things,
                                                [&](const Thing& thing) {
                                                    return std::abs(thing.foot.y - foot.y) < 9 &&
                                                           std::abs(thing.foot.x - foot.x) < 15;
                                                });
        if (isFree)
        {
            // Conifers grow in the upper part and in the thick of the woods, mostly leafy trees
            // elsewhere.
            const bool isPine = foot.y < 260 || here > 1.1;
            addTree({isPine ? pick(pines) : pick(leaves), foot, random.uniform(0.78, 1.12)});
        }
    }
}

void Scenery::drawShadows(Canvas& canvas) const
{
    // Where two shadows meet, it is no darker than in one.
    Mask light = Mask::ones(canvas.pixels.size());
    const cv::Rect whole(0, 0, canvas.pixels.cols, canvas.pixels.rows);
    for (const Thing& thing : things)
    {
        const Canvas& picture = *thing.picture;
        // The part of the canvas a shadow may touch, in pixels, clipped to the canvas. It reaches
        // further right, by the height of the picture, to leave room for the shadow.
        const cv::Rect reach =
            cv::Rect(static_cast<int>((thing.foot.x - picture.width()) * canvas.scale),
                     static_cast<int>((thing.foot.y - picture.height() * 0.5) * canvas.scale),
                     static_cast<int>((picture.width() * 2 + picture.height()) * canvas.scale),
                     static_cast<int>(picture.height() * canvas.scale)) &
            whole;
        // A thing outside the canvas leaves nothing to work on.
        if (thing.shadow > 0 && !reach.empty())
        {
            // Each shadow is cast on a small white ground, so the work depends on the size of the
            // thing and not on that of the map.
            Canvas ground(cv::Mat4f(reach.size(), cv::Vec4f::all(1)), canvas.scale);
            // The foot is measured from the corner of the clipped part, so it stays right for
            // things that stick out.
            terrain::castShadow(
                ground, picture,
                {thing.foot.x - reach.x / canvas.scale, thing.foot.y - reach.y / canvas.scale}, thing.shadow);
            Mask left;
            cv::extractChannel(ground.pixels, left, 0);
            light(reach) = cv::min(light(reach), left);
        }
    }
    canvas.shade(light);
}

void Scenery::drawOn(Canvas& canvas) const
{
    drawShadows(canvas);
    // Pointers are sorted instead of the things, which leaves `things` in the order it was filled.
    std::vector<const Thing*> sorted;
    for (const Thing& thing : things)
    {
        sorted.push_back(&thing);
    }
    // Stable, so things with feet at the same height overlap in the order they were added.
    std::ranges::stable_sort(sorted, {}, [](const Thing* thing) { return thing->foot.y; });
    for (const Thing* thing : sorted)
    {
        canvas.draw(*thing->picture, thing->foot.x - thing->picture->width() / 2,
                    thing->foot.y - thing->picture->height());
    }
}

} // namespace art
