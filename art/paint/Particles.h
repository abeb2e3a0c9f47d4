#pragma once

#include "art/paint/Canvas.h"

#include <cmath>

/// The small things that fire, smoke, dust, sparks and spray are made of.
namespace art::particles
{

/// A number from 0 to 1 that belongs to a particle and stays the same in every frame of a clip.
double chance(int particle, int property);

/// Things that follow one another along a way. After each run of the clip everyone has come to the
/// place of another one of his kind, so that the loop has no seam although nobody finishes his way.
struct Procession
{
    int members;
    int kinds; ///< Places that everyone goes ahead in one run; a divisor of the members.

    double age(int member, double progress) const
    {
        return std::fmod((member + kinds * progress) / members, 1);
    }
    int kind(int member) const { return member % kinds; }
};

/// A soft round spot of one colour.
void puff(Canvas& canvas, Point centre, double radius, Colour colour, double opacity);

/// Light that adds up: where much of it meets, it turns white hot.
class Light
{
public:
    explicit Light(const Canvas& canvas) : sum(canvas.pixels.size()), scale(canvas.scale) { sum = 0; }

    void add(Point centre, double radius, Colour colour, double strength = 1);
    /// From its head to its end, where it fades out.
    void addStreak(Point head, Point end, double radius, Colour colour, double strength = 1);

    Canvas picture() const;

private:
    Texture sum;
    double scale;
};

/// A billow of smoke, dust or foam.
struct Billow
{
    Point centre;
    double radius = 1;
    double density = 1; ///< How much of it is left, from 0 to 1.
    int kind = 0;       ///< Billows of different kinds have different outlines.
};

/// Billows that melt into one cloud, round and lit from the upper left.
Canvas cloud(const Canvas& canvas, const std::vector<Billow>& billows, const Tones& tones);

} // namespace art::particles
