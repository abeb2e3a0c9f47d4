#include "server/features/Heroes.h"

#include "conf/GameDefine.h"
#include "config/ShardConfig.h"
#include "net/ProtocolCode.h"
#include "server/features/HeroTrainings.h"
#include "server/features/Items.h"
#include "server/game/Letters.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr int holyWater = 162;
constexpr int renamingItem = 163;

constexpr int mostEnergy = 200;

Hero meet(World& world, const ShardInfo& known, int level)
{
    const int id = world.nextId();
    return makeHero(known, {.id = id, .level = level, .talent = world.roll(1, mostTalent)});
}

void welcome(World& world, Lord& lord, std::initializer_list<int> pictures)
{
    for (const int picture : pictures)
    {
        lord.heroes.push_back(newHero(world, lord.cities.front().id, picture));
    }
}

void start(World& world, Lord& lord)
{
    welcome(world, lord, {201, 211});
}

/// Five in all. The second serves the other city, and the last was captured while he defended the first one.
void grow(World& world, Lord& lord)
{
    welcome(world, lord, {204, 207, 209});
    Hero& master = lord.heroes[1];
    master.cityId = lord.cities.back().id;
    learn(master, GameDefine::HeroLevelExp.back());
    lord.heroes.back().status = GameDefine::HeroStatus_NoActive;
    lord.cities.front().defenceHero = lord.heroes.back().id;
}

Record describe(const Lord& lord, const Hero& hero)
{
    const Training training = trainingOf(lord, hero.id);
    std::vector<int> equipment;
    for (const Equipment& piece : lord.equipment)
    {
        if (piece.heroId == hero.id)
        {
            equipment.push_back(piece.id);
        }
    }
    return Record::defaults("HeroBaseInfo")
        .set("heroid", hero.id)
        .set("configid", hero.configId)
        .set("name", hero.name)
        .set("level", hero.level)
        .set("photoid", hero.picture)
        .set("strength", hero.energy)
        .set("status", hero.status)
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
        .set("trainmode", training.mode)
        .set("trainStarTime", training.start)
        .set("traintime", training.end)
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

void feed(Call& call)
{
    Hero& hero = heroOf(call);
    const int item = call.request.getInt("itemid");
    require(hero.energy < mostEnergy, Refusal::nothingNeedsIt);
    hero.energy = std::min(hero.energy + useItem(call, item, "heroEnergy").amount, mostEnergy);
    const int rest = call.lord.items[item];
    call.reply.body.set("itemid", item)
        .set("canusecount", rest)
        .set("restcount", rest)
        .set("coin", call.lord.coins)
        .set("heroid", hero.id)
        .set("strength", hero.energy);
}

void teach(Call& call)
{
    Hero& hero = heroOf(call);
    const int item = call.request.getInt("itemid");
    require(canLearn(hero), Refusal::heroAtTop);
    learn(hero, useItem(call, item, "heroExperience").amount);
    const int rest = call.lord.items[item];
    call.reply.body.set("itemid", item)
        .set("canusecount", rest)
        .set("restcount", rest)
        .set("coin", call.lord.coins)
        .set("heroinfo", describe(call.lord, hero));
}

/// Brings back whoever was captured with a lost battle.
void appoint(Call& call)
{
    Hero& hero = heroOf(call, "id");
    require(hero.status == GameDefine::HeroStatus_NoActive, Refusal::appointedAlready);
    hero.status = GameDefine::HeroStatus_Idle;
    call.reply.body.set("id", hero.id);
}

void changeTalent(Call& call)
{
    Hero& hero = heroOf(call);
    useItem(call, holyWater);
    hero.talent = call.world.roll(1, mostTalent);
    call.reply.body.set("heroid", hero.id).set("giftid", hero.talent);
    announce(call.world, call.lord, {Change::items});
}

void rename(Call& call)
{
    constexpr int longest = 14;
    const std::string& name = call.request.getText("name");
    Hero& hero = heroOf(call);
    require(isName(name, longest), Refusal::unusableHeroName);
    require(call.lord.items[renamingItem] > 0, Refusal::noItemToRename);
    useItem(call, renamingItem);
    hero.name = name;
    announce(call.world, call.lord, {Change::items});
}

/// Rest brings energy back. Drinks lead beyond what is natural.
void rest(World& world)
{
    constexpr int natural = 100;
    constexpr int anHour = 3600;
    constexpr int energyAnHour = 5;
    std::int64_t& since = world.states.get<HeroRest>().time;
    since = since == 0 ? world.now : since;
    const auto hours = static_cast<int>((world.now - since) / anHour);
    since += std::int64_t(hours) * anHour;
    for (auto lord = world.lords.begin(); hours > 0 && lord != world.lords.end() && !isNeighbour(lord->first);
         ++lord)
    {
        for (Hero& hero : lord->second.heroes)
        {
            if (hero.energy < natural)
            {
                hero.energy = std::min(hero.energy + std::min(hours, natural) * energyAnHour, natural);
                announce(world, lord->second, {Change::heroes});
            }
        }
    }
}

} // namespace

std::vector<const ShardInfo*> knownHeroes(Grades grades)
{
    std::vector<const ShardInfo*> known;
    for (const ShardInfo& shard : ShardConfig::ShardArr())
    {
        if (shard.type == ShardInfo::hero && shard.stat >= grades.least && shard.stat <= grades.best)
        {
            known.push_back(&shard);
        }
    }
    return known;
}

const ShardInfo* findKnownHero(int picture)
{
    const auto& shards = ShardConfig::ShardArr();
    const auto known =
        std::ranges::find_if(shards, [picture](const ShardInfo& shard)
                             { return shard.type == ShardInfo::hero && shard.picID == picture; });
    return known == shards.end() ? nullptr : &*known;
}

Hero makeHero(const ShardInfo& known, const HeroTraits& traits)
{
    Hero hero{.id = traits.id, .configId = known.picID, .name = known.name, .picture = known.picID};
    hero.level = traits.level;
    hero.experience = GameDefine::HeroLevelExp[traits.level];
    hero.grade = known.stat;
    hero.talent = traits.talent;
    hero.leadership = 10 + traits.level;
    hero.attack = known.attack + traits.level;
    hero.defense = known.defense + traits.level;
    hero.speed = known.speed + traits.level;
    hero.flexibility = known.informatics + traits.level;
    return hero;
}

Hero newHero(World& world, int cityId, int picture)
{
    const ShardInfo* const known = findKnownHero(picture);
    Hero hero = known ? meet(world, *known, 1) : newHero(world, Grades{2, 3}, 1);
    hero.cityId = cityId;
    return hero;
}

Hero newHero(World& world, Grades grades, int level)
{
    const std::vector<const ShardInfo*> known = knownHeroes(grades);
    return meet(world, *known[world.roll(0, static_cast<int>(known.size()) - 1)], level);
}

Hero& heroOf(Call& call, std::string_view field)
{
    const auto hero = std::ranges::find(call.lord.heroes, call.request.getInt(field), &Hero::id);
    require(hero != call.lord.heroes.end(), Refusal::foreignHero);
    return *hero;
}

bool dismissHero(Lord& lord, int id)
{
    for (Equipment& piece : lord.equipment)
    {
        piece.heroId = piece.heroId == id ? 0 : piece.heroId;
    }
    for (City& city : lord.cities)
    {
        city.defenceHero = city.defenceHero == id ? 0 : city.defenceHero;
    }
    return std::erase_if(lord.heroes, [id](const Hero& hero) { return hero.id == id; }) > 0;
}

void learn(Hero& hero, int experience)
{
    const auto& levels = GameDefine::HeroLevelExp;
    hero.experience = std::min(hero.experience + experience, levels.back());
    const int level =
        static_cast<int>(std::ranges::upper_bound(levels, hero.experience) - levels.begin()) - 1;
    const int risen = level - hero.level;
    for (int Hero::*const skill :
         {&Hero::level, &Hero::leadership, &Hero::attack, &Hero::defense, &Hero::speed, &Hero::flexibility})
    {
        hero.*skill += risen;
    }
}

bool canLearn(const Hero& hero)
{
    return hero.experience < GameDefine::HeroLevelExp.back();
}

Feature heroes()
{
    return {.name = "heroes",
            .answers = {{ProtocolCode::FeedHero, feed},
                        {ProtocolCode::AddHeroExp, teach},
                        {ProtocolCode::GetHeroInfo, listHeroes},
                        {ProtocolCode::ActiveHeroOrWeapon, appoint},
                        {ProtocolCode::ResetHero, changeTalent},
                        {ProtocolCode::ReneameHero, rename}},
            .start = start,
            .grow = grow,
            .turn = rest};
}

} // namespace practice
