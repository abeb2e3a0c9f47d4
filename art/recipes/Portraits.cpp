// People: heroes, players, troops, and the speakers of the story.

#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/tool/Recipe.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>

namespace art
{
namespace
{

/// Where head and shoulders lie in a painted person, as shares of the whole picture.
struct Face
{
    // The key in the table, spelt as the order spells it, with any folder and "+female".
    std::string_view person;
    double left;
    double top;
    // Width of the cut-out. Like `left` and `top`, it is multiplied by the painting's width, so
    // `top` is a share of the width as well.
    double side;
};

// The array takes its size from its entries, so a new person needs one more line here and nothing
// else. An order without side= fails for anyone who is not listed.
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
    Face{"humans/mage-arch+female", 0.25, 0.12, 0.42},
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
    Face{"humans/royal-warrior", 0.18, 0.06, 0.46},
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
    Face{"humans/woodsman", 0.26, 0.07, 0.42},
    Face{"elves/archer+female", 0.36, 0.00, 0.42},
    Face{"elves/archer", 0.20, 0.14, 0.44},
    Face{"elves/captain", 0.37, 0.06, 0.42},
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
    Face{"dunefolk/herbalist", 0.14, 0.00, 0.46},
    Face{"dwarves/dragonguard", 0.10, 0.12, 0.44},
    Face{"dwarves/fighter-2", 0.20, 0.12, 0.46},
    Face{"dwarves/lord", 0.11, 0.05, 0.44},
    Face{"dwarves/thunderer", 0.39, 0.10, 0.44},
    Face{"dwarves/scout", 0.19, 0.16, 0.44},
};

// The name must match exactly. The reference stays valid, as the table lasts as long as the
// program.
const Face& faceOf(const std::string& person)
{
    const auto face = std::ranges::find(faces, person, &Face::person);
    if (face == faces.end())
    {
        throw std::runtime_error("nobody has marked the face of " + person);
    }
    return *face;
}

/// A spot that another one of the same painting covers, with soft edges; all as shares of the whole.
struct Retouch
{
    std::string_view person;
    // Centre of the spot that disappears.
    Point place;
    // Centre of the spot in the same painting that is copied over it.
    Point cover;
    double radiusX;
    double radiusY;
};

/// Ears that are too pointed for our people disappear under hair.
constexpr std::array retouches{
    Retouch{"elves/lady", {0.338, 0.235}, {0.340, 0.341}, 0.036, 0.057},
    Retouch{"elves/marksman+female", {0.249, 0.199}, {0.193, 0.199}, 0.019, 0.050},
    Retouch{"elves/marksman+female", {0.467, 0.193}, {0.545, 0.165}, 0.017, 0.048},
    Retouch{"elves/sorceress", {0.525, 0.162}, {0.484, 0.181}, 0.022, 0.052},
    Retouch{"elves/druid", {0.222, 0.267}, {0.249, 0.352}, 0.022, 0.054},
    Retouch{"elves/archer+female", {0.479, 0.170}, {0.470, 0.324}, 0.036, 0.061},
    Retouch{"elves/high-lord", {0.379, 0.096}, {0.325, 0.068}, 0.018, 0.039},
    Retouch{"elves/high-lord", {0.586, 0.098}, {0.663, 0.057}, 0.017, 0.039},
};

// Reads a painting and applies its retouches. Both recipes load people through here, so neither
// shows an uncovered ear.
Canvas readPerson(const std::string& name)
{
    Canvas person = sources::wesnoth("portraits/" + name);
    const double whole = person.width();
    for (const Retouch& retouch : retouches)
    {
        // A person may have several entries. They are applied in table order, and a later one
        // copies from the painting as the earlier ones left it.
        if (retouch.person != name)
        {
            continue;
        }
        // An empty canvas of the same size takes a shifted copy of the whole painting, so one mask
        // in the painting's own coordinates fits both.
        Canvas cover(person.width(), person.height(), person.scale);
        // The shift brings `cover` onto `place`. For "elves/lady" it is (-0.002, -0.106) of the
        // width: in a painting 400 wide, the copy moves 0.8 to the left and 42.4 up, and what lay
        // below the ear covers it.
        cover.draw(person, (retouch.place.x - retouch.cover.x) * whole,
                   (retouch.place.y - retouch.cover.y) * whole);
        const Point centre{retouch.place.x * whole, retouch.place.y * whole};
        // The mask rises from 0 at the ellipse's rim to 1 at a depth of 5, so the patch has no
        // hard outline.
        const Mask spot = smoothStep(
            0, 5, person.measure(shapes::ellipse(centre, retouch.radiusX * whole, retouch.radiusY * whole)));
        // The copy keeps the share `spot` and the painting loses the same share. Where it is 0.3,
        // they hold 0.3 and 0.7, which add up to 1; drawing one over the other would give only
        // 0.79 and leave a see-through ring.
        cover.keep(spot);
        person.erase(spot);
        // Both are soft in the same places, so they add up to the whole.
        person.drawLight(cover, 0, 0);
    }
    return person;
}

/// A little thing that tells a card's trade, in front of its lower part.
void drawFront(Canvas& canvas, const Order& order)
{
    // Without front= the card stays as it is.
    if (const std::string front = order.option("front"); !front.empty())
    {
        const double size = order.width * order.number("frontsize", 0.8);
        const Canvas picture = icon(front, size, order.scale,
                                    {.tones = iconTones(order.option("fronttone", "wood")), .outline = 2});
        // Centred, with the lowest 8 percent of the icon's square below the card's edge, so that
        // it seems to rise from there.
        canvas.drawWithShadow(picture, (order.width - size) / 2, order.height - size * 0.92);
        // Icon and shadow may reach past the card's cut corners, so everything is trimmed to that
        // outline once more.
        canvas.keep(canvas.deeper(canvas.measure(shapes::cut(canvas.box(), 7)), 0.5));
    }
}

/// portrait PERSON [grade=GRADE ground=TONES mirrored zoom=… front=ICON framed]: head and shoulders,
/// or the part of the painting that left=, top= and side= name, as shares of it.
Canvas paintPortrait(const Order& order)
{
    Canvas person = readPerson(order.word(0));
    Face face{order.word(0), order.number("left", 0), order.number("top", 0), order.number("side", 0)};
    // Without a positive side= the table decides, and any left= or top= is dropped. With one, the
    // person needs no entry in the table.
    if (face.side <= 0)
    {
        face = faceOf(order.word(0));
    }
    const double whole = person.width();
    // A larger zoom takes a smaller piece, which then fills the same card. The piece stays centred
    // and keeps its top: for "humans/bandit", zoom 2 narrows it from 0.34–0.78 of the width to
    // 0.45–0.67.
    const double side = face.side * whole / order.number("zoom", 1);
    // The piece has the card's proportions, so the face is not distorted.
    const double tall = side * order.height / order.width;
    const double middle = (face.left + face.side / 2) * whole;
    const Box part{middle - side / 2, face.top * whole, side, tall};
    constexpr Tones warm{Colour(0x9A784A), Colour(0x5C4028), Colour(0x2C1C10)};
    // A grade wins over a ground, and the warm brown serves when neither is given.
    const Tones& ground = !order.option("grade").empty()    ? gradeTones(order.option("grade"))
                          : !order.option("ground").empty() ? buttonTones(order.option("ground"))
                                                            : warm;
    Canvas canvas =
        parts::bust(order.has("mirrored") ? person.mirrored() : person,
                    order.has("mirrored") ? Box{whole - part.right(), part.y, part.width, part.height} : part,
                    order.width, order.height, order.scale, ground);
    // The icon goes on before the frame, so that the frame covers its edges.
    drawFront(canvas, order);
    if (order.has("framed"))
    {
        canvas.draw(parts::frame(order.width, order.height, order.scale), 0, 0);
    }
    return canvas;
}

/// halflength PERSON [mirrored zoom=… x=…]: cut out, standing on the picture's lower edge.
Canvas paintHalfLength(const Order& order)
{
    Canvas person = readPerson(order.word(0));
    // Only the scale is replaced, not the pixels. From here on, the person's width and height are
    // in the order's points and can be compared with its size.
    person.scale = order.scale;
    // Trimming comes before measuring, so that the height is that of the figure and not of the
    // empty space around it.
    person = person.trimmed();
    if (order.has("mirrored"))
    {
        person = person.mirrored();
    }
    // At the default zoom the figure takes 97 percent of the height. One 600 tall in a picture of
    // 300 gets the factor 0.485 and stands 291 high, with 9 free above it.
    const double factor = order.height / person.height() * order.number("zoom", 0.97);
    person = person.resized(person.width() * factor, person.height() * factor).sharpened();
    Canvas canvas = order.canvas();
    // Centred first, then moved by x=. The result is negative when the figure sticks out on the
    // left.
    const double left = (order.width - person.width()) / 2 + order.number("x", 0);
    canvas.draw(person, left, order.height - person.height());
    // Where the figure is wider than its place, it fades instead of ending in a line.
    const double fadeLeft = left < 0 ? 22 : 0.01;
    // A side that is cut off fades over 22 points and is half visible at 11. The tiny 0.01 keeps
    // the other side practically unfaded without dividing by zero.
    const double fadeRight = left + person.width() > order.width ? 22 : 0.01;
    // The nearer edge decides, so both sides can fade at once.
    canvas.keep(
        smoothStep(0, 1,
                   canvas.measure([&](double x, double)
                                  { return std::min(x / fadeLeft, (order.width - x) / fadeRight); })));
    return canvas;
}

// These objects tie the recipe names used in orders to the functions above.
const Recipe portrait("portrait", paintPortrait);
const Recipe halfLength("halflength", paintHalfLength);

} // namespace
} // namespace art
