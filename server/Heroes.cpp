/*
 * Answers requests about a lord's heroes: listing, feeding, teaching, renaming and rerolling
 * talents, plus an inn where heroes wait for hire. Heroes are built by meet, which turns a shard
 * entry and a level into stats; the entry is drawn by chooseHero or found by its picture. Offers
 * sit in the city's innHeroes until hire copies one into the lord's heroes. Handlers that charge
 * for something look up the hero or offer first, so a request refused there costs neither items
 * nor coins.
 */
#include "server/Heroes.h"

#include "conf/GameDefine.h"
#include "config/BuildingDefine.h"
#include "config/HeroImgConfig.h"
#include "config/ShardConfig.h"
#include "server/Economy.h"
#include "server/Items.h"
#include "server/Lords.h"

#include <algorithm>
#include <random>

namespace practice
{

namespace
{

constexpr int holyWater = 162;
constexpr int renamingItem = 163;
constexpr int advancedHunting = 180;

constexpr std::size_t heroSeats = 8;
constexpr int innInterval = 3600; ///< Seconds until other heroes come by.
constexpr int mostTalent = 9;
constexpr int mostEnergy = 200;

// Draws evenly from least to most with both ends included, so least must not exceed most. The
// generator is static: it is seeded once and its sequence continues from call to call.
int roll(int least, int most)
{
    static std::mt19937 luck(std::random_device{}());
    return std::uniform_int_distribution(least, most)(luck);
}

/// Everybody known by name who is no worse and no better than that.
const ShardInfo& chooseHero(int leastGrade, int bestGrade)
{
    std::vector<const ShardInfo*> known;
    for (const ShardInfo& shard : ShardConfig::ShardArr())
    {
        // Both bounds are inclusive: 4 and 6 admit grades 4, 5 and 6. At least one hero must fall
        // in the range, because the draw below needs a non-empty list.
        if (shard.type == ShardInfo::hero && shard.stat >= leastGrade && shard.stat <= bestGrade)
        {
            known.push_back(&shard);
        }
    }
    return *known[roll(0, static_cast<int>(known.size()) - 1)];
}

// Adds the level to the shard's base values: a shard attack of 20 becomes 23 at level 3, and
// leadership becomes 13. The method teach counts on this rule of one point per level.
Hero meet(World& world, const ShardInfo& known, int level)
{
    Hero hero{.id = world.nextId(), .configId = known.picID, .name = known.name, .picture = known.picID};
    hero.level = level;
    // Experience starts at the threshold of the level, so level must be a valid index into
    // HeroLevelExp.
    hero.experience = GameDefine::HeroLevelExp[level];
    hero.grade = known.stat;
    hero.talent = roll(1, mostTalent);
    hero.leadership = 10 + level;
    hero.attack = known.attack + level;
    hero.defense = known.defense + level;
    hero.speed = known.speed + level;
    hero.flexibility = known.informatics + level;
    return hero;
}

Record describe(const Lord& lord, const Hero& hero)
{
    std::vector<int> equipment;
    for (const Equipment& piece : lord.equipment)
    {
        // Equipment belongs to the lord and merely names its wearer, so a hero's pieces are found
        // by scanning the lord's whole list.
        if (piece.heroId == hero.id)
        {
            equipment.push_back(piece.id);
        }
    }
    return Record::defaults(*Schema::ins().find("HeroBaseInfo"))
        .set("heroid", hero.id)
        .set("configid", hero.configId)
        .set("name", hero.name)
        .set("level", hero.level)
        .set("photoid", hero.picture)
        .set("strength", hero.energy)
        .set("exprience", hero.experience)
        .set("needexprience", GameDefine::HeroLevelExp[hero.level])
        .set("city", hero.cityId)
        .set("grade", hero.grade)
        .set("leader", hero.leadership)
        .set("agility", hero.flexibility)
        .set("nearattack", hero.attack)
        .set("neardefence", hero.defense)
        .set("speed", hero.speed)
        .set("afford", hero.leadership)
        .set("gift", hero.talent)
        .set("weapons", equipment);
}

void listHeroes(Call& call)
{
    std::vector<Record> heroes;
    for (const Hero& hero : call.lord.heroes)
    {
        heroes.push_back(describe(call.lord, hero));
    }
    call.reply.body.set("heros", std::move(heroes));
}

// Refuses an id that is not among the lord's own heroes. The result refers into lord.heroes, so it
// must not be used after heroes are added or removed.
Hero& heroOf(Call& call, std::string_view field = "heroid")
{
    const auto hero = std::ranges::find(call.lord.heroes, call.request.getInt(field), &Hero::id);
    require(hero != call.lord.heroes.end(), Refusal::foreignHero);
    return *hero;
}

// The inn.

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

// Replaces the whole list, dropping offers nobody hired. The inn's effect gives the number of
// chairs; at 0 the list stays empty, and showInn will invite again on the next request.
void inviteHeroes(World& world, City& city, bool onlyFamous)
{
    constexpr int bestGrade = 6;
    constexpr int highestLevel = 5;
    city.innHeroes.clear();
    for (int chair = 0; chair < economy::effectOf(city, BuildingDefine::Inn); ++chair)
    {
        city.innHeroes.push_back(
            meet(world, chooseHero(onlyFamous ? 4 : 2, bestGrade), roll(1, highestLevel)));
    }
    city.innRefreshTime = world.now + innInterval;
}

void showInn(Call& call)
{
    City& city = call.city();
    const int item = call.request.getInt("itemid");
    if (item > 0)
    {
        take(call.lord, item);
    }
    // New heroes come for one of three reasons: an item was spent, nobody was ever invited, or the
    // hour is over. Only item 180 raises the lowest grade from 2 to 4.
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
    // The range is tested before the list is indexed. A configId of 0 marks a chair whose hero was
    // hired already, so the same offer cannot be hired twice.
    const bool isSomebody =
        index >= 0 && index < static_cast<int>(city.innHeroes.size()) && city.innHeroes[index].configId > 0;
    require(isSomebody, Refusal::foreignHero);
    require(call.lord.heroes.size() < heroSeats, Refusal::noSeatLeft);
    Hero& offer = city.innHeroes[index];
    // Grade 4 at level 3 costs 3 * 2000 + 3 * 500 + 100 = 7600 coins; grade 1 would add nothing
    // for its grade.
    const int price = (offer.grade - 1) * 2000 + offer.level * 500 + 100;
    require(price <= call.lord.coins, Refusal::tooFewCoins);
    call.lord.coins -= price;
    call.reply.body.set("cityid", city.id)
        .set("id", offer.id)
        .set("configid", offer.configId)
        .set("rank", offer.grade)
        .set("name", offer.name);
    // The copy must be made before the offer's configId is cleared below, or the lord would get a
    // hero without one. The chair itself is kept so that the indexes of the other offers do not
    // shift.
    call.lord.heroes.push_back(offer);
    call.lord.heroes.back().cityId = city.id;
    offer.configId = 0; // The chair stays empty until others come.
    announce(call.world, call.lord, {Change::balance});
}

// What heroes are given.

void feed(Call& call)
{
    Hero& hero = heroOf(call);
    const int item = call.request.getInt("itemid");
    // Energy stops at 200: 190 plus 30 gives 200, and the surplus is lost. The item is used up
    // even if the hero is already full.
    hero.energy = std::min(hero.energy + useItem(call.lord, item, "heroEnergy").amount, mostEnergy);
    const int rest = call.lord.items[item];
    call.reply.body.set("itemid", item)
        .set("canusecount", rest)
        .set("restcount", rest)
        .set("coin", call.lord.coins)
        .set("heroid", hero.id)
        .set("strength", hero.energy);
}

// Turns an item into experience, derives the level from the total, and raises the skills by the
// levels gained.
void teach(Call& call)
{
    Hero& hero = heroOf(call);
    const int item = call.request.getInt("itemid");
    const auto& levels = GameDefine::HeroLevelExp;
    const int gained = useItem(call.lord, item, "heroExperience").amount;
    hero.experience = std::min(hero.experience + gained, levels.back());
    // The first threshold above the experience lies one past the level reached. With thresholds 0,
    // 100 and 300, an experience of 150 finds index 2 and gives level 1. Capping at the last
    // threshold keeps the level a valid index.
    const int level =
        static_cast<int>(std::ranges::upper_bound(levels, hero.experience) - levels.begin()) - 1;
    const int risen = level - hero.level;
    // Rising from level 3 to 5 adds 2 to the level and to each skill, which keeps them equal to
    // base plus level as meet set them.
    for (int Hero::*const skill :
         {&Hero::level, &Hero::leadership, &Hero::attack, &Hero::defense, &Hero::speed, &Hero::flexibility})
    {
        hero.*skill += risen;
    }
    const int rest = call.lord.items[item];
    call.reply.body.set("itemid", item)
        .set("canusecount", rest)
        .set("restcount", rest)
        .set("coin", call.lord.coins)
        .set("heroinfo", describe(call.lord, hero));
}

void changeTalent(Call& call)
{
    Hero& hero = heroOf(call);
    take(call.lord, holyWater);
    // The draw ignores the old talent, so the same one can come up again.
    hero.talent = roll(1, mostTalent);
    call.reply.body.set("heroid", hero.id).set("giftid", hero.talent);
    announce(call.world, call.lord, {Change::items});
}

void rename(Call& call)
{
    constexpr std::size_t longest = 30;
    const std::string& name = call.request.getText("name");
    Hero& hero = heroOf(call);
    // The size counts bytes, so letters encoded in several bytes use up the limit faster. The
    // check stands before take so that an unusable name costs no item.
    require(!name.empty() && name.size() <= longest, Refusal::unusableHeroName);
    take(call.lord, renamingItem);
    hero.name = name;
    announce(call.world, call.lord, {Change::items});
}

} // namespace

// Looks for the hero shard whose picture belongs to configId and starts it at level 1. If no shard
// matches, a random hero of grade 2 or 3 comes instead. The hero is returned without being added
// to a lord.
Hero newHero(World& world, int cityId, int configId)
{
    const int picture = HeroImgConfig::getHeroPicID(configId);
    const auto& shards = ShardConfig::ShardArr();
    const auto known =
        std::ranges::find_if(shards, [picture](const ShardInfo& shard)
                             { return shard.type == ShardInfo::hero && shard.picID == picture; });
    Hero hero = meet(world, known == shards.end() ? chooseHero(2, 3) : *known, 1);
    hero.cityId = cityId;
    return hero;
}

Answers heroAnswers()
{
    return {
        {1043, showInn},    {1044, hire},         {1413, feed},   {1423, teach},
        {1602, listHeroes}, {1616, changeTalent}, {1615, rename},
    };
}

} // namespace practice
