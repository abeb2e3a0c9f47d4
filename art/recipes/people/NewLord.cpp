// The screens on which players sign in and new lords introduce themselves.

#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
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

/// The program turns some pictures by a quarter counter-clockwise; they are stored the other way round.
Canvas lyingOnItsSide(const Canvas& upright)
{
    cv::Mat4f turned;
    cv::rotate(upright.pixels, turned, cv::ROTATE_90_CLOCKWISE);
    return {turned, upright.scale};
}

Canvas landscape(const std::string& name, double scale, double factor)
{
    Canvas view = sources::landscape(name);
    view.scale = scale;
    return view.resized(view.width() * scale * factor, view.height() * scale * factor);
}

/// Evening clouds, glowing where the sun has gone down.
Canvas eveningSky(double width, double height, double scale, Point sun)
{
    Canvas sky(width, height, scale);
    sky.draw(landscape("landscape-plain", scale, 1.15), -300, 0);
    Mask light;
    cv::cvtColor(sky.pixels, light, cv::COLOR_RGBA2GRAY);
    const Mask glow = sky.measure(
        [&](double x, double y) {
            return 0.62 * y / sun.y + 0.5 * std::exp(-std::hypot(x - sun.x, (y - sun.y) * 1.4) / 200) - 0.34;
        });
    sky.paint(colourise(light * 0.42 + glow, {{0, Colour(0x4468E0)},
                                              {0.3F, Colour(0x9C8CF0)},
                                              {0.55F, Colour(0xFFA47C)},
                                              {0.78F, Colour(0xFFD478)},
                                              {1, Colour(0xFFF8DC)}}));
    cv::RNG random(8);
    for (int star = 0; star < 46; ++star)
    {
        const double y = random.uniform(4.0, 150.0);
        const double size = random.uniform(2.0, 7.0);
        sky.drawLight(parts::glow(size, size, scale, colours::white, 1.6 - y / 110),
                      random.uniform(0.0, width), y);
    }
    return sky;
}

/// eveningcastle: the castle on its hill at nightfall, painted bright, since the program darkens it.
Canvas paintEveningCastle(const Order& order)
{
    constexpr double factor = 1.15;
    constexpr double left = -530;
    constexpr Point sun{330, 300};
    Canvas hill = landscape("landscape-castle", order.scale, factor);
    hill = hill.cropped({-left, hill.height() - order.height, order.width, order.height}).sharpened();
    // The painting's sky is its only bright and colourless part.
    Canvas canvas = eveningSky(order.width, order.height, order.scale, sun);
    Mask land = hill.measure([](double, double) { return 0; });
    std::transform(hill.pixels.begin(), hill.pixels.end(), land.begin(),
                   [](const cv::Vec4f& pixel) { return pixel[2] + 0.5F * (pixel[2] - pixel[0]); });
    const Mask sky = smoothStep(0.56, 0.68, land).mul(hill.measure([](double, double y) { return y < 420; }));
    hill = hill.graded(1.35, 1.2, 1.8, Colour(0xF4F0B8));
    hill.keep(1 - sky);
    canvas.draw(hill, 0, 0);
    for (const Point window : {Point{212, 196}, Point{212, 246}, Point{294, 224}, Point{317, 224},
                               Point{338, 224}, Point{362, 222}, Point{389, 133}})
    {
        canvas.paint(Colour(0xFFE08C), shapes::rounded({window.x - 3.5, window.y - 7, 7, 14}, 3));
        canvas.drawLight(parts::glow(44, 50, order.scale, Colour(0xFFA030), 1.1), window.x - 22,
                         window.y - 25);
    }
    return canvas;
}

constexpr double footerTop = 790;

/// stageframe [window]: a carved frame round the whole stage with a footer for the button; with a
/// window, a dark board for text in it.
Canvas paintStageFrame(const Order& order)
{
    constexpr double width = 14;
    Canvas canvas(order.height, order.width, order.scale);
    const Material material(canvas);
    const Mask outer = canvas.measure(
        [&](double x, double y) {
            return std::min({x, y, canvas.width() - x, canvas.height() - y});
        });
    const Mask footer = canvas.measure([](double, double y) { return y - footerTop; });
    // A breath of evening light in the middle, where the lords are shown.
    canvas.paint(Colour(0xFFB868), canvas.measure(
                                       [&](double x, double y) {
                                           return 0.1 * std::exp(-(std::pow((x - 288) / 210, 2) +
                                                                   std::pow((y - 300) / 230, 2)));
                                       }));
    const Texture wood = material.wood(4, 4000) * 1.05;
    canvas.paint(wood, canvas.deeper(footer, 0));
    canvas.shade(1 - canvas.deeper(footer, 0).mul(smoothStep(40, 0, footer)) * 0.35);
    parts::goldBevel(canvas, footer, 0, 4);
    canvas.paint(wood, canvas.band(outer, -5, width));
    parts::goldBevel(canvas, outer, width, width + 3.5);
    parts::goldBevel(canvas, outer, 1.5, 4);
    const Mask shadow = canvas.band(outer, width + 3.5, 60).mul(smoothStep(40, width, outer));
    canvas.paint(colours::black, shadow * 0.5);
    parts::cornerMounts(canvas, 0, 64, width + 4);
    if (order.has("window"))
    {
        canvas.draw(parts::panel(canvas.width() - 2 * width - 24, 300, order.scale,
                                 {.filling = "dark", .corner = 12, .iron = 0, .rivets = false}),
                    width + 12, 200);
    }
    return lyingOnItsSide(canvas);
}

/// sidefield: a long field for a name.
Canvas paintSideField(const Order& order)
{
    Canvas canvas(order.height, order.width, order.scale);
    canvas.draw(parts::lightInset(order.height - 8, order.width - 8, order.scale, 8), 4, 4);
    canvas.draw(parts::frame(order.height, order.width, order.scale, 5, 9), 0, 0);
    return lyingOnItsSide(canvas);
}

/// ornament: a border strip with a star between wings. It is also shown upside down, where a coat of arms
/// would stand on its head.
Canvas paintOrnament(const Order& order)
{
    Canvas canvas = order.canvas();
    const double barHeight = 22;
    const double top = order.height - barHeight;
    canvas.draw(
        parts::strip(order.width, barHeight, order.scale, true, false, {.filling = "dark", .iron = 0}), 0,
        top);
    const double middle = order.width / 2;
    for (const int side : {-1, 1})
    {
        for (int i = 0; i < 5; ++i)
        {
            const IconStyle style{
                .tones = iconTones("gold"), .turnDegrees = side * 78.0, .mirrored = side < 0};
            const double size = 40 - i * 5.0;
            canvas.drawCentred(icon("curly-wing", size, order.scale, style),
                               {middle + side * (46 + i * 30.0), top + 2});
        }
    }
    const Canvas medal = parts::disc(54, order.scale, "red");
    canvas.drawWithShadow(medal, middle - medal.width() / 2, 2);
    canvas.drawCentred(icon("polar-star", 38, order.scale), {middle, 29});
    return canvas;
}

/// clash: two swords cross above the button; once in each round they strike, and sparks fly.
Canvas paintClash(const Order& order)
{
    Canvas canvas = order.canvas();
    // They draw back, strike in the middle of the clip and tremble a little.
    constexpr std::array gaps{0.2, 0.6, 1.0, 0.5, 0.0, 0.12, 0.0, 0.06};
    constexpr std::array flashes{0.0, 0.0, 0.0, 0.1, 1.0, 0.65, 0.35, 0.12};
    const double gap = gaps.at(static_cast<std::size_t>(order.frame));
    const double flash = flashes.at(static_cast<std::size_t>(order.frame));
    const Point crossing{order.width / 2, 13};
    const Canvas sword = longSword(128, order.scale);
    const Canvas left = sword.turned(-9 - 2 * gap);
    const double shift = 3 + 9 * gap;
    canvas.drawCentred(left, {crossing.x - shift, crossing.y + 1.5 * gap});
    canvas.drawCentred(left.mirrored(), {crossing.x + shift, crossing.y + 1.5 * gap});
    if (flash > 0)
    {
        canvas.drawLight(parts::glow(80, 26, order.scale, Colour(0xFFC850), flash), crossing.x - 40,
                         crossing.y - 13);
        for (int spark = 0; spark < 11; ++spark)
        {
            const double angle = spark * fullTurn / 11 + 0.3;
            const double way = (26 - 18 * flash) * (0.8 + 0.35 * std::sin(spark * 5.0));
            canvas.drawCentred(
                parts::glow(5, 5, order.scale, Colour(0xFFF4B8), 1.5 * std::sqrt(flash)),
                {crossing.x + std::cos(angle) * way * 1.5, crossing.y + std::sin(angle) * way * 0.5});
        }
    }
    return canvas;
}

/// lordlight: golden light behind the card of the chosen lord, with sparks that circle round it.
Canvas paintLordLight(const Order& order)
{
    constexpr int sparks = 12;
    constexpr Box card{46, 12, 106, 155};
    Canvas canvas = order.canvas();
    const Shape shape = shapes::rounded(card, 12);
    const Point centre = card.centre();
    const double time = order.progress();
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double edge = std::min({x, y, order.width - x, order.height - y});
            const double outside = std::max(0.0, -shape(x, y));
            const double angle = std::atan2(y - centre.y, x - centre.x);
            const double beams = 0.62 + 0.38 * std::cos(angle * 16 - time * fullTurn);
            return std::exp(-outside / 13) * beams * std::clamp(edge / 12, 0.0, 1.0);
        });
    canvas.paint(
        colourise(strength, {{0, Colour(0xFF9A20)}, {0.6F, Colour(0xFFC040)}, {1, Colour(0xFFF2C0)}}),
        strength);
    for (int spark = 0; spark < sparks; ++spark)
    {
        const double angle = fullTurn * (spark + time) / sparks;
        const double size = 13 + 7 * std::sin(time * fullTurn + spark * 2.1);
        const Point place{centre.x + std::cos(angle) * 68, centre.y + 4 + std::sin(angle) * 88};
        canvas.drawLight(parts::glow(size, size, order.scale, Colour(0xFFF0B0), 1.2), place.x - size / 2,
                         place.y - size / 2);
    }
    return canvas;
}

const Recipe eveningCastle("eveningcastle", paintEveningCastle);
const Recipe stageFrame("stageframe", paintStageFrame);
const Recipe sideField("sidefield", paintSideField);
const Recipe ornament("ornament", paintOrnament);
const Recipe clash("clash", paintClash);
const Recipe lordLight("lordlight", paintLordLight);

} // namespace
} // namespace art
