/*
 * Paints one cell of the world map, layer by layer. The constructor lays the common grass and
 * measures two masks that later steps share: `border`, the distance to the edge, which is larger
 * where a brook may leave, and `inside`, which fades most changes of the ground out before the
 * edge. Ground is painted on the canvas at once, while standing things and pennants are collected
 * until drawStanding(). joined() comes last and covers the outermost line with the common grass
 * again.
 */
#include "art/recipes/world/MapCell.h"

#include "art/paint/Figures.h"
#include "art/paint/Sources.h"
#include "art/recipes/land/Masonry.h"
#include "art/recipes/world/CellGround.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>

namespace art
{

// `depths` runs from the shore at 0 to the deepest place at 1. `foam` is the strength of the light
// line along the shore; lava has 0 and gets none.
struct MapCell::Liquid
{
    std::string_view name;
    Ramp depths;
    double foam;
};

namespace
{

using Liquid = MapCell::Liquid;

// Null means that the ground is no liquid; lay() then paints a surface instead.
const Liquid* liquidNamed(std::string_view name)
{
    static const std::array liquids{
        Liquid{"water", {{0, Colour(0x62B0AC)}, {0.35F, Colour(0x2E7E98)}, {1, Colour(0x16507A)}}, 0.55},
        Liquid{"bog", {{0, Colour(0x7C8A5A)}, {0.4F, Colour(0x4C6C5A)}, {1, Colour(0x2C4C4C)}}, 0.12},
        Liquid{"lava", {{0, Colour(0xB42C0C)}, {0.4F, Colour(0xFF8A20)}, {1, Colour(0xFFE98C)}}, 0},
    };
    const auto found = std::ranges::find(liquids, name, &Liquid::name);
    return found == liquids.end() ? nullptr : &*found;
}

/// Where a brook runs into the next cell, the border lies further out.
double distanceToBorder(double x, double y, unsigned openSides)
{
    // The gap is 26 points on the brook's row and falls to 0 at 13 points above or below it. At x
    // = 0, y = 44 the distance is 26 if the left side is open and 0 if it is closed.
    const double gap = std::max(0.0, 13 - std::abs(y - MapCell::brookRow)) * 2;
    return std::min({x + ((openSides & MapCell::left) != 0 ? gap : 0), y,
                     cellWidth - x + ((openSides & MapCell::right) != 0 ? gap : 0), cellHeight - y});
}

/// A picture at a height: crisp also where it is larger than it was painted.
Canvas sized(const Canvas& picture, double height, double scale)
{
    if (height * scale > picture.pixels.rows)
    {
        return figures::enlarged(picture, height, scale);
    }
    return Canvas(picture.pixels, scale).fitted(1000, height);
}

Canvas pictureOf(const MapCell::Thing& thing, double scale)
{
    const std::string name = thing.name;
    // Without a colon find() gives npos, and npos + 1 wraps to 0, so the kind is empty and the
    // whole name is the file. "flat:" has no branch here: it loses its prefix and loads like a
    // name without one.
    const std::string kind = name.substr(0, name.find(':') + 1);
    const std::string file = name.substr(kind.size());
    if (kind == "house:")
    {
        return figures::building(file, thing.height * 1.6, thing.height, scale);
    }
    if (kind == "hut:")
    {
        // Twenty frames of smoke and flags on one sheet.
        const Canvas sheet = sources::widelands("tribes/buildings/" + file + "/idle_1");
        const Canvas frame = sheet.cropped({0, 0, sheet.width() / 4, sheet.height() / 5});
        return sized(figures::withoutShadow(frame), thing.height, scale);
    }
    if (kind == "tree:")
    {
        const Canvas tree = sources::widelands("world/immovables/trees/" + file + "/idle").trimmed();
        return sized(figures::withoutShadow(tree, 4), thing.height, scale);
    }
    if (kind == "pennant:")
    {
        return masonry::pennant(thing.height, scale, iconTones(file));
    }
    return sized(sources::wesnoth(file).trimmed().mirrored(), thing.height, scale);
}

} // namespace

// `border` measures the canvas and `inside` builds on both, so the class must go on declaring them
// in that order. The two tints of the meadow depend on the seed and therefore vanish towards a
// closed border, where neighbours have to match.
MapCell::MapCell(double scale, int cellSeed, unsigned openSides)
    : canvas(cellWidth, cellHeight, scale), seed(cellSeed),
      border(canvas.measure([openSides](double x, double y) { return distanceToBorder(x, y, openSides); })),
      inside(smoothStep(0.5, 6, border + Material(canvas).bumps(9, cellSeed, 2) * 2)), scenery(cellSeed)
{
    canvas.paint(cellGrass(scale));
    const Material material(canvas);
    const Mask middle = smoothStep(1, 22, border);
    canvas.paint(Colour(0xA8A048), middle.mul(smoothStep(0.1, 1.4, material.bumps(34, seed, 2))) * 0.2);
    canvas.shade(1 - middle.mul(smoothStep(0, 1.4, material.bumps(30, seed + 5, 2))) * 0.12);
}

// Drawn without the mask `inside`, so only joined() hides what reaches the outermost line. It has
// to come before lay(), or the hills would cover ways and water.
void MapCell::raise(const std::vector<Massif::Peak>& peaks, std::string_view cover)
{
    Massif massif(cellWidth, cellHeight, canvas.scale, seed);
    massif.raise(peaks);
    massif.wear(0.25);
    canvas.drawWithShadow(massif.seen(cover), 0, 0,
                          {.right = 2.5, .down = 0.6, .blur = 2.2, .strength = 0.4});
}

// The painter works on the canvas pixels at scale 1, so callers multiply every length by
// canvas.scale. The result is clamped to 0 to 1 and comes back through `inside`, which leaves
// closed borders as they were.
void MapCell::reshape(const std::function<void(GroundPainter&)>& change)
{
    GroundPainter ground(cellWidth * canvas.scale, cellHeight * canvas.scale, 1);
    cv::cvtColor(canvas.pixels, ground.image, cv::COLOR_RGBA2RGB);
    change(ground);
    canvas.paint(Texture(cv::max(cv::min(ground.image, 1), 0)), inside);
}

// `heights` needs at least as many entries as `line`, as both are read with the same index.
void MapCell::drop(const std::vector<Point>& line, const std::vector<double>& heights)
{
    reshape(
        [&](GroundPainter& ground)
        {
            std::vector<Point> edge = line;
            std::vector<double> depths = heights;
            for (std::size_t i = 0; i < edge.size(); ++i)
            {
                edge[i] = {line[i].x * canvas.scale, line[i].y * canvas.scale};
                depths[i] *= canvas.scale;
            }
            ground.cliff(edge, depths, seed);
        });
}

void MapCell::waterfall(Box fall)
{
    reshape(
        [&](GroundPainter& ground)
        {
            ground.waterfall({fall.x * canvas.scale, fall.y * canvas.scale, fall.width * canvas.scale,
                              fall.height * canvas.scale},
                             seed);
        });
}

void MapCell::strewFlowers(double share)
{
    constexpr std::array<unsigned, 4> blossoms{0xFFF6E0, 0xF4DC5C, 0xFFF0C0, 0xC0A0E0};
    const Mask drifts = Material(canvas).bumps(17, seed + 3, 2);
    cv::RNG random(static_cast<std::uint64_t>(seed));
    for (int i = 0; i < 1400; ++i)
    {
        const Point place{random.uniform(2.0, cellWidth - 2), random.uniform(2.0, cellHeight - 2)};
        const unsigned blossom = blossoms.at(static_cast<std::size_t>(random.uniform(0, 4)));
        const double here =
            drifts(static_cast<int>(place.y * canvas.scale), static_cast<int>(place.x * canvas.scale));
        // The random part blurs the edge of a drift. A share of 0.4 puts the limit at 0.8, so
        // where the drift is 0.5 one try in five gives a flower. The radius is drawn only for
        // these, so another share also moves the flowers that follow.
        if (here + random.uniform(-0.5, 0.5) > 1.2 - share)
        {
            canvas.paint(Colour(blossom), shapes::circle(place, random.uniform(0.3, 0.6)));
        }
    }
}

void MapCell::sow(Point centre, double fieldWidth, Colour crop)
{
    reshape(
        [&](GroundPainter& ground)
        {
            const Point middle{centre.x * canvas.scale, centre.y * canvas.scale};
            const double width = fieldWidth * canvas.scale;
            ground.field(terrain::diamond(middle, width, width / 2), crop, false, seed);
        });
}

void MapCell::lay(const Patch& patch)
{
    const Material material(canvas);
    const double radius = std::max(std::min(patch.radiusX, patch.radiusY), patch.wayWidth / 2);
    // The shape is above 0 inside. -99 is far outside everywhere, so a patch without a radius
    // consists of its way alone.
    Mask shape =
        canvas.measure(patch.radiusX > 0 ? shapes::ellipse(patch.centre, patch.radiusX, patch.radiusY)
                                         : [](double, double) { return -99.0; });
    if (!patch.way.empty())
    {
        shape = cv::max(shape, terrain::road(canvas, patch.way, patch.wayWidth));
    }
    // The large bays grow with the patch up to 5 points; a radius of 10 gives 2.2. They fade out
    // towards the true border, measured as if no side were open, so that a brook crosses it at its
    // plain width and place.
    const Mask bays = material.bumps(20, seed + 11, 2) * std::min(5.0, radius * 0.22) +
                      material.bumps(5, seed + 12, 1) * std::min(0.8, radius * 0.15);
    // Neighbours know nothing of the bays.
    const Mask toBorder = canvas.measure([](double x, double y) { return distanceToBorder(x, y, 0); });
    Mask depth = shape + bays.mul(smoothStep(0, 14, toBorder));
    if (patch.spots > 0)
    {
        // The factor 6 makes the outline so steep that it merely cuts the spots off, while the
        // noise shapes them where it exceeds 0.35.
        depth = cv::min(Mask(depth * 6),
                        (material.bumps(patch.spots, seed + 13, 2) - 0.35) * (patch.spots * 0.4));
    }
    if (const Liquid* liquid = liquidNamed(patch.ground))
    {
        constexpr double brookDepth = 7; // It looks like the shore of the pond that it joins.
        // A pond of radius 10 reaches its darkest or brightest colour 8 points from the shore;
        // from radius 20 on it takes 16.
        const double deepest = patch.radiusX > 0 ? std::min(16.0, radius * 0.8) : brookDepth;
        pour(*liquid, depth, patch.spots > 0 ? patch.spots * 0.3 : deepest);
        return;
    }
    const Canvas fine(canvas.pixels.clone(), 1);
    canvas.paint(terrain::tinted(terrain::surface(fine, patch.ground, seed), patch.tint),
                 smoothStep(-2.5, 4, depth).mul(inside) * 0.95);
}

// Bank, water and foam are painted in this order. The difference of two smooth steps is a band:
// the bank is strongest just outside the shore, at depth -0.3, and the foam just inside, at 1.1.
void MapCell::pour(const Liquid& liquid, const Mask& depth, double deepest)
{
    // Water runs on to the border, or brooks and lakes of neighbours would lie too far apart.
    const Mask within = smoothStep(0.6, 1.8, border);
    canvas.paint(Colour(0x241C10),
                 (smoothStep(-3.5, -0.3, depth) - smoothStep(-0.3, 0.6, depth)).mul(within) * 0.45);
    const Mask ripples = noise(canvas.pixels.size(), 13 * canvas.scale, 2.2 * canvas.scale, 9, 2) * 0.07;
    canvas.paint(colourise(smoothStep(0, deepest, depth) + ripples, liquid.depths),
                 smoothStep(-0.4, 0.5, depth).mul(within));
    canvas.paint(Colour(0xEEF8F6),
                 (smoothStep(0.3, 1.1, depth) - smoothStep(1.1, 2.4, depth)).mul(inside) * liquid.foam);
}

void MapCell::plant(const landscape::Grove& grove)
{
    const Material material(canvas);
    const Mask shade = canvas.measure(
        shapes::ellipse({grove.centre.x + 2, grove.centre.y - 1}, grove.radiusX, grove.radiusY));
    // Dense woods shade the ground more: 0.6 at spacing 8, 0.3 at 14 and nothing from 20 on.
    canvas.paint(Colour(0x243410), smoothStep(-6, 8, shade + material.bumps(10, seed, 2) * 3).mul(inside) *
                                       std::clamp(1 - grove.spacing / 20, 0.0, 0.6));
    landscape::grow(grove, canvas.scale, seed,
                    [&](const Canvas& tree, Point foot)
                    {
                        // Woods that reach the border join those of the next cell.
                        const double above = tree.height() - foot.y;
                        const double below = foot.y - cellHeight;
                        const double beside = tree.width() / 2 - std::min(foot.x, cellWidth - foot.x);
                        // A tree may stick out by less than a quarter of its width, and place()
                        // then moves it in: one 8 points wide at x = 3 sticks out by 1 and goes to
                        // 4.5. Without this test, trees from further out would all be pushed into
                        // a line along the border.
                        if (std::max({above, below, beside}) < tree.width() * 0.25)
                        {
                            place(tree, foot, 0.3);
                        }
                    });
}

void MapCell::place(const Thing& thing)
{
    const Canvas picture = pictureOf(thing, canvas.scale);
    const std::string_view name(thing.name);
    if (name.starts_with("flat:"))
    {
        // Goes on the canvas at once, and so lies below whatever drawStanding() draws afterwards.
        canvas.drawStanding(picture, thing.foot);
    }
    else if (name.starts_with("pennant:"))
    {
        // The foot is the lower left corner of the picture. Unlike standing things, a pennant
        // isn't moved away from the border.
        pennants.emplace_back(picture, Point{thing.foot.x, thing.foot.y - picture.height()});
    }
    else
    {
        // Painted pictures bring some shadow of their own.
        const bool isPainted = name.find(':') == std::string_view::npos;
        place(picture, thing.foot, isPainted ? 0.2 : 0.42);
    }
}

void MapCell::place(const Canvas& picture, Point foot, double shadow)
{
    // Nothing may be cut by the border.
    const double reach = std::min(picture.width(), cellWidth - 1) / 2 + 0.5;
    // Both sizes are capped just below those of the cell, since std::clamp needs a lower limit
    // that isn't above the upper one. A picture 200 points wide gets 65 for both and stands in the
    // middle.
    scenery.add(picture,
                {std::clamp(foot.x, reach, cellWidth - reach),
                 std::clamp(foot.y, std::min(picture.height(), cellHeight - 1) + 0.5, cellHeight - 0.5)},
                shadow);
}

void MapCell::drawStanding()
{
    scenery.drawOn(canvas);
    // Starts an empty collection, so that a second call draws only what was placed since. That
    // lets a later group lie above an earlier one.
    scenery = Scenery(seed);
    for (const auto& [pennant, place] : pennants)
    {
        canvas.draw(pennant, place.x, place.y);
    }
    pennants.clear();
}

void MapCell::smoke(Point from, double rise)
{
    constexpr int puffs = 14;
    for (int i = 0; i < puffs; ++i)
    {
        // Puffs rise evenly, but drift with the square of the share, so the column bends. With a
        // rise of 20, puff 7 has the share 0.5: it is 10 points up, 1.75 to the right before the
        // sway, 2.3 in radius and 0.15 in opacity.
        const double share = static_cast<double>(i) / puffs;
        const Point centre{from.x + rise * 0.35 * share * share + std::sin(i * 1.7 + seed) * 2 * share,
                           from.y - rise * share};
        const double radius = rise * (0.05 + 0.13 * share);
        const Mask puff = canvas.measure(
            [&](double x, double y)
            { return std::exp(-std::pow(std::hypot(x - centre.x, (y - centre.y) * 1.2) / radius, 2)); });
        canvas.paint(Colour(0xD8D4CC), puff.mul(inside) * 0.3 * (1 - share));
    }
}

// Things that still wait for drawStanding() are missing from the result. The grass is full up to
// 0.4 points from the border and gone at 1.6; `border` is larger at the mouth of a brook, so the
// water stays open there.
Canvas MapCell::joined() const
{
    Canvas cell = canvas;
    cell.paint(cellGrass(canvas.scale), 1 - smoothStep(0.4, 1.6, border));
    cell.draw(cellShrubs(canvas.scale, seed), 0, 0);
    return cell;
}

} // namespace art
