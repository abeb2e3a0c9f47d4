/*
 * Turns a flat icon into a shaded object. The icon's mask is split into islands of ink and
 * enclosed gaps, the drawing's list of materials and the style give each part a substance, and
 * each substance becomes a coat of paint. The painter then lays down outline and seams, the lit
 * parts and, on request, their numbers, and the sheet is scaled down last. One index joins the
 * steps: a pixel in `owners` holds the place of its part in `parts` and of its coat in the list of
 * coats, so both lists must keep the same order.
 */
#include "art/recipes/Things.h"

#include "art/paint/Icon.h"
#include "art/paint/Lettering.h"
#include "art/paint/Material.h"
#include "art/recipes/ThingMaterials.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <numeric>
#include <sstream>
#include <stdexcept>

namespace art
{
namespace
{

/// Every thing is painted on a sheet of this many pixels and then made smaller: the parts of a
/// drawing keep their numbers, whatever its size.
constexpr int sheetSide = 480;
// The empty border leaves room for the outline and keeps ink off the sheet's edge. The ground
// therefore surrounds the drawing in one piece and touches the left edge, by which addParts()
// knows it.
constexpr int sheetMargin = 18;

enum class Surface
{
    smooth,
    metal,
    wood,
    rough,
    glass,
    fire,
};

struct Substance
{
    // Only a view. For a substance made up in substance() it points into the caller's string and
    // must not outlive it.
    std::string_view name;
    Surface surface;
    /// How much light its edges throw back.
    float gloss;
    Tones tones;
};

const std::array substances{
    Substance{"gold", Surface::metal, 1, iconTones("gold")},
    Substance{"silver", Surface::metal, 1, iconTones("silver")},
    Substance{"steel", Surface::metal, 0.9F, {Colour(0xE4F0F8), Colour(0x8CA6BC), Colour(0x3C5468)}},
    Substance{"iron", Surface::metal, 0.7F, {Colour(0xD4DAE0), Colour(0x868E98), Colour(0x3E444E)}},
    Substance{"bronze", Surface::metal, 0.8F, iconTones("bronze")},
    Substance{"wood", Surface::wood, 0.25F, iconTones("wood")},
    Substance{"leather", Surface::rough, 0.3F, iconTones("leather")},
    Substance{"stone", Surface::rough, 0.2F, iconTones("stone")},
    Substance{"cream", Surface::rough, 0.15F, iconTones("cream")},
    Substance{"black", Surface::smooth, 0.35F, {Colour(0x5A5650), Colour(0x2E2C2C), Colour(0x121212)}},
    Substance{"white", Surface::smooth, 0.4F, {Colour(0xFFFFFF), Colour(0xE2E8F0), Colour(0x8894AC)}},
    Substance{"pink", Surface::smooth, 0.6F, {Colour(0xFFE0EC), Colour(0xF084AC), Colour(0x98305C)}},
    Substance{"indigo", Surface::smooth, 0.6F, {Colour(0xC4C0FF), Colour(0x6258DC), Colour(0x281C80)}},
    Substance{"glass", Surface::glass, 1, {Colour(0xFFFFFF), Colour(0xC8DCE4), Colour(0x88A4B4)}},
    Substance{"fire", Surface::fire, 0, iconTones("orange")},
};

// A name outside the table is taken as a set of icon tones on a smooth surface, so a plain colour
// name can serve as a material too.
Substance substance(const std::string& name)
{
    const auto known = std::ranges::find(substances, name, &Substance::name);
    return known != substances.end() ? *known : Substance{name, Surface::smooth, 0.6F, iconTones(name)};
}

/// A piece of a drawing: an island of ink, or a gap that ink encloses.
struct Part
{
    cv::Rect box;
    bool isGap = false;
    /// From the largest island or gap, which is 1.
    int rank = 0;
    // "own" stands for the style's material and "trim" for its trimmings; other words go to
    // substance() as they are. Empty means that the part stays unpainted, which is how gaps begin.
    std::string material;

    // Islands count 1, 2, 3 and gaps a, b, c, the same notation that names() reads. A gap of rank
    // 3 gives 'a' + 2, so "c".
    std::string number() const
    {
        return isGap ? std::string(1, static_cast<char>('a' + rank - 1)) : std::to_string(rank);
    }
};

/// A drawing taken apart. Each pixel knows its part; the first part is the empty ground.
struct Anatomy
{
    // Pixels that no part claims stay 0 and so belong to the ground. Its rank of 0 lies below any
    // range that names() accepts, so it never gets a material.
    cv::Mat1i owners = cv::Mat1i::zeros(sheetSide, sheetSide);
    std::vector<Part> parts{1};

    const Part& at(int y, int x) const { return parts[static_cast<std::size_t>(owners(y, x))]; }
};

// Appends the connected areas of `pixels` as parts, largest first, and marks their pixels in
// `owners`. Ranks start at 1 in each call, so islands and gaps are numbered apart.
void addParts(Anatomy& anatomy, const cv::Mat1b& pixels, bool areGaps)
{
    constexpr int smallestArea = 40;
    constexpr std::size_t mostGaps = 26;
    cv::Mat1i labels;
    cv::Mat1i measures;
    cv::Mat centres;
    // Ink joins across corners but gaps do not. If both did, a thin diagonal line of ink would
    // fail to separate the gaps on its two sides.
    const int count = cv::connectedComponentsWithStats(pixels, labels, measures, centres, areGaps ? 4 : 8);
    const auto areaOf = [&](int label) { return measures(label, cv::CC_STAT_AREA); };
    // Label 0 is what lies outside `pixels`, so the real areas are labels 1 to count - 1.
    std::vector<int> order(static_cast<std::size_t>(count) - 1);
    std::iota(order.begin(), order.end(), 1);
    // Specks under 40 pixels are dropped and remain ground. An area that reaches the left edge is
    // the open ground round the drawing, not an enclosed gap.
    std::erase_if(order, [&](int label)
                  { return areaOf(label) < smallestArea || measures(label, cv::CC_STAT_LEFT) == 0; });
    // Stable, so that areas of equal size keep their order and the numbers in a list of materials
    // keep meaning the same parts.
    std::ranges::stable_sort(order, std::greater{}, areaOf);
    // Gaps are named by single letters, so the smallest ones beyond "z" are left as ground.
    if (areGaps && order.size() > mostGaps)
    {
        order.resize(mostGaps);
    }
    // The loop must take references: the rank comes from the address of the element within
    // `order`.
    for (const int& label : order)
    {
        const cv::Rect box(measures(label, cv::CC_STAT_LEFT), measures(label, cv::CC_STAT_TOP),
                           measures(label, cv::CC_STAT_WIDTH), measures(label, cv::CC_STAT_HEIGHT));
        const int rank = static_cast<int>(&label - order.data()) + 1;
        anatomy.owners.setTo(static_cast<int>(anatomy.parts.size()), labels == label);
        anatomy.parts.push_back({box, areGaps, rank, areGaps ? "" : "own"});
    }
}

/// Whether a list like "2,5-7" or "a-c" names the part.
bool names(const std::string& list, const Part& part)
{
    // A number of the wrong kind gives 0, which the test on `first` rejects: "b" never names an
    // island and "2" never names a gap.
    const auto rankIn = [&](const std::string& number)
    {
        const bool isLetter = number[0] >= 'a';
        return isLetter != part.isGap ? 0 : isLetter ? number[0] - 'a' + 1 : std::stoi(number);
    };
    std::istringstream ranges(list);
    for (std::string range; std::getline(ranges, range, ',');)
    {
        // Without a dash, find() gives npos. The first substr() then takes the whole text, and
        // npos + 1 wraps to 0, so the second does too: "2" reads as 2 to 2. In "b-d" the ranks run
        // from 2 to 4.
        const int first = rankIn(range.substr(0, range.find('-')));
        const int last = rankIn(range.substr(range.find('-') + 1));
        if (first > 0 && part.rank >= first && part.rank <= last)
        {
            return true;
        }
    }
    return false;
}

/// How one part is painted.
struct Coat
{
    Ramp ramp{{0, {}}, {1, {}}};
    Surface surface = Surface::smooth;
    float gloss = 0;
    float brightness = 1;
    // At 0 the part is neither painted nor counted as solid, so the outline runs round it as round
    // a hole. Glass lies between 0 and 1.
    float coverage = 0;
    /// Between its neighbours and itself.
    Colour seam;
};

Ramp rampOf(const Substance& substance)
{
    const Tones& tones = substance.tones;
    if (substance.surface != Surface::metal)
    {
        return tones.ramp();
    }
    // Metal mirrors the sky, the dark horizon and a little of the ground.
    return {{0, tones.light},      {0.3F, mix(tones.light, tones.middle, 0.5F)},
            {0.52F, tones.middle}, {0.64F, mix(tones.middle, tones.dark, 0.7F)},
            {0.78F, tones.middle}, {1, tones.dark}};
}

Coat coatOf(const Part& part, const ThingStyle& style)
{
    if (part.material.empty())
    {
        return {};
    }
    const Substance made = substance(part.material == "own"    ? style.material
                                     : part.material == "trim" ? style.trim
                                                               : part.material);
    // A pane of glass in a gap is thinner than glass drawn in ink and lets more of the layer
    // beneath show.
    const float coverage = made.surface != Surface::glass ? 1 : part.isGap ? 0.3F : 0.75F;
    return {
        rampOf(made), made.surface, made.gloss, 1, coverage, mix(colours::ink, made.tones.dark, 0.5F) * 0.8F};
}

/// The facets of a gem that look towards the light are bright, their neighbours differ.
float facetBrightness(const Part& part)
{
    // The centre of the part's box, from -0.5 to 0.5 each way. A part in the middle of the sheet
    // gets 1.02, one centred a quarter in from the top left 1.47. The rank then adds -0.22, 0 or
    // 0.22, so ranks 1, 2 and 3 in the middle get 1.02, 1.24 and 0.80.
    const double right = (part.box.x + part.box.width / 2.0) / sheetSide - 0.5;
    const double down = (part.box.y + part.box.height / 2.0) / sheetSide - 0.5;
    return static_cast<float>(1.02 - right * 0.9 - down * 0.9 + (part.rank % 3 - 1) * 0.22);
}

bool has(const std::string& materials, const std::string& word)
{
    // The added spaces make it match whole words, also at the start and end of the list.
    return (" " + materials + " ").find(" " + word + " ") != std::string::npos;
}

/// Reads words like "gold:2,5-7" and leaves the others.
void assignMaterials(Anatomy& anatomy, const std::string& materials)
{
    // Needs the islands and gaps in place. Words apply in order, so a later one overrides an
    // earlier one for the same part. Words without a colon, such as "facets", are flags that has()
    // looks up.
    std::istringstream words(materials);
    for (std::string word; words >> word;)
    {
        const std::size_t colon = word.find(':');
        if (colon == std::string::npos)
        {
            continue;
        }
        bool isUsed = false;
        for (Part& part : anatomy.parts)
        {
            if (names(word.substr(colon + 1), part))
            {
                part.material = word.substr(0, colon);
                isUsed = true;
            }
        }
        // It is enough that one part of the list exists; a word that matches none means that list
        // and drawing no longer fit together.
        if (!isUsed)
        {
            throw std::runtime_error("the drawing has no parts for '" + word + "'");
        }
    }
}

/// Light that went through a stone shines in its far corner.
void cutLikeStone(Coat& coat, const Tones& tones, float brightness)
{
    coat.ramp = {{0, tones.light}, {0.35F, tones.middle}, {0.7F, tones.dark}, {1, tones.middle}};
    coat.brightness = brightness;
    coat.gloss = 1;
}

std::vector<Coat> coatsFor(const Anatomy& anatomy, const std::string& materials, const ThingStyle& style)
{
    const Tones own = substance(style.material).tones;
    std::vector<Coat> coats;
    // One coat for each part, the ground included, in the order of `parts`, because coatAt() uses
    // the same index for both.
    for (const Part& part : anatomy.parts)
    {
        Coat coat = coatOf(part, style);
        if (part.material == "own" && (has(materials, "facets") || has(materials, "splinters")))
        {
            cutLikeStone(coat, own, facetBrightness(part));
        }
        if (part.material == "own" && has(materials, "facets"))
        {
            coat.seam = mix(own.light, own.middle, 0.35F);
        }
        // Changes the surface alone: flame() still takes its colours from the ramp of the style's
        // material.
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

/// Paints the parts of one drawing onto its sheet.
class ThingPainter
{
public:
    ThingPainter(const Anatomy& drawing, const std::vector<Coat>& partCoats, double sizeInPoints)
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
        // Gives each pixel its distance to the nearest solid pixel and that pixel's label. A solid
        // pixel is its own nearest, so the first pass can store its seam colour under its label
        // and the second can spread the colour outwards.
        cv::distanceTransform(255 - solid, distances, nearest, cv::DIST_L2, cv::DIST_MASK_5,
                              cv::DIST_LABEL_PIXEL);
        // Labels start at 1, hence one entry more than there are pixels.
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
        cv::Mat1b closed;
        // Closing fills the cracks between parts that are narrower than about `widestSeam` pixels,
        // and leaves wider openings as they are.
        cv::morphologyEx(solid, closed, cv::MORPH_CLOSE,
                         cv::getStructuringElement(cv::MORPH_ELLIPSE, {widestSeam, widestSeam}));
        Mask inner;
        closed.convertTo(inner, CV_32F, 1 / 255.0);
        // Distances become points, like `width`, and negative outwards, so that the ink reaches
        // `width` points beyond the solid shape.
        picture.paint(colours::ink, picture.deeper(-distances / fine, -width));
        // Covers the solid shape as well as the cracks, so paintParts() must come afterwards or
        // the seams would hide it.
        picture.paint(seams, inner);
    }

    void paintParts()
    {
        const Mask depths = depthInParts();
        const Mask light = relief(heightsFrom(depths), fine, 0.45, 0.4, 2.2);
        const Mask grain = noise(solid.size(), 16 * fine, 0.9 * fine, 5, 2);
        const Mask bumps = noise(solid.size(), 1.6 * fine, 1.6 * fine, 7, 2);
        forEachPixel(
            [&](int y, int x)
            {
                const Coat& coat = coatAt(y, x);
                // Also keeps the ground out of placeInLight(), where its empty box would mean a
                // division by zero.
                if (coat.coverage == 0)
                {
                    return;
                }
                const float texture = coat.surface == Surface::wood    ? 0.3F * grain(y, x)
                                      : coat.surface == Surface::rough ? 0.1F * bumps(y, x)
                                                                       : 0;
                const Colour colour = coat.surface == Surface::fire
                                          ? flame(coat, y, depths(y, x))
                                          : lit(coat, placeInLight(y, x), light(y, x) * (1 + texture));
                const cv::Vec4f above(colour.red, colour.green, colour.blue, 1);
                cv::Vec4f& pixel = picture.pixels(y, x);
                // With a coverage of 0.3, seven tenths of the seam colour beneath still show
                // through.
                pixel = pixel * (1 - coat.coverage) + above * coat.coverage;
            });
    }

    void writeNumbers()
    {
        for (std::size_t i = 1; i < anatomy.parts.size(); ++i)
        {
            const Part& part = anatomy.parts[i];
            Mask depths;
            cv::distanceTransform(anatomy.owners == static_cast<int>(i), depths, cv::DIST_L2,
                                  cv::DIST_MASK_5);
            // The deepest pixel lies well inside the ink even for a ring or a crescent, where the
            // middle of the box may be empty.
            cv::Point middle;
            cv::minMaxLoc(depths, nullptr, nullptr, nullptr, &middle);
            // Dividing by `fine` turns sheet pixels into points, so the number is equally large on
            // the sheet whatever the size of the thing.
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
        cv::Mat1b inner = solid.clone();
        forEachPixel(
            [&](int y, int x)
            {
                // Touching parts form one solid area. Zeros along their borders make depth start
                // anew in each part, so each gets its own round edge.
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
    Mask heightsFrom(const Mask& depths) const
    {
        // A thing of 48 points gets edges 2.4 points wide; from 68 points on they stay at 3.4.
        const auto edge = static_cast<float>(std::clamp(size * 0.05, 1.2, 3.4));
        Mask heights(solid.size());
        forEachPixel(
            [&](int y, int x)
            {
                // A quarter circle: height 0 at the border, full height from `edge` inwards. With
                // an edge of 2.4, a depth of 1.2 leaves a rest of 0.5 and gives about 2.08.
                const float rest = 1 - std::min(depths(y, x) / static_cast<float>(fine) / edge, 1.F);
                heights(y, x) = edge * std::sqrt(1 - rest * rest);
            });
        blur(heights, 0.45 * fine, 0.45 * fine);
        Mask belly;
        // The solid value 255 becomes a tenth of the size; the wide blur then turns that plateau
        // into a gentle dome.
        solid.convertTo(belly, CV_32F, size * 0.1 / 255);
        blur(belly, sheetSide * 0.09, sheetSide * 0.09);
        return heights + belly;
    }

    /// From 0 at the corner of a part that the light meets first to 1 at the last.
    float placeInLight(int y, int x) const
    {
        // Down counts twice as much as right. In a box of 40 by 20 the top right and bottom left
        // corners both come to 40 / 80 = 0.5.
        const cv::Rect& box = anatomy.at(y, x).box;
        const auto along = [](int right, int down) { return static_cast<float>(right + 2 * down); };
        return along(x - box.x, y - box.y) / along(box.width, box.height);
    }

    static Colour lit(const Coat& coat, float place, float light)
    {
        // Light beyond 1 becomes shine: a strength of 1.2 with full gloss mixes in 16 percent
        // white. The colour itself is brightened by at most 1.3.
        const float strength = light * coat.brightness;
        const Colour own = coat.ramp.at(std::clamp(place, 0.F, 1.F)) * std::min(strength, 1.3F);
        const Colour seen =
            mix(own, colours::white, std::clamp((strength - 1) * 0.8F * coat.gloss, 0.F, 0.9F));
        return {std::min(seen.red, 1.F), std::min(seen.green, 1.F), std::min(seen.blue, 1.F)};
    }

    /// Fire is brightest inside and below.
    static Colour flame(const Coat& coat, int y, float depth)
    {
        // Depth counts up to about 26 pixels. Deep inside, heat runs from 0.35 at the top of the
        // sheet to about 1.1 at the bottom. More heat moves towards the light end of the ramp, and
        // above 0.45 a pale yellow comes in.
        const float heat =
            std::min(depth / (sheetSide * 0.055F), 1.F) * (0.35F + 0.75F * static_cast<float>(y) / sheetSide);
        const Colour own = coat.ramp.at(std::clamp(0.75F - heat, 0.F, 1.F));
        return mix(own, Colour(0xFFF8D0), std::clamp((heat - 0.45F) * 1.5F, 0.F, 0.85F));
    }

    // Both are references, so the drawing and its coats must outlive the painter.
    const Anatomy& anatomy;
    const std::vector<Coat>& coats;
    double size;
    /// Pixels a point.
    double fine;
    // Must stay below `fine`, which its initialiser reads: members are built in the order they are
    // declared.
    Canvas picture;
    cv::Mat1b solid = cv::Mat1b::zeros(sheetSide, sheetSide);
};

} // namespace

Canvas thing(const std::string& icon, double size, double scale, const ThingStyle& style)
{
    constexpr int drawingSide = sheetSide - 2 * sheetMargin;
    Mask drawing = Mask::zeros(sheetSide, sheetSide);
    const std::string materials(materialsOf(icon));
    const double turn = style.turnDegrees - (has(materials, "raised") ? 90 : 0);
    // The mask goes into a window of the sheet, so it must be exactly `drawingSide` pixels each
    // way.
    iconMask(icon, drawingSide, turn, style.mirrored)
        .copyTo(drawing(cv::Rect(sheetMargin, sheetMargin, drawingSide, drawingSide)));
    Anatomy anatomy;
    // The two tests split the sheet without overlap. Both calls must come before the materials are
    // assigned, since a list may name islands and gaps.
    addParts(anatomy, drawing > 0.5F, false);
    addParts(anatomy, drawing <= 0.5F, true);
    assignMaterials(anatomy, materials);
    const std::vector<Coat> coats = coatsFor(anatomy, materials, style);

    ThingPainter painter(anatomy, coats, size);
    // Facets may stand further apart in the drawing, and their cracks must still close into seams.
    painter.paintOutline(style.outline, has(materials, "facets") ? 33 : 19);
    painter.paintParts();
    if (style.numbered)
    {
        painter.writeNumbers();
    }
    return painter.result().atScale(scale);
}

} // namespace art
