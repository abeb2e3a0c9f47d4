#pragma once

#include "art/paint/Material.h"
#include "art/paint/Terrain.h"

#include <map>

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
    /// As `lay`, with the distance of a winding road.
    void road(const std::vector<Point>& points, double width, const Texture& surface);
    void polygon(const std::vector<Point>& corners, const Texture& surface, double softness = 1.2,
                 double rim = 0.34);
    /// The trodden place of a building: a diamond with a stone kerb.
    void yard(Point centre, double width, double height);
    void field(const std::vector<Point>& corners, Colour crop, bool isTurned, int seed);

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
    Mask area(const std::vector<Point>& corners) const;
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

    /// Laying a surface takes a while, and most are used several times.
    std::map<std::string, Texture> surfaces;
};

} // namespace art
