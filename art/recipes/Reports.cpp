// Larger pictures of single screens: battle reports, the roulette board, shop rows.

#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/tool/Recipe.h"

#include <algorithm>

namespace art
{
namespace
{

/// landscape NAME [sunset]: a painted view, cut to the picture's shape, in a gold frame.
Canvas paintLandscape(const Order& order)
{
    Canvas view =
        Canvas::read(sources::file("wesnoth/data/core/images/story/" + order.word(0) + ".jpg").string());
    view.scale = order.scale;
    const double factor =
        std::max(order.width / view.width(), order.height / view.height()) * order.number("zoom", 1);
    view = view.resized(view.width() * factor, view.height() * factor).sharpened(0.4);
    const double left = (view.width() - order.width) * order.number("left", 0.5);
    const double top = (view.height() - order.height) * order.number("top", 0.5);
    Canvas canvas =
        view.cropped({left, top, order.width, order.height}).graded(1.05, 1.08, 0.95, Colour(0xFFF0DC));
    if (order.has("framed"))
    {
        canvas.draw(parts::frame(order.width, order.height, order.scale, 5, 0), 0, 0);
    }
    return canvas;
}

/// summary: two fields side by side for the two sides of a battle.
Canvas paintSummary(const Order& order)
{
    Canvas canvas = parts::panel(order.width, order.height, order.scale,
                                 {.filling = "wood", .corner = 6, .iron = 0, .rivets = false});
    const double width = (order.width - 40) / 2;
    for (const double x : {14.0, order.width / 2 + 6})
    {
        canvas.draw(parts::panel(width, order.height - 28, order.scale,
                                 {.filling = "parchment", .corner = 8, .iron = 0, .rivets = false}),
                    x, 14);
    }
    return canvas;
}

/// roulette: a ring of 20 sockets, five columns by seven rows, round a free middle.
Canvas paintRoulette(const Order& order)
{
    constexpr int columns = 5;
    constexpr int rows = 7;
    constexpr double slot = 80;
    Canvas canvas = parts::panel(order.width, order.height, order.scale, {.corner = 14});
    const double stepX = (order.width - 40 - slot) / (columns - 1);
    const double stepY = (order.height - 40 - slot) / (rows - 1);
    for (int row = 0; row < rows; ++row)
    {
        for (int column = 0; column < columns; ++column)
        {
            const bool isBorder = row == 0 || column == 0 || row == rows - 1 || column == columns - 1;
            if (isBorder)
            {
                const Point place{20 + column * stepX, 20 + row * stepY};
                canvas.draw(parts::inset(slot, slot, order.scale, 8), place.x, place.y);
            }
        }
    }
    return canvas;
}

/// packrow [down]: a row of the purchase popup with a heap of premium coins at its left.
Canvas paintPackRow(const Order& order)
{
    Canvas canvas = parts::panel(order.width, order.height, order.scale,
                                 {.filling = "parchment", .corner = 10, .iron = 0, .rivets = false});
    const double size = order.height * 0.42;
    for (const Point offset : {Point{0.36, 0.40}, Point{0.64, 0.44}, Point{0.46, 0.62}, Point{0.80, 0.64}})
    {
        const Canvas coin = parts::coin(size, order.scale);
        canvas.drawWithShadow(coin, offset.x * order.height - size / 2 + 6,
                              offset.y * order.height - size / 2);
    }
    if (order.has("down"))
    {
        canvas.draw(parts::frame(order.width, order.height, order.scale, 6, 10), 0, 0);
        canvas.drawLight(parts::glow(order.width, order.height * 1.6, order.scale, Colour(0xFFC040), 0.3), 0,
                         -order.height * 0.3);
    }
    return canvas;
}

const Recipe landscape("landscape", paintLandscape);
const Recipe summary("summary", paintSummary);
const Recipe roulette("roulette", paintRoulette);
const Recipe packRow("packrow", paintPackRow);

} // namespace
} // namespace art
