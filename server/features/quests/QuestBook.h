#pragma once

#include "model/TaskItemVO.h"
#include "server/world/World.h"

#include <set>

namespace practice
{

/// A quest that a lord is working on.
struct OpenQuest
{
    std::int64_t startTime = 0;
    std::vector<std::int64_t> before; ///< For each target, what was there already.
    std::vector<bool> met;            ///< Which of its targets are.

    bool isFinished() const;

    SAVED_FIELDS(OpenQuest, startTime, before, met)
};

/// How often a daily or alliance quest was done on its last day.
struct Completion
{
    int times = 0;
    std::int64_t time = 0;

    SAVED_FIELDS(Completion, times, time)
};

/// All that a lord has to do with quests.
struct Quests
{
    std::set<int> finishedQuests; ///< Routine quests whose reward has been collected.
    std::map<int, OpenQuest> openQuests;
    std::map<int, Completion> completions; ///< Of this day.

    SAVED_FIELDS(Quests, finishedQuests, openQuests, completions)
};

bool isRoutine(const TaskItemVO& quest);

/// The targets that the quest really has.
std::vector<int> targetsOf(const TaskItemVO& quest);

void beginQuest(const World& world, Lord& lord, const TaskItemVO& quest);

/// Begins every routine quest whose time has come.
void beginRoutine(const World& world, Lord& lord);

/// Finds out which targets are met by now, and tells whether that has changed. What has been reached stays
/// reached, except for materials, which the lord still has to hand in.
bool lookAtTargets(const World& world, Lord& lord);

/// Forgets what was done on earlier days, and tells whether there was something. For quests a day begins at
/// 00:00 UTC.
bool beginQuestDay(const World& world, Lord& lord);

/// All routine quests that come before this one.
std::set<int> questsBefore(const TaskItemVO& quest);

} // namespace practice
