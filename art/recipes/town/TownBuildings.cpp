// The buildings of town and outer city. Taps test their pixels, so nothing but a shadow may lie outside
// a building, and closed courts are filled.

#include "art/paint/Figures.h"
#include "art/paint/Material.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/recipes/interface/Corners.h"
#include "art/recipes/land/Masonry.h"
#include "art/recipes/land/Scenery.h"
#include "art/recipes/town/MapPainting.h"

#include <opencv2/imgproc.hpp>

#include <array>
#include <cmath>

namespace art
{
namespace
{

/// Where buildings end in the pictures of lots.
constexpr double lotBottom = 124;

/// Only whole pixels count for taps; a faint one would catch them beside the building.
Canvas withClearOutline(Canvas picture)
{
    for (cv::Vec4f& pixel : picture.pixels)
    {
        if (pixel[3] < 0.16F)
        {
            pixel = cv::Vec4f::all(0);
        }
    }
    return picture;
}

/// A building's shadow on the ground, and as dark below the building itself. `corner` is where
/// the building's left side and its foot meet.
void drawCastShadow(Canvas& canvas, const std::string& building, double width, Point corner)
{
    const Canvas source = sources::widelands("tribes/buildings/" + building + "/idle_4");
    const cv::Rect solid = cv::boundingRect(cv::Mat(source.alpha() >= 250.F / 255));
    Canvas shadow(cv::Mat4f::zeros(source.pixels.size()), canvas.scale);
    shadow.paint(colours::black, cv::min(source.alpha(), 0.5));
    const double size = width / solid.width;
    canvas.draw(shadow.resized(source.width() * size, source.height() * size).blurred(0.6),
                corner.x - solid.x * size, corner.y - solid.br().y * size);
}

/// lot BUILDING width=… [court=RRGGBB]: a building on its lot.
Canvas paintLot(const Order& order)
{
    const double width = order.number("width", 118);
    const Canvas house =
        figures::withoutGaps(figures::building(order.word(0), width, lotBottom - 2, order.scale),
                             order.colour("court", Colour(0x6E5A40)));
    const double left = lotCentre.x - house.width() / 2;
    Canvas canvas = order.canvas();
    drawCastShadow(canvas, order.word(0), house.width(), {left, lotBottom});
    canvas.draw(withClearOutline(house), left, lotBottom - house.height());
    return canvas;
}

/// Between the tops of two pegs.
void drawRope(Canvas& canvas, Point from, Point to)
{
    constexpr double height = 8;
    constexpr double sag = 2.5;
    const auto draw = [&](double thickness, Colour colour)
    {
        canvas.paint(colour, canvas.drawMask(
                                 [&](cairo_t* context)
                                 {
                                     cairo_move_to(context, from.x, from.y - height);
                                     cairo_curve_to(
                                         context, from.x * 0.7 + to.x * 0.3,
                                         from.y * 0.7 + to.y * 0.3 - height + sag, from.x * 0.3 + to.x * 0.7,
                                         from.y * 0.3 + to.y * 0.7 - height + sag, to.x, to.y - height);
                                     cairo_set_line_width(context, thickness);
                                     cairo_stroke(context);
                                 }));
    };
    draw(2, Colour(0x4A3018));
    draw(1.1, Colour(0xF0DCA4));
}

void drawPeg(Canvas& canvas, Point foot)
{
    canvas.paint(Colour(0x3A2210), shapes::rounded({foot.x - 2, foot.y - 12, 4, 14}, 1));
    canvas.paint(Colour(0xB98248), shapes::rounded({foot.x - 1.5, foot.y - 11.5, 1.7, 13}, 0.6));
}

/// emptylot: four pegs with a rope round a place where the map's own ground shows, so that no two look
/// alike. A veil too thin to see makes the whole of it answer taps.
Canvas paintEmptyLot(const Order& order)
{
    Canvas canvas = order.canvas();
    const std::array<Point, 4> pegs{Point{20, 94}, Point{68, 69}, Point{116, 94}, Point{68, 119}};
    drawRope(canvas, pegs[0], pegs[1]);
    drawRope(canvas, pegs[1], pegs[2]);
    drawPeg(canvas, pegs[1]);
    drawRope(canvas, pegs[0], pegs[3]);
    drawRope(canvas, pegs[3], pegs[2]);
    for (const std::size_t i : {0, 2, 3})
    {
        drawPeg(canvas, pegs.at(i));
    }
    Canvas lot = order.canvas();
    const Mask ground =
        lot.measure(shapes::convex({{20, 82}, {68, 57}, {116, 82}, {116, 96}, {68, 121}, {20, 96}}));
    lot.paint(colours::cream, lot.deeper(ground, 0) * 0.02);
    lot.draw(withClearOutline(canvas), 0, 0);
    return lot;
}

/// A corner of the town's wall.
Canvas pieceOfWall(double width, double height, double scale)
{
    Canvas canvas(width, height, scale);
    const Point corner{width * 0.5, height - 14};
    constexpr double wallHeight = 36;
    masonry::drawWall(canvas, {.from = {2, corner.y - 25}, .to = corner, .height = wallHeight, .gateAt = 24});
    masonry::drawWall(canvas, {.from = corner,
                               .to = {width - 2, corner.y - 25},
                               .height = wallHeight,
                               .seed = 2,
                               .light = masonry::shady});
    masonry::drawWatchtower(canvas, corner, {.height = 56, .reach = 20, .hasRoof = true});
    return canvas;
}

/// buildingcard BUILDING|wall: a building on its meadow, seen close.
Canvas paintBuildingCard(const Order& order)
{
    const double bottom = order.height * 0.92;
    GroundPainter meadow(order.width, order.height, order.scale);
    meadow.paintGrass();
    meadow.yards(std::array{Point{order.width / 2, order.height * 0.72}}, order.width * 1.1,
                 order.height * 0.5);
    Canvas canvas = meadow.result();

    Scenery scenery(3, order.scale);
    scenery.addTrees({{"spruce", {12, 52}, 1},
                      {"oak", {34, 40}, 0.9},
                      {"spruce", {64, 30}, 0.9},
                      {"beech", {92, 38}, 0.9},
                      {"spruce", {112, 50}, 1}});
    const double width = order.width * 0.9;
    const double height = order.height * 0.84;
    scenery.add(order.word(0) == "wall" ? pieceOfWall(width, height, order.scale)
                                        : figures::building(order.word(0), width, height, order.scale),
                {order.width / 2, bottom});
    scenery.drawOn(canvas);
    canvas.shade(
        [&](double x, double y)
        { return 1.2 - 0.5 * std::pow(std::hypot(x / order.width - 0.45, y / order.height - 0.4), 2); });
    cutCorners(canvas);
    return canvas;
}

const Recipe lot("lot", paintLot);
const Recipe emptyLot("emptylot", paintEmptyLot);
const Recipe buildingCard("buildingcard", paintBuildingCard);

} // namespace
} // namespace art
