/*
 * Runs the inn, where a city offers heroes for coins. Looking at the inn fills the city's
 * innHeroes when they are missing, outdated or refreshed with an item, and hiring then picks from
 * that stored list by index. The two requests therefore share state: an index is only meaningful
 * for the list last shown.
 */
#include "server/Inn.h"

#include "config/BuildingDefine.h"
#include "net/ProtocolCode.h"
#include "server/Economy.h"
#include "server/Heroes.h"
#include "server/Items.h"
#include "server/Lords.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr int advancedHunting = 180;
constexpr std::size_t heroSeats = 8;
constexpr int innInterval = 3600; ///< Seconds until other heroes come by.

Record describeOffer(const Hero& hero)
{
    return Record::defaults(*Schema::ins().find("innheroinfo"))
        .set("configid", hero.configId)
        .set("level", hero.level)
        .set("name", hero.name)
        .set("picid", hero.picture)
        .set("star", hero.grade)
        .set("gift", hero.talent)
        .set("nearattack", hero.attack)
        .set("neardef", hero.defense)
        .set("speed", hero.speed)
        .set("flex", hero.flexibility);
}

// Seats one new hero per chair, at level 1 to 5, and sets the next refresh to an hour from now.
// Earlier offers are discarded.
void inviteHeroes(World& world, City& city, bool onlyFamous)
{
    constexpr Grades anybody{2, 6};
    constexpr Grades famous{4, 6};
    constexpr int highestLevel = 5;
    city.innHeroes.clear();
    for (int chair = 0; chair < economy::effectOf(city, BuildingDefine::Inn); ++chair)
    {
        city.innHeroes.push_back(newHero(world, onlyFamous ? famous : anybody, world.roll(1, highestLevel)));
    }
    city.innRefreshTime = world.now + innInterval;
}

void showInn(Call& call)
{
    City& city = call.city();
    const int item = call.request.getInt("itemid");
    if (item > 0)
    {
        // Taking the item comes first, so a lord without it is refused while the present offers
        // and their refresh time stay as they are.
        take(call.lord, item);
    }
    if (item > 0 || city.innHeroes.empty() || city.innRefreshTime <= call.world.now)
    {
        inviteHeroes(call.world, city, item == advancedHunting);
    }
    std::vector<Record> offers;
    std::ranges::transform(city.innHeroes, std::back_inserter(offers), describeOffer);
    call.reply.body.set("cityid", city.id)
        .set("refreshtime", city.innRefreshTime)
        .set("herolist", std::move(offers))
        .set("itemID", item);
}

void hire(Call& call)
{
    City& city = call.city();
    const int index = call.request.getInt("index");
    const bool isSomebody =
        index >= 0 && index < static_cast<int>(city.innHeroes.size()) && city.innHeroes[index].configId > 0;
    require(isSomebody, Refusal::foreignHero);
    require(call.lord.heroes.size() < heroSeats, Refusal::noSeatLeft);
    Hero& offer = city.innHeroes[index];
    // Each grade above the first costs 2000 and each level 500: grade 2 at level 1 comes to 2600.
    const int price = (offer.grade - 1) * 2000 + offer.level * 500 + 100;
    require(price <= call.lord.coins, Refusal::tooFewCoins);
    call.lord.coins -= price;
    call.reply.body.set("cityid", city.id)
        .set("id", offer.id)
        .set("configid", offer.configId)
        .set("rank", offer.grade)
        .set("name", offer.name);
    call.lord.heroes.push_back(offer);
    call.lord.heroes.back().cityId = city.id;
    // Clearing the id after the copy empties the chair but keeps the list's length, so other
    // indexes still fit and a fully hired inn does not refill before its time.
    offer.configId = 0; // The chair stays empty until others come.
    announce(call.world, call.lord, {Change::balance});
}

} // namespace

Answers innAnswers()
{
    return {{ProtocolCode::GetInnHeroList, showInn}, {ProtocolCode::RecruitInnHero, hire}};
}

} // namespace practice
