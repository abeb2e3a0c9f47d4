/*
 * Gives particles repeatable pseudo-random properties and paints each as a soft spot that fades
 * like a bell curve.
 */
#include "art/recipes/Particles.h"

#include <cmath>

namespace art::particles
{

double chance(int particle, int property)
{
    // The fraction of a large sine looks random but depends on the two arguments alone.
    const double value = std::sin(particle * 127.1 + property * 311.7) * 43758.5453;
    return value - std::floor(value);
}

void puff(Canvas& canvas, Point centre, double radius, Colour colour, double opacity)
{
    if (opacity <= 0.01 || radius <= 0.2)
    {
        return;
    }
    canvas.paint(colour, canvas.measure(
                             [&](double x, double y)
                             {
                                 const double distance = std::hypot(x - centre.x, y - centre.y) / radius;
                                 // At 2.2 radii the curve is down to about 0.005, so ending it
                                 // there shows no rim.
                                 return distance > 2.2 ? 0.0 : std::exp(-distance * distance * 1.1) * opacity;
                             }));
}

} // namespace art::particles
