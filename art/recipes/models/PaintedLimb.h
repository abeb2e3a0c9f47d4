#pragma once

#include "art/paint/Canvas.h"

#include <string_view>
#include <vector>

namespace art
{

/// From one joint to the next.
struct Bone
{
    Point from;
    Point to;

    /// The same place beside another bone. What lies along it grows with the bone, across it by `thickness`.
    Point carried(Point place, const Bone& other, double thickness) const;
};

/// Bones in a row, from joint to joint.
std::vector<Bone> chain(const std::vector<Point>& joints);

/// A part of a painting. All places are its pixels.
struct Outline
{
    /// As in "12,35 92,90 12,60".
    std::string_view corners;
    /// How softly it ends inside of the painting.
    double softness = 0.6;
};
Mask within(const Canvas& painting, const Outline& outline);

/// A part cut out of a painting that bends with the bones in it, so that painted people and animals can
/// move.
class PaintedLimb
{
public:
    /// `thick` says for each bone how many times as thick as in the painting it is drawn; below 0 the limb
    /// is mirrored.
    PaintedLimb(const Canvas& painting, const Outline& outline, std::vector<Bone> bones,
                std::vector<double> thick);

    /// `posed` has a bone for each one in the painting.
    void draw(Canvas& canvas, const std::vector<Bone>& posed) const;

    PaintedLimb shaded(Colour light) const;

private:
    Point moved(Point place, const std::vector<Bone>& posed) const;

    Canvas piece;
    std::vector<Bone> rest;
    std::vector<double> thickness;
};

} // namespace art
