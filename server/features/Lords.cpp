/*
 * Answers requests about lords from the world's current state, and raises a lord's level as
 * prestige grows. The answers read the caller or another lord, add the standing in the alliance
 * where it is shown, and fill named fields of the reply. Only grow and earnPrestige write to a
 * lord, and both look the level up in UserRank by prestige.
 */
#include "server/features/Lords.h"

#include "config/UserRank.h"
#include "config/VipLevels.h"
#include "net/ProtocolCode.h"
#include "server/features/Cities.h"
#include "server/features/Rankings.h"
#include "server/features/activities/LevelGifts.h"
#include "server/features/alliances/Alliance.h"

#include <algorithm>

namespace practice
{

namespace
{

// Prestige comes first, as the level is looked up by it. The result is used without a null test,
// so the table must have a title for 2000.
void grow(World&, Lord& lord)
{
    lord.prestige = 2000;
    lord.level = UserRank::findByPrestige(lord.prestige)->rank;
    lord.coins = 5'000'000;
    lord.premium = 20'000;
    lord.furnaceLayers = 60;
}

// Needs a lord with at least one city, because the first in the list goes out as the main one. The
// VIP level is "sign" here, but "isvip" in showCard and "vipRank" in showPaidTotal.
void showLord(Call& call)
{
    const Lord& lord = call.lord;
    const Standing standing = standingOf(call.world, lord);
    Record player = call.reply.getRecord("playerinfo");
    std::vector<int> cityIds;
    std::ranges::transform(lord.cities, std::back_inserter(cityIds), &City::id);
    player.set("id", lord.id)
        .set("name", lord.name)
        .set("head", lord.portrait)
        .set("point", lord.prestige)
        .set("rank", lord.level)
        .set("c", lord.defense)
        .set("f", lord.attack)
        .set("maincityid", lord.cities.front().id)
        .set("cityids", cityIds)
        .set("regtime", lord.registeredTime)
        .set("lastlogintime", call.world.now)
        .set("familyid", standing.alliance)
        .set("familyname", standing.name)
        .set("frank", standing.role)
        .set("nationid", lord.nation)
        .set("coin", lord.coins)
        .set("sign", vipLevelOf(lord.paidCents))
        .set("sex", lord.sex)
        .set("isPay", lord.paidCents > 0 ? 1 : 0)
        .set("trow", lord.furnaceLayers);
    call.reply.body.set("playerinfo", player);
}

// Sends whole city records where showLord sends ids. Defense and attack are "cnum" and "fnum"
// here, but "c" and "f" in showLord and showCard.
void showDetails(Call& call)
{
    const Lord& lord = call.lord;
    const Standing standing = standingOf(call.world, lord);
    Record player = call.reply.getRecord("playerinfo");
    player.set("id", lord.id)
        .set("name", lord.name)
        .set("head", lord.portrait)
        .set("familyid", standing.alliance)
        .set("familyname", standing.name)
        .set("frank", standing.role)
        .set("nationid", lord.nation)
        .set("citys", describeCities(lord, "simplecity"))
        .set("rank", lord.level)
        .set("point", lord.prestige)
        .set("cnum", lord.defense)
        .set("fnum", lord.attack)
        .set("regtime", lord.registeredTime);
    call.reply.body.set("playerinfo", player);
}

/// What anybody may know about another lord. Without an id the name decides.
void showCard(Call& call)
{
    const int id = call.request.getInt("id");
    const Lord* const lord = id == 0 ? call.world.findLord(zoneOf(call.lord.id), call.request.getText("name"))
                                     : call.world.findLord(id);
    // The search by id is given no zone, so the zones are compared afterwards. A lord of another
    // zone gets the same refusal as one who does not exist.
    require(lord && zoneOf(lord->id) == zoneOf(call.lord.id), Refusal::noLordOfThatCard);
    const Standing standing = standingOf(call.world, *lord);
    Record player = call.reply.getRecord("simpleplayer");
    player.set("id", lord->id)
        .set("name", lord->name)
        .set("head", lord->portrait)
        .set("familyid", standing.alliance)
        .set("familyname", standing.name)
        .set("maincity", describeCities(*lord, "city").front())
        .set("nationid", lord->nation)
        .set("point", lord->prestige)
        .set("rank", lord->level)
        .set("seq", rankByPrestige(call.world, *lord))
        .set("c", lord->defense)
        .set("f", lord->attack)
        .set("isvip", vipLevelOf(lord->paidCents))
        .set("regtime", lord->registeredTime);
    call.reply.body.set("simpleplayer", std::move(player));
}

void showPortrait(Call& call)
{
    const Lord* const lord = call.world.findLord(call.request.getInt("playerId"));
    require(lord != nullptr, Refusal::noLordOfThatName);
    call.reply.body.set("headId", lord->portrait).set("sex", lord->sex);
}

void showPaidTotal(Call& call)
{
    call.reply.body.set("cent", call.lord.paidCents).set("vipRank", vipLevelOf(call.lord.paidCents));
}

void showTokens(Call& call)
{
    call.reply.body.set("tokenNum", call.lord.tokens);
}

void showBalances(Call& call)
{
    call.reply.body.set("id", call.lord.id).set("rcash", call.lord.premium).set("coin", call.lord.coins);
}

void showMaterials(Call& call)
{
    std::vector<Record> materials;
    for (const auto& [id, count] : call.lord.materials)
    {
        materials.push_back(Record::defaults("materialitem").set("id", id).set("value", count));
    }
    call.reply.body.set("materials", std::move(materials));
}

} // namespace

// The first in the ranked list gets 1. The lord is found by address, not by id, so it must be the
// one the world holds and not a copy; a lord missing from the list would get its length plus 1.
int rankByPrestige(const World& world, const Lord& lord)
{
    const std::vector<const Lord*> ranked = rankLords(world, zoneOf(lord.id), Figure::prestige);
    return static_cast<int>(std::ranges::find(ranked, &lord) - ranked.begin()) + 1;
}

// The level only rises here: a negative amount lowers prestige but leaves the level alone. A gain
// that passes several titles makes one step, so a lord of level 3 whose prestige now earns 5 goes
// straight to 5, with one message and one celebration.
void earnPrestige(World& world, Lord& lord, int amount)
{
    lord.prestige += amount;
    // Told for each change of prestige, also when the level stays.
    announce(world, lord, {Change::player});
    const UserRank::Title* const title = UserRank::findByPrestige(lord.prestige);
    if (title && title->rank > lord.level)
    {
        lord.level = title->rank;
        Message message = Message::reply(ProtocolCode::UserUpdateLevel);
        message.body.set("userlevel", lord.level)
            .set("userpoint", lord.prestige)
            .set("cnum", lord.defense)
            .set("fnum", lord.attack);
        world.push(lord, std::move(message));
        // Comes after the new level is stored, as it is handed the lord and not the level.
        celebrateLevel(world, lord);
    }
}

Feature lords()
{
    return {.name = "lords",
            .answers = {{ProtocolCode::GetUserInfo, showLord},
                        {ProtocolCode::GetUserDetailsInfo, showDetails},
                        {ProtocolCode::GetPlayerInfo, showCard},
                        {ProtocolCode::GetJunLin, showTokens},
                        {ProtocolCode::GetUserRcash, showBalances},
                        {ProtocolCode::GetMaterial, showMaterials},
                        {ProtocolCode::GetPlayerPayQcash, showPaidTotal},
                        {ProtocolCode::PlayerSexAndHead, showPortrait}},
            .grow = grow};
}

} // namespace practice
