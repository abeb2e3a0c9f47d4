#include "server/features/Quests.h"

#include "conf/GameDefine.h"
#include "config/Task.h"
#include "net/ProtocolCode.h"
#include "server/features/Heroes.h"
#include "server/features/Prizes.h"
#include "server/world/Economy.h"

#include <algorithm>
#include <cstdlib>

namespace practice
{

namespace
{

struct Quests
{
    std::vector<int> finishedQuests; ///< Those whose reward has been collected.
    int metTargets = 0;              ///< Of those on offer, when we last looked.

    SAVED_FIELDS(Quests, finishedQuests, metTargets)
};

bool isClaimed(const Lord& lord, int quest)
{
    return std::ranges::count(lord.states.get<Quests>().finishedQuests, quest) > 0;
}

/// Targets name their level only in words: "Cottage Lv.2".
int levelIn(const std::string& description)
{
    constexpr std::string_view mark = "Lv.";
    const std::size_t place = description.find(mark);
    return place == std::string::npos ? 1 : std::atoi(description.c_str() + place + mark.size());
}

/// Quests about anything else than buildings and technologies wait for their features.
bool isReached(const Lord& lord, int targetId)
{
    const TaskTargetVO* const target = ::Task::taskTargetMap().get(targetId);
    const bool isLevel =
        target && (target->type == TaskTargetVO::building || target->type == TaskTargetVO::technology);
    return isLevel &&
           std::ranges::any_of(lord.cities, [target](const City& city)
                               { return economy::levelOf(city, target->targetID) >= levelIn(target->desc); });
}

bool isOffered(const Lord& lord, const TaskItemVO& quest)
{
    return quest.type == GameDefine::Task_Type_Tech && !isClaimed(lord, quest.id) &&
           std::ranges::all_of(quest.pretasks,
                               [&lord](int earlier) { return earlier == 0 || isClaimed(lord, earlier); });
}

bool isFinished(const Lord& lord, const TaskItemVO& quest)
{
    return std::ranges::all_of(quest.targets, [&lord](int target) { return isReached(lord, target); });
}

Record describeState(const Lord& lord, const TaskItemVO& quest)
{
    int state = GameDefine::Task_NoReceive;
    if (isClaimed(lord, quest.id))
    {
        state = GameDefine::Task_AllComplete;
    }
    else if (isOffered(lord, quest))
    {
        state = isFinished(lord, quest) ? GameDefine::Task_Finish : GameDefine::Task_Received;
    }
    return Record::defaults(*Schema::ins().find("simpletask")).set("type", quest.type).set("state", state);
}

Record describeQuest(const Lord& lord, const TaskItemVO& quest)
{
    std::vector<Record> targets;
    for (const int target : quest.targets)
    {
        targets.push_back(Record::defaults(*Schema::ins().find("tasktarget"))
                              .set("id", target)
                              .set("state", isReached(lord, target) ? 1 : 0));
    }
    return Record("task")
        .set("ver", 1)
        .set("id", quest.id)
        .set("starttime", lord.registeredTime)
        .set("simpletask", describeState(lord, quest))
        .set("targetdatas", std::move(targets));
}

/// The states have the quests' numbers as their places.
void listQuests(Call& call)
{
    const Record empty = Record::defaults(*Schema::ins().find("simpletask"));
    std::vector<Record> states;
    std::vector<Record> offered;
    for (const TaskItemVO* const quest : ::Task::taskMap().values())
    {
        states.resize(std::max<std::size_t>(states.size(), quest->id + 1), empty);
        states[quest->id] = describeState(call.lord, *quest);
        if (isOffered(call.lord, *quest))
        {
            offered.push_back(describeQuest(call.lord, *quest));
        }
    }
    Record data("taskdata");
    data.set("ver", 1).set("tasks", std::move(states)).set("gettasks", std::move(offered));
    call.reply.body.set("data", std::move(data));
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

void claim(Call& call)
{
    const TaskItemVO* const quest = ::Task::taskMap().get(call.request.getInt("taskid"));
    require(quest != nullptr, Refusal::noSuchQuest);
    require(!isClaimed(call.lord, quest->id), Refusal::alreadyClaimed);
    require(isOffered(call.lord, *quest) && isFinished(call.lord, *quest), Refusal::notFinished);
    for (const int id : quest->prizes)
    {
        if (const TaskAwardVO* const award = ::Task::taskAwardMap().get(id))
        {
            grant(call.world, call.lord, prizeOf(*award));
        }
    }
    call.lord.states.get<Quests>().finishedQuests.push_back(quest->id);
    call.reply.body.set("prizeids", quest->prizes)
        .set("getType", call.request.getInt("getType"))
        .set("taskid", quest->id);
    countDeed(call.world, call.lord, Deed::finishQuest, quest->id);
    announce(call.world, call.lord, {Change::player}); // Others are on offer now.
}

/// The game asks for the quests again when it hears of the player.
void lookAtTargets(World& world, Lord& lord, Deed)
{
    int met = 0;
    for (const TaskItemVO* const quest : ::Task::taskMap().values())
    {
        for (const int target : quest->targets)
        {
            met += isOffered(lord, *quest) && isReached(lord, target) ? 1 : 0;
        }
    }
    int& before = lord.states.get<Quests>().metTargets;
    if (met > before)
    {
        announce(world, lord, {Change::player});
    }
    before = met;
}

} // namespace

Feature quests()
{
    return {.name = "quests",
            .answers = {{ProtocolCode::GetAllTaskList, listQuests}, {ProtocolCode::RequestFinishTask, claim}},
            .afterDeed = lookAtTargets};
}

} // namespace practice
