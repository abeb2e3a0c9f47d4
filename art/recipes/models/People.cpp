/*
 * Builds a person from rods, balls and hoops in a Sculpture. addPerson() derives hips, neck and
 * head from the posture, and the helpers hang the limbs, clothes and headgear on these three
 * spots. Forward is x, the person's right is y and up is z, with the ground at 0. The sculpture's
 * current place decides where the person stands, so it has to be set before.
 */
#include "art/recipes/models/People.h"

#include <algorithm>
#include <map>
#include <stdexcept>

namespace art
{
namespace
{

// A side of -1 is the left, at negative y.
void addLegs(Sculpture& model, const Outfit& outfit, const Posture& posture, Spot hips)
{
    for (const int side : {-1, 1})
    {
        const Spot foot = side < 0 ? posture.leftFoot : posture.rightFoot;
        const Spot ankle = foot + Spot(-0.5, 0, 2.6);
        const Spot hip = hips + Spot(0, side * 3.2, 0);
        // Thigh and shin are both 8.6 long, and the knee gives way forwards and a little outwards.
        // In the default posture the left hip and ankle are about 14.9 apart, less than 17.2, so
        // the knee stands out by about 4.3.
        const Spot knee = jointOf(hip, ankle, 8.6, {1, side * 0.3, 0});
        model.rod({.from = hip, .to = knee, .radius = 3.7, .endRadius = 3}, finish(outfit.trousers));
        model.rod({.from = knee, .to = ankle, .radius = 3.1, .endRadius = 2.5}, finish(outfit.boots));
        model.rod({.from = ankle - Spot(0, 0, 0.6),
                   .to = foot + Spot(3.4, 0, 1.5),
                   .radius = 2.4,
                   .endRadius = 1.9},
                  finish(outfit.boots));
    }
}

void addArms(Sculpture& model, const Outfit& outfit, const Posture& posture, Spot neck)
{
    for (const int side : {-1, 1})
    {
        const Spot shoulder = neck + Spot(0, side * 6.8, -2.6);
        const Spot hand = side < 0 ? posture.leftHand : posture.rightHand;
        // Elbows give way backwards, outwards and down. The hand stays where the posture puts it,
        // even beyond the reach of the arm, as the weapons are placed by it.
        const Spot elbow = jointOf(shoulder, hand, 8, {-0.7, side * 0.8, -0.8});
        model.rod({.from = shoulder, .to = elbow, .radius = 3.2, .endRadius = 2.6}, finish(outfit.sleeves));
        model.rod({.from = elbow, .to = hand, .radius = 2.6, .endRadius = 2}, finish(outfit.sleeves));
        model.ball(hand, {2.3, 2.3, 2.3}, finish(outfit.shoulders.empty() ? "skin" : "leather"));
        if (!outfit.shoulders.empty())
        {
            model.ball(shoulder + Spot(0, side * 0.8, 0.8), {4.5, 4, 3.6}, finish(outfit.shoulders));
        }
    }
}

void addBody(Sculpture& model, const Outfit& outfit, Spot hips, Spot neck)
{
    const Spot belt = hips + Spot(0, 0, 3);
    // The trunk is pressed together from front to back: at the neck it is 7.6 to the side but only
    // 7.6 * 0.68, about 5.2, to the front. A breastplate replaces the tunic here, while the skirt
    // below keeps the tunic's finish.
    model.rod({.from = belt, .to = neck - Spot(0, 0, 4.5), .radius = 5.9, .endRadius = 7.6, .flat = 0.68},
              finish(outfit.breast.empty() ? outfit.tunic : outfit.breast));
    model.rod({.from = belt,
               .to = hips - Spot(0, 0, 7),
               .radius = 5.8,
               .endRadius = 8.6,
               .flat = 0.82,
               .isCut = true},
              finish(outfit.tunic));
    // The belt reaches out to 5.3 + 1.6 / 2 = 6.1, a little beyond the trunk's 5.9, so it shows at
    // the sides.
    model.hoop(belt, {0, 0, 1}, 5.3, 1.6, 2, finish("leather"));
    if (!outfit.cape.empty())
    {
        model.rod({.from = neck - Spot(3.4, 0, 0.5),
                   .to = hips - Spot(9, 0, 10),
                   .radius = 6.4,
                   .endRadius = 11,
                   .flat = 0.25,
                   .isCut = true},
                  finish(outfit.cape));
    }
}

void addFace(Sculpture& model, const Outfit& outfit, Spot head)
{
    model.rod({.from = head - Spot(0.8, 0, 8), .to = head, .radius = 2.6}, finish("skin"));
    model.ball(head, {5, 4.7, 5.4}, finish("skin"));
    // The centre lies where the head's radius of 5 ends, so about half of the nose sticks out.
    model.ball(head + Spot(5, 0, -0.4), {1, 0.8, 1}, finish("skin"));
    for (const int side : {-1, 1})
    {
        model.ball(head + Spot(4.5, side * 1.9, 0.8), {0.7, 0.8, 0.9}, finish("dark"));
    }
    if (!outfit.beard.empty())
    {
        model.ball(head + Spot(2.4, 0, -3.6), {3.2, 3.9, 3.6}, finish(outfit.beard));
    }
}

/// What somebody wears on his head, or the hair there.
struct Headgear
{
    // Both are references, so a Headgear may not outlive the call it is made for, and its const
    // methods still add to the model.
    Sculpture& model;
    const Outfit& outfit;
    Spot head;

    void dome(Spot shift, Spot radii, const std::string& made) const
    {
        model.ball(head + shift, radii, finish(made));
    }
    void band(double up, double radius, double height, const std::string& made) const
    {
        model.hoop(head + Spot(-0.5, 0, up), {0, 0, 1}, radius, 1.1, height, finish(made));
    }
};

void addHair(const Headgear& hat)
{
    // The ball is 5.2 wide but sits 1 further back, so it ends at 4.2 in front, behind the face at
    // 5, and covers the back of the head. The other headgear leaves the face free in the same way.
    hat.dome({-1, 0, 1}, {5.2, 5.2, 5.2}, "hair");
}

void addStrawHat(const Headgear& hat)
{
    hat.dome({-0.4, 0, 2.3}, {9.2, 9.2, 1.5}, "straw");
    hat.dome({-0.4, 0, 3}, {5.2, 5, 4.6}, "straw");
    hat.band(3.6, 4.9, 1.3, hat.outfit.tunic);
}

void addCap(const Headgear& hat)
{
    hat.dome({-1, 0, 1.6}, {5.5, 5.5, 5}, "linen");
    hat.band(1.8, 5, 1.6, hat.outfit.tunic);
}

void addHood(const Headgear& hat)
{
    // Three pieces: round the head, a collar over the shoulders and a tip that hangs down behind.
    hat.dome({-1.2, 0, 0.4}, {5.6, 5.6, 6}, hat.outfit.tunic);
    hat.dome({-0.6, 0, -5}, {5.8, 7, 2.6}, hat.outfit.tunic);
    hat.model.rod(
        {.from = hat.head + Spot(-2, 0, 3), .to = hat.head + Spot(-7, 0, 0.5), .radius = 3.4, .endRadius = 1},
        finish(hat.outfit.tunic));
}

void addKettleHat(const Headgear& hat)
{
    hat.dome({-0.8, 0, -0.6}, {5.5, 5.5, 5.8}, "mail");
    hat.dome({-0.4, 0, 2.6}, {7.6, 7.6, 1.4}, "steel");
    hat.dome({-0.4, 0, 2.8}, {5.5, 5.4, 5}, "steel");
}

void addSallet(const Headgear& hat)
{
    hat.dome({-0.8, 0, 0.8}, {6, 5.8, 6.2}, "steel");
    hat.dome({-4, 0, -2.2}, {4.6, 5.2, 2.2}, "steel");
    hat.band(0.4, 5.6, 1.4, "gold");
    hat.model.rod({.from = hat.head + Spot(-1, 0, 6.8),
                   .to = hat.head + Spot(-8, 0, 7.4),
                   .radius = 1.4,
                   .endRadius = 2.6},
                  finish(hat.outfit.tunic));
}

void addCrestedHelmet(const Headgear& hat)
{
    hat.dome({-0.9, 0, 1}, {5.8, 5.7, 6}, "gold");
    // Pressed together along y, the crest is a thin blade from front to back. It takes the finish
    // of the cape.
    hat.model.rod({.from = hat.head + Spot(3, 0, 7.6),
                   .to = hat.head + Spot(-6.4, 0, 3),
                   .radius = 2.6,
                   .endRadius = 3.4,
                   .flat = 0.4,
                   .through = {0, 1, 0}},
                  finish(hat.outfit.cape));
}

void addHeadgear(const Headgear& hat)
{
    // A new kind of headgear needs its function and an entry here; the outfit chooses it by this
    // name.
    static const std::map<std::string, void (*)(const Headgear&)> kinds{
        {"", addHair},
        {"strawhat", addStrawHat},
        {"cap", addCap},
        {"hood", addHood},
        {"kettle", addKettleHat},
        {"sallet", addSallet},
        {"crest", addCrestedHelmet},
    };
    const auto kind = kinds.find(hat.outfit.hat);
    if (kind == kinds.end())
    {
        // The rest of the body is already in the model by now, so a caller that catches this has a
        // person without headgear.
        throw std::runtime_error("nobody wears a '" + hat.outfit.hat + "'");
    }
    kind->second(hat);
}

} // namespace

// A share outside of 0 to 1 gives one of the two ends. With a share of 0.25 a crouch from 0 to 2
// becomes 0 * 0.75 + 2 * 0.25 = 0.5.
Posture mix(const Posture& from, const Posture& to, double share)
{
    const double rest = std::clamp(share, 0.0, 1.0);
    const auto between = [&](const auto& one, const auto& other) { return one * (1 - rest) + other * rest; };
    return {.leftHand = between(from.leftHand, to.leftHand),
            .rightHand = between(from.rightHand, to.rightHand),
            .leftFoot = between(from.leftFoot, to.leftFoot),
            .rightFoot = between(from.rightFoot, to.rightFoot),
            .lean = between(from.lean, to.lean),
            .crouch = between(from.crouch, to.crouch)};
}

void addPerson(Sculpture& model, const Outfit& outfit, const Posture& posture)
{
    // Crouching lowers hips and neck alike while the feet stay, which bends the knees. Leaning
    // moves the neck, and with it arms and head, but not the hips.
    const Spot hips(0, 0, 17 - posture.crouch);
    const Spot neck(posture.lean, 0, 33.5 - posture.crouch);
    const Spot head = neck + Spot(0.8, 0, 6);
    addLegs(model, outfit, posture, hips);
    addBody(model, outfit, hips, neck);
    addArms(model, outfit, posture, neck);
    addFace(model, outfit, head);
    addHeadgear({model, outfit, head});
}

} // namespace art
