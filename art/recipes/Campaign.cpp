// The maps of the force campaign and what stands on them.

#include "art/paint/Figures.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace art
{
namespace
{

/// Where the path of each country runs, in points of the screen. The map picture begins 80
/// points below the screen's top, the line picture 220.
using Path = std::array<Point, 25>;
constexpr double mapTop = 80;
constexpr double lineTop = 220;

constexpr Path greenPath{{{124, 250}, {234, 276}, {316, 288}, {405, 297}, {492, 319}, {470, 406}, {401, 427},
                          {318, 449}, {221, 471}, {138, 522}, {159, 600}, {257, 603}, {362, 579}, {453, 627},
                          {402, 677}, {324, 700}, {229, 721}, {138, 751}, {70, 790},  {99, 867},  {194, 890},
                          {299, 885}, {362, 864}, {421, 834}, {505, 792}}};
constexpr Path autumnPath{{{71, 329},  {149, 300}, {210, 273}, {280, 250}, {384, 240}, {473, 271}, {504, 335},
                           {442, 381}, {339, 409}, {251, 433}, {171, 456}, {124, 503}, {212, 558}, {327, 535},
                           {416, 533}, {450, 601}, {365, 667}, {270, 686}, {194, 707}, {122, 729}, {64, 817},
                           {177, 841}, {263, 851}, {347, 861}, {450, 888}}};
constexpr Path snowPath{{{440, 250}, {342, 273}, {257, 287}, {173, 297}, {77, 315},  {97, 401},  {173, 426},
                         {258, 449}, {349, 475}, {438, 518}, {413, 600}, {319, 600}, {214, 581}, {122, 631},
                         {171, 677}, {231, 701}, {343, 721}, {435, 753}, {509, 816}, {473, 869}, {378, 894},
                         {274, 888}, {211, 866}, {150, 838}, {67, 797}}};

struct Country
{
    std::string_view name;
    const Path& path;
    const char* ground;
    const char* secondGround;
    Colour tint;
    std::vector<const char*> woods;
    std::vector<const char*> heights;
};

const Country& countryNamed(const std::string& name)
{
    static const std::array countries{
        Country{"green",
                greenPath,
                "green",
                "semidry",
                Colour(0.98F, 1.04F, 0.9F),
                {"forest/mixed-summer", "forest/deciduous-summer2", "forest/pine2",
                 "forest/deciduous-summer-sparse", "forest/pine-sparse"},
                {"hills/regular", "hills/regular2"}},
        Country{"autumn",
                autumnPath,
                "dry",
                "semidry",
                Colour(1.1F, 0.98F, 0.78F),
                {"forest/mixed-fall", "forest/deciduous-fall2", "forest/deciduous-fall",
                 "forest/deciduous-fall-sparse", "forest/pine2"},
                {"hills/dry", "mountains/basic2"}},
        Country{"snow",
                snowPath,
                "snow",
                "snow",
                Colour(0.95F, 0.98F, 1.02F),
                {"forest/snow-forest", "forest/snow-forest2", "forest/mixed-winter-snow",
                 "forest/snow-forest-sparse"},
                {"forest/pine-sparse2", "forest/snow-forest3"}},
    };
    const auto found = std::ranges::find(countries, name, &Country::name);
    if (found == countries.end())
    {
        throw std::runtime_error("no campaign map is named " + name);
    }
    return *found;
}

double distanceToPath(const Path& path, Point place)
{
    double least = 1e9;
    for (std::size_t i = 0; i + 1 < path.size(); ++i)
    {
        const Point from = path[i];
        const Point way{path[i + 1].x - from.x, path[i + 1].y - from.y};
        const double share = std::clamp(((place.x - from.x) * way.x + (place.y - from.y) * way.y) /
                                            (way.x * way.x + way.y * way.y),
                                        0.0, 1.0);
        least =
            std::min(least, std::hypot(place.x - from.x - way.x * share, place.y - from.y - way.y * share));
    }
    return least;
}

/// campaignmap green|autumn|snow: open country with woods and hills that leave the path free.
Canvas paintCampaignMap(const Order& order)
{
    const Country& country = countryNamed(order.word(0));
    Canvas canvas = order.canvas();
    const Material material(canvas);
    Texture ground = terrain::blended(terrain::surface(canvas, country.ground, 3),
                                      terrain::surface(canvas, country.secondGround, 5),
                                      smoothStep(-0.4, 0.7, material.bumps(90, 4)));
    ground = shaded(terrain::tinted(ground, country.tint), 1 + material.bumps(120, 9) * 0.12);

    // A river from the upper right to the lower left; the path crosses it at fords.
    const Mask uneven = material.bumps(16, 6) * 2.5;
    const Mask river =
        terrain::road(
            canvas,
            {{620, 40}, {520, 110}, {560, 300}, {300, 440}, {40, 380}, {-20, 560}, {60, 640}, {-40, 760}},
            26) +
        uneven;
    const bool isFrozen = country.name == "snow";
    const Texture water = colourise(smoothStep(0, 13, river) * 0.8 + material.bumps(5, 8) * 0.06,
                                    isFrozen ? Ramp{{0, Colour(0xC8DEE6)}, {1, Colour(0x7CA6BC)}}
                                             : Ramp{{0, Colour(0x5AA0A4)}, {1, Colour(0x1E5878)}});
    ground = terrain::blended(
        ground, terrain::tinted(terrain::surface(canvas, "dirt", 7), Colour(0.95F, 0.9F, 0.75F)),
        smoothStep(-9, -2, river) * 0.8);
    ground = terrain::blended(ground, water, smoothStep(-0.6, 1, river));
    canvas.paint(Texture(cv::min(ground, 1)), Mask::ones(canvas.pixels.size()));

    struct Thing
    {
        Canvas picture;
        Point foot;
    };
    std::vector<Thing> things;
    cv::RNG random(static_cast<std::uint64_t>(order.word(0).size()) * 77 + 5);
    const auto depthInRiver = [&](Point place)
    {
        const int x = std::clamp(static_cast<int>(place.x * canvas.scale), 0, river.cols - 1);
        return river(std::clamp(static_cast<int>(place.y * canvas.scale), 0, river.rows - 1), x);
    };
    for (int attempt = 0; attempt < 900 && things.size() < 74; ++attempt)
    {
        const Point foot{random.uniform(-10.0, order.width + 10), random.uniform(30.0, order.height + 20)};
        const bool isHeight = random.uniform(0, 5) == 0;
        const double free = isHeight ? 66 : 48;
        const bool isTaken =
            std::ranges::any_of(
                things, [&](const Thing& thing)
                { return std::hypot(thing.foot.x - foot.x, (thing.foot.y - foot.y) * 1.5) < 46; }) ||
            std::max(depthInRiver({foot.x, foot.y - 6}), depthInRiver({foot.x, foot.y - 34})) > -26;
        if (isTaken || distanceToPath(country.path, {foot.x, foot.y + mapTop - 16}) < free)
        {
            continue;
        }
        const auto& names = isHeight ? country.heights : country.woods;
        const char* name = names[static_cast<std::size_t>(random.uniform(0, static_cast<int>(names.size())))];
        Canvas picture = sources::wesnoth("terrain/" + std::string(name)).trimmed();
        things.push_back({(random.uniform(0, 2) == 0 ? picture : picture.mirrored())
                              .resized(picture.width() * 0.9, picture.height() * 0.9),
                          foot});
    }
    std::ranges::sort(things, {}, [](const Thing& thing) { return thing.foot.y; });
    for (const Thing& thing : things)
    {
        canvas.draw(thing.picture, thing.foot.x - thing.picture.width() / 2,
                    thing.foot.y - thing.picture.height());
    }
    // Evening warmth at the top, cooler and darker towards the lower edge.
    canvas.shade(canvas.measure(
        [&](double x, double y) {
            return 1.06 - 0.22 * std::pow(std::hypot(x / order.width - 0.45, y / order.height - 0.45), 2) * 2;
        }));
    return canvas;
}

/// campaignline: the dotted path over the first map.
Canvas paintCampaignLine(const Order& order)
{
    Canvas canvas = order.canvas();
    const std::vector<Point> line =
        terrain::smoothLine(std::vector<Point>(greenPath.begin(), greenPath.end()), 40);
    constexpr double step = 13;
    double left = 0;
    const auto dot = [&](Point place, double radius, Colour colour, double opacity)
    {
        canvas.paint(colour, canvas.drawMask(
                                 [&](cairo_t* context)
                                 {
                                     cairo_arc(context, place.x, place.y, radius, 0, 7);
                                     cairo_fill(context);
                                 }) *
                                 opacity);
    };
    for (std::size_t i = 1; i < line.size(); ++i)
    {
        left -= std::hypot(line[i].x - line[i - 1].x, line[i].y - line[i - 1].y);
        if (left <= 0)
        {
            left += step;
            const Point place{line[i].x, line[i].y - lineTop};
            dot({place.x + 0.8, place.y + 1.4}, 4, colours::ink, 0.5);
            dot(place, 3.8, Colour(0x5C3812), 1);
            dot(place, 2.7, Colour(0xF6DC98), 1);
        }
    }
    return canvas;
}

/// stronghold BUILDING base=Y [flags]: stands with the middle of its foot at half the width.
Canvas paintStronghold(const Order& order)
{
    Canvas canvas = order.canvas();
    const double base = order.number("base", order.height * 0.85);
    const Canvas keep =
        figures::withoutGaps(figures::building(order.word(0), order.width * 0.94, base + 8, order.scale));
    const double top = base + 12 - keep.height();
    const Mask shade = canvas.measure(
        shapes::ellipse({order.width * 0.54, base - 2}, order.width * 0.46, order.height * 0.17));
    canvas.paint(colours::black, smoothStep(0, 8, shade) * 0.4);
    canvas.draw(keep, (order.width - keep.width()) / 2, top);
    if (order.has("flags"))
    {
        for (const double x : {0.26, 0.7})
        {
            canvas.drawCentred(
                icon("flying-flag", 24, order.scale, {.tones = iconTones("red"), .outline = 1}),
                {order.width * x, std::max(12.0, top + 4)});
        }
    }
    return canvas;
}

/// buildingcard BUILDING: a building on its meadow, seen close.
Canvas paintBuildingCard(const Order& order)
{
    Canvas canvas = order.canvas();
    const Material material(canvas);
    const Texture grass = terrain::tinted(terrain::surface(canvas, "green", 3), Colour(1.02F, 1.02F, 0.85F));
    const Texture earth = terrain::surface(canvas, "dirt", 4);
    const Mask yard = canvas.measure(shapes::ellipse({order.width / 2, order.height * 0.7}, order.width * 0.5,
                                                     order.height * 0.25)) +
                      material.bumps(8, 3) * 2;
    canvas.paint(terrain::blended(grass, earth, smoothStep(-2, 5, yard) * 0.85),
                 Mask::ones(canvas.pixels.size()));
    const Canvas house =
        figures::building(order.word(0), order.width * 0.9, order.height * 0.84, order.scale);
    const double bottom = order.height * 0.92;
    terrain::castShadow(canvas, house, {order.width / 2, bottom});
    canvas.draw(house, (order.width - house.width()) / 2, bottom - house.height());
    canvas.shade(canvas.measure(
        [&](double x, double y)
        { return 1.08 - 0.5 * std::pow(std::hypot(x / order.width - 0.45, y / order.height - 0.4), 2); }));
    return canvas;
}

const Recipe campaignMap("campaignmap", paintCampaignMap);
const Recipe campaignLine("campaignline", paintCampaignLine);
const Recipe stronghold("stronghold", paintStronghold);
const Recipe buildingCard("buildingcard", paintBuildingCard);

} // namespace
} // namespace art
