// How a battle ended: the marks of its result.

#include "art/paint/Lettering.h"
#include "art/paint/Parts.h"
#include "art/recipes/models/Troops.h"
#include "art/recipes/models/Weapons.h"
#include "art/tool/Recipe.h"

#include <algorithm>

namespace art
{
namespace
{

/// warriors: a group with banners. Both sides see it, so it wears no colours.
Canvas paintWarriors(const Order& order)
{
    // One figure of the group: the name that troopNamed looks up, and where it stands.
    struct Warrior
    {
        const char* troop;
        Spot place;
    };
    Sculpture group;
    // The places mirror about y = 0: riders at 62 and -62, pikemen at 28 and -28, with the paladin
    // on the axis. Move a figure together with its partner to keep the balance.
    for (const Warrior& warrior :
         {Warrior{"horseman", {-34, -62, 0}}, Warrior{"cataphract", {-34, 62, 0}},
          Warrior{"paladin", {-24, 0, 0}}, Warrior{"militia", {14, -88, 0}}, Warrior{"archer", {18, -58, 0}},
          Warrior{"pikeman", {20, -28, 0}}, Warrior{"pikeman", {20, 28, 0}}, Warrior{"archer", {18, 58, 0}},
          Warrior{"worker", {14, 88, 0}}})
    {
        const Troop& troop = troopNamed(warrior.troop);
        // front() takes the first attack, so a troop listed above needs at least one.
        addFighter(group, troop, "linen", troop.attack.front(), warrior.place);
    }
    group.place({0, 0, 0});
    // The banners stand further back than the riders (x = -40 against -34), between them and the
    // paladin.
    for (const double side : {-32.0, 32.0})
    {
        weapons::addBanner(group, {-40, side, 0}, "linen");
    }
    Canvas canvas = order.canvas();
    group.drawOn(canvas, {.foot = {order.width / 2, order.height * 0.83}, .heading = 270, .size = 0.85});
    return canvas;
}

/// grade "LETTERS" tone=…: a medal for how few troops a battle has cost.
Canvas paintGrade(const Order& order)
{
    Canvas canvas = order.canvas();
    const Tones& tones = iconTones(order.option("tone", "gold"));
    // Made before the medal, because the width of the letters decides the medal's width.
    const Canvas letters =
        lettering(order.word(0), order.scale,
                  {.size = 46, .fill = {{0, tones.light}, {1, tones.middle}}, .outline = 2.4});
    const double height = order.height - 4;
    // At least as wide as high, so short grades get a round medal. In an order of 120 by 64 the
    // height is 60: letters 30 wide give a circle of 60, letters 70 wide give 94, and 116 is the
    // limit.
    const double width = std::min(order.width - 4, std::max(height, letters.width() + 24));
    const Mask medal = canvas.measure(
        shapes::rounded({(order.width - width) / 2, (order.height - height) / 2, width, height}, height / 2));
    // Each layer covers the inside of the one before. The second ink starts at 6.5 and the red at
    // 7.5, which leaves a dark line one point wide inside the rim.
    canvas.paint(colours::ink, canvas.deeper(medal, 0));
    parts::bevel(canvas, medal, 1.5, 6.5,
                 Material(canvas).vertical({{0, tones.light}, {0.5F, tones.middle}, {1, tones.dark}}));
    canvas.paint(colours::ink, canvas.deeper(medal, 6.5));
    canvas.paint(Material(canvas).vertical({{0, Colour(0x7A1A12)}, {1, Colour(0x33080A)}}),
                 canvas.deeper(medal, 7.5));
    canvas.drawCentred(letters, canvas.box().centre());
    return canvas;
}

/// verdict "WORD" icon=… tone=…: how a battle ended.
Canvas paintVerdict(const Order& order)
{
    Canvas canvas = order.canvas();
    const Tones& tones = iconTones(order.option("tone", "gold"));
    const double size = order.height * 0.86;
    const double left = (order.width - size) / 2;
    canvas.draw(parts::glow(order.width, order.height, order.scale, tones.middle, 0.8), 0, 0);
    canvas.drawWithShadow(
        icon(order.option("icon"), size, order.scale, {.tones = tones, .outline = 2.4, .bevel = 3}), left, 0,
        {.right = 3, .down = 4, .blur = 3});
    const Canvas word =
        letteringWithin(order.word(0), order.width - 6, order.scale,
                        {.size = 46, .fill = {{0, tones.light}, {1, tones.middle}}, .outline = 3.4});
    // Eight points lower than flush with the edge. In a picture 100 high, a word 60 high starts at
    // 48 and overlaps the icon, which ends at 86.
    canvas.draw(word, (order.width - word.width()) / 2, order.height - word.height() + 8);
    return canvas;
}

const Recipe warriors("warriors", paintWarriors);
const Recipe grade("grade", paintGrade);
const Recipe verdict("verdict", paintVerdict);

} // namespace
} // namespace art
