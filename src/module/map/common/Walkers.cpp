/*
 * Fills the two maps with figures that stand, walk or fly, each a Sheep driven by its
 * SheepSettings. The helpers turn places and a figure's name into such settings, and the two views
 * only list who goes where. Both views let touches through, so the walkers lying over the
 * buildings don't block taps.
 */
#include "module/map/common/Walkers.h"

#include "module/comp/Sheep.h"

namespace
{

enum Direction
{
    backToStart,
    leftUp,
    rightUp,
    leftDown,
    rightDown
};

constexpr int birdHeight = 33;
constexpr int lambHeight = 22;
constexpr int personHeight = 44;

/// One who stands and moves from time to time.
SheepSettings resting(Point place, Direction direction, const std::string& figure, int height,
                      double interval, int count)
{
    // A single point makes the way, so the figure stays there and the direction only tells where
    // it looks.
    return {.way = {{place, direction}},
            .leftUpTex = figure + "_leftUp",
            .rightDownTex = figure + "_rightDown",
            .sheepPivotY = height,
            .playInterval = interval,
            .playCount = count};
}

SheepSettings walking(std::vector<WayPoint> way, const std::string& figure, int speed)
{
    // A point's direction is that of the leg starting there, and the last leg leads back to the
    // first point.
    return {.way = std::move(way),
            .leftUpTex = figure + "_leftUp",
            .rightDownTex = figure + "_rightDown",
            .sheepPivotY = personHeight,
            .moveSpeed = speed};
}

struct Flight
{
    Point shift; ///< From the first eagle's way.
    float scale;
    double interval;
    double stay;
};

/// Three eagles, each with its shadow on the ground.
void addEagles(View& view, Point start, Point end, Direction direction)
{
    constexpr Point shadowShift{-40, 300};
    // The second eagle waits 3 at its start only when flying rightUp, as over the town.
    for (const Flight& flight :
         {Flight{{0, 0}, 1, 2, 0}, Flight{{-330, -50}, 0.5F, 2.5, direction == rightUp ? 3.0 : 0.0},
          Flight{{-40, 90}, 0.5F, 3, 0}})
    {
        // The shadow is added first, so it lies below its eagle.
        for (const bool isShadow : {false, true})
        {
            // Over the town the second eagle starts at (-530, 1350) and its shadow at (-570,
            // 1650). Start and end get the same shift, so the two fly in parallel.
            const Point shift = isShadow ? flight.shift + shadowShift : flight.shift;
            view.addChild<Sheep>(
                SheepSettings{.way = {{start + shift, direction, flight.stay}, {end + shift, backToStart}},
                              .leftUpTex = isShadow ? "sheep_eagleShadow_leftUp" : "sheep_eagle_leftUp",
                              .sheepPivotY = birdHeight,
                              .moveSpeed = 50,
                              .playInterval = flight.interval,
                              .playCount = 3,
                              .scale = flight.scale,
                              .fps = 12});
        }
    }
}

void addLambs(View& view, Point first, Point second, Point third)
{
    view.addChild<Sheep>(resting(first, rightDown, "sheep_lamb", lambHeight, 1, 2));
    view.addChild<Sheep>(resting(second, rightDown, "sheep_lamb", lambHeight, 1.5, 2));
    view.addChild<Sheep>(resting(third, leftUp, "sheep_lamb", lambHeight, 2, 2));
}

} // namespace

void TownSheepView::initUI()
{
    View::initUI();
    setTouchable(false);
    addChild<Sheep>(resting({825, 535}, leftDown, "sheep_woman", personHeight, 2, 1));
    addEagles(*this, {-200, 1400}, {1640, -200}, rightUp);
    addLambs(*this, {675, 363}, {746, 383}, {766, 373});
    addChild<Sheep>(walking({{{40, 730}, rightDown}, {{630, 1050}, leftUp}}, "sheep_soldier", 20));
    // The corner (757, 921) is listed twice because the soldier passes it both ways: rightUp
    // towards (1206, 700), and leftUp on the way home to (453, 787).
    addChild<Sheep>(walking(
        {{{453, 787}, rightDown}, {{757, 921}, rightUp}, {{1206, 700}, leftDown}, {{757, 921}, leftUp}},
        "sheep_soldier", 20));
    addChild<Sheep>(walking({{{251, 630}, rightDown}, {{327, 674}, leftDown}}, "sheep_man_walk", 10));
    addChild<Sheep>(resting({1148, 886}, rightDown, "sheep_man_stand", personHeight, 1, 1));
}

void CitySheepView::initUI()
{
    View::initUI();
    setTouchable(false);
    // The eagles cross the other way here, from the lower right to the upper left, and none of
    // them waits.
    addEagles(*this, {1640, 1400}, {-200, -200}, leftUp);
    addLambs(*this, {261, 350}, {215, 335}, {235, 325});
    addChild<Sheep>(resting({160, 677}, leftUp, "sheep_builder", personHeight, 0, 0));
}
