// People in their country: the five scenes of the opening story with the box in which they speak, and
// the free tribes.

#include "art/paint/Figures.h"
#include "art/paint/Particles.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/recipes/people/Cast.h"
#include "art/recipes/people/Regalia.h"
#include "art/tool/Recipe.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>

namespace art
{
namespace
{

/// A scene under construction: a painted landscape on which things are set from back to front.
class Scene
{
public:
    /// `top` says how much of the landscape above the view is left out, in points.
    Scene(const Order& order, const std::string& landscape, double zoom, double left, double top)
        : canvas(order.canvas())
    {
        Canvas view = sources::landscape(landscape);
        view.scale = canvas.scale;
        const double factor = order.width / view.width() * zoom;
        canvas.draw(view.resized(view.width() * factor, view.height() * factor).sharpened(0.4), -left, -top);
    }

    /// A small painted thing on its foot; bricks that look like the mark of a side become brown.
    void add(const std::string& name, Point foot, double height, bool isMirrored = false)
    {
        Canvas thing = figures::recoloured(sources::wesnoth(name), iconTones("leather")).trimmed();
        thing = figures::enlarged(isMirrored ? thing.mirrored() : thing, height, canvas.scale);
        canvas.drawShadow(thing, foot.x - thing.width() / 2, foot.y - height,
                          {.right = 3, .down = 2, .blur = 3, .strength = 0.4});
        canvas.draw(thing, foot.x - thing.width() / 2, foot.y - height);
    }

    struct House
    {
        const char* name;
        Point foot;
        double height;
    };
    /// They are painted with light from the right.
    void addHouses(std::initializer_list<House> houses)
    {
        for (const House& house : houses)
        {
            add(house.name, house.foot, house.height, true);
        }
    }

    /// Somebody in half length; the lower end has to be hidden by what comes after.
    void addPerson(const std::string& name, Point foot, double height, bool isMirrored = false)
    {
        Canvas person = cast::painting(name).trimmed();
        person = isMirrored ? person.mirrored() : person;
        person.scale = canvas.scale;
        person = person.resized(person.width() * height / person.height(), height).sharpened();
        canvas.drawShadow(person, foot.x - person.width() / 2, foot.y - height,
                          {.right = 6, .down = 3, .blur = 8, .strength = 0.5});
        canvas.draw(person, foot.x - person.width() / 2, foot.y - height);
    }

    void light(Point centre, double width, double height, Colour colour, double strength)
    {
        canvas.drawLight(parts::glow(width, height, canvas.scale, colour, strength), centre.x - width / 2,
                         centre.y - height / 2);
    }

    /// A column of smoke that leans with the wind.
    void smoke(Point foot, double height, double width, Colour colour)
    {
        constexpr int puffs = 26;
        for (int puff = 0; puff < puffs; ++puff)
        {
            const double way = static_cast<double>(puff) / puffs;
            const double sway = (particles::chance(puff, 1) - 0.5) * width * (0.4 + way);
            particles::puff(canvas, {foot.x + way * way * height * 0.45 + sway, foot.y - way * height},
                            width * (0.25 + way * 0.8),
                            colour * static_cast<float>(0.8 + 0.4 * particles::chance(puff, 2)),
                            0.42 * (1 - way * 0.75));
        }
    }

    void flames(Point foot, double height)
    {
        light({foot.x, foot.y - height * 0.4}, height * 3, height * 2.4, Colour(0xFF7A20), 0.45);
        add("scenery/fire" + std::to_string(1 + static_cast<int>(foot.x) % 8), foot, height);
    }

    void grade(Colour upper, Colour lower, double strength)
    {
        const Texture tint = Material(canvas).vertical({{0, upper}, {1, lower}});
        Canvas tinted(canvas);
        for (int y = 0; y < tinted.pixels.rows; ++y)
        {
            for (int x = 0; x < tinted.pixels.cols; ++x)
            {
                for (int channel = 0; channel < 3; ++channel)
                {
                    tinted.pixels(y, x)[channel] =
                        std::min(1.F, tinted.pixels(y, x)[channel] * tint(y, x)[channel] * 1.5F);
                }
            }
        }
        canvas.draw(tinted, 0, 0, strength);
    }

    Canvas framed()
    {
        canvas.draw(parts::frame(canvas.width(), canvas.height(), canvas.scale, 6, 0), 0, 0);
        return canvas;
    }

    Canvas canvas;
};

/// A bundle of ripe ears, tied in the middle, as tall as `height`.
void drawSheaf(Canvas& canvas, Point foot, double height, cv::RNG& random)
{
    constexpr std::array tones{Colour(0x5A3A14), Colour(0x85592A), Colour(0xA67838),
                               Colour(0xC69A50), Colour(0xE6C47C), Colour(0xCFA65A)};
    const double lean = random.uniform(-0.07, 0.07) * height;
    const double waist = foot.y - height * 0.42;
    const Mask shade = canvas.measure(
        shapes::ellipse({foot.x + height * 0.1, foot.y - height * 0.2}, height * 0.42, height * 0.42));
    canvas.paint(colours::black, smoothStep(0, height * 0.16, shade) * 0.4);
    for (std::size_t layer = 0; layer < 2 * tones.size(); ++layer)
    {
        // The outer stalks lie deepest; the light comes from the left.
        const double lit = static_cast<double>(layer % tones.size()) / tones.size();
        const Mask stalks = canvas.drawMask(
            [&](cairo_t* context)
            {
                cairo_set_line_cap(context, CAIRO_LINE_CAP_ROUND);
                for (int stalk = 0; stalk < 26; ++stalk)
                {
                    const double place = random.uniform(-1.0, 1.0) - lit * 0.2;
                    const double top =
                        foot.y - height * random.uniform(0.82, 1.0) + std::abs(place) * height * 0.1;
                    const double end = foot.x + lean + place * height * 0.34;
                    cairo_set_line_width(context, height * 0.011);
                    cairo_move_to(context, foot.x + place * height * 0.22, foot.y);
                    cairo_line_to(context, foot.x + place * height * 0.11, waist);
                    cairo_line_to(context, end, top);
                    cairo_stroke(context);
                    cairo_set_line_width(context, height * 0.024);
                    for (int grain = 0; grain < 5; ++grain)
                    {
                        const double way = grain * height * 0.03;
                        const double side = (grain % 2 == 0 ? 1 : -1) * height * 0.012;
                        cairo_move_to(context, end + place * way * 0.5, top + way);
                        cairo_line_to(context, end + place * way * 0.5 + side, top + way - height * 0.02);
                        cairo_stroke(context);
                    }
                }
            });
        canvas.paint(tones.at(layer % tones.size()), stalks);
    }
    canvas.paint(
        Colour(0x5C3414),
        shapes::rounded({foot.x - height * 0.12, waist - height * 0.03, height * 0.24, height * 0.06}, 3));
    canvas.paint(
        Colour(0x9C6430),
        shapes::rounded({foot.x - height * 0.11, waist - height * 0.025, height * 0.19, height * 0.025}, 2));
}

/// sceneharvest: villagers behind the sheaves that they brought in, and their peaceful town.
Canvas paintHarvest(const Order& order)
{
    Scene scene(order, "landscape-bridge_sun", 1.25, 60, 42);
    scene.addHouses({{"terrain/village/human-city3", {92, 284}, 62},
                     {"terrain/village/human-city4", {142, 280}, 66},
                     {"terrain/village/human-city", {48, 298}, 62},
                     {"scenery/windmill-01", {216, 292}, 80},
                     {"terrain/village/human-city2", {112, 314}, 70},
                     {"terrain/village/human-city", {180, 312}, 68}});
    for (const Point sheaf : {Point{300, 320}, Point{350, 314}, Point{402, 322}, Point{452, 316},
                              Point{505, 324}, Point{540, 338}})
    {
        scene.add("items/grain-sheaf", sheaf, 20);
    }
    scene.addPerson("humans/woodsman", {500, 430}, 186, true);
    scene.addPerson("Hilda", {412, 434}, 178);
    scene.addPerson("humans/peasant", {318, 442}, 206, true);
    scene.grade(Colour(0xFFE0B0), Colour(0xFFB870), 0.5);
    cv::RNG random(5);
    for (int sheaf = 0; sheaf < 14; ++sheaf)
    {
        // Two rows, the nearer one larger and between the gaps of the other.
        const bool isNear = sheaf >= 7;
        const Point foot{sheaf % 7 * 92.0 + (isNear ? 50 : 4) + random.uniform(-12.0, 12.0),
                         (isNear ? 508 : 476) + random.uniform(-6.0, 6.0)};
        drawSheaf(scene.canvas, foot, (isNear ? 138 : 116) * random.uniform(0.88, 1.1), random);
    }
    return scene.framed();
}

/// An army on the march, far away: rows of heads under spears.
void drawArmy(Canvas& canvas, double left, double right, double ground)
{
    cv::RNG random(3);
    for (int row = 0; row < 3; ++row)
    {
        const double height = 9 + row * 2.0;
        const Mask soldiers = canvas.drawMask(
            [&](cairo_t* context)
            {
                cairo_set_line_width(context, 0.9);
                for (double x = left; x < right; x += height * random.uniform(0.3, 1.1))
                {
                    // They come over a rise.
                    const double y = ground + row * 6 + 5 * std::sin(x / 60) + random.uniform(-3.0, 3.0);
                    cairo_move_to(context, x + 1.5, y);
                    cairo_line_to(context, x + random.uniform(-2.0, 5.0),
                                  y - height * random.uniform(1.2, 2.4));
                    cairo_stroke(context);
                    cairo_arc(context, x, y - height, height * 0.16, 0, 7);
                    cairo_rectangle(context, x - height * 0.17, y - height * 0.8, height * 0.34,
                                    height * 0.8);
                    cairo_fill(context);
                }
            });
        canvas.paint(mix(Colour(0x4A2A28), Colour(0x180C10), row / 2.F), soldiers);
    }
}

/// scenealarm: a rider brings the news; behind him the border burns and an army comes.
Canvas paintAlarm(const Order& order)
{
    Scene scene(order, "landscape-plain", 1.25, 40, 22);
    constexpr std::array villages{Point{60, 268}, Point{176, 254}, Point{290, 278}};
    for (const Point village : villages)
    {
        scene.smoke({village.x, village.y - 14}, 200, 46, Colour(0x2A2220));
        scene.add("scenery/village-human-burned2", village, 56);
    }
    drawArmy(scene.canvas, 8, 330, 292);
    scene.grade(Colour(0xFF8C5C), Colour(0xE08050), 0.65);
    for (const Point village : villages)
    {
        scene.flames({village.x + 8, village.y - 16}, 34);
    }
    // The painting of the rider ends behind the saddle.
    scene.addPerson("humans/horseman", {order.width - 172, 500}, 392, true);
    return scene.framed();
}

/// sceneruins: the town after the battle.
Canvas paintRuins(const Order& order)
{
    Scene scene(order, "landscape-battlefield", 1.2, 60, 14);
    scene.smoke({110, 246}, 150, 40, Colour(0x4A4644));
    scene.smoke({250, 236}, 130, 34, Colour(0x4A4644));
    scene.addHouses({{"scenery/village-human-burned1", {70, 268}, 66},
                     {"scenery/village-human-burned2", {140, 260}, 70},
                     {"scenery/village-human-burned4", {226, 262}, 66},
                     {"scenery/village-human-burned3", {290, 272}, 60},
                     {"scenery/village-human-burned2", {104, 304}, 78},
                     {"scenery/village-human-burned1", {200, 308}, 80}});
    scene.flames({214, 302}, 24);
    scene.grade(Colour(0xC8C0D0), Colour(0xB89890), 0.6);
    return scene.framed();
}

/// scenebanner: a banner over green land that waits for a town.
Canvas paintBanner(const Order& order)
{
    Scene scene(order, "landscape-mountains-04", 1.22, 60, 20);
    scene.light({120, 70}, 700, 420, Colour(0xFFD890), 0.5);
    scene.add("terrain/village/camp2", {420, 350}, 58, true);
    scene.add("terrain/village/camp3", {486, 372}, 84, true);
    scene.flames({436, 386}, 30);
    Canvas& canvas = scene.canvas;
    const Box pole{214, 80, 8, 380};
    canvas.paint(colours::ink, shapes::rounded(pole.inset(-1.5), 4));
    canvas.paint(Material(canvas).named("wood", 3, 4000) * 1.6, canvas.deeper(shapes::rounded(pole, 3), 0));
    canvas.drawCentred(parts::disc(20, order.scale, "gold"), {pole.centre().x, pole.y - 4});
    canvas.drawWithShadow(wavingBanner(176, 108, order.scale), pole.right() - 2, pole.y + 2,
                          {.right = 5, .down = 6, .blur = 6, .strength = 0.35});
    scene.addPerson("humans/lieutenant", {108, 500}, 292);
    return scene.framed();
}

/// A tall window with evening light in it.
void drawWindow(Canvas& canvas, Box window)
{
    const Shape outline = [=](double x, double y)
    {
        const double half = window.width / 2;
        const double arch =
            half - std::hypot(x - window.centre().x, std::min(0.0, y - window.y - half) * 0.8);
        return std::min(arch, window.bottom() - y);
    };
    const Mask depth = canvas.measure(outline);
    canvas.paint(Colour(0x2A2018), canvas.deeper(depth, -7));
    canvas.paint(Colour(0x6C5A48), canvas.deeper(depth, -5));
    canvas.paint(Material(canvas).vertical(
                     {{0, Colour(0xFFF4C8)}, {0.45F, Colour(0xFFC468)}, {0.7F, Colour(0xD87838)}}),
                 canvas.deeper(depth, 0));
    const Mask lead = canvas.measure(
        [](double x, double y)
        { return 0.9 - std::min(std::abs(std::remainder(x + y, 17)), std::abs(std::remainder(x - y, 17))); });
    canvas.paint(Colour(0x4A3020), canvas.deeper(lead, 0).mul(canvas.deeper(depth, 0)) * 0.8);
}

/// A narrow red cloth that ends in a point.
Canvas hangingBanner(double width, double height, double scale)
{
    Canvas cloth(width, height, scale);
    const Mask depth = cloth.measure(shapes::convex(
        {{0, 0}, {width, 0}, {width, height - width * 0.5}, {width / 2, height}, {0, height - width * 0.5}}));
    cloth.paint(Material(cloth).vertical({{0, Colour(0xC03424)}, {1, Colour(0x6A120E)}}),
                cloth.deeper(depth, 0));
    cloth.paint(colours::gold, cloth.band(depth, 1.5, 3.5));
    cloth.drawCentred(icon("crown", width * 0.66, scale, {.outline = 1}), {width / 2, height * 0.4});
    return cloth;
}

/// A table along the lower edge, under a red cloth with a golden hem.
void drawTable(Canvas& canvas, double top)
{
    const Mask board = canvas.measure([=](double, double y) { return y - top; });
    canvas.paint(Material(canvas).vertical({{0.8F, Colour(0xB83426)},
                                            {0.87F, Colour(0x8C1E16)},
                                            {0.9F, Colour(0x5C0E0C)},
                                            {1, Colour(0x380808)}}),
                 canvas.deeper(board, 0));
    const Mask folds =
        canvas.measure([=](double x, double y)
                       { return y < top + 30 ? 1 : 1 + 0.22 * std::cos(x / 9 + std::sin(x / 31) * 2); });
    canvas.shade(folds);
    parts::goldBevel(canvas, board, 27, 31);
}

/// scenethrone: in his hall the king gives away his sword.
Canvas paintThrone(const Order& order)
{
    Scene scene(order, "landscape-plain", 1, 0, 0);
    Canvas& canvas = scene.canvas;
    canvas.paint(terrain::tinted(Material(canvas).stone(4) * 0.62, Colour(1.1F, 0.94F, 0.78F)));
    canvas.shade([&](double x, double y)
                 { return 1.25 - 0.7 * std::hypot((x - 288) / 420, (y - 150) / 330); });
    for (const double x : {78.0, 258.0, 438.0})
    {
        drawWindow(canvas, {x, 34, 60, 190});
    }
    for (const double x : {6.0, 178.0, 358.0, 530.0})
    {
        const Mask column = canvas.measure([&](double px, double) { return 20 - std::abs(px - x - 20); });
        canvas.paint(shaded(Material(canvas).stone(9) * 0.95, smoothStep(-4, 30, column) * 1.2),
                     canvas.deeper(column, 0));
    }
    for (const double x : {198.0, 378.0})
    {
        const Canvas cloth = hangingBanner(34, 130, order.scale);
        canvas.drawWithShadow(cloth, x - 17, 20, {.right = 3, .down = 3, .blur = 4});
    }
    // Light falls through the windows into the dusty air.
    canvas.paint(Colour(0xFFD890), canvas.measure(
                                       [&](double x, double y)
                                       {
                                           const double beam = std::remainder(x - 108 - (y - 60) * 0.45, 180);
                                           return 0.28 * std::clamp(1 - std::abs(beam) / 44, 0.0, 1.0) *
                                                  std::clamp(1.1 - y / 430, 0.0, 1.0) * (y > 60 ? 1 : 0);
                                       }));
    scene.addPerson("dwarves/lord", {164, 500}, 350);
    scene.addPerson("humans/lieutenant", {420, 500}, 340, true);
    drawTable(canvas, 415);
    scene.light({288, 420}, 420, 110, Colour(0xFFD880), 0.55);
    const Canvas sword = longSword(300, order.scale).turned(-5);
    canvas.drawWithShadow(sword, 288 - sword.width() / 2, 426 - sword.height() / 2,
                          {.right = 3, .down = 5, .blur = 3});
    return scene.framed();
}

/// tribe mountain|forest|steppe: the chief of a free people before the huts.
Canvas paintTribe(const Order& order)
{
    const std::string& home = order.words.at(0);
    if (home == "mountain")
    {
        Scene scene(order, "landscape-mountains-04", 1.5, 60, 20);
        scene.addHouses({{"scenery/monolith2", {74, 62}, 34},
                         {"terrain/village/hut3", {24, 76}, 34},
                         {"terrain/village/hut", {58, 94}, 42},
                         {"terrain/village/hut2", {20, 112}, 42}});
        scene.addPerson("dwarves/ulfserker", {104, 142}, 122);
        return scene.canvas;
    }
    if (home == "forest")
    {
        Scene scene(order, "grim-altar", 1.35, 20, 0);
        scene.addHouses({{"terrain/village/orc2", {28, 84}, 44}, {"terrain/village/orc3", {40, 116}, 48}});
        scene.addPerson("humans/huntsman", {98, 142}, 128);
        return scene.canvas;
    }
    Scene scene(order, "landscape-plain", 1.5, 20, 10);
    scene.addHouses({{"terrain/village/desert-camp2", {24, 78}, 38},
                     {"terrain/village/desert-camp", {62, 90}, 42},
                     {"terrain/village/desert-camp3", {26, 116}, 46}});
    scene.addPerson("dunefolk/herbalist", {104, 142}, 126);
    return scene.canvas;
}

/// speech: the box in which people speak.
Canvas paintSpeech(const Order& order)
{
    Canvas canvas = parts::panel(order.width, order.height, order.scale,
                                 {.filling = "parchment", .corner = 14, .iron = 7, .rivets = false});
    parts::cornerMounts(canvas, 14, 54, 12);
    return canvas;
}

const Recipe harvest("sceneharvest", paintHarvest);
const Recipe alarm("scenealarm", paintAlarm);
const Recipe ruins("sceneruins", paintRuins);
const Recipe throne("scenethrone", paintThrone);
const Recipe banner("scenebanner", paintBanner);
const Recipe tribe("tribe", paintTribe);
const Recipe speech("speech", paintSpeech);

} // namespace
} // namespace art
