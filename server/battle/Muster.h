#pragma once

#include "conf/GameDefine.h"
#include "server/battle/Battle.h"
#include "server/game/Refusal.h"
#include "server/world/World.h"

#include <algorithm>
#include <vector>

/// Cities send soldiers into battles and get back who is left.
namespace practice
{

/// What players read about soldiers who can't go. Challenges have words of their own.
struct TroopRefusals
{
    Refusal tooFew = Refusal::tooFewSoldiers;
    Refusal nobody = Refusal::noSoldiersChosen;
};

/// The same about heroes.
struct LeaderRefusals
{
    Refusal notThere = Refusal::heroNotInCity;
    Refusal isOut = Refusal::heroIsOut;
    Refusal isTired = Refusal::heroIsTired;
};

/// The soldiers that a request names by their kinds. Refuses when none are named, or more than the city has.
battle::Troops chooseTroops(const City& city, const std::vector<int>& counts,
                            const TroopRefusals& refusals = {});

/// Refuses a hero who is not in the city, was captured, is out, or is too tired to fight. Null for the id 0:
/// soldiers can go without one.
Hero* chooseLeader(Lord& lord, const City& city, int heroId, const LeaderRefusals& refusals = {});

/// Soldiers of a city, with all that its research and training, its boosts, the alliance, and their leader
/// and his equipment do for them.
battle::Army muster(const World& world, const Lord& lord, const City& city, const battle::Troops& troops,
                    const Hero* leader = nullptr);

/// Whoever is appointed leads the defence of a city, wherever they live, as long as they are idle. Null when
/// soldiers defend it alone.
template<class AnyLord>
auto* findDefenceHero(AnyLord& lord, const City& city)
{
    const auto hero = std::ranges::find(lord.heroes, city.defenceHero, &Hero::id);
    return hero != lord.heroes.end() && hero->status == GameDefine::HeroStatus_Idle ? &*hero : nullptr;
}

/// Everybody who is at home, behind the fortifications and under the defence hero.
battle::Army musterGarrison(const World& world, const Lord& lord, const City& city);

/// The dead and what is ruined leave the city; who revives is back at once, and so is what its Machinery
/// restores.
void bury(World& world, City& city, const battle::Losses& losses);

/// A battle tires its leader and teaches them the more, the more enemies fell, and the better their aptitude
/// is. Tells how much they have learnt.
int learnFromBattle(const City& city, Hero& leader, const battle::Losses& enemy);

} // namespace practice
