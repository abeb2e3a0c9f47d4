/*
 * Paints castle walls, towers and pennants in program code, with stonework that depends only on
 * its seed and measures. A wall is first painted as a straight, upright face, gets its gate there,
 * and is then slanted onto the canvas along its foot line. Both the face and the walk on top take
 * their texture from the same stone generator. Towers are cut out of an existing castle picture
 * instead, and pennants are drawn from a wave whose phase moves them.
 */
#include "art/recipes/Masonry.h"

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

// Of each 13 units along the wall, 8 are raised stone and 5 are gap. The height is added on top of
// the wall's own height, and `drawWall` and `drawGate` rely on that same offset.
constexpr double battlementHeight = 7;
constexpr double battlementStep = 13;
constexpr double battlementWidth = 8;

/// The front of a wall, lying straight: battlements on top, darker towards the ground.
Canvas wallFace(double length, const Wall& wall, double scale, bool hasBattlements)
{
    // The strip for the battlements is there even when none are wanted; it then stays empty. That
    // way `lay` can place both kinds of face with the same sum.
    Canvas face(length, wall.height + battlementHeight, scale);
    const Texture rock = stones(face.pixels.size(), scale, wall.seed);
    const Mask light = face.measure(
        [&](double x, double y)
        {
            const bool isMerlon = std::fmod(x, battlementStep) < battlementWidth;
            // The light falls from 1.06 at the top to 0.74 at the ground. The raised stones get a
            // bright upper edge, and a brighter line marks where the solid wall begins.
            double factor = (1.06 - 0.32 * y / face.height()) * wall.light;
            factor *= hasBattlements && isMerlon && y < 1.4 ? 1.25 : 1;
            return y > battlementHeight && y < battlementHeight + 1.5 ? factor * 1.12 : factor;
        });
    const Mask shape = face.measure(
        [&](double x, double y)
        {
            const double merlon = std::fmod(x, battlementStep);
            // Only the top strip can be open. At x = 20 the remainder is 7, which is stone; at x =
            // 22 it is 9, which is gap.
            const bool isOpen = y < battlementHeight && (!hasBattlements || merlon >= battlementWidth);
            return isOpen ? 0.0 : 1.0;
        });
    // The light factors can exceed 1, as at the upper edges, so the colours are capped before
    // painting.
    face.paint(Texture(cv::min(shaded(rock, light), 1)), shape);
    return face;
}

void drawGate(Canvas& face, double at, double wallHeight)
{
    const double ground = battlementHeight + wallHeight;
    const auto arch = [&](double radius, double top)
    {
        return face.drawMask(
            [&](cairo_t* context)
            {
                cairo_arc(context, at, ground - top + radius, radius, std::numbers::pi, 0);
                cairo_line_to(context, at + radius, ground);
                cairo_line_to(context, at - radius, ground);
                cairo_close_path(context);
                cairo_fill(context);
            });
    };
    face.paint(Colour(0xE8DEBE), arch(22, 36));
    face.paint(Colour(0x3C2C1E), arch(18, 32));
    const Texture boards = Material(face).vertical({{0, Colour(0x7A4A24)}, {1, Colour(0x4E2E16)}});
    // A dark seam 0.8 wide comes every 5 units. Adding 100 keeps the value positive left of the
    // gate's middle, where fmod would otherwise return negative remainders and darken whole
    // boards.
    const Mask gaps =
        face.measure([&](double x, double) { return std::fmod(x - at + 100, 5) < 0.8 ? 0.55 : 1; });
    face.paint(shaded(boards, gaps), arch(17, 31));
    for (const double height : {8.0, 19.0})
    {
        // The band is 1 on its middle line and falls to 0 one unit above and below. Multiplying by
        // the arch cuts it off at the door's edge.
        const Mask band = face.measure([&](double, double y) { return 1 - std::abs(y - ground + height); });
        face.paint(Colour(0x303036), face.deeper(band, 0).mul(arch(17, 31)));
    }
}

} // namespace

// Fills the texture row by row with stones of random size and brightness. Row height and stone
// width are multiplied by `scale` to get pixels, and all three must be positive, since the loops
// advance by these products and would not end otherwise.
Texture stones(cv::Size size, double scale, int seed, Colour colour, double rowHeight, double stoneWidth)
{
    // The same seed gives the same stones on each call. The random values are taken in a fixed
    // order, so one more call in the loops would change all the stones after it.
    cv::RNG random(static_cast<std::uint64_t>(seed) * 13 + 1);
    Texture result(size);
    const cv::Vec3f base(colour.red, colour.green, colour.blue);
    // At least one pixel, so the joints do not vanish in small pictures.
    const double edge = std::max(1.0, 0.6 * scale);
    for (double top = 0; top < size.height;)
    {
        const double height = rowHeight * scale * random.uniform(0.85, 1.2);
        // Each row starts up to one stone width outside the picture, which keeps the upright
        // joints of neighbouring rows from lining up.
        for (double left = -random.uniform(0.0, stoneWidth * scale); left < size.width;)
        {
            const double width = stoneWidth * scale * random.uniform(0.6, 1.45);
            const cv::Vec3f stone = base * random.uniform(0.8F, 1.16F);
            for (int y = static_cast<int>(top); y < std::min<double>(top + height, size.height); ++y)
            {
                for (int x = std::max(0, static_cast<int>(left));
                     x < std::min<double>(left + width, size.width); ++x)
                {
                    const bool isJoint = top + height - y <= edge || left + width - x <= edge;
                    const bool isLit = y - top < edge || x - left < edge;
                    // The lower and right edges are dark joints, the upper and left ones catch
                    // light. Where both meet in a corner, the joint wins.
                    result(y, x) = stone * (isJoint ? 0.56F : isLit ? 1.14F : 1.F);
                }
            }
            left += width;
        }
        top += height;
    }
    return shaded(result, 1 + noise(size, 2 * scale, 2 * scale, seed + 1, 2) * 0.1 +
                              noise(size, 13 * scale, 13 * scale, seed + 2) * 0.08);
}

// Paints the wall between two foot points. `to` has to lie to the right of `from`: the difference
// in x is the length of the face and the divisor of the slope.
void drawWall(Canvas& canvas, const Wall& wall)
{
    constexpr double depth = 9;
    const double length = wall.to.x - wall.from.x;
    const double slope = (wall.to.y - wall.from.y) / length;
    const auto lay = [&](const Canvas& face, double dx, double dy)
    {
        // Each column of the face slides down along the foot line.
        const auto scale = static_cast<float>(canvas.scale);
        cv::Mat1f mapX(canvas.pixels.size());
        cv::Mat1f mapY(canvas.pixels.size());
        for (int y = 0; y < mapX.rows; ++y)
        {
            for (int x = 0; x < mapX.cols; ++x)
            {
                // Works backwards from each canvas pixel to its place on the face. For a foot
                // starting at (10, 50), slope 0.5 and height 20, the column 20 units along has its
                // top at 50 + 10 - 20 - 7 = 33.
                const double along = (x + 0.5) / scale - wall.from.x - dx;
                const double top = wall.from.y + dy + along * slope - wall.height - battlementHeight;
                // The half pixels convert between pixel centres and the whole numbers that remap
                // counts in; without them the face would be shifted slightly. Places outside the
                // face come out transparent.
                mapX(y, x) = static_cast<float>(along) * scale - 0.5F;
                mapY(y, x) = static_cast<float>((y + 0.5) / scale - top) * scale - 0.5F;
            }
        }
        cv::Mat4f slanted;
        cv::remap(face.pixels, slanted, mapX, mapY, cv::INTER_LINEAR, cv::BORDER_CONSTANT);
        canvas.draw(Canvas(slanted, canvas.scale), 0, 0);
    };

    // The walk's rear edge lies 9 units sideways and 4.5 up. It goes left for a far wall that
    // descends to the right or a near one that does not, and right in the other two cases.
    const double side = (slope > 0) == wall.isFarSide ? -depth : depth;
    const Mask walk = canvas.drawMask(
        [&](cairo_t* context)
        {
            cairo_move_to(context, wall.from.x, wall.from.y - wall.height);
            cairo_line_to(context, wall.to.x, wall.to.y - wall.height);
            cairo_line_to(context, wall.to.x + side, wall.to.y - wall.height - depth / 2);
            cairo_line_to(context, wall.from.x + side, wall.from.y - wall.height - depth / 2);
            cairo_close_path(context);
            cairo_fill(context);
        });
    const Texture paving =
        stones(canvas.pixels.size(), canvas.scale, wall.seed + 3, Colour(0xB0A68E), 2.7, 4.7);
    // Seen from inside the castle, the battlements stand behind the walk, so they come first, then
    // the paving, then the plain front. A gate is drawn on near walls only.
    if (wall.isFarSide)
    {
        lay(wallFace(length, wall, canvas.scale, true), side, -depth / 2);
        canvas.paint(paving, walk);
        lay(wallFace(length, wall, canvas.scale, false), 0, 0);
        return;
    }
    canvas.paint(paving, walk);
    Canvas face = wallFace(length, wall, canvas.scale, true);
    // A negative value means a wall without a gate.
    if (wall.gateAt >= 0)
    {
        drawGate(face, wall.gateAt, wall.height);
    }
    lay(face, 0, 0);
}

Canvas tower(bool isLeft, double height, double scale)
{
    // The outlines of the two towers in the painted castle.
    constexpr double enlarged = 1.19;
    static const std::vector<Point> leftTower{{10, 120},  {40, 95},   {75, 72},  {110, 72}, {150, 100},
                                              {147, 125}, {146, 378}, {80, 411}, {10, 372}};
    static const std::vector<Point> rightTower{{219, 135}, {235, 120}, {262, 105}, {300, 85}, {330, 95},
                                               {392, 125}, {392, 380}, {293, 426}, {219, 392}};
    Canvas castle = sources::widelands("tribes/buildings/militarysites/empire/castle/idle_4");
    // The outline is in the castle picture's own units, so the cut has to happen before `scale` is
    // replaced below.
    castle.keep(castle.drawMask(
        [&](cairo_t* context)
        {
            for (const Point corner : isLeft ? leftTower : rightTower)
            {
                cairo_line_to(context, corner.x * enlarged, corner.y * enlarged);
            }
            cairo_fill(context);
        }));
    Canvas result = figures::withoutShadow(castle);
    result.scale = scale;
    // The generous width leaves the height as the limit, as both outlines are far narrower than
    // twice their height.
    return figures::withCleanEdge(result.fitted(height * 2, height));
}

// A phase from 0 to 1 is one full wave, so the pictures at both ends match and can be played in a
// loop.
Canvas pennant(double height, double scale, const Tones& tones, double phase)
{
    Canvas picture(height * 0.9, height, scale);
    const double pole = height * 0.05;
    const double length = height * 0.74;
    const auto edge = [&](double share, double drop)
    {
        // The wave grows with the distance from the pole and is 0 there, which keeps the cloth
        // attached. For height 100 the cloth narrows from 38 at the pole to about 3 at the tip.
        const double wave = std::sin(share * 5 - phase * 2 * std::numbers::pi) * height * 0.045 * share;
        return Point{pole * 2 + share * length,
                     height * 0.06 + drop * (1 - share * 0.92) + height * 0.1 * share + wave};
    };
    const Mask cloth = picture.drawMask(
        [&](cairo_t* context)
        {
            // The path follows the upper edge outwards and the lower edge back. The small surplus
            // in both limits lets the last step happen even when the added steps of 0.05 are
            // rounded.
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
    picture.paint(colours::ink, picture.deeper(terrain::distanceTo(cloth, scale), -0.9));
    // The folds use the same phase as the wave, so the light and dark stripes, between 0.78 and
    // 1.22, travel with the cloth.
    const Mask folds = picture.measure(
        [&](double x, double) { return 1 + 0.22 * std::sin(x / length * 7 - phase * 2 * std::numbers::pi); });
    picture.paint(
        shaded(Material(picture).vertical({{0, tones.light}, {0.25F, tones.middle}, {0.6F, tones.dark}}),
               folds),
        cloth);
    // The pole comes last, so it covers any ink from the cloth's outline that reaches it.
    picture.paint(colours::ink, picture.deeper(pole0, 0));
    picture.paint(Colour(0xD6A046), picture.deeper(pole0, 0.6));
    return picture;
}

} // namespace art::masonry
