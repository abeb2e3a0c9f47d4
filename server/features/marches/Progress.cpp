/*
 * Moves armies through their stages: outward, perhaps guarding, then home. The earliest stage that
 * is due ends first, whoever owns the army, and each new stage starts when the old one ended
 * rather than at the present moment, so a world that was idle for long catches up as if it had run
 * all the time. At the target, control passes to the handler of the mission, whose answer decides
 * between the way home, guarding and the end of the march. Marches live in the states of the city
 * that they left.
 */
#include "server/features/marches/Progress.h"

#include "conf/GameDefine.h"
#include "server/Feature.h"
#include "server/features/Prizes.h"
#include "server/features/marches/Missions.h"
#include "server/features/marches/Reports.h"
#include "server/world/Economy.h"

#include <algorithm>

namespace practice
{

namespace
{

/// The moment at the target counts as a part of the way there, so that games show what happens.
std::int64_t endOfStage(const March& march)
{
    // An army that arrives at 1000 acts at 1006, while one that comes home at 1000 is in at 1000.
    constexpr int momentAtTarget = 6;
    return march.arrivalTime + (march.stage == March::outward ? momentAtTarget : 0);
}

void setHeroStatus(Lord& lord, const March& march, GameDefine::HeroState status)
{
    // An army without a hero matches nobody here, and nothing changes.
    const auto hero = std::ranges::find(lord.heroes, march.heroId, &Hero::id);
    if (hero != lord.heroes.end())
    {
        hero->status = status;
    }
}

// Leaves march.seconds alone, as the way home after a visit is measured by it.
void begin(March& march, March::Stage stage, std::int64_t time, std::int64_t seconds)
{
    march.stage = stage;
    march.startTime = time;
    march.arrivalTime = time + seconds;
}

void tellGuardsAreBack(const Arrival& arrival)
{
    // Looks the target up again, since the guarded city may be gone by now. Then there is no
    // report.
    const Residence target = arrival.residence();
    if (arrival.march.mission == Mission::reinforce && target)
    {
        reports::send(
            arrival.world, arrival.lord,
            {"CRelicPara",
             target.lord->name,
             "Guards are back from " + target.city->name,
             {{"astCityInfo",
               {reports::side(*target.lord, *target.city), reports::side(arrival.lord, arrival.city)}}}});
    }
}

/// Lets an army into its city, with all that it brings.
void bringHome(const Arrival& arrival)
{
    const auto& [world, lord, city, march] = arrival;
    // Production up to now goes in before the cargo, so that both are counted against the same
    // state of the stores.
    economy::gather(city, world.now);
    std::ranges::transform(city.armies, march.troops, city.armies.begin(), std::plus());
    economy::store(city, march.cargo);
    grantAll(world, lord, march.prizes, &city);
    tellGuardsAreBack(arrival);
}

/// What an army does where it has arrived.
Next act(Arrival& arrival)
{
    const March& march = arrival.march;
    // Soldiers may have died at the target or while guarding. On the way home this isn't asked, so
    // cargo and prizes arrive in any case.
    const bool isAnybodyThere = std::ranges::any_of(march.troops, [](int count) { return count > 0; });
    switch (march.stage)
    {
    case March::home:
        bringHome(arrival);
        return Next::over;
    case March::guarding:
        return isAnybodyThere ? Next::home : Next::over;
    case March::outward:
        return isAnybodyThere ? findMission(static_cast<int>(march.mission))->arrive(arrival) : Next::home;
    }
    // Reached only by a stage outside the enumeration.
    return Next::home;
}

void endStage(World& world, Lord& lord, City& city, std::size_t index)
{
    constexpr int guardSeconds = 600;
    const int cityId = city.id;
    // A copy, because a handler may add a city to the lord's list, which moves the cities and
    // would leave a reference into the old one dangling. For the same reason the city is found
    // again by its id afterwards.
    March march = city.states.get<Marches>().marches[index];
    Arrival arrival{world, lord, city, march};
    const Next next = act(arrival);
    // A lord who has just founded a city keeps all of them somewhere else.
    City& home = *std::ranges::find(lord.cities, cityId, &City::id);
    std::vector<March>& marches = home.states.get<Marches>().marches;
    switch (next)
    {
    case Next::home:
        setHeroStatus(lord, march, GameDefine::HeroStatus_Return);
        // The end of the old stage is worked out before begin() overwrites it. With an arrival at
        // 1000 and a way of 300 seconds, the army leaves at 1006 and is home at 1306.
        begin(march, March::home, endOfStage(march), march.seconds);
        break;
    case Next::guard:
        // An arrival at 1000 means guarding from 1006 to 1606. The hero's status stays as it was.
        begin(march, March::guarding, endOfStage(march), guardSeconds);
        break;
    case Next::over:
        setHeroStatus(lord, march, GameDefine::HeroStatus_Idle);
        // Later marches of the city move up by one, so an index found earlier is no longer good.
        marches.erase(marches.begin() + static_cast<std::ptrdiff_t>(index));
        return;
    }
    // Only now do the changes that the handler made to the copy reach the world.
    marches[index] = std::move(march);
}

/// Calls with every army's lord and city, and its place among the city's.
template<class AnyWorld, class Visit>
void forEachMarch(AnyWorld& world, Visit visit)
{
    forEachCity(world,
                [&visit](auto& lord, auto& city)
                {
                    // Reads through the const access even if the world may be changed, since this
                    // only looks.
                    const std::vector<March>& marches =
                        std::as_const(city.states).template get<Marches>().marches;
                    for (std::size_t i = 0; i < marches.size(); ++i)
                    {
                        visit(lord, city, i, endOfStage(marches[i]));
                    }
                });
}

// The defaults mean that no army is under way: no lord, and a time that others are compared with.
struct Due
{
    Lord* lord = nullptr;
    City* city = nullptr;
    std::size_t index = 0;
    std::int64_t time = never;
};

Due findNext(World& world)
{
    Due next;
    forEachMarch(world,
                 [&next](Lord& lord, City& city, std::size_t index, std::int64_t time)
                 {
                     // Of several armies with the same time, the one visited first goes first.
                     if (time < next.time)
                     {
                         next = {&lord, &city, index, time};
                     }
                 });
    return next;
}

} // namespace

void moveArmies(World& world)
{
    // Searches anew after every stage, because ending one can remove marches, move cities and
    // start a stage that is itself due. If an army was due at 1006 and home at 1306, both happen
    // in one call at 2000, with other armies' stages in between at their times.
    for (Due due = findNext(world); due.lord && due.time <= world.now; due = findNext(world))
    {
        endStage(world, *due.lord, *due.city, due.index);
        announce(world, *due.lord, {Change::city, Change::heroes});
    }
}

// Gives `never` if no army is under way.
std::int64_t nextMove(const World& world)
{
    std::int64_t next = never;
    forEachMarch(world, [&next](const Lord&, const City&, std::size_t, std::int64_t time)
                 { next = std::min(next, time); });
    return next;
}

void turnBack(const World& world, Lord& lord, March& march)
{
    // An army that left at 1000 and is called back at 1120 needs 120 seconds home. The limit is
    // for the moment at the target, which adds nothing to the way.
    const std::int64_t way = std::min(world.now, march.arrivalTime) - march.startTime;
    setHeroStatus(lord, march, GameDefine::HeroStatus_Return);
    // Guards have the full way before them, however long they have stayed.
    begin(march, March::home, world.now, march.stage == March::outward ? way : march.seconds);
}

} // namespace practice
