// People in their country: scenes of the opening story with the box in which they speak, and the free
// tribes.

#include "art/paint/Parts.h"
#include "art/recipes/people/Regalia.h"
#include "art/recipes/people/Scene.h"

#include <array>
#include <cmath>

namespace art
{
namespace
{

/// How a stalk of a sheaf lies in it: from -1 at the left side to 1 at the right, as a share of the sheaf's
/// height, and how far the whole sheaf leans, in points.
struct Stalk
{
    double place;
    double length;
    double lean;
};

void drawStalk(cairo_t* context, Point foot, double height, const Stalk& stalk)
{
    const double place = stalk.place;
    const double top = foot.y - height * stalk.length + std::abs(place) * height * 0.1;
    const double end = foot.x + stalk.lean + place * height * 0.34;
    cairo_set_line_width(context, height * 0.011);
    cairo_move_to(context, foot.x + place * height * 0.22, foot.y);
    cairo_line_to(context, foot.x + place * height * 0.11, foot.y - height * 0.42);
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
                    const double length = random.uniform(0.82, 1.0);
                    drawStalk(context, foot, height, {place, length, lean});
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
        scene.addPerson("dwarves/ulfserker", {104, 152}, 130);
        return scene.canvas;
    }
    if (home == "forest")
    {
        Scene scene(order, "grim-altar", 1.35, 20, 0);
        scene.addHouses({{"terrain/village/orc2", {28, 84}, 44}, {"terrain/village/orc3", {40, 116}, 48}});
        scene.addPerson("humans/huntsman", {98, 152}, 136);
        return scene.canvas;
    }
    Scene scene(order, "landscape-plain", 1.5, 20, 10);
    scene.addHouses({{"terrain/village/camp2", {56, 84}, 34}, {"terrain/village/camp2", {28, 122}, 58}});
    scene.addPerson("humans/trapper", {104, 152}, 134);
    return scene.canvas;
}

/// speech: the box in which people speak.
Canvas paintSpeech(const Order& order)
{
    Canvas canvas = parts::panel(order.width, order.height, order.scale,
                                 {.filling = "dark", .corner = 14, .iron = 7, .rivets = false});
    parts::cornerMounts(canvas, 14, 54, 12);
    return canvas;
}

const Recipe harvest("sceneharvest", paintHarvest);
const Recipe alarm("scenealarm", paintAlarm);
const Recipe ruins("sceneruins", paintRuins);
const Recipe banner("scenebanner", paintBanner);
const Recipe tribe("tribe", paintTribe);
const Recipe speech("speech", paintSpeech);

} // namespace
} // namespace art
