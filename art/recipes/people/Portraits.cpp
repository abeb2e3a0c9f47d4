// People in their pictures: heroes, players, troops, and the speakers of the story.

#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/recipes/interface/Corners.h"
#include "art/recipes/people/Cast.h"
#include "art/recipes/people/Paintings.h"
#include "art/recipes/people/Regalia.h"
#include "art/tool/Recipe.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// Head and shoulders, or the part that left=, top= and side= name as shares of the painting.
Box partOf(const Order& order, const Canvas& person)
{
    const double whole = person.width();
    const Box named = order.number("side", 0) > 0
                          ? Box{order.number("left", 0) * whole, order.number("top", 0) * whole,
                                order.number("side", 0) * whole, order.number("side", 0) * whole}
                          : cast::headAndShoulders(order.word(0));
    const double side = named.width / order.number("zoom", 1);
    return {named.centre().x - side / 2, named.centre().y - side / 2, side,
            side * order.height / order.width};
}

/// A painted view as large as the canvas; `part` is measured in shares of the view.
Canvas viewBehind(const Canvas& canvas, const std::string& name, Box part)
{
    Canvas view = sources::landscape(name);
    const double width = part.width * view.width();
    view = view.cropped(
        {part.x * view.width(), part.y * view.height(), width, width * canvas.height() / canvas.width()});
    view.scale = canvas.scale;
    return view.resized(canvas.width(), canvas.height());
}

/// Beams of light from behind a head.
void drawRays(Canvas& canvas, Point centre, Colour colour, double strength)
{
    const double reach = std::hypot(canvas.width(), canvas.height()) * 0.75;
    const Mask rays = canvas.measure(
        [&](double x, double y)
        {
            const double angle = std::atan2(y - centre.y, x - centre.x);
            const double beams = std::pow(0.5 + 0.5 * std::cos(angle * 14 + 0.6), 2.0);
            return strength * beams * std::max(0.0, 1 - std::hypot(x - centre.x, y - centre.y) / reach);
        });
    Canvas light(canvas.width(), canvas.height(), canvas.scale);
    light.paint(colour, rays);
    canvas.drawLight(light, 0, 0);
}

/// A painted sky in the tones of the ground.
Texture skyOver(const Canvas& canvas, const Order& order, const Tones& tones)
{
    const Canvas view = viewBehind(canvas, order.option("sky"),
                                   {order.number("skyleft", 0.3), order.number("skytop", 0.05), 0.45, 0});
    cv::Mat3f colours;
    cv::cvtColor(view.pixels, colours, cv::COLOR_RGBA2RGB);
    Mask light;
    cv::cvtColor(colours, light, cv::COLOR_RGB2GRAY);
    const Texture graded = colourise(
        light,
        {{0, tones.dark * 0.4F}, {0.45F, tones.middle * 0.75F}, {0.9F, tones.light}, {1, Colour(0xFFF6E0)}});
    return graded * 0.75 + colours * 0.25;
}

/// The ground grows with the grade: cloth, then a painted sky in the grade's colour, then rays.
Canvas heroGround(const Order& order, int rank)
{
    Canvas canvas = order.canvas();
    const Tones& tones = gradeTones(order.option("grade"));
    const Point head{order.width * 0.5, order.height * 0.42};
    canvas.paint(Material(canvas).radial(head, order.height * 0.8,
                                         {{0, tones.light}, {0.45F, tones.middle}, {1, tones.dark * 0.6F}}));
    if (order.options.contains("sky"))
    {
        canvas.paint(skyOver(canvas, order, tones), Mask(canvas.pixels.size(), 0.8F));
    }
    if (rank >= 4)
    {
        canvas.shade(0.78);
        drawRays(canvas, head, Colour(0xFFB83C), 0.55);
    }
    canvas.shade(
        [&](double x, double y)
        { return 1.12 - 0.75 * std::pow(std::hypot(x - head.x, y - head.y) / (order.height * 0.75), 2.2); });
    return canvas;
}

/// Sparks that rise round the greatest heroes.
void drawEmbers(Canvas& canvas)
{
    cv::RNG random(11);
    for (int ember = 0; ember < 16; ++ember)
    {
        const double side =
            random.uniform(0, 2) == 0 ? random.uniform(0.04, 0.26) : random.uniform(0.74, 0.96);
        const double size = canvas.width() * random.uniform(0.03, 0.09);
        const Canvas light = parts::glow(size, size, canvas.scale, Colour(0xFFD880), 1.6);
        canvas.drawLight(light, side * canvas.width() - size / 2,
                         random.uniform(0.08, 0.92) * canvas.height() - size / 2);
    }
}

/// hero WHO grade=GRADE [sky=LANDSCAPE skyleft=… skytop=… light=RRGGBB zoom=…]: a portrait that gets more
/// splendid with its grade. `light` falls on the person from below, as fire does.
Canvas paintHero(const Order& order)
{
    const int rank = gradeRank(order.option("grade"));
    Canvas canvas = heroGround(order, rank);
    const Canvas whole = cast::painting(order.word(0));
    Canvas person = whole.cropped(partOf(order, whole));
    person.scale = order.scale;
    person = person.resized(order.width, order.height).sharpened();
    if (order.options.contains("light"))
    {
        const Mask glow = person.measure([&](double, double y) { return 0.6 * y / order.height; });
        Canvas lit = person.graded(0.5, 1.1, 1.5, order.colour("light", colours::white));
        lit.keep(glow);
        person.keep(1 - glow);
        person.drawLight(lit, 0, 0);
    }
    canvas.drawShadow(person, 0, 0, {.right = 1.5, .down = 1.5, .blur = 3, .strength = 0.7});
    canvas.draw(person, 0, 0);
    if (rank == 5)
    {
        drawEmbers(canvas);
    }
    if (rank >= 3)
    {
        const Mask distances = canvas.measure(shapes::cut(canvas.box(), 9));
        canvas.paint(colours::ink, 1 - canvas.deeper(distances, 1.7));
        parts::goldBevel(canvas, distances, 1.5, rank == 3 ? 3 : 4);
    }
    cutCorners(canvas);
    return canvas;
}

/// Somebody in front of a landscape, in warm light that comes from behind the head.
void drawInCountry(Canvas& canvas, Box place, const Canvas& whole, Box part, const std::string& country)
{
    Canvas scene(place.width, place.height, canvas.scale);
    scene.draw(viewBehind(scene, country, {0.25, 0.05, 0.5, 0}).blurred(0.6), 0, 0);
    const Point head{place.width / 2, place.height * 0.3};
    scene.drawLight(parts::glow(place.width * 1.2, place.width * 1.2, canvas.scale, Colour(0xFFD890), 0.5),
                    head.x - place.width * 0.6, head.y - place.width * 0.6);
    Canvas person = whole.cropped(part);
    person.scale = canvas.scale;
    person = person.resized(place.width, place.height).sharpened();
    scene.drawWithShadow(person, 0, 0, {.right = 3, .down = 3, .blur = 5, .strength = 0.6});
    scene.shade(
        [&](double x, double y)
        {
            return 1.1 - 0.5 * std::pow(std::abs(x / place.width - 0.5) * 2, 3) -
                   0.35 * std::pow(y / place.height, 4);
        });
    canvas.draw(scene, place.x, place.y);
}

/// lord WHO: a player's portrait, as small pictures show it.
Canvas paintLord(const Order& order)
{
    Canvas canvas = order.canvas();
    const Canvas whole = cast::painting(order.word(0));
    drawInCountry(canvas, canvas.box(), whole, partOf(order, whole), cast::homeOf(order.word(0)));
    cutCorners(canvas);
    return canvas;
}

/// lordcard WHO: the same lord in half length, in a golden frame with some air round it.
Canvas paintLordCard(const Order& order)
{
    constexpr double corner = 16;
    constexpr double rim = 7;
    Canvas canvas = order.canvas();
    const Box card{14, 4, order.width - 28, order.height - 10};
    const Mask distances = canvas.measure(shapes::cut(card, corner));
    const Canvas whole = cast::painting(order.word(0));
    const Box face = cast::headAndShoulders(order.word(0));
    const double top = face.y - face.width * 0.05;
    const double wide = face.width * 1.18;
    const double tall = wide * card.height / card.width;
    drawInCountry(canvas, card, whole, {face.centre().x - wide / 2, top, wide, tall},
                  cast::homeOf(order.word(0)));
    canvas.keep(canvas.deeper(distances, 1));
    canvas.draw(parts::frame(card.width, card.height, order.scale, rim, corner), card.x, card.y);
    Canvas result = order.canvas();
    result.drawWithShadow(canvas, 0, 0, {.right = 2, .down = 4, .blur = 4, .strength = 0.6});
    return result;
}

/// Somebody behind the engine that he serves, as battles show it, or with his horse and cart. px=…, py=… and
/// size=… are shares of the picture's width.
Canvas atWork(const Order& order, const Canvas& person, Box part)
{
    Canvas scene(part.width, part.height, person.scale);
    scene.draw(person, -part.x, -part.y);
    Order engine = order;
    engine.words = {order.option("engine"), "unmanned"};
    engine.width = part.width;
    engine.height = part.height;
    engine.scale = person.scale;
    for (const std::string length : {"px", "py", "size"})
    {
        engine.options[length] = std::to_string(order.number(length, 0) * part.width);
    }
    scene.draw(Recipe::find("machine").paint(engine), 0, 0);
    if (order.option("engine") == "cart")
    {
        const Canvas horse = borrowed("cart horse")->fitted(part.width, part.height * 0.72);
        scene.drawWithShadow(horse, part.width * 0.98 - horse.width(), part.height - horse.height(),
                             {.right = 3, .down = 3, .blur = 8, .strength = 0.5});
    }
    return scene;
}

/// soldier WHO sky=LANDSCAPE [left=… top=… side=… banner engine=KIND]: soldiers, or workers, at their post.
Canvas paintSoldier(const Order& order)
{
    Canvas canvas = order.canvas();
    Canvas person = cast::painting(order.word(0));
    Box part = partOf(order, person);
    if (order.has("banner"))
    {
        Canvas behind(person.width(), person.height(), person.scale);
        const Box pole{part.x + part.width * 0.1, 0, part.width * 0.03, part.bottom()};
        behind.paint(colours::ink, shapes::rounded(pole.inset(-1.5), 2));
        behind.paint(Colour(0xA8703C), shapes::rounded(pole, 2));
        behind.draw(wavingBanner(part.width * 0.52, part.width * 0.34, person.scale), pole.right(),
                    part.y + part.width * 0.02);
        behind.draw(person, 0, 0);
        person = behind;
    }
    if (order.options.contains("engine"))
    {
        person = atWork(order, person, part);
        part = person.box();
    }
    drawInCountry(canvas, canvas.box(), person, part, order.option("sky"));
    cutCorners(canvas);
    return canvas;
}

/// halflength WHO [mirrored zoom=… x=…]: cut out, standing on the picture's lower edge.
Canvas paintHalfLength(const Order& order)
{
    Canvas person = cast::painting(order.word(0)).trimmed();
    person = order.has("mirrored") ? person.mirrored() : person;
    person.scale = order.scale;
    const double factor = order.height / person.height() * order.number("zoom", 0.97);
    person = person.resized(person.width() * factor, person.height() * factor).sharpened();
    Canvas canvas = order.canvas();
    canvas.draw(person, (order.width - person.width()) / 2 + order.number("x", 0),
                order.height - person.height());
    return canvas;
}

const Recipe hero("hero", paintHero);
const Recipe lord("lord", paintLord);
const Recipe lordCard("lordcard", paintLordCard);
const Recipe soldier("soldier", paintSoldier);
const Recipe halfLength("halflength", paintHalfLength);

} // namespace
} // namespace art
