#include "server/features/Queues.h"

#include "conf/GameDefine.h"
#include "config/ArmsTrainingCampConfig.h"
#include "config/BuffKinds.h"
#include "config/BuildingDefine.h"
#include "config/VerConfig.h"
#include "model/CSTRankInfo.h"
#include "net/ProtocolCode.h"
#include "server/features/Items.h"
#include "server/features/Lords.h"
#include "server/features/Prizes.h"
#include "server/world/Economy.h"

#include <algorithm>
#include <cmath>

namespace practice
{

namespace
{

constexpr std::array<std::string_view, 5> idPrefixes{"", "IT", "TE", "FO", "AR"}; ///< By Task::Kind.

/// The buildings that speed up each kind of task.
constexpr std::array helpers{0, int(BuildingDefine::TownHall), int(BuildingDefine::Academy),
                             int(BuildingDefine::Wall), int(BuildingDefine::Barracks)};

std::vector<Task*> tasksOf(City& city, int kind)
{
    std::vector<Task*> tasks;
    for (Task& task : city.tasks)
    {
        if (task.kind == kind)
        {
            tasks.push_back(&task);
        }
    }
    return tasks;
}

/// After somebody has left a queue, the others don't wait for them any more.
void closeGaps(City& city, int kind, std::int64_t now)
{
    std::int64_t begin = now;
    for (Task* const task : tasksOf(city, kind))
    {
        const std::int64_t duration = task->endTime - task->startTime;
        if (kind != Task::building)
        {
            task->startTime = std::min(task->startTime, begin);
            task->endTime = task->startTime + duration;
        }
        begin = task->endTime;
    }
}

/// A practice town grows fast, but every player sees each task for some seconds.
int duration(const World& world, const City& city, const Task& task, int seconds)
{
    constexpr double shortest = 5;
    // The Training Battalion's tasks stand in the same queue, but scholars of war help with technologies
    // only.
    const bool isTechnology = task.kind == Task::research && task.construct <= BuildingDefine::MaxID_KeJi;
    const int help = economy::effectOf(city, helpers[task.kind]) +
                     (isTechnology ? economy::effectOf(city, BuildingDefine::MilitaryScience) : 0);
    const double written = seconds * 100.0 / (100 + help);
    return static_cast<int>(std::ceil(std::max(written / world.speed, std::min(written, shortest))));
}

void raise(World& world, Lord& lord, City& city, const Task& task)
{
    switch (task.kind)
    {
    case Task::building:
        economy::setLevel(city, task.construct, task.lot, task.goal);
        countDeed(world, lord, Deed::build, task.construct);
        earnPrestige(world, lord, task.goal);
        return;
    case Task::research:
        city.techs.at(economy::techIndex(task.construct)) = task.goal;
        countDeed(world, lord, Deed::research, task.construct);
        return;
    case Task::fortification:
        economy::unitsOf(city, task.construct) += task.goal;
        countDeed(world, lord, Deed::fortify, task.construct, task.goal);
        return;
    case Task::troop:
        economy::unitsOf(city, task.construct) += task.goal;
        countDeed(world, lord, Deed::recruit, task.construct, task.goal);
        return;
    }
}

void tellFinished(World& world, const Lord& lord, const Task& task)
{
    Message message = Message::reply(ProtocolCode::PushBuildingFinish);
    message.body.set("BuildingID", task.construct).set("WaterID", task.id).set("PosID", task.lot);
    world.push(lord, std::move(message));
    announce(world, lord, {Change::city});
}

void finishTasks(World& world, Lord& lord, City& city)
{
    const auto isDue = [&world](const Task& task) { return task.endTime <= world.now; };
    for (auto due = std::ranges::find_if(city.tasks, isDue); due != city.tasks.end();
         due = std::ranges::find_if(city.tasks, isDue))
    {
        const Task task = *due;
        city.tasks.erase(due);
        economy::gather(city, task.endTime);
        raise(world, lord, city, task);
        tellFinished(world, lord, task);
    }
}

void endBuffs(World& world, const Lord& lord, City& city)
{
    const auto isOver = [&world](const auto& buff) { return buff.second <= world.now; };
    if (std::ranges::any_of(city.buffs, isOver))
    {
        economy::gather(city, world.now);
        std::erase_if(city.buffs, isOver);
        announce(world, lord, {Change::city});
    }
}

void turn(World& world)
{
    forEachCity(world,
                [&world](Lord& lord, City& city)
                {
                    finishTasks(world, lord, city);
                    endBuffs(world, lord, city);
                });
}

std::int64_t nextEnd(const World& world)
{
    std::int64_t next = never;
    forEachCity(world,
                [&next](const Lord&, const City& city)
                {
                    for (const Task& task : city.tasks)
                    {
                        next = std::min(next, task.endTime);
                    }
                    for (const auto& [buff, end] : city.buffs)
                    {
                        next = std::min(next, end);
                    }
                });
    return next;
}

void showTasks(Call& call)
{
    const City& city = call.city();
    std::vector<Record> queue;
    for (const std::string& id : call.request.getTexts("id"))
    {
        const auto task = std::ranges::find(city.tasks, id, &Task::id);
        if (task != city.tasks.end())
        {
            queue.push_back(describe(city, *task));
        }
    }
    call.reply.body.set("queue", std::move(queue));
}

void showTaskIds(Call& call)
{
    std::vector<Record> queue;
    for (const Task& task : call.city().tasks)
    {
        queue.push_back(Record::defaults("squeueitem")
                            .set("id", task.id)
                            .set("buildingid", task.construct)
                            .set("data", task.goal)
                            .set("starttime", task.startTime)
                            .set("needtime", task.endTime - task.startTime)
                            .set("pos", task.lot));
    }
    call.reply.body.set("cityid", call.city().id).set("queue", std::move(queue));
}

void refund(World& world, Lord& lord, City& city, const Task& task)
{
    if (const ArmsTrainingInfo* const training = ArmsTrainingCampConfig::config().get(task.construct))
    {
        lord.materials[ArmsTrainingCampConfig::lavaSoul] +=
            ArmsTrainingCampConfig::soulsFor(*training, task.goal);
        return;
    }
    const bool isUnit = task.kind != Task::research;
    const int amount = isUnit ? task.goal : 1;
    if (const CSTRankInfo* const level = economy::findLevel(task.construct, isUnit ? 0 : task.goal))
    {
        economy::store(city, economy::costOf(*level, amount));
        grant(world, lord, {.type = GameDefine::AwardType_Coin, .count = level->reqCoin * amount});
    }
}

/// Gives back what was paid. Builders who have begun can't be stopped.
void cancel(Call& call)
{
    const std::string& id = call.request.getText("id");
    for (City& city : call.lord.cities)
    {
        const auto found = std::ranges::find(city.tasks, id, &Task::id);
        if (found == city.tasks.end())
        {
            continue;
        }
        const Task task = *found;
        require(task.kind != Task::building, Refusal::cannotCancel);
        city.tasks.erase(found);
        closeGaps(city, task.kind, call.world.now);
        economy::gather(city, call.world.now);
        refund(call.world, call.lord, city, task);
        call.reply.body.set("cityid", city.id);
        announce(call.world, call.lord, {Change::city, Change::materials, Change::balance});
        return;
    }
    throw Refusal::noSuchTask;
}

void hurry(Call& call, Task* task, std::string_view effect, Refusal refusal)
{
    require(task != nullptr, refusal);
    const std::int64_t soonest = std::max(task->startTime, call.world.now); // Some still wait for their turn.
    require(task->endTime > soonest, Refusal::nothingNeedsIt);
    const int item = call.request.getInt("id");
    task->endTime = std::max(task->endTime - useItem(call, item, effect).seconds, soonest);
    closeGaps(call.city(), task->kind, call.world.now);
    call.reply.body.set("id", item).set("canusecount", call.lord.items[item]);
    announce(call.world, call.lord, {Change::items});
}

void hurryTask(Call& call)
{
    City& city = call.city();
    const auto task = std::ranges::find(city.tasks, call.request.getText("taskid"), &Task::id);
    hurry(call, task == city.tasks.end() ? nullptr : &*task, "buildSpeedup", Refusal::nothingToSpeedUp);
}

/// Names no task: it means those who are in training right now.
void hurryTraining(Call& call)
{
    const std::vector<Task*> tasks = tasksOf(call.city(), call.request.getInt("type"));
    hurry(call, tasks.empty() ? nullptr : tasks.front(), "recruitSpeedup", Refusal::nobodyInTraining);
    call.reply.body.set("restcount", call.lord.items[call.request.getInt("id")]);
}

} // namespace

int queueRoom(const City& city, Task::Kind kind)
{
    const int builders = city.buffs.contains(BuffKind::fastTrack) ? VerConfig::MaxVipQueueItemBuild
                                                                  : VerConfig::MaxQueueItemBuild;
    const std::array rooms{0, builders, VerConfig::MaxQueueItemKeJi, VerConfig::MaxQueueItemChengFang,
                           VerConfig::MaxQueueItemZhenBing};
    return rooms[kind] - static_cast<int>(std::ranges::count(city.tasks, int(kind), &Task::kind));
}

const Task& enqueue(World& world, City& city, Task task, int seconds)
{
    const std::vector<Task*> others = tasksOf(city, task.kind);
    const bool waits = task.kind != Task::building && !others.empty();
    task.id = std::string(idPrefixes[task.kind]) + std::to_string(world.nextId());
    task.startTime = waits ? others.back()->endTime : world.now;
    task.endTime = task.startTime + duration(world, city, task, seconds);
    return city.tasks.emplace_back(std::move(task));
}

Record describe(const City& city, const Task& task)
{
    const std::int64_t seconds = task.endTime - task.startTime;
    return Record::defaults("queueitem")
        .set("id", task.id)
        .set("cityid", city.id)
        .set("buildingid", task.construct)
        .set("data", task.goal)
        .set("starttime", task.startTime)
        .set("startTime", task.startTime)
        .set("needtime", seconds)
        .set("totalTime", seconds)
        .set("endtime", task.endTime)
        .set("r1", task.kind)
        .set("r4", task.lot);
}

Feature queues()
{
    return {.name = "queues",
            .answers = {{ProtocolCode::CancelTask, cancel},
                        {ProtocolCode::GetBuildingTask, showTasks},
                        {ProtocolCode::GetTaskInfo, showTaskIds},
                        {ProtocolCode::SpeedUpBuilding, hurryTask},
                        {ProtocolCode::SpeedUpCreating, hurryTraining}},
            .turn = turn,
            .nextTurn = nextEnd};
}

} // namespace practice
