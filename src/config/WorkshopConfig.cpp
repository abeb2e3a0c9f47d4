#include "config/WorkshopConfig.h"

#include "config/TreaConfig.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace
{

/// For the levels from 0 on, in percent: without stones, and with up to four.
constexpr std::array<std::array<int, WorkshopConfig::mostStones + 1>, WorkshopConfig::topLevel> chances{{
    {95, 105, 115, 125, 135}, {85, 95, 105, 115, 125}, {75, 85, 95, 105, 115}, {70, 80, 90, 100, 110},
    {60, 70, 80, 90, 100},    {30, 40, 50, 60, 70},    {25, 35, 45, 55, 65},   {18, 28, 38, 48, 58},
    {18, 28, 38, 48, 58},     {17, 27, 37, 47, 57},    {17, 27, 37, 47, 57},   {16, 26, 36, 46, 56},
    {16, 26, 36, 46, 56},     {15, 25, 35, 45, 55},    {15, 25, 35, 45, 55},   {14, 24, 34, 44, 54},
    {13, 23, 33, 43, 53},     {11, 21, 31, 41, 51},    {9, 19, 29, 39, 49},
}};

struct StoneRange
{
    int firstLevel;
    int item;
};
constexpr std::array stones{StoneRange{15, 139}, StoneRange{10, 138}, StoneRange{5, 137}, StoneRange{0, 0}};

constexpr std::array masterpieces{710, 720, 730, 740, 750, 760, 770};

/// By the workshop's level: pieces for heroes of this level and above stay locked.
constexpr std::array gates{0, 10, 20, 25, 40, 100};

using WorkshopConfig::DrillingCost;
constexpr std::array firstSocket{DrillingCost{DrillingCost::material, 100, 40},
                                 DrillingCost{DrillingCost::material, 200, 20}};
constexpr std::array secondSocket{DrillingCost{DrillingCost::material, 301, 20},
                                  DrillingCost{DrillingCost::material, 303, 20},
                                  DrillingCost{DrillingCost::material, 201, 20}};
constexpr std::array thirdSocket{
    DrillingCost{DrillingCost::material, 202, 20}, DrillingCost{DrillingCost::material, 302, 10},
    DrillingCost{DrillingCost::material, 203, 10}, DrillingCost{DrillingCost::item, 326, 1}};

constexpr int firstGem = 311;
constexpr int lastGem = 325;

} // namespace

int WorkshopConfig::stoneFor(int level)
{
    const auto range =
        std::ranges::find_if(stones, [level](const StoneRange& each) { return level >= each.firstLevel; });
    return level >= topLevel || range == stones.end() ? 0 : range->item;
}

int WorkshopConfig::chance(int level, int stoneCount, bool hasWand)
{
    constexpr int wandBonus = 5;
    if (level < 0 || level >= topLevel)
    {
        return 0;
    }
    return std::min(chances[level][std::clamp(stoneCount, 0, mostStones)] + (hasWand ? wandBonus : 0), 100);
}

bool WorkshopConfig::canBeEnhanced(int configid)
{
    return std::ranges::find(masterpieces, configid) == masterpieces.end();
}

bool WorkshopConfig::isLocked(int needrank, int workshopLevel)
{
    return needrank >= gates[std::clamp<int>(workshopLevel, 0, gates.size() - 1)];
}

int WorkshopConfig::sellingPrice(int configid, int grade, int level)
{
    if (grade > 1)
    {
        return static_cast<int>(
            std::lround((grade - 1) * 100.0 + std::pow(static_cast<double>(level) + grade, 2.5)));
    }
    const double forLevel = std::pow(level, 2.5);
    const EquipmentVO* const ware = TreaConfig::ShopTreaMap().get(configid);
    return static_cast<int>(ware ? std::lround(ware->price * 0.003 + forLevel) : 3 + std::floor(forLevel));
}

std::span<const DrillingCost> WorkshopConfig::drillingCosts(int openSockets)
{
    switch (openSockets)
    {
    case 0:
        return firstSocket;
    case 1:
        return secondSocket;
    case 2:
        return thirdSocket;
    default:
        return {};
    }
}

WorkshopConfig::Gem WorkshopConfig::gemFamily(int itemID)
{
    const bool isGem = itemID >= firstGem && itemID <= lastGem;
    return isGem ? static_cast<Gem>((itemID - firstGem) / topGemLevel + 1) : Gem::none;
}

int WorkshopConfig::gemLevel(int itemID)
{
    return gemFamily(itemID) == Gem::none ? 0 : (itemID - firstGem) % topGemLevel + 1;
}

WorkshopConfig::Gem WorkshopConfig::gemFor(int place)
{
    // Head, armor, belt, shield, weapon, charm, mount.
    constexpr std::array families{Gem::none,    Gem::defense, Gem::defense, Gem::attack,
                                  Gem::defense, Gem::attack,  Gem::attack,  Gem::speed};
    return place > 0 && place < static_cast<int>(families.size()) ? families[place] : Gem::none;
}
