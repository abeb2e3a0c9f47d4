// The great furnace of the outer city.

#include "art/paint/Figures.h"
#include "art/paint/Material.h"
#include "art/recipes/land/Masonry.h"
#include "art/recipes/land/Props.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// A round tower that grows wider towards the ground.
struct Kiln
{
    Point top;
    double bottom;

    double halfWidth(double y) const
    {
        return 24 + 34 * std::pow(std::clamp((y - top.y) / (bottom - top.y), 0.0, 1.0), 1.3);
    }
    /// From -1 at the left side to 1 at the right one.
    double across(double x, double y) const { return std::clamp((x - top.x) / halfWidth(y), -1.0, 1.0); }
    /// Seen from above, whatever runs round the kiln hangs down in the middle.
    double ring(double x, double y) const
    {
        return y - std::sqrt(1 - std::pow(across(x, y), 2)) * halfWidth(y) * 0.3;
    }
};

/// The stones of an upright wall, bent round the kiln and held by iron hoops.
void paintBody(Canvas& canvas, const Kiln& kiln)
{
    const double scale = canvas.scale;
    const Canvas flat(canvas.width() * 1.6, canvas.height() + 30, scale);
    const Texture wall = masonry::stones(flat.pixels.size(), scale, 7, Colour(0x9A8E74), 5, 10);
    const auto stoneAt = [&](double round, double up)
    {
        return wall(std::clamp(static_cast<int>((up + 24) * scale), 0, wall.rows - 1),
                    std::clamp(static_cast<int>((round * 54 + 100) * scale), 0, wall.cols - 1));
    };
    Texture bent(canvas.pixels.size());
    for (int row = 0; row < bent.rows; ++row)
    {
        for (int column = 0; column < bent.cols; ++column)
        {
            const double x = (column + 0.5) / scale;
            const double y = (row + 0.5) / scale;
            const double round = std::asin(kiln.across(x, y));
            const double up = kiln.ring(x, y);
            const double hoop = std::fmod(up + 60, 38);
            const double iron = hoop < 4 ? (hoop < 1.2 ? 0.75 : 0.42) : hoop < 6 ? 0.7 : 1;
            const double light = iron * (0.42 + 0.78 * std::max(0.0, std::cos(round + 0.62)));
            bent(row, column) = stoneAt(round, up) * static_cast<float>(light);
        }
    }
    const Mask body = canvas.measure(
        [&](double x, double y)
        {
            return std::min({kiln.halfWidth(y) - std::abs(x - kiln.top.x), y - kiln.top.y,
                             kiln.bottom - kiln.ring(x, y) - 8});
        });
    canvas.paint(Texture(cv::min(bent, 1)), canvas.deeper(body, 0));
}

/// greatfurnace: a round stone furnace; fire burns in its mouth, and the program lets
/// it burst from the top.
Canvas paintGreatFurnace(const Order& order)
{
    Canvas canvas = order.canvas();
    const Material material(canvas);
    const Kiln kiln{{98, 20}, order.height - 26};
    paintBody(canvas, kiln);

    const auto oval = [&](double drop, double radiusX, double radiusY) {
        return canvas.deeper(shapes::ellipse({kiln.top.x, kiln.top.y + drop}, radiusX, radiusY), 0);
    };
    canvas.paint(material.slanting({{0, Colour(0xD8CCAA)}, {1, Colour(0x8A7C62)}}), oval(0, 26, 9));
    canvas.paint(material.radial(kiln.top, 20,
                                 {{0, Colour(0xFFE080)}, {0.6F, Colour(0xD2541A)}, {1, Colour(0x2A120A)}}),
                 oval(0.6, 21, 6.4));

    const Point mouth{kiln.top.x - 12, kiln.bottom + 9};
    masonry::drawArch(canvas, mouth, 16,
                      material.radial({mouth.x, mouth.y - 6}, 27,
                                      {{0, Colour(0xFFF4B0)},
                                       {0.3F, Colour(0xFFB038)},
                                       {0.7F, Colour(0xC2440E)},
                                       {1, Colour(0x3A1208)}}));
    canvas.draw(props::heap(Colour(0x2C2A2C), 44, order.scale, 3), 6, order.height - 34);
    canvas.draw(props::heap(Colour(0x9A4A2C), 26, order.scale, 4), 44, order.height - 22);
    return figures::withCleanEdge(canvas);
}

const Recipe greatFurnace("greatfurnace", paintGreatFurnace);

} // namespace
} // namespace art
