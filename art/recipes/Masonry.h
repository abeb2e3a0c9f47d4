#pragma once

#include "art/paint/Canvas.h"

/// Walls and towers that are drawn, not painted by hand.
namespace art::masonry
{

/// Rows of uneven stones.
Texture stones(cv::Size size, double scale, int seed, Colour colour = Colour(0x968E7A),
               double rowHeight = 3.7, double stoneWidth = 8);

struct Wall
{
    Point from;
    Point to;
    double height = 38;
    int seed = 1;
    double light = 1;
    /// Seen from inside the town: its walk lies behind the parapet.
    bool isFarSide = false;
    /// Where a gate stands, as a distance from the left end; negative for none.
    double gateAt = -1;
};

/// A wall with battlements along the foot line `from` to `to`, which runs to the right.
void drawWall(Canvas& canvas, const Wall& wall);

/// One of the castle's corner towers, alone.
Canvas tower(bool isLeft, double height, double scale);

/// A pennant on its pole, waving a little differently at each phase from 0 to 1.
Canvas pennant(double height, double scale, const Tones& tones, double phase = 0);

} // namespace art::masonry
