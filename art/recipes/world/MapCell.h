#pragma once

#include "art/recipes/world/Landscape.h"
#include "art/recipes/world/Massif.h"

namespace art
{

/// A cell of the world map. It joins with every neighbour on all four sides, since its outermost line
/// shows what all cells have in common.
class MapCell
{
public:
    /// Other ground: a spot, and a way that may lead to it.
    struct Patch
    {
        /// A surface of art/paint/Terrain.h, or water, bog, lava.
        const char* ground;
        Point centre = {};
        double radiusX = 0;
        double radiusY = 0;
        Colour tint{1, 1, 1};
        double wayWidth = 0;
        std::vector<Point> way = {};
        /// When given, it covers only spots of about this size.
        double spots = 0;
    };

    /// Something that stands in the cell, as high as told. The beginning of its name says where it
    /// comes from:
    ///     house:     a building that is painted large
    ///     hut:       a building of the barbarians, which exists only small
    ///     tree:      a dead tree
    ///     pennant:   a small flag of one colour, on top of everything
    ///     flat:      a painted picture that lies on the ground
    /// Anything else is a painted picture that stands.
    struct Thing
    {
        const char* name;
        double height;
        Point foot;
    };

    /// Sides over which a brook runs, `brookRow` below the upper ones.
    enum Side : unsigned
    {
        left = 1,
        right = 2
    };
    static constexpr double brookRow = 44;

    MapCell(double scale, int cellSeed, unsigned openSides = 0);

    /// Hills or mountains. Ways and water may run over them.
    void raise(const std::vector<Massif::Peak>& peaks, std::string_view cover);
    /// A rock face below a line; `heights` belong to the line's points.
    void drop(const std::vector<Point>& line, const std::vector<double>& heights);
    void lay(const Patch& patch);
    void waterfall(Box fall);
    /// Flowers in drifts all over the meadow.
    void strewFlowers(double share);
    /// A field with rows of plants, twice as wide as high.
    void sow(Point centre, double fieldWidth, Colour crop);
    void plant(const landscape::Grove& grove);
    void place(const Thing& thing);
    void place(const Canvas& picture, Point foot, double shadow = 0.4);
    /// Draws what was placed, from back to front; what comes later lies above it.
    void drawStanding();
    /// Rises from a fire and drifts to the right.
    void smoke(Point from, double rise);
    /// The finished cell.
    Canvas joined() const;

    Canvas canvas;

    struct Liquid;

private:
    /// Changes the ground with the tools of the large maps, which are measured in pixels here.
    void reshape(const std::function<void(GroundPainter&)>& change);
    void pour(const Liquid& liquid, const Mask& depth, double deepest);

    int seed;
    Mask border;
    Mask inside;
    Scenery scenery;
    std::vector<std::pair<Canvas, Point>> pennants;
};

} // namespace art
