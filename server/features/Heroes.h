#pragma once

#include "model/ShardInfo.h"
#include "server/Feature.h"

namespace practice
{

/// From 2, uncommon, to 8, mythic.
struct Grades
{
    int least;
    int best;
};

/// Since when everybody's heroes have been resting.
struct HeroRest
{
    std::int64_t time = 0;

    SAVED_FIELDS(HeroRest, time)
};

constexpr int mostTalent = 9; ///< From 1.

/// What tells two heroes of the same name apart.
struct HeroTraits
{
    int id;
    int level;
    int talent;
};

/// Everybody known by name who is no worse and no better than that.
std::vector<const ShardInfo*> knownHeroes(Grades grades);

/// Null when nobody has that picture.
const ShardInfo* findKnownHero(int picture);

/// Somebody known by their shards.
Hero makeHero(const ShardInfo& known, const HeroTraits& traits);

/// Somebody looking for a lord.
Hero newHero(World& world, Grades grades, int level);

/// Somebody who serves a city, known by their picture. Without one luck decides who comes.
Hero newHero(World& world, int cityId, int picture = 0);

/// The lord's hero whom a request names. Refuses others.
Hero& heroOf(Call& call, std::string_view field = "heroid");

/// False when the lord has no such hero.
bool dismissHero(Lord& lord, int id);

/// Whoever has learnt enough rises a level and gets better at everything.
void learn(Hero& hero, int experience);

/// Whoever has reached the highest level learns nothing more.
bool canLearn(const Hero& hero);

/// The heroes, and what they are fed and taught.
Feature heroes();

} // namespace practice
