// Woods and ridges of the world map. They are larger than a cell, so their pictures grow together.

#include "art/recipes/world/CellGround.h"
#include "art/recipes/world/Landscape.h"
#include "art/recipes/world/Massif.h"
#include "art/tool/Recipe.h"

#include <opencv2/core.hpp>

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// Where the country goes on, a bit for each side.
enum Side : unsigned
{
    above = 1,
    right = 2,
    below = 4,
    left = 8,
    everywhere = above | right | below | left
};

struct Country
{
    std::string_view name;
    const char* wood;
    double spacing;             ///< Between trunks.
    double size;                ///< Of the trees.
    const char* rock = nullptr; ///< What covers its summits, if it has any.
    double height = 0;          ///< Of a usual summit …
    double breadth = 0;         ///< … and its radius.
};

const Country& countryNamed(const std::string& name)
{
    static constexpr std::array countries{
        Country{"pines", "pines", 8.5, 1.15},
        Country{"birches", "birches", 14.5, 1.3},
        Country{"hills", "leaves", 30, 1.1, "green", 11, 29},
        Country{"mountains", "pines", 22, 0.9, "grey", 30, 25},
    };
    const auto country = std::ranges::find(countries, name, &Country::name);
    if (country == countries.end())
    {
        throw std::runtime_error("there is no country of " + name);
    }
    return *country;
}

/// Draws one cell of a country. What stands across a border is the same in both cells that it joins.
class CountryPainter
{
public:
    CountryPainter(const Country& kind, const Order& order)
        : country(kind), sides(static_cast<unsigned>(order.number("sides", 0))), shape(sides),
          canvas(order.canvas()), scenery(1),
          random(static_cast<std::uint64_t>(sides + order.number("version", 0) * 100 + 1))
    {
        canvas.paint(cellGrass(canvas.scale));
    }

    Canvas paint()
    {
        if (country.rock)
        {
            raiseSummits();
        }
        shadeGround();
        plantInside();
        plantBorders();
        scenery.drawOn(canvas);
        canvas.draw(cellShrubs(canvas.scale, static_cast<int>(sides) + 1, ~sides), 0, 0);
        return canvas;
    }

private:
    bool goesOn(Side side) const { return (sides & side) != 0; }

    /// From 0 in the middle of the country to 1 where it ends.
    double edgeAt(Point place) const
    {
        constexpr double fullness = 2.3; // A little fuller than an ellipse.
        const double x = place.x / cellWidth * 2 - 1;
        const double y = place.y / cellHeight * 2 - 1;
        const double toSide = goesOn(x < 0 ? left : right) ? 0 : std::abs(x);
        const double toEnd = goesOn(y < 0 ? above : below) ? 0 : std::abs(y);
        return std::pow(std::pow(toSide, fullness) + std::pow(toEnd, fullness), 1 / fullness);
    }

    /// The wood draws back from its edge in some places.
    double bayAt(Point place) const
    {
        return 0.15 * (1.7 + std::sin(place.x / 9 + shape) + std::sin(place.y / 7 + 2 * shape));
    }

    void shadeGround()
    {
        const double strength = std::clamp(1 - country.spacing / 20, 0.0, 0.6);
        canvas.paint(Colour(0x243410),
                     canvas.measure(
                         [this](double x, double y) {
                             return std::clamp((0.98 - edgeAt({x, y}) - bayAt({x, y})) * 4, 0.0, 1.0);
                         }) *
                         strength);
    }

    Canvas tree(cv::RNG& luck) const
    {
        return landscape::tree(country.wood, luck.uniform(0, 12), country.size * luck.uniform(0.75, 1.25),
                               canvas.scale);
    }

    void plantInside()
    {
        const double rowStep = country.spacing * 0.62;
        int row = 0;
        for (double y = borderRows; y < cellHeight; y += rowStep, ++row)
        {
            for (double x = borderColumn + (row % 2) * country.spacing / 2; x < cellWidth - borderColumn;
                 x += country.spacing)
            {
                const Point foot{x + random.uniform(-0.3, 0.3) * country.spacing,
                                 std::min(y + random.uniform(-0.4, 0.4) * rowStep, cellHeight - 0.5)};
                const Canvas picture = tree(random);
                if (edgeAt({foot.x, foot.y - 4}) + bayAt(foot) + random.uniform(0.0, 0.12) < 1)
                {
                    scenery.add(picture, foot, 0.3);
                }
            }
        }
    }

    /// Every border has its own trees, and the same in all cells.
    void plantBorders()
    {
        cv::RNG common(7);
        const double rowStep = country.spacing * 0.62;
        for (double y = rowStep / 2; y < borderRows; y += rowStep)
        {
            for (double x = borderColumn; x < cellWidth - borderColumn; x += country.spacing)
            {
                const Point foot{x + common.uniform(0.0, 0.6) * country.spacing, y};
                join(tree(common), foot, above, {0, cellHeight});
            }
        }
        for (double y = borderRows + rowStep; y < cellHeight; y += rowStep * 0.8)
        {
            const Point foot{common.uniform(-0.4, 0.4) * country.spacing, y};
            join(tree(common), foot, left, {cellWidth, 0});
        }
    }

    /// Puts something on a border and, one cell further, on the opposite one.
    void join(const Canvas& picture, Point foot, Side side, Point next)
    {
        if (goesOn(side))
        {
            scenery.add(picture, foot, 0.3);
        }
        if (goesOn(side == above ? below : right))
        {
            scenery.add(picture, {foot.x + next.x, foot.y + next.y}, 0.3);
        }
    }

    /// A summit with smaller ones beside it.
    Canvas crag(cv::RNG& luck, double least) const
    {
        const double size = luck.uniform(least, 1.25);
        const double height = country.height * size;
        const double radius = country.breadth * size;
        const double foot = height + radius * 0.7;
        Massif massif(radius * 2.8, foot + radius * 0.5, canvas.scale, luck.uniform(0, 1000));
        massif.raise({{{radius * 1.4, foot}, height, radius},
                      {{radius * luck.uniform(0.6, 0.95), foot + 3}, height * 0.65, radius * 0.65},
                      {{radius * luck.uniform(1.85, 2.2), foot + 4}, height * 0.55, radius * 0.6}});
        massif.wear(0.25);
        return massif.seen(country.rock).trimmed();
    }

    void raiseSummits()
    {
        constexpr double shadow = 0.2;
        cv::RNG common(11);
        for (const double x : {0.2, 0.52, 0.85})
        {
            const Canvas picture = crag(common, 0.9);
            const Point foot{x * cellWidth + common.uniform(-6.0, 6.0), common.uniform(16.0, 27.0)};
            join(picture, {inside(foot.x, picture.width(), cellWidth), foot.y}, above, {0, cellHeight});
        }
        for (const double y : {0.55, 0.95})
        {
            const Canvas picture = crag(common, 0.9);
            join(picture, {common.uniform(-5.0, 5.0), std::max(y * cellHeight, picture.height() + 1)}, left,
                 {cellWidth, 0});
        }
        for (const Point place : {Point{0.3, 0.5}, {0.72, 0.6}, {0.45, 0.85}, {0.8, 0.97}})
        {
            const Canvas picture = crag(random, 0.6);
            const Point foot{place.x * cellWidth + random.uniform(-11.0, 11.0),
                             place.y * cellHeight + random.uniform(-7.0, 5.0)};
            scenery.add(picture,
                        {inside(foot.x, picture.width(), cellWidth),
                         std::clamp(foot.y, picture.height() + 1, cellHeight - 1)},
                        shadow);
        }
    }

    /// The nearest middle of something that doesn't reach across a border.
    static double inside(double middle, double width, double whole)
    {
        return std::clamp(middle, width / 2 + 1, whole - width / 2 - 1);
    }

    static constexpr double borderRows = 17;    ///< Whoever stands further up reaches into the cell above.
    static constexpr double borderColumn = 5.5; ///< The same for the cell beside.

    const Country& country;
    unsigned sides;
    double shape; ///< Of its bays.
    Canvas canvas;
    Scenery scenery;
    cv::RNG random;
};

/// country NAME sides=… [version=…]: the bits of the sides tell where it goes on.
Canvas paintCountry(const Order& order)
{
    return CountryPainter(countryNamed(order.word(0)), order).paint();
}

const Recipe countryRecipe("country", paintCountry);

} // namespace
} // namespace art
