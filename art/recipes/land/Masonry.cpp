/*
 * Draws castle masonry for a slanted view: walls with battlements, gates, arches, watchtowers and
 * a pennant. An upright face is first painted flat on a small canvas of its own, with y growing
 * downwards from its upper edge, and then sheared onto the target, so gates and slits lean with
 * their wall. Nothing is sorted by depth: what is painted later covers what came before, so the
 * order of calls goes from back to front. Stones, moss and noise depend on seeds alone, and calls
 * offset the seed so that neighbouring faces differ.
 */
#include "art/recipes/land/Masonry.h"

#include "art/paint/Figures.h"
#include "art/paint/Material.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art::masonry
{
namespace
{

/// Sizes of what crowns a wall; small walls have small battlements.
struct Battlements
{
    // Heights from 22 to 44 scale the crown; outside that range it stays at half or full size. A
    // wall of 33 gets a unit of 0.75 and so merlons 6 high and 6.4 wide.
    explicit Battlements(double wallHeight) : unit(std::clamp(wallHeight / 44, 0.5, 1.0)) {}
    // Has to stay the first member: the initialisers below read it, and members are set in the
    // order of their declaration.
    double unit;
    double height = 8 * unit;
    double width = 8.5 * unit;
    double step = 14 * unit;
    double depth = 4.4 * unit;
    /// The unbroken part below the gaps.
    double parapet = 3.4 * unit;
};

using terrain::Polygon;

/// Shears an upright picture so that its lower edge follows a line.
void lay(Canvas& canvas, const Canvas& face, Point from, double slope)
{
    // `from` is the lower left corner of the face on the canvas, and `slope` is the change in y
    // per unit of x, so a positive slope runs downwards to the right.
    const double scale = canvas.scale;
    const double rise = face.width() * slope;
    // A line that climbs to the right needs room above its start. A face 40 wide and 30 high with
    // slope -0.5, laid from y = 100, rises by 20, so its box starts at 50 and not at 70.
    const double top = from.y - face.height() + std::min(0.0, rise);
    Canvas slanted(face.width() + 1, face.height() + std::abs(rise) + 1, scale);
    cv::Mat1f mapX(slanted.pixels.size());
    cv::Mat1f mapY(slanted.pixels.size());
    // The box starts on a whole pixel of the canvas; the fraction that is cut off goes into the
    // mapping below, so the face still lands exactly on its line.
    const double startX = std::floor(from.x * scale) / scale;
    const double startY = std::floor(top * scale) / scale;
    for (int y = 0; y < mapX.rows; ++y)
    {
        for (int x = 0; x < mapX.cols; ++x)
        {
            // The mapping runs backwards, from a pixel of the box to the place in the face that it
            // shows. Halves are added and taken away because positions are measured at pixel
            // centres.
            const double along = (x + 0.5) / scale + startX - from.x;
            const double down = (y + 0.5) / scale + startY - (from.y - face.height() + along * slope);
            mapX(y, x) = static_cast<float>(along * scale - 0.5);
            mapY(y, x) = static_cast<float>(down * scale - 0.5);
        }
    }
    // Places outside the face read as zero, which leaves the two wedges above and below the
    // slanted edges empty.
    cv::remap(face.pixels, slanted.pixels, mapX, mapY, cv::INTER_LINEAR, cv::BORDER_CONSTANT);
    canvas.draw(slanted, startX, startY);
}

/// An upright piece of masonry, brighter above, mossy and worn at the foot.
Canvas masonryFace(double length, double height, double scale, int seed, double light)
{
    Canvas face(length, height, scale);
    const Material material(face);
    const Mask damp = material.bumps(16, seed + 5, 2);
    // Falls from 1.07 at the upper edge to 0.83 at the foot, times the light; the product with the
    // stones is capped at 1 further down.
    const Mask shades = face.measure([&](double, double y) { return light * (1.07 - 0.24 * y / height); });
    face.paint(Texture(cv::min(shaded(stones(face.pixels.size(), scale, seed), shades), 1)));
    // Zero at the foot and -1 nine units above it. With no damp added, moss starts 4.5 units above
    // the foot; the bumps shift that border up and down, and the cover never exceeds 0.55.
    const Mask low = face.measure([&](double, double y) { return (y - height) / 9; });
    face.paint(Colour(0x4C5A26) * static_cast<float>(light), smoothStep(-0.5, 1.1, low + damp * 0.9) * 0.55);
    return face;
}

/// Where merlons stand along a line; their tops reach back from it.
struct Merlons
{
    // The line must run from left to right, since its width is a divisor. The wished step only
    // decides the count; the real step is then fitted so that the last merlon ends at the line's
    // end. At full size a length of 100 gives round(105.5 / 14) = 8 merlons, 13.07 apart. A short
    // line gets a single merlon at its start.
    Merlons(Point lineFrom, Point lineTo, const Battlements& battlements)
        : from(lineFrom), length(lineTo.x - from.x), slope((lineTo.y - from.y) / length), size(battlements),
          depth(slope > 0 ? size.depth : -size.depth),
          count(std::max(1, static_cast<int>(std::round((length + size.step - size.width) / size.step)))),
          step(count > 1 ? (length - size.width) / (count - 1) : 0)
    {
    }

    // `along` is measured horizontally and `up` straight upwards from the sloping line, hence the
    // minus.
    Point at(double along, double up) const { return {from.x + along, from.y + along * slope - up}; }
    Point behind(double along, double up) const
    {
        // Goes half as far up as sideways, which is the slant of the other visible side of a
        // building.
        const Point point = at(along, up);
        return {point.x + depth, point.y - size.depth * 0.5};
    }

    /// The same shape for each of them, between its left and its right end.
    template<class MakeShape>
    std::vector<Polygon> each(MakeShape shape) const
    {
        std::vector<Polygon> shapes(static_cast<std::size_t>(count));
        for (int i = 0; i < count; ++i)
        {
            shapes[static_cast<std::size_t>(i)] = shape(i * step, i * step + size.width);
        }
        return shapes;
    }

    // The constructor computes each of these from earlier ones, so their order matters.
    Point from;
    double length;
    double slope;
    // Only a reference: the battlements have to outlive this object.
    const Battlements& size;
    // Signed: positive reaches back to the right, for lines that fall to the right.
    double depth;
    int count;
    double step;
};

// The line is the lower edge of the parapet's front, given from left to right. Gap floors, merlon
// ends and merlon tops come first, then the front, which covers their near edges.
void drawBattlements(Canvas& canvas, Point from, Point to, const Battlements& size, int seed, double light)
{
    const Merlons merlons(from, to, size);
    const double length = merlons.length;
    const bool looksLeft = merlons.slope > 0;
    const double ground = size.parapet;
    const double top = size.parapet + size.height;
    const auto between = [&](double left, double lower, double right, double upper)
    {
        // One helper serves two kinds of surface: equal heights give a level top, while equal left
        // and right give the upright end of a merlon.
        return Polygon{merlons.at(left, lower), merlons.at(right, upper), merlons.behind(right, upper),
                       merlons.behind(left, lower)};
    };

    // Runs along the whole length; the merlons painted next leave only the gaps of it visible.
    canvas.paint(Colour(0xB8B094), terrain::area(canvas, between(0, ground, length, ground)));
    // Just one end of a merlon can be seen: the right one if the tops reach back to the right,
    // otherwise the left one.
    const std::vector<Polygon> ends =
        merlons.each([&](double left, double right)
                     { return between(looksLeft ? right : left, ground, looksLeft ? right : left, top); });
    canvas.paint(Colour(0x8E8873) * static_cast<float>((looksLeft ? shady : sunny) * 0.9),
                 terrain::areas(canvas, ends));
    const std::vector<Polygon> tops =
        merlons.each([&](double left, double right) { return between(left, top, right, top); });
    canvas.paint(Colour(0xCFC8AE), terrain::areas(canvas, tops));

    // The seed is shifted because the wall below is built from the same one and would otherwise
    // show the same stones.
    Canvas front = masonryFace(length, top, canvas.scale, seed + 11, light * 1.04);
    std::vector<Polygon> outline = merlons.each(
        [&](double left, double right) {
            return Polygon{{left, 0}, {right, 0}, {right, top}, {left, top}};
        });
    // Joins the merlons by the unbroken strip below them. These shapes are in the face's own
    // coordinates, where y = 0 is the merlons' top.
    outline.push_back({{0, size.height}, {length, size.height}, {length, top}, {0, top}});
    front.keep(terrain::areas(front, outline));
    lay(canvas, front, from, merlons.slope);
}

/// A gate of boards with iron bands.
void drawGate(Canvas& face, double at, double radius)
{
    // `at` is the middle of the gate along the face; the gate stands on the face's lower edge.
    const double ground = face.height();
    // Adding 100 keeps the dividend positive around the gate. The remainder takes the dividend's
    // sign, and a negative one would always count as a dark joint.
    Texture boards =
        shaded(Material(face).vertical({{0, Colour(0x3A200E)}, {1, Colour(0x8E4E22)}}),
               face.measure([&](double x, double)
                            { return std::fmod(x - at + 100, radius * 0.27) < 0.8 ? 0.55 : 1.0; }));
    for (const double height : {0.4, 1.05})
    {
        // Positive within one unit of the band's middle. For a radius of 10 the bands lie 4 and
        // 10.5 above the ground.
        const Mask band =
            face.measure([&](double, double y) { return 1 - std::abs(y - ground + height * radius); });
        boards = terrain::blended(boards, Material(face).plain(Colour(0x34343A)), face.deeper(band, 0));
    }
    drawArch(face, {at, ground}, radius, boards);
}

/// Narrow windows for bowmen, framed like the castle's.
void drawSlit(Canvas& face, Point place, double size)
{
    // `place` is the middle of the frame's upper edge. Size 6 gives a frame about 4 wide and 9
    // high, with an opening 1.8 wide that starts 1.2 lower.
    face.paint(Colour(0xDCD2AC),
               shapes::rounded({place.x - size * 0.34, place.y, size * 0.68, size * 1.5}, 0.4));
    face.paint(Colour(0x1C1A1C),
               shapes::rounded({place.x - size * 0.15, place.y + size * 0.2, size * 0.3, size * 1.05}, 0.3));
}

/// The outer side of a wall: buttresses, slits between them, a ledge below the battlements.
Canvas outerFace(double length, const Wall& wall, double scale)
{
    Canvas face = masonryFace(length, wall.height, scale, wall.seed, wall.light);
    const double unit = Battlements(wall.height).unit;
    const double bay = 62 * unit;
    const double buttress = 9 * unit;
    face.shade(
        [&](double x, double y)
        {
            // Distance from the left edge of the nearest buttress on the left. The half bay puts
            // the first one at x = 31 at full size, and the next at 93.
            const double place = std::fmod(x + bay * 0.5, bay);
            const double top = 9 * unit;
            // The first match wins: lit ledge, its shadow, then buttress with a brighter cap, and
            // last the shadow to the right of the buttress.
            if (y < 2.2 * unit)
            {
                return 1.22;
            }
            if (y < 4.6 * unit)
            {
                return 0.66;
            }
            if (place < buttress && y > top)
            {
                return y < top + 3 * unit ? 1.32 : 1.13;
            }
            return place < buttress + 3.5 * unit && y > top ? 0.62 : 1.0;
        });
    if (wall.height > 30)
    {
        // Steps through the middles between buttresses: at full size 4.5, which is too near the
        // end and gets skipped, then 66.5, 128.5 and so on.
        for (double x = bay * 0.5 + buttress + (bay - buttress) / 2 - bay; x < length - 6; x += bay)
        {
            // A negative `gateAt` means no gate. Otherwise slits keep 34 away from its middle,
            // well clear of the widest gate with its frame.
            if (x > 6 && (wall.gateAt < 0 || std::abs(x - wall.gateAt) > 34))
            {
                drawSlit(face, {x, wall.height * 0.32}, 6);
            }
        }
    }
    return face;
}

} // namespace

void drawArch(Canvas& canvas, Point foot, double radius, const Texture& inside)
{
    // `foot` is the middle of the opening on the ground. The half circle starts here for every
    // width, so frame and opening share one centre.
    const double spring = foot.y - radius * 0.95;
    const auto arch = [&](double width)
    {
        return canvas.drawMask(
            [&](cairo_t* context)
            {
                // Cairo goes on to the next full turn when the end angle is smaller; with y
                // pointing down, that is the upper half.
                cairo_arc(context, foot.x, spring, width, std::numbers::pi, 0);
                cairo_line_to(context, foot.x + width, foot.y);
                cairo_line_to(context, foot.x - width, foot.y);
                cairo_close_path(context);
                cairo_fill(context);
            });
    };
    const double frame = radius * 0.26;
    // Dark joints between the stones of the frame.
    const Mask joints = canvas.measure(
        [&](double x, double y)
        {
            // Joints lie at whole numbers: nine stones round the half circle, then one every 0.3
            // radii down the sides. Both counts are whole at the spring line, so the two parts
            // meet in a joint.
            const double turn = y < spring ? std::atan2(spring - y, x - foot.x) / std::numbers::pi * 9
                                           : (y - spring) / (radius * 0.3);
            return std::abs(turn - std::round(turn)) < 0.09 ? 0.55 : 1.0;
        });
    // Each layer is narrower than the one before and leaves a rim of it: outline, frame, dark
    // reveal, inside.
    canvas.paint(Colour(0x2A241C), arch(radius + frame + 1));
    canvas.paint(shaded(Material(canvas).slanting({{0, Colour(0xF0E6C4)}, {1, Colour(0xC4B48C)}}), joints),
                 arch(radius + frame));
    canvas.paint(Colour(0x1E140C), arch(radius));
    canvas.paint(inside, arch(radius - 1.4));
}

namespace
{

/// With a dark joint round it and light on its upper left edges.
void layStone(Texture& wall, const cv::Rect2d& stone, const cv::Vec3f& tone, double joint)
{
    // Stones may stick out of the picture on the left, right and bottom, so the loops are clipped
    // while the shading still uses the full stone.
    const double bottom = std::min<double>(stone.y + stone.height, wall.rows);
    const double right = std::min<double>(stone.x + stone.width, wall.cols);
    for (int y = std::max(0, static_cast<int>(stone.y)); y < bottom; ++y)
    {
        for (int x = std::max(0, static_cast<int>(stone.x)); x < right; ++x)
        {
            const double fromLeft = x + 0.5 - stone.x;
            const double fromTop = y + 0.5 - stone.y;
            const double inside =
                std::min({fromLeft, stone.width - fromLeft, fromTop, stone.height - fromTop});
            // Rises from 0 at the edge to 1 one joint further in, so brightness goes from half to
            // full: with a joint of 0.8, a pixel centre 0.4 inside gets 0.75.
            const double solid = std::clamp(inside / joint, 0.0, 1.0);
            const double lit = std::min(fromLeft, fromTop) < joint * 2 ? 1.13 : 1;
            wall(y, x) = tone * static_cast<float>((0.5 + 0.5 * solid) * lit *
                                                   (1.05 - 0.12 * (y - stone.y) / stone.height));
        }
    }
}

} // namespace

Texture stones(cv::Size size, double scale, int seed, Colour colour, double rowHeight, double stoneWidth)
{
    // The picture depends on the order of the random draws; one more or one less changes the
    // stones after it.
    cv::RNG random(static_cast<std::uint64_t>(seed) * 13 + 1);
    Texture result(size);
    // As dark as a joint, for pixels that no stone covers.
    result.setTo(cv::Scalar(colour.red, colour.green, colour.blue) * 0.5);
    const auto lay = [&](const cv::Rect2d& stone)
    {
        // Most are grey, some brown, some green with age.
        const float warm = random.uniform(-0.05F, 0.09F);
        const float bright = random.uniform(0.84F, 1.14F);
        // Warmth moves red and blue in opposite directions. Joints stay at least 0.8 pixels wide,
        // so they don't vanish at small scales.
        layStone(result, stone,
                 {colour.red * bright * (1 + warm), colour.green * bright, colour.blue * bright * (1 - warm)},
                 std::max(0.8, 0.42 * scale));
    };
    for (double top = 0; top < size.height;)
    {
        const double height = rowHeight * scale * random.uniform(0.8, 1.25);
        // Each row starts up to one stone's width outside the picture, so that upright joints
        // don't line up. Scale, row height and stone width must be positive, or the loops never
        // end.
        for (double left = -random.uniform(0.0, stoneWidth * scale); left < size.width;)
        {
            const double width = stoneWidth * scale * random.uniform(0.5, 1.5);
            // Some stones become two flat ones, but only where rows are higher than five pixels on
            // average.
            const bool isSplit = random.uniform(0.0, 1.0) < 0.22 && rowHeight * scale > 5;
            const double upper = isSplit ? height * random.uniform(0.4, 0.6) : height;
            lay({left, top, width, upper});
            if (isSplit)
            {
                lay({left, top + upper, width, height - upper});
            }
            left += width;
        }
        top += height;
    }
    return shaded(result, 1 + noise(size, 1.6 * scale, 1.6 * scale, seed + 1, 2) * 0.09 +
                              noise(size, 15 * scale, 15 * scale, seed + 2) * 0.09);
}

void drawWall(Canvas& canvas, const Wall& wall)
{
    // The wall must run from left to right; its length is measured horizontally, as is `gateAt`.
    const double length = wall.to.x - wall.from.x;
    const double slope = (wall.to.y - wall.from.y) / length;
    const bool looksLeft = slope > 0;
    const Battlements crown(wall.height);
    // The walk reaches back from the upper edge of the face.
    const double depth = 13 * crown.unit;
    // Half as far up as sideways, away from the side that the face looks to.
    const Point back{looksLeft ? depth : -depth, -depth * 0.5};
    const Point from{wall.from.x, wall.from.y - wall.height};
    const Point to{wall.to.x, wall.to.y - wall.height};
    const Polygon walk{from, to, {to.x + back.x, to.y + back.y}, {from.x + back.x, from.y + back.y}};
    // Laid for the whole canvas and cut to the walk afterwards, so its cost grows with the canvas
    // and not with the wall.
    const Texture paving =
        stones(canvas.pixels.size(), canvas.scale, wall.seed + 3, Colour(0xB4AA8E), 3.2, 6);

    if (wall.isFarSide)
    {
        // On a far wall the battlements stand on the back edge of the walk and must come first:
        // walk and face then cover their feet. On a near wall they stand on the front edge and
        // come last.
        drawBattlements(canvas, walk[3], walk[2], crown, wall.seed, wall.light);
    }
    canvas.paint(paving, terrain::area(canvas, walk));
    Canvas face = outerFace(length, wall, canvas.scale);
    if (wall.gateAt >= 0)
    {
        // A wall of 30 gets a radius of 12.6, whose arch with its frame is just under 29 high;
        // from about 40.5 on the radius stays at 17.
        drawGate(face, wall.gateAt, std::min(17.0, wall.height * 0.42));
    }
    lay(canvas, face, wall.from, slope);
    if (!wall.isFarSide)
    {
        drawBattlements(canvas, from, to, crown, wall.seed, wall.light);
    }
}

namespace
{

/// Four slopes of red tiles over a diamond; two of them are seen.
void drawRoof(Canvas& canvas, Point centre, double reach, double height)
{
    // The diamond is half as deep as it is wide, so the eaves have slopes of 0.5 and -0.5,
    // matching the `rise` passed below.
    const Point left{centre.x - reach, centre.y};
    const Point front{centre.x, centre.y + reach / 2};
    const Point right{centre.x + reach, centre.y};
    const Point top{centre.x, centre.y - height};
    const auto slope = [&](Point from, Point to, double rise, Colour bright, Colour dark)
    {
        // Courses of tiles run along the eaves.
        const Mask tiles = canvas.measure(
            [&](double x, double y)
            {
                // Height above the eaves in courses of 2.6 units; the fraction is the place within
                // a course, whose lowest quarter or so is dark.
                const double up = (from.y + (x - from.x) * rise - y) / 2.6;
                const double course = up - std::floor(up);
                // Tiles are 2.6 wide, and each course is shifted by half a tile against the one
                // below.
                const double tile = std::abs(std::remainder(x + std::floor(up) * 1.3, 2.6)) < 0.35 ? 0.84 : 1;
                return (course < 0.24 ? 0.7 : 1.08 - 0.14 * course) * tile;
            });
        canvas.paint(shaded(Material(canvas).slanting({{0, bright}, {1, dark}}), tiles),
                     terrain::area(canvas, {from, to, top}));
    };
    slope(left, front, 0.5, Colour(0xC04432), Colour(0x94261E));
    slope(front, right, -0.5, Colour(0x842220), Colour(0x621418));
}

void drawShaft(Canvas& canvas, Point foot, const Watchtower& style, double height)
{
    // `foot` is the middle of the ground diamond. The two faces meet at its near corner, `reach /
    // 2` lower.
    const double reach = style.reach;
    Canvas left = masonryFace(reach, height, canvas.scale, style.seed, sunny);
    Canvas right = masonryFace(reach, height, canvas.scale, style.seed + 1, shady);
    const double slit = std::min(6.4, style.height * 0.12);
    // Wide faces get two slits, at a quarter and three quarters; others get one in the middle, as
    // the next step already reaches the end.
    for (double x = reach > 26 ? reach * 0.25 : reach * 0.5; x < reach; x += reach * 0.5)
    {
        if (!style.hasGate)
        {
            drawSlit(left, {x, height * 0.28}, slit);
        }
        drawSlit(right, {x, height * 0.28}, slit);
    }
    if (style.hasGate)
    {
        drawGate(left, reach / 2, reach * 0.3);
    }
    for (Canvas* face : {&left, &right})
    {
        // In the shadow of the crown.
        face->shade([](double, double y) { return 1 - 0.5 * std::exp(-y / 3.5); });
    }
    lay(canvas, left, {foot.x - reach, foot.y}, 0.5);
    lay(canvas, right, {foot.x, foot.y + reach / 2}, -0.5);
}

/// The platform, which juts out over the shaft, with what stands on it.
void drawCrown(Canvas& canvas, Point platform, const Watchtower& style, const Battlements& size,
               double height)
{
    // `platform` is the middle of the upper surface; the crown's faces hang down from its edges by
    // `height`.
    const double reach = style.reach + 2.6 * size.unit;
    const Point west{platform.x - reach, platform.y};
    const Point south{platform.x, platform.y + reach / 2};
    const Point east{platform.x + reach, platform.y};
    const Point north{platform.x, platform.y - reach / 2};
    if (!style.hasRoof)
    {
        // The far sides come before the planks and whatever stands on them, the near sides after.
        // With a roof only the near ones are drawn.
        drawBattlements(canvas, west, north, size, style.seed + 2, shady);
        drawBattlements(canvas, north, east, size, style.seed + 3, sunny);
    }
    const Mask planks = canvas.measure(
        [](double x, double y)
        { return std::fmod(x * 0.5 + y + 100, 4.4) < 0.7 ? 0.6 : 1.0 + 0.1 * std::sin(y * 2); });
    canvas.paint(shaded(Material(canvas).plain(Colour(0xA4501E)), planks),
                 terrain::area(canvas, {west, north, east, south}));
    if (style.upper)
    {
        // Draws a whole tower standing on the planks, which may carry another; the chain ends
        // where `upper` is not set. The near battlements then cover its foot.
        drawWatchtower(canvas, platform, *style.upper);
    }
    lay(canvas, masonryFace(reach, height, canvas.scale, style.seed + 4, sunny * 1.05),
        {west.x, west.y + height}, 0.5);
    lay(canvas, masonryFace(reach, height, canvas.scale, style.seed + 5, shady * 1.05),
        {south.x, south.y + height}, -0.5);
    drawBattlements(canvas, west, south, size, style.seed + 6, sunny);
    drawBattlements(canvas, south, east, size, style.seed + 7, shady);
    if (style.hasRoof)
    {
        // The eaves lie at `size.height` above the platform and reach a tenth beyond its edge.
        drawRoof(canvas, {platform.x, platform.y - size.height}, reach * 1.1, reach * 1.4);
    }
}

} // namespace

void drawWatchtower(Canvas& canvas, Point foot, const Watchtower& style)
{
    // Battlements follow the tower's width here, not its height.
    const Battlements size(style.reach * 2);
    const double crownHeight = 9 * size.unit;
    // A picture of its own, since the whole canvas may be large.
    Canvas tower(style.reach * 2 + 18, foot.y + style.reach, canvas.scale);
    // Nine units are left on both sides for what juts out. The picture begins at the canvas's
    // upper edge, so y is the same in both and only x is shifted when drawing.
    const double middle = tower.width() / 2;
    // One unit longer than needed, so that the shaft ends behind the crown and no gap shows
    // between them.
    drawShaft(tower, {middle, foot.y}, style, style.height - crownHeight + 1);
    drawCrown(tower, {middle, foot.y - style.height}, style, size, crownHeight);
    canvas.draw(tower, foot.x - middle, 0);
}

Canvas tower(bool isLeft, double height, double scale)
{
    // The outlines of the two towers in the painted castle.
    constexpr double enlarged = 1.19;
    // Corners are tied to this one picture and are multiplied by `enlarged` before use: {10, 120}
    // becomes 11.9, 142.8.
    static const std::vector<Point> leftTower{{10, 120},  {40, 95},   {75, 72},  {110, 72}, {150, 100},
                                              {147, 125}, {146, 378}, {80, 411}, {10, 372}};
    static const std::vector<Point> rightTower{{219, 135}, {235, 120}, {262, 105}, {300, 85}, {330, 95},
                                               {392, 125}, {392, 380}, {293, 426}, {219, 392}};
    Canvas castle = sources::widelands("tribes/buildings/militarysites/empire/castle/idle_4");
    castle.keep(castle.drawMask(
        [&](cairo_t* context)
        {
            // With an empty path the first call only sets the starting point, and filling closes
            // the outline.
            for (const Point corner : isLeft ? leftTower : rightTower)
            {
                cairo_line_to(context, corner.x * enlarged, corner.y * enlarged);
            }
            cairo_fill(context);
        }));
    Canvas result = figures::withoutShadow(castle);
    result.scale = scale;
    return figures::withCleanEdge(result.fitted(height * 2, height));
}

Canvas pennant(double height, double scale, const Tones& tones, double phase)
{
    Canvas picture(height * 0.9, height, scale);
    const double pole = height * 0.05;
    const double length = height * 0.74;
    const auto edge = [&](double share, double drop)
    {
        // Grows from nothing at the pole, so the cloth stays fastened there while its tip swings
        // most. The folds below use the same phase and move along with it.
        const double wave = std::sin(share * 5 - phase * fullTurn) * height * 0.045 * share;
        // The cloth narrows to 8 percent at the tip: for a height of 100 it is 38 high at the pole
        // and about 3 at the end, where it also hangs 10 lower.
        return Point{pole * 2 + share * length,
                     height * 0.06 + drop * (1 - share * 0.92) + height * 0.1 * share + wave};
    };
    const Mask cloth = picture.drawMask(
        [&](cairo_t* context)
        {
            // The slightly larger limit lets the last point in even if the summed steps end a
            // little past 1. The second loop returns along the lower edge.
            for (double share = 0; share <= 1.001; share += 0.05)
            {
                cairo_line_to(context, edge(share, 0).x, edge(share, 0).y);
            }
            for (double share = 1; share >= -0.001; share -= 0.05)
            {
                cairo_line_to(context, edge(share, height * 0.38).x, edge(share, height * 0.38).y);
            }
            cairo_close_path(context);
            cairo_fill(context);
        });
    const Mask pole0 = picture.measure(shapes::rounded({0.5, 2, pole * 2, height - 2}, 1));
    // Distances are negative outside the cloth, so this reaches 0.9 beyond it; the cloth painted
    // afterwards leaves only that rim.
    picture.paint(colours::ink, picture.deeper(terrain::distanceTo(cloth, scale), -0.9));
    const Mask folds = picture.measure([&](double x, double)
                                       { return 1 + 0.22 * std::sin(x / length * 7 - phase * fullTurn); });
    picture.paint(
        shaded(Material(picture).vertical({{0, tones.light}, {0.25F, tones.middle}, {0.6F, tones.dark}}),
               folds),
        cloth);
    // Comes after the cloth to cover its fastened edge; the lighter paint starts 0.6 further in
    // and leaves an ink outline.
    picture.paint(colours::ink, picture.deeper(pole0, 0));
    picture.paint(Colour(0xD6A046), picture.deeper(pole0, 0.6));
    return picture;
}

} // namespace art::masonry
