/*
 * Handles the storage and the shop, and gives other handlers useItem and take to spend items.
 * Purchases go through wareOf for the ware, then pay for the premium, before anything is handed
 * over. What an item does is read from a table into effects, where useItem matches it by item and
 * kind. The counts in lord.items are the shared state, and take refuses rather than let one fall
 * below what is asked for.
 */
#include "server/Items.h"

#include "config/ItemConfig.h"
#include "net/ProtocolCode.h"
#include "server/Economy.h"
#include "server/Lords.h"
#include "server/Rewards.h"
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

// The table is read on the first call and kept for the life of the program, so later edits to it
// need a restart. Returning the one static list also lets useItem compare iterators from separate
// calls.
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

void listItems(Call& call)
{
    std::vector<Record> items;
    for (const auto& [id, count] : call.lord.items)
    {
        items.push_back(Record("myitem")
                            .set("ver", 1)
                            .set("item", Record("citem")
                                             .set("ver", 1)
                                             .set("userid", call.lord.id)
                                             .set("id", id)
                                             .set("count", count))
                            .set("count", count));
    }
    call.reply.body.set("id", call.lord.id).set("items", std::move(items));
}

void pay(Lord& lord, const ItemInfo& item, int count)
{
    // The product is computed in 64 bits because a price of 300000 times 9999 exceeds a 32-bit
    // int. Once it is known not to exceed the premium, narrowing it is harmless.
    const std::int64_t price = std::int64_t(item.price) * count;
    require(price <= lord.premium, Refusal::tooLittlePremium);
    lord.premium -= static_cast<int>(price);
}

// Accepts a ware only if it is online and has a positive price, so pay never receives a free or
// negatively priced item.
const ItemInfo& wareOf(const Call& call, std::string_view field)
{
    const ItemInfo* const item = ItemConfig::find(call.request.getInt(field));
    require(item != nullptr, Refusal::noSuchWare);
    require(item->online == 1 && item->price > 0, Refusal::notForSale);
    return *item;
}

int amountOf(const Call& call)
{
    constexpr int most = 9999;
    const int count = call.request.getInt("count");
    require(count > 0 && count <= most, Refusal::wrongAmount);
    return count;
}

void buyItem(Call& call)
{
    const ItemInfo& item = wareOf(call, "id");
    const int count = amountOf(call);
    pay(call.lord, item, count);
    // An item the lord never had starts at 0 here, so the sum is the new total that the reply
    // reports.
    const int owned = call.lord.items[item.itemID] += count;
    call.reply.body.set("id", item.itemID).set("count", owned).set("rcash", call.lord.premium);
    announce(call.world, call.lord, {Change::items, Change::balance});
}

/// What a package holds, unpacked at once.
struct Content
{
    int package;
    int item;
    int count;
};

// A package may span several rows: 206 unpacks into two each of 126 and 127 and one each of 128
// and 129.
constexpr std::array contents{
    Content{201, 166, 30}, Content{205, 158, 12}, Content{206, 126, 2},
    Content{206, 127, 2},  Content{206, 128, 1},  Content{206, 129, 1},
};

void buyPackage(Call& call)
{
    const ItemInfo& package = wareOf(call, "id");
    pay(call.lord, package, 1);
    for (const Content& content : contents)
    {
        call.lord.items[content.item] += content.package == package.itemID ? content.count : 0;
    }
    call.reply.body.set("id", package.itemID).set("rcash", call.lord.premium);
    announce(call.world, call.lord, {Change::items, Change::balance});
}

/// The box is opened in the shop already.
void buyCoins(Call& call)
{
    constexpr int coinsInBox = 1000;
    const ItemInfo& box = wareOf(call, "itemid");
    const int count = amountOf(call);
    pay(call.lord, box, count);
    // Three boxes add 3000 coins at once; no box enters lord.items.
    call.lord.coins += coinsInBox * count;
    call.reply.body.set("itemid", box.itemID)
        .set("coin", call.lord.coins)
        .set("rcash", call.lord.premium)
        .set("coinadd", coinsInBox * count);
    announce(call.world, call.lord, {Change::items, Change::balance});
}

void useForCity(Call& call)
{
    const int item = call.request.getInt("itemid");
    const ItemEffect effect = useItem(call.lord, item, "buff");
    City& city = call.city();
    // Gathering is done up to now while city.buffs still holds the old end.
    economy::gather(city, call.world.now);
    std::int64_t& end = city.buffs[effect.amount];
    // The effect's amount is the key of the buff, not its strength. A running buff is prolonged,
    // an expired or new one starts now: at time 1000 with 3600 seconds, an end of 1500 becomes
    // 5100, and an end of 500 becomes 4600.
    end = std::max(end, call.world.now) + effect.seconds;
    const int rest = call.lord.items[item];
    call.reply.body.set("itemid", item).set("restcount", rest).set("canusecount", rest);
    announce(call.world, call.lord, {Change::items, Change::city});
}

/// Boosters make the lord famous; flags need an alliance to wave them.
void giveToAlliance(Call& call)
{
    const std::vector<Record>& items = call.request.getList("items");
    require(items.size() == 1 && items.front().getInt("count") == 1, Refusal::wrongAmount);
    const int item = items.front().getInt("id");
    int attack = 0;
    int defense = 0;
    // Every row is visited because one item may have both an attack and a defense effect. Nothing
    // is taken until the loop has refused alliance items and the sum shows that some effect was
    // found.
    for (const Effect& entry : effects())
    {
        require(entry.item != item || entry.effect.kind != "alliancePoints", Refusal::noAlliance);
        attack += entry.item == item && entry.effect.kind == "attack" ? entry.effect.amount : 0;
        defense += entry.item == item && entry.effect.kind == "defense" ? entry.effect.amount : 0;
    }
    require(attack + defense > 0, Refusal::notUsableHere);
    take(call.lord, item);
    call.lord.attack += attack;
    call.lord.defense += defense;
    call.reply.body.set("itemid", item).set("items", items).set("cadd", defense).set("fadd", attack);
    announce(call.world, call.lord, {Change::items});
}

// Refuses every request, so no item is spent.
void enlargeAlliance(Call&)
{
    throw Refusal::noAllianceToEnlarge;
}

void sendAttackersHome(Call&)
{
    throw Refusal::noAttackers;
}

void openChest(Call& call)
{
    const int chest = call.request.getInt("boxid");
    const std::vector<Prize> prizes = drawPrizes(call.world, chest);
    // A chest without prizes is refused before it is taken, and a lord who does not own the chest
    // is refused by take before any prize is granted.
    require(!prizes.empty(), Refusal::notUsableHere);
    take(call.lord, chest);
    std::vector<Record> records;
    for (const Prize& prize : prizes)
    {
        grant(call.world, call.lord, prize);
        records.push_back(describe(prize));
    }
    call.reply.body.set("prizes", std::move(records));
    announce(call.world, call.lord, {Change::balance});
}

} // namespace

// Both the item and the kind must match, so an item cannot be spent through a request meant for
// another effect. The first matching row counts, and an item of the wrong kind stays in storage.
ItemEffect useItem(Lord& lord, int item, std::string_view kind)
{
    const auto effect = std::ranges::find_if(effects(), [item, kind](const Effect& entry)
                                             { return entry.item == item && entry.effect.kind == kind; });
    require(effect != effects().end(), Refusal::notUsableHere);
    take(lord, item);
    return effect->effect;
}

void take(Lord& lord, int item, int count)
{
    const auto owned = lord.items.find(item);
    require(owned != lord.items.end() && owned->second >= count, Refusal::tooFewItems);
    // An entry that reaches 0 stays in the map, so listItems still reports it and callers can read
    // what is left.
    owned->second -= count;
}

Answers itemAnswers()
{
    return {
        {ProtocolCode::GeneralItemUse, useForCity},
        {ProtocolCode::RetreatEnemy, sendAttackersHome},
        {ProtocolCode::BuyItem, buyItem},
        {ProtocolCode::GetUserItems, listItems},
        {ProtocolCode::UseAllianceItem, giveToAlliance},
        {ProtocolCode::UseAddAllianceMemberItem, enlargeAlliance},
        {ProtocolCode::UseCoinItem, buyCoins},
        {ProtocolCode::BuyItemChannelTwo, buyPackage},
        {ProtocolCode::OpenChest, openChest},
    };
}

} // namespace practice
