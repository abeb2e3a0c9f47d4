/*
 * Paints a drawing as a solid thing with light on it. The mask is laid on a sheet of fixed size
 * and taken apart; each part gets a coat, which holds its colours, surface and seam; then the
 * outline, the parts and, if wanted, the numbers are painted over one another, and the sheet is
 * reduced to the size asked for. Coats stand in the same order as the parts, so the index in
 * `owners` finds both. Distances are measured in pixels of the sheet and turned into points where
 * the style or the relief needs them.
 */
#include "art/paint/Icon.h"
#include "art/paint/IconAnatomy.h"
#include "art/paint/IconMaterials.h"
#include "art/paint/Lettering.h"
#include "art/paint/Material.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>

namespace art
{
namespace
{

/// Every icon is painted on a sheet of this many pixels and then made smaller: the parts of a
/// drawing keep their numbers, whatever its size.
constexpr int sheetSide = 480;
// Keeps ink off the border, so that the ground surrounds the drawing in one piece and touches the
// left edge, by which IconAnatomy knows it. That leaves 480 - 2 * 18 = 444 pixels for the drawing.
constexpr int sheetMargin = 18;

// Decides how a part is coloured. Metal differs from smooth by its ramp, wood and rough by a
// texture in the light, glass by its coverage; fire ignores the light and has a formula of its
// own.
enum class Surface
{
    smooth,
    metal,
    wood,
    rough,
    glass,
    fire,
};

/// How materials look, beside their colours.
struct Substance
{
    std::string_view name;
    Surface surface = Surface::smooth;
    /// How much light its edges throw back.
    float gloss = 0.6F;
};

// Tones that aren't listed, such as "red", get the defaults of Substance: smooth, with a gloss of
// 0.6.
constexpr std::array substances{
    Substance{"gold", Surface::metal, 1},       Substance{"silver", Surface::metal, 1},
    Substance{"steel", Surface::metal, 0.9F},   Substance{"iron", Surface::metal, 0.7F},
    Substance{"bronze", Surface::metal, 0.8F},  Substance{"wood", Surface::wood, 0.25F},
    Substance{"leather", Surface::rough, 0.3F}, Substance{"stone", Surface::rough, 0.2F},
    Substance{"cream", Surface::rough, 0.15F},  Substance{"black", Surface::smooth, 0.35F},
    Substance{"white", Surface::smooth, 0.4F},  Substance{"glass", Surface::glass, 1},
    Substance{"fire", Surface::fire, 0},
};

/// How one part is painted.
struct Coat
{
    Ramp ramp{{0, {}}, {1, {}}};
    Surface surface = Surface::smooth;
    float gloss = 0;
    float brightness = 1;
    // At 0 the part stays open and isn't painted, at 1 it hides what lies beneath, and between
    // them that shines through.
    float coverage = 0;
    /// Between its neighbours and itself.
    Colour seam;
};

/// Metal mirrors the sky, the dark horizon and a little of the ground.
Ramp metalRamp(const Tones& tones)
{
    return {{0, tones.light},      {0.3F, mix(tones.light, tones.middle, 0.5F)},
            {0.52F, tones.middle}, {0.64F, mix(tones.middle, tones.dark, 0.7F)},
            {0.78F, tones.middle}, {1, tones.dark}};
}

Coat coatOf(const IconPart& part, const IconStyle& style)
{
    if (part.isOpen())
    {
        return {};
    }
    // What is out of use or drawn with ink has one colour.
    const bool isPlain = style.tones.name == "grey" || style.tones.name == "ink";
    const Tones& tones = isPlain || part.material == "own" ? style.tones
                         : part.material == "trim"         ? style.trim
                                                           : iconTones(part.material);
    // Searched by the name of the tones, not by the part's material: an "own" part has to look
    // like metal when the style is gold.
    const auto known = std::ranges::find(substances, tones.name, &Substance::name);
    const Substance made = known == substances.end() ? Substance{} : *known;
    // Glass that fills a gap lets more through than glass that is drawn as an island.
    const float coverage = made.surface != Surface::glass ? 1 : part.isGap ? 0.3F : 0.75F;
    return {made.surface == Surface::metal ? metalRamp(tones) : tones.ramp(),
            made.surface,
            made.gloss,
            1,
            coverage,
            mix(colours::ink, tones.dark, 0.5F) * 0.8F};
}

/// The facets of a gem that look towards the light are bright, their neighbours differ.
float facetBrightness(const IconPart& part)
{
    const double right = (part.box.x + part.box.width / 2.0) / sheetSide - 0.5;
    const double down = (part.box.y + part.box.height / 2.0) / sheetSide - 0.5;
    // For a facet in the middle of the sheet the ranks 3, 4 and 5 give 0.8, 1.02 and 1.24. With
    // its centre a quarter of the sheet further left and up, each gains 0.45. The remainder by 3
    // keeps facets of consecutive ranks apart.
    return static_cast<float>(1.02 - right * 0.9 - down * 0.9 + (part.rank % 3 - 1) * 0.22);
}

bool has(const std::string& materials, const std::string& word)
{
    // The added blanks make the search match whole words, also at both ends of the text.
    return (" " + materials + " ").find(" " + word + " ") != std::string::npos;
}

/// Light that went through a stone shines in its far corner.
void cutLikeStone(Coat& coat, const Tones& tones, float brightness)
{
    coat.ramp = {{0, tones.light}, {0.35F, tones.middle}, {0.7F, tones.dark}, {1, tones.middle}};
    coat.brightness = brightness;
    coat.gloss = 1;
}

// Makes a coat for every part, the ground included, because leaving one out would shift the
// indices of all that follow.
std::vector<Coat> coatsFor(const IconAnatomy& anatomy, const std::string& materials, const IconStyle& style)
{
    std::vector<Coat> coats;
    for (const IconPart& part : anatomy.parts)
    {
        Coat coat = coatOf(part, style);
        if (part.material == "own" && (has(materials, "facets") || has(materials, "splinters")))
        {
            cutLikeStone(coat, style.tones, facetBrightness(part));
        }
        if (part.material == "own" && has(materials, "facets"))
        {
            // Facets belong to one stone, so light lines divide them; splinters keep the dark
            // seams of separate pieces.
            coat.seam = mix(style.tones.light, style.tones.middle, 0.35F);
        }
        if (part.material == "own" && has(materials, "burns"))
        {
            coat.surface = Surface::fire;
        }
        coats.push_back(coat);
    }
    return coats;
}

template<typename Visit>
void forEachPixel(Visit visit)
{
    for (int y = 0; y < sheetSide; ++y)
    {
        for (int x = 0; x < sheetSide; ++x)
        {
            visit(y, x);
        }
    }
}

/// Paints one drawing onto its sheet.
class IconPainter
{
public:
    // Keeps references to the drawing and the coats, so both must outlive the painter. The size
    // must be above 0: 40 points give 480 / 40 = 12 pixels a point.
    IconPainter(const IconAnatomy& drawing, const std::vector<Coat>& partCoats, double sizeInPoints)
        : anatomy(drawing), coats(partCoats), size(sizeInPoints), fine(sheetSide / sizeInPoints),
          picture(cv::Mat4f(sheetSide, sheetSide, cv::Vec4f::all(0)), fine)
    {
        forEachPixel([&](int y, int x) { solid(y, x) = coatAt(y, x).coverage > 0 ? 255 : 0; });
    }

    /// A dark outline, and seams between the parts in a shade of their own colours.
    void paintOutline(double width, int widestSeam)
    {
        Mask distances;
        cv::Mat1i nearest;
        // Beside the distance to the nearest solid pixel this gives that pixel's label. Each solid
        // pixel has a label of its own, so the label can lead back to the part and its seam.
        cv::distanceTransform(255 - solid, distances, nearest, cv::DIST_L2, cv::DIST_MASK_5,
                              cv::DIST_LABEL_PIXEL);
        // Labels start at 1, hence one place more than there are pixels.
        std::vector<Colour> seamOf(static_cast<std::size_t>(sheetSide * sheetSide) + 1);
        forEachPixel(
            [&](int y, int x)
            {
                if (solid(y, x) != 0)
                {
                    seamOf[static_cast<std::size_t>(nearest(y, x))] = coatAt(y, x).seam;
                }
            });
        Texture seams(solid.size());
        forEachPixel(
            [&](int y, int x)
            {
                const Colour colour = seamOf[static_cast<std::size_t>(nearest(y, x))];
                seams(y, x) = {colour.red, colour.green, colour.blue};
            });
        // What is left of the surroundings after growing into the seams and back.
        Mask growth;
        // Solid parts were grown by half the widest seam; measuring inwards from the new border
        // and taking the same width off again restores the outer edge. Gaps that the growth closed
        // stay closed: with 19, each side grows by 9.5 pixels, so a gap of 15 between two parts
        // becomes a seam.
        cv::distanceTransform(distances <= widestSeam / 2.0, growth, cv::DIST_L2, cv::DIST_MASK_5);
        const Mask inner = smoothStep(-0.5, 0.5, growth - widestSeam / 2.0);
        // Ink goes first, because the seams must cover it between the parts and leave it around
        // the whole.
        picture.paint(colours::ink, picture.deeper(-distances / fine, -width));
        picture.paint(seams, inner);
    }

    /// `edge` is how wide the round border of each part is, in points.
    void paintParts(double edge)
    {
        const Mask depths = depthInParts();
        const Mask light = relief(heightsFrom(depths, static_cast<float>(edge)), fine, 0.45, 0.4, 2.2);
        // Noise is made once and shared by all icons, which works because the sheet has the same
        // size for each.
        static const Mask grain = noise(solid.size(), 110, 6, 5, 2);
        static const Mask bumps = noise(solid.size(), 11, 11, 7, 2);
        forEachPixel(
            [&](int y, int x)
            {
                const Coat& coat = coatAt(y, x);
                // Open parts keep the outline or seam that was painted there before.
                if (coat.coverage == 0)
                {
                    return;
                }
                // Changes the light, not the colour: where the noise is 0.5, wood becomes 15
                // percent lighter and a rough surface 4 percent.
                const float texture = coat.surface == Surface::wood    ? 0.3F * grain(y, x)
                                      : coat.surface == Surface::rough ? 0.08F * bumps(y, x)
                                                                       : 0;
                const Colour colour = coat.surface == Surface::fire
                                          ? flame(coat, y, depths(y, x))
                                          : lit(coat, placeInLight(y, x), light(y, x) * (1 + texture));
                const cv::Vec4f above(colour.red, colour.green, colour.blue, 1);
                cv::Vec4f& pixel = picture.pixels(y, x);
                // Blends all four channels alike, which keeps them premultiplied: glass at 0.3
                // over an empty pixel gets an alpha of 0.3 and 0.3 of its colour.
                pixel = pixel * (1 - coat.coverage) + above * coat.coverage;
            });
    }

    // Skips part 0, the ground, but also labels open gaps, so that they can be named in the list.
    void writeNumbers()
    {
        for (std::size_t i = 1; i < anatomy.parts.size(); ++i)
        {
            const IconPart& part = anatomy.parts[i];
            Mask depths;
            cv::distanceTransform(anatomy.owners == static_cast<int>(i), depths, cv::DIST_L2,
                                  cv::DIST_MASK_5);
            cv::Point middle;
            // The pixel deepest inside the part has the most room for a number. The middle of the
            // box could lie outside a ring or a crescent.
            cv::minMaxLoc(depths, nullptr, nullptr, nullptr, &middle);
            const Lettering style{.font = "text",
                                  .size = 32 / fine,
                                  .fill = {{0, part.isGap ? colours::goldText : colours::white}},
                                  .outline = 3 / fine};
            picture.drawCentred(lettering(part.number(), fine, style), {middle.x / fine, middle.y / fine});
        }
    }

    const Canvas& result() const { return picture; }

private:
    const Coat& coatAt(int y, int x) const { return coats[static_cast<std::size_t>(anatomy.owners(y, x))]; }

    /// How far each pixel lies from the edge of its part.
    Mask depthInParts() const
    {
        // Parts that touch, such as a filled gap and the ink around it, would otherwise count as
        // one surface without an edge between them. One row of pixels along their border is set to
        // 0, so depth starts anew on both sides.
        cv::Mat1b inner = solid.clone();
        forEachPixel(
            [&](int y, int x)
            {
                if (x > 0 && y > 0 &&
                    (anatomy.owners(y, x) != anatomy.owners(y, x - 1) ||
                     anatomy.owners(y, x) != anatomy.owners(y - 1, x)))
                {
                    inner(y, x) = 0;
                }
            });
        Mask depths;
        cv::distanceTransform(inner, depths, cv::DIST_L2, cv::DIST_MASK_PRECISE);
        return depths;
    }

    /// Parts have round edges, and the whole thing has a belly. In points.
    Mask heightsFrom(const Mask& depths, float edge) const
    {
        Mask heights(solid.size());
        forEachPixel(
            [&](int y, int x)
            {
                // The edge follows a quarter of a circle. With an edge of 2 points the height is 0
                // at the border, 2 * sqrt(1 - 0.25) = 1.73 at a depth of 1, and 2 from a depth of
                // 2 on.
                const float rest = 1 - std::min(depths(y, x) / static_cast<float>(fine) / edge, 1.F);
                heights(y, x) = edge * std::sqrt(1 - rest * rest);
            });
        blur(heights, 0.45 * fine, 0.45 * fine);
        Mask belly;
        // Starts as a plateau a tenth of the size high, 4 points for an icon of 40; the wide blur
        // then turns it into a dome across all parts.
        solid.convertTo(belly, CV_32F, size * 0.1 / 255);
        blur(belly, sheetSide * 0.09, sheetSide * 0.09);
        return heights + belly;
    }

    /// From 0 at the corner of a part that the light meets first to 1 at the last.
    float placeInLight(int y, int x) const
    {
        const cv::Rect& box = anatomy.partAt(y, x).box;
        // Down counts twice as much as right. In a box of 60 by 40 the lower right corner has 140,
        // so the middle, with 30 + 2 * 20 = 70, lies at 0.5. The ground's empty box would divide
        // by 0, but open parts are left before this is called.
        const auto along = [](int right, int down) { return static_cast<float>(right + 2 * down); };
        return along(x - box.x, y - box.y) / along(box.width, box.height);
    }

    static Colour lit(const Coat& coat, float place, float light)
    {
        const float strength = light * coat.brightness;
        // Light above 1 brightens the colour up to 1.3 times, and the surplus also adds white
        // according to the gloss: a strength of 1.5 mixes in 0.4 of white at a gloss of 1, and 0.1
        // at 0.25.
        const Colour own = coat.ramp.at(std::clamp(place, 0.F, 1.F)) * std::min(strength, 1.3F);
        const Colour seen =
            mix(own, colours::white, std::clamp((strength - 1) * 0.8F * coat.gloss, 0.F, 0.9F));
        return {std::min(seen.red, 1.F), std::min(seen.green, 1.F), std::min(seen.blue, 1.F)};
    }

    /// Fire is brightest inside and below.
    static Colour flame(const Coat& coat, int y, float depth)
    {
        // Depth counts fully from 26.4 pixels on. At the edge heat is 0, which picks 0.75 on the
        // ramp; deep inside it grows from 0.35 at the top of the sheet to about 1.1 at the bottom,
        // where the ramp is at 0 and the pale tone reaches its limit of 0.85.
        const float heat =
            std::min(depth / (sheetSide * 0.055F), 1.F) * (0.35F + 0.75F * static_cast<float>(y) / sheetSide);
        const Colour own = coat.ramp.at(std::clamp(0.75F - heat, 0.F, 1.F));
        return mix(own, Colour(0xFFF8D0), std::clamp((heat - 0.45F) * 1.5F, 0.F, 0.85F));
    }

    const IconAnatomy& anatomy;
    const std::vector<Coat>& coats;
    double size;
    /// Pixels a point.
    double fine;
    // Has to stand after `fine`: members are initialised in the order of their declaration, and
    // the canvas is built with that value.
    Canvas picture;
    cv::Mat1b solid = cv::Mat1b::zeros(sheetSide, sheetSide);
};

} // namespace

Canvas icon(const std::string& name, double size, double scale, const IconStyle& style)
{
    const std::string materials(materialsOf(name));
    const double turn = style.turnDegrees - (has(materials, "raised") ? 90 : 0);
    constexpr int drawingSide = sheetSide - 2 * sheetMargin;
    Mask drawing = Mask::zeros(sheetSide, sheetSide);
    iconMask(name, drawingSide, turn, style.mirrored)
        .copyTo(drawing(cv::Rect(sheetMargin, sheetMargin, drawingSide, drawingSide)));
    IconAnatomy anatomy(drawing);
    // Must come before the coats are made, since they are chosen by each part's material.
    anatomy.assignMaterials(materials);
    const std::vector<Coat> coats = coatsFor(anatomy, materials, style);

    IconPainter painter(anatomy, coats, size);
    // Facets may lie further apart than other parts and still be joined by seams: gaps of up to
    // about 33 pixels of the sheet close, instead of 19.
    painter.paintOutline(style.outline, has(materials, "facets") ? 33 : 19);
    // Large icons get a wider edge than the style asks for: at 48 points 0.045 * 48 = 2.16 beats
    // the default of 1.8, while at 32 points 1.44 doesn't.
    painter.paintParts(std::max(style.bevel, size * 0.045));
    if (style.numbered)
    {
        painter.writeNumbers();
    }
    return painter.result().atScale(scale);
}

} // namespace art
