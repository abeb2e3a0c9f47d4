/*
 * Lets a lord enhance, buy and sell equipment, drill sockets, set gems and turn gems into better
 * ones. Each answer finds the piece or gem, checks the request, then takes the price and changes
 * the lord's goods, so a refusal costs nothing. Chance has a part in two of them: enhance rolls
 * for success and, through fail, for the damage, and inlay rolls the strength of a gem. At the end
 * announce names what has changed for the lord.
 */
#include "server/features/Workshop.h"

#include "config/BuildingDefine.h"
#include "config/TreaConfig.h"
#include "config/WorkshopConfig.h"
#include "model/CSTRankInfo.h"
#include "net/ProtocolCode.h"
#include "server/features/EquipmentStore.h"
#include "server/features/Items.h"
#include "server/world/Economy.h"

#include <algorithm>

namespace practice
{

namespace
{

using WorkshopConfig::DrillingCost;

/// What a lord of the grown town has collected for the smith.
void grow(World&, Lord& lord)
{
    for (const auto& [item, count] :
         {std::pair(137, 60), {138, 60}, {139, 60}, {140, 30}, {163, 3}, {315, 4}})
    {
        lord.items[item] += count;
    }
}

int workshopLevel(const Lord& lord)
{
    int best = 0;
    for (const City& city : lord.cities)
    {
        best = std::max(best, economy::levelOf(city, BuildingDefine::Workshop));
    }
    return best;
}

/// The highest level to which the workshop enhances.
int enhancingLimit(const Lord& lord)
{
    int best = 0;
    for (const City& city : lord.cities)
    {
        // The building's effect, not its level, sets this limit; buying goes by the level.
        best = std::max(best, economy::effectOf(city, BuildingDefine::Workshop));
    }
    return best;
}

/// What happened to a piece; the game has words for each.
enum class Outcome
{
    better,
    same,
    oneLevelLost,
    someLevelsLost,
    allLevelsLost
};

/// The higher a piece has come, the deeper it can fall.
Outcome fail(World& world, Equipment& piece)
{
    // One roll decides all, and the worst case is tested first. From level 15 on, 10 loses all
    // levels, 9 loses two to four, 7 and 8 lose one; from 10 on, 9 and 10 lose two to four; from 5
    // on, 7 to 10 lose one. Below 5 nothing is lost. The level can't fall below 0, as 10 - 4 is 6.
    const int bad = world.roll(1, 10);
    if (piece.level >= 15 && bad == 10)
    {
        piece.level = 0;
        return Outcome::allLevelsLost;
    }
    if (piece.level >= 10 && bad >= 9)
    {
        piece.level -= world.roll(2, 4);
        return Outcome::someLevelsLost;
    }
    if (piece.level >= 5 && bad >= 7)
    {
        --piece.level;
        return Outcome::oneLevelLost;
    }
    return Outcome::same;
}

// A stone of 0 means that this level needs none, and then the count must be 0 too. Otherwise at
// least one and at most mostStones are used, and the lord must own them.
void checkStones(const Lord& lord, int level, int stone, int count)
{
    require(stone == WorkshopConfig::stoneFor(level), Refusal::wrongStone);
    require(count <= WorkshopConfig::mostStones, Refusal::tooManyStones);
    require(stone == 0 ? count == 0 : count > 0, Refusal::wrongStone);
    const auto owned = lord.items.find(stone);
    require(stone == 0 || (owned != lord.items.end() && owned->second >= count), Refusal::tooFewStones);
}

void enhance(Call& call)
{
    Lord& lord = call.lord;
    Equipment& piece = pieceOf(call, "treaid");
    const int stone = call.request.getInt("itemid");
    const int stones = call.request.getInt("itemnum");
    const bool hasWand = call.request.getInt("usemagicitem") != 0;
    const int cost = static_cast<int>(WorkshopConfig::enhancingCost(piece.level));
    require(WorkshopConfig::canBeEnhanced(piece.configId), Refusal::notEnhanceable);
    require(piece.level < WorkshopConfig::topLevel, Refusal::pieceAtTop);
    require(piece.level < enhancingLimit(lord), Refusal::workshopTooLow);
    checkStones(lord, piece.level, stone, stones);
    require(!hasWand || lord.items[WorkshopConfig::magicWand] > 0, Refusal::noMagicWand);
    require(cost <= lord.coins, Refusal::tooFewCoinsForSmith);

    // The checks are done. Coins, stones and wand are spent whether or not the attempt succeeds.
    lord.coins -= cost;
    if (stones > 0)
    {
        take(lord, stone, stones);
    }
    if (hasWand)
    {
        take(lord, WorkshopConfig::magicWand);
    }
    // Must come before the level changes, as newpt below describes the same piece afterwards.
    call.reply.body.set("oldpt", describeBonuses(piece));
    Outcome outcome = Outcome::better;
    // A chance of 30 succeeds for the rolls 1 to 30 out of 100.
    if (call.world.roll(1, 100) <= WorkshopConfig::chance(piece.level, stones, hasWand))
    {
        ++piece.level;
        countDeed(call.world, lord, Deed::enhance);
    }
    else
    {
        outcome = fail(call.world, piece);
    }
    call.reply.body.set("rank", piece.level)
        .set("upresult", static_cast<int>(outcome))
        .set("newpt", describeBonuses(piece));
    announce(call.world, lord, {Change::items, Change::balance});
}

void buy(Call& call)
{
    const EquipmentVO* const kind = TreaConfig::ShopTreaMap().get(call.request.getInt("id"));
    require(kind != nullptr, Refusal::pieceNotForSale);
    require(!WorkshopConfig::isLocked(kind->needrank, workshopLevel(call.lord)), Refusal::workshopTooLow);
    require(kind->price <= call.lord.coins, Refusal::tooFewCoinsForPiece);
    call.lord.coins -= static_cast<int>(kind->price);
    call.lord.equipment.push_back({.id = call.world.nextId(), .configId = kind->configid});
}

void sell(Call& call)
{
    // A copy, since the original is erased below while its id is still compared.
    const Equipment piece = pieceOf(call, "id");
    require(piece.heroId == 0, Refusal::notWanted);
    const int grade = findPiece(piece.configId)->grade;
    call.lord.coins += WorkshopConfig::sellingPrice(piece.configId, grade, piece.level);
    std::erase_if(call.lord.equipment, [&piece](const Equipment& other) { return other.id == piece.id; });
}

void trade(Call& call)
{
    // 1 buys; each other value sells.
    call.request.getInt("type") == 1 ? buy(call) : sell(call);
    call.reply.body.set("id", call.request.getInt("id"));
    announce(call.world, call.lord, {Change::balance});
}

/// The game counts sockets from 1.
Socket& socketOf(Call& call, std::string_view pieceField, std::string_view field)
{
    Equipment& piece = pieceOf(call, pieceField);
    const int number = call.request.getInt(field);
    require(number >= 1 && number <= WorkshopConfig::socketCount, Refusal::noSuchPiece);
    return piece.sockets[number - 1];
}

// For something the lord has none of, operator[] adds an entry of 0, which then fails the check in
// drill.
int& stockOf(Lord& lord, const DrillingCost& cost)
{
    return cost.type == DrillingCost::material ? lord.materials[cost.id] : lord.items[cost.id];
}

void drill(Call& call)
{
    Socket& socket = socketOf(call, "equipid", "index");
    require(socket.gem == Socket::closed, Refusal::socketIsOpen);
    const auto& sockets = pieceOf(call, "equipid").sockets;
    // A closed socket holds a negative number, an open empty one 0, and a filled one the gem's id.
    // The price depends on how many are open already.
    const auto open = std::ranges::count_if(sockets, [](const Socket& each) { return each.gem >= 0; });
    const std::span<const DrillingCost> costs = WorkshopConfig::drillingCosts(static_cast<int>(open));
    // All costs are checked before the first is taken, so a lord who lacks the last one loses
    // nothing.
    for (const DrillingCost& cost : costs)
    {
        require(stockOf(call.lord, cost) >= cost.count, Refusal::tooFewMaterials);
    }
    for (const DrillingCost& cost : costs)
    {
        stockOf(call.lord, cost) -= cost.count;
    }
    socket.gem = 0;
    call.reply.body.set("equipid", call.request.getInt("equipid")).set("index", call.request.getInt("index"));
    announce(call.world, call.lord, {Change::materials, Change::items});
}

struct Range
{
    int least;
    int most;
};

/// What a gem adds, as its note tells.
Range strengthOf(int gem)
{
    constexpr std::array<Range, WorkshopConfig::topGemLevel> common{
        {{10, 20}, {20, 40}, {40, 70}, {70, 110}, {110, 160}}};
    constexpr std::array<Range, WorkshopConfig::topGemLevel> speed{
        {{5, 10}, {10, 18}, {18, 28}, {28, 40}, {40, 55}}};
    const auto& ranges = WorkshopConfig::gemFamily(gem) == WorkshopConfig::Gem::speed ? speed : common;
    // Levels count from 1: a gem of level 3 adds 40 to 70, or 18 to 28 in the speed family. inlay
    // makes sure beforehand that it is a gem at all.
    return ranges[WorkshopConfig::gemLevel(gem) - 1];
}

/// The gem that was there is gone.
void inlay(Call& call)
{
    Socket& socket = socketOf(call, "equipid", "pos");
    const Equipment& piece = pieceOf(call, "equipid");
    const int gem = call.request.getInt("itemid");
    const WorkshopConfig::Gem family = WorkshopConfig::gemFamily(gem);
    // none is ruled out by itself, since a type of piece that takes no gems could otherwise match
    // an item that is no gem.
    require(socket.gem != Socket::closed && family != WorkshopConfig::Gem::none &&
                family == WorkshopConfig::gemFor(findPiece(piece.configId)->type),
            Refusal::gemDoesNotFit);
    take(call.lord, gem);
    const Range strength = strengthOf(gem);
    socket = {gem, call.world.roll(strength.least, strength.most)};
    call.reply.body.set("weapon", describe(piece));
    announce(call.world, call.lord, {Change::items});
}

void transmute(Call& call)
{
    const int gem = call.request.getInt("itemid");
    const int level = WorkshopConfig::gemLevel(gem);
    // The lower bound keeps out what is no gem. The top level is refused because the next id would
    // no longer be a better gem of the family.
    require(level > 0 && level < WorkshopConfig::topGemLevel, Refusal::notUsableHere);
    take(call.lord, gem, WorkshopConfig::gemsForNext);
    // Within a family the ids rise with the level, so the next gem has the next id.
    ++call.lord.items[gem + 1];
    countDeed(call.world, call.lord, Deed::transmute, gem);
    announce(call.world, call.lord, {Change::items});
}

} // namespace

Feature workshop()
{
    return {.name = "workshop",
            .answers = {{ProtocolCode::upGradeTrea, enhance},
                        {ProtocolCode::buySellWeapon, trade},
                        {ProtocolCode::EquipmentAddHole, drill},
                        {ProtocolCode::GemInlay, inlay},
                        {ProtocolCode::GemTransmute, transmute}},
            .grow = grow};
}

} // namespace practice
