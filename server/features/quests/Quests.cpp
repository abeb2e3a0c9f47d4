#include "server/features/quests/Quests.h"

#include "conf/GameDefine.h"
#include "config/Task.h"
#include "net/ProtocolCode.h"
#include "server/features/Prizes.h"
#include "server/features/alliances/Alliance.h"
#include "server/features/quests/Goals.h"
#include "server/features/quests/QuestBook.h"
#include "server/world/Players.h"

#include <algorithm>

namespace practice
{

namespace
{

Quests& questsOf(Lord& lord)
{
    return lord.states.get<Quests>();
}

/// Null for a quest that the lord isn't working on.
const OpenQuest* findOpen(Lord& lord, int quest)
{
    const auto open = questsOf(lord).openQuests.find(quest);
    return open == questsOf(lord).openQuests.end() ? nullptr : &open->second;
}

Completion completionOf(Lord& lord, const TaskItemVO& quest)
{
    const auto done = questsOf(lord).completions.find(quest.id);
    return done == questsOf(lord).completions.end() ? Completion() : done->second;
}

/// For routine quests for ever, for the others until tomorrow.
bool isDone(Lord& lord, const TaskItemVO& quest)
{
    const int most = static_cast<int>(quest.maxFinish);
    return isRoutine(quest) ? questsOf(lord).finishedQuests.contains(quest.id)
                            : most > 0 && completionOf(lord, quest).times >= most;
}

int stateOf(Lord& lord, const TaskItemVO& quest)
{
    if (const OpenQuest* const open = findOpen(lord, quest.id))
    {
        return open->isFinished() ? GameDefine::Task_Finish : GameDefine::Task_Received;
    }
    return isDone(lord, quest) ? GameDefine::Task_AllComplete : GameDefine::Task_NoReceive;
}

Record describeState(Lord& lord, const TaskItemVO& quest)
{
    const Completion done = completionOf(lord, quest);
    return Record::defaults("simpletask")
        .set("type", quest.type)
        .set("times", done.times)
        .set("state", stateOf(lord, quest))
        .set("completetime", done.time);
}

Record describeOpen(Lord& lord, const TaskItemVO& quest, const OpenQuest& open)
{
    std::vector<Record> targets;
    const std::vector<int> ids = targetsOf(quest);
    for (std::size_t i = 0; i < ids.size(); ++i)
    {
        targets.push_back(
            Record::defaults("tasktarget").set("id", ids[i]).set("state", open.met.at(i) ? 1 : 0));
    }
    return Record::defaults("task")
        .set("id", quest.id)
        .set("starttime", open.startTime)
        .set("simpletask", describeState(lord, quest))
        .set("targetdatas", std::move(targets));
}

/// The states have the quests' numbers as their places. Of the open quests the finished ones come first, as
/// the game shows only ten.
void listQuests(Call& call)
{
    lookAtTargets(call.world, call.lord);
    const Record empty = Record::defaults("simpletask");
    std::vector<Record> states;
    std::vector<Record> finished;
    std::vector<Record> unfinished;
    for (const TaskItemVO* const quest : ::Task::taskMap().values())
    {
        states.resize(std::max<std::size_t>(states.size(), quest->id + 1), empty);
        states[quest->id] = describeState(call.lord, *quest);
        if (const OpenQuest* const open = findOpen(call.lord, quest->id))
        {
            (open->isFinished() ? finished : unfinished).push_back(describeOpen(call.lord, *quest, *open));
        }
    }
    std::ranges::move(unfinished, std::back_inserter(finished));
    call.reply.body.set(
        "data",
        Record::defaults("taskdata").set("tasks", std::move(states)).set("gettasks", std::move(finished)));
}

const TaskItemVO& questIn(const Call& call)
{
    const TaskItemVO* const quest = ::Task::taskMap().get(call.request.getInt("taskid"));
    require(quest && quest->type != 0, Refusal::noSuchQuest);
    return *quest;
}

/// Routine quests begin by themselves.
void accept(Call& call)
{
    const TaskItemVO& quest = questIn(call);
    require(quest.type != GameDefine::Task_Type_Alliance || allianceOf(call.world, call.lord),
            Refusal::questNeedsAlliance);
    require(!isDone(call.lord, quest), Refusal::enoughQuestsToday);
    if (!isRoutine(quest) && !findOpen(call.lord, quest.id))
    {
        beginQuest(call.world, call.lord, quest);
    }
    call.reply.body.set("taskid", quest.id);
}

/// Quests count the bits of resources in an order of their own.
Prize prizeOf(const TaskAwardVO& award)
{
    constexpr std::array<std::pair<int, int>, resourceCount> bits{{
        {TaskAwardVO::food, GameDefine::AwardType_Resource_Food},
        {TaskAwardVO::lumber, GameDefine::AwardType_Resource_Wood},
        {TaskAwardVO::iron, GameDefine::AwardType_Resource_Iron},
        {TaskAwardVO::stone, GameDefine::AwardType_Resource_Stone},
    }};
    Prize prize{award.type, award.prizeID, award.count};
    if (award.type == GameDefine::AwardType_Resource)
    {
        prize.id = 0;
        for (const auto& [questBit, bit] : bits)
        {
            prize.id |= (award.prizeID & questBit) != 0 ? bit : 0;
        }
    }
    return prize;
}

void handIn(Call& call, const TaskItemVO& quest)
{
    for (const int target : targetsOf(quest))
    {
        const Goal* const goal = findGoal(target);
        if (goal && goal->measure->isHandedIn)
        {
            call.lord.materials[goal->which] -= goal->amount;
            announce(call.world, call.lord, {Change::materials});
        }
    }
}

void pay(Call& call, const TaskItemVO& quest)
{
    for (const int id : quest.prizes)
    {
        if (const TaskAwardVO* const award = ::Task::taskAwardMap().get(id))
        {
            grant(call.world, call.lord, prizeOf(*award));
        }
    }
}

void collect(Call& call)
{
    const TaskItemVO& quest = questIn(call);
    lookAtTargets(call.world, call.lord);
    const OpenQuest* const open = findOpen(call.lord, quest.id);
    require(open || !isDone(call.lord, quest), Refusal::alreadyClaimed);
    require(open != nullptr, Refusal::questNotAccepted);
    require(open->isFinished(), Refusal::notFinished);
    handIn(call, quest);
    Quests& quests = questsOf(call.lord);
    quests.openQuests.erase(quest.id);
    if (isRoutine(quest))
    {
        quests.finishedQuests.insert(quest.id);
        beginRoutine(call.world, call.lord);
    }
    else
    {
        quests.completions[quest.id] = {completionOf(call.lord, quest).times + 1, call.world.now};
    }
    pay(call, quest);
    call.reply.body.set("prizeids", quest.prizes).set("getType", quest.type).set("taskid", quest.id);
    countDeed(call.world, call.lord, Deed::finishQuest, quest.id);
    announce(call.world, call.lord, {Change::player}); // Others are on offer now.
}

void start(World& world, Lord& lord)
{
    beginRoutine(world, lord);
}

/// Twelve routine quests, some of them finished, and daily ones in every state.
void grow(World& world, Lord& lord)
{
    constexpr std::array latest{91, 107, 109}; // "Higher Walls", "Become famous" and "Welcome Package 5".
    constexpr int victory = 127;
    constexpr int fiveVictories = 128;
    constexpr int beads = 131;
    Quests& quests = questsOf(lord);
    quests = {};
    for (const int id : latest)
    {
        quests.finishedQuests.insert(id);
        quests.finishedQuests.merge(questsBefore(*::Task::taskMap().get(id)));
    }
    beginRoutine(world, lord);
    beginQuest(world, lord, *::Task::taskMap().get(victory));
    beginQuest(world, lord, *::Task::taskMap().get(beads));
    quests.completions[fiveVictories] = {1, world.now};
}

/// The game asks for the quests again when it hears of the player.
void turn(World& world)
{
    forEachPlayer(world,
                  [&world](Lord& lord)
                  {
                      const bool isNewDay = beginQuestDay(world, lord);
                      if (lookAtTargets(world, lord) || isNewDay)
                      {
                          announce(world, lord, {Change::player});
                      }
                  });
}

/// /operator/quest?lord=Wendel&id=33
void bring(const WebCall& call)
{
    const int id = call.number("id", 0);
    const TaskItemVO* const quest = ::Task::taskMap().get(id);
    if (!quest || quest->type == 0)
    {
        throw WebError("there is no quest with that id");
    }
    bringToQuest(call.world, call.lord(), id);
}

} // namespace

void bringToQuest(World& world, Lord& lord, int id)
{
    const TaskItemVO& quest = *::Task::taskMap().get(id);
    Quests& quests = questsOf(lord);
    quests.completions.erase(id);
    quests.openQuests.erase(id);
    if (isRoutine(quest))
    {
        quests.finishedQuests = questsBefore(quest);
        std::erase_if(quests.openQuests,
                      [](const auto& open) { return isRoutine(*::Task::taskMap().get(open.first)); });
        beginRoutine(world, lord);
    }
    announce(world, lord, {Change::player});
}

Feature quests()
{
    return {.name = "questBook", // The first "quests" gave lords nothing to begin with.
            .answers = {{ProtocolCode::GetAllTaskList, listQuests},
                        {ProtocolCode::RequestTask, accept},
                        {ProtocolCode::RequestFinishTask, collect}},
            .start = start,
            .grow = grow,
            .turn = turn,
            .commands = {{"quest", bring}}};
}

} // namespace practice
