/*
 * Loads painted people by name, mends spots in them and cuts out things that others may wear or
 * hold, all steered by three constant tables. A name such as "elves/lady" is the key throughout:
 * it picks the picture file, the face square and the retouches, so its spelling must agree in
 * every table. Control runs from borrowed() through painted() to retouch(), so a borrowed item
 * comes from the mended painting. faceOf() reads its table alone and loads no picture. Shares are
 * taken of a picture's width, vertically too, while the outlines of borrowed things are in the
 * painting's own coordinates.
 */
#include "art/recipes/people/Paintings.h"

#include "art/paint/Sources.h"

#include <algorithm>
#include <array>
#include <stdexcept>
#include <vector>

namespace art
{
namespace
{

/// Where head and shoulders lie in a painted person, as shares of the whole picture.
struct Face
{
    std::string_view person;
    double left;
    // A share of the width like the others, not of the height. It may be negative, as for the
    // herbalist, where the square begins a little above the picture.
    double top;
    // Serves as both width and height, which gives a square only because one length, the picture's
    // width, is the measure for both. In a picture 400 wide, 0.44 means 176 by 176.
    double side;
};

// The first entry with a matching name wins, so a second one for the same person would have no
// effect. A person whose face is asked for needs an entry here, or faceOf() throws.
constexpr std::array faces{
    Face{"humans/assassin+female", 0.24, 0.00, 0.42},
    Face{"humans/bandit", 0.34, 0.00, 0.44},
    Face{"humans/bowman", 0.27, 0.06, 0.44},
    Face{"humans/cavalier", 0.13, 0.06, 0.42},
    Face{"humans/cavalryman", 0.12, 0.02, 0.42},
    Face{"humans/dark-adept+female", 0.19, 0.10, 0.42},
    Face{"humans/dark-adept", 0.34, 0.08, 0.42},
    Face{"humans/duelist", 0.18, 0.00, 0.46},
    Face{"humans/fencer", 0.13, 0.02, 0.42},
    Face{"humans/footpad+female", 0.22, 0.02, 0.42},
    Face{"humans/footpad", 0.36, 0.00, 0.42},
    Face{"humans/general", 0.34, 0.00, 0.46},
    Face{"humans/grand-knight", 0.12, 0.00, 0.44},
    Face{"humans/grand-knight-2", 0.12, 0.00, 0.44},
    Face{"humans/halberdier", 0.14, 0.16, 0.42},
    Face{"humans/heavy-infantry", 0.18, 0.08, 0.46},
    Face{"humans/horseman", 0.18, 0.00, 0.42},
    Face{"humans/huntsman", 0.26, 0.02, 0.42},
    Face{"humans/iron-mauler", 0.20, 0.02, 0.44},
    Face{"humans/javelineer", 0.26, 0.04, 0.42},
    Face{"humans/knight", 0.10, 0.00, 0.42},
    Face{"humans/lancer", 0.13, 0.00, 0.40},
    Face{"humans/lieutenant", 0.26, 0.03, 0.46},
    Face{"humans/longbowman", 0.22, 0.02, 0.44},
    Face{"humans/mage+female", 0.35, 0.04, 0.42},
    Face{"humans/mage-arch+female", 0.23, 0.18, 0.46},
    Face{"humans/mage-arch", 0.29, 0.08, 0.44},
    Face{"humans/mage-light+female", 0.27, 0.05, 0.46},
    Face{"humans/mage-light", 0.27, 0.05, 0.46},
    Face{"humans/mage-red+female", 0.32, 0.03, 0.42},
    Face{"humans/mage-red", 0.25, 0.00, 0.42},
    Face{"humans/mage-silver+female", 0.31, 0.02, 0.42},
    Face{"humans/mage-silver", 0.22, 0.10, 0.42},
    Face{"humans/mage-white+female", 0.36, 0.05, 0.42},
    Face{"humans/mage-white", 0.22, 0.02, 0.42},
    Face{"humans/mage", 0.20, 0.06, 0.42},
    Face{"humans/marshal-2", 0.32, 0.00, 0.46},
    Face{"humans/marshal", 0.27, 0.00, 0.46},
    Face{"humans/master-at-arms", 0.16, 0.02, 0.44},
    Face{"humans/master-bowman", 0.29, 0.03, 0.42},
    Face{"humans/necromancer+female", 0.18, 0.00, 0.42},
    Face{"humans/outlaw+female", 0.47, 0.02, 0.42},
    Face{"humans/outlaw", 0.42, 0.02, 0.42},
    Face{"humans/paladin", 0.09, 0.02, 0.44},
    Face{"humans/peasant", 0.22, 0.04, 0.46},
    Face{"humans/pikeman", 0.14, 0.22, 0.44},
    Face{"humans/ranger", 0.16, 0.07, 0.44},
    Face{"humans/royal-guard", 0.27, 0.04, 0.44},
    Face{"humans/royal-warrior", 0.18, 0.01, 0.46},
    Face{"humans/ruffian", 0.46, 0.00, 0.42},
    Face{"humans/sergeant", 0.19, 0.04, 0.44},
    Face{"humans/spearman-2", 0.27, 0.07, 0.44},
    Face{"humans/spearman", 0.15, 0.03, 0.44},
    Face{"humans/swordsman-2", 0.36, 0.00, 0.44},
    Face{"humans/swordsman-3", 0.30, 0.00, 0.44},
    Face{"humans/swordsman", 0.28, 0.04, 0.46},
    Face{"humans/thief+female", 0.33, 0.02, 0.42},
    Face{"humans/thief", 0.30, 0.02, 0.42},
    Face{"humans/thug", 0.27, 0.02, 0.42},
    Face{"humans/trapper", 0.22, 0.02, 0.42},
    Face{"humans/woodsman", 0.25, 0, 0.44},
    Face{"elves/archer+female", 0.36, 0.00, 0.42},
    Face{"elves/archer", 0.20, 0.14, 0.44},
    Face{"elves/captain", 0.36, 0.14, 0.42},
    Face{"elves/druid", 0.07, 0.08, 0.42},
    Face{"elves/fighter", 0.30, 0.00, 0.42},
    Face{"elves/hero", 0.14, 0.02, 0.42},
    Face{"elves/high-lord", 0.30, 0.00, 0.42},
    Face{"elves/lady", 0.23, 0.04, 0.42},
    Face{"elves/lord", 0.35, 0.00, 0.42},
    Face{"elves/marksman+female", 0.17, 0.04, 0.42},
    Face{"elves/marksman", 0.45, 0.04, 0.42},
    Face{"elves/ranger+female", 0.28, 0.03, 0.44},
    Face{"elves/ranger", 0.27, 0.00, 0.44},
    Face{"elves/scout", 0.25, 0.00, 0.40},
    Face{"elves/shaman", 0.22, 0.04, 0.44},
    Face{"elves/sorceress", 0.38, 0.02, 0.42},
    Face{"dunefolk/herbalist", 0.11, -0.02, 0.52},
    Face{"dwarves/dragonguard", 0.10, 0.12, 0.44},
    Face{"dwarves/fighter-2", 0.20, 0.12, 0.46},
    Face{"dwarves/lord", 0.11, 0.05, 0.44},
    Face{"dwarves/thunderer", 0.39, 0.10, 0.44},
    Face{"dwarves/scout", 0.19, 0.16, 0.44},
    Face{"dwarves/explorer", 0.34, 0.17, 0.37},
    Face{"dwarves/fighter", 0.26, 0.15, 0.38},
    Face{"dwarves/runemaster", 0.24, 0.06, 0.44},
    Face{"royals/delfador", 0.17, 0.24, 0.46},
    Face{"royals/konrad", 0.21, 0.05, 0.46},
    Face{"royals/lisar", 0.14, 0.02, 0.46},
};

/// A spot that another one covers, with soft edges; all as shares of the whole.
struct Retouch
{
    // May occur in several entries; they are applied in the order of the table, and a later one
    // sees what the earlier ones have changed.
    std::string_view person;
    // Centre of the spot to be hidden, both coordinates in shares of the person's width.
    Point place;
    // The point that is brought onto `place`, in shares of the width of the painting that the
    // cover comes from.
    Point cover;
    // Both radii are shares of the width of the person who is mended, even if the cover comes from
    // another painting.
    double radiusX;
    double radiusY;
    /// Whose painting the cover comes from, when it isn't the same one.
    std::string_view model = {};
    // Size and tint take effect only together with `model`; a cover from the same painting is used
    // as it is.
    double modelSize = 1;
    Colour modelTint = {1, 1, 1};
};

/// Ears that are too pointed for our people disappear under hair, and a warrior gets a kinder face.
constexpr std::array retouches{
    Retouch{.person = "royals/lisar",
            .place = {0.374, 0.222},
            .cover = {0.523, 0.215},
            .radiusX = 0.062,
            .radiusY = 0.07,
            .model = "humans/mage-silver+female",
            .modelSize = 1.08,
            .modelTint = {0.97F, 0.94F, 0.98F}},
    Retouch{"elves/lady", {0.338, 0.235}, {0.340, 0.341}, 0.036, 0.057},
    Retouch{"elves/marksman+female", {0.272, 0.245}, {0.268, 0.335}, 0.022, 0.045},
    Retouch{"elves/marksman+female", {0.242, 0.18}, {0.12, 0.12}, 0.022, 0.06},
    Retouch{"elves/marksman+female", {0.455, 0.247}, {0.466, 0.335}, 0.02, 0.045},
    Retouch{"elves/marksman+female", {0.48, 0.175}, {0.12, 0.12}, 0.022, 0.06},
    Retouch{"elves/shaman", {0.25, 0.2}, {0.09, 0.2}, 0.075, 0.25},
    Retouch{"elves/shaman", {0.555, 0.24}, {0.6, 0.37}, 0.032, 0.055},
    Retouch{"dwarves/scout", {0.235, 0.37}, {0.08, 0.1}, 0.085, 0.095},
    Retouch{"dwarves/scout", {0.292, 0.34}, {0.08, 0.1}, 0.03, 0.065},
    Retouch{"elves/sorceress", {0.525, 0.162}, {0.484, 0.181}, 0.022, 0.052},
    Retouch{"elves/druid", {0.226, 0.272}, {0.162, 0.28}, 0.03, 0.06},
    Retouch{"elves/archer+female", {0.479, 0.170}, {0.470, 0.324}, 0.036, 0.061},
    Retouch{"elves/captain", {0.72, 0.325}, {0.785, 0.186}, 0.042, 0.06},
    Retouch{"elves/captain", {0.433, 0.287}, {0.43, 0.375}, 0.027, 0.035},
};

/// Something that one of the painted people wears or holds, and that others may borrow. The outline
/// is measured in pixels of the painting.
struct Loan
{
    std::string_view name;
    std::string_view owner;
    // Corners in order round the shape. The last is joined to the first when the shape is filled,
    // so the first needn't be repeated.
    std::vector<Point> outline;
};

// Built when the program starts, unlike the constexpr tables above, so borrowed() mustn't be
// called while other files' globals are still being set up. The names are what callers ask for;
// the soldier's cart relies on "cart horse" being here.
const std::vector<Loan> loans{
    {"kettle hat",
     "humans/longbowman",
     {{70, 82},
      {81, 79},
      {100, 77},
      {124, 78},
      {146, 83},
      {164, 90},
      {182, 100},
      {196, 104},
      {202, 96},
      {190, 55},
      {150, 20},
      {100, 30},
      {68, 70}}},
    {"plate armour",
     "humans/marshal-2",
     {{186, 141},
      {204, 147},
      {237, 160},
      {244, 141},
      {267, 143},
      {313, 160},
      {400, 170},
      {400, 400},
      {0, 400},
      {0, 180},
      {105, 163},
      {113, 150},
      {150, 139}}},
    {"cart horse",
     "humans/horseman",
     {{240, 420}, {262, 335}, {277, 300}, {290, 250}, {303, 200}, {316, 165}, {314, 105}, {324, 105},
      {352, 140}, {385, 136}, {394, 98},  {408, 98},  {412, 150}, {436, 200}, {456, 250}, {476, 300},
      {467, 336}, {435, 343}, {414, 335}, {408, 352}, {425, 400}, {430, 470}, {446, 500}, {240, 500}}},
    {"lance", "humans/spearman-2", {{0, 0}, {66, 0}, {74, 330}, {62, 400}, {30, 400}, {20, 200}}},
};

// Takes the model straight from the portraits, without its own retouches. A name under "royals/"
// won't do as a model, since that prefix is handled in painted() alone.
Canvas modelFor(const Retouch& retouch)
{
    const Canvas model = sources::wesnoth("portraits/" + std::string(retouch.model));
    // Resizing comes before the cover is placed. As `cover` is a share of the model's width, it
    // still points at the same feature whatever the size.
    return model.resized(model.width() * retouch.modelSize, model.height() * retouch.modelSize)
        .graded(1, 1, 1, retouch.modelTint);
}

// Changes the person in place; someone without entries in the table stays as painted.
void retouch(const std::string& name, Canvas& person)
{
    const double whole = person.width();
    for (const Retouch& retouch : retouches)
    {
        if (retouch.person != name)
        {
            continue;
        }
        // Taken afresh for each entry, so a cover from the same person already contains the
        // earlier retouches.
        const Canvas model = retouch.model.empty() ? person : modelFor(retouch);
        // As large as the person, so that one mask fits both pictures.
        Canvas cover(person.width(), person.height(), person.scale);
        // Shifts the model until its `cover` point lies on `place`. For "elves/lady" at a width of
        // 400, the cover at (136, 136.4) must reach (135.2, 94), so the copy is drawn at (-0.8,
        // -42.4). This has to happen before the spot is erased, as the person may be the source
        // too.
        cover.draw(model, retouch.place.x * whole - retouch.cover.x * model.width(),
                   retouch.place.y * whole - retouch.cover.y * model.width());
        const Point centre{retouch.place.x * whole, retouch.place.y * whole};
        // The mask is 0 at the ellipse's edge and grows to 1 at a measure of 5 inside it. This
        // soft rim doesn't grow with the picture, so very small radii leave little or nothing that
        // is fully covered.
        const Mask spot = smoothStep(
            0, 5, person.measure(shapes::ellipse(centre, retouch.radiusX * whole, retouch.radiusY * whole)));
        cover.keep(spot);
        // Needs the same mask as the cover: where it is 0.3, the cover gives 0.3 and the person
        // keeps 0.7. Different masks would leave a dark or bright ring.
        person.erase(spot);
        // Both are soft in the same places, so they add up to the whole.
        person.drawLight(cover, 0, 0);
    }
}

} // namespace

Canvas painted(const std::string& name)
{
    constexpr std::string_view royals = "royals/";
    // Royals lie in the tutorial campaign's folder: "royals/konrad" loses its prefix and becomes
    // "konrad.png" there. Other names go below "portraits/" with their folder, as in
    // "portraits/humans/peasant".
    Canvas person = name.starts_with(royals)
                        ? Canvas::read(sources::file("wesnoth/data/campaigns/tutorial/images/portraits/" +
                                                     name.substr(royals.size()) + ".png"))
                        : sources::wesnoth("portraits/" + name);
    // Gets the full name, prefix included, because the table lists "royals/lisar" that way.
    retouch(name, person);
    return person;
}

// Callers multiply all four numbers by the painting's width. For "dwarves/thunderer" at a width of
// 400 that gives a square of 176 at (156, 40).
Box faceOf(const std::string& name)
{
    const auto face = std::ranges::find(faces, name, &Face::person);
    if (face == faces.end())
    {
        // An unmarked face stops the work with the name in the message, whereas an unknown loan
        // merely yields an empty result.
        throw std::runtime_error("nobody has marked the face of " + name);
    }
    return {face->left, face->top, face->side, face->side};
}

std::optional<Canvas> borrowed(std::string_view name)
{
    const auto loan = std::ranges::find(loans, name, &Loan::name);
    if (loan == loans.end())
    {
        return std::nullopt;
    }
    // Loaded anew at each call, so cutting it up below leaves other users of the owner's painting
    // untouched.
    Canvas picture = painted(std::string(loan->owner));
    picture.keep(picture.drawMask(
        [&](cairo_t* context)
        {
            for (const Point corner : loan->outline)
            {
                // With no current point, cairo treats the first call as a move, so the path starts
                // at the first corner without a line leading to it.
                cairo_line_to(context, corner.x, corner.y);
            }
            cairo_fill(context);
        }));
    // After trimming, the outline's coordinates no longer fit the result, so the caller has to
    // place and size the item itself.
    return picture.trimmed();
}

} // namespace art
