#pragma once

#include "art/recipes/land/GroundPainter.h"

#include <memory>
#include <span>

namespace art
{

/// What stands on a map painting: trees, rocks, houses, tents. Everything is drawn from back to
/// front, after its shadow.
class Scenery
{
public:
    explicit Scenery(int seed, double pixelsPerPoint = 1)
        : random(static_cast<std::uint64_t>(seed)), scale(pixelsPerPoint)
    {
    }

    void add(const Canvas& picture, Point foot, double shadow = 0.4);
    /// A picture below wesnoth/data/core/images/, mirrored so that its light comes from the left.
    void addPainted(const std::string& name, Point foot, double size = 1, double shadow = 0);
    void addHouse(const std::string& name, Point foot, double width);
    struct Tree
    {
        const char* kind;
        Point foot;
        double size;
    };
    void addTrees(std::initializer_list<Tree> trees);
    void addBushes(std::initializer_list<Point> feet);
    void addFlowerBeds(std::initializer_list<Point> feet);
    /// Leaves something on every free building place, each time something else. A building hides it.
    void furnishYards(std::span<const Point> centres);
    /// Plants woods where the ground is free, thicker in some places than in others.
    void plantWoods(const GroundPainter& ground, const Mask& taken, int attempts, double density);

    void drawOn(Canvas& canvas) const;

private:
    void addTree(const Tree& tree);
    void drawShadows(Canvas& canvas) const;

    using Picture = std::shared_ptr<const Canvas>;
    struct Thing
    {
        Picture picture;
        Point foot;
        double shadow;
    };
    std::vector<Thing> things;
    /// A wood has many trees, but only some different ones.
    std::map<std::string, Picture> grown;
    cv::RNG random;
    double scale;
};

} // namespace art
