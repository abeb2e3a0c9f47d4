#include "server/features/Neighbours.h"

#include "config/UserRank.h"
#include "server/features/Alliances.h"
#include "server/features/Cities.h"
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
    std::string_view alliance;
    int portrait;
    bool isLady;
};

constexpr std::array acquaintances{
    Acquaintance{"Aldric", 4, "Oakshield", 0, false},
    Acquaintance{"Berta", 7, "Oakshield", 1, true},
    Acquaintance{"Conrad", 2, "", 2, false},
    Acquaintance{"Dagmar", 11, "Red Lantern", 0, true},
    Acquaintance{"Eckbert", 1, "", 3, false},
    Acquaintance{"Frieda", 6, "Red Lantern", 2, true},
    Acquaintance{"Gerold", 9, "Oakshield", 4, false},
    Acquaintance{"Hedwig", 3, "", 3, true},
    Acquaintance{"Ivo", 15, "Grey Heron", 1, false},
    Acquaintance{"Jutta", 5, "Grey Heron", 4, true},
    Acquaintance{"Kuno", 8, "Grey Heron", 2, false},
    Acquaintance{"Luitgard", 12, "Oakshield", 0, true},
    Acquaintance{"Meinhard", 2, "", 0, false},
    Acquaintance{"Notburga", 10, "Red Lantern", 1, true},
    Acquaintance{"Ortwin", 18, "Red Lantern", 3, false},
    Acquaintance{"Petrissa", 4, "", 2, true},
    Acquaintance{"Radulf", 6, "Grey Heron", 4, false},
    Acquaintance{"Sieglinde", 13, "Oakshield", 3, true},
    Acquaintance{"Tankred", 3, "", 1, false},
    Acquaintance{"Ute", 7, "Grey Heron", 4, true},
};

constexpr int zoneCount = 3;

std::vector<Person> readPeople()
{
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
    const int place = (zone - 1) * neighboursInZone + number;
    Person person = people[place * step % people.size()];
    person.name += std::string("_") + surnames[place % surnames.size()];
    return person;
}

std::string nameCity(Fate& fate)
{
    constexpr std::array beginnings{"Ash",  "Elm",   "Fox",   "Gold", "Grey", "Hazel", "Iron",
                                    "Long", "Marsh", "Mill",  "Oak",  "Pine", "Raven", "Red",
                                    "Salt", "Stone", "Thorn", "West", "Wolf", "Yew"};
    constexpr std::array ends{"bridge", "brook", "dale",  "field", "ford", "gate",
                              "ham",    "mere",  "stead", "ton",   "well", "wick"};
    return std::string(beginnings[fate.pick(0, beginnings.size() - 1)]) + ends[fate.pick(0, ends.size() - 1)];
}

/// Every lord has a square of ten cells a side, and in each quarter of it there is room for a city.
int chooseCell(Fate& fate, int number, int city)
{
    constexpr int nations = capitals.size();
    constexpr int lordsInRow = 6;
    const int place = number / nations;
    const int capital = capitals[number % nations];
    const int x = capital / 1000 + (place % lordsInRow - lordsInRow / 2) * 10 + city % 2 * 5;
    const int y = capital % 1000 + (place / lordsInRow - lordsInRow / 2) * 10 + city / 2 * 5;
    return cellAt(x + fate.pick(0, 4), y + fate.pick(0, 4));
}

/// There are many neighbours and few levels.
const std::vector<Building>& buildingsOfLevel(int level)
{
    static std::map<int, std::vector<Building>> towns;
    std::vector<Building>& town = towns[level];
    if (town.empty())
    {
        town = townOfLevel(level);
    }
    return town;
}

std::vector<City> makeCities(Fate& fate, int zone, int number, int level)
{
    std::vector<City> cities;
    for (int i = 0; i <= std::min(level / 4, 3); ++i)
    {
        const int id =
            firstNeighbour / 2 + (number * 10 + i) * 10 + zone; // Far above those of players' cities.
        City& city = cities.emplace_back(makeCity(id, nameCity(fate), chooseCell(fate, number, i)));
        city.buildings = buildingsOfLevel(std::max(level + 2 - i * 2, 1));
    }
    return cities;
}

Lord makeNeighbour(int zone, int number)
{
    constexpr int middling = 2000;
    const bool isKnown = number < static_cast<int>(acquaintances.size());
    Fate fate{zone, number};
    Lord lord{.id = neighbourId(zone, number), .nation = number % static_cast<int>(capitals.size()) + 1};
    if (isKnown)
    {
        const Acquaintance& known = acquaintances[number];
        lord.name = known.name;
        lord.sex = known.isLady ? 1 : 0;
        lord.portrait = known.portrait;
        lord.prestige = UserRank::find(UserRank::nobility, known.level)->needpoint + fate.pick(0, 99);
        lord.states.get<Membership>().alliance = known.alliance;
    }
    else
    {
        const Person person = choosePerson(zone, number);
        lord.name = person.name;
        lord.sex = person.isLady ? 1 : 0;
        lord.portrait = fate.pick(0, 4);
        lord.prestige = middling * fate.pick(1, 100) / fate.pick(1, 100);
    }
    lord.level = UserRank::findByPrestige(lord.prestige)->rank;
    lord.coins = lord.prestige * fate.pick(1, 20);
    lord.cities = makeCities(fate, zone, number, lord.level);
    return lord;
}

} // namespace

void inviteNeighbours(World& world)
{
    for (int zone = 1; zone <= zoneCount; ++zone)
    {
        for (int number = 0; number < neighboursInZone; ++number)
        {
            const int id = neighbourId(zone, number);
            if (!world.findLord(id))
            {
                world.lords.emplace(id, makeNeighbour(zone, number));
            }
        }
    }
}

} // namespace practice
