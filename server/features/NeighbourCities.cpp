/*
 * Makes the cities of neighbours and lets them recover after play has changed them. Names, levels,
 * troops, forts and stocks are drawn from a Fate seeded with ids, levels or capacities, so what is
 * usual for a city can be worked out again at any time instead of being saved. A Settlement hands
 * out the squares around each capital in turn, so its lords must be settled in the same order each
 * time to get the same cells. Recovery moves a city back towards the usual numbers, by whole
 * hours.
 */
#include "server/features/NeighbourCities.h"

#include "config/BuildingDefine.h"
#include "server/features/Cities.h"
#include "server/features/Neighbours.h"
#include "server/world/Economy.h"
#include "server/world/Fate.h"
#include "server/world/Land.h"
#include "server/world/Terrain.h"

#include <algorithm>

namespace practice
{

namespace
{

/// When a neighbour last looked after a city that play has changed.
struct Recovery
{
    std::int64_t time = 0;

    SAVED_FIELDS(Recovery, time)
};

constexpr std::array capitalNames{"Ulmstead", "Elbhaven", "Pavenna",  "Moldaw",
                                  "Isarburg", "Gothaven", "Marchfeld"};
static_assert(capitalNames.size() == capitals.size());

std::string nameCity(Fate& fate)
{
    constexpr std::array beginnings{"Ash",  "Elm",   "Fox",   "Gold", "Grey", "Hazel", "Iron",
                                    "Long", "Marsh", "Mill",  "Oak",  "Pine", "Raven", "Red",
                                    "Salt", "Stone", "Thorn", "West", "Wolf", "Yew"};
    constexpr std::array ends{"bridge", "brook", "dale",  "field", "ford", "gate",
                              "ham",    "mere",  "stead", "ton",   "well", "wick"};
    return std::string(beginnings[fate.pick(0, beginnings.size() - 1)]) + ends[fate.pick(0, ends.size() - 1)];
}

/// There are many neighbours and few levels.
const std::vector<Building>& buildingsOfLevel(int level)
{
    static std::map<int, std::vector<Building>> towns;
    // Level 0 stays an empty town. References into a std::map hold while it grows, so earlier
    // results remain usable.
    std::vector<Building>& town = towns[level];
    if (town.empty() && level > 0)
    {
        town = townOfLevel(level);
    }
    return town;
}

/// Every city has a square of its own, as wide as this.
constexpr int squareWidth = 4;

/// The squares around a capital, the closest first, as steps from it.
const std::vector<int>& squares()
{
    static const std::vector<int> all = []
    {
        constexpr int farthest = 8;
        constexpr int middle = cellAt(farthest, farthest);
        std::vector<int> sorted;
        for (int x = 0; x <= 2 * farthest; ++x)
        {
            for (int y = 0; y <= 2 * farthest; ++y)
            {
                sorted.push_back(cellAt(x, y));
            }
        }
        // Equal distances are ordered by cell number, as the sort alone doesn't fix their order
        // and places must not move between runs. The middle itself comes first, so place 0 is the
        // capital's own square.
        std::ranges::sort(sorted, {},
                          [](int square) { return std::pair(squaredDistance(square, middle), square); });
        std::ranges::for_each(sorted, [](int& square) { square -= middle; });
        return sorted;
    }();
    return all;
}

/// The first city is the largest, and some of the others have only been founded.
int chooseLevel(Fate& fate, const Lord& lord, int index)
{
    const bool isYoung = index > 0 && fate.pick(0, 2) == 0;
    // A lord of level 12 gets towns of 12, 9, 6 and 3, apart from the young ones. One more city
    // for every four levels keeps this above 0 for the later cities: the second needs level 4 and
    // gets 1.
    return isYoung ? 0 : lord.level - index * 3;
}

/// The better a town, the more kinds of soldiers and the more of each.
std::vector<int> usualTroops(const City& city)
{
    const int level = economy::levelOf(city, BuildingDefine::TownHall);
    // Seeded with the city alone, so the draws repeat at each call and recovery has a fixed aim.
    // At level 10 the first 16 kinds, if there are so many, get 251 times 1 to 12 each.
    Fate fate{city.id};
    std::vector<int> troops(city.armies.size());
    for (int kind = 0; kind < std::min<int>(level + 6, troops.size()); ++kind)
    {
        troops[kind] = (level * level * level / 4 + 1) * fate.pick(1, 12);
    }
    return troops;
}

std::vector<int> usualForts(const City& city)
{
    constexpr int unused = 68 - BuildingDefine::MinID_ChengFang;
    const int level = economy::levelOf(city, BuildingDefine::Wall);
    Fate fate{city.id, level};
    std::vector<int> forts(city.forts.size());
    std::ranges::generate(forts, [&] { return level * fate.pick(0, 12); });
    // Cleared after the draw, so that the forts behind it keep their numbers.
    forts.at(unused) = 0;
    return forts;
}

Amounts usualStock(const City& city)
{
    const int capacity = economy::capacity(city);
    Fate fate{city.id, capacity};
    Amounts stock{};
    std::ranges::generate(stock, [&] { return capacity / 100 * fate.pick(15, 75); });
    return stock;
}

/// Moves every number towards what is usual.
template<class Numbers>
void refill(Numbers& numbers, const Numbers& usual, std::int64_t hours)
{
    constexpr std::int64_t hoursFromNothing = 24;
    for (std::size_t i = 0; i < numbers.size(); ++i)
    {
        const auto most = usual[i];
        // A full day brings back everything, a part of it the same share: after 6 hours, a usual
        // 100 gives 25. So 60 becomes 85, and 90 stops at 100.
        const auto gain = most * std::min(hours, hoursFromNothing) / hoursFromNothing;
        using Number = std::remove_const_t<decltype(most)>;
        // The outer max keeps what is already above the usual number.
        numbers[i] = std::max(numbers[i], static_cast<Number>(std::min<double>(most, numbers[i] + gain)));
    }
}

} // namespace

bool Settlement::isRuler(int number)
{
    // With 200 neighbours and 7 capitals these are 193 to 199. Seven numbers in a row leave seven
    // different remainders, so each nation gets one ruler.
    return number >= neighboursInZone - static_cast<int>(capitals.size());
}

int Settlement::chooseCell(int capital, int place) const
{
    if (place == 0)
    {
        return capital;
    }
    constexpr int tries = 20;
    Fate fate{zone, capital, place};
    const int corner = capital + squares().at(place) * squareWidth;
    int cell = 0;
    // Stops at the first pleasant cell of the square. After 20 draws the last one is taken as it
    // is.
    for (int i = 0; i < tries && (cell == 0 || !isPleasant(zone, cell)); ++i)
    {
        cell = corner + cellAt(fate.pick(0, squareWidth - 1), fate.pick(0, squareWidth - 1));
    }
    return cell;
}

std::vector<City> Settlement::settle(const Lord& lord, int number)
{
    const int nation = number % static_cast<int>(capitals.size());
    std::vector<City> cities;
    for (int i = 0; i <= std::min(lord.level / 4, 3); ++i)
    {
        const bool isCapital = i == 0 && isRuler(number);
        // The counter moves on for each city but a ruler's first, so no two cities share a square
        // around the same capital.
        const int place = isCapital ? 0 : places[nation]++;
        // The last digits tell number, city and zone apart: number 12, second city, zone 3 adds
        // 1213. This needs fewer than ten cities for each lord and fewer than ten zones.
        const int id = firstNeighbour / 2 + (number * 10 + i) * 10 + zone; // Far above players' cities.
        Fate fate{id};
        City& city = cities.emplace_back(makeCity(id, isCapital ? capitalNames[nation] : nameCity(fate),
                                                  chooseCell(capitals[nation], place)));
        // Must come before the next three lines, which read the levels of these buildings.
        city.buildings = buildingsOfLevel(chooseLevel(fate, lord, i));
        city.armies = usualTroops(city);
        city.forts = usualForts(city);
        city.stock = usualStock(city);
    }
    return cities;
}

void recover(const World& world, City& city)
{
    std::int64_t& time = city.states.get<Recovery>().time;
    // The first look finds no time and only starts the clock.
    const std::int64_t hours = time == 0 ? 0 : (world.now - time) / 3600;
    refill(city.armies, usualTroops(city), hours);
    refill(city.forts, usualForts(city), hours);
    refill(city.stock, usualStock(city), hours);
    // Moves on by the hours that were counted, so the rest isn't lost: after 5400 seconds one hour
    // is credited and 1800 seconds wait for the next look.
    time = time == 0 ? world.now : time + hours * 3600;
    city.stockTime = world.now; // What they harvest is counted already.
}

} // namespace practice
