/*
 * Draws solids by following rays through the pixels until the distance to the nearest solid is
 * almost nothing. ModelView::draw turns the model into the picture's directions in a Scene, which
 * answers questions of distance and light; Rendering then paints tiles at twice the resolution,
 * adds outlines from the stored depths and shrinks the result. The shadow goes onto the canvas
 * first, and the model over it. project uses the same tilt as the rays, so its points fit the
 * drawn model.
 */
#include "art/recipes/models/ModelView.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art
{
namespace
{

constexpr double degree = std::numbers::pi / 180;

/// How strongly the ground is foreshortened, and what stands on it.
constexpr double groundShare = 0.5;
constexpr double uprightShare = 0.866;
// The squares of the two shares add up to about 1, so this has unit length; the steps along a ray
// and the projection in seenNear rely on that.
const Spot sight{0, uprightShare, -groundShare};
/// Surfaces are lit from the upper left in front; shadows fall to the lower right.
const Spot surfaceLight = cv::normalize(Spot(-0.6, -0.42, 0.72));
// Steep, so shadows stay short: a point 10 high throws its shadow 4.2 to the right and 1.2 towards
// the viewer.
const Spot groundLight = cv::normalize(Spot(-0.42, 0.12, 1));

using Solids = std::vector<const Solid*>;

/// The model as a picture sees it: x to the right, y away from the eye, z up.
class Scene
{
public:
    // Works on its own copy of the solids. The pointers in all lead into that copy, so the vector
    // must not grow or be replaced after this loop.
    Scene(const std::vector<Solid>& model, double heading) : solids(model)
    {
        const double cosine = std::cos(heading * degree);
        const double sine = std::sin(heading * degree);
        const auto seen = [&](Spot way)
        { return Spot(way[0] * cosine + way[1] * sine, way[0] * sine - way[1] * cosine, way[2]); };
        for (Solid& solid : solids)
        {
            solid.centre = seen(solid.centre);
            for (Spot& axis : solid.axes)
            {
                axis = seen(axis);
            }
            all.push_back(&solid);
        }
    }

    static Spot inside(const Solid& solid, Spot at)
    {
        const Spot way = at - solid.centre;
        return {way.dot(solid.axes[0]), way.dot(solid.axes[1]), way.dot(solid.axes[2])};
    }

    double distance(Spot at, const Solids& near, const Solid** nearest = nullptr) const
    {
        double least = 1e9;
        for (const Solid* solid : near)
        {
            const Spot way = at - solid->centre;
            // A solid farther off than its reach plus the best distance so far cannot be nearer
            // and is skipped: with reach 10 and least 3, that is beyond 13. With no solids the
            // result stays 1e9.
            const double reach = solid->reach + least;
            if (way.dot(way) > reach * reach)
            {
                continue;
            }
            const double distance = solid->distance(inside(*solid, at));
            if (distance < least)
            {
                least = distance;
                if (nearest)
                {
                    *nearest = solid;
                }
            }
        }
        return least;
    }

    /// How much light reaches a spot past the other solids.
    double reaching(Spot from, Spot light, const Solids& near, double softness, double farthest) const
    {
        double share = 1;
        // Starts a little way off, so that the surface it leaves does not shade itself.
        double way = 0.9;
        for (int step = 0; step < 26 && way < farthest; ++step)
        {
            const double free = distance(from + light * way, near);
            if (free < 0.05)
            {
                return 0;
            }
            // A ray that passes close to a solid is partly shaded, which softens the edge: 0.5
            // free at a way of 10 with softness 7 leaves 0.35.
            share = std::min(share, softness * free / way);
            way += std::max(0.7, free * 0.9);
        }
        return share;
    }

    Spot normal(Spot at, const Solids& near) const
    {
        // Samples at four corners of a cube give the direction in which the distance grows, with
        // fewer calls than two for each axis.
        constexpr double step = 0.12;
        Spot sum{0, 0, 0};
        for (const Spot& way : {Spot(1, -1, -1), Spot(-1, -1, 1), Spot(-1, 1, -1), Spot(1, 1, 1)})
        {
            sum += way * distance(at + way * step, near);
        }
        return cv::normalize(sum);
    }

    /// What changes slowly over a surface.
    struct Light
    {
        // Null until a pixel has been lit; paintPixel compares it to decide whether the light can
        // be reused.
        const Solid* solid = nullptr;
        Spot facing;
        double sun = 0;
        double brightness = 0;
    };

    Light lightAt(Spot at, const Solid& solid, const Solids& near) const
    {
        const Spot facing = normal(at, near);
        const double lit = std::max(0.0, facing.dot(surfaceLight));
        // Near solids close off the sky: on an open, flat surface the sum is just above 1, in a
        // tight corner it falls towards 0.45.
        const double open = std::clamp(
            0.45 + (distance(at + facing * 1.5, near) + distance(at + facing * 4, near) * 0.6) * 0.15, 0.0,
            1.0);
        // Asks all solids, as one outside the tile may still cast a shadow here.
        const double sun = lit > 0 ? lit * reaching(at + facing * 0.2, surfaceLight, all, 7, 60) : 0;
        const double sky = 0.3 + 0.14 * facing[2] - 0.1 * facing[0];
        // Polished metal mirrors a bright sky above a dark horizon.
        const double mirrored = solid.made->shine * 0.16 * std::sin(5 * facing[2] - 0.6);
        return {&solid, facing, sun, sky * open + 0.7 * sun + mirrored};
    }

    static Colour colour(Spot at, const Light& light)
    {
        const Finish& made = *light.solid->made;
        const double texture = made.texture ? 1 + 1.5 * made.texture(inside(*light.solid, at)) : 1;
        // The ramp runs from light to dark, so brightness is turned round: 0.5 without texture
        // gives 0.55.
        const Colour result = made.tones.ramp().at(
            static_cast<float>(std::clamp(1.1 - light.brightness * texture * 1.1, 0.0, 1.0)));
        if (made.shine <= 0)
        {
            return result;
        }
        const double glint =
            std::pow(std::max(0.0, light.facing.dot(cv::normalize(surfaceLight - sight))), 24);
        return mix(result, colours::white,
                   static_cast<float>(std::min(0.85, glint * made.shine * (0.3 + light.sun))));
    }

    /// On the ground; it is soft, so that one ray for each point is enough.
    Mask shadow(const Canvas& canvas, const ModelView& view) const
    {
        Mask shade = Mask::zeros(static_cast<int>(std::ceil(canvas.height())),
                                 static_cast<int>(std::ceil(canvas.width())));
        for (int y = 0; y < shade.rows; ++y)
        {
            for (int x = 0; x < shade.cols; ++x)
            {
                // The reverse of ModelView::project for height 0: at size 1, a place 20 points
                // above the foot in the picture lies 40 away on the ground.
                const Spot ground{(x + 0.5 - view.foot.x) / view.size,
                                  (view.foot.y - y - 0.5) / view.size / groundShare, 0};
                // It fades before the picture ends.
                const double border =
                    std::min({x + 0.5, y + 0.5, shade.cols - x - 0.5, shade.rows - y - 0.5});
                const double touching = std::clamp(1 - distance(ground, all) / 5, 0.0, 1.0);
                const double cast = 1 - reaching(ground, groundLight, all, 5, 36);
                shade(y, x) = static_cast<float>(std::max(0.42 * cast, 0.5 * touching * touching) *
                                                 std::clamp(border / 6, 0.0, 1.0));
            }
        }
        blur(shade, 0.6, 0.6);
        shade = cv::max(0, shade - 0.05);
        cv::resize(shade, shade, canvas.pixels.size(), 0, 0, cv::INTER_LINEAR);
        return shade;
    }

    /// Those that a round part of the picture may show. A ray through its middle starts at `from`.
    Solids seenNear(Spot from, double radius) const
    {
        Solids near;
        for (const Solid* solid : all)
        {
            const Spot way = solid->centre - from;
            // What remains after taking off the part along the line of sight is the distance of
            // the centre from the ray.
            if (span(way - sight * way.dot(sight)) < solid->reach + radius)
            {
                near.push_back(solid);
            }
        }
        return near;
    }

private:
    std::vector<Solid> solids;
    Solids all;
};

/// The solids' picture in twice as many pixels as the canvas has.
class Rendering
{
public:
    // scale is in pixels for each model unit, and foot is in model units. depths takes its size
    // from picture, so picture must be declared before it. Outlines wait for all tiles because
    // they compare neighbours across tile borders.
    Rendering(const Canvas& canvas, const ModelView& view, const Scene& shown)
        : scene(shown), scale(canvas.scale * oversampling * view.size), foot{view.foot.x / view.size,
                                                                             view.foot.y / view.size},
          picture(canvas.pixels.size() * oversampling, cv::Vec4f::all(0)), depths(picture.size(), nothing)
    {
        for (int top = 0; top < picture.rows; top += tile)
        {
            for (int left = 0; left < picture.cols; left += tile)
            {
                paintTile(left, top);
            }
        }
        paintOutlines(std::max(1, static_cast<int>(std::lround(0.45 * canvas.scale * oversampling))));
    }

    Canvas reduced(const Canvas& canvas) const
    {
        cv::Mat4f result;
        cv::resize(picture, result, canvas.pixels.size(), 0, 0, cv::INTER_AREA);
        return {result, canvas.scale};
    }

private:
    static constexpr int oversampling = 2;
    static constexpr int tile = 16;
    static constexpr float nothing = 1e6F;

    /// Where the ray of a pixel begins, before the whole model.
    Spot start(double x, double y) const
    {
        // Begins 160 before the plane through the foot; paintPixel goes on to 320, so it covers as
        // much behind.
        return Spot((x + 0.5) / scale - foot.x, 0, 0) +
               Spot(0, groundShare, uprightShare) * (foot.y - (y + 0.5) / scale) - sight * 160;
    }

    void paintTile(int left, int top)
    {
        // The radius of 12 pixels covers the tile's half diagonal of 11.3, with a little to spare.
        const Solids near =
            scene.seenNear(start(left + tile / 2.0, top + tile / 2.0), tile * 0.75 / scale + 0.5);
        if (near.empty())
        {
            return;
        }
        // Four pixels that show the same solid share their light.
        std::array<Scene::Light, tile / 2> lights;
        for (int y = top; y < std::min(top + tile, picture.rows); ++y)
        {
            // Tiles begin on even rows, so the lights are cleared at the start of each pair of
            // rows.
            if (y % 2 == 0)
            {
                lights.fill({});
            }
            for (int x = left; x < std::min(left + tile, picture.cols); ++x)
            {
                paintPixel(x, y, near, lights.at(static_cast<std::size_t>(x - left) / 2));
            }
        }
    }

    void paintPixel(int x, int y, const Solids& near, Scene::Light& light)
    {
        const Spot from = start(x, y);
        double way = 0;
        for (int step = 0; step < 90 && way < 320; ++step)
        {
            const Solid* nearest = nullptr;
            const Spot at = from + sight * way;
            const double free = scene.distance(at, near, &nearest);
            if (free < 0.04)
            {
                // Only the light is reused; the colour is worked out for each pixel, so the
                // texture stays fine.
                if (light.solid != nearest)
                {
                    light = scene.lightAt(at, *nearest, near);
                }
                const Colour colour = Scene::colour(at, light);
                picture(y, x) = {colour.red, colour.green, colour.blue, 1};
                depths(y, x) = static_cast<float>(way);
                return;
            }
            // Goes a little less than the free distance, so that a slightly inexact one does not
            // carry the ray through a surface.
            way += free * 0.85;
        }
    }

    /// Painted units have dark outlines, and fainter ones where a part stands before another.
    void paintOutlines(int width)
    {
        Mask nearest;
        cv::erode(depths, nearest,
                  cv::getStructuringElement(cv::MORPH_ELLIPSE, {2 * width + 1, 2 * width + 1}));
        for (int y = 0; y < picture.rows; ++y)
        {
            for (int x = 0; x < picture.cols; ++x)
            {
                // Empty pixels hold a depth of 1e6, so a huge step means emptiness beside a solid,
                // and the ink falls just outside its shape. Between two parts it is the one behind
                // that is darkened, more so when the gap exceeds 6.
                const float step = depths(y, x) - nearest(y, x);
                cv::Vec4f& pixel = picture(y, x);
                if (pixel[3] == 0 && step > nothing / 2)
                {
                    pixel = {colours::ink.red, colours::ink.green, colours::ink.blue, 1};
                }
                else if (pixel[3] > 0 && step > 2.5F)
                {
                    const float light = step > 6 ? 0.42F : 0.62F;
                    pixel = {pixel[0] * light, pixel[1] * light, pixel[2] * light, 1};
                }
            }
        }
    }

    const Scene& scene;
    double scale;
    Point foot;
    cv::Mat4f picture;
    Mask depths;
};

} // namespace

// With heading 0 and size 1, a spot 10 forward and 20 up lands 10 to the right of the foot and
// 17.3 above it.
Point ModelView::project(Spot spot) const
{
    const double cosine = std::cos(heading * degree);
    const double sine = std::sin(heading * degree);
    const double away = spot[0] * sine - spot[1] * cosine;
    return {foot.x + size * (spot[0] * cosine + spot[1] * sine),
            foot.y - size * (away * groundShare + spot[2] * uprightShare)};
}

void ModelView::draw(Canvas& canvas, const std::vector<Solid>& solids) const
{
    const Scene scene(solids, heading);
    if (!isFlying)
    {
        canvas.paint(colours::black, scene.shadow(canvas, *this));
    }
    canvas.draw(Rendering(canvas, *this, scene).reduced(canvas), 0, 0);
}

} // namespace art
