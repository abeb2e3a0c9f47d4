#pragma once

#include "art/paint/Canvas.h"

/// What flies about when something strikes: smoke and dust with volume, flashes, sparks, rubble.
/// An age runs from 0 to 1. The same seed flies the same way in every frame.
namespace art::blasts
{

struct Puff
{
    Point centre;
    double radius;
};

/// Billows that hang together, lit from the upper left. The ramp runs from lit to shaded.
void addCloud(Canvas& canvas, const std::vector<Puff>& puffs, const Ramp& colours, double opacity, int seed);
/// A cloud that opens and clears above a place.
void addDust(Canvas& canvas, Point place, double size, double age, int seed);
void addSmoke(Canvas& canvas, Point place, double size, double age, int seed);
/// Fire that bursts and turns into dark smoke.
void addFireball(Canvas& canvas, Point place, double size, double age, int seed);
/// Tongues of fire that fill a box from below.
void addFlames(Canvas& canvas, Box place, int seed);
/// A white star with uneven rays.
void addFlash(Canvas& canvas, Point place, double size, Colour halo, double strength, int seed);
void addSparks(Canvas& canvas, Point place, double size, double age, Colour colour, int seed);
/// A crescent that a blade leaves behind, from its fading tail to the blade itself. Angles in degrees,
/// clockwise from the right.
struct Slash
{
    Point centre;
    double radius;
    double tail;
    double head;
    double thickness;
};
void addSlash(Canvas& canvas, const Slash& slash, Colour colour, double opacity);
/// A streak behind something fast, thin where it began.
void addTrail(Canvas& canvas, Point from, Point to, double thickness, Colour colour, double opacity);
void addRubble(Canvas& canvas, Point place, double size, double age, const Tones& tones, int seed);

} // namespace art::blasts
