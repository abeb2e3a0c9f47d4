/*
 * Fills each zone with lords that follow from zone and number alone. The first numbers are
 * acquaintances with fixed names and ranks, the others take names from a table, and the last ones
 * rule the nations. Prestige is settled first, the level is looked up from it, and the level then
 * decides how many cities there are and how large. All lords of a zone share one Settlement, and
 * the alliances are founded once they are all in the world.
 */
#include "server/features/Neighbours.h"

#include "config/UserRank.h"
#include "server/features/NeighbourCities.h"
#include "server/features/alliances/Beginnings.h"
#include "server/world/Fate.h"
#include "server/world/Land.h"
#include "utils/Table.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

struct Person
{
    std::string name;
    bool isLady = false;
};

/// Those whom everybody knows. They live in every zone, and new lords find them among their friends.
struct Acquaintance
{
    std::string_view name;
    int level;
    int portrait;
    bool isLady;
};

constexpr std::array acquaintances{
    Acquaintance{"Aldric", 4, 0, false},   Acquaintance{"Berta", 7, 1, true},
    Acquaintance{"Conrad", 2, 2, false},   Acquaintance{"Dagmar", 11, 0, true},
    Acquaintance{"Eckbert", 1, 3, false},  Acquaintance{"Frieda", 6, 2, true},
    Acquaintance{"Gerold", 9, 4, false},   Acquaintance{"Hedwig", 3, 3, true},
    Acquaintance{"Ivo", 15, 1, false},     Acquaintance{"Jutta", 5, 4, true},
    Acquaintance{"Kuno", 8, 2, false},     Acquaintance{"Luitgard", 12, 0, true},
    Acquaintance{"Meinhard", 2, 0, false}, Acquaintance{"Notburga", 10, 1, true},
    Acquaintance{"Ortwin", 18, 3, false},  Acquaintance{"Petrissa", 4, 2, true},
    Acquaintance{"Radulf", 6, 4, false},   Acquaintance{"Sieglinde", 13, 3, true},
    Acquaintance{"Tankred", 3, 1, false},  Acquaintance{"Ute", 7, 4, true},
};

static_assert(acquaintances.size() == acquaintanceCount);

std::vector<Person> readPeople()
{
    // Nine letters, an underline and a surname of up to four make 14.
    constexpr std::size_t longest = 9; // With a surname it still fits.
    std::vector<Person> people;
    for (const TableRow& row : Table("tables/given-names.tsv"))
    {
        if (row.getText("name").size() <= longest)
        {
            people.push_back({row.getText("name"), row.getInt("isLady") == 1});
        }
    }
    return people;
}

/// With a surname, so that every plain name is left to players. Nobody is called like somebody else, in
/// whichever zone.
Person choosePerson(int zone, int number)
{
    constexpr std::array surnames{"Ash",  "Elm",  "Fox",  "Hill", "Hart", "Kite",
                                  "Lake", "Mill", "Pike", "Reed", "Wood"};
    constexpr int step = 7; // Several times through the alphabet.
    static const std::vector<Person> people = readPeople();
    // Counts through all zones, so that zone 2 goes on where zone 1 ends: its number 20 is place
    // 220.
    const int place = (zone - 1) * neighboursInZone + number;
    // Given names and surnames repeat after different numbers of places. A pair comes back only
    // when both cycles end together, so the length of the table matters for names that must
    // differ.
    Person person = people.at(place * step % static_cast<int>(people.size()));
    person.name += std::string("_") + surnames[place % surnames.size()];
    return person;
}

/// Few are far above the middle, or far below.
int spread(int middle, Fate& fate)
{
    const int factor = fate.pick(1, 100); // By itself: compilers disagree on what they read first.
    // Around 2000, a factor of 50 and a divisor of 25 give 4000; the ends are 20 and 200000. The
    // product is an int, so the middle must stay below about 21 million.
    return middle * factor / fate.pick(1, 100);
}

Lord makeNeighbour(Settlement& settlement, int zone, int number)
{
    constexpr int middling = 2000;
    constexpr int wellOff = 5'000'000;
    constexpr int nations = capitals.size();
    const bool isKnown = number < acquaintanceCount;
    Fate fate{zone, number};
    Lord lord{.id = neighbourId(zone, number)};
    // Some live among another nation.
    const bool isFromElsewhere = fate.pick(0, 2) == 0 && !Settlement::isRuler(number);
    // Changes the nation of the lord but not the home: the cities still go to the capital that the
    // number points to. The draw may also hit that same nation.
    lord.nation = isFromElsewhere ? fate.pick(1, nations) : number % nations + 1;
    if (isKnown)
    {
        const Acquaintance& known = acquaintances[number];
        lord.name = known.name;
        lord.sex = known.isLady ? 1 : 0;
        lord.portrait = known.portrait;
        // The level isn't set here. Prestige starts at what the rank needs, and the level is
        // looked up from it below.
        lord.prestige = UserRank::find(UserRank::nobility, known.level)->needpoint + fate.pick(0, 99);
    }
    else
    {
        const Person person = choosePerson(zone, number);
        lord.name = person.name;
        lord.sex = person.isLady ? 1 : 0;
        lord.portrait = fate.pick(0, 4);
        lord.prestige = spread(middling, fate);
        // The draw above is made for rulers too and then replaced by 600000 to 900000.
        lord.prestige = Settlement::isRuler(number) ? 1000 * fate.pick(600, 900) : lord.prestige;
    }
    lord.level = UserRank::findByPrestige(lord.prestige)->rank;
    lord.coins = spread(wellOff, fate);
    // Needs the level, from which the number and size of the cities follow.
    lord.cities = settlement.settle(lord, number);
    return lord;
}

} // namespace

void inviteNeighbours(World& world)
{
    for (int zone = 1; zone <= zoneCount; ++zone)
    {
        Settlement settlement(zone);
        for (int number = 0; number < neighboursInZone; ++number)
        {
            // Made even for lords whom the world file knows. Leaving them out would shift the
            // places around the capitals, and with them the cities of all who come later.
            Lord neighbour = makeNeighbour(settlement, zone, number);
            world.lords.emplace(neighbour.id, std::move(neighbour)); // Unless the world file knows them.
        }
        foundAlliances(world, zone);
    }
}

} // namespace practice
