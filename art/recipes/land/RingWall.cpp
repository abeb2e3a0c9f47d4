/*
 * Paints a town wall in two passes, so that a caller can draw the town after `drawFarSide` and
 * before `drawNearSide`. Both split the diamond into straight walls running from left to right,
 * and set towers on its corners afterwards to hide the joints.
 */
#include "art/recipes/land/RingWall.h"

#include <cmath>

namespace art
{
namespace
{

/// Seen from far away, stones and battlements are this much smaller than close to the wall.
constexpr double distance = 2;

void drawWall(Canvas& canvas, Point from, Point to, double height, double light, bool isFarSide)
{
    // The same pixels at half the scale, with all lengths doubled: the wall stays in its place,
    // but stones of a fixed size in points come out half as large.
    Canvas close(canvas.pixels, canvas.scale / distance);
    masonry::drawWall(close, {.from = {from.x * distance, from.y * distance},
                              .to = {to.x * distance, to.y * distance},
                              .height = height * distance,
                              .seed = static_cast<int>(from.x),
                              .light = light,
                              .isFarSide = isFarSide});
    canvas.pixels = close.pixels;
}

void putTower(Canvas& canvas, bool isLeft, double height, Point foot)
{
    const Canvas tower = masonry::tower(isLeft, height, canvas.scale);
    // Centred on `foot`, with its lower edge 3 below it.
    canvas.draw(tower, foot.x - tower.width() / 2, foot.y - tower.height() + 3);
}

} // namespace

void RingWall::drawFarSide(Canvas& canvas) const
{
    const Point back{middle.x, middle.y - radius / 2};
    drawWall(canvas, {middle.x - radius, middle.y}, back, height, masonry::shady, true);
    drawWall(canvas, back, {middle.x + radius, middle.y}, height, masonry::sunny, true);
    putTower(canvas, false, towerHeight, back);
}

void RingWall::drawNearSide(Canvas& canvas) const
{
    const Point left{middle.x - radius, middle.y};
    const Point front{middle.x, middle.y + radius / 2};
    const Point right{middle.x + radius, middle.y};
    drawWall(canvas, left, front, height, masonry::sunny, false);
    drawWall(canvas, front, right, height, masonry::shady, false);
    putTower(canvas, true, towerHeight, left);
    putTower(canvas, false, towerHeight, right);
    // The front tower is nearest and therefore comes last.
    putTower(canvas, true, towerHeight, front);
}

double RingWall::groundAt(double x) const
{
    // Highest at the sides, lowest in the middle: `radius / 2 - 4` below `middle.y` there.
    return middle.y + radius / 2 * (1 - std::abs(x - middle.x) / radius) - 4;
}

} // namespace art
