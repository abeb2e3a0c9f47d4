#include "server/features/Items.h"

#include "config/BuffKinds.h"
#include "config/ItemConfig.h"
#include "config/ItemDefine.h"
#include "config/ShardConfig.h"
#include "net/ProtocolCode.h"
#include "server/features/alliances/Points.h"
#include "server/world/Economy.h"
#include "utils/Table.h"

#include <algorithm>
#include <vector>

namespace practice
{

namespace
{

struct Effect
{
    int item;
    ItemEffect effect;
};

const std::vector<Effect>& effects()
{
    static const std::vector<Effect> all = []
    {
        std::vector<Effect> read;
        for (const TableRow& row : Table("tables/item-effects.tsv"))
        {
            read.push_back(
                {row.getInt("itemID"), {row.getText("effect"), row.getInt("amount"), row.getInt("seconds")}});
        }
        return read;
    }();
    return all;
}

/// Null when the item does nothing of that kind.
const ItemEffect* findEffect(int item, std::string_view kind)
{
    const auto entry = std::ranges::find_if(effects(), [item, kind](const Effect& each)
                                            { return each.item == item && each.effect.kind == kind; });
    return entry == effects().end() ? nullptr : &entry->effect;
}

struct Stock
{
    int id;
    int count;
};

constexpr std::array startingItems{
    Stock{101, 5}, Stock{107, 3}, Stock{116, 1},  Stock{120, 2},  Stock{126, 3}, Stock{144, 1}, Stock{150, 2},
    Stock{151, 2}, Stock{152, 1}, Stock{153, 1},  Stock{156, 1},  Stock{162, 1}, Stock{164, 4}, Stock{165, 2},
    Stock{166, 1}, Stock{167, 2}, Stock{179, 1},  Stock{183, 1},  Stock{191, 2}, Stock{195, 1}, Stock{250, 5},
    Stock{311, 3}, Stock{312, 1}, Stock{313, 1},  Stock{314, 1},  Stock{315, 1}, Stock{316, 3}, Stock{317, 1},
    Stock{318, 1}, Stock{319, 1}, Stock{320, 1},  Stock{321, 3},  Stock{322, 1}, Stock{323, 1}, Stock{324, 1},
    Stock{325, 1}, Stock{326, 2}, Stock{1110, 6}, Stock{2200, 8},
};

constexpr std::array startingMaterials{Stock{100, 12}, Stock{101, 3}, Stock{200, 7}, Stock{201, 0},
                                       Stock{307, 1}};

void start(World&, Lord& lord)
{
    for (const Stock& item : startingItems)
    {
        lord.items[item.id] += item.count;
    }
    for (const Stock& material : startingMaterials)
    {
        lord.materials[material.id] += material.count;
    }
}

void grow(World&, Lord& lord)
{
    for (auto& [item, count] : lord.items)
    {
        count *= ShardConfig::find(item) ? 2 : 5; // Not enough shards for a whole hero.
    }
    for (const int item : {155, 179, 183})
    {
        lord.items[item] += 5;
    }
    for (auto& [material, count] : lord.materials)
    {
        count += 100;
    }
    lord.materials[307] = 1200; // Lava Souls, for the Training Battalion.
}

void listItems(Call& call)
{
    std::vector<Record> items;
    for (const auto& [id, count] : call.lord.items)
    {
        items.push_back(
            Record::defaults("myitem")
                .set("item",
                     Record::defaults("citem").set("userid", call.lord.id).set("id", id).set("count", count))
                .set("count", count));
    }
    call.reply.body.set("id", call.lord.id).set("items", std::move(items));
}

void pay(Call& call, const ItemInfo& item, int count)
{
    const std::int64_t price = std::int64_t(item.price) * count;
    require(price <= call.lord.premium, Refusal::tooLittlePremium);
    call.lord.premium -= static_cast<int>(price);
    countDeed(call.world, call.lord, Deed::buyItem, item.itemID, count);
}

/// They are marked as on sale, but no screen can use them.
constexpr std::array uselessWares{132, 145, 146, 147, 148, 176, 177, 178, 453};

const ItemInfo& wareOf(const Call& call, std::string_view field)
{
    const ItemInfo* const item = ItemConfig::find(call.request.getInt(field));
    require(item != nullptr, Refusal::noSuchWare);
    const bool isOnSale =
        item->online == 1 || item->itemID == ItemDefine::LuckyCard; // Which the roulette sells.
    require(isOnSale && item->price > 0 && std::ranges::count(uselessWares, item->itemID) == 0,
            Refusal::notForSale);
    return *item;
}

int amountOf(const Call& call)
{
    constexpr int most = 9999;
    const int count = call.request.getInt("count");
    require(count > 0 && count <= most, Refusal::wrongAmount);
    return count;
}

/// What a package holds, unpacked at once. It is worth the package's price in the same shop.
struct Content
{
    int package;
    int item;
    int count;
};

constexpr std::array contents{
    Content{201, 166, 120}, Content{205, 158, 15}, Content{206, 126, 1}, Content{206, 127, 1},
    Content{206, 128, 1},   Content{206, 129, 1},  Content{206, 130, 1},
};

bool isPackage(const ItemInfo& item)
{
    return std::ranges::count(contents, item.itemID, &Content::package) > 0;
}

void buyItem(Call& call)
{
    const ItemInfo& item = wareOf(call, "id");
    require(!isPackage(item), Refusal::notForSale); // Nobody could unpack it later.
    const int count = amountOf(call);
    pay(call, item, count);
    const int owned = call.lord.items[item.itemID] += count;
    call.reply.body.set("id", item.itemID).set("count", owned).set("rcash", call.lord.premium);
    announce(call.world, call.lord, {Change::items, Change::balance});
}

void buyPackage(Call& call)
{
    const ItemInfo& package = wareOf(call, "id");
    require(isPackage(package), Refusal::notForSale);
    pay(call, package, 1);
    for (const Content& content : contents)
    {
        call.lord.items[content.item] += content.package == package.itemID ? content.count : 0;
    }
    call.reply.body.set("id", package.itemID).set("rcash", call.lord.premium);
    announce(call.world, call.lord, {Change::items, Change::balance});
}

constexpr int coinBox = 155;
constexpr int coinsInBox = 1000;

/// The box is opened in the shop already.
void buyCoins(Call& call)
{
    const ItemInfo& box = wareOf(call, "itemid");
    require(box.itemID == coinBox, Refusal::notForSale);
    const int count = amountOf(call);
    pay(call, box, count);
    call.lord.coins += coinsInBox * count;
    call.reply.body.set("itemid", box.itemID)
        .set("coin", call.lord.coins)
        .set("rcash", call.lord.premium)
        .set("coinadd", coinsInBox * count);
    announce(call.world, call.lord, {Change::items, Change::balance});
}

void openCoinBox(Call& call)
{
    useItem(call, coinBox);
    call.lord.coins += coinsInBox;
    announce(call.world, call.lord, {Change::balance});
}

void applyBuff(Call& call, int item)
{
    const ItemEffect effect = useItem(call, item, "buff");
    const City& chosen = call.city();
    for (City& city : call.lord.cities)
    {
        if (&city == &chosen || effect.amount == BuffKind::peace) // A truce is for the lord, not for a city.
        {
            economy::gather(city, call.world.now);
            std::int64_t& end = city.buffs[effect.amount];
            end = std::max(end, call.world.now) + effect.seconds;
        }
    }
    announce(call.world, call.lord, {Change::city});
}

void useForCity(Call& call)
{
    const int item = call.request.getInt("itemid");
    item == coinBox ? openCoinBox(call) : applyBuff(call, item);
    const int rest = call.lord.items[item];
    call.reply.body.set("itemid", item).set("restcount", rest).set("canusecount", rest);
    announce(call.world, call.lord, {Change::items});
}

/// Boosters make the lord famous, flags the alliance.
void giveToAlliance(Call& call)
{
    const std::vector<Record>& items = call.request.getList("items");
    require(items.size() == 1 && items.front().getInt("count") == 1, Refusal::wrongAmount);
    const int item = items.front().getInt("id");
    const int attack = effectOf(item, "attack");
    const int defense = effectOf(item, "defense");
    const int points = effectOf(item, "alliancePoints");
    require(attack + defense + points > 0, Refusal::notUsableHere);
    points > 0 ? giveFlag(call, item, points) : useItem(call, item);
    call.lord.attack += attack;
    call.lord.defense += defense;
    call.reply.body.set("itemid", item)
        .set("items", items)
        .set("cadd", defense)
        .set("fadd", attack)
        .set("alliancepointadd", points);
    announce(call.world, call.lord, {Change::items});
}

void sendAttackersHome(Call&)
{
    throw Refusal::noAttackers;
}

} // namespace

void useItem(Call& call, int item)
{
    take(call.lord, item);
    countDeed(call.world, call.lord, Deed::useItem, item);
}

ItemEffect useItem(Call& call, int item, std::string_view kind)
{
    const ItemEffect* const effect = findEffect(item, kind);
    require(effect, Refusal::notUsableHere);
    useItem(call, item);
    return *effect;
}

int effectOf(int item, std::string_view kind)
{
    const ItemEffect* const effect = findEffect(item, kind);
    return effect ? effect->amount : 0;
}

void take(Lord& lord, int item, int count)
{
    const auto owned = lord.items.find(item);
    require(owned != lord.items.end() && owned->second >= count, Refusal::tooFewItems);
    owned->second -= count;
}

Feature items()
{
    return {.name = "items",
            .answers = {{ProtocolCode::GeneralItemUse, useForCity},
                        {ProtocolCode::RetreatEnemy, sendAttackersHome},
                        {ProtocolCode::BuyItem, buyItem},
                        {ProtocolCode::GetUserItems, listItems},
                        {ProtocolCode::UseAllianceItem, giveToAlliance},
                        {ProtocolCode::UseAddAllianceMemberItem, enlargeAlliance},
                        {ProtocolCode::UseCoinItem, buyCoins},
                        {ProtocolCode::BuyItemChannelTwo, buyPackage}},
            .start = start,
            .grow = grow};
}

} // namespace practice
