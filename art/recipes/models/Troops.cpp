/*
 * Holds a table of fighters and builds them at a moment of their attack. A troop has an outfit,
 * three moments (at rest, raised and struck), a function that adds what it carries and perhaps a
 * horse. momentAt() blends two of the three moments for a time from 0 to 1, and addFighter() turns
 * the result into solids: the horse first, then the person, then the arms. Places are relative to
 * the fighter's foot, with x forwards.
 */
#include "art/recipes/models/Troops.h"

#include "art/recipes/models/Weapons.h"

#include <algorithm>
#include <map>
#include <stdexcept>

namespace art
{
namespace
{

using namespace weapons;

/// The third and the fourth of seven frames.
constexpr double whenRaised = 2.0 / 7;
constexpr double whenStruck = 3.0 / 7;

// Outside of the two times the nearer moment is held, but the result still carries the time asked
// for. The two times must differ, as their distance is the divisor.
Moment between(const Moment& one, const Moment& other, double time)
{
    const double share = std::clamp((time - one.time) / (other.time - one.time), 0.0, 1.0);
    const auto mixed = [&](const auto& first, const auto& second)
    { return first * (1 - share) + second * share; };
    // Both directions are brought to length 1 first, so that the longer numbers in the table don't
    // weigh more. The mix itself is shorter: two at right angles give 0.71 halfway, which is why
    // addFighter() normalises again. Exactly opposite directions would cancel out halfway.
    return {.time = time,
            .posture = mix(one.posture, other.posture, share),
            .weapon = mixed(cv::normalize(one.weapon), cv::normalize(other.weapon)),
            .advance = mixed(one.advance, other.advance)};
}

// The table keeps pointers to these horses, so they have to live as long as it does. They are
// shared; addFighter() changes a copy.
const Horse courser{.coat = "chestnut"};
const Horse destrier{.coat = "greycoat", .cloth = "side", .armour = "steel"};
const Horse whiteHorse{.coat = "whitecoat", .cloth = "linen", .armour = "gold"};

} // namespace

// The table is built on the first call and stays until the program ends, so the reference may be
// kept.
const Troop& troopNamed(const std::string& name)
{
    // In an attack the moments stand in the order rest, raised, struck, with rising times. Each
    // gives its time, posture, weapon direction and, where the fighter moves forwards, the
    // advance. Directions may have any length but 0. The word side stands for the owner's colour,
    // but it is replaced only in tunic, cape and horse cloth, so it can't be used for other
    // clothes. Hands and feet that are left out keep the defaults of Posture.
    static const std::map<std::string, Troop> troops{
        {"worker",
         {.outfit = {.tunic = "side", .boots = "leather", .beard = "hair", .hat = "cap"},
          .attack = {Moment{0, {.leftHand = {6, -8, 19}, .rightHand = {8, 5, 25}}, {-6, 2, 9}},
                     Moment{whenRaised,
                            {.leftHand = {1, 0, 41}, .rightHand = {-2, 4, 43}, .lean = -1},
                            {-9, 0, 3}},
                     Moment{whenStruck,
                            {.leftHand = {13, -1, 20},
                             .rightHand = {11, 4, 22},
                             .leftFoot = {-6, -4, 0},
                             .rightFoot = {7, 4, 0},
                             .lean = 6,
                             .crouch = 2},
                            {10, 0, -5},
                            3}},
          .arm =
              [](Sculpture& model, const Moment& now, const std::string&)
          {
              addPick(model, now.posture.rightHand, now.weapon);
              // A basket on the back that widens upwards. It has a fixed place and doesn't follow
              // the lean or the crouch.
              model.rod({.from = {-8, 0, 20}, .to = {-8.5, 0, 32}, .radius = 4.6, .endRadius = 6, .isCut = true},
                        finish("straw"));
              // The load: its radius of 5.2 fits into the rim of 6, and the upper half shows 2.6
              // above it.
              model.ball({-8.5, 0, 32}, {5.2, 5.2, 2.6}, finish("stone"));
          }}},
        {"militia",
         {.outfit = {.tunic = "side", .hat = "strawhat"},
          .attack = {Moment{0, {.leftHand = {4, -9, 18}, .rightHand = {7, 8, 23}}, {0.6, 0, 10}},
                     Moment{whenRaised, {.leftHand = {8, 2, 24}, .rightHand = {-5, 9, 23}, .lean = -1}, {10, -2, 0.5}},
                     Moment{whenStruck,
                            {.leftHand = {17, 0, 25},
                             .rightHand = {8, 6, 24},
                             .leftFoot = {-8, -4, 0},
                             .rightFoot = {8, 4, 0},
                             .lean = 5,
                             .crouch = 1},
                            {10, -2, 0.5},
                            5}},
          .arm = [](Sculpture& model, const Moment& now, const std::string&)
          { addSpear(model, now.posture.rightHand, now.weapon, 22, 32); }}},
        {"pikeman",
         {.outfit = {.tunic = "side",
                     .sleeves = "mail",
                     .breast = "steel",
                     .shoulders = "steel",
                     .hat = "sallet"},
          .attack = {Moment{0, {.leftHand = {8, 1, 25}, .rightHand = {4, 9, 16}}, {4, -5, 10}},
                     Moment{whenRaised, {.leftHand = {7, 2, 25}, .rightHand = {-6, 9, 22}, .lean = -1}, {10, -3, 1}},
                     Moment{whenStruck,
                            {.leftHand = {17, 0, 26},
                             .rightHand = {8, 6, 24},
                             .leftFoot = {-8, -4, 0},
                             .rightFoot = {8, 4, 0},
                             .lean = 5,
                             .crouch = 1},
                            {10, -3, 1},
                            6}},
          .arm = [](Sculpture& model, const Moment& now, const std::string&)
          { addSpear(model, now.posture.rightHand, now.weapon, 14, 43); }}},
        {"archer",
         {.outfit = {.tunic = "side", .breast = "leather", .hat = "hood"},
          .attack = {Moment{0, {.leftHand = {9, -8, 22}, .rightHand = {3, 5, 20}}, {1, 0, 0}},
                     Moment{whenRaised,
                            {.leftHand = {16, -5, 32},
                             .rightHand = {0, 4, 32},
                             .leftFoot = {-5, -4, 0},
                             .rightFoot = {5, 4, 0},
                             .lean = -1},
                            {1, 0, 0}},
                     Moment{whenStruck,
                            {.leftHand = {17, -5, 32},
                             .rightHand = {-5, 7, 33},
                             .leftFoot = {-5, -4, 0},
                             .rightFoot = {5, 4, 0}},
                            {1, 0, 0}}},
          .arm =
              [](Sculpture& model, const Moment& now, const std::string&)
          {
              // 0.4 lies between the raised moment at 2/7, about 0.29, and the struck one at 3/7,
              // about 0.43. The flag is therefore still set when the bow is drawn and cleared when
              // the shot is done; moving either time has to keep 0.4 between them.
              addBow(model, now.posture.leftHand, now.posture.rightHand, now.time < 0.4);
              addQuiver(model);
          }}},
        {"horseman",
         {.outfit = {.tunic = "side",
                     .sleeves = "mail",
                     .breast = "steel",
                     .shoulders = "steel",
                     .hat = "kettle"},
          .attack = {Moment{0, {.leftHand = {10, -3, 21}, .rightHand = {8, 11, 24}}, {3, 0, 10}},
                     Moment{whenRaised, {.leftHand = {10, -3, 21}, .rightHand = {-3, 12, 38}}, {-9, 1, 4}, 3},
                     Moment{whenStruck, {.leftHand = {10, -3, 21}, .rightHand = {14, 10, 24}, .lean = 4}, {10, 2, -3}, 9}},
          .arm = [](Sculpture& model, const Moment& now, const std::string&)
          { addSword(model, now.posture.rightHand, now.weapon, 22); },
          .horse = &courser}},
        {"cataphract",
         {.outfit = {.tunic = "side",
                     .sleeves = "steel",
                     .trousers = "steel",
                     .boots = "steel",
                     .breast = "steel",
                     .shoulders = "gold",
                     .cape = "side",
                     .hat = "sallet"},
          .attack = {Moment{0, {.leftHand = {9, -8, 24}, .rightHand = {8, 11, 24}}, {3, 0, 10}},
                     Moment{whenRaised, {.leftHand = {9, -8, 24}, .rightHand = {-3, 12, 38}}, {-9, 1, 4}, 3},
                     Moment{whenStruck, {.leftHand = {9, -8, 24}, .rightHand = {14, 10, 24}, .lean = 4}, {10, 2, -3}, 9}},
          .arm =
              [](Sculpture& model, const Moment& now, const std::string& side)
          {
              addSword(model, now.posture.rightHand, now.weapon, 25);
              // The left hand is the same in all three moments, so the shield keeps its place on
              // the rider while the sword swings. It gets the real side, since the word side is
              // not replaced in here.
              addShield(model, now.posture.leftHand, {0.5, -1, 0}, 8, side);
          },
          .horse = &destrier}},
        {"paladin",
         {.outfit = {.tunic = "side",
                     .sleeves = "steel",
                     .trousers = "steel",
                     .boots = "gold",
                     .breast = "gold",
                     .shoulders = "gold",
                     .cape = "linen",
                     .hat = "sallet"},
          .attack = {Moment{0, {.leftHand = {9, -8, 24}, .rightHand = {6, 11, 22}}, {5, 0, 10}},
                     Moment{whenRaised, {.leftHand = {9, -8, 24}, .rightHand = {-5, 11, 25}}, {10, -1, 1}, 2},
                     Moment{whenStruck, {.leftHand = {9, -8, 24}, .rightHand = {10, 10, 25}, .lean = 4}, {10, -1, 0}, 10}},
          .arm =
              [](Sculpture& model, const Moment& now, const std::string& side)
          {
              // The lance hardly turns between raised and struck; the thrust comes from moving it.
              // The hand goes from -5 to 10 and the advance from 2 to 10, which carries it 15 + 8
              // = 23 forwards.
              addSpear(model, now.posture.rightHand, now.weapon, 14, 39);
              addShield(model, now.posture.leftHand, {0.5, -1, 0}, 8, side);
          },
          .horse = &whiteHorse}},
        {"hero",
         {.outfit = {.tunic = "side",
                     .sleeves = "skin",
                     .trousers = "skin",
                     .boots = "bronze",
                     .breast = "gold",
                     .cape = "side",
                     .beard = "hair",
                     .hat = "crest"},
          .attack = {Moment{0, {.leftHand = {9, -10, 23}, .rightHand = {8, 11, 21}}, {4, 3, 9}},
                     Moment{whenRaised, {.leftHand = {9, -8, 25}, .rightHand = {-4, 9, 39}, .lean = -2}, {-9, -2, 1}},
                     Moment{whenStruck,
                            {.leftHand = {2, -12, 22},
                             .rightHand = {15, 3, 20},
                             .leftFoot = {-6, -4, 0},
                             .rightFoot = {8, 4, 0},
                             .lean = 5,
                             .crouch = 2},
                            {10, -5, -3},
                            4}},
          .arm =
              [](Sculpture& model, const Moment& now, const std::string& side)
          {
              addSword(model, now.posture.rightHand, now.weapon, 30);
              // Unlike the riders' shields this one moves: the left hand goes back from 9 to 2 and
              // outwards from -8 to -12 as the sword comes forward.
              addShield(model, now.posture.leftHand, {1, -0.8, 0}, 9.5, side);
          }}},
    };
    const auto found = troops.find(name);
    if (found == troops.end())
    {
        throw std::runtime_error("no troop is called '" + name + "'");
    }
    return found->second;
}

// Goes from rest to raised, on to struck, stays there for a while and returns to rest. A time of
// 1/7 is halfway to raised.
Moment momentAt(const std::array<Moment, 3>& attack, double time)
{
    const auto& [rest, raised, struck] = attack;
    if (time <= raised.time)
    {
        return between(rest, raised, time);
    }
    if (time <= struck.time)
    {
        return between(raised, struck, time);
    }
    // Rest comes again at time 1, so the end of the attack joins up with its beginning.
    Moment end = rest;
    end.time = 1;
    Moment held = struck;
    // The blow stands until 3/7 + 0.15, about 0.58, because between() holds its first moment
    // before that time. Halfway back is at about 0.79. The sum has to stay below 1.
    held.time = struck.time + 0.15;
    return between(held, end, time);
}

// The model's place is left at the fighter's foot, or at the rider's raised one, so a caller that
// adds more has to set it again.
void addFighter(Sculpture& model, const Troop& troop, const std::string& side, const Moment& now, Spot place,
                const Gait& gait)
{
    const auto dyed = [&](const std::string& cloth) { return cloth == "side" ? side : cloth; };
    // The advance moves horse, rider and arms together.
    Spot foot = place + Spot(now.advance, 0, 0);
    Posture posture = now.posture;
    if (troop.horse)
    {
        Horse horse = *troop.horse;
        horse.cloth = dyed(horse.cloth);
        horse.phase = 0.5 + gait.step * fullTurn;
        horse.stride = gait.stride;
        horse.lift = gait.lift;
        model.place(foot);
        addHorse(model, horse);
        // The rider is lifted by the same amount as the horse, or he would sink into the saddle in
        // a gallop.
        foot += Spot(-2, 0, saddleHeight + gait.lift);
        // Feet beside the horse replace those of the posture, so feet in the table have no effect
        // for riders.
        posture.leftFoot = {5, -10, 3};
        posture.rightFoot = {5, 10, 3};
    }
    Outfit outfit = troop.outfit;
    outfit.tunic = dyed(outfit.tunic);
    outfit.cape = dyed(outfit.cape);
    // Set anew because a rider's foot is now above the horse's. Parts already added stay where
    // they are.
    model.place(foot);
    addPerson(model, outfit, posture);
    // The arms get the moment itself, with the posture's hands and time unchanged. The feet set
    // for riders above are not in it, so an arm function can't rely on them.
    Moment held = now;
    held.weapon = cv::normalize(now.weapon);
    troop.arm(model, held, side);
}

} // namespace art
