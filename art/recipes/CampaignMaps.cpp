// The three countries of the force campaign, with a road along the line of strongholds.

#include "art/paint/Sources.h"
#include "art/recipes/CampaignPath.h"
#include "art/recipes/Landscape.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// All places are points of the map picture.
struct Mountain
{
    const char* name;
    // Doubled when the mountain is planted, so 1.1 asks for 2.2.
    double size;
    Point foot;
};

struct Landmark
{
    const char* name;
    Point foot;
};

struct Field
{
    Point centre;
    // From the left corner to the right one; the field is a diamond half as high as it is wide.
    double width;
    // The colour of the crop as 0xRRGGBB.
    unsigned crop;
    bool isTurned;
};

struct Country
{
    std::string_view name;
    // Tells campaign::lineOn which form of the line the road follows. It has to suit the places
    // below, as the road and the trodden places are laid from these two separately.
    campaign::Turn turn;
    // A reference, so the path has to outlive the country; the table below binds it to the
    // constants of CampaignPath.h.
    const campaign::Path& places;
    /// Three grounds that mix.
    std::array<const char*, 3> grounds;
    Colour tint;
    const char* road;
    Colour roadTint;
    GroundPainter::Water water;
    // Set, it covers the water with ice before the road is laid.
    bool isFrozen = false;
    // Each point holds its place and the width there, in units of the map picture. A few wide
    // points make a lake: the second green river swells from 30 to 90 and shrinks to 26 again.
    // Points beyond the edges, such as x = -40, let the water run off the map.
    std::vector<std::vector<GroundPainter::RiverPoint>> rivers;
    std::vector<Mountain> mountains;
    std::vector<Field> fields;
    /// The first grows in thick woods, the second between them.
    std::array<const char*, 2> woods;
    std::vector<Landmark> landmarks;
};

const Country& countryNamed(const std::string& name)
{
    // Built at the first call and kept until the program ends, so the returned reference stays
    // valid for the painter that holds it.
    static const std::array countries{
        Country{.name = "green",
                .turn = campaign::Turn::none,
                .places = campaign::greenPath,
                .grounds = {"green", "semidry", "dry"},
                .tint = {1.02F, 1.08F, 0.88F},
                .road = "road",
                .roadTint = {1.12F, 1.04F, 0.86F},
                .water = {.deep = Colour(0x16507A), .shallow = Colour(0x58A8A8), .bank = 8},
                .rivers = {{{330, 96, 10},
                            {318, 140, 14},
                            {276, 200, 20},
                            {240, 268, 24},
                            {150, 300, 28},
                            {70, 350, 32},
                            {52, 430, 34},
                            {40, 500, 38},
                            {-40, 560, 46}},
                           {{616, 400, 30},
                            {540, 430, 84},
                            {520, 452, 90},
                            {556, 520, 26},
                            {540, 620, 22},
                            {616, 660, 26}}},
                .mountains = {{"basic_range4", 1.1, {120, 118}},
                              {"basic_range3", 1.15, {470, 132}},
                              {"basic6", 1.2, {300, 104}},
                              {"basic5", 0.9, {30, 300}},
                              {"basic5", 0.8, {330, 470}},
                              {"basic6", 0.7, {540, 860}}},
                .fields = {{{390, 282}, 76, 0xB8A83C, false},
                           {{330, 300}, 52, 0x7C9A30, true},
                           {{60, 610}, 70, 0xC0A840, true},
                           {{300, 720}, 70, 0xB8A83C, false},
                           {{360, 700}, 50, 0x86A234, true}},
                .woods = {"leaves", "pines"},
                .landmarks = {{"scenery/monolith1", {196, 588}}, {"scenery/rock-cairn2", {560, 300}}}},
        Country{.name = "autumn",
                .turn = campaign::Turn::half,
                .places = campaign::autumnPath,
                .grounds = {"dry", "semidry", "leaves"},
                .tint = {1.16F, 1.0F, 0.72F},
                .road = "dirt",
                .roadTint = {1.36F, 1.24F, 1.04F},
                .water = {.deep = Colour(0x1C4A5E), .shallow = Colour(0x6C9C90), .bank = 8},
                .rivers = {{{446, 92, 10}, {432, 150, 16}, {380, 214, 24}, {320, 250, 80}, {270, 262, 90}},
                           {{616, 350, 30},
                            {540, 400, 30},
                            {512, 480, 30},
                            {524, 580, 32},
                            {450, 660, 34},
                            {330, 700, 36},
                            {220, 694, 38},
                            {90, 694, 40},
                            {-40, 670, 46}}},
                .mountains = {{"dry_range3", 1.1, {130, 120}},
                              {"dry_range4", 1.1, {430, 112}},
                              {"dry5", 0.9, {40, 400}},
                              {"dry6", 0.9, {530, 760}},
                              {"dry5", 0.7, {250, 560}}},
                .fields = {{{40, 560}, 70, 0xC88A30, false},
                           {{360, 742}, 70, 0xB87C2C, true},
                           {{420, 728}, 50, 0x9A7030, false},
                           {{560, 250}, 60, 0xC88A30, true}},
                .woods = {"autumn", "pines"},
                .landmarks = {{"scenery/monolith3", {390, 420}},
                              {"scenery/monolith2", {412, 428}},
                              {"scenery/temple-cracked1", {30, 190}}}},
        Country{.name = "snow",
                .turn = campaign::Turn::mirrored,
                .places = campaign::snowPath,
                .grounds = {"snow", "snow", "snow"},
                .tint = {0.93F, 0.96F, 1.02F},
                .road = "dirt",
                .roadTint = {1.2F, 1.16F, 1.14F},
                .water = {.deep = Colour(0x5C98B8), .shallow = Colour(0xC4E2EC), .bank = 5},
                .isFrozen = true,
                .rivers = {{{300, 250, 60}, {250, 276, 96}, {320, 286, 70}},
                           {{-40, 400, 40}, {30, 440, 50}, {60, 480, 30}, {20, 560, 26}, {-40, 600, 26}},
                           {{616, 520, 30}, {540, 560, 40}, {524, 600, 30}, {616, 650, 30}}},
                .mountains = {{"snow6", 1.25, {90, 116}},
                              {"snow5", 1.35, {210, 128}},
                              {"snow6", 1.3, {340, 112}},
                              {"snow5", 1.3, {480, 124}},
                              {"snow5", 1.1, {530, 350}},
                              {"snow6", 0.9, {250, 470}},
                              {"snow5", 0.9, {250, 740}},
                              {"snow6", 0.8, {330, 752}},
                              {"snow6", 0.8, {40, 870}}},
                .fields = {},
                .woods = {"snow", "bare"},
                .landmarks = {{"scenery/rock-cairn", {470, 470}}, {"scenery/monolith4", {30, 330}}}},
    };
    const auto found = std::ranges::find(countries, name, &Country::name);
    // An unknown name stops the painting with an error that repeats it, instead of falling back on
    // some country.
    if (found == countries.end())
    {
        throw std::runtime_error("no campaign map is named " + name);
    }
    return *found;
}

/// Paints a country seen from far above: every pixel of the painted surfaces stays one pixel.
class CountryPainter
{
public:
    // The ground is made in pixels with a scale of 1, so a width of 600 at scale 2 gives 1200
    // units of one pixel each. The members are initialised in the order of their declaration:
    // country and scale must stay above ground and scenery, whose arguments read them. The length
    // of the name, 5, 6 or 4, gives each country a different number for its scenery.
    CountryPainter(const Country& shownCountry, const Order& order)
        : country(shownCountry), scale(order.scale), ground(order.width * scale, order.height * scale, 1),
          scenery(static_cast<int>(country.name.size()))
    {
        // Fills the member and then changes its points in place: from here on the line is in
        // pixels, counted from the top of the map.
        for (Point& point : line = campaign::lineOn(country.turn))
        {
            point = onMap({point.x, point.y - campaign::mapTop});
        }
    }

    // The order matters. Fields and water come before the road, which is laid over them; freeze
    // needs the wet mask that the water leaves; and plant comes last, because it reads what the
    // fields, road and water have marked as taken.
    Canvas paint()
    {
        paintMeadows();
        for (const Field& field : country.fields)
        {
            layField(field);
        }
        // Each river is copied because its points are scaled in place, while the country is shared
        // and constant.
        for (std::vector<GroundPainter::RiverPoint> river : country.rivers)
        {
            for (GroundPainter::RiverPoint& point : river)
            {
                point = {point.x * scale, point.y * scale, point.width * scale};
            }
            ground.water(ground.river(river), country.water);
        }
        if (country.isFrozen)
        {
            freeze();
        }
        layRoad();
        plant();
        Canvas picture = ground.result();
        scenery.drawOn(picture);
        // Up to here one unit was one pixel, also for the scenery. Setting the scale now makes
        // whoever uses the picture measure it in the units of the order again, so it must not move
        // above drawOn.
        picture.scale = scale;
        return picture;
    }

private:
    Point onMap(Point place) const { return {place.x * scale, place.y * scale}; }

    void paintMeadows()
    {
        const Material material(ground.canvas);
        ground.image = ground.surface(country.grounds[0], 1);
        // The second ground comes in over a wide range of the broad noise; the third then covers
        // the places where the noise is high, at most 0.8 thick, so a little of the others shows
        // through.
        ground.blend(ground.surface(country.grounds[1], 2),
                     smoothStep(-0.4, 0.7, ground.broad + ground.wide * 0.4));
        ground.blend(ground.surface(country.grounds[2], 3),
                     smoothStep(0.5, 1.4, ground.broad * 0.5 + ground.wide + ground.fine * 0.2) * 0.8);
        // Large swells with smaller bumps on them. The blur takes away fine steps that the relief
        // would otherwise show as hard edges.
        Mask hills = material.bumps(120, 21, 2) * 16 + material.bumps(46, 22, 2) * 4;
        blur(hills, 5, 5);
        // Tint and relief go into the image now, before fields, water and road are painted, so
        // those keep their own colours.
        ground.image = shaded(terrain::tinted(ground.image, country.tint), relief(hills, 1, 0.9, 0.7, 1.3));
    }

    /// Ice with cracks and drifted snow.
    void freeze()
    {
        const Canvas& map = ground.canvas;
        // A fixed seed gives the same cracks at each painting.
        cv::RNG random(12);
        // Cracks are drawn over the whole map and cut to the ice later. Each has 7 bends and turns
        // by at most 0.7, about 40 degrees, at a time. A step is 13 wide but 7 high, which
        // flattens them like ground seen at a slant.
        const Mask cracks = map.drawMask(
            [&](cairo_t* context)
            {
                cairo_set_line_width(context, 1.1);
                for (int crack = 0; crack < 160; ++crack)
                {
                    Point place{random.uniform(0.0, map.width()), random.uniform(0.0, map.height())};
                    double direction = random.uniform(0.0, 6.3);
                    cairo_move_to(context, place.x, place.y);
                    for (int bend = 0; bend < 7; ++bend)
                    {
                        direction += random.uniform(-0.7, 0.7);
                        place = {place.x + std::cos(direction) * 13, place.y + std::sin(direction) * 7};
                        cairo_line_to(context, place.x, place.y);
                    }
                }
                cairo_stroke(context);
            });
        const Mask drifts = smoothStep(0.2, 1, Material(map).bumps(40, 43, 3));
        // Multiplying by the wet mask keeps all three layers on the water. The ice comes first,
        // then the cracks, then the snow, which drifts over the cracks and hides parts of them.
        ground.blend(Colour(0xB4D6E4), ground.wet * 0.62);
        ground.blend(Colour(0xF8FCFF), ground.wet.mul(cracks) * 0.75);
        ground.blend(Colour(0xF4FAFF), ground.wet.mul(drifts) * 0.85);
    }

    void layField(const Field& field)
    {
        const Point centre = onMap(field.centre);
        const double half = field.width * scale / 2;
        // A width of 76 at scale 1 gives a half of 38, so the corners lie 38 to the sides and 19
        // above and below the centre.
        const std::vector<Point> corners{{centre.x - half, centre.y},
                                         {centre.x, centre.y - half / 2},
                                         {centre.x + half, centre.y},
                                         {centre.x, centre.y + half / 2}};
        ground.field(corners, Colour(field.crop), field.isTurned, 5);
        // The distance is negative outside the field, so the mask reaches some 10 to 12 pixels
        // past its edge and keeps trees off the border.
        const Mask surroundings = smoothStep(-12, -10, ground.distance(ground.area(corners)));
        // The first field finds the mask still empty, and OpenCV cannot compare an empty matrix
        // with a full one. The conversion to Mask gives both branches the same type.
        taken = taken.empty() ? surroundings : Mask(cv::max(taken, surroundings));
    }

    /// The road, a trodden place at each stronghold, and bridges.
    void layRoad()
    {
        // A clone, because a plain copy of an OpenCV matrix shares its pixels. The bridges need
        // the water as it was before the road was laid.
        const Mask wet = ground.wet.clone();
        const Texture surface = ground.surface(country.road, 6, country.roadTint);
        Mask way = terrain::road(ground.canvas, line, 11 * scale);
        for (std::size_t i = 0; i < country.places.size(); ++i)
        {
            const Point place = onMap({country.places[i].x, country.places[i].y - campaign::mapTop});
            const double radius = (campaign::isCastle(i) ? 46 : 25) * scale;
            // The larger of two depths joins their shapes, so each trodden place merges with the
            // road. A castle gets a radius of 46 instead of 25, and the ellipse is half as high as
            // wide.
            way = cv::max(way, ground.canvas.measure(shapes::ellipse(place, radius, radius * 0.5)));
        }
        // The noise frays only the painted edge; the mask for the trees below uses the smooth way.
        ground.lay(surface, way + ground.fine * 2 + ground.finest);
        layBridges(wet);
        const Mask road = smoothStep(-9 * scale, -8 * scale, way);
        // A country without fields, such as snow, arrives here with an empty mask. After this line
        // it is filled, which the next line and plant rely on.
        taken = taken.empty() ? road : Mask(cv::max(taken, road));
        taken = cv::max(taken, smoothStep(-4, -3, ground.distance(ground.wet)));
    }

    // Finds the stretches where the road line crosses the water given and paints planks over them.
    // It has to run after the road is laid, or the road would cover the bridges.
    void layBridges(const Mask& wet)
    {
        // Water widened by 6 to 7 map units, so a bridge begins and ends on the bank.
        const Mask nearWater = smoothStep(-7 * scale, -6 * scale, ground.distance(wet));
        const Mask bridge = ground.canvas.drawMask(
            [&](cairo_t* context)
            {
                cairo_set_line_width(context, 15 * scale);
                bool isOnBridge = false;
                for (const Point point : terrain::smoothLine(line, 60))
                {
                    const cv::Point pixel(static_cast<int>(point.x), static_cast<int>(point.y));
                    // The line may leave the map, so the pixel is checked before the mask is read
                    // there.
                    const bool isWet =
                        cv::Rect({}, nearWater.size()).contains(pixel) && nearWater(pixel) > 0.5F;
                    // A stroke is drawn only between two wet points in a row; otherwise the pen
                    // just moves. Dry, wet, wet, dry gives move, move, line, move: one separate
                    // piece for each crossing.
                    isWet&& isOnBridge ? cairo_line_to(context, point.x, point.y)
                                       : cairo_move_to(context, point.x, point.y);
                    isOnBridge = isWet;
                }
                cairo_stroke(context);
            });
        // The line crosses no water, so there is no shape to measure a distance from.
        if (cv::countNonZero(bridge) == 0)
        {
            return;
        }
        const Mask depth = ground.distance(bridge);
        // A soft shadow over the 5 pixels outside the bridge, cut off at its edge.
        ground.darken(smoothStep(-5, 0, depth).mul(1 - smoothStep(0, 1, depth)) * 0.4);
        // One darker column of 0.62 in every 5 pixels marks the gaps between the planks.
        const Mask planks =
            ground.canvas.measure([](double x, double) { return std::fmod(x, 5) < 1 ? 0.62 : 1; });
        ground.blend(shaded(Material(ground.canvas).plain(Colour(0xA27C48)), planks + ground.finest * 0.12),
                     smoothStep(-0.5, 0.5, depth));
        // A dark rim along the inside of the edge, about 3 pixels wide, serves as the rail.
        ground.blend(Colour(0x4A3018), smoothStep(-0.5, 0.5, depth).mul(1 - smoothStep(2.4, 3.2, depth)));
    }

    // Mountains mark their ground as taken before the woods are planted. The mask must already
    // have its full size here, which layRoad sees to.
    void plant()
    {
        for (const Mountain& mountain : country.mountains)
        {
            const Canvas picture = landscape::mountain(mountain.name, 1, mountain.size * 2);
            const Point foot = onMap(mountain.foot);
            scenery.add(picture, foot, 0);
            // Covers the middle 84% of the width, from 85% of the height above the foot down to 5%
            // above it. The lowest strip stays free, so trees can stand at the foot of the
            // mountain.
            taken = cv::max(taken, ground.canvas.drawMask(
                                       [&](cairo_t* context)
                                       {
                                           cairo_rectangle(context, foot.x - picture.width() * 0.42,
                                                           foot.y - picture.height() * 0.85,
                                                           picture.width() * 0.84, picture.height() * 0.8);
                                           cairo_fill(context);
                                       }));
        }
        for (const Landmark& landmark : country.landmarks)
        {
            scenery.addPainted(landmark.name, onMap(landmark.foot), 1);
        }
        // The two ranges do not meet: between -0.65 and 0.2 the land stays open.
        plantWood(country.woods[0], 9, [&](float here) { return here > 0.2F; });
        plantWood(country.woods[1], 10, [&](float here) { return here < -0.65F; });
    }

    void plantWood(const char* wood, double spacing, const std::function<bool(float)>& grows)
    {
        // Worked out with the same numbers for both woods, so their limits are cut from one and
        // the same pattern.
        const Mask thickness = Material(ground.canvas).bumps(95, 31, 2) + ground.wide * 0.3;
        const auto at = [](const Mask& mask, double x, double y)
        {
            // A tree near the edge may have its foot or middle outside the map; the clamp then
            // reads the nearest border pixel. A mask takes the row first, hence y before x.
            return mask(std::clamp(static_cast<int>(y), 0, mask.rows - 1),
                        std::clamp(static_cast<int>(x), 0, mask.cols - 1));
        };
        const Canvas& map = ground.canvas;
        landscape::plant(
            scenery, {wood, map.box().centre(), map.width() * 0.6, map.height() * 0.6, spacing * scale, 2}, 1,
            static_cast<int>(spacing),
            [&](Box tree)
            {
                const double middle = tree.centre().x;
                // Both the foot and a point 40% down from the top must be free. The second test
                // stops a tree that stands below a road or field from hiding it with its crown.
                return grows(at(thickness, middle, tree.bottom())) &&
                       at(taken, middle, tree.bottom()) < 0.5F &&
                       at(taken, middle, tree.y + tree.height * 0.4) < 0.5F;
            });
    }

    const Country& country;
    // Pixels for one unit of the map picture.
    double scale;
    GroundPainter ground;
    Scenery scenery;
    // The middle of the road in pixels, used for both the road and its bridges.
    std::vector<Point> line;
    /// Where no tree may stand.
    Mask taken;
};

/// campaignmap green|autumn|snow
Canvas paintCampaignMap(const Order& order)
{
    Canvas map = CountryPainter(countryNamed(order.word(0)), order).paint();
    // Warm light from the upper left; calm behind the title.
    map.shade(map.measure(
        [&](double x, double y)
        {
            const double corner = std::hypot(x / order.width - 0.42, y / order.height - 0.45);
            // Brightest a little left of and above the middle. The last term darkens the top: 0.4
            // at y = 0, 0.2 at 35 and nothing from 70 down.
            return 1.06 - 0.4 * corner * corner - 0.4 * std::max(0.0, 1 - y / 70);
        }));
    return map;
}

const Recipe campaignMap("campaignmap", paintCampaignMap);

} // namespace
} // namespace art
