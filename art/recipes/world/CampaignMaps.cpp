// The three countries of the force campaign, with a road along the line of strongholds.

#include "art/recipes/world/Countries.h"
#include "art/recipes/world/Landscape.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// Paints a country seen from far above: every pixel of the painted surfaces stays one pixel.
class CountryPainter
{
public:
    // ground and mountains get their size in pixels and a scale of 1, so places and widths from
    // the country must be multiplied by scale before they are used there. The country is held by
    // reference and must outlive the painter.
    CountryPainter(const campaign::Country& shownCountry, const Order& order)
        : country(shownCountry), scale(order.scale), ground(order.width * scale, order.height * scale, 1),
          mountains(order.width * scale, order.height * scale, 1),
          scenery(static_cast<int>(country.name.size())), taken(Mask::zeros(ground.image.size()))
    {
        for (Point& point : line = campaign::lineOn(country.turn))
        {
            // From points of the screen to pixels of the map: at scale 2, (124, 250) becomes (248,
            // 340).
            point = onMap({point.x, point.y - campaign::mapTop});
        }
    }

    // The order matters. freeze and layRoad read ground.wet, so the rivers come first. Fields,
    // road and mountains are added to taken before plant reads it to keep trees off them.
    // Mountains and scenery are collected apart from the ground and drawn over it at the end, so
    // trees and landmarks stand in front of the mountains. The scale is set last, because the work
    // before it counts in pixels.
    Canvas paint()
    {
        paintMeadows();
        for (const campaign::Field& field : country.fields)
        {
            layField(field);
        }
        // A copy, because its points are turned into pixels in place.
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
        for (const std::vector<Massif::Peak>& range : country.ranges)
        {
            raise(range);
        }
        taken = cv::max(taken, mountains.alpha());
        plant();
        Canvas picture = ground.result();
        picture.draw(mountains, 0, 0);
        scenery.drawOn(picture);
        picture.scale = scale;
        return picture;
    }

private:
    Point onMap(Point place) const { return {place.x * scale, place.y * scale}; }

    // The first ground covers everything; noise decides where the second covers it and where the
    // third lies over both, at most to 0.8. The hills are only light and dark, made by relief from
    // blurred bumps.
    void paintMeadows()
    {
        const Material material(ground.canvas);
        ground.image = ground.surface(country.grounds[0], 1);
        ground.blend(ground.surface(country.grounds[1], 2),
                     smoothStep(-0.4, 0.7, ground.broad + ground.wide * 0.4));
        ground.blend(ground.surface(country.grounds[2], 3),
                     smoothStep(0.5, 1.4, ground.broad * 0.5 + ground.wide + ground.fine * 0.2) * 0.8);
        Mask hills = material.bumps(120, 21, 2) * 16 + material.bumps(46, 22, 2) * 4;
        blur(hills, 5, 5);
        ground.image = shaded(terrain::tinted(ground.image, country.tint), relief(hills, 1, 0.9, 0.7, 1.3));
    }

    /// Ice with cracks and drifted snow.
    void freeze()
    {
        const Canvas& map = ground.canvas;
        // The fixed seed gives the same cracks at each painting.
        cv::RNG random(12);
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
        ground.blend(Colour(0xB4D6E4), ground.wet * 0.62);
        // The cracks were drawn across the whole map; multiplying by wet leaves them on the water
        // alone. The drifts come after and cover some of them.
        ground.blend(Colour(0xF8FCFF), ground.wet.mul(cracks) * 0.75);
        ground.blend(Colour(0xF4FAFF), ground.wet.mul(drifts) * 0.85);
    }

    void layField(const campaign::Field& field)
    {
        const double width = field.width * scale;
        const terrain::Polygon corners = terrain::diamond(onMap(field.centre), width, width / 2);
        ground.field(corners, Colour(field.crop), field.isTurned, 5);
        // Distances are positive inside an area and negative outside. At 11 pixels from the field
        // taken is 0.5, the limit in plantWood, so trees keep about that far away.
        taken = cv::max(taken, smoothStep(-12, -10, ground.distance(ground.area(corners))));
    }

    /// The road, a trodden place at each stronghold, and bridges.
    void layRoad()
    {
        // A deep copy, since a plain one would share its pixels: the bridges need the water as it
        // was before the road was laid.
        const Mask wet = ground.wet.clone();
        const Texture surface = ground.surface(country.road, 6, country.roadTint);
        Mask way = terrain::road(ground.canvas, line, 11 * scale);
        for (std::size_t i = 0; i < country.places.size(); ++i)
        {
            const Point place = onMap({country.places[i].x, country.places[i].y - campaign::mapTop});
            const double radius = (campaign::isCastle(i) ? 46 : 25) * scale;
            // Both masks are positive inside, so the larger value joins the two shapes.
            way = cv::max(way, ground.canvas.measure(shapes::ellipse(place, radius, radius * 0.5)));
        }
        // The noise frays the edge of the road; way itself stays smooth for the margin below.
        ground.lay(surface, way + ground.fine * 2 + ground.finest);
        layBridges(wet);
        taken = cv::max(taken, smoothStep(-9 * scale, -8 * scale, way));
        taken = cv::max(taken, smoothStep(-4, -3, ground.distance(ground.wet)));
    }

    /// The parts of the road that lie over water or close to it.
    Mask bridgesOver(const Mask& wet) const
    {
        const Mask nearWater = smoothStep(-7 * scale, -6 * scale, ground.distance(wet));
        const cv::Rect map({}, nearWater.size());
        return ground.canvas.drawMask(
            [&](cairo_t* context)
            {
                cairo_set_line_width(context, 15 * scale);
                // Runs of points near water become separate strokes. cairo_line_to without a
                // current point only sets one, so the first point after a break starts a new
                // bridge and the land between stays free.
                for (const Point point : terrain::smoothLine(line, 60))
                {
                    const cv::Point pixel(static_cast<int>(point.x), static_cast<int>(point.y));
                    // The line may leave the map, so contains has to be asked before nearWater is
                    // read.
                    if (map.contains(pixel) && nearWater(pixel) > 0.5F)
                    {
                        cairo_line_to(context, point.x, point.y);
                    }
                    else
                    {
                        cairo_new_sub_path(context);
                    }
                }
                cairo_stroke(context);
            });
    }

    void layBridges(const Mask& wet)
    {
        const Mask bridge = bridgesOver(wet);
        if (cv::countNonZero(bridge) == 0)
        {
            return;
        }
        const Mask depth = ground.distance(bridge);
        // A shadow that deepens towards the bridge over the 5 pixels outside its edge.
        ground.darken(smoothStep(-5, 0, depth).mul(1 - smoothStep(0, 1, depth)) * 0.4);
        // A dark joint one pixel wide every 5 pixels.
        const Mask planks =
            ground.canvas.measure([](double x, double) { return std::fmod(x, 5) < 1 ? 0.62 : 1; });
        ground.blend(shaded(Material(ground.canvas).plain(Colour(0xA27C48)), planks + ground.finest * 0.12),
                     smoothStep(-0.5, 0.5, depth));
        ground.blend(Colour(0x4A3018), smoothStep(-0.5, 0.5, depth).mul(1 - smoothStep(2.4, 3.2, depth)));
    }

    void raise(const std::vector<Massif::Peak>& peaks)
    {
        // Only as much land as they need.
        cv::Rect2d reach;
        // Joining an empty rectangle with another gives the other, so reach starts with the first
        // peak. A peak with its foot at (100, 200), radius 30 and height 50 needs x 70 to 130 and
        // y 146 to 226.
        for (const Massif::Peak& peak : peaks)
        {
            reach |= cv::Rect2d(peak.foot.x - peak.radius, peak.foot.y - peak.height - 4, peak.radius * 2,
                                peak.height + peak.radius);
        }
        std::vector<Massif::Peak> moved = peaks;
        for (Massif::Peak& peak : moved)
        {
            peak.foot = {peak.foot.x - reach.x, peak.foot.y - reach.y};
        }
        Massif massif(reach.width, reach.height, scale, static_cast<int>(reach.y));
        massif.raise(moved);
        massif.wear(0.25);
        Canvas range = massif.seen(country.rock);
        // The massif was built with scale, so its picture already has its full pixels; a scale of
        // 1 lets them land one to one on mountains.
        range.scale = 1;
        const Point corner = onMap({reach.x, reach.y});
        mountains.drawWithShadow(range, corner.x, corner.y,
                                 {.right = 4, .down = 1, .blur = 4, .strength = 0.4});
    }

    void plant()
    {
        for (const campaign::Landmark& landmark : country.landmarks)
        {
            scenery.addPainted(landmark.name, onMap(landmark.foot), 1);
        }
        const Mask thickness = Material(ground.canvas).bumps(95, 31, 2) + ground.wide * 0.3;
        // The two limits leave a gap: no place grows both woods, and between -0.65 and 0.2 the
        // land stays open.
        plantWood(country.woods[0], 9, thickness, [](float here) { return here > 0.2F; });
        plantWood(country.woods[1], 10, thickness, [](float here) { return here < -0.65F; });
    }

    void plantWood(const char* wood, int spacing, const Mask& thickness,
                   const std::function<bool(float)>& grows)
    {
        const auto at = [](const Mask& mask, double x, double y)
        {
            // Feet and crowns may lie outside the map; the nearest pixel at its edge then answers
            // for them.
            return mask(std::clamp(static_cast<int>(y), 0, mask.rows - 1),
                        std::clamp(static_cast<int>(x), 0, mask.cols - 1));
        };
        const Canvas& map = ground.canvas;
        landscape::grow(
            {wood, map.box().centre(), map.width() * 0.6, map.height() * 0.6, spacing * scale, 1.3 * scale},
            1, spacing,
            [&](const Canvas& tree, Point foot)
            {
                // Tested at the foot and higher up, so that a crown does not hide a road or field
                // behind it. A tree 40 high with its foot at y 300 is also tested at y 276.
                if (grows(at(thickness, foot.x, foot.y)) && at(taken, foot.x, foot.y) < 0.5F &&
                    at(taken, foot.x, foot.y - tree.height() * 0.6) < 0.5F)
                {
                    scenery.add(tree, foot, 0.3);
                }
            });
    }

    const campaign::Country& country;
    // Must stay before ground and mountains: members are initialised in the order of declaration,
    // and both sizes use it.
    double scale;
    GroundPainter ground;
    Canvas mountains;
    Scenery scenery;
    std::vector<Point> line;
    /// Where no tree may stand.
    Mask taken;
};

/// campaignmap green|autumn|snow
Canvas paintCampaignMap(const Order& order)
{
    Canvas map = CountryPainter(campaign::countryNamed(order.word(0)), order).paint();
    // Warm light from the upper left; calm behind the title.
    map.shade(
        [&](double x, double y)
        {
            // x and y count in points here, since paint has set the scale. The factor is 1.06 at
            // its brightest and about 0.8 in the lower right corner; the upper 70 points lose up
            // to 0.4 more.
            const double corner = std::hypot(x / order.width - 0.42, y / order.height - 0.45);
            return 1.06 - 0.4 * corner * corner - 0.4 * std::max(0.0, 1 - y / 70);
        });
    return map;
}

const Recipe campaignMap("campaignmap", paintCampaignMap);

} // namespace
} // namespace art
