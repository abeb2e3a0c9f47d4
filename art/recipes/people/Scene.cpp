/*
 * Builds a picture by drawing each thing straight onto one shared canvas, over what is already
 * there. The constructor lays down the landscape; callers then add things from back to front, and
 * the frame comes last. Light and grading touch just what has been drawn before them, so their
 * place among the calls matters.
 */
#include "art/recipes/people/Scene.h"

#include "art/paint/Figures.h"
#include "art/paint/Particles.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/recipes/models/Flames.h"
#include "art/recipes/people/Cast.h"

namespace art
{

Scene::Scene(const Order& order, Canvas landscape, double zoom, double left, double top)
    : canvas(order.canvas())
{
    landscape.scale = canvas.scale;
    // At a zoom of 1 the landscape is as wide as the order. With a width of 600, a zoom of 1.5 and
    // `left` at 150, it becomes 900 wide and shows 150 to 750.
    const double factor = order.width / landscape.width() * zoom;
    canvas.draw(landscape.resized(landscape.width() * factor, landscape.height() * factor).sharpened(0.4),
                -left, -top);
}

void Scene::add(const std::string& name, Point foot, double height, bool isMirrored)
{
    const Canvas thing = figures::recoloured(sources::wesnoth(name), iconTones("leather")).trimmed();
    stand(figures::enlarged(isMirrored ? thing.mirrored() : thing, height, canvas.scale), foot,
          {.right = 3, .down = 2, .blur = 3, .strength = 0.4});
}

void Scene::addHouses(std::initializer_list<House> houses)
{
    // Drawn in the order of the list, so the farthest house has to come first.
    for (const House& house : houses)
    {
        add(house.name, house.foot, house.height, true);
    }
}

void Scene::addPerson(const std::string& name, Point foot, double height, bool isMirrored)
{
    Canvas person = cast::painting(name).trimmed();
    person = isMirrored ? person.mirrored() : person;
    person.scale = canvas.scale;
    // The width follows from the height: 200 by 400 at a height of 300 becomes 150 by 300.
    stand(person.resized(person.width() * height / person.height(), height).sharpened(), foot,
          {.right = 6, .down = 3, .blur = 8, .strength = 0.5});
}

void Scene::light(Point centre, double width, double height, Colour colour, double strength)
{
    canvas.drawLight(parts::glow(width, height, canvas.scale, colour, strength), centre.x - width / 2,
                     centre.y - height / 2);
}

void Scene::smoke(Point foot, double height, double width, Colour colour)
{
    constexpr int puffs = 26;
    for (int puff = 0; puff < puffs; ++puff)
    {
        const double way = static_cast<double>(puff) / puffs;
        // Halfway up a column 150 high, a puff has risen 75 and drifted 17 to the right, before
        // its random sway. Puffs grow and fade on the way up.
        const double sway = (particles::chance(puff, 1) - 0.5) * width * (0.4 + way);
        particles::puff(canvas, {foot.x + way * way * height * 0.45 + sway, foot.y - way * height},
                        width * (0.25 + way * 0.8),
                        colour * static_cast<float>(0.8 + 0.4 * particles::chance(puff, 2)),
                        0.42 * (1 - way * 0.75));
    }
}

void Scene::flames(Point foot, double height)
{
    // The glow goes first, so that the fire stands in front of it.
    light({foot.x, foot.y - height * 0.4}, height * 3, height * 2.4, Colour(0xFF7A20), 0.45);
    const Canvas fire = paintedFlames(static_cast<int>(foot.x), height, canvas.scale);
    canvas.drawStanding(fire, foot);
}

void Scene::grade(Colour upper, Colour lower, double strength)
{
    Canvas tinted = canvas;
    tinted.tint(Material(canvas).vertical({{0, upper}, {1, lower}}) * 1.5);
    // Mixes the tinted copy over the untouched picture, so `strength` sets how much of the old
    // colours remains.
    canvas.draw(tinted, 0, 0, strength);
}

Canvas Scene::framed()
{
    // The frame is painted into the scene itself, so call this once, after everything else.
    canvas.draw(parts::frame(canvas.width(), canvas.height(), canvas.scale, 6, 0), 0, 0);
    return canvas;
}

void Scene::stand(const Canvas& picture, Point foot, Shadow shadow)
{
    // `foot` is the middle of the lower edge: a picture of 40 by 60 with its foot at (100, 200)
    // starts at (80, 140).
    canvas.drawWithShadow(picture, foot.x - picture.width() / 2, foot.y - picture.height(), shadow);
}

} // namespace art
