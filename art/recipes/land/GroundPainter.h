#pragma once

#include "art/paint/Material.h"
#include "art/paint/Terrain.h"
#include "art/recipes/land/RockFace.h"

#include <map>
#include <span>

namespace art
{

/// Paints the ground of a large map: meadows, roads, yards, water, cliffs. Places are points of
/// the map. Every edge is broken by the same noise, so that things look grown together.
class GroundPainter
{
public:
    GroundPainter(double width, double height, double scale);

    /// Meadows in three tones.
    void paintGrass();
    /// Blends a surface in where the distances are positive, with a dark rim outside.
    void lay(const Texture& surface, const Mask& distances, double softness = 1.8, double rim = 0.3);
    /// A winding road; where several are laid at once, they run into each other.
    struct Way
    {
        std::vector<Point> points;
        double width;
    };
    void lay(const Texture& surface, const std::vector<Way>& ways);
    /// Trodden earth where buildings stand, each place worn in its own way.
    void yards(std::span<const Point> centres, double width, double height);
    /// Ridges full of plants with furrows between them.
    void field(const std::vector<Point>& corners, Colour crop, bool isTurned, int seed);
    /// Flowers in the meadows.
    void scatterFlowers(const Mask& taken, int groups);

    struct Water
    {
        Colour deep;
        Colour shallow;
        double bank;
        bool isSea = false;
    };
    void water(const Mask& covered, const Water& style);
    /// An upright rock face below a line; `heights` belong to the line's points.
    void cliff(const std::vector<Point>& line, const std::vector<double>& heights, int seed);
    void waterfall(Box fall, int seed);

    void darken(const Mask& share);
    void blend(const Texture& above, const Mask& coverage);
    void blend(Colour colour, const Mask& coverage);

    /// Where a river runs: points with a width each.
    struct RiverPoint
    {
        double x;
        double y;
        double width;
    };
    Mask river(const std::vector<RiverPoint>& points) const;
    Mask area(const terrain::Polygon& corners) const { return terrain::area(canvas, corners); }
    /// Where ways run, with some room on both sides.
    Mask along(const std::vector<Way>& ways, double room = 0) const;
    Mask distance(const Mask& covered) const { return terrain::distanceTo(covered, canvas.scale); }
    Texture surface(const std::string& kind, int seed, Colour tint = {1, 1, 1});

    /// Everything so far as a picture.
    Canvas result() const;

    Canvas canvas;
    Texture image;
    Mask broad;
    Mask wide;
    Mask fine;
    Mask finest;
    /// Where water lies: nothing is planted there.
    Mask wet;

private:
    Mask waves() const;
    void paintCliffColumn(int column, double top, double height, const RockFace& rock);

    /// Laying a surface takes a while, and most are used several times.
    std::map<std::string, Texture> surfaces;
};

} // namespace art
