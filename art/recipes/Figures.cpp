// People and animals that move: the town's walkers, workers, soldiers at war.

#include "art/paint/Figures.h"

#include "art/paint/Sources.h"
#include "art/tool/Recipe.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <numbers>
#include <regex>
#include <sstream>

namespace art
{
namespace
{

constexpr double fullTurn = 2 * std::numbers::pi;

/// "{}" in a name stands for the number of the frame; the clip runs through all that there are.
std::string frameName(const Order& order)
{
    std::string name = order.word(0);
    if (const std::size_t place = name.find("{}"); place != std::string::npos)
    {
        const int first = static_cast<int>(order.number("first", 1));
        const int last = static_cast<int>(order.number("last", order.frames));
        name.replace(place, 2, std::to_string(first + order.frame * (last - first + 1) / order.frames));
    }
    return name;
}

/// Units throw a dark violet shadow, which the program's ground doesn't match.
void dropShadow(Canvas& unit)
{
    for (cv::Vec4f& pixel : unit.pixels)
    {
        const bool isDark = pixel[0] < 0.26F && pixel[1] < 0.24F && pixel[2] < 0.34F;
        const bool isViolet =
            pixel[2] > pixel[0] * 1.08F && pixel[0] > pixel[1] * 0.98F && pixel[2] > pixel[1] * 1.12F;
        if (isDark && isViolet && pixel[3] > 0)
        {
            const float strength = pixel[3] * 0.45F;
            pixel = {0, 0, 0, strength};
        }
    }
}

Canvas readUnit(const Order& order, const std::string& name)
{
    Canvas unit = sources::wesnoth("units/" + name);
    dropShadow(unit);
    unit = figures::recoloured(unit, iconTones(order.option("side", "red")));
    return order.has("mirrored") ? unit.mirrored() : unit;
}

/// Puts a unit into the picture so that one source pixel is `size` points large. Its feet stand at
/// (px, py), else in the middle near the lower edge.
void place(Canvas& canvas, const Order& order, const Canvas& unit, Point shift = {0, 0})
{
    const double size = order.number("size", 0.9);
    const Canvas large = figures::enlarged(unit, unit.height() * size, order.scale);
    const Point foot{order.number("px", order.width / 2 + order.number("x", 0)),
                     order.number("py", order.number("foot", 0.92) * order.height)};
    // Every unit's feet stand at 5/6 of its square.
    canvas.draw(large, foot.x + shift.x - large.width() / 2,
                foot.y + shift.y - large.height() * order.number("sole", 0.83));
}

/// striker STANDING STRIKING [away …]: a unit with one picture of its blow steps forward for it.
Canvas paintStriker(const Order& order)
{
    const double time = order.progress();
    const bool isStriking = time > 0.2 && time < 0.7;
    const double way = std::sin(std::clamp((time - 0.1) / 0.75, 0.0, 1.0) * fullTurn / 2) * 7;
    const double side = order.has("away") ? 1 : -1;
    Canvas canvas = order.canvas();
    place(canvas, order, readUnit(order, order.word(isStriking ? 1 : 0)), {side * way, -side * way * 0.5});
    return canvas;
}

/// unit NAME [mirrored side=TONES size=… x=… first=… last=…]: the frames of a painted unit.
Canvas paintUnit(const Order& order)
{
    Canvas canvas = order.canvas();
    place(canvas, order, readUnit(order, frameName(order)));
    return canvas;
}

/// walker NAME […]: a unit that has only one picture takes steps: its legs lift in turn and its
/// body sways with them.
Canvas paintWalker(const Order& order)
{
    const Canvas unit = readUnit(order, order.word(0));
    const double phase = order.progress() * fullTurn;
    const cv::Rect body = cv::boundingRect(cv::Mat(unit.alpha() > 0.6F));
    const double hip = body.y + body.height * 0.66;
    const double middle = body.x + body.width * 0.5;
    cv::Mat1f mapX(unit.pixels.size());
    cv::Mat1f mapY(unit.pixels.size());
    for (int y = 0; y < mapX.rows; ++y)
    {
        for (int x = 0; x < mapX.cols; ++x)
        {
            const double down = std::clamp((y - hip) / (body.br().y - hip), 0.0, 1.0);
            const double leg = x < middle ? std::max(0.0, std::sin(phase)) : std::max(0.0, -std::sin(phase));
            const double sway = (1 - down) * 0.8 * std::sin(phase) * (hip - y > 0 ? 1 : 0.5);
            const double bob = (1 - down) * 0.9 * std::abs(std::sin(phase));
            mapX(y, x) = static_cast<float>(x + sway);
            mapY(y, x) = static_cast<float>(y + down * leg * 4 + bob);
        }
    }
    Canvas step(unit.pixels.clone(), unit.scale);
    cv::remap(unit.pixels, step.pixels, mapX, mapY, cv::INTER_NEAREST, cv::BORDER_CONSTANT);
    Canvas canvas = order.canvas();
    place(canvas, order, step);
    return canvas;
}

/// troop: a block of foot soldiers that fights towards the upper left.
Canvas paintTroop(const Order& order)
{
    Canvas canvas = order.canvas();
    for (int row = 0; row < 3; ++row)
    {
        for (int column = 0; column < 3; ++column)
        {
            // Each man strikes at his own time.
            const int frame = (order.frame * 12 / order.frames + row * 5 + column * 3) % 12 + 1;
            const Canvas man = figures::enlarged(
                readUnit(order, "human-loyalists/spearman-attack-n-" + std::to_string(frame)).mirrored(), 62,
                order.scale);
            const Point foot{order.width * 0.5 + (column - 1) * 25 + (row - 1) * 13,
                             order.height * 0.62 + (row - 1) * 17 + (column - 1) * 8};
            canvas.draw(man, foot.x - man.width() / 2, foot.y - man.height() * 0.7);
        }
    }
    return canvas;
}

/// gallop: a rider crosses the picture from left to right and raises dust.
Canvas paintGallop(const Order& order)
{
    Canvas canvas = order.canvas();
    const double time = order.progress();
    const double x = order.width * (time * 1.5 - 0.25);
    const double ground = order.height * 0.86;
    for (int i = 1; i < 9; ++i)
    {
        const double behind = i * 15.0 + 12;
        const double radius = 5 + i * 2.1;
        const Mask dust = canvas.measure(
            [&](double px, double py)
            {
                return std::exp(
                           -std::pow(std::hypot(px - x + behind, py - ground + 5 + i * 1.6) / radius, 2)) *
                       0.5 * (1 - i / 9.0);
            });
        canvas.paint(Colour(0xD2BC92), dust);
    }
    const std::string frame = std::to_string(order.frame % 8 + 1);
    const Canvas rider =
        figures::enlarged(readUnit(order, "human-loyalists/horseman/horseman-se-run" + frame),
                          order.height * 0.94, order.scale);
    canvas.draw(rider, x - rider.width() / 2, ground - rider.height() * 0.83);
    return canvas;
}

/// critter FOLDER ANIMATION size=… […]: an animal from a sheet of frames.
Canvas paintCritter(const Order& order)
{
    const std::filesystem::path folder = sources::file("widelands/" + order.word(0));
    std::ostringstream text;
    text << std::ifstream(folder / "init.lua").rdbuf();
    const std::string description = text.str();
    const std::string animation = order.word(1);
    const std::string basic = animation.substr(0, animation.find('_'));
    const std::string block = description.substr(description.find(basic + " = {"));
    const auto number = [&](const char* name)
    {
        std::smatch found;
        return std::regex_search(block, found, std::regex(std::string(name) + R"(\s*=\s*(\d+))"))
                   ? std::stoi(found[1])
                   : 1;
    };
    const int columns = number("columns");
    const int rows = number("rows");
    const int frames = number("frames");
    const Canvas sheet = Canvas::read(folder / (animation + "_1.png"));
    const int index = order.frame * frames / order.frames;
    const double width = sheet.width() / columns;
    const double height = sheet.height() / rows;
    Canvas animal = sheet.cropped(
        {index % columns * width, std::floor(static_cast<double>(index) / columns) * height, width, height});
    if (order.has("mirrored"))
    {
        animal = animal.mirrored();
    }
    const Canvas large = figures::enlarged(animal, height * order.number("size", 1.1), order.scale);
    Canvas canvas = order.canvas();
    canvas.draw(large, (order.width - large.width()) / 2,
                order.height * order.number("foot", 0.85) - large.height() * 0.92);
    return canvas;
}

/// flyer NAME [shadow]: a bird that glides to the upper left, or only its shadow.
Canvas paintFlyer(const Order& order)
{
    Canvas bird = sources::wesnoth("units/" + frameName(order));
    bird = figures::recoloured(bird, iconTones("wood")).trimmed();
    Canvas large = figures::enlarged(bird.mirrored(), order.height * 0.62, order.scale);
    Canvas square(order.width, order.height, order.scale);
    square.drawCentred(large, square.box().centre());
    square = square.turned(78);
    if (order.has("shadow"))
    {
        Canvas shadow = order.canvas();
        shadow.paint(colours::black, square.alpha() * 0.4);
        return shadow.blurred(1.2);
    }
    return square;
}

const Recipe unit("unit", paintUnit);
const Recipe striker("striker", paintStriker);
const Recipe walker("walker", paintWalker);
const Recipe troop("troop", paintTroop);
const Recipe gallop("gallop", paintGallop);
const Recipe critter("critter", paintCritter);
const Recipe flyer("flyer", paintFlyer);

} // namespace
} // namespace art
