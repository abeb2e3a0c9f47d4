/*
 * Builds people, horses and oxen from rods, balls, hoops and other simple solids that are added to
 * a Sculpture. Bodies face along x, with y to the side and z up from the ground. addPerson derives
 * hips, neck and head from a posture and hands them to the helpers for legs, body, arms, face and
 * hat, while horse and ox share addFourLegs. Knees and elbows all come from jointOf. Nothing is
 * kept between calls, so movement comes from passing another posture, phase, stride or lift.
 */
#include "art/recipes/People.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// Where a limb of two equal bones bends when its ends are given.
Spot jointOf(Spot from, Spot to, double bone, Spot towards)
{
    // Both bones are equal, so the joint lies above the middle of the line between the ends, and
    // half that line, the offset and one bone form a right triangle. With a bone of 10 and ends 12
    // apart, the offset is the root of 100 - 36, which is 8.
    const Spot way = to - from;
    const double half = std::sqrt(way.dot(way)) / 2;
    const Spot along = cv::normalize(way);
    // Taking away the part of `towards` that runs along the limb leaves the direction square to
    // it. So `towards` may be rough, but it must not be parallel to the limb.
    const Spot side = cv::normalize(towards - along * towards.dot(along));
    // Ends further apart than two bones would give a negative root. The clamp puts the joint
    // halfway instead, and the limb is drawn straight and a little too long.
    return (from + to) / 2 + side * std::sqrt(std::max(0.0, bone * bone - half * half));
}

void addLegs(Sculpture& model, const Outfit& outfit, const Posture& posture, Spot hips)
{
    // Side -1 is the left one, at negative y, here and in the arms.
    for (const int side : {-1, 1})
    {
        const Spot foot = side < 0 ? posture.leftFoot : posture.rightFoot;
        // The posture gives the foot at ground level; the ankle sits above it and slightly behind.
        const Spot ankle = foot + Spot(-0.5, 0, 2.6);
        const Spot hip = hips + Spot(0, side * 3.2, 0);
        // Knees point forwards and a little outwards. Hips at 17 and an ankle at 2.6 are about
        // 14.4 apart, less than the 17.2 of both bones, so even a standing leg is slightly bent.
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
        // Shoulders hang from the neck and follow a lean, while the hands stay where the posture
        // puts them. The elbow makes up the difference.
        const Spot shoulder = neck + Spot(0, side * 6.8, -2.6);
        const Spot hand = side < 0 ? posture.leftHand : posture.rightHand;
        // Elbows point backwards, outwards and down.
        const Spot elbow = jointOf(shoulder, hand, 8, {-0.7, side * 0.8, -0.8});
        model.rod({.from = shoulder, .to = elbow, .radius = 3.2, .endRadius = 2.6}, finish(outfit.sleeves));
        model.rod({.from = elbow, .to = hand, .radius = 2.6, .endRadius = 2}, finish(outfit.sleeves));
        // Whoever wears shoulder pieces also gets leather gloves; others have bare hands.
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
    // The chest widens from belt to shoulders and shows the breast piece if there is one. The
    // skirt below keeps the tunic in either case.
    model.rod({.from = belt, .to = neck - Spot(0, 0, 4.5), .radius = 5.9, .endRadius = 7.6, .flat = 0.68},
              finish(outfit.breast.empty() ? outfit.tunic : outfit.breast));
    // The skirt starts at the belt, so no gap opens under the chest. With hips at 17 it runs from
    // 20 down to 10.
    model.rod({.from = belt,
               .to = hips - Spot(0, 0, 7),
               .radius = 5.8,
               .endRadius = 8.6,
               .flat = 0.82,
               .isCut = true},
              finish(outfit.tunic));
    model.hoop(belt, {0, 0, 1}, 5.3, 1.6, 2, finish("leather"));
    if (!outfit.cape.empty())
    {
        // The cape slants away behind the body, its hem 9 behind the hips. A lean moves its upper
        // end only.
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
    // The neck reaches 8 below the head's centre, which is 2 below the neck point, so it ends
    // inside the chest.
    model.rod({.from = head - Spot(0.8, 0, 8), .to = head, .radius = 2.6}, finish("skin"));
    model.ball(head, {5, 4.7, 5.4}, finish("skin"));
    model.ball(head + Spot(5, 0, -0.4), {1, 0.8, 1}, finish("skin"));
    for (const int side : {-1, 1})
    {
        // The head's surface at this height and side lies about 4.5 in front of its centre, so
        // half of each eye stands out. Changing the radii of the head means moving the eyes too.
        model.ball(head + Spot(4.5, side * 1.9, 0.8), {0.7, 0.8, 0.9}, finish("dark"));
    }
    if (!outfit.beard.empty())
    {
        model.ball(head + Spot(2.4, 0, -3.6), {3.2, 3.9, 3.6}, finish(outfit.beard));
    }
}

void addHat(Sculpture& model, const Outfit& outfit, Spot head)
{
    // Hat parts are placed from the head's centre. Most shifts go backwards, which keeps the face
    // free.
    const auto dome = [&](Spot shift, Spot radii, const std::string& made)
    { model.ball(head + shift, radii, finish(made)); };
    const auto band = [&](double up, double radius, double height, const std::string& made) {
        model.hoop(head + Spot(-0.5, 0, up), {0, 0, 1}, radius, 1.1, height, finish(made));
    };
    if (outfit.hat == "strawhat")
    {
        dome({-0.4, 0, 2.3}, {9.2, 9.2, 1.5}, "straw");
        dome({-0.4, 0, 3}, {5.2, 5, 4.6}, "straw");
        band(3.6, 4.9, 1.3, outfit.tunic);
    }
    else if (outfit.hat == "cap")
    {
        dome({-1, 0, 1.6}, {5.5, 5.5, 5}, "linen");
        band(1.8, 5, 1.6, outfit.tunic);
    }
    else if (outfit.hat == "hood")
    {
        dome({-1.2, 0, 0.4}, {5.6, 5.6, 6}, outfit.tunic);
        dome({-0.6, 0, -5}, {5.8, 7, 2.6}, outfit.tunic);
        // The hood's tip tapers off behind the head.
        model.rod(
            {.from = head + Spot(-2, 0, 3), .to = head + Spot(-7, 0, 0.5), .radius = 3.4, .endRadius = 1},
            finish(outfit.tunic));
    }
    else if (outfit.hat == "kettle")
    {
        // The mail goes on beneath the helmet and reaches lower than it, so it shows below the
        // brim.
        dome({-0.8, 0, -0.6}, {5.5, 5.5, 5.8}, "mail");
        dome({-0.4, 0, 2.6}, {7.6, 7.6, 1.4}, "steel");
        dome({-0.4, 0, 2.8}, {5.5, 5.4, 5}, "steel");
    }
    else if (outfit.hat == "sallet")
    {
        dome({-0.8, 0, 0.8}, {6, 5.8, 6.2}, "steel");
        dome({-4, 0, -2.2}, {4.6, 5.2, 2.2}, "steel");
        band(0.4, 5.6, 1.4, "gold");
        // The plume widens towards its rear end and repeats the tunic's colour.
        model.rod(
            {.from = head + Spot(-1, 0, 6.8), .to = head + Spot(-8, 0, 7.4), .radius = 1.4, .endRadius = 2.6},
            finish(outfit.tunic));
    }
    else if (outfit.hat == "crest")
    {
        dome({-0.9, 0, 1}, {5.8, 5.7, 6}, "gold");
        // Flattened across y, the plume stands as a thin ridge from front to back. It matches the
        // cape, not the tunic.
        model.rod({.from = head + Spot(3, 0, 7.6),
                   .to = head + Spot(-6.4, 0, 3),
                   .radius = 2.6,
                   .endRadius = 3.4,
                   .flat = 0.4,
                   .through = {0, 1, 0}},
                  finish(outfit.cape));
    }
    else
    {
        // Any hat name not listed above, the empty one included, ends here as plain hair.
        dome({-1, 0, 1}, {5.2, 5.2, 5.2}, "hair");
    }
}

/// A part of a horse that is narrower than high.
Sculpture::Rod slim(Spot from, Spot to, double radius, double endRadius, double flat = 0.75)
{
    // The flattening works along y; a smaller `flat` makes the part narrower.
    return {
        .from = from, .to = to, .radius = radius, .endRadius = endRadius, .flat = flat, .through = {0, 1, 0}};
}

// Measures and pace of one set of legs. `fore` and `hind` are places along x, `hips` is the height
// of the fore hips, and `bone` is the length of the upper and of the lower half of a leg.
struct Legs
{
    // Only a reference, so the string has to outlive this struct.
    const std::string& coat;
    double fore;
    double hind;
    double hips;
    double bone;
    double phase;
    double stride;
    double lift = 0;
};

void addFourLegs(Sculpture& model, const Legs& legs)
{
    const Finish& coat = finish(legs.coat);
    for (const int side : {-1, 1})
    {
        for (const bool isFore : {true, false})
        {
            // The four legs are offset by 0, 0.7, 2.6 and 3.3 radians, so no two of them move in
            // step.
            const double phase = legs.phase + (isFore ? 0 : 2.6) + (side > 0 ? 0.7 : 0);
            // With growing phase, the hoof is raised just while it swings forwards and stays down
            // while it moves back. At a stride of 4, phase 0 gives reach 0 and raise 2.2, and half
            // a turn later both are 0. A stride of 0 makes the animal stand still.
            const double reach = legs.stride * std::sin(phase);
            const double raise = legs.stride * 0.55 * std::max(0.0, std::cos(phase));
            const double place = isFore ? legs.fore : legs.hind;
            const Spot hip(place, side * 5, legs.hips + (isFore ? 0 : 2) + legs.lift);
            // Hoofs follow only 0.6 of the lift: at a lift of 5 the hips rise by 5 and the hoofs
            // by 3, so the legs stretch as the body leaves the ground.
            const Spot hoof(place + (isFore ? 1 : -1) + reach, side * 5, 1.8 + raise + legs.lift * 0.6);
            // Fore legs bend forwards and hind legs backwards.
            const Spot knee = jointOf(hip, hoof, legs.bone, {isFore ? 1.0 : -1.0, 0, 0});
            model.rod({.from = hip, .to = knee, .radius = isFore ? 4.4 : 5.6, .endRadius = 2.6}, coat);
            model.rod({.from = knee, .to = hoof, .radius = 2.4, .endRadius = 1.9}, coat);
            // The hoof's underside touches height 0 when neither raise nor lift is added.
            model.log(hoof - Spot(0, 0, 1.8), hoof + Spot(0, 0, 1), 2.6, finish("dark"));
        }
    }
}

} // namespace

Posture mix(const Posture& from, const Posture& to, double share)
{
    // Despite its name, `rest` is the weight of `to`: 0 gives `from`, 1 gives `to`, and shares
    // outside that range are clamped. Crouches of 0 and 4 at a share of 0.25 give 1.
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
    // Crouching lowers hips, neck and head together, but hands and feet are absolute places, so
    // the knees bend further. Leaning moves neck and head forwards and leaves the hips. Upright,
    // the head's centre is at 39.5.
    const Spot hips(0, 0, 17 - posture.crouch);
    const Spot neck(posture.lean, 0, 33.5 - posture.crouch);
    const Spot head = neck + Spot(0.8, 0, 6);
    addLegs(model, outfit, posture, hips);
    addBody(model, outfit, hips, neck);
    addArms(model, outfit, posture, neck);
    addFace(model, outfit, head);
    addHat(model, outfit, head);
}

void addHorse(Sculpture& model, const Horse& horse)
{
    const Finish& coat = finish(horse.coat);
    // Adds the lift to every part of the body. The legs get it separately, since their hoofs
    // follow it only in part.
    const auto at = [&](double forward, double side, double up)
    { return Spot(forward, side, up + horse.lift); };
    addFourLegs(model, {.coat = horse.coat,
                        .fore = 11,
                        .hind = -13,
                        .hips = 23,
                        .bone = 12.4,
                        .phase = horse.phase,
                        .stride = horse.stride,
                        .lift = horse.lift});
    model.rod(slim(at(11, 0, 26), at(-12, 0, 26.5), 8.6, 8.8, 0.9), coat);
    model.rod(slim(at(13, 0, 29), at(21, 0, 42), 6.6, 4.2), coat);
    model.rod(slim(at(21, 0, 43), at(29, 0, 37), 4.2, 2.7), coat);
    model.rod(slim(at(9, 0, 36), at(20, 0, 47), 2, 2, 0.5), finish("dark"));
    model.rod({.from = at(-20, 0, 30), .to = at(-26, 0, 13), .radius = 1.8, .endRadius = 3.2},
              finish("dark"));
    for (const int side : {-1, 1})
    {
        model.rod(
            {.from = at(20, side * 2.2, 46), .to = at(20.5, side * 2.8, 50), .radius = 1.4, .endRadius = 0.4},
            coat);
        model.ball(at(24.5, side * 3, 42.5), {0.9, 0.6, 0.9}, finish("dark"));
    }
    // The noseband's axis runs parallel to the head, from (21, 43) to (29, 37), and its centre
    // lies on that line. Turning the head means changing all three.
    model.hoop(at(26, 0, 39.3), {8, 0, -6}, 3, 0.9, 1, finish("leather"));
    model.beam(at(-8, 0, 35.4), at(6, 0, 35.4), 11, 2.4, finish("leather"));
    if (!horse.cloth.empty())
    {
        // The cloth falls from the back to the knees, open in front of the neck.
        Sculpture::Rod cloth = slim(at(-2, 0, 31), at(-2, 0, 13), 19, 22, 0.5);
        cloth.isCut = true;
        model.rod(cloth, finish(horse.cloth));
        // This follows the trunk with slightly larger radii, 9.4 against 8.6, so that the coat
        // does not show through.
        model.rod(slim(at(11, 0, 26.5), at(-13, 0, 27), 9.4, 9.6, 0.96), finish(horse.cloth));
    }
    if (!horse.armour.empty())
    {
        // Armour lies over neck and head in the same way, a little thicker than the parts it
        // covers.
        model.rod(slim(at(14.5, 0, 31), at(21, 0, 43), 7, 4.9), finish(horse.armour));
        model.rod(slim(at(22, 0, 44.5), at(28, 0, 39.5), 4, 2.8), finish(horse.armour));
    }
}

void addOx(Sculpture& model, double phase, double stride)
{
    const std::string hide = "oxhide";
    const Finish& coat = finish(hide);
    // No lift is given, so it stays 0 and the ox keeps to the ground.
    addFourLegs(
        model,
        {.coat = hide, .fore = 9, .hind = -12, .hips = 15, .bone = 8.2, .phase = phase, .stride = stride});
    model.rod(slim({10, 0, 20}, {-12, 0, 21}, 9.6, 8.8, 0.9), coat);
    model.ball({8, 0, 27}, {8, 5, 4.5}, coat);
    model.rod(slim({14, 0, 23}, {22, 0, 24}, 7, 5, 0.8), coat);
    model.rod(slim({22, 0, 25}, {29, 0, 18}, 4.8, 3.4, 0.9), coat);
    model.ball({30, 0, 17}, {2.4, 2.8, 2.2}, finish("horn"));
    model.rod({.from = {-20, 0, 25}, .to = {-22.5, 0, 11}, .radius = 1.1}, coat);
    model.ball({-22.6, 0, 10}, {1.8, 1.8, 2.6}, finish("dark"));
    for (const int side : {-1, 1})
    {
        const Spot tip(23, side * 11.5, 31);
        // Each horn is two rods that share the point (22.5, 9, 28.6), first outwards, then up to a
        // fine tip. Move that point in both rods or the horn breaks.
        model.rod({.from = {22, side * 3.0, 29}, .to = {22.5, side * 9.0, 28.6}, .radius = 1.6},
                  finish("horn"));
        model.rod(
            {.from = {22.5, side * 9.0, 28.6}, .to = tip + Spot(1, 0, 3), .radius = 1.5, .endRadius = 0.4},
            finish("horn"));
        model.rod(
            {.from = {20.5, side * 4.5, 26}, .to = {19.5, side * 9.0, 25}, .radius = 1.6, .endRadius = 0.8},
            coat);
        model.ball({26, side * 4.0, 23.4}, {0.9, 0.6, 0.9}, finish("dark"));
    }
    // The yoke lies across the neck, just in front of the hump, and reaches 11 to either side.
    model.beam({15, -11, 31}, {15, 11, 31}, 3.4, 3.4, finish("wood"));
}

} // namespace art
