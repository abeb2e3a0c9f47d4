// People in their country: scenes of the opening story with the box in which they speak, and the free
// tribes.

#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/recipes/models/PaintedLimb.h"
#include "art/recipes/people/Regalia.h"
#include "art/recipes/people/Rider.h"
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

/// The castle on its hill, in peace or in ruins.
Scene homeScene(const Order& order, const Canvas& painting)
{
    return {order, painting, 1.5, 150, 62};
}

/// sceneharvest: the sheaves stand below the castle, and there is nothing to fear.
Canvas paintHarvest(const Order& order)
{
    Scene scene = homeScene(order, sources::landscape("landscape-castle"));
    scene.light({90, 60}, 520, 380, Colour(0xFFD890), 0.3);
    scene.grade(Colour(0xB4D2EC), Colour(0xFFC878), 0.6);
    cv::RNG random(5);
    for (const Point sheaf : {Point{60, 330}, Point{128, 326}, Point{196, 332}})
    {
        drawSheaf(scene.canvas, sheaf, 52, random);
    }
    // Whoever speaks stands to his left or right.
    scene.addPerson("humans/peasant", {295, 500}, 296, true);
    for (const Point sheaf : {Point{70, 476}, Point{192, 486}, Point{506, 482}})
    {
        drawSheaf(scene.canvas, sheaf, 158, random);
    }
    return scene.framed();
}

/// An army before the woods. They are less deep than in the painting, so that speakers don't hide it.
Canvas invasion()
{
    constexpr double nearer = 240;
    const Canvas painting = sources::landscape("landscape-hills-02");
    const auto from = [&painting](double row, double softness)
    { return smoothStep(row, row + softness, painting.measure([](double, double y) { return y; })); };
    Canvas army(painting.width(), painting.height(), painting.scale);
    army.draw(painting, 0, -nearer);
    // Below it lies the free meadow that the painting has to the right of the army.
    Canvas meadow = painting.cropped({650, 745, 630, 215});
    blur(meadow.pixels, 9, 1); // Or the ends of the brush strokes would look like steps.
    meadow = meadow.resized(painting.width(), painting.width() * meadow.height() / meadow.width());
    Canvas foreground(painting.width(), painting.height(), painting.scale);
    foreground.draw(meadow, 0, painting.height() - meadow.height());
    // It hides the pale brush strokes at the army's feet, too.
    const Mask paleStrokes = within(foreground, {"-20,624 208,626 226,636 310,640 310,730 -20,730", 12});
    foreground.keep(cv::max(from(640, 60), paleStrokes));
    army.draw(foreground, 0, 0);
    army.keep(from(330, 70));
    Canvas view = painting;
    view.draw(army, 0, 0);
    return view;
}

/// scenealarm: a rider brings the news; behind him the border's tower burns and an army comes.
Canvas paintAlarm(const Order& order)
{
    Scene scene(order, invasion(), 1.2, 0, 20);
    constexpr std::array fires{Point{466, 62}, Point{506, 74}, Point{300, 136}, Point{150, 120}};
    for (const Point fire : fires)
    {
        scene.smoke({fire.x, fire.y - 6}, 150, 60, Colour(0x2A2220));
    }
    scene.grade(Colour(0xFF8C5C), Colour(0xE08050), 0.65);
    for (const Point fire : fires)
    {
        scene.flames(fire, 38);
    }
    Canvas messenger = rider::inGallop(0.36);
    messenger.scale = order.scale;
    constexpr double size = 0.4;
    scene.canvas.drawWithShadow(messenger.resized(rider::width * size, rider::height * size), 196, 60,
                                {.right = 5, .down = 4, .blur = 7, .strength = 0.5});
    return scene.framed();
}

/// The castle's painting with broken walls under an empty sky.
Canvas brokenCastle()
{
    Canvas castle = sources::landscape("landscape-castle");
    Canvas sky = castle;
    sky.draw(castle, 300, 0);
    sky.keep(within(
        sky, {"600,190 600,330 616,318 630,298 641,322 655,300 667,326 690,318 712,292 724,276 738,300 "
              "752,282 766,306 780,262 790,250 800,276 812,258 830,250 830,180",
              0.8}));
    castle.draw(sky, 0, 0);
    castle.shade(1 - 0.5 * within(castle, {"595,240 830,240 830,330 690,350 595,375", 8}));
    return castle;
}

/// Soldiers who lie below their banner, with the grass round them.
Canvas theFallen(double scale)
{
    constexpr double size = 0.586;
    Canvas fallen = sources::landscape("landscape-battlefield");
    const Mask banner =
        within(fallen, {"1100,325 1103,315 1109,315 1112,325 1119,360 1126,406 1136,465 1143,496 1167,620 "
                        "1208,841 1198,843 1149,580 1127,466 1109,466 1091,462 1070,468 1050,481 1023,508 "
                        "1008,539 993,566 982,593 979,605 970,630 962,660 952,677 939,656 938,635 946,612 "
                        "958,580 966,557 972,523 981,487 992,460 1010,421 1040,380 1061,359 1073,342",
                        0.6});
    const Mask soldiers =
        within(fallen, {"853,714 860,694 887,673 917,673 935,676 952,676 961,662 979,654 1002,640 1015,637 "
                        "1036,639 1035,630 1042,623 1054,634 1068,637 1100,637 1127,622 1135,629 1152,607 "
                        "1167,600 1200,564 1220,555 1245,560 1261,580 1280,627 1287,659 1300,660 1300,807 "
                        "1220,797 1200,781 1189,790 1166,792 1154,799 1068,834 1029,845 1018,830 1029,816 "
                        "1029,799 990,805 977,817 959,801 931,766 912,766 891,772 881,772 863,759 758,758 "
                        "704,758 654,750 704,749 806,749 804,744 840,742 849,740 865,744 863,735",
                        0.6});
    const Mask grass =
        within(fallen, {"1320,690 1320,850 1200,850 1050,850 960,830 900,785 880,740 940,700", 12});
    fallen.keep(cv::max(grass, cv::max(banner, soldiers)));
    fallen = fallen.mirrored();
    fallen.scale = scale;
    return fallen.resized(fallen.pixels.cols * size, fallen.pixels.rows * size);
}

/// sceneruins: the same castle after the battle, and who fell for it.
Canvas paintRuins(const Order& order)
{
    Scene scene = homeScene(order, brokenCastle());
    for (const Point fire : {Point{262, 130}, Point{330, 122}, Point{378, 110}})
    {
        scene.smoke(fire, 170, 56, Colour(0x2A2624));
    }
    scene.canvas.draw(theFallen(order.scale), -12, 8);
    scene.grade(Colour(0xB8B0C0), Colour(0xA88880), 0.7);
    scene.flames({262, 146}, 26);
    scene.flames({338, 140}, 34);
    return scene.framed();
}

/// scenebanner: a banner over green land that waits for a town.
Canvas paintBanner(const Order& order)
{
    Scene scene(order, sources::landscape("landscape-mountains-04"), 1.22, 60, 20);
    scene.light({120, 70}, 700, 420, Colour(0xFFD890), 0.5);
    Canvas& canvas = scene.canvas;
    const Box pole{262, 80, 8, 400};
    canvas.paint(colours::ink, shapes::rounded(pole.inset(-1.5), 4));
    canvas.paint(Material(canvas).named("wood", 3, 4000) * 1.6, canvas.deeper(shapes::rounded(pole, 3), 0));
    canvas.drawCentred(parts::disc(20, order.scale, "gold"), {pole.centre().x, pole.y - 4});
    canvas.drawWithShadow(wavingBanner(176, 108, order.scale), pole.right() - 2, pole.y + 2,
                          {.right = 5, .down = 6, .blur = 6, .strength = 0.35});
    scene.addPerson("humans/lieutenant", {144, 500}, 300);
    return scene.framed();
}

/// tribe mountain|forest|steppe: the chief of a free people before the huts.
Canvas paintTribe(const Order& order)
{
    const std::string& home = order.words.at(0);
    if (home == "mountain")
    {
        Scene scene(order, sources::landscape("landscape-mountains-04"), 1.5, 60, 20);
        scene.addHouses({{"scenery/monolith2", {74, 62}, 34},
                         {"terrain/village/hut3", {24, 76}, 34},
                         {"terrain/village/hut", {58, 94}, 42},
                         {"terrain/village/hut2", {20, 112}, 42}});
        scene.addPerson("dwarves/ulfserker", {104, 152}, 130);
        return scene.canvas;
    }
    if (home == "forest")
    {
        Scene scene(order, sources::landscape("grim-altar"), 1.35, 20, 0);
        scene.addHouses({{"terrain/village/orc2", {28, 84}, 44}, {"terrain/village/orc3", {40, 116}, 48}});
        scene.addPerson("humans/huntsman", {98, 152}, 136);
        return scene.canvas;
    }
    Scene scene(order, sources::landscape("landscape-plain"), 1.5, 20, 10);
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
