// Painted soldiers at war.

#include "art/paint/Figures.h"

#include "art/paint/Sources.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art
{
namespace
{

constexpr double fullTurn = 2 * std::numbers::pi;

/// "{}" in a name stands for the number of the frame; the clip runs through all that there are.
std::string frameName(const Order& order)
{
    std::string name = order.word(0);
    if (const std::size_t place = name.find("{}"); place != std::string::npos)
    {
        const int first = static_cast<int>(order.number("first", 1));
        const int last = static_cast<int>(order.number("last", order.frames));
        name.replace(place, 2, std::to_string(first + order.frame * (last - first + 1) / order.frames));
    }
    return name;
}

/// Units throw a dark violet shadow, which the program's ground doesn't match.
void dropShadow(Canvas& unit)
{
    for (cv::Vec4f& pixel : unit.pixels)
    {
        const bool isDark = pixel[0] < 0.26F && pixel[1] < 0.24F && pixel[2] < 0.34F;
        const bool isViolet =
            pixel[2] > pixel[0] * 1.08F && pixel[0] > pixel[1] * 0.98F && pixel[2] > pixel[1] * 1.12F;
        if (isDark && isViolet && pixel[3] > 0)
        {
            const float strength = pixel[3] * 0.45F;
            pixel = {0, 0, 0, strength};
        }
    }
}

Canvas readUnit(const Order& order, const std::string& name)
{
    Canvas unit = sources::wesnoth("units/" + name);
    dropShadow(unit);
    unit = figures::recoloured(unit, iconTones(order.option("side", "red")));
    return order.has("mirrored") ? unit.mirrored() : unit;
}

/// Puts a unit into the picture so that one source pixel is `size` points large. Its feet stand at
/// (px, py), else in the middle near the lower edge.
void place(Canvas& canvas, const Order& order, const Canvas& unit, Point shift = {0, 0})
{
    const double size = order.number("size", 0.9);
    const Canvas large = figures::enlarged(unit, unit.height() * size, order.scale);
    const Point foot{order.number("px", order.width / 2 + order.number("x", 0)),
                     order.number("py", order.number("foot", 0.92) * order.height)};
    // Every unit's feet stand at 5/6 of its square.
    canvas.draw(large, foot.x + shift.x - large.width() / 2,
                foot.y + shift.y - large.height() * order.number("sole", 0.83));
}

/// striker STANDING STRIKING [away …]: a unit with one picture of its blow steps forward for it.
Canvas paintStriker(const Order& order)
{
    const double time = order.progress();
    const bool isStriking = time > 0.2 && time < 0.7;
    const double way = std::sin(std::clamp((time - 0.1) / 0.75, 0.0, 1.0) * fullTurn / 2) * 7;
    const double side = order.has("away") ? 1 : -1;
    Canvas canvas = order.canvas();
    place(canvas, order, readUnit(order, order.word(isStriking ? 1 : 0)), {side * way, -side * way * 0.5});
    return canvas;
}

/// unit NAME [mirrored side=TONES size=… x=… first=… last=…]: the frames of a painted unit.
Canvas paintUnit(const Order& order)
{
    Canvas canvas = order.canvas();
    place(canvas, order, readUnit(order, frameName(order)));
    return canvas;
}

/// troop: a block of foot soldiers that fights towards the upper left.
Canvas paintTroop(const Order& order)
{
    Canvas canvas = order.canvas();
    for (int row = 0; row < 3; ++row)
    {
        for (int column = 0; column < 3; ++column)
        {
            // Each man strikes at his own time.
            const int frame = (order.frame * 12 / order.frames + row * 5 + column * 3) % 12 + 1;
            const Canvas man = figures::enlarged(
                readUnit(order, "human-loyalists/spearman-attack-n-" + std::to_string(frame)).mirrored(), 62,
                order.scale);
            const Point foot{order.width * 0.5 + (column - 1) * 25 + (row - 1) * 13,
                             order.height * 0.62 + (row - 1) * 17 + (column - 1) * 8};
            canvas.draw(man, foot.x - man.width() / 2, foot.y - man.height() * 0.7);
        }
    }
    return canvas;
}

const Recipe unit("unit", paintUnit);
const Recipe striker("striker", paintStriker);
const Recipe troop("troop", paintTroop);

} // namespace
} // namespace art
