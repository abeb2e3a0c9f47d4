/*
 * Puts a galloping horse and its rider together from pieces cut out of several portraits. Each
 * piece is kept with the bones it has in its portrait; for a given phase new bones are worked out,
 * and the piece is drawn along them. The pieces are cut once and shared by all pictures, while a
 * fresh figure holds the canvas, the legs and the body's movement for one phase. Bones reach the
 * figure in pixels of the knight's portrait, and it alone moves them to their place on the canvas.
 * Pieces are drawn from back to front.
 */
#include "art/recipes/people/Rider.h"

#include "art/paint/Sources.h"
#include "art/recipes/models/PaintedLimb.h"
#include "art/recipes/people/Gait.h"

#include <algorithm>

namespace art::rider
{
namespace
{

using gait::turned;
using gait::wave;

// The knight's portrait ends at his saddle, so the rest of his horse comes from the portrait of a wild one.
// All places from here on are pixels of one of the portraits; the figure is put together in those of the
// knight's.

Canvas portrait(const std::string& name)
{
    return sources::wesnoth("portraits/" + name);
}

/// The wild horse levelled out and as large as the knight's.
Point onKnightsHorse(Point place)
{
    // The place (130, 192) becomes the origin, is turned there, doubled in size and set down at
    // (112, 314). The subtraction has to come before the turn, or the whole horse would swing
    // round the portrait's corner.
    const Point level = turned(Point{place.x - 130, place.y - 192}, {0, 0}, 14);
    return {112 + 2 * level.x, 314 + 2 * level.y};
}

Bone onKnightsHorse(const Bone& bone)
{
    return {onKnightsHorse(bone.from), onKnightsHorse(bone.to)};
}

/// New colours by brightness; `brightest` becomes the end of the ramp.
Canvas recoloured(Canvas picture, const Ramp& coat, float brightest)
{
    for (cv::Vec4f& pixel : picture.pixels)
    {
        const float alpha = pixel[3];
        // Colours are stored multiplied by alpha, so the brightness is divided by it and the new
        // colour multiplied again. Empty pixels are skipped, as they would divide by zero. With
        // `brightest` at 0.74, a brightness of 0.37 takes the colour at 0.5 of the ramp, and all
        // from 0.74 upwards takes its end.
        if (alpha > 0)
        {
            const float light = (0.3F * pixel[0] + 0.59F * pixel[1] + 0.11F * pixel[2]) / alpha;
            const Colour colour = coat.at(std::clamp(light / brightest, 0.F, 1.F));
            pixel = cv::Vec4f(colour.red, colour.green, colour.blue, 1) * alpha;
        }
    }
    return picture;
}

Canvas greyHorse()
{
    const Ramp coat{{0, Colour(0x201E24)},     {0.14F, Colour(0x3C3B42)}, {0.32F, Colour(0x5E5C63)},
                    {0.51F, Colour(0x979499)}, {0.7F, Colour(0xC1BEBF)},  {1, Colour(0xE1DFDE)}};
    Canvas horse = recoloured(portrait("monsters/horse"), coat, 0.74F);
    const Mask hooves = within(horse, {"282,356 306,358 322,352 332,378 280,380", 1.2});
    horse.shade(1 - hooves * 0.52);
    return horse;
}

// Five joints make four bones, and the foreleg's list of numbers has four entries to match.
// Whoever adds a joint has to add a number, and the pose needs a bone more as well.
const std::vector<Point> forelegJoints{{215, 215}, {226, 246}, {272, 300}, {287, 342}, {304, 371}};
const std::vector<Point> hindlegJoints{{62, 232}, {84, 286}, {36, 333}, {76, 396}};
constexpr Bone rump{{40, 222}, {95, 212}};

// The rump comes first, followed by the three bones between the joints. Figure::drawHindleg builds
// its pose in the same order, hips first, so the two have to change together.
std::vector<Bone> hindlegBones()
{
    std::vector<Bone> bones = chain(hindlegJoints);
    bones.insert(bones.begin(), rump);
    return bones;
}

/// What the figure is made of. Legs on the far side begin further down, where the body ends.
struct Parts
{
    // Members are initialised in the order of their declaration: `horse` and `knight` have to stay
    // above the limbs cut from them, and `hoof` above `farHoof`.
    Canvas horse = greyHorse();
    Canvas knight = portrait("humans/knight");

    PaintedLimb trunk{
        bellyInShade(horse),
        {"130,150 165,172 185,185 230,150 262,185 266,225 250,246 232,254 212,258 205,264 190,274 165,284 "
         "140,287 124,284 112,268 98,255 90,262 40,258 19,252 24,236 36,214 70,190",
         1},
        {{{60, 230}, {240, 215}}},
        {2}};
    PaintedLimb foreleg{horse,
                        {"185,215 215,200 245,215 266,250 285,285 292,318 308,322 330,360 325,380 280,380 "
                         "264,345 266,322 255,300 232,278 208,262 190,250",
                         2.5},
                        chain(forelegJoints),
                        {1.9, 1.85, 1.75, 1.75}};
    // It uses the same joints as the near foreleg although its outline starts lower, so both legs
    // take poses of the same form.
    PaintedLimb farForeleg = PaintedLimb{
        horse,
        {"224,264 262,262 276,272 285,285 292,318 308,322 330,360 325,380 280,380 264,345 266,322 255,300 "
         "232,278",
         1.2},
        chain(forelegJoints),
        {1.9, 1.85, 1.75, 1.75}}.shaded(shade);
    PaintedLimb hindleg{horse,
                        {"25,232 34,216 60,196 100,196 112,225 104,250 94,262 93,280 89,300 82,316 62,334 "
                         "60,352 80,372 95,400 60,400 30,362 10,338 18,322 38,318 17,270",
                         1.6},
                        hindlegBones(),
                        {2, 2, 1.9, 1.75}};
    PaintedLimb farHindleg = PaintedLimb{
        horse,
        {"19,262 93,262 93,280 89,300 82,316 62,334 60,352 80,372 95,400 60,400 30,362 10,338 18,322 38,318",
         1.5},
        hindlegBones(),
        {2, 2, 1.9, 1.75}}.shaded(shade);
    /// The wild horse's hind hooves are outside of its portrait.
    PaintedLimb hoof{horse,
                     {"262,312 310,312 330,360 325,380 280,380 262,345", 2},
                     chain({{274, 300}, {287, 342}, {304, 371}}),
                     {1.75, 1.75}};
    PaintedLimb farHoof = hoof.shaded(shade);
    PaintedLimb tail{
        recoloured(portrait("monsters/black-stallion"),
                   {{0, Colour(0x1A181E)},
                    {0.13F, Colour(0x424048)},
                    {0.33F, Colour(0x706E76)},
                    {0.56F, Colour(0x98969E)},
                    {1, Colour(0xC4C2C8)}},
                   0.55F),
        {"158,176 140,184 122,196 113,214 108,240 104,262 92,275 70,290 30,250 30,200 70,110 120,110 150,150",
         1.2},
        chain({{150, 176}, {112, 140}, {84, 190}, {74, 278}}),
        {1.3, 1.3, 1.25}};

    // The bones for neck and head are written out again in drawNeck, which turns them from this
    // resting place. A change here has to be made there too; the same goes for the upright bone of
    // `body` and drawKnight.
    PaintedLimb neck{
        knight,
        {"215,325 222,290 245,285 246,262 282,222 290,203 310,180 345,163 385,158 440,170 470,155 482,170 "
         "478,215 470,240 475,270 482,322 480,343 470,350 458,346 450,325 446,322 436,316 412,321 378,322 "
         "378,314 400,311 430,304 415,306 412,296 400,288 388,286 378,293 378,365 372,390 360,415 374,425 "
         "376,495 340,484 318,463 295,465 275,430 260,434 240,436 215,420"},
        {chest, {{270, 330}, {400, 200}}, {{415, 180}, {470, 335}}},
        {1, 1, 1}};
    /// With his saddle, but bare-headed.
    PaintedLimb body{
        knight,
        {"-5,28 20,35 92,86 84,104 120,100 150,112 176,136 200,140 255,172 268,195 266,214 240,240 243,262 "
         "241,284 225,295 216,330 222,395 226,425 230,462 216,478 200,470 181,455 176,470 174,478 163,488 "
         "150,478 148,462 146,478 134,488 121,478 120,462 116,478 103,486 91,478 89,460 86,476 73,486 60,478 "
         "58,456 53,474 42,482 29,474 28,452 3,438 6,390 -5,385 -5,375 14,350 14,322 30,315 50,320 50,260 "
         "90,240 60,180 72,105 -5,52"},
        {seat, thigh, {{135, 290}, {135, 60}}},
        {1, 1, 1}};
    PaintedLimb greave{knight,
                       {"187,424 222,418 230,462 216,478 200,470 184,456"},
                       {{{206, 424}, {214, 474}}},
                       {0.95}};
    // Same cut-out and same resting bone as the greave. It becomes a foot only through its smaller
    // number and the flatter bone that drawKnight gives it.
    PaintedLimb shoe{knight,
                     {"187,424 222,418 230,462 216,478 200,470 184,456"},
                     {{{206, 424}, {214, 474}}},
                     {0.62}};
    PaintedLimb scabbard{knight, {"-5,367 60,324 60,342 -5,385", 0.5}, {{{60, 333}, {2, 372}}}, {0.95}};
    PaintedLimb chape{knight, {"67,320 79,301 88,314 74,322", 0.5}, {{{86, 308}, {70, 319}}}, {1.2}};
    PaintedLimb shaft{knight, {"12,35 92,90 92,112 12,60", 0.5}, {{{15, 50}, {88, 99}}}, {1.45}};
    PaintedLimb spearhead{portrait("humans/paladin"),
                          {"375,160 410,85 425,80 480,0 500,0 500,10 445,95 440,135 410,180 395,178"},
                          {{{386, 156}, {497, 1}}},
                          {-0.8}};
    PaintedLimb head{portrait("humans/horseman").graded(0.85, 1, 1.35),
                     {"140,30 232,30 236,95 222,95 218,130 216,139 150,142 146,136"},
                     {{{180, 140}, {180, 40}}},
                     {0.98}};

    static constexpr Colour shade{0.5F, 0.47F, 0.52F};
    static constexpr Bone chest{{230, 420}, {360, 440}};
    static constexpr Bone seat{{10, 430}, {170, 430}};
    static constexpr Bone thigh{{150, 330}, {205, 400}};

    static Canvas bellyInShade(Canvas horse)
    {
        // Full light down to y = 218, then darker in a straight line until 0.62 is reached at
        // about 282. At 250 the factor is 0.82.
        horse.shade([](double, double y) { return std::clamp(1.04 - (y - 215) / 160, 0.62, 1.02); });
        return horse;
    }
};

/// Draws limbs on a horse that moves.
class Figure
{
public:
    explicit Figure(double phase) : legs(phase), body(phase) {}

    // The bones come by value, so moving their joints leaves the caller's alone. Each joint is
    // first carried along by the body and then shifted: a carried place of (110, -300) ends up at
    // (450, 500) on the canvas.
    void draw(const PaintedLimb& limb, std::vector<Bone> bones)
    {
        for (Bone& bone : bones)
        {
            for (Point* joint : {&bone.from, &bone.to})
            {
                const Point place = body.carried(*joint);
                *joint = {place.x + left, place.y + ground};
            }
        }
        limb.draw(canvas, bones);
    }

    // Needs five joints. The leg follows the hips and the first four; the last serves the hoof
    // alone. `shift` moves just the hips, while the joints are taken as they come.
    void drawHindleg(const PaintedLimb& limb, const PaintedLimb& hoof, const std::vector<Point>& joints,
                     Point shift)
    {
        const Bone hips = onKnightsHorse(rump);
        std::vector<Bone> bones = chain({joints.begin(), joints.end() - 1});
        bones.insert(bones.begin(), Bone{{hips.from.x + shift.x, hips.from.y + shift.y},
                                         {hips.to.x + shift.x, hips.to.y + shift.y}});
        draw(limb, bones);
        const Point hock = joints[2];
        const Point fetlock = joints[3];
        // The hoof's piece starts this far up from fetlock to hock and is drawn second, so it
        // hides the lower end of the leg. With the hock at y = 100 and the fetlock at 200 it
        // starts at 123.
        constexpr double covered = 0.77;
        draw(hoof,
             chain({{fetlock.x + (hock.x - fetlock.x) * covered, fetlock.y + (hock.y - fetlock.y) * covered},
                    fetlock,
                    joints[4]}));
    }

    Canvas canvas{width, height, 1};
    gait::Legs legs;

private:
    static constexpr double left = 340;

    gait::Body body;
};

/// The knight leans into the ride, and his lance with him.
Bone leant(const Bone& bone, double phase)
{
    // Everything that passes through here with one phase turns by the same angle round the same
    // point, so trunk, neck and lance keep their places to each other.
    return turned(bone, {135, 310}, 7 + 3 * wave(phase + 0.25));
}

void drawTail(Figure& figure, const Parts& parts, double phase)
{
    const Point root = onKnightsHorse(Point{36, 222});
    // The swing grows from 5 to 14 to 24 and comes later at each joint, so a wave runs down the
    // tail while its root stays fixed to the horse.
    figure.draw(parts.tail, chain({root,
                                   {root.x - 62, root.y - 22 + 5 * wave(phase)},
                                   {root.x - 126, root.y + 26 + 14 * wave(phase - 0.15)},
                                   {root.x - 180, root.y + 100 + 24 * wave(phase - 0.3)}}));
}

/// The head stretches forward and nods with each leap.
void drawNeck(Figure& figure, const Parts& parts, double phase)
{
    const double nod = 19 + 6 * wave(phase + 0.1);
    const Bone neck = turned(Bone{{270, 330}, {400, 200}}, {270, 350}, nod);
    // The head first turns with the neck and then back round the neck's upper end by 0.45 of the
    // nod. A nod of 20 thus leaves it turned by 11.
    const Bone head = turned(turned(Bone{{415, 180}, {470, 335}}, {270, 350}, nod), neck.to, -0.45 * nod);
    // The chest keeps its resting bone, which holds the base of the neck still against the horse.
    figure.draw(parts.neck, {Parts::chest, neck, head});
}

void drawKnight(Figure& figure, const Parts& parts, double phase)
{
    const double swing = 4 * wave(phase + 0.5);
    figure.draw(parts.spearhead, {leant({{14, 49}, {-102, -29}}, phase)});
    // Both ends of the shoe and the lower end of the greave get the same swing, so foot and shin
    // stay joined while the knee stays in place.
    figure.draw(parts.shoe, {{{184 + swing, 506}, {240 + swing, 530}}});
    figure.draw(parts.scabbard, {{{30, 353}, {-50, 407}}});
    figure.draw(parts.chape, {{{-36, 398}, {-56, 411}}});
    figure.draw(parts.body, {Parts::seat, Parts::thigh, leant({{135, 290}, {135, 60}}, phase)});
    figure.draw(parts.greave, {{{204, 424}, {190 + swing, 522}}});
    // Just the lower end of the leaning bone is used. The head follows the trunk's position but
    // keeps its own fixed tilt.
    const Point neck = leant({{126, 122}, {126, 0}}, phase).from;
    figure.draw(parts.head, {{neck, {neck.x + 10, neck.y - 98}}});
}

} // namespace

Canvas inGallop(double phase)
{
    // Built at the first call and kept from then on, so no later call may change it. The joint
    // lists above have to be initialised by then, which rules out a call while globals are still
    // being set up.
    static const Parts parts;
    Figure figure(phase);
    drawTail(figure, parts, phase);
    figure.drawHindleg(parts.farHindleg, parts.farHoof, figure.legs.farHind, gait::Legs::farHip);
    figure.draw(parts.farForeleg, chain(figure.legs.farFore));
    figure.draw(parts.trunk, {onKnightsHorse(Bone{{60, 230}, {240, 215}})});
    figure.drawHindleg(parts.hindleg, parts.hoof, figure.legs.hind, {0, 0});
    figure.draw(parts.foreleg, chain(figure.legs.fore));
    // This bone and the spearhead's lie on nearly one straight line and lean with the same phase,
    // so the lance looks unbroken although neck and knight are drawn over its middle.
    figure.draw(parts.shaft, {leant({{178, 161}, {330, 264}}, phase)});
    drawNeck(figure, parts, phase);
    drawKnight(figure, parts, phase);
    return figure.canvas;
}

} // namespace art::rider
