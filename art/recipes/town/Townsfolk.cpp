// People and animals that live on the maps of town and outer city.

#include "art/paint/Figures.h"
#include "art/paint/Parts.h"
#include "art/recipes/town/Spritesheet.h"
#include "art/tool/Recipe.h"

#include <array>
#include <cmath>

namespace art
{
namespace
{

/// Takes out the shadow that the figure throws to the right.
void eraseShadow(Canvas& figure)
{
    for (cv::Vec4f& pixel : figure.pixels)
    {
        if (pixel[3] < 0.9F && std::max({pixel[0], pixel[1], pixel[2]}) < pixel[3] * 0.15F)
        {
            pixel = cv::Vec4f::all(0);
        }
    }
}

/// Dyes the clothes that mark a side; their folds stay.
void dye(Canvas& figure, const Mask& marked, Colour colour)
{
    for (int y = 0; y < figure.pixels.rows; ++y)
    {
        for (int x = 0; x < figure.pixels.cols; ++x)
        {
            cv::Vec4f& pixel = figure.pixels(y, x);
            const float share = marked(y, x);
            pixel[0] *= 1 - share + share * colour.red;
            pixel[1] *= 1 - share + share * colour.green;
            pixel[2] *= 1 - share + share * colour.blue;
        }
    }
}

/// Turns brown leather into a red tunic, on the helmet into brass, and dull iron into bright steel.
void armour(Canvas& figure)
{
    const int neck = figure.pixels.rows * 43 / 100;
    for (int y = 0; y < figure.pixels.rows; ++y)
    {
        const Colour leather = y < neck ? Colour(1.7F, 1.25F, 0.5F) : Colour(1.7F, 0.36F, 0.3F);
        for (int x = 0; x < figure.pixels.cols; ++x)
        {
            cv::Vec4f& pixel = figure.pixels(y, x);
            const float most = std::max({pixel[0], pixel[1], pixel[2]});
            const float least = std::min({pixel[0], pixel[1], pixel[2]});
            const bool isSkin = most > 0.72F;
            if (isSkin || pixel[3] < 0.5F)
            {
                continue;
            }
            const bool isLeather = most - least > most * 0.45F;
            const Colour dyed = (isLeather ? leather : Colour(1.45F, 1.56F, 1.7F)) * (most + 0.06F);
            pixel = {std::min(1.F, dyed.red), std::min(1.F, dyed.green), std::min(1.F, dyed.blue), pixel[3]};
        }
    }
}

struct Figure
{
    std::string folder;
    std::string animation;
    int frame = 0;
    double size = 1.7; ///< Points for each of the source's.
    Point feet;
    Colour clothes = colours::white;
    bool isSoldier = false;
    bool isMirrored = false;
    /// The program mirrors figures that walk to the other side: their shadow lies straight below.
    bool turns = false;
};

void drawFigure(Canvas& canvas, const Figure& figure)
{
    const Spritesheet sheet("widelands/" + figure.folder, figure.animation);
    Canvas picture = sheet.frame(figure.frame % sheet.frameCount());
    Point feet = sheet.feet();
    if (picture.scale > 1)
    {
        dye(picture, sheet.sideColour(figure.frame % sheet.frameCount()), figure.clothes);
    }
    if (figure.isSoldier)
    {
        armour(picture);
    }
    if (figure.turns)
    {
        eraseShadow(picture);
        const Mask shadow = canvas.measure(
            shapes::ellipse({figure.feet.x, figure.feet.y - 0.5}, figure.size * 5.4, figure.size * 2));
        canvas.paint(colours::black, smoothStep(-0.5, 2.5, shadow) * 0.42);
    }
    if (figure.isMirrored)
    {
        feet.x = picture.width() - feet.x;
        picture = picture.mirrored();
    }
    const double height = picture.height() * figure.size;
    const Canvas large = picture.scale > 1 ? Canvas(picture.pixels, canvas.scale)
                                                 .resized(picture.width() * figure.size, height)
                                                 .sharpened(0.3)
                                           : figures::enlarged(picture, height, canvas.scale);
    canvas.draw(large, figure.feet.x - feet.x * figure.size, figure.feet.y - feet.y * figure.size);
}

/// Planks on four legs. Who builds at a high wall stands on it too.
void drawTrestle(Canvas& canvas, Point feet)
{
    const auto drawBeam = [&](Box beam, Colour colour)
    {
        const Mask shape = canvas.measure(shapes::rounded(beam, 0.5));
        canvas.paint(colours::ink, canvas.deeper(shape, -0.6));
        canvas.paint(colour, canvas.deeper(shape, 0.2));
    };
    constexpr double half = 19;
    for (const double leg : {-half + 3, -half + 8, half - 10, half - 5})
    {
        drawBeam({feet.x + leg, feet.y + 3, 2.4, 6.5}, Colour(0x8A5A30));
    }
    drawBeam({feet.x - half, feet.y, half * 2, 3}, Colour(0xD8A868));
    drawBeam({feet.x - half, feet.y + 3, half * 2, 2.4}, Colour(0xB07E44));
}

/// folk FOLDER ANIMATION [first=… step=… size=… clothes=RRGGBB soldier mirrored turns trestle]: somebody
/// whose feet stand 44 points below the upper edge, or `feet` points.
Canvas paintFolk(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point feet{std::floor(order.width / 2), order.number("feet", 44)};
    if (order.has("trestle"))
    {
        drawTrestle(canvas, feet);
    }
    drawFigure(canvas,
               {.folder = order.word(0),
                .animation = order.word(1),
                .frame = static_cast<int>(order.number("first", 0) + order.frame * order.number("step", 1)),
                .size = order.number("size", 1.7),
                .feet = feet,
                .clothes = order.colour("clothes", colours::white),
                .isSoldier = order.has("soldier"),
                .isMirrored = order.has("mirrored"),
                .turns = order.has("turns")});
    return canvas;
}

/// onlooker FOLDER: somebody who stands and looks to both sides.
Canvas paintOnlooker(const Order& order)
{
    constexpr int legsTogether = 3;
    constexpr std::array views{"walk_se", "walk_se", "walk_e",  "walk_e",
                               "walk_se", "walk_sw", "walk_sw", "walk_se"};
    Canvas canvas = order.canvas();
    drawFigure(canvas, {.folder = order.word(0),
                        .animation = views.at(static_cast<std::size_t>(order.frame) % views.size()),
                        .frame = legsTogether,
                        .feet = {std::floor(order.width / 2), 44},
                        .turns = true});
    return canvas;
}

/// sparring: two recruits with wooden axes, one in red and one in blue.
Canvas paintSparring(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point meeting{order.width - 32, 36};
    Figure recruit{.folder = "tribes/workers/barbarians/lumberjack", .animation = "hack", .size = 1.5};
    recruit.frame = order.frame + order.frames / 2;
    recruit.feet = {meeting.x + 2, meeting.y - 6};
    recruit.clothes = Colour(0x5A8CD8);
    recruit.isMirrored = true;
    drawFigure(canvas, recruit);
    recruit.frame = order.frame;
    recruit.feet = {meeting.x - 2, meeting.y + 4};
    recruit.clothes = Colour(0xE0483C);
    recruit.isMirrored = false;
    drawFigure(canvas, recruit);
    return canvas;
}

const Recipe folk("folk", paintFolk);
const Recipe onlooker("onlooker", paintOnlooker);
const Recipe sparring("sparring", paintSparring);

} // namespace
} // namespace art
