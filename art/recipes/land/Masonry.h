#pragma once

#include "art/paint/Canvas.h"

/// Walls and towers that are drawn, not painted by hand. Their stones match those of the painted castle.
namespace art::masonry
{

/// Faces that look to the lower left lie in the sun, those to the lower right in the shade.
inline constexpr double sunny = 1.08;
inline constexpr double shady = 0.72;

/// Rows of uneven stones.
Texture stones(cv::Size size, double scale, int seed, Colour colour = Colour(0x8E8873),
               double rowHeight = 4.2, double stoneWidth = 8);

/// A doorway framed with pale stones; `inside` fills it.
void drawArch(Canvas& canvas, Point foot, double radius, const Texture& inside);

struct Wall
{
    Point from;
    Point to;
    double height = 38;
    int seed = 1;
    double light = sunny;
    /// Seen from inside the town: its battlements stand behind the walk.
    bool isFarSide = false;
    /// Where a gate stands, as a distance from the left end; negative for none.
    double gateAt = -1;
};

/// A wall with a walk and battlements on top, along the foot line `from` to `to`, which runs to the right.
void drawWall(Canvas& canvas, const Wall& wall);

struct Watchtower
{
    /// From the ground to its platform.
    double height = 66;
    /// Half of what it takes from left to right.
    double reach = 19;
    int seed = 1;
    /// Under a roof of red tiles instead of an open platform.
    bool hasRoof = false;
    bool hasGate = false;
    /// A smaller one that stands on its platform.
    const Watchtower* upper = nullptr;
};

/// A square tower whose foot has its centre in `foot`.
void drawWatchtower(Canvas& canvas, Point foot, const Watchtower& style);

/// One of the castle's corner towers, alone.
Canvas tower(bool isLeft, double height, double scale);

/// A pennant on its pole, waving a little differently at each phase from 0 to 1.
Canvas pennant(double height, double scale, const Tones& tones, double phase = 0);

} // namespace art::masonry
