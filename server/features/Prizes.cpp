#include "server/features/Prizes.h"

#include "conf/GameDefine.h"
#include "config/BuildingConfig_en.h"
#include "config/BuildingDefine.h"
#include "config/HeroImgConfig.h"
#include "config/ItemConfig.h"
#include "config/LordLimits.h"
#include "config/MaterialTipsConfig.h"
#include "config/ShardConfig.h"
#include "server/features/EquipmentStore.h"
#include "server/features/Heroes.h"
#include "server/features/Lords.h"
#include "server/features/Mails.h"
#include "server/features/alliances/Points.h"
#include "server/world/Economy.h"

#include <algorithm>
#include <array>
#include <limits>
#include <stdexcept>

namespace practice
{

namespace
{

/// Awards may name an item by the lower number of the two that it has.
int itemOf(const Prize& prize)
{
    return prize.id < 100 ? prize.id + 100 : prize.id;
}

/// Heroes are known by their pictures. A card shows none: luck decides who comes.
int pictureOf(const Prize& prize)
{
    return prize.type == GameDefine::AwardType_HeroPicture ? prize.id : HeroImgConfig::getHeroPicID(prize.id);
}

struct Payment
{
    World& world;
    Lord& lord;
    City& city;
    const Prize& prize;
};

void add(int& total, int count)
{
    constexpr std::int64_t most = std::numeric_limits<int>::max();
    total = static_cast<int>(std::clamp<std::int64_t>(std::int64_t(total) + count, 0, most));
}

void payCoins(const Payment& payment)
{
    add(payment.lord.coins, payment.prize.count);
}

void payPremium(const Payment& payment)
{
    add(payment.lord.premium, payment.prize.count);
}

void payPrestige(const Payment& payment)
{
    earnPrestige(payment.world, payment.lord, payment.prize.count);
}

void payAlliancePoints(const Payment& payment)
{
    earnAlliancePoints(payment.world, payment.lord, payment.prize.count);
}

void payMaterial(const Payment& payment)
{
    add(payment.lord.materials[payment.prize.id], payment.prize.count);
}

/// As many shards as make a whole become it. It comes by mail, where a hero waits for a seat.
void joinShards(World& world, Lord& lord, const ShardInfo& shard)
{
    const int type =
        shard.type == ShardInfo::hero ? GameDefine::AwardType_Hero : GameDefine::AwardType_Equipment;
    int& owned = lord.items.at(shard.itemID);
    for (; owned >= shard.shard; owned -= shard.shard)
    {
        deliver(world, lord,
                gift(shard.name, "You have found all " + std::to_string(shard.shard) + " shards.",
                     {{type, shard.wholeId()}}));
    }
}

/// Shards lie among the items.
void payItem(const Payment& payment)
{
    const int item = itemOf(payment.prize);
    add(payment.lord.items[item], payment.prize.count);
    if (const ShardInfo* const shard = ShardConfig::find(item))
    {
        joinShards(payment.world, payment.lord, *shard);
    }
}

/// The bits of a resource award, from the first.
constexpr std::array resources{food, lumber, iron, stone};

void payResources(const Payment& payment)
{
    const auto& [world, lord, city, prize] = payment;
    economy::gather(city, world.now);
    for (std::size_t bit = 0; bit < resources.size(); ++bit)
    {
        economy::store(city, resources[bit], (prize.id >> bit & 1) != 0 ? prize.count : 0);
    }
}

void payTroops(const Payment& payment)
{
    economy::gather(payment.city, payment.world.now); // They eat from now on.
    add(economy::unitsOf(payment.city, payment.prize.id), payment.prize.count);
}

void payEquipment(const Payment& payment)
{
    const auto& [world, lord, city, prize] = payment;
    for (int i = 0; i < prize.count; ++i)
    {
        lord.equipment.push_back({.id = world.nextId(), .configId = prize.id});
    }
    for (int i = 0; i > prize.count; --i)
    {
        const auto piece = std::ranges::find(lord.equipment, prize.id, &Equipment::configId);
        lord.equipment.erase(piece, piece == lord.equipment.end() ? piece : piece + 1);
    }
}

void payHero(const Payment& payment)
{
    const auto& [world, lord, city, prize] = payment;
    const int picture = pictureOf(prize);
    for (int i = 0; i < prize.count; ++i)
    {
        lord.heroes.push_back(newHero(world, city.id, picture));
    }
    for (int i = 0; i > prize.count; --i)
    {
        const auto hero = std::ranges::find(lord.heroes, picture, &Hero::picture);
        dismissHero(lord, hero == lord.heroes.end() ? 0 : hero->id);
    }
}

std::string nameOfItem(const Prize& prize)
{
    if (const ItemInfo* const info = ItemConfig::find(itemOf(prize)))
    {
        return info->name;
    }
    const ShardInfo* const shard = ShardConfig::find(prize.id);
    return shard ? shard->name + " Shard" : ""; // Not yet the whole of it.
}

std::string nameOfHero(const Prize& prize)
{
    const ShardInfo* const known = findKnownHero(pictureOf(prize));
    return known ? known->name : "Hero"; // Luck decides who comes.
}

std::string nameOfResources(const Prize& prize)
{
    switch (prize.id)
    {
    case GameDefine::AwardType_Resource_Food:
        return "Food";
    case GameDefine::AwardType_Resource_Wood:
        return "Lumber";
    case GameDefine::AwardType_Resource_Iron:
        return "Iron";
    case GameDefine::AwardType_Resource_Stone:
        return "Stone";
    default:
        return "Resources"; // Several.
    }
}

std::string nameOfMaterial(const Prize& prize)
{
    const MaterialShowTipsVO* const material = MaterialTipsConfig::lanMap().get(prize.id);
    return material ? material->materialName : "";
}

std::string nameOfEquipment(const Prize& prize)
{
    const EquipmentVO* const piece = findPiece(prize.id);
    return piece ? piece->name : "";
}

std::string nameOfTroops(const Prize& prize)
{
    const ConstructInfo* const troops = BuildingConfig_en::find(prize.id);
    return troops && prize.id >= BuildingDefine::MinID_ChengFang ? troops->name : "";
}

/// Everything about one type of prize.
struct Kind
{
    int type;
    Change change;
    void (*pay)(const Payment& payment);
    std::string_view name;
    std::string (*nameOf)(const Prize& prize) = nullptr; ///< For types that have several.
};

constexpr std::array kinds{
    Kind{GameDefine::AwardType_Coin, Change::balance, payCoins, "Coins"},
    Kind{GameDefine::AwardType_Resource, Change::city, payResources, "", nameOfResources},
    Kind{GameDefine::AwardType_Material, Change::materials, payMaterial, "", nameOfMaterial},
    Kind{GameDefine::AwardType_Item, Change::items, payItem, "", nameOfItem},
    Kind{GameDefine::AwardType_Equipment, Change::equipment, payEquipment, "", nameOfEquipment},
    Kind{GameDefine::AwardType_Hero, Change::heroes, payHero, "", nameOfHero},
    Kind{GameDefine::AwardType_Chest, Change::items, payItem, "", nameOfItem},
    Kind{GameDefine::AwardType_Soliders, Change::city, payTroops, "", nameOfTroops},
    Kind{GameDefine::AwardType_Rcash, Change::balance, payPremium, "Q-Cash"},
    Kind{GameDefine::AwardType_Solider, Change::city, payTroops, "", nameOfTroops},
    Kind{GameDefine::AwardType_EquipmentShard, Change::items, payItem, "", nameOfItem},
    Kind{GameDefine::AwardType_HeroShard, Change::items, payItem, "", nameOfItem},
    Kind{GameDefine::AwardType_HeroCard, Change::heroes, payHero, "Hero"},
    Kind{GameDefine::AwardType_HeroPicture, Change::heroes, payHero, "", nameOfHero},
    Kind{GameDefine::AwardType_Prestige, Change::player, payPrestige, "Prestige"},
    Kind{GameDefine::AwardType_AlliancePoint, Change::player, payAlliancePoints, "Alliance points"},
    Kind{GameDefine::AwardType_Troops, Change::city, payTroops, "", nameOfTroops},
};

/// Null for types that nobody knows.
const Kind* kindOf(const Prize& prize)
{
    const auto kind = std::ranges::find(kinds, prize.type, &Kind::type);
    return kind == kinds.end() ? nullptr : &*kind;
}

/// Empty when there is no such prize.
std::string nameOf(const Prize& prize)
{
    const Kind* const kind = kindOf(prize);
    return !kind ? "" : kind->nameOf ? kind->nameOf(prize) : std::string(kind->name);
}

/// Lords of older world files may hold more than make a whole.
void joinOldShards(World& world, Lord& lord, Deed deed)
{
    if (deed == Deed::login)
    {
        for (const auto& [item, count] : lord.items)
        {
            if (const ShardInfo* const shard = ShardConfig::find(item))
            {
                joinShards(world, lord, *shard);
            }
        }
    }
}

/// /operator/give?lord=Wendel&type=4&id=156&count=2. A negative count takes away.
void give(const WebCall& call)
{
    grant(call.world, call.lord(), prizeIn(call));
}

} // namespace

Prize prizeIn(const WebCall& call)
{
    const Prize prize{call.number("type", 0), call.number("id", 0), call.number("count", 1)};
    if (nameOf(prize).empty())
    {
        throw WebError("there is no prize of that type and id");
    }
    return prize;
}

void grant(World& world, Lord& lord, const Prize& prize, City* city)
{
    if (nameOf(prize).empty())
    {
        throw std::invalid_argument("there is no prize of type " + std::to_string(prize.type) + " and id " +
                                    std::to_string(prize.id));
    }
    const Kind& kind = *kindOf(prize);
    kind.pay({world, lord, city ? *city : lord.cities.front(), prize});
    announce(world, lord, {kind.change});
}

Record describe(const Prize& prize)
{
    return Record::defaults("prizeitem")
        .set("type", prize.type)
        .set("id", prize.id)
        .set("count", prize.count)
        .set("info", nameOf(prize));
}

std::vector<Record> describeAll(std::span<const Prize> prizes)
{
    std::vector<Record> records;
    std::ranges::transform(prizes, std::back_inserter(records),
                           [](const Prize& prize) { return describe(prize); });
    return records;
}

std::vector<Record> grantAll(World& world, Lord& lord, std::span<const Prize> prizes, City* city)
{
    for (const Prize& prize : prizes)
    {
        grant(world, lord, prize, city);
    }
    return describeAll(prizes);
}

bool hasSeatsFor(const Lord& lord, std::span<const Prize> prizes)
{
    std::int64_t coming = 0;
    for (const Prize& prize : prizes)
    {
        const Kind* const kind = kindOf(prize);
        coming += kind && kind->pay == payHero ? prize.count : 0;
    }
    // Lords who have won more heroes than they have seats may still take whatever needs none.
    return coming <= 0 || std::int64_t(lord.heroes.size()) + coming <= LordLimits::heroes;
}

Feature prizes()
{
    return {.name = "prizes", .afterDeed = joinOldShards, .commands = {{"give", give}}};
}

} // namespace practice
