#include "art/recipes/people/Cast.h"

#include "art/paint/Icon.h"
#include "art/paint/Sources.h"
#include "art/recipes/people/Dyes.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <stdexcept>

namespace art::cast
{
namespace
{

/// Where head and shoulders lie in a painted person, as shares of the whole picture.
struct Face
{
    std::string_view person;
    double left;
    double top;
    double side;
};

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
    Face{"humans/mage-arch+female", 0.21, 0.18, 0.42},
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
    Face{"dunefolk/herbalist", 0.14, 0.00, 0.46},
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

/// A spot that another one of the same painting covers, with soft edges; all as shares of the whole.
struct Retouch
{
    std::string_view person;
    Point place;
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
    Retouch{"elves/marksman", {0.795, 0.222}, {0.875, 0.06}, 0.052, 0.065},
    Retouch{"elves/captain", {0.72, 0.325}, {0.785, 0.186}, 0.042, 0.06},
    Retouch{"elves/captain", {0.433, 0.287}, {0.43, 0.375}, 0.027, 0.035},
    Retouch{"elves/high-lord", {0.586, 0.098}, {0.663, 0.057}, 0.017, 0.039},
};

/// Something that belongs to a person: from the icon set, or with "/" in its name a painting
/// that is recoloured.
struct Prop
{
    std::string_view picture;
    std::string_view tones;
    Point centre;
    double size;
    double turnDegrees = 0;
    bool isBehind = false;
};

/// All places and lengths are shares of the square round head and shoulders.
struct Look
{
    std::string_view name;
    std::string_view painting;
    /// The landscape in front of which lords have themselves painted.
    std::string_view home;
    Oval face;
    std::vector<Dye> dyes;
    std::vector<Prop> props;
};

constexpr Box belowChin{-9, 0.74, 18, 18};

const std::vector<Look> looks{
    // The lords among whom a new player chooses.
    {.name = "Lady1", .painting = "royals/lisar", .home = "landscape-castle"},
    {.name = "Lady2",
     .painting = "elves/marksman+female",
     .home = "landscape-mountains-04",
     .face = {{0.5, 0.5}, 0.15, 0.27},
     .dyes = {{blondHair, Colour(0x3A2418), {0, -1, 1, 2.06}}}},
    {.name = "Lady3", .painting = "humans/mage-red+female", .home = "landscape-hills-01"},
    {.name = "Lady4", .painting = "humans/thief+female", .home = "landscape-mountains-01"},
    {.name = "Lady5", .painting = "elves/ranger+female", .home = "landscape-hills-02"},
    {.name = "Lord1", .painting = "royals/konrad", .home = "landscape-bridge_sun"},
    {.name = "Lord2", .painting = "humans/master-at-arms", .home = "landscape-coast"},
    {.name = "Lord3", .painting = "elves/high-lord", .home = "landscape-mountains-04"},
    {.name = "Lord4", .painting = "humans/general", .home = "landscape-plain"},
    {.name = "Lord5", .painting = "humans/ranger", .home = "landscape-mountains-05"},

    // The heroes.
    {.name = "Captain",
     .painting = "elves/captain",
     .face = {{0.52, 0.45}, 0.19, 0.26},
     .dyes = {{blondHair, Colour(0xD8B868)}}},
    {.name = "Otto", .painting = "humans/peasant", .dyes = {{browns, Colour(0x4C7A34), belowChin}}},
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
    {.name = "Conrad", .painting = "humans/royal-warrior", .dyes = {{blues, Colour(0xA82C20)}}},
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
     .painting = "humans/mage-arch+female",
     .face = {{0.6, 0.52}, 0.13, 0.19},
     .dyes = {{warmShades, Colour(0xB8BCC8)}}},
    {.name = "Radulf", .painting = "humans/iron-mauler"},
    {.name = "Ermengard", .painting = "humans/mage-light+female"},
    {.name = "Falk", .painting = "humans/footpad", .props = {{"gauntlet", "red", {0.82, 0.74}, 0.42}}},
    {.name = "Berta",
     .painting = "elves/shaman",
     .face = {{0.48, 0.52}, 0.17, 0.27},
     .dyes = {{greens, Colour(0x8C3A2C)}, {blondHair, Colour(0xD8B060)}},
     .props = {{"battle-axe", "steel", {0.14, 0.42}, 0.56, -20}}},
    {.name = "Tassilo", .painting = "humans/sergeant"},
    {.name = "Sigrid",
     .painting = "elves/sorceress",
     .face = {{0.68, 0.47}, 0.11, 0.24},
     .dyes = {{greens, Colour(0x3C5C8C)}, {blondHair, Colour(0xC8D8E4)}}},
    {.name = "Leopold",
     .painting = "humans/fencer",
     .face = {{0.58, 0.4}, 0.12, 0.2},
     .dyes = {{yellows, Colour(0xB8401C)}}},
    {.name = "Benno",
     .painting = "humans/woodsman",
     .props = {{"empty-wood-bucket", "wood", {0.49, 0.255}, 0.5, 180}}},
    {.name = "Klara",
     .painting = "humans/mage-silver+female",
     .dyes = {{greys, Colour(0xB06C3C), belowChin}}},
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
     .painting = "elves/marksman",
     .face = {{0.43, 0.55}, 0.16, 0.24},
     .dyes = {{blondHair, Colour(0x7A4020)},
              {reds, Colour(0xD6A046)},
              {greens, Colour(0x98A4B0), belowChin}}},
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
     .dyes = {{blondHair, Colour(0xA83C20)}},
     .props = {{"rose", "red", {0.36, 0.36}, 0.24, 20}, {"rose", "red", {0.55, 0.24}, 0.2, -10}}},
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

void retouch(const std::string& name, Canvas& person)
{
    const double whole = person.width();
    for (const Retouch& retouch : retouches)
    {
        if (retouch.person != name)
        {
            continue;
        }
        Canvas cover(person.width(), person.height(), person.scale);
        cover.draw(person, (retouch.place.x - retouch.cover.x) * whole,
                   (retouch.place.y - retouch.cover.y) * whole);
        const Point centre{retouch.place.x * whole, retouch.place.y * whole};
        const Mask spot = smoothStep(
            0, 5, person.measure(shapes::ellipse(centre, retouch.radiusX * whole, retouch.radiusY * whole)));
        cover.keep(spot);
        person.erase(spot);
        // Both are soft in the same places, so they add up to the whole.
        person.drawLight(cover, 0, 0);
    }
}

Canvas read(const std::string& name)
{
    constexpr std::string_view royals = "royals/";
    if (name.starts_with(royals))
    {
        return Canvas::read(sources::file("wesnoth/data/campaigns/tutorial/images/portraits/" +
                                          name.substr(royals.size()) + ".png"));
    }
    Canvas person = sources::wesnoth("portraits/" + name);
    retouch(name, person);
    return person;
}

/// Room that our cast has above the paintings, for crowns and plumes, as a share of their width.
constexpr double headroom = 0.15;

const Look* lookOf(const std::string& name)
{
    const auto look = std::ranges::find(looks, name, &Look::name);
    return look == looks.end() ? nullptr : &*look;
}

Canvas pictureOf(const Prop& prop, double size, double scale)
{
    const std::string name(prop.picture);
    const Tones& tones = iconTones(prop.tones);
    if (name.find('/') == std::string::npos)
    {
        return icon(name, size, scale, {.tones = tones, .outline = 1.6, .turnDegrees = prop.turnDegrees});
    }
    Canvas picture = read(name).trimmed().fitted(size, size);
    Mask light;
    cv::cvtColor(picture.pixels, light, cv::COLOR_RGBA2GRAY);
    const Mask alpha = picture.alpha();
    picture.paint(colourise(light, {{0, tones.dark * 0.3F}, {0.3F, tones.middle}, {0.8F, tones.light}}),
                  alpha);
    return picture;
}

void wear(const Prop& prop, Box head, Canvas& person)
{
    const Canvas picture = pictureOf(prop, prop.size * head.width, person.scale);
    const Point centre{head.x + prop.centre.x * head.width, head.y + prop.centre.y * head.width};
    if (!prop.isBehind)
    {
        person.drawCentred(picture, centre);
        return;
    }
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
        return read(name);
    }
    const Canvas source = read(std::string(look->painting));
    const double extra = headroom * source.width();
    Canvas person(source.width(), source.height() + extra, source.scale);
    person.draw(source, 0, extra);
    const Box head = headAndShoulders(name);
    std::ranges::for_each(look->dyes, [&](const Dye& dye)
                          { apply(dye, dye.reachesFace ? Oval{} : look->face, head, person); });
    std::ranges::for_each(look->props, [&](const Prop& prop) { wear(prop, head, person); });
    return person;
}

Box headAndShoulders(const std::string& name)
{
    const Look* look = lookOf(name);
    const std::string source(look ? look->painting : name);
    const auto face = std::ranges::find(faces, source, &Face::person);
    if (face == faces.end())
    {
        throw std::runtime_error("nobody has marked the face of " + source);
    }
    const double whole = read(source).width();
    const double top = face->top + (look ? headroom : 0);
    return {face->left * whole, top * whole, face->side * whole, face->side * whole};
}

std::string homeOf(const std::string& name)
{
    const Look* look = lookOf(name);
    if (!look || look->home.empty())
    {
        throw std::runtime_error("nobody knows where " + name + " lives");
    }
    return std::string(look->home);
}

} // namespace art::cast
