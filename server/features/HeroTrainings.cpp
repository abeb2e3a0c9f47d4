#include "server/features/HeroTrainings.h"

#include "config/HeroTraining.h"
#include "net/ProtocolCode.h"
#include "server/features/Heroes.h"

#include <algorithm>
#include <map>

namespace practice
{

namespace
{

constexpr int hour = 3600;

struct Trainings
{
    std::map<int, Training> byHero;

    SAVED_FIELDS(Trainings, byHero)
};

Hero* findHero(Lord& lord, int id)
{
    const auto hero = std::ranges::find(lord.heroes, id, &Hero::id);
    return hero == lord.heroes.end() ? nullptr : &*hero;
}

void begin(const World& world, Lord& lord, const Hero& hero, int mode)
{
    const HeroTraining& choice = HeroTraining::choices[mode - 1];
    lord.states.get<Trainings>().byHero[hero.id] = {
        .mode = mode, .start = world.now, .end = world.now + choice.hours * hour};
}

/// One trains for coins and one for Q-Cash.
void grow(World& world, Lord& lord)
{
    begin(world, lord, lord.heroes[2], 2);
    begin(world, lord, lord.heroes[3], 4);
}

void train(Call& call)
{
    const Hero& hero = heroOf(call);
    const int mode = call.request.getInt("trainmode");
    require(mode >= 1 && mode <= static_cast<int>(HeroTraining::choices.size()), Refusal::notUsableHere);
    require(trainingOf(call.lord, hero.id).mode == 0, Refusal::inTrainingAlready);
    require(canLearn(hero), Refusal::heroAtTop);
    const HeroTraining& choice = HeroTraining::choices[mode - 1];
    const int coins = static_cast<int>(choice.coins(hero.level));
    require(coins <= call.lord.coins && choice.premium <= call.lord.premium, Refusal::tooLittleForTraining);
    call.lord.coins -= coins;
    call.lord.premium -= choice.premium;
    begin(call.world, call.lord, hero, mode);
    call.reply.body.set("heroid", hero.id).set("mode", mode);
    countDeed(call.world, call.lord, Deed::trainHero);
    announce(call.world, call.lord, {Change::balance});
}

/// Costs one Q-Cash for each hour that is left.
void hurry(Call& call)
{
    const Hero& hero = heroOf(call);
    require(trainingOf(call.lord, hero.id).mode != 0, Refusal::notInTraining);
    Training& training = call.lord.states.get<Trainings>().byHero[hero.id];
    require(HeroTraining::isForCoins(training.mode), Refusal::trainingIsFixed);
    require(canLearn(hero), Refusal::heroAtTop);
    const int price = static_cast<int>((training.end - call.world.now + hour - 1) / hour);
    require(price <= call.lord.premium, Refusal::tooLittleForTraining);
    call.lord.premium -= price;
    training.mode = HeroTraining::intenseMode;
    training.intenseSince = call.world.now;
    announce(call.world, call.lord, {Change::balance});
}

int experienceOf(const Training& training)
{
    if (training.mode != HeroTraining::intenseMode)
    {
        const HeroTraining& choice = HeroTraining::choices[training.mode - 1];
        return choice.hours * choice.hourlyExperience;
    }
    const std::int64_t before = training.intenseSince - training.start;
    const std::int64_t after = training.end - training.intenseSince;
    return static_cast<int>(
        (before * HeroTraining::choices.front().hourlyExperience + after * HeroTraining::intenseExperience) /
        hour);
}

void turn(World& world)
{
    for (auto& [id, lord] : world.lords)
    {
        if (isNeighbour(id))
        {
            break;
        }
        const auto isOver = [&](const auto& entry)
        {
            const auto& [heroId, training] = entry;
            Hero* const hero = findHero(lord, heroId); // They may have left meanwhile.
            if (training.end > world.now)
            {
                return false;
            }
            if (hero)
            {
                learn(*hero, experienceOf(training));
                announce(world, lord, {Change::heroes});
            }
            return true;
        };
        std::erase_if(lord.states.get<Trainings>().byHero, isOver);
    }
}

std::int64_t nextEnd(const World& world)
{
    std::int64_t next = never;
    for (const auto& [id, lord] : world.lords)
    {
        if (isNeighbour(id))
        {
            break;
        }
        for (const auto& [hero, training] : lord.states.get<Trainings>().byHero)
        {
            next = std::min(next, training.end);
        }
    }
    return next;
}

} // namespace

Training trainingOf(const Lord& lord, int heroId)
{
    const auto& all = lord.states.get<Trainings>().byHero;
    const auto training = all.find(heroId);
    return training == all.end() ? Training() : training->second;
}

Feature heroTrainings()
{
    return {.name = "hero trainings",
            .answers = {{ProtocolCode::startTrain, train}, {ProtocolCode::changeTrainMode, hurry}},
            .grow = grow,
            .turn = turn,
            .nextTurn = nextEnd};
}

} // namespace practice
