/*
 * Holds the rules that several challenges share: which hero and soldiers may go, how many attempts
 * a day has and what they cost, and which guards wait on a layer. A challenge picks the hero with
 * challengerOf, the soldiers with chooseSquad, and pays with takeAttempt before it fights the army
 * from guardsOf. The attempts belong to the caller, who passes the same allowance to each function
 * that counts them.
 */
#include "server/features/challenges/Challenger.h"

#include "server/battle/Muster.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace practice
{

namespace
{

constexpr int mostSoldiers = 500;
constexpr int scouts = 2; ///< Their places in lists of troops.
constexpr int militiamen = 3;

// A count from another day is worth nothing, so no one has to reset the attempts at midnight: they
// are overwritten when the next one is taken.
int usedToday(const World& world, const Attempts& attempts)
{
    return attempts.day == dayOf(world) ? attempts.used : 0;
}

int priceOfNext(const World& world, const Attempts& attempts, const Allowance& allowance)
{
    return usedToday(world, attempts) < allowance.free ? 0 : priceOfAttempt;
}

} // namespace

// The result refers to the lord's own hero and city, so changes to them last. It must not be used
// once the lord's lists of heroes or cities have changed.
Challenger challengerOf(Lord& lord, int heroId, Refusal whenOut)
{
    const auto hero = std::ranges::find(lord.heroes, heroId, &Hero::id);
    require(hero != lord.heroes.end(), Refusal::wrongHero);
    const auto city = std::ranges::find(lord.cities, hero->cityId, &City::id);
    require(city != lord.cities.end(), Refusal::wrongHero);
    chooseLeader(lord, *city, heroId,
                 {.notThere = Refusal::wrongHero, .isOut = whenOut, .isTired = Refusal::heroWithoutEnergy});
    return {*hero, *city};
}

battle::Troops chooseSquad(const City& city, const std::vector<int>& counts, Refusal wrongNumber)
{
    const battle::Troops troops = chooseTroops(city, counts, {.tooFew = wrongNumber, .nobody = wrongNumber});
    require(troops[scouts] == 0 && troops[militiamen] == 0, Refusal::wrongFighters);
    // The sum starts as a 64-bit number, so that large counts can't overflow it before it is
    // compared.
    require(std::accumulate(troops.begin(), troops.end(), std::int64_t(0)) <= mostSoldiers, wrongNumber);
    return troops;
}

int attemptsLeft(const World& world, const Attempts& attempts, const Allowance& allowance)
{
    // An allowance can shrink during the day, below what was used already; that counts as none
    // left.
    return std::max(0, allowance.free + allowance.paid - usedToday(world, attempts));
}

void setAttemptsLeft(const World& world, Attempts& attempts, const Allowance& allowance, int left)
{
    // Stores what must have been used for that many to be left: of 1 free and 2 paid, 1 left means
    // 2 used. More than the allowance works as well: 99 left of 3 stores -96, and the next ones
    // are free until the count reaches the free attempts.
    attempts = {dayOf(world), allowance.free + allowance.paid - left};
}

void checkAttempt(const Call& call, const Attempts& attempts, const Allowance& allowance)
{
    require(attemptsLeft(call.world, attempts, allowance) > 0, Refusal::noFightsLeft);
    require(call.lord.premium >= priceOfNext(call.world, attempts, allowance), Refusal::tooLittlePremium);
}

void takeAttempt(Call& call, Attempts& attempts, const Allowance& allowance)
{
    checkAttempt(call, attempts, allowance);
    // The price has to be found before the count goes up, or the lord would pay for the attempt
    // after this one.
    if (const int price = priceOfNext(call.world, attempts, allowance))
    {
        call.lord.premium -= price;
        announce(call.world, call.lord, {Change::balance});
    }
    attempts = {dayOf(call.world), usedToday(call.world, attempts) + 1};
}

battle::Army guardsOf(int layer, int first)
{
    constexpr std::array kinds{12, 4, 5, 6, 7, 8, 9, 10, 11}; // Their places in lists of troops.
    constexpr int mostTogether = 4;
    // On layer 10, 2 + 10 / 5 = 4 kinds are known and 1 + 10 / 6 = 2 of them stand together. There
    // are 2 + 22.4 = 24.4 people, so each kind gets 12.2, rounded up to 13, and the bonus is 100 /
    // 20 = 5 percent.
    const int known = std::min(2 + layer / 5, static_cast<int>(kinds.size()));
    const int together = std::min({1 + layer / 6, known, mostTogether});
    const double people = 2 + std::pow(layer, 1.35);
    const int percent = layer * layer / 20; // Good heroes make several out of one soldier.

    battle::Army army{.attackPercent = percent, .defensePercent = percent, .isWild = true};
    for (int i = 0; i < together; ++i)
    {
        // Steps through the known kinds, beginning one further on each layer. With `first` 0,
        // layer 10 starts at 10 % 4 = 2 and takes the kinds 5 and 6. No kind is hit twice, because
        // `together` is never more than `known`.
        army.troops[kinds[(first + layer + i) % known]] = static_cast<int>(std::ceil(people / together));
    }
    return army;
}

} // namespace practice
