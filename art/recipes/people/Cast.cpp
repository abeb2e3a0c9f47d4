/*
 * Turns a table of looks into finished portraits. A name is looked up first; one that the table
 * doesn't have is taken as the name of a painting and passed on unchanged. For a member of the
 * cast the source painting is moved down on a taller canvas, then dyed, then given its props, in
 * that order. Dyes and props are placed relative to the square from `headAndShoulders`, which
 * therefore has to count the added room as well.
 */
#include "art/recipes/people/Cast.h"

#include "art/paint/Icon.h"
#include "art/recipes/people/Dyes.h"
#include "art/recipes/people/Paintings.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <stdexcept>

namespace art::cast
{
namespace
{

/// Something that belongs to a person: borrowed from another one, from the icon set, or with "/" in its
/// name a whole painting. What is painted keeps its colours when no tones are given.
struct Prop
{
    // `pictureOf` tries this as a loan first, then as a painting if it contains "/", and otherwise
    // as an icon.
    std::string_view picture;
    std::string_view tones;
    // Counted from the top left corner of the head's square, and free to leave it: armour of size
    // 2 centred at 1.505 is fitted into a box from 0.505 to 2.505, from the middle of the square
    // to far below it.
    Point centre;
    double size;
    double turnDegrees = 0;
    // Puts it behind the person and also behind the props listed before it.
    bool isBehind = false;
};

/// All places and lengths are shares of the square round head and shoulders.
struct Look
{
    // Has to be unique, because the search stops at the first match.
    std::string_view name;
    std::string_view painting;
    /// The landscape in front of which lords have themselves painted.
    std::string_view home;
    // Skin that the dyes leave alone. Left out, it has no radii and protects nothing, so the dyes
    // must then miss the face by their shades or their box, unless they are meant to colour it.
    Oval face;
    // Applied in this order, each to the result of the one before. A later dye can therefore take
    // hold of colours that an earlier one has made.
    std::vector<Dye> dyes;
    // Put on after all dyes, so they keep their own colours; later ones cover earlier ones.
    std::vector<Prop> props;
};

// Everything from 0.74 of the square downwards, far beyond both its sides. With a head 100 wide it
// begins 74 below the top of the square.
constexpr Box belowChin{-9, 0.74, 18, 18};

// Colours that one painting has.
constexpr Shades sandyHair{36, 9, 0.14, 0.5, 0.25};
// Hues from 175 to 295 that are pale and fairly bright: the cool lights on hair, which a dye for
// yellow hair doesn't reach.
constexpr Shades shineOnHair{235, 60, 0.02, 0.4, 0.4};
// Hues from 9 to 35. It is used without an oval, so that the face takes the new colour too.
constexpr Shades fairSkin{22, 13, 0.1, 0.62, 0.3};
constexpr Shades mossyWool{52, 9, 0.15, 1, 0.12};
// Takes strong, dark browns only. The upper limit of 0.4 for brightness leaves lighter things of
// the same hue as they are.
constexpr Shades darkWool{30, 14, 0.55, 1, 0, 0.4};
// Reaches from hue 356 over 0 to 56 and takes even weak colours, skin among them. Use it with a
// box that begins below the face.
constexpr Shades roughLinen{26, 30, 0.06};
constexpr Shades greyCloth{200, 60, 0.03, 1, 0, 0.72};

// Fields must follow the order in `Look`, as designated initialisers demand. Only the lords and
// ladies at the top have a home; `homeOf` throws for the others.
const std::vector<Look> looks{
    // The lords among whom a new player chooses.
    {.name = "Lady1",
     .painting = "royals/lisar",
     .home = "landscape-castle",
     .dyes = {{sandyHair, Colour(0xC8903C)}}},
    {.name = "Lady2",
     .painting = "elves/sorceress",
     .home = "landscape-hills-01",
     .face = {{0.68, 0.47}, 0.12, 0.24},
     .dyes = {{paleHair, Colour(0x643820)}, {shineOnHair, Colour(0x8C5A3C), {0.25, -0.2, 0.9, 1.75}}}},
    {.name = "Lady3",
     .painting = "humans/thief+female",
     .home = "landscape-coast",
     .dyes = {{fairSkin, Colour(0x8C5634)}}},
    {.name = "Lady4", .painting = "humans/mage-red+female", .home = "landscape-mountains-04"},
    {.name = "Lady5", .painting = "humans/mage-arch+female", .home = "landscape-mountains-01"},
    {.name = "Lord1", .painting = "royals/konrad", .home = "landscape-bridge_sun"},
    {.name = "Lord2", .painting = "humans/master-at-arms", .home = "landscape-coast"},
    {.name = "Lord3",
     .painting = "dunefolk/herbalist",
     .home = "landscape-plain",
     .dyes = {{skins, Colour(0xB07848), {0.3, 0.2, 0.7, 0.5}, true}}},
    {.name = "Lord4", .painting = "humans/general", .home = "landscape-mountains-04"},
    {.name = "Lord5",
     .painting = "humans/ranger",
     .home = "landscape-mountains-05",
     .dyes = {{mossyWool, Colour(0x4C6A34), belowChin}}},

    // The people of the towns.
    {.name = "Worker",
     .painting = "dwarves/scout",
     .props = {{"war-pick", "steel", {0.22, 0.5}, 0.74, -82, true}}},

    // The heroes.
    {.name = "Captain",
     .painting = "elves/captain",
     .face = {{0.52, 0.45}, 0.19, 0.26},
     .dyes = {{paleHair, Colour(0xD8B868)}}},
    {.name = "Otto",
     .painting = "humans/peasant",
     .dyes = {{roughLinen, Colour(0x4C7A34), {-9, 0.8, 18, 18}}}},
    {.name = "Gisela",
     .painting = "humans/mage+female",
     .face = {{0.51, 0.56}, 0.14, 0.34},
     .dyes = {{warmShades, Colour(0x3C6C9C)}}},
    {.name = "Berengar",
     .painting = "humans/mage-red",
     .face = {{0.56, 0.37}, 0.2, 0.2},
     .dyes = {{warmShades, Colour(0x6C727A)}}},
    {.name = "Melina",
     .painting = "humans/mage-white+female",
     .dyes = {{greys, Colour(0xE0C078), {0, 0.82, 1, 9}}}},
    {.name = "Conrad", .painting = "humans/royal-warrior", .dyes = {{blues, Colour(0xA82C20), belowChin}}},
    {.name = "Hilda",
     .painting = "humans/footpad+female",
     .face = {{0.59, 0.48}, 0.16, 0.27},
     .dyes = {{browns, Colour(0x7C7E80), belowChin}, {everyShade, Colour(0x8C8A84), {0.36, 0, 0.42, 0.24}}}},
    {.name = "Wulfric",
     .painting = "humans/bowman",
     .face = {{0.62, 0.42}, 0.13, 0.19},
     .dyes = {{yellows, Colour(0x5C7A34), belowChin}},
     .props = {{"oak-leaf", "green", {0.34, 0.72}, 0.22, -30}, {"oak-leaf", "green", {0.52, 0.8}, 0.24, 10}}},
    {.name = "Adelheid",
     .painting = "elves/ranger+female",
     .face = {{0.45, 0.7}, 0.24, 0.34},
     .dyes = {{darkWool, Colour(0xC8CEDC)}},
     .props = {{"kettle hat", "", {0.44, 0.27}, 0.88}}},
    {.name = "Radulf",
     .painting = "humans/mage-silver",
     .dyes = {{blues, Colour(0x2C2624)}, {skins, Colour(0x8C5638), {0, 0, 1, 0.8}, true}},
     .props = {{"plate armour", "", {0.474, 1.505}, 2}}},
    {.name = "Ermengard", .painting = "humans/mage-light+female"},
    {.name = "Falk", .painting = "humans/footpad", .props = {{"gauntlet", "red", {0.86, 0.8}, 0.42}}},
    {.name = "Berta",
     .painting = "elves/shaman",
     .face = {{0.48, 0.52}, 0.17, 0.27},
     .dyes = {{greens, Colour(0x8C3A2C)}, {paleHair, Colour(0xD8B060)}},
     .props = {{"battle-axe", "steel", {0.16, 0.36}, 0.56, -20, true}}},
    {.name = "Tassilo", .painting = "humans/sergeant"},
    {.name = "Sigrid",
     .painting = "elves/sorceress",
     .face = {{0.68, 0.47}, 0.11, 0.24},
     .dyes = {{greens, Colour(0x3C5C8C)}, {paleHair, Colour(0xC8D8E4)}},
     .props = {{"plate armour", "blue", {0.42, 1.56}, 2}}},
    {.name = "Leopold",
     .painting = "humans/fencer",
     .face = {{0.58, 0.4}, 0.12, 0.2},
     .dyes = {{yellows, Colour(0xB8401C)}}},
    {.name = "Benno",
     .painting = "humans/woodsman",
     .props = {{"empty-wood-bucket", "wood", {0.49, 0.27}, 0.82, 180}}},
    {.name = "Klara",
     .painting = "humans/mage-silver+female",
     .dyes = {{greyCloth, Colour(0xA8582C), belowChin}},
     .props = {{"plate armour", "bronze", {0.41, 1.4}, 2}}},
    {.name = "Odo", .painting = "dwarves/explorer", .dyes = {{reds, Colour(0xC08C68), {0, 0, 1, 0.5}}}},
    {.name = "Theodora",
     .painting = "humans/dark-adept+female",
     .face = {{0.5, 0.5}, 0.2, 0.3},
     .dyes = {{everyShade, Colour(0x5A3A80)}},
     .props = {{"key", "silver", {0.46, 0.84}, 0.32, 45}}},
    {.name = "Godwin", .painting = "dwarves/fighter", .dyes = {{greys, Colour(0xA8C0D4)}}},
    {.name = "Kuno", .painting = "humans/duelist"},
    {.name = "Mathilda",
     .painting = "elves/archer+female",
     .props = {{"undead/zombie-falcon", "leather", {0.2, 0.72}, 0.5}}},
    {.name = "Arnulf", .painting = "humans/marshal", .dyes = {{reds, Colour(0x2C3848)}}},
    {.name = "Yvette",
     .painting = "elves/marksman+female",
     .dyes = {{paleHair, Colour(0x7A4020)}},
     .props = {{"lance", "", {0.74, 1.36}, 2.6, 12, true}, {"plate armour", "steel", {0.33, 1.54}, 2}}},
    {.name = "Ulrich",
     .painting = "dwarves/dragonguard",
     .face = {{0.46, 0.35}, 0.17, 0.24},
     .dyes = {{warmShades, Colour(0xD8601C)}}},
    {.name = "Jaro",
     .painting = "humans/thief",
     .dyes = {{blues, Colour(0x4A3424)}},
     .props = {{"two-coins", "gold", {0.82, 0.84}, 0.24}}},
    {.name = "Lioba",
     .painting = "humans/outlaw+female",
     .face = {{0.57, 0.36}, 0.21, 0.17},
     .dyes = {{warmShades, Colour(0x2C3C6C)}, {skins, Colour(0x7A4C30), {0.36, 0.3, 0.42, 0.26}, true}},
     .props = {{"arrow-flights", "cream", {0.2, 0.2}, 0.4, 0, true}}},
    {.name = "Alaric",
     .painting = "humans/outlaw",
     .face = {{0.36, 0.45}, 0.22, 0.24},
     .dyes = {{warmShades, Colour(0x66705A)}}},
    {.name = "Rosamund",
     .painting = "elves/druid",
     .face = {{0.69, 0.6}, 0.1, 0.2},
     .dyes = {{paleHair, Colour(0xA83C20)}},
     .props = {{"plate armour", "green", {0.36, 1.56}, 2},
               {"rose", "red", {0.36, 0.36}, 0.24, 20},
               {"rose", "red", {0.55, 0.24}, 0.2, -10}}},
    {.name = "Magnus",
     .painting = "humans/swordsman-3",
     .dyes = {{greys, Colour(0x4C8C5C)}},
     .props = {{"ringing-bell", "gold", {0.5, 0.8}, 0.26}}},
    {.name = "Corvina",
     .painting = "humans/necromancer+female",
     .dyes = {{violets, Colour(0x2C2830)}},
     .props = {{"undead/zombie-falcon", "black", {0.2, 0.72}, 0.5}}},
    {.name = "Ismund", .painting = "dwarves/fighter-2", .props = {{"crown", "gold", {0.47, 0.15}, 0.42, 4}}},
};

/// Room that our cast has above the paintings, for crowns and plumes, as a share of their width.
constexpr double headroom = 0.15;

// The pointer leads into the constant table, so it stays valid. Null means that the name isn't one
// of the cast, which callers treat as a case of its own and not always as an error.
const Look* lookOf(const std::string& name)
{
    const auto look = std::ranges::find(looks, name, &Look::name);
    return look == looks.end() ? nullptr : &*look;
}

Canvas pictureOf(const Prop& prop, double size, double scale)
{
    const std::string name(prop.picture);
    const std::optional<Canvas> loan = borrowed(name);
    if (!loan && name.find('/') == std::string::npos)
    {
        // An icon is drawn with its tones and its turn at once, so it skips the steps below.
        return icon(name, size, scale,
                    {.tones = iconTones(prop.tones), .outline = 1.6, .turnDegrees = prop.turnDegrees});
    }
    // A painting is trimmed before it is fitted, so that `size` measures the thing itself and not
    // the empty margin around it. Turning comes last: the size holds for the unturned picture.
    Canvas picture = (loan ? *loan : painted(name).trimmed()).fitted(size, size).turned(prop.turnDegrees);
    if (!prop.tones.empty())
    {
        const Tones& tones = iconTones(prop.tones);
        Mask light;
        cv::cvtColor(picture.pixels, light, cv::COLOR_RGBA2GRAY);
        // The painted light chooses the tone: black becomes a darkened `dark`, 0.3 becomes
        // `middle` and 0.8 becomes `light`. The picture's own alpha as mask keeps its outline.
        picture.paint(colourise(light, {{0, tones.dark * 0.3F}, {0.3F, tones.middle}, {0.8F, tones.light}}),
                      picture.alpha());
    }
    return picture;
}

void wear(const Prop& prop, Box head, Canvas& person)
{
    // Made at the person's scale, so that the pixels of both agree.
    const Canvas picture = pictureOf(prop, prop.size * head.width, person.scale);
    // Both directions use the width, because the head's area is a square.
    const Point centre{head.x + prop.centre.x * head.width, head.y + prop.centre.y * head.width};
    if (!prop.isBehind)
    {
        person.drawCentred(picture, centre);
        return;
    }
    // A canvas can only be drawn upon, so the prop goes first onto an empty one of the same size
    // and the person follows on top. With Yvette the lance gets behind her this way, and the
    // armour then lies over both.
    Canvas together(person.width(), person.height(), person.scale);
    together.drawCentred(picture, centre);
    together.draw(person, 0, 0);
    person = together;
}

} // namespace

Canvas painting(const std::string& name)
{
    const Look* look = lookOf(name);
    if (!look)
    {
        return painted(name);
    }
    const Canvas source = painted(std::string(look->painting));
    const double extra = headroom * source.width();
    // Only the top grows: a painting 200 wide and 300 high gets a canvas 330 high and lies 30
    // further down.
    Canvas person(source.width(), source.height() + extra, source.scale);
    person.draw(source, 0, extra);
    // Ask with the name from the cast, not with that of the painting: only then does the square
    // include the headroom. Otherwise all dyes and props would sit too high.
    const Box head = headAndShoulders(name);
    // A dye that reaches the face gets an empty oval in place of the person's own.
    std::ranges::for_each(look->dyes, [&](const Dye& dye)
                          { apply(dye, dye.reachesFace ? Oval{} : look->face, head, person); });
    std::ranges::for_each(look->props, [&](const Prop& prop) { wear(prop, head, person); });
    return person;
}

Box headAndShoulders(const std::string& name)
{
    const Look* look = lookOf(name);
    const std::string source(look ? look->painting : name);
    const Box face = faceOf(source);
    const double whole = painted(source).width();
    // The face is given in shares of the painting's width, vertically too, and so is the headroom;
    // that is why they can be added before scaling. With a width of 200 and a face at 0.1, the top
    // lies at 0.25 * 200 = 50. A painting outside the cast has no extra room.
    const double top = face.y + (look ? headroom : 0);
    return {face.x * whole, top * whole, face.width * whole, face.width * whole};
}

std::string homeOf(const std::string& name)
{
    const Look* look = lookOf(name);
    // Unknown names end here as well as people without a landscape.
    if (!look || look->home.empty())
    {
        throw std::runtime_error("nobody knows where " + name + " lives");
    }
    return std::string(look->home);
}

} // namespace art::cast
