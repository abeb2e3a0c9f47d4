#pragma once

struct QuickTask;
struct TaskItemVO;

/// Leads the player to where a quest can be worked on: to the arrow on a lot, a technology, the items, a
/// letter. Some quests tell in their text what to do and lead nowhere.
void leadToQuest(const TaskItemVO& quest, const QuickTask& progress);
