#include "server/features/quests/QuestBook.h"

#include "conf/GameDefine.h"
#include "config/Task.h"
#include "server/features/quests/Goals.h"

#include <algorithm>

namespace practice
{

namespace
{

bool isMet(const World& world, const Lord& lord, int target, std::int64_t before, bool wasMet)
{
    const Goal* const goal = findGoal(target);
    if (!goal)
    {
        return false;
    }
    const std::int64_t uncounted = goal->measure->isSinceBeginning ? before : 0;
    return (wasMet && !goal->measure->isHandedIn) || goal->count(world, lord) - uncounted >= goal->amount;
}

bool update(OpenQuest& progress, const World& world, const Lord& lord, const TaskItemVO& quest)
{
    const std::vector<int> targets = targetsOf(quest);
    std::vector<bool> met;
    for (std::size_t i = 0; i < targets.size(); ++i)
    {
        met.push_back(isMet(world, lord, targets[i], progress.before.at(i), progress.met.at(i)));
    }
    const bool hasChanged = met != progress.met;
    progress.met = std::move(met);
    return hasChanged;
}

void addQuestsBefore(const TaskItemVO& quest, std::set<int>& before)
{
    for (const int id : quest.pretasks)
    {
        const TaskItemVO* const earlier = ::Task::taskMap().get(id);
        if (earlier && before.insert(id).second)
        {
            addQuestsBefore(*earlier, before);
        }
    }
}

} // namespace

bool OpenQuest::isFinished() const
{
    return std::ranges::count(met, false) == 0;
}

bool isRoutine(const TaskItemVO& quest)
{
    return quest.type == GameDefine::Task_Type_Tech;
}

std::vector<int> targetsOf(const TaskItemVO& quest)
{
    std::vector<int> targets = quest.targets;
    std::erase(targets, 0);
    return targets;
}

void beginQuest(const World& world, Lord& lord, const TaskItemVO& quest)
{
    OpenQuest progress{.startTime = world.now};
    for (const int target : targetsOf(quest))
    {
        const Goal* const goal = findGoal(target);
        progress.before.push_back(goal ? goal->count(world, lord) : 0);
        progress.met.push_back(false);
    }
    update(progress, world, lord, quest);
    lord.states.get<Quests>().openQuests[quest.id] = std::move(progress);
}

void beginRoutine(const World& world, Lord& lord)
{
    const Quests& quests = lord.states.get<Quests>();
    const auto isDone = [&quests](int earlier)
    { return earlier == 0 || quests.finishedQuests.contains(earlier); };
    for (const TaskItemVO* const quest : ::Task::taskMap().values())
    {
        if (isRoutine(*quest) && !quests.finishedQuests.contains(quest->id) &&
            !quests.openQuests.contains(quest->id) && std::ranges::all_of(quest->pretasks, isDone))
        {
            beginQuest(world, lord, *quest);
        }
    }
}

bool lookAtTargets(const World& world, Lord& lord)
{
    bool hasChanged = false;
    for (auto& [id, progress] : lord.states.get<Quests>().openQuests)
    {
        const TaskItemVO* const quest = ::Task::taskMap().get(id);
        hasChanged |= quest && update(progress, world, lord, *quest);
    }
    return hasChanged;
}

bool beginQuestDay(const World& world, Lord& lord)
{
    constexpr std::int64_t day = 24 * 3600;
    return std::erase_if(lord.states.get<Quests>().completions, [&world](const auto& done)
                         { return done.second.time / day != world.now / day; }) > 0;
}

std::set<int> questsBefore(const TaskItemVO& quest)
{
    std::set<int> before;
    addQuestsBefore(quest, before);
    return before;
}

} // namespace practice
