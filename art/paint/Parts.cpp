/*
 * Draws panels, buttons, discs, coins and similar parts as pictures of their own. Most work alike:
 * a shape is measured into a mask of distances, in points and growing inwards from its edge, and
 * layers are painted over one another, picked out by `deeper` or `band`. Ink usually goes down
 * first, so the gaps between later layers stay visible as dark lines. The order of painting
 * therefore matters. `bevel` gives metal edges their light, and `nearEdge` makes the shadows
 * beside them.
 */
#include "art/paint/Parts.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art::parts
{
namespace
{

const Ramp goldRing{{0, Colour(0xFFE89C)}, {0.5F, Colour(0xD09A42)}, {1, Colour(0x86521C)}};

/// 1 at the shape's edge, falling to 0 over `reach` points inwards.
Mask nearEdge(const Mask& distances, double reach)
{
    Mask result;
    // An exponential fall: 0.37 is left at `reach` and 0.05 at three times that. Distances below 0
    // are held at 0, so everything outside the edge gets 1 and callers have to mask it off.
    cv::exp(cv::max(distances, 0) * (-1 / reach), result);
    return result;
}

/// From 1 at the top to -1 at the bottom.
Mask fromTopToBottom(cv::Size size)
{
    Mask result(size);
    for (int y = 0; y < size.height; ++y)
    {
        // Taken at the middle of each row, so four rows give 0.75, 0.25, -0.25 and -0.75.
        result.row(y) = 1 - 2 * (y + 0.5) / size.height;
    }
    return result;
}

/// How much of a surface's roughness shows: nothing at the lines that are stretched.
Mask roughness(const Canvas& canvas, const PanelStyle& style)
{
    constexpr double reach = 13;
    return smoothStep(0, 1,
                      canvas.measure(
                          [&](double x, double y)
                          {
                              // A negative column means that none is stretched. Otherwise one
                              // point on either side stays wholly smooth and the roughness comes
                              // back over the next 13: for column 50 it is 0 at 51 and full at 64.
                              const double column =
                                  style.stretchedColumn < 0 ? reach : std::abs(x - style.stretchedColumn) - 1;
                              const double row =
                                  style.stretchedRow < 0 ? reach : std::abs(y - style.stretchedRow) - 1;
                              // The nearer line decides, so a pixel close to either of them is
                              // smooth.
                              return std::min(column, row) / reach;
                          }));
}

Texture smoothed(const Texture& surface, const Mask& rough)
{
    // One mean for the whole surface, so that stretched rows and columns share one flat colour.
    // Where `rough` is 0 nothing but this mean is left, and where it is 1 the surface stays as it
    // was.
    const cv::Scalar mean = cv::mean(surface);
    const cv::Vec3f even(static_cast<float>(mean[0]), static_cast<float>(mean[1]),
                         static_cast<float>(mean[2]));
    Texture result(surface.size());
    for (int y = 0; y < surface.rows; ++y)
    {
        for (int x = 0; x < surface.cols; ++x)
        {
            result(y, x) = even + (surface(y, x) - even) * rough(y, x);
        }
    }
    return result;
}

} // namespace

void bevel(Canvas& canvas, const Mask& distances, double from, double to, const Texture& metal)
{
    // The height of a ridge: it rises from both borders of the band towards the middle, and `to`
    // must lie beyond `from`.
    Mask heights = cv::min(Mask(distances - from), Mask(to - distances));
    // Cuts the ridge flat at 38 percent of its width. A band from 1.4 to 11.4 is capped at 3.8, so
    // it is level between 5.2 and 7.6. Outside the band the height is 0.
    heights = cv::max(cv::min(heights, (to - from) * 0.38), 0);
    // Rounds the creases before the light is worked out, since `relief` takes its light from these
    // heights.
    blur(heights, 0.27 * canvas.scale, 0.27 * canvas.scale);
    Texture lit = shaded(metal, relief(heights, canvas.scale, 0.62));
    // The light may raise the metal above full brightness, so the colours are limited before
    // painting.
    lit = cv::min(lit, 1);
    canvas.paint(lit, canvas.band(distances, from, to));
}

void goldBevel(Canvas& canvas, const Mask& distances, double from, double to)
{
    bevel(canvas, distances, from, to, Material(canvas).plain(colours::gold));
}

Canvas rivet(double diameter, double scale)
{
    Canvas picture(diameter, diameter, scale);
    const double radius = diameter / 2;
    const Mask distances = picture.measure(shapes::circle({radius, radius}, radius));
    picture.paint(colours::ink, picture.deeper(distances, 0));
    // The bright spot lies up and left of the centre: for a diameter of 10 it is at (3.3, 3),
    // while the centre is at (5, 5).
    const Texture ball =
        Material(picture).radial({radius * 0.66, radius * 0.6}, radius * 1.24,
                                 {{0, Colour(0xFFF0B4)}, {0.45F, Colour(0xCE9A48)}, {1, Colour(0x704414)}});
    // Starts a fifth of the radius inwards, which leaves a rim of ink.
    picture.paint(ball, picture.deeper(distances, radius * 0.2));
    return picture;
}

namespace
{

/// The middle of a panel, from `depth` inwards. It lies in the shadow of its border.
void paintFilling(Canvas& picture, const Mask& distances, double depth, const Mask& rough,
                  const PanelStyle& style)
{
    const Material material(picture);
    const bool isLight = style.filling == "parchment";
    // A factor for the filling. Right at the border parchment keeps 0.7 of its brightness and
    // other fillings keep 0.45, and the shadow of parchment reaches farther in.
    const Mask shadow = 1 - nearEdge(distances - depth, isLight ? 7 : 5) * (isLight ? 0.3 : 0.55);
    const Texture filling =
        smoothed(material.named(style.filling, style.seed, style.plankHeight) * style.brightness, rough);
    const Mask inside = picture.deeper(distances, depth);
    picture.paint(Texture(cv::min(shaded(filling, shadow), 1)), inside);
    if (isLight)
    {
        // Old parchment is browner towards its uneven edge.
        const Mask burn =
            nearEdge(distances - depth + material.bumps(14, style.seed + 3).mul(rough) * 3, 9) * 0.3;
        // `nearEdge` is 1 on the border too, so `inside` has to keep the brown off the metal.
        picture.paint(Colour(0x70461E), burn.mul(inside));
    }
}

/// One in each corner of the iron band.
void drawRivets(Canvas& picture, const PanelStyle& style)
{
    const Canvas head = rivet(style.iron * 1.5, picture.scale);
    // The distance from both edges, growing with the cut of the corner and the width of the iron:
    // corner 10 and iron 8 give 9.16. The other corners mirror it.
    const double place = style.corner * 0.42 + style.iron * 0.62;
    const double right = picture.width() - place;
    const double bottom = picture.height() - place;
    for (const Point centre :
         {Point{place, place}, Point{right, place}, Point{place, bottom}, Point{right, bottom}})
    {
        picture.drawCentred(head, centre);
    }
}

} // namespace

Canvas panel(double width, double height, double scale, const PanelStyle& style)
{
    Canvas picture(width, height, scale);
    const Mask distances = picture.measure(shapes::cut(picture.box(), style.corner));
    const Mask rough = roughness(picture, style);
    picture.paint(colours::ink, picture.deeper(distances, 0));
    // `depth` moves inwards with each layer. Iron 8 and gold 3 put the iron at 1.4 to 9.4, the
    // gold at 10.1 to 13.1 and the filling from 13.9 on. A border of width 0 is left out together
    // with its gap.
    double depth = 1.4;
    if (style.iron > 0)
    {
        bevel(picture, distances, depth, depth + style.iron, smoothed(Material(picture).iron(), rough));
        depth += style.iron + 0.7;
    }
    if (style.gold > 0)
    {
        goldBevel(picture, distances, depth, depth + style.gold);
        depth += style.gold + 0.8;
    }
    paintFilling(picture, distances, depth, rough, style);
    // Iron narrower than 6 points gets no rivets, even if the style asks for them.
    if (style.rivets && style.iron >= 6)
    {
        drawRivets(picture, style);
    }
    return picture;
}

namespace
{

/// A golden mount over one corner, with two arms along the edges.
void drawCornerMount(Canvas& canvas, bool isRight, bool isLower, double corner, double length, double width)
{
    // Mirrors a point into the chosen corner. Mirroring twice leads back, so the same function
    // takes pixels to the upper left corner for measuring and takes the rivets from there to their
    // real places.
    const auto place = [&](double x, double y) {
        return Point{isRight ? canvas.width() - x : x, isLower ? canvas.height() - y : y};
    };
    const Shape outline = shapes::cut(canvas.box(), corner);
    const Mask distances = canvas.measure(
        [&](double pixelX, double pixelY)
        {
            const auto [x, y] = place(pixelX, pixelY);
            // Two bars along the edges, each `width` thick and `length` long. `min` cuts shapes
            // with one another and `max` joins them.
            const double arm = std::max(std::min(width - y, length - x), std::min(width - x, length - y));
            // Fills the angle between the arms with a slanting edge. Dividing by the root of 2
            // turns x + y into a true distance across the diagonal.
            const double inner = (corner * 0.6 + width * 1.5 - x - y) / std::numbers::sqrt2 + width * 0.35;
            // The cut with the outline lets the mount follow the corner below it, so `corner` has
            // to be that of the panel.
            return std::min(outline(x, y), std::max(arm, std::min(inner, width * 1.6)));
        });
    // Starts 1.2 points outside the mount, so a soft dark seam remains around it when the ink
    // covers the rest.
    canvas.paint(colours::black, canvas.deeper(distances, -1.2) * 0.35);
    canvas.paint(colours::ink, canvas.deeper(distances, 0));
    // With the far border at 60 the metal rises from its edge up to a depth of about 23 points and
    // does not slope down again before that.
    bevel(canvas, distances, 1, 60, Material(canvas).plain(Colour(0xCE9A44)));
    canvas.paint(Colour(0x6A4216), canvas.band(distances, 2.9, 3.6) * 0.8);
    const Canvas head = rivet(width * 0.5, canvas.scale);
    for (const Point centre :
         {Point{corner * 0.3 + width * 0.5, corner * 0.3 + width * 0.5},
          Point{length - width * 0.55, width * 0.5}, Point{width * 0.5, length - width * 0.55}})
    {
        canvas.drawCentred(head, place(centre.x, centre.y));
    }
}

} // namespace

void cornerMounts(Canvas& canvas, double corner, double length, double width)
{
    for (const bool isRight : {false, true})
    {
        for (const bool isLower : {false, true})
        {
            drawCornerMount(canvas, isRight, isLower, corner, length, width);
        }
    }
}

Canvas frame(double width, double height, double scale, double thickness, double corner)
{
    Canvas picture(width, height, scale);
    const Mask distances = picture.measure(shapes::cut(picture.box(), corner));
    // The ink is a band and not the whole shape, so the middle stays empty. A thickness of 4 gives
    // ink from 0 to 5 with gold from 1.1 to 4 on it, which leaves a dark line on both sides.
    picture.paint(colours::ink, picture.band(distances, 0, thickness + 1));
    goldBevel(picture, distances, 1.1, thickness);
    return picture;
}

Canvas button(double width, double height, double scale, const Tones& tones, Press press, double corner)
{
    Canvas picture(width, height, scale);
    const Material material(picture);
    const Mask distances = picture.measure(shapes::cut(picture.box(), corner));
    picture.paint(colours::ink, picture.deeper(distances, 0));
    // `off` changes this metal alone; the tones of the body are up to the caller.
    bevel(picture, distances, 1.4, 4.9,
          material.plain(press == Press::off ? Colour(0x80786C) : colours::gold));

    // The jump between 0.49 and 0.51 draws a crease at half height, with the lower half darker.
    const Ramp raised{{0, tones.light},
                      {0.12F, mix(tones.light, tones.middle, 0.5F)},
                      {0.49F, tones.middle},
                      {0.51F, tones.middle * 0.86F},
                      {1, tones.dark}};
    // Turned round against the raised one: dark at the top and brighter below, so the surface
    // looks sunk in.
    const Ramp pressed{{0, tones.dark * 0.72F}, {0.25F, tones.dark}, {1, tones.middle * 0.92F}};
    // 0 where the body starts, one point inside the metal, which ends at 4.9.
    const Mask inner = distances - 5.9;
    // The sign turns the light on the rim. Raised, the factor is close to 1.5 at the upper edge
    // and 0.5 at the lower; pressed, the upper edge is the dark one.
    const float direction = press == Press::down ? -0.45F : 0.5F;
    const Mask rim = nearEdge(inner, 1.2).mul(fromTopToBottom(distances.size())) * direction;
    const Mask grain = 1 + material.bumps(6, 4) * 0.035 + rim;
    const Texture body = shaded(material.vertical(press == Press::down ? pressed : raised), grain);
    picture.paint(Texture(cv::min(body, 1)), picture.deeper(inner, 0));
    return picture;
}

Canvas plate(double width, double height, double scale, Press press, double corner)
{
    // Without an iron band the panel puts the gold at 1.4 to 4 and the filling from 4.8 on. `off`
    // looks the same as a plate that is not pressed.
    return panel(width, height, scale,
                 {.filling = "iron",
                  .corner = corner,
                  .iron = 0,
                  .gold = 2.6,
                  .rivets = false,
                  .brightness = press == Press::down ? 0.55 : 0.95});
}

Canvas disc(double diameter, double scale, const std::string& filling, Press press)
{
    Canvas picture(diameter, diameter, scale);
    const Material material(picture);
    const double radius = diameter / 2;
    const Mask distances = picture.measure(shapes::circle({radius, radius}, radius));
    // 7 percent within limits: a diameter of 40 gives 2.8, one of 20 is held at 1.8 and one of 100
    // at 3.6.
    const double ring = std::clamp(diameter * 0.07, 1.8, 3.6);
    picture.paint(colours::ink, picture.deeper(distances, 0));

    // 0 on the middle line of the ring and 1 at both of its borders, so the factor below falls
    // from 1.12 to 0.77 and the ring looks round without a relief.
    const Mask middle = cv::abs(distances - (1 + ring / 2)) * (2 / ring);
    const Texture gold = shaded(material.slanting(goldRing), 1.12 - middle * 0.35);
    picture.paint(Texture(cv::min(gold, 1)), picture.band(distances, 1, 1 + ring));

    const double depth = ring + 1.9;
    // These names must be ones that `Material::named` knows, as it throws for others. Whatever is
    // not listed is looked up as the name of button tones.
    const bool isMaterial = filling == "iron" || filling == "wood" || filling == "dark" ||
                            filling == "leather" || filling == "parchment" || filling == "stone";
    Texture ground;
    if (isMaterial)
    {
        // The plank height of 4000 keeps seams out of the disc.
        ground = material.named(filling, 3, 4000) * (filling == "wood" ? 1.2 : 1.1);
    }
    else
    {
        const Tones& tones = buttonTones(filling);
        ground = material.slanting({{0, tones.light}, {0.5F, tones.middle}, {1, tones.dark}});
    }
    const Mask light = 1 + fromTopToBottom(distances.size()) * 0.18 - nearEdge(distances - depth, 3) * 0.5;
    ground = shaded(ground, light) * (press == Press::down ? 0.66 : 1);
    if (press == Press::off)
    {
        // Replaces the ground with its light, whatever the filling was.
        ground = material.slanting(buttonTones("off").ramp());
    }
    picture.paint(Texture(cv::min(ground, 1)), picture.deeper(distances, depth));
    return picture;
}

Canvas strip(double width, double height, double scale, bool upperEdge, bool lowerEdge,
             const PanelStyle& style)
{
    Canvas picture(width, height, scale);
    const Material material(picture);
    Mask fromTop(picture.pixels.size());
    for (int y = 0; y < fromTop.rows; ++y)
    {
        fromTop.row(y) = (y + 0.5) / scale;
    }
    // Falls evenly from 1.16 at the top to 0.8 at the bottom, whatever the height.
    const Mask tone = 1.16 - fromTop * (0.36 / height);
    picture.paint(
        shaded(material.named(style.filling, style.seed, style.plankHeight) * style.brightness, tone),
        Mask::ones(fromTop.size()));

    const double iron = std::min(style.iron, 5.0);
    // The full depth of a border, the sum of the layers drawn below. With iron 5 the iron lies at
    // 1.3 to 6.3, the gold at 7.1 to 9.1 and ink ends the border at 10.1. The numbers in
    // `drawEdge` have to change along with it.
    const double edge = 1.3 + iron + 0.8 + 2 + 1;
    const auto drawEdge = [&](const Mask& depth)
    {
        // Starts outside the picture, so that the outermost row is fully covered.
        picture.paint(colours::ink, picture.band(depth, -1, edge));
        bevel(picture, depth, 1.3, 1.3 + iron, material.iron());
        goldBevel(picture, depth, 2.1 + iron, 4.1 + iron);
        // `nearEdge` is 1 all over the border as well, so `deeper` limits the shadow to the
        // filling.
        const Mask shadow = nearEdge(depth - edge, 2.5).mul(picture.deeper(depth, edge)) * 0.6;
        picture.paint(colours::black, shadow);
    };
    if (upperEdge)
    {
        drawEdge(fromTop);
    }
    if (lowerEdge)
    {
        // Counted from the bottom, the same drawing gives the lower edge mirrored.
        drawEdge(height - fromTop);
    }
    return picture;
}

Canvas inset(double width, double height, double scale, double corner)
{
    Canvas picture(width, height, scale);
    const Mask distances = picture.measure(shapes::rounded(picture.box(), corner));
    picture.paint(Colour(0x966830), picture.deeper(distances, 0));
    picture.paint(Colour(0x0E0805), picture.deeper(distances, 1.1));
    // Darkest at the top, as if the upper edge threw its shadow into the hollow.
    const Texture hollow =
        Material(picture).vertical({{0, Colour(0x140C07)}, {0.3F, Colour(0x22150D)}, {1, Colour(0x382417)}});
    picture.paint(hollow, picture.deeper(distances, 1.9));
    return picture;
}

Canvas lightInset(double width, double height, double scale, double corner)
{
    Canvas picture(width, height, scale);
    const Mask distances = picture.measure(shapes::rounded(picture.box(), corner));
    picture.paint(Colour(0x5C3C1C), picture.deeper(distances, 0));
    // The shadow is strongest below the upper edge: the factor there is about 0.55, but about 0.91
    // at the lower edge.
    const Mask shadow =
        1 - nearEdge(distances - 1.2, 2.5).mul(0.6 + fromTopToBottom(distances.size()) * 0.4) * 0.45;
    picture.paint(shaded(Material(picture).plain(Colour(0xEAD9B0)), shadow), picture.deeper(distances, 1.2));
    return picture;
}

Canvas shield(double width, double height, double scale, const Tones& tones)
{
    Canvas picture(width, height, scale);
    // The corners run round from the middle of the top, and the left side mirrors the right. A
    // changed point needs its counterpart changed too, and the outline has to stay convex.
    const Mask distances = picture.measure(shapes::convex({{width / 2, 0},
                                                           {width, height * 0.05},
                                                           {width, height * 0.5},
                                                           {width * 0.94, height * 0.66},
                                                           {width * 0.78, height * 0.83},
                                                           {width / 2, height},
                                                           {width * 0.22, height * 0.83},
                                                           {width * 0.06, height * 0.66},
                                                           {0, height * 0.5},
                                                           {0, height * 0.05}}));
    const double rim = std::clamp(width * 0.07, 1.6, 4.0);
    picture.paint(colours::ink, picture.deeper(distances, 0));
    goldBevel(picture, distances, 1, 1 + rim);
    const Texture field =
        Material(picture).slanting({{0, tones.light}, {0.5F, tones.middle}, {1, tones.dark}});
    // The gold ends at 1 + rim, so the field, from rim + 1.7 on, leaves 0.7 points of ink between
    // them.
    const Mask shadow = 1 - nearEdge(distances - rim - 1.7, 2) * 0.4;
    picture.paint(shaded(field, shadow), picture.deeper(distances, rim + 1.7));
    return picture;
}

Canvas coin(double diameter, double scale, const std::string& name)
{
    Canvas picture(diameter, diameter, scale);
    const double radius = diameter / 2;
    const Mask distances = picture.measure(shapes::circle({radius, radius}, radius));
    const Texture gold =
        Material(picture).slanting({{0, Colour(0xFFEA90)}, {0.5F, Colour(0xE8AE3C)}, {1, Colour(0xB06A16)}});
    // For a diameter of 40 the raised rim lies at 1 to 5, a dark groove at 5 to 5.7 and the face
    // within that.
    const double rim = diameter * 0.1;
    picture.paint(colours::ink, picture.deeper(distances, 0));
    bevel(picture, distances, 1, 1 + rim, gold);
    picture.paint(Colour(0x784610), picture.band(distances, 1 + rim, 1.7 + rim));
    picture.paint(Texture(gold * 0.92), picture.deeper(distances, 1.7 + rim));
    const double inner = diameter * 0.72;
    picture.drawCentred(icon(name, inner, scale, {.tones = iconTones("gold"), .outline = diameter * 0.025}),
                        {radius, radius * 0.98});
    return picture;
}

Canvas glow(double width, double height, double scale, Colour colour, double strength)
{
    Canvas picture(width, height, scale);
    const Mask inside =
        picture.measure([&](double x, double y)
                        { return std::max(0.0, 1 - std::hypot(x / width * 2 - 1, y / height * 2 - 1)); });
    // The inside is an ellipse that touches the edges of the picture. Holding it at 0 beyond them
    // matters, as a fractional power is not meant for negative values. Halfway out the cover is
    // 0.31 times the strength.
    Mask coverage;
    cv::pow(inside, 1.7, coverage);
    picture.paint(colour, coverage * strength);
    return picture;
}

Canvas glowingGround(double width, double height, double scale, const Tones& tones, double corner)
{
    Canvas picture(width, height, scale);
    const Material material(picture);
    // For a square of 100 points the reach is about 65, so the dark tone is met close to the upper
    // corners, and the lower ones lie beyond the end of the ramp.
    const Texture ground = material.radial({width / 2, height * 0.42}, std::hypot(width, height) * 0.46,
                                           {{0, tones.light}, {1, tones.dark}});
    picture.paint(shaded(ground, 1 + material.bumps(5, 3) * 0.04),
                  picture.deeper(shapes::cut(picture.box(), corner), 0.5));
    return picture;
}

Canvas item(const Canvas& picture, double size, const std::string& grade, bool framed)
{
    // Without a frame of its own it lies below one, which has to cover its corners.
    const double corner = framed ? 7 : 2;
    Canvas tile = glowingGround(size, size, picture.scale, gradeTones(grade), corner);
    // Negative for a picture larger than the tile, which then hangs over on both sides and is
    // trimmed below.
    const double margin = (size - picture.width()) / 2;
    tile.drawWithShadow(picture, margin, (size - picture.height()) / 2,
                        {.right = 1.5, .down = 3, .blur = 1.6});
    // Trims the picture and its shadow to the outline of the tile. This has to come before the
    // frame, whose ink starts at the very edge and would lose its outer half point.
    tile.keep(tile.deeper(shapes::cut(tile.box(), corner), 0.5));
    if (framed)
    {
        tile.draw(frame(size, size, picture.scale), 0, 0);
    }
    return tile;
}

} // namespace art::parts
