/*
 * Takes what players order for a city: buildings, research, training of troops, recruits and
 * forts. The construct's id picks a row of a table, which names the queue and the function that
 * handles the order. That function checks the rules, takes the price and only then puts the task
 * into the queue, so a refused order costs nothing. Lowering a building and the operator's command
 * change levels at once, without a queue.
 */
#include "server/features/Orders.h"

#include "config/ArmsTrainingCampConfig.h"
#include "config/BuildingConfig_en.h"
#include "config/BuildingDefine.h"
#include "module/building/Lots.h"
#include "net/ProtocolCode.h"
#include "server/features/Cities.h"
#include "server/features/Queues.h"
#include "server/world/Economy.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr int trainingSeconds = 60; ///< For each level.
constexpr int lastRecruit = 107;    ///< The troops after it come by themselves.
constexpr int mostAtOnce = 9999;    ///< The game lets nobody type more.

struct Range
{
    int first;
    int last;

    bool contains(int number) const { return number >= first && number <= last; }
};

// Town hall and wall have lots of their own. Of the others, ids below MinID_Inner are fields and
// belong outside, the rest in town.
bool fits(int building, int lot)
{
    switch (building)
    {
    case BuildingDefine::TownHall:
        return lot == Lots::townHall;
    case BuildingDefine::Wall:
        return lot == Lots::wall;
    default:
        return building < BuildingDefine::MinID_Inner ? Lots::isOutside(lot) : Lots::isInTown(lot);
    }
}

/// What stands on a lot, or will when its builders are done; 0 on a free one.
int buildingOn(const City& city, int lot)
{
    // What stands comes before what is planned. An upgrade has a task on the same lot, but the
    // first look already answers for it.
    const auto standing = std::ranges::find(city.buildings, lot, &Building::lot);
    const auto planned = std::ranges::find_if(city.tasks, [lot](const Task& task)
                                              { return task.kind == Task::building && task.lot == lot; });
    return standing != city.buildings.end() ? standing->id
           : planned != city.tasks.end()    ? planned->construct
                                            : 0;
}

/// Fields stand side by side, of every other building there is one.
int buildingLevel(const City& city, int building, int lot)
{
    // A lot that is only planned counts as owned, so nothing else can be ordered there. Its own
    // building still passes here with level 0.
    const int owner = buildingOn(city, lot);
    require(fits(building, lot) && (owner == 0 || owner == building), Refusal::wrongPlace);
    const auto standing = std::ranges::find(city.buildings, lot, &Building::lot);
    if (standing != city.buildings.end())
    {
        return standing->level;
    }
    // On a lot where nothing stands, a building in town is allowed only if the city has none
    // elsewhere.
    require(building < BuildingDefine::MinID_Inner || economy::levelOf(city, building) == 0,
            Refusal::wrongPlace);
    return 0;
}

void checkPrerequisites(const City& city, const CSTRankInfo& level)
{
    require(std::ranges::all_of(level.reqBuild, [&city](const CSTRankInfo::Requirement& needed)
                                { return economy::levelOf(city, needed.id) >= needed.r; }),
            Refusal::prerequisiteMissing);
}

void charge(Call& call, City& city, const CSTRankInfo& level, int amount)
{
    const Amounts cost = economy::costOf(level, amount);
    // Counted in 64 bits: a price of 300000 for 9999 units is about 3 billion, more than an int
    // holds.
    const std::int64_t coins = std::int64_t(level.reqCoin) * amount;
    const std::int64_t people = std::int64_t(level.reqPeop) * amount;
    // Brings the stock up to now, so that the lord can pay with what was harvested since the last
    // look. It must come before canPay.
    economy::gather(city, call.world.now);
    const int idle = economy::peopleLimit(city) - economy::peopleAtWork(city);
    // With room for 100 and 120 at work, idle is -20. The max turns this into 0, so an order that
    // needs nobody passes and one that needs 5 is refused.
    require(people <= std::max(0, idle), Refusal::tooFewPeople); // A crowded town still builds Cottages.
    require(coins <= call.lord.coins, Refusal::tooFewCoins);
    require(economy::canPay(city, cost), Refusal::tooFewResources);
    // From here on nothing can refuse the order, so resources and coins are taken together or not
    // at all.
    economy::pay(city, cost);
    call.lord.coins -= static_cast<int>(coins);
}

void accept(Call& call, City& city, const Task& task, int seconds)
{
    // The city is described after the task is queued and the price is paid, so the reply shows
    // both.
    const Record item = describe(city, enqueue(call.world, city, task, seconds));
    call.reply.body.set("queueitem", item).set("cityinfo", describe(call.world, call.lord, city));
    announce(call.world, call.lord, {Change::balance});
}

/// Nobody builds the only Warehouse at two places. Fields stand side by side.
bool isWorkedOn(const City& city, const Task& order)
{
    // For a field the lot counts too, so two of a kind may grow at once on different lots. For
    // anything else the same construct in the queue is enough, wherever it is.
    const bool isField = order.kind == Task::building && order.construct < BuildingDefine::MinID_Inner;
    return std::ranges::any_of(city.tasks,
                               [&order, isField](const Task& task)
                               {
                                   return task.kind == order.kind && task.construct == order.construct &&
                                          (!isField || task.lot == order.lot);
                               });
}

void build(Call& call, City& city, const Task& order)
{
    const CSTRankInfo* const next =
        economy::findLevel(order.construct, buildingLevel(city, order.construct, order.lot) + 1);
    require(next != nullptr, Refusal::highestLevel);
    // The player must ask for exactly the next level. A repeated request for level 5 is refused
    // once level 5 stands, instead of paying for level 6.
    require(order.goal == next->rank && !isWorkedOn(city, order), Refusal::alreadyBuilding);
    require(queueRoom(city, Task::building) > 0, Refusal::queueFull);
    require(order.construct != BuildingDefine::TrainingBattalion || order.goal <= call.lord.furnaceLayers,
            Refusal::tooFewLayers);
    checkPrerequisites(city, *next);
    // Comes before the task is queued, because a lord who can't pay is refused in here.
    charge(call, city, *next, 1);
    accept(call, city, order, next->cdTime);
}

// Costs souls instead of resources, coins and people, so it doesn't go through charge. It relies
// on research, its caller, to have checked the goal, the queue and repeated orders.
void train(Call& call, City& city, const Task& order)
{
    const ArmsTrainingInfo* const training = ArmsTrainingCampConfig::config().get(order.construct);
    // Levels index basePls, so its size is one above the highest goal.
    require(training && order.goal < static_cast<int>(training->basePls.size()), Refusal::highestLevel);
    require(order.goal <= economy::levelOf(city, BuildingDefine::TrainingBattalion),
            Refusal::prerequisiteMissing);
    const int price = ArmsTrainingCampConfig::soulsFor(*training, order.goal);
    int& souls = call.lord.materials[ArmsTrainingCampConfig::lavaSoul];
    require(souls >= price, Refusal::tooFewSouls);
    souls -= price;
    // Level 5 takes 5 * 60 = 300 seconds.
    accept(call, city, order, order.goal * trainingSeconds);
    announce(call.world, call.lord, {Change::city, Change::materials});
}

void research(Call& call, City& city, const Task& order)
{
    // Levels of technologies are kept in techs by this index, so a construct beyond its end is
    // refused before its level is asked for.
    require(economy::techIndex(order.construct) < static_cast<int>(city.techs.size()), Refusal::highestLevel);
    require(!isWorkedOn(city, order) && order.goal == economy::levelOf(city, order.construct) + 1,
            Refusal::alreadyResearching);
    require(queueRoom(city, Task::research) > 0, Refusal::queueFull);
    // Training shares the queue and the checks above with the technologies and parts from them
    // only here.
    if (order.construct >= ArmsTrainingCampConfig::firstId)
    {
        train(call, city, order);
        return;
    }
    const CSTRankInfo* const next = economy::findLevel(order.construct, order.goal);
    require(next != nullptr, Refusal::highestLevel);
    checkPrerequisites(city, *next);
    charge(call, city, *next, 1);
    accept(call, city, order, next->cdTime);
    announce(call.world, call.lord, {Change::city});
}

// Serves both troops and forts. The goal is a number of units here, not a level, and there is no
// check for the same unit in the queue, so several batches of it may wait.
void recruit(Call& call, City& city, const Task& order)
{
    // A unit has its price, time and prerequisites under level 0.
    const CSTRankInfo* const unit = economy::findLevel(order.construct, 0);
    require(unit != nullptr, Refusal::prerequisiteMissing);
    require(order.construct <= lastRecruit, Refusal::notRecruited);
    require(order.goal > 0, Refusal::nobodyChosen);
    require(order.goal <= mostAtOnce, Refusal::tooManyRecruits);
    require(queueRoom(city, static_cast<Task::Kind>(order.kind)) > 0, Refusal::trainingQueueFull);
    checkPrerequisites(city, *unit);
    charge(call, city, *unit, order.goal);
    // The whole batch is one task: 200 units of 30 seconds each are done after 6000 seconds.
    accept(call, city, order, unit->cdTime * order.goal);
    announce(call.world, call.lord, {Change::city});
}

/// The catalogue's kinds of constructs are not the queues' kinds of tasks.
struct Kind
{
    Task::Kind task;
    Range constructs;
    void (*order)(Call& call, City& city, const Task& order);
};

// The first row whose range holds the id wins, and both ends belong to a range. An id outside all
// of them is refused.
constexpr std::array kinds{
    Kind{Task::building, {BuildingDefine::MinID_JianZhu, BuildingDefine::MaxID_JianZhu}, build},
    Kind{Task::research, {BuildingDefine::MinID_KeJi, BuildingDefine::MaxID_KeJi}, research},
    Kind{Task::research, {ArmsTrainingCampConfig::firstId, 190}, research},
    Kind{Task::fortification, {BuildingDefine::MinID_ChengFang, BuildingDefine::MaxID_ChengFang}, recruit},
    Kind{Task::troop, {BuildingDefine::MinID_Arms, BuildingDefine::MaxID_Arms}, recruit},
};

void takeOrder(Call& call)
{
    const int construct = call.request.getInt("buildingid");
    const auto kind = std::ranges::find_if(kinds, [construct](const Kind& candidate)
                                           { return candidate.constructs.contains(construct); });
    // An id can lie within a range and still be missing from the catalogue.
    require(kind != kinds.end() && BuildingConfig_en::find(construct), Refusal::prerequisiteMissing);
    const int count = call.request.getInt("count");
    const bool isUnit = kind->order == recruit;
    // The request's count has two meanings. For units it is how many, and becomes the goal; for
    // buildings it is the lot, and the goal comes from rank. Research ignores it and keeps lot 0.
    const Task order{.kind = kind->task,
                     .construct = construct,
                     .goal = isUnit ? count : call.request.getInt("rank"),
                     .lot = kind->task == Task::building ? count : 0};
    kind->order(call, call.city(), order);
}

/// Gives back a tenth of what the level has cost.
void lower(Call& call)
{
    constexpr double share = 0.1;
    City& city = call.city();
    const int building = call.request.getInt("buildid");
    const int lot = call.request.getInt("buildpos");
    const auto standing = std::ranges::find(city.buildings, lot, &Building::lot);
    // The player names both building and lot, and they must agree with what stands there.
    require(standing != city.buildings.end() && standing->id == building, Refusal::lowestLevel);
    // A queued upgrade was ordered and paid for from the level that stands now, so that level must
    // not change under it.
    require(!isWorkedOn(city, {.kind = Task::building, .construct = building, .lot = lot}),
            Refusal::alreadyBuilding);
    economy::gather(city, call.world.now);
    // Read before the level falls, as the refund follows from the level that is given up. Of 5000
    // wood-like units, 500 come back; coins don't.
    Amounts refund = economy::costOf(*economy::findLevel(building, standing->level));
    std::ranges::for_each(refund, [](double& amount) { amount *= share; });
    economy::store(city, refund);
    // This can change the list that standing points into, so standing isn't used afterwards.
    economy::setLevel(city, building, lot, standing->level - 1);
    call.reply.body.set("cityinfo", describe(call.world, call.lord, city));
    announce(call.world, call.lord, {Change::city});
}

void grow(World&, Lord& lord)
{
    // Some technologies are at their top, others have hardly begun. The pikemen are the best trained.
    const std::map<int, int> levels{{35, 3},  {36, 5},  {38, 8},  {39, 10}, {40, 12}, {41, 15}, {42, 18},
                                    {43, 10}, {45, 20}, {46, 20}, {47, 15}, {48, 12}, {49, 9},  {151, 20},
                                    {152, 8}, {153, 5}, {155, 3}, {156, 9}, {157, 4}, {161, 6}, {171, 2}};
    for (const auto& [construct, level] : levels)
    {
        // Works on the first city, so the lord must have one. An id without a place in techs
        // throws.
        lord.cities.front().techs.at(economy::techIndex(construct)) = level;
    }
}

/// Where such a building stands, or where there is room for it.
int findLot(const City& city, int building)
{
    // Looks through all lots for the building itself first, standing or planned, and only then for
    // a free one, which buildingOn reports as 0. A single pass could put a second one on a free
    // lot before the first.
    for (const int owner : {building, 0})
    {
        for (int lot = Lots::inTown.front().number; lot <= Lots::last; ++lot)
        {
            if (fits(building, lot) && buildingOn(city, lot) == owner)
            {
                return lot;
            }
        }
    }
    throw WebError("every lot for it is taken");
}

/// In the main city: /operator/build?lord=Wendel&id=15&level=3
void buildAtOnce(const WebCall& call)
{
    Lord& lord = call.lord();
    City& city = lord.cities.front();
    const int building = call.number("id", BuildingDefine::MinID_JianZhu, BuildingDefine::MaxID_JianZhu);
    const ConstructInfo* const known = BuildingConfig_en::find(building);
    if (!known)
    {
        throw WebError("there is no building with that id");
    }
    // Levels count from 0, so the highest is one less than the number of entries.
    const int level = call.number("level", 0, static_cast<int>(known->rankInfo.size()) - 1);
    // Counts the harvest up to now before the level changes, so that the new level doesn't apply
    // to time already past.
    economy::gather(city, call.world.now);
    // Skips price, prerequisites and queue. Tasks already waiting for this building stay in the
    // queue.
    economy::setLevel(city, building, findLot(city, building), level);
    announce(call.world, lord, {Change::city});
}

} // namespace

Feature orders()
{
    return {.name = "orders",
            .answers = {{ProtocolCode::RequestBuilding, takeOrder}, {ProtocolCode::DegradeBuilding, lower}},
            .grow = grow,
            .commands = {{"build", buildAtOnce}}};
}

} // namespace practice
