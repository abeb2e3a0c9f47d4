/*
 * Links a march to the battle rules: it turns the march into an army, gives it its luck, and
 * writes the result back into the march and its hero. Call musterArmy and luckOf before the fight
 * and endBattle after it. Only then do loadOf and leaveBattle speak of the survivors, since both
 * read the troops left in the march.
 */
#include "server/features/marches/Combat.h"

#include "conf/GameDefine.h"
#include "server/battle/Muster.h"
#include "server/world/Fate.h"

#include <algorithm>
#include <limits>

namespace practice
{

namespace
{

battle::Troops troopsOf(const March& march)
{
    // Starts with zeros, so a march with an empty troop list simply counts as nobody.
    battle::Troops troops{};
    std::ranges::copy(march.troops, troops.begin());
    return troops;
}

/// Null when soldiers march alone.
Hero* findLeader(const Arrival& arrival)
{
    const auto leader = std::ranges::find(arrival.lord.heroes, arrival.march.heroId, &Hero::id);
    return leader == arrival.lord.heroes.end() ? nullptr : &*leader;
}

} // namespace

battle::Army musterArmy(Arrival& arrival)
{
    return muster(arrival.world, arrival.lord, arrival.city, troopsOf(arrival.march), findLeader(arrival));
}

std::uint32_t luckOf(const March& march)
{
    // The arrival time is left out of the seed, so hurrying an army doesn't change its luck.
    return Fate{march.target, march.startTime, march.seconds}.pick(1, std::numeric_limits<int>::max());
}

void endBattle(Arrival& arrival, const battle::Outcome& outcome)
{
    March& march = arrival.march;
    for (std::size_t kind = 0; kind < march.troops.size(); ++kind)
    {
        march.troops[kind] += outcome.attacker.revived[kind] - outcome.attacker.dead[kind];
    }
    const bool hasLost = outcome.result == battle::Result::defenderWon;
    if (Hero* const leader = findLeader(arrival))
    {
        endBattle(arrival.city, *leader, outcome.defender, hasLost);
        // A captured hero no longer belongs to the march, so later calls of findLeader won't find
        // one for it.
        march.heroId = hasLost ? 0 : march.heroId;
    }
}

void endBattle(const City& city, Hero& leader, const battle::Losses& enemy, bool hasLost)
{
    learnFromBattle(city, leader, enemy);
    leader.status = hasLost ? int(GameDefine::HeroStatus_NoActive) : leader.status;
}

Next leaveBattle(const March& march)
{
    // With the last soldier gone the march is over, even if its hero is still there.
    const bool isAnybodyLeft = std::ranges::any_of(march.troops, [](int count) { return count > 0; });
    return isAnybodyLeft ? Next::home : Next::over;
}

int loadOf(const Arrival& arrival)
{
    return loadOf(arrival.lord, arrival.city, troopsOf(arrival.march), findLeader(arrival));
}

} // namespace practice
