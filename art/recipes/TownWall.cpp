/*
 * Draws a town wall as a diamond, twice as wide as it is deep, in two halves. The far half is
 * meant to be drawn before the buildings and the near half after them, so that the front walls
 * cover their feet. The side towers belong to the near half, where they cover the ends of the
 * front walls.
 */
#include "art/recipes/TownWall.h"

#include <cmath>

namespace art
{
namespace
{

void putTower(Canvas& canvas, bool isLeft, double height, Point foot)
{
    const Canvas tower = masonry::tower(isLeft, height, canvas.scale);
    canvas.draw(tower, foot.x - tower.width() / 2, foot.y - tower.height() + 3);
}

} // namespace

void TownWall::drawFarSide(Canvas& canvas) const
{
    const Point back{middle.x, middle.y - radius / 2};
    masonry::drawWall(canvas, {.from = {middle.x - radius, middle.y},
                               .to = back,
                               .height = height,
                               .seed = 3,
                               .light = 0.95,
                               .isFarSide = true});
    masonry::drawWall(canvas, {.from = back,
                               .to = {middle.x + radius, middle.y},
                               .height = height,
                               .seed = 4,
                               .light = 1.05,
                               .isFarSide = true});
    putTower(canvas, false, towerHeight, back);
}

void TownWall::drawNearSide(Canvas& canvas) const
{
    const Point left{middle.x - radius, middle.y};
    const Point front{middle.x, middle.y + radius / 2};
    const Point right{middle.x + radius, middle.y};
    masonry::drawWall(canvas, {.from = left, .to = front, .height = height, .seed = 1, .light = 1.12});
    masonry::drawWall(canvas, {.from = front, .to = right, .height = height, .seed = 2, .light = 0.84});
    putTower(canvas, true, towerHeight, left);
    putTower(canvas, false, towerHeight, right);
    putTower(canvas, true, towerHeight, front);
}

double TownWall::groundAt(double x) const
{
    // The front wall's line at x, less 4 points. With middle (200, 300) and radius 100, x = 250
    // gives 300 + 50 * 0.5 - 4 = 321.
    return middle.y + radius / 2 * (1 - std::abs(x - middle.x) / radius) - 4;
}

} // namespace art
