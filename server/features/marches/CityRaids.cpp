/*
 * Plays out an army's attack on another lord's city, from the gate to the letters afterwards.
 * raidCity turns the army away if nobody else lives there or peace has come between the lords;
 * otherwise it brings the city up to date, collects the armies that guard it and has the battle
 * fought. The losses are then shared out among guards and garrison, the attacker's own losses are
 * booked, and a winner robs the stock. The Outcome links these steps: endDefence uses up a copy of
 * it, while the reports need the untouched original.
 */
#include "server/features/marches/CityRaids.h"

#include "conf/GameDefine.h"
#include "config/BuffKinds.h"
#include "config/BuildingDefine.h"
#include "server/battle/Muster.h"
#include "server/features/Deeds.h"
#include "server/features/Lords.h"
#include "server/features/NeighbourCities.h"
#include "server/features/alliances/Diplomacy.h"
#include "server/features/marches/Combat.h"
#include "server/features/marches/Reports.h"
#include "server/world/Economy.h"

#include <algorithm>
#include <set>

using practice::battle::Losses;
using practice::battle::Outcome;

namespace practice
{

namespace
{

/// An army of another lord that defends a city.
struct Guard
{
    // Both pointers lead into the world's own data, so losses written through them count at once.
    // March lists must not grow or shrink while a Guard is in use, or its march pointer may
    // dangle.
    Lord* lord;
    March* march;
};

std::vector<Guard> guardsOf(World& world, int zone, int cell)
{
    std::vector<Guard> guards;
    forEachCity(world,
                [&](Lord& lord, City& city)
                {
                    // Only lords of the same zone count, since a cell number alone doesn't tell
                    // the zones apart.
                    if (zoneOf(lord.id) != zone || std::as_const(city.states).get<Marches>().marches.empty())
                    {
                        return;
                    }
                    for (March& march : city.states.get<Marches>().marches)
                    {
                        // Armies still on their way to the city, or going home from it, don't help
                        // to defend it.
                        if (march.stage == March::guarding && march.target == cell)
                        {
                            guards.push_back({&lord, &march});
                        }
                    }
                });
    return guards;
}

/// Whoever has brought more soldiers loses more.
Losses takeShare(Losses& all, const std::vector<int>& troops)
{
    // What is taken here is subtracted from the total, so calling this for one guard after another
    // leaves the garrison's part at the end. With 10 soldiers and 5 dead, a guard who brought 3
    // takes 5 * 3 / 10 = 1 dead, and 7 soldiers with 4 dead remain. Rounding therefore loses
    // nobody: the rest falls to whoever comes later.
    Losses share;
    for (std::size_t kind = 0; kind < troops.size(); ++kind)
    {
        const int total = all.initial[kind];
        // Never more than is left, so that the remaining total can't become negative.
        const int own = std::min(troops[kind], total);
        // The product is formed in 64 bits because two large armies would overflow an int. A kind
        // nobody brought would divide by zero, hence the check.
        const auto part = [own, total](int count)
        { return total > 0 ? static_cast<int>(std::int64_t(count) * own / total) : 0; };
        share.initial[kind] = own;
        share.dead[kind] = part(all.dead[kind]);
        share.revived[kind] = part(all.revived[kind]);
        all.initial[kind] -= share.initial[kind];
        all.dead[kind] -= share.dead[kind];
        all.revived[kind] -= share.revived[kind];
    }
    return share;
}

// Fortifications alone make a battle too, even with no soldier in the city.
bool isDefended(const Losses& defender)
{
    const auto isAny = [](int count) { return count > 0; };
    return std::ranges::any_of(defender.initial, isAny) || std::ranges::any_of(defender.forts, isAny);
}

/// Everybody who is there, whoever sent them.
battle::Army musterDefenders(const World& world, const Residence& target, const std::vector<Guard>& guards)
{
    battle::Army army = musterGarrison(world, *target.lord, *target.city);
    for (const Guard& guard : guards)
    {
        std::ranges::transform(army.troops, guard.march->troops, army.troops.begin(), std::plus());
    }
    return army;
}

// The outcome comes by value because takeShare eats into it; the caller still needs the full
// numbers for prestige and reports.
void endDefence(World& world, const Residence& target, const std::vector<Guard>& guards, Outcome outcome)
{
    // The defending hero faces the attacker's losses, and is the loser if the attacker won.
    if (Hero* const hero = findDefenceHero(*target.lord, *target.city))
    {
        endBattle(*target.city, *hero, outcome.attacker, outcome.result == battle::Result::attackerWon);
    }
    for (const Guard& guard : guards)
    {
        const Losses losses = takeShare(outcome.defender, guard.march->troops);
        for (std::size_t kind = 0; kind < guard.march->troops.size(); ++kind)
        {
            // The dead include those who are revived: of 50 soldiers with 20 dead and 5 revived,
            // 35 stay.
            guard.march->troops[kind] += losses.revived[kind] - losses.dead[kind];
        }
    }
    // Must come after the guards have taken their shares, or the city would also bury soldiers of
    // other lords.
    bury(world, *target.city, outcome.defender);
}

/// As much as the army can carry.
Prize rob(const Arrival& arrival, City& victim)
{
    constexpr int allResources = 15;
    // The load is split evenly, and the same amount is taken of each resource. Four resources and
    // a load of 1,000 give at most 250 of each, less if lootIn finds less. As lootIn goes by the
    // smallest stock, none is overdrawn.
    const int amount = std::min(lootIn(victim), loadOf(arrival) / resourceCount);
    std::ranges::for_each(victim.stock, [amount](double& stock) { stock -= amount; });
    return {GameDefine::AwardType_Resource, allResources, amount};
}

// Needs march.prizes to be set already, since the report lists them. An undefended city gives a
// plunder report without battle figures, and no battle is remembered.
void tell(Arrival& arrival, const Residence& target, const std::vector<Guard>& guards, const Outcome& outcome)
{
    auto& [world, lord, city, march] = arrival;
    const bool isBattle = isDefended(outcome.defender);
    nlohmann::json content = isBattle ? reports::battle(outcome, false) : nlohmann::json{{"iWarResult", 0}};
    content["astCityInfo"] = {reports::side(lord, city), reports::side(*target.lord, *target.city)};
    content["atPayPrize"] = reports::prizes(march.prizes);
    if (isBattle)
    {
        content["CBillFortInfo"] = {{"astFortInfo", {{{"ashFort", outcome.defender.forts}}}}};
        rememberBattle(world, lord, *target.lord, target.city->grid);
    }
    const std::string_view kind = isBattle ? "CAttackParForMail" : "CPlunderWarPa";
    reports::send(world, lord, {kind, target.lord->name, "Attack on " + target.city->name, content});
    // A set, so that a lord with several guarding armies, or one who guards his own city, gets a
    // single letter.
    std::set<Lord*> defenders{target.lord};
    std::ranges::transform(guards, std::inserter(defenders, defenders.end()), &Guard::lord);
    for (Lord* const defender : defenders)
    {
        reports::send(world, *defender, {kind, lord.name, target.city->name + " was attacked", content});
        announce(world, *defender, {Change::city, Change::heroes});
    }
}

/// What has come between two lords while the army was on its way, or nothing.
std::string reasonForPeace(const Arrival& arrival, const Residence& target)
{
    const std::string host =
        target.lord->name + " in " + target.city->name + " " + placeOf(target.city->grid);
    if (isAtPeace(*target.city))
    {
        return "A notice hangs at the gate of " + host + ": there is a truce.";
    }
    switch (bondBetween(arrival.world, arrival.lord, *target.lord))
    {
    case Bond::membership:
        return host + " belongs to your alliance now. Nobody robs their own table.";
    case Bond::friendship:
        return "Your alliance and that of " + host + " are friends now. There was cake.";
    case Bond::none:
        break;
    }
    return "";
}

} // namespace

bool isAtPeace(const City& city)
{
    return city.buffs.contains(BuffKind::peace);
}

int lootIn(const City& city)
{
    // The warehouse hides its amount of each resource. Stocks of 500, 800, 300 and 900 with 100
    // hidden leave 300 - 100 = 200; if it hides more than the smallest stock, there is nothing to
    // take.
    const double hidden = economy::effectOf(city, BuildingDefine::SecretWarehouse);
    return static_cast<int>(std::max(std::ranges::min(city.stock) - hidden, 0.0));
}

void catchUp(const World& world, const Residence& residence)
{
    // Neighbours are brought up to date by recover, other lords by gathering up to now. Both loot
    // and garrison are read afterwards, so this has to come first.
    if (isNeighbour(residence.lord->id))
    {
        recover(world, *residence.city);
    }
    else
    {
        economy::gather(*residence.city, world.now);
    }
}

Next raidCity(Arrival& arrival)
{
    auto& [world, lord, city, march] = arrival;
    const Residence target = arrival.residence();
    if (!target || target.lord == &lord)
    {
        return turnAway(arrival);
    }
    if (const std::string reason = reasonForPeace(arrival, target); !reason.empty())
    {
        return turnAway(arrival, reason);
    }
    catchUp(world, target);
    std::vector<Guard> guards = guardsOf(world, arrival.zone(), march.target);
    // The attacker's own armies may be guarding this city; they neither fight him nor share its
    // losses.
    std::erase_if(guards, [&arrival](const Guard& guard) { return guard.lord == &arrival.lord; });
    const Outcome outcome =
        battle::fight(musterArmy(arrival), musterDefenders(world, target, guards), luckOf(march));
    endDefence(world, target, guards, outcome);
    // Before the robbery, because the load is that of the survivors.
    endBattle(arrival, outcome);
    if (outcome.result == battle::Result::attackerWon)
    {
        march.prizes = {rob(arrival, *target.city)};
        if (march.mission == Mission::conquer)
        {
            // Conquerors also raze the fortifications; the reports still show those that fought,
            // as they read the outcome and not the city.
            std::ranges::fill(target.city->forts, 0);
        }
        countDeed(world, lord, Deed::attackCity);
        if (isDefended(outcome.defender)) // Walking into an empty town makes nobody famous.
        {
            constexpr int prestige = 50;
            earnPrestige(world, lord, prestige);
        }
    }
    tell(arrival, target, guards, outcome);
    return leaveBattle(march);
}

} // namespace practice
