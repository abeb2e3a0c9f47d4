/*
 * Works out all that a stronghold is from its number and its form: name, tale, army, price and
 * prizes. Nothing is stored. Each method seeds a Fate of its own, and the second seed value keeps
 * the draws of one method apart from those of another. Name and description are seeded with the
 * number, so both forms share them; army and prizes are seeded with the id and can differ. Adding,
 * removing or reordering draws changes what existing strongholds look like.
 */
#include "server/features/Strongholds.h"

#include "conf/GameDefine.h"
#include "server/world/Fate.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace practice
{

namespace
{

// Must stay above the count of 1250, or common and elite ids would overlap. Elite number 30 has
// the id 10030.
constexpr int firstEliteId = 10'000;
// Castles stand at places 0, 4, 8 and so on up to 24, which makes seven on a map. The list of
// castle names and lastCastle rely on that number.
constexpr int castleDistance = 4;

constexpr std::array people{"Ash",   "Badger", "Crow",   "Drum", "Elk",   "Fox",  "Grim",
                            "Hawk",  "Iron",   "Jackal", "Kite", "Lynx",  "Moth", "Nettle",
                            "Otter", "Raven",  "Stoat",  "Toad", "Viper", "Wolf"};
constexpr std::array posts{"Post", "Watch", "Gate", "Ditch", "Camp", "Mound", "Fence", "Ford", "Rock", "Den"};
constexpr std::array castles{"Keep", "Hold", "Burg", "Castle", "Fort", "Citadel", "Throne"};

constexpr std::array postTales{
    "They took the bridge toll and never built the bridge.",
    "Smoke by day, songs by night. Their neighbors would like some sleep.",
    "The scouts counted twice and got two numbers. Take enough soldiers for both.",
    "A fence, a fire and very bad manners.",
    "Whoever holds this place sees you coming. Wave, and keep marching.",
    "They say that the soup is excellent. Nobody has come back with the recipe.",
    "The road leads straight through their camp. They charge extra for that.",
    "Somebody here owes your miller forty sacks of flour.",
};
constexpr std::array castleTales{
    "Thick walls and a chief who collects helmets. Yours would look good on his shelf.",
    "The gate is oak, the bolts are iron, and the cook throws pans.",
    "Every road of this country ends at its gate. So did the last three armies.",
    "Their treasury is full. Their patience is not.",
    "The banner says that nobody ever took this castle. It is an old banner.",
};

struct Troop
{
    int kind;     ///< Its place in lists of troops.
    float weight; ///< Compared with a man on foot, how many there are.
};

/// In the order in which the maps bring them: militia, pikemen, archers, riders, engines.
constexpr std::array troops{Troop{12, 1},   Troop{4, 1},    Troop{5, 1},     Troop{6, 0.9F}, Troop{7, 0.8F},
                            Troop{8, 0.7F}, Troop{9, 0.6F}, Troop{10, 0.5F}, Troop{11, 0.4F}};
constexpr std::size_t mostKinds = 5; ///< The game has room for so many pictures.

template<std::size_t Count>
std::string pick(Fate& fate, const std::array<const char*, Count>& words)
{
    return words[fate.pick(0, Count - 1)];
}

// One bit stands for one resource; the callers pass 1, 2, 4 or 8.
Prize resources(int bits, int count)
{
    return {GameDefine::AwardType_Resource, bits, count};
}

// The list must not be empty, as the last index is its size less one.
int choose(Fate& fate, std::initializer_list<int> ids)
{
    return ids.begin()[fate.pick(0, static_cast<int>(ids.size()) - 1)];
}

/// What only castles have, by their place on the way: shards, then a piece of equipment, at last a hero.
std::vector<Prize> treasuresOf(const Stronghold& castle, bool isFirstTime)
{
    constexpr int lastCastle = 7;
    Fate fate{castle.id(), 3};
    const int shards = castle.isElite ? 4 : 2;
    // Odd castles give equipment shards, even ones hero shards. This draw comes first whether or
    // not it is the first win, so later wins bring the same shards.
    std::vector<Prize> treasures{castle.castle() % 2 == 1
                                     ? Prize{GameDefine::AwardType_EquipmentShard,
                                             choose(fate, {1110, 1120, 1130, 1140, 1150}), shards}
                                     : Prize{GameDefine::AwardType_HeroShard,
                                             choose(fate, {2200, 2205, 2301, 2400, 2405, 2502}), shards}};
    if (isFirstTime && castle.castle() == lastCastle)
    {
        treasures.push_back({GameDefine::AwardType_Hero, choose(fate, {200, 201, 205, 400})});
    }
    else if (isFirstTime)
    {
        // The map raises the id within its family by one for each eight maps, at most by 5: 110
        // stays 110 on map 7, becomes 112 on map 20 and 115 from map 40 on.
        treasures.push_back(
            {GameDefine::AwardType_Equipment,
             choose(fate, {110, 120, 130, 140, 150, 160, 170}) + std::min(castle.map() / 8, 5)});
    }
    return treasures;
}

} // namespace

std::optional<Stronghold> Stronghold::find(int id)
{
    // Id 10000 itself counts as common and is refused below, because it is beyond the last number.
    // Zero and negative ids are refused as well.
    const bool isElite = id > firstEliteId;
    const Stronghold found{isElite ? id - firstEliteId : id, isElite};
    return found.number >= 1 && found.number <= count ? std::optional(found) : std::nullopt;
}

int Stronghold::id() const
{
    return number + (isElite ? firstEliteId : 0);
}

int Stronghold::castle() const
{
    // Place 0 is castle 1, place 4 is castle 2 and place 24 is castle 7; place 5 gives 0, a post.
    return place() % castleDistance == 0 ? place() / castleDistance + 1 : 0;
}

std::string Stronghold::name() const
{
    Fate fate{number};
    // Drawn in a statement of its own, because C++ doesn't fix which side of a plus is worked out
    // first, and the order of draws decides the name.
    const std::string first = pick(fate, people);
    return first + " " + (castle() > 0 ? castles[castle() - 1] : pick(fate, posts));
}

std::string Stronghold::description() const
{
    Fate fate{number, 1};
    return castle() > 0 ? pick(fate, castleTales) : pick(fate, postTales);
}

/// The way gets steadily harder. Castles hold several times as many as the posts around them. Only the very
/// first is nearly empty: whoever has overlooked the Spear Militia wins there, too.
battle::Army Stronghold::army() const
{
    // Number 16 is a post: 16 to the power of 1.25 is 32, which gives 320 soldiers, or 800 in the
    // elite form. Number 1 gets 10 * 0.3 = 3.
    const double onTheWay = 10 * std::pow(number, 1.25);
    const double share = number == 1 ? 0.3 : castle() > 0 ? 4.5 : 1;
    const double soldiers = onTheWay * share * (isElite ? 2.5 : 1);
    // Map 1 knows the first three troops, and from map 7 on all nine are known.
    const std::size_t known = std::min<std::size_t>(map() + 2, troops.size());
    // The variety grows along a map and from map to map. Place 15 of map 1 would have 1 + 3 + 0 =
    // 4 kinds, but three are known there.
    const std::size_t kinds = std::min({std::size_t(1 + place() / 4 + map() / 2), known, mostKinds});

    battle::Army army{.attackPercent = number / 10, .defensePercent = number / 10, .isWild = true};
    const int first = Fate{id(), 2}.pick(0, static_cast<int>(known) - 1);
    for (std::size_t index = 0; index < kinds; ++index)
    {
        // Starts anywhere among the known troops and wraps around. As there are no more kinds than
        // known troops, none comes twice and overwrites its own entry.
        const Troop& troop = troops[(first + index) % known];
        army.troops[troop.kind] =
            std::max(1, static_cast<int>(soldiers * troop.weight / static_cast<double>(kinds)));
    }
    return army;
}

int Stronghold::tokens() const
{
    return (castle() > 0 ? 2 : 1) * (isElite ? 2 : 1);
}

std::vector<Prize> Stronghold::prizes(bool isFirstTime) const
{
    Fate fate{id(), 4};
    // Number 5 is a castle, so it is worth (40 + 10) * 3 = 150 coins, or 300 when elite, and eight
    // times as much of each resource.
    const int worth = (40 + number * 2) * (castle() > 0 ? 3 : 1) * (isElite ? 2 : 1);
    std::vector<Prize> prizes{{GameDefine::AwardType_Coin, 0, worth}};
    if (castle() > 0)
    {
        const int first = fate.pick(0, 3);
        prizes.push_back(resources(1 << first, worth * 8));
        // The next resource in the circle, so the two always differ: after 3 comes 0, which gives
        // the bits 8 and 1.
        prizes.push_back(resources(1 << (first + 1) % 4, worth * 8));
        std::ranges::copy(treasuresOf(*this, isFirstTime), std::back_inserter(prizes));
    }
    else
    {
        prizes.push_back(resources(1 << fate.pick(0, 3), worth * 8));
        prizes.push_back(fate.pick(0, 1) == 0
                             ? Prize{GameDefine::AwardType_Item, choose(fate, {101, 107, 126, 137, 191}), 1}
                             : Prize{GameDefine::AwardType_Material, choose(fate, {100, 101, 200, 201}), 2});
    }
    return prizes;
}

/// No two maps share theirs: there are seventeen first words, and the last one changes with the country.
std::string nameOfMap(int map)
{
    constexpr std::array firstWords{"Heron",  "Widow's", "Thorn",   "Hermit's", "Silver",   "Miller's",
                                    "Raven",  "Bell",    "Last",    "Wolf",     "King's",   "Falcon",
                                    "Broken", "Old",     "Lantern", "Fox",      "Drummer's"};
    constexpr std::array countries{"Fords", "Hills", "Peaks"};
    // 17 and 3 have no common divisor, so a pair comes back after 51 maps, one more than there
    // are. Map 1 is "Widow's Fords", and map 18 has the same first word but "Peaks".
    return std::string(firstWords[map % firstWords.size()]) + " " + countries[(map - 1) % countries.size()];
}

} // namespace practice
