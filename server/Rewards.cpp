#include "server/Rewards.h"

#include "conf/GameDefine.h"
#include "config/ItemConfig.h"
#include "config/MaterialTipsConfig.h"
#include "config/ShardConfig.h"
#include "config/TreaConfig.h"
#include "server/Economy.h"
#include "server/Heroes.h"
#include "server/Lords.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

struct Chance
{
    int chest;
    Prize prize;
};

constexpr int coin = GameDefine::AwardType_Coin;
constexpr int item = GameDefine::AwardType_Item;

/// A chest holds one of its rows.
constexpr std::array chances{
    Chance{155, {coin, 0, 1000}},  Chance{167, {item, 2200, 2}},  Chance{167, {item, 2301, 2}},
    Chance{167, {item, 2402, 2}},  Chance{168, {item, 2203, 3}},  Chance{168, {item, 2204, 2}},
    Chance{168, {item, 2500, 3}},  Chance{169, {item, 1110, 2}},  Chance{169, {item, 1111, 2}},
    Chance{170, {item, 1114, 2}},  Chance{170, {item, 1115, 2}},  Chance{171, {coin, 0, 10000}},
    Chance{171, {coin, 0, 20000}}, Chance{172, {coin, 0, 80000}}, Chance{172, {coin, 0, 120000}},
    Chance{173, {item, 103, 5}},   Chance{173, {item, 126, 3}},   Chance{173, {item, 183, 5}},
    Chance{174, {item, 105, 5}},   Chance{174, {item, 129, 4}},   Chance{174, {item, 192, 2}},
    Chance{175, {coin, 0, 500}},   Chance{175, {item, 101, 3}},   Chance{175, {item, 326, 1}},
};

/// Awards may name an item by the lower number of the two that it has.
int itemOf(const Prize& prize)
{
    return prize.id < 100 ? prize.id + 100 : prize.id;
}

std::string nameOfItem(int id)
{
    const auto shard = std::ranges::find(ShardConfig::ShardArr(), id, &ShardInfo::itemID);
    const ItemInfo* const info = ItemConfig::find(id);
    if (info)
    {
        return info->name;
    }
    return shard == ShardConfig::ShardArr().end() ? "" : shard->name;
}

std::string nameOf(const Prize& prize)
{
    switch (prize.type)
    {
    case GameDefine::AwardType_Coin:
        return "Coins";
    case GameDefine::AwardType_Rcash:
        return "Q-Cash";
    case GameDefine::AwardType_Prestige:
        return "Prestige";
    case GameDefine::AwardType_Resource:
        return "Resources";
    case GameDefine::AwardType_Material:
    {
        const MaterialShowTipsVO* const material = MaterialTipsConfig::lanMap().get(prize.id);
        return material ? material->materialName : "";
    }
    case GameDefine::AwardType_Equipment:
    {
        const EquipmentVO* const piece = TreaConfig::ShopTreaMap().get(prize.id);
        return piece ? piece->name : "";
    }
    default:
        return nameOfItem(itemOf(prize));
    }
}

/// The bits of a resource award, from the first.
constexpr std::array resources{food, lumber, iron, stone};

void grantResources(World& world, City& city, const Prize& prize)
{
    economy::gather(city, world.now);
    for (std::size_t bit = 0; bit < resources.size(); ++bit)
    {
        economy::receive(city, resources[bit], (prize.id >> bit & 1) != 0 ? prize.count : 0);
    }
}

} // namespace

std::vector<Prize> drawPrizes(World& world, int chest)
{
    std::vector<Prize> possible;
    for (const Chance& chance : chances)
    {
        if (chance.chest == chest)
        {
            possible.push_back(chance.prize);
        }
    }
    std::vector<Prize> drawn;
    std::ranges::sample(possible, std::back_inserter(drawn), 1, world.luck);
    return drawn;
}

void grant(World& world, Lord& lord, const Prize& prize)
{
    switch (prize.type)
    {
    case GameDefine::AwardType_Coin:
        lord.coins += prize.count;
        return;
    case GameDefine::AwardType_Rcash:
        lord.premium += prize.count;
        return;
    case GameDefine::AwardType_Prestige:
        earnPrestige(world, lord, prize.count);
        return;
    case GameDefine::AwardType_Resource:
        grantResources(world, lord.cities.front(), prize);
        return;
    case GameDefine::AwardType_Material:
        lord.materials[prize.id] += prize.count;
        return;
    case GameDefine::AwardType_Item:
        lord.items[itemOf(prize)] += prize.count;
        return;
    case GameDefine::AwardType_Equipment:
        lord.equipment.push_back({.id = world.nextId(), .configId = prize.id});
        return;
    case GameDefine::AwardType_Hero:
        lord.heroes.push_back(newHero(world, lord.cities.front().id, prize.id));
        return;
    }
}

Record describe(const Prize& prize)
{
    return Record("prizeitem")
        .set("ver", 1)
        .set("type", prize.type)
        .set("id", prize.id)
        .set("count", prize.count)
        .set("info", nameOf(prize));
}

} // namespace practice
