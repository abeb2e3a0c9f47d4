#include "server/features/Inn.h"

#include "config/BuildingDefine.h"
#include "config/LordLimits.h"
#include "net/ProtocolCode.h"
#include "server/features/Heroes.h"
#include "server/features/Items.h"
#include "server/world/Economy.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr int advancedHunting = 180;
constexpr int innInterval = 3600; ///< Seconds until other heroes come by.

struct Inn
{
    std::vector<Hero> innHeroes; ///< Who waits to be hired; a hired one leaves an empty chair.
    std::int64_t innRefreshTime = 0;

    SAVED_FIELDS(Inn, innHeroes, innRefreshTime)
};

Record describeOffer(const Hero& hero)
{
    return Record::defaults("innheroinfo")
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

void inviteHeroes(World& world, City& city, bool onlyFamous)
{
    Inn& inn = city.states.get<Inn>();
    constexpr Grades anybody{2, 5}; // The best come out of chests.
    constexpr Grades famous{4, 5};
    constexpr int highestLevel = 5;
    constexpr int mostGuests = 100; ///< Known heroes are few: sooner or later the same ones come again.
    const auto chairs = static_cast<std::size_t>(economy::effectOf(city, BuildingDefine::Inn));
    inn.innHeroes.clear();
    for (int guest = 0; guest < mostGuests && inn.innHeroes.size() < chairs; ++guest)
    {
        const Hero hero = newHero(world, onlyFamous ? famous : anybody, world.roll(1, highestLevel));
        if (std::ranges::find(inn.innHeroes, hero.configId, &Hero::configId) == inn.innHeroes.end())
        {
            inn.innHeroes.push_back(hero);
        }
    }
    inn.innRefreshTime = world.now + innInterval;
}

void showInn(Call& call)
{
    City& city = call.city();
    const Inn& inn = city.states.get<Inn>();
    const int item = call.request.getInt("itemid");
    if (item > 0)
    {
        useItem(call, item);
    }
    if (item > 0 || inn.innHeroes.empty() || inn.innRefreshTime <= call.world.now)
    {
        inviteHeroes(call.world, city, item == advancedHunting);
    }
    std::vector<Record> offers;
    std::ranges::transform(inn.innHeroes, std::back_inserter(offers), describeOffer);
    call.reply.body.set("cityid", city.id)
        .set("refreshtime", inn.innRefreshTime)
        .set("herolist", std::move(offers))
        .set("itemID", item);
}

void hire(Call& call)
{
    const City& city = call.city();
    std::vector<Hero>& chairs = call.city().states.get<Inn>().innHeroes;
    const int index = call.request.getInt("index");
    const bool isSomebody =
        index >= 0 && index < static_cast<int>(chairs.size()) && chairs[index].configId > 0;
    require(isSomebody, Refusal::foreignHero);
    require(call.lord.heroes.size() < LordLimits::heroes, Refusal::noSeatLeft);
    Hero& offer = chairs[index];
    const int price = (offer.grade - 1) * 2000 + offer.level * 500 + 100;
    require(price <= call.lord.coins, Refusal::tooFewCoinsToHire);
    call.lord.coins -= price;
    call.reply.body.set("cityid", city.id)
        .set("id", offer.id)
        .set("configid", offer.configId)
        .set("rank", offer.grade)
        .set("name", offer.name);
    call.lord.heroes.push_back(offer);
    call.lord.heroes.back().cityId = city.id;
    offer.configId = 0; // The chair stays empty until others come.
    countDeed(call.world, call.lord, Deed::hireHero);
    announce(call.world, call.lord, {Change::balance});
}

} // namespace

Feature inn()
{
    return {.name = "inn",
            .answers = {{ProtocolCode::GetInnHeroList, showInn}, {ProtocolCode::RecruitInnHero, hire}}};
}

} // namespace practice
